/*
 * Shows the services of a contract before they are ordered, with the address, the invoice and the
 * sum. The contract and the submitting come from useSettlement, the invoice row and its popup from
 * useServiceInvoice. On submit the invoice is made ready first, and only if that yields something
 * does it go on to submit. The chosen invoice lives in the store together with its customer's pin,
 * so it outlasts this page.
 */
import { Text, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { startInvoice } from '#/features/checkout/model/invoice';
import { AddressBand } from '#/features/checkout/page/AddressBand';
import { Band, CheckoutColumns } from '#/features/checkout/page/CheckoutColumns';
import { SubmitBar } from '#/features/checkout/page/SubmitBar';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils/amounts';
import { ServiceCard } from '../../parts/ServiceCard';
import type { OrderCheck } from '../serviceOrderRecords';
import { useServiceInvoice } from '../useServiceInvoice';
import { useSettlement } from './useSettlement';

/** From the services of a contract to their order. */
export default function ServiceGoodsOrderCheckout({ orderCheck }: { orderCheck: OrderCheck }) {
  const s = useStyles();
  // Once isOrdered is true the invoice is fixed, because a further submit reuses the order that
  // was made with it.
  const { contract, isOrdered, submit } = useSettlement(orderCheck);
  const { pin: customerPin, name, mobile, customerName, cumstomerPhone } = contract.customerInfo ?? {};
  const address = contract.customerInfo?.addressDetail;
  const isPublicPin = useSelect((state) => state.Common.isPublicPin);
  // May hold the invoice of another customer; the pins are compared below before it is used, and
  // startInvoice steps in when they differ.
  const chosen = useSelect((state) => state.SmartComfortContractOrderCheck);
  const invoice = useServiceInvoice({
    customerPin: isPublicPin ? undefined : customerPin,
    invoiceInfo: chosen.customerPin === customerPin ? chosen.invoiceInfo : startInvoice,
    // Masked ones would be filled in as they are.
    address: { ...address, name: customerName, mobile: cumstomerPhone },
    // The pin is stored along with the invoice because that comparison depends on it.
    onChange: (invoiceInfo) =>
      dispatch({
        type: 'SmartComfortContractOrderCheck/setInvoiceInfo',
        invoiceInfo,
        customerPin: customerPin ?? '',
      }),
    isFixed: isOrdered,
  });
  const { provinceName, cityName, countyName, townName, addressDetail } = address ?? {};

  // The address band shows the name and mobile as the contract gives them for display, unlike the
  // invoice, which gets the full ones. A service shows its agreed price if there is one: 0 counts
  // and is shown as a price, and only a missing one gives way to the normal price.
  const goods = (
    <>
      <AddressBand label={t('receiverAddress')}>
        <Text style={s.fontSubtitle14}>{[provinceName, cityName, countyName, townName].filter(Boolean).join('')}</Text>
        <Text style={[s.fontTitle16, s.fontBold]}>{addressDetail}</Text>
        <Text style={s.fontTitle14}>{[name, mobile].filter(Boolean).join(' ')}</Text>
      </AddressBand>
      <View style={s.services}>
        {orderCheck.pendingOrderServiceSkuList?.map(
          ({ skuCode, skuName, mainImage, intentPrice, normalPrice, quantity }, at) => (
            <ServiceCard
              // biome-ignore lint/suspicious/noArrayIndexKey: the same service can stand on two lines
              key={at}
              code={skuCode}
              name={skuName}
              picture={mainImage}
              price={numberFixTwo(intentPrice ?? normalPrice)}
              num={quantity}
            />
          ),
        )}
      </View>
    </>
  );
  // With a public pin the invoice row is left out, but submitting still goes through
  // invoice.toSend. The popup stands beside the page container, not inside it, within the same
  // full-height view.
  return (
    <View style={s.flex1}>
      <PageContainer title={t('orderSettlement')} style={s.page}>
        <CheckoutColumns
          goods={goods}
          floors={!isPublicPin && <Band>{invoice.row}</Band>}
          submitBar={
            <SubmitBar
              amount={orderCheck.pendingOrderServiceSkuPrice}
              // Nobody's services are ordered before it is known whose they are.
              disabled={!customerPin}
              onSubmit={() => void invoice.toSend().then((sent) => sent && submit(sent))}
            />
          }
        />
      </PageContainer>
      {invoice.popup}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  services: { gap: 1, marginBottom: 12 },
}));
