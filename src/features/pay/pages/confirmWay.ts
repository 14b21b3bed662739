import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { payStatuEnum } from '../enums';
import { getOrderToPay, isUnpaid, type PayWay } from '../payService';
import type { PayPageInfo } from '../records';

interface Obstacle {
  /** "over": the order doesn't wait for money any more. */
  outcome: 'refused' | 'over';
  text: string;
}

/** The customer may have paid since the page opened: at the cashier, or with an answer that was lost. */
export async function obstacleTo({ orderNo, userOrderPin }: PayPageInfo): Promise<Obstacle | undefined> {
  const { success, data, resCodeToMessage } = await getOrderToPay({ orderNum: orderNo, pin: userOrderPin });
  if (!success || !data) return { outcome: 'refused', text: resCodeToMessage || t('paymentException') };
  const isPaid = data.payStatus === payStatuEnum.finishPay;
  if (!isPaid && isUnpaid(data.orderState)) return undefined;
  return { outcome: 'over', text: t(isPaid ? 'orderPaymentSuccess' : 'orderNotPayable') };
}

/** The user has been told why it isn't confirmed. */
export type Outcome = 'confirmed' | Obstacle['outcome'];

async function confirm(payInfo: PayPageInfo, payload: PayWay): Promise<Outcome> {
  const obstacle = await obstacleTo(payInfo);
  if (obstacle) {
    toast(obstacle.text, 3000);
    return obstacle.outcome;
  }
  let outcome: Outcome = 'refused';
  const callback = () => {
    outcome = 'confirmed';
  };
  await dispatch({ type: 'Pay/confirmTppPayWay', payload, callback });
  return outcome;
}

let isConfirming = false;

/** Settles how an order is paid. One way at a time: answers nothing while another is on its way. */
export async function confirmWay(payInfo: PayPageInfo, payload: PayWay): Promise<Outcome | undefined> {
  if (isConfirming) return undefined;
  isConfirming = true;
  return KivLoading.during(() => confirm(payInfo, payload)).finally(() => {
    isConfirming = false;
  });
}
