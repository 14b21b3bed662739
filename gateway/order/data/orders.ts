import dayjs from 'dayjs';
import { hasCreditSales } from '#/features/cart/settle/orderTypes';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { giveReturns, takeReturns } from '../../checkout/data/settlePurse';
import { isExample, newestFirst, orders, released, TIME } from './orderBook';
import { isDeposit, isTakenAlong, type Order, PAY_LIMIT, type Sale } from './orderRecords';

function cancelled(order: Order): Order {
  if (order.payTime) takeReturns(order.userPin, order.id);
  return orders.keep({
    ...released(order),
    state: STATE.CANCELLED,
    ...(order.payTime && { cancelTime: dayjs().format(TIME) }),
  });
}

/** Nobody has paid for it within a day, nor is it sold on credit. */
const isLate = ({ state, createTime, settleType }: Order): boolean =>
  state === STATE.PENDING_PAYMENT && !hasCreditSales.includes(settleType) && dayjs().diff(createTime, 'hour') >= 24;

/** So many seconds a bank needs to transfer the money for services. */
const TRANSFER_TAKES = 20;
const hasArrived = ({ state, transferTime }: Order): boolean =>
  state === STATE.PENDING_PAYMENT &&
  transferTime !== undefined &&
  dayjs().diff(transferTime, 'second') >= TRANSFER_TAKES;

function current(order: Order): Order {
  // A company's transfer for goods takes a day. Examples wait as long as the gateway runs.
  if (hasArrived(order) || (order.isTransfer && isLate(order))) return paid(order, PAID_BY.transfer);
  return isLate(order) && !isExample(order) ? cancelled(order) : order;
}

const all = (): Order[] => orders.all().map(current);

/** All master orders, the newest first. Deposits for goods that are delivered later have a list of their own. */
export const allOrders = (): readonly Order[] => newestFirst(all().filter((order) => !isDeposit(order)));
export const allDepositOrders = (): readonly Order[] => newestFirst(all().filter(isDeposit));

export function orderById(id: unknown): Order | undefined {
  const order = orders.find(id);
  return order && current(order);
}

/** Those that were made together with an order and wait for payment like it. */
export const relatedTo = ({ id, rootId }: Order): readonly Order[] =>
  all().filter((one) => one.rootId === rootId && one.id !== id && one.state === STATE.PENDING_PAYMENT);

export const isCancelled = ({ state }: Order) => state === STATE.CANCELLED || state === STATE.CANCELLING;

/** Says why it can't be cancelled, or nothing when it now is, and its related orders with it. */
export function cancelOrder(id: unknown): string | undefined {
  const order = orderById(id);
  if (!order) return '订单不存在';
  if (isCancelled(order)) return '订单已取消';
  if (order.state !== STATE.PENDING_PAYMENT) return '订单已支付，不能取消';
  for (const one of [order, ...relatedTo(order)]) cancelled(one);
  return undefined;
}

/** So many minutes goods are picked, or customers checked. */
const HELD_BACK = 5;

/** Why third parties can't take the money yet, or nothing. */
export function payLimitOf({ limit, createTime, lines, state }: Order): string | undefined {
  if (!limit || state !== STATE.PENDING_PAYMENT) return undefined;
  if (limit === PAY_LIMIT.numbers)
    return lines.every(({ kind, sns }) => kind !== 'goods' || sns?.length) ? undefined : '请先录入商品 SN 码';
  if (dayjs().diff(createTime, 'minute') >= HELD_BACK) return undefined;
  return limit === PAY_LIMIT.picking ? '商品拣货中，完成后可支付' : '顾客资格核验中，通过后可支付';
}

export const fen = (yuan: number) => Math.round(yuan * 100);

/** The sums that payment asks for, in fen. */
export const sumsOf = ({ toPay, thirdPayDiscount = 0 }: Sale) => ({
  orderAmount: fen(toPay),
  payAmount: fen(toPay),
  /** Taken off when a third party takes the money. */
  thirdPayDiscount: fen(Math.min(toPay, thirdPayDiscount)),
});

function stateOfPaid(order: Order): number {
  // Nothing else happens to a warranty, nor to a deposit until it becomes a sale.
  if (isDeposit(order) || order.kind === 'warranty') return STATE.COMPLETED;
  if (order.kind === 'service') return STATE.PENDING_SHIPMENT;
  return isTakenAlong(order) ? STATE.PENDING_PICKUP : STATE.PENDING_SHIPMENT;
}

/** Codes of the ways to pay that only services offer by themselves. */
export const PAID_BY = { code: 1, transfer: 8 } as const;

function paid(order: Order, payWay?: number, taken = 0): Order {
  giveReturns(order.userPin, order.id, order.returns);
  return orders.keep({
    ...order,
    state: stateOfPaid(order),
    payWay,
    payTime: dayjs().format(TIME),
    toPay: (sumsOf(order).payAmount - taken) / 100,
    off: { ...order.off, promotion: (fen(order.off.promotion ?? 0) + taken) / 100 },
    thirdPayDiscount: undefined,
  });
}

/**
 * Says why it can't be paid, or nothing when it now is. An order with nothing to pay has no way to do it.
 * Third parties take their offer off what they charge.
 */
export function payOrder(id: unknown, payWay?: number, hasOffer = false): string | undefined {
  const order = orderById(id);
  if (!order) return '订单不存在';
  if (isCancelled(order)) return '订单已取消，不能支付';
  if (order.state !== STATE.PENDING_PAYMENT) return '订单已支付';
  paid(order, payWay, hasOffer ? sumsOf(order).thirdPayDiscount : 0);
  return undefined;
}

/** The customer gets the money back. Says why not, or nothing when it now is so. */
export function refundOrder(id: unknown): string | undefined {
  const order = orderById(id);
  if (!order?.payTime) return '订单未支付，不能退款';
  if (isCancelled(order)) return '订单已退款';
  cancelled(order);
  return undefined;
}
