import { t } from '#/i18n/i18n';
import { payStatuEnum } from './enums';
import { getOrderToPay, isUnpaid } from './shared/payService';

export interface Obstacle {
  /** "over": the order doesn't wait for money any more. */
  outcome: 'refused' | 'over';
  text: string;
}

interface OrderOfCustomer {
  orderNo: string;
  userOrderPin: string;
}

/** The customer may have paid since the payment began: at the cashier, or with an answer that was lost. */
export async function obstacleTo({ orderNo, userOrderPin }: OrderOfCustomer): Promise<Obstacle | undefined> {
  const { success, data, resCodeToMessage } = await getOrderToPay({ orderNum: orderNo, pin: userOrderPin });
  if (!success || !data) return { outcome: 'refused', text: (!success && resCodeToMessage) || t('paymentException') };
  const isPaid = data.payStatus === payStatuEnum.finishPay;
  if (!isPaid && isUnpaid(data.orderState)) return undefined;
  return { outcome: 'over', text: t(isPaid ? 'orderPaymentSuccess' : 'orderNotPayable') };
}
