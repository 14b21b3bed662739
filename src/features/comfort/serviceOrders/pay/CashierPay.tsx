/*
 * Draws a code from the order's number, type, shop and customer, which the cashier scans in the
 * store. Nothing here waits for the payment or asks about it; the page shows the code and a hint.
 */
import Store from 'lucide-react-native/icons/store';
import { useEffect } from 'react';
import { orderNumberJson } from '#/features/pay/payInfoRules';
import { t } from '#/i18n/i18n';
import { AppLog } from '#/shell/log';
import type { Amount } from '#/shell/utils/amounts';
import { PayCode, PayHint } from './PayCode';
import { PayCard, ServicePayPage } from './ServicePayPage';

interface Props {
  payInfo: { userOrderPin?: string; shopId?: string | number; orderNo: string; orderType: string };
  serviceGoodsAmount?: Amount;
}

/** Shows the order as a code, with which the store's cashier finds it and takes the money. */
export default function CashierPay({ payInfo, serviceGoodsAmount }: Props) {
  // The empty list of dependencies logs the visit once per mount, not on each redraw.
  useEffect(() => AppLog.i('CashierPay', t('enterServiceCashierPaymentPage')), []);
  // A customer or shop that wasn't passed becomes '', and these values are spread last below so
  // that they replace the undefined ones.
  const { userOrderPin = '', shopId = '' } = payInfo;
  return (
    <ServicePayPage title={t('cashierPayment')} amount={serviceGoodsAmount} ground="blue">
      <PayCard icon={Store} title={t('cashierPayment')}>
        <PayCode content={orderNumberJson({ ...payInfo, userOrderPin, shopId })} label={t('cashierPayment')} />
        <PayHint text={t('pleaseProceedToCashierForPayment')} more={t('toCashierToSmartComfortScan')} />
      </PayCard>
    </ServicePayPage>
  );
}
