import { Text } from 'react-native';
import { ErrorState, KivDefaultImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { Band, CheckoutColumns } from '#/features/checkout/page/CheckoutColumns';
import { SubmitBar } from '#/features/checkout/page/SubmitBar';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { useServiceInvoice } from '../serviceOrders/useServiceInvoice';
import { DestinationBand } from './DestinationBand';
import { ServiceItem } from './ServiceItem';
import { useQuickServices } from './useQuickServices';

/** From the services of a quick sale to their order. */
export default function QuickServicesOrderCheckoutView() {
  const s = useStyles();
  const sale = useQuickServices();
  const { currentCpin, isPublicPin } = useSelect((state) => state.Common);
  const invoice = useServiceInvoice({
    customerPin: currentCpin ?? undefined,
    invoiceInfo: sale.invoiceInfo,
    address: sale.address,
    onChange: (invoiceInfo) => dispatch({ type: 'SmartComfortQuickServiceOrderCheck/setInvoiceInfo', invoiceInfo }),
  });
  const goods = (
    <>
      <DestinationBand address={sale.address} onPress={sale.addressPress}>
        <Text style={s.wanted}>{t('selectCustomerShippingAddress')}</Text>
      </DestinationBand>
      {!sale.isLoaded && !sale.hasFailed && <PlaceholderRows />}
      {sale.hasFailed && <ErrorState onReload={sale.reload} />}
      {sale.isLoaded && !sale.services.length && <KivDefaultImage tip={t('noServicesToSettle')} />}
      {sale.services.map((service) => (
        <Band key={`${service.category} ${service.productCode}`}>
          <ServiceItem service={service} />
        </Band>
      ))}
    </>
  );
  return (
    <PageContainer title={t('orderSettlement')} style={s.page}>
      <CheckoutColumns
        goods={goods}
        floors={!isPublicPin && <Band>{invoice.row}</Band>}
        submitBar={
          <SubmitBar
            amount={sale.totalPrice}
            disabled={!sale.services.length || sale.isAddressUnclear}
            onSubmit={() => void invoice.toSend().then((sent) => sent && sale.confirm(sent))}
          />
        }
      />
      {invoice.popup}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  wanted: { fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.actionText },
}));
