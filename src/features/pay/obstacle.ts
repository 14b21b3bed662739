import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { payStatuEnum } from './enums';
import { getOrderToPay, isUnpaid } from './payService';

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
  const answer = await getOrderToPay({ orderNum: orderNo, pin: userOrderPin });
  const { success, data } = answer;
  if (!success || !data) return { outcome: 'refused', text: whyFailed(answer, 'paymentException') };
  const isPaid = data.payStatus === payStatuEnum.finishPay;
  if (!isPaid && isUnpaid(data.orderState)) return undefined;
  return { outcome: 'over', text: t(isPaid ? 'orderPaymentSuccess' : 'orderNotPayable') };
}
