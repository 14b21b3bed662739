import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { type TppPayWay, vexaPayStatusEnum } from '#/features/pay/enums';
import type { OrderPayState } from '#/features/pay/payRecords';
import { stored } from '../../core/store';
import { payableById } from './payables';

/** Ways in which an order was paid. */
export const PAY_WAY = { cash: 0, card: 3, aggregate: 5, thirdParty: 12 } as const;

interface Payment {
  /** The bank's way; once chosen it stays. */
  bankWay?: TppPayWay;
  /** The code of the customer's phone, while the customer is asked to confirm. */
  authCode?: string;
  /** Why the customer's last payment came to nothing. */
  failedReason?: string;
}

/** Payments that customers have begun on their phones, by order. */
const payments = stored<Record<string, Payment>>('payments', () => ({}));

export const paymentOf = (orderId: string): Payment => payments.value[orderId] ?? {};

const keep = (orderId: string, payment: Payment) =>
  payments.change((all) => {
    all[orderId] = payment;
  });

/** Why a third party can't take the money, or nothing. */
function obstacleTo(orderId: string): string | undefined {
  const order = payableById(orderId);
  if (!order) return '订单不存在';
  if (order.state !== STATE.PENDING_PAYMENT) return '订单状态已变化，不能支付';
  return order.obstacle;
}

/** Says why not, or nothing. Asked again, it is settled already. */
export function beginBankPayment(orderId: string, bankWay: TppPayWay): string | undefined {
  const obstacle = obstacleTo(orderId);
  if (obstacle) return obstacle;
  const begun = paymentOf(orderId);
  if (begun.authCode) return '顾客正在付款，请稍候';
  if (begun.bankWay !== undefined && begun.bankWay !== bankWay) return '支付方式已确定，不能更改';
  keep(orderId, { bankWay });
  return undefined;
}

/** Says why not, or nothing. A code is charged once, however often it arrives. */
export function beginUnionPayment(orderId: string, authCode: string): string | undefined {
  const obstacle = obstacleTo(orderId);
  if (obstacle) return obstacle;
  const begun = paymentOf(orderId);
  if (begun.bankWay !== undefined) return '支付方式已确定，不能更改';
  if (begun.authCode && begun.authCode !== authCode) return '顾客正在付款，请稍候';
  keep(orderId, { authCode });
  return undefined;
}

/** The customer confirms the payment on the phone, or doesn't. Says why it couldn't be taken, or nothing. */
export function endPayment(orderId: string, isPaid: boolean): string | undefined {
  const { bankWay } = paymentOf(orderId);
  if (!isPaid) {
    keep(orderId, { bankWay, failedReason: '顾客已取消付款' });
    return undefined;
  }
  const way = bankWay === undefined ? PAY_WAY.thirdParty : PAY_WAY.aggregate;
  const order = payableById(orderId);
  const refusal = order ? order.pay(way, true) : '订单不存在';
  keep(orderId, { bankWay, failedReason: refusal });
  return refusal;
}

/** How far a union payment is. */
export function unionPaymentOf(orderId: string): Pick<OrderPayState, 'payStatus' | 'failedReason'> {
  const { UNKNOWN, PAYING, SUCCESS, FAILED } = vexaPayStatusEnum;
  const { authCode, failedReason } = paymentOf(orderId);
  const state = payableById(orderId)?.state;
  if (state === STATE.CANCELLED || state === STATE.CANCELLING) return { payStatus: FAILED, failedReason: '订单已取消' };
  if (state !== undefined && state !== STATE.PENDING_PAYMENT) return { payStatus: SUCCESS };
  if (authCode) return { payStatus: PAYING };
  return failedReason ? { payStatus: FAILED, failedReason } : { payStatus: UNKNOWN };
}
