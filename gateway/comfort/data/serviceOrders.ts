import dayjs from 'dayjs';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { ServiceGoodsOrderStatusEnum as PAY, servicePayWayEnum } from '#/features/comfort/enums';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { cents } from '../../core/amounts';
import { stored } from '../../core/store';
import { nextNumber, orders, TIME } from '../../order/data/orderBook';
import type { Order, Sale, SoldLine } from '../../order/data/orderRecords';
import { allOrders, cancelOrder, isCancelled, orderById, PAID_BY, payOrder } from '../../order/data/orders';
import { begunRefunds } from './serviceOrdersBegun';
import { isRefunded } from './serviceRefundForms';
import type { ServiceRefund } from './serviceRefundRecords';

/**
 * Services of a contract are orders like others (`kind` "service", `externalCode` the contract), so that lists, cashiers
 * and cancellation find them. How they are paid without a cashier, and what is refunded of them, stands here.
 */
const isOfServices = (order?: Order): order is Order => order?.kind === 'service';

export function serviceOrderById(id: unknown): Order | undefined {
  const order = orderById(id);
  return isOfServices(order) ? order : undefined;
}

/** The newest first. */
const serviceOrdersOf = (contractCode: unknown): readonly Order[] =>
  allOrders().filter((order) => isOfServices(order) && order.externalCode === contractCode);

const FIRST_ORDER = 320_000_000;

type NewServiceOrder = Pick<
  Sale,
  'tenant' | 'shopId' | 'bStoreId' | 'staffPin' | 'userPin' | 'lines' | 'address' | 'invoice' | 'externalCode'
>;

/** What the customer has refused to pay can't be paid any more. */
export function cancelRefused(contractCode: unknown): void {
  for (const order of serviceOrdersOf(contractCode)) if (isRefused(order)) cancelOrder(order.id);
}

export function orderServices(sale: NewServiceOrder): Order {
  cancelRefused(sale.externalCode);
  const id = String(FIRST_ORDER + nextNumber());
  const total = cents(sale.lines.reduce((sum, { price, num }) => sum + price * num, 0));
  const sums = { total, off: {}, freight: 0, toPay: total };
  const made = { id, rootId: id, state: STATE.PENDING_PAYMENT, createTime: dayjs().format(TIME) };
  return orders.keep({ ...sale, ...sums, ...made, kind: 'service', settleType: orderTypeEnum.normal });
}

/** One of `servicePayWayEnum`; nothing before the customer has chosen. */
export function servicePayWay({ payWay, isTransfer }: Order): string | undefined {
  if (isTransfer || payWay === PAID_BY.transfer) return servicePayWayEnum.BankTransferPay;
  if (payWay === undefined) return undefined;
  return payWay === PAID_BY.code ? servicePayWayEnum.QRCodePay : servicePayWayEnum.CashierPay;
}

/** The orders whose last payment by code has come to nothing. */
const declined = stored<Record<string, true>>('declinedServicePayments', () => ({}));

/** The customer has another code to scan. */
export const beginCode = ({ id }: Order): void =>
  declined.change((all) => {
    delete all[id];
  });

/** One of `ServiceGoodsOrderStatusEnum`. */
export function payStatusOf(order: Order): number {
  if (isCancelled(order)) return PAY.CANCELLED;
  if (order.state !== STATE.PENDING_PAYMENT) return PAY.SUCCESSFUL;
  if (order.isTransfer) return PAY.PROCESSING;
  return declined.value[order.id] ? PAY.FAILED : PAY.PENDING;
}

/** The customer has refused to pay it, and still can. */
export const isRefused = (order: Order): boolean => payStatusOf(order) === PAY.FAILED;

/** The customer pays by the code on show, or doesn't. Says why it couldn't be taken, or nothing. */
export function answerServiceCode(order: Order, isPaid: boolean): string | undefined {
  if (isPaid) return order.isTransfer ? '顾客已选择对公转账' : payOrder(order.id, PAID_BY.code);
  declined.change((all) => {
    all[order.id] = true;
  });
  return undefined;
}

/** Tells one way to pay an order from another. */
export const tradeNumOf = ({ id }: Order, payCode: unknown): string => `FW${id}${payCode}`;

/** The customer transfers the money: says why not, or nothing when it now is so. It arrives a little later. */
export function payByTransfer(order: Order): string | undefined {
  if (order.isTransfer) return undefined;
  if (order.state !== STATE.PENDING_PAYMENT) return '订单状态已变化，不能支付';
  orders.keep({ ...order, isTransfer: true, transferTime: dayjs().format(TIME) });
  return undefined;
}

const refunds = stored(
  'serviceRefunds',
  (): Record<string, ServiceRefund> => Object.fromEntries(begunRefunds().map((refund) => [refund.id, refund])),
);

const newestFirst = (list: readonly ServiceRefund[]) =>
  list.toSorted((a, b) => (a.createTime + a.id < b.createTime + b.id ? 1 : -1));

export const refundById = (id: unknown): ServiceRefund | undefined => refunds.value[String(id)];

export const refundsOfOrder = (orderId: string): readonly ServiceRefund[] =>
  newestFirst(Object.values(refunds.value).filter((refund) => refund.orderId === orderId));

export const refundsOfContract = (contractCode: string): readonly ServiceRefund[] =>
  newestFirst(serviceOrdersOf(contractCode).flatMap(({ id }) => refundsOfOrder(id)));

export const keepRefund = (refund: ServiceRefund): ServiceRefund =>
  refunds.change((all) => {
    all[refund.id] = refund;
    return refund;
  });

/** Units of a line that can still be given back. A refund that has failed is tried again, so its units count, too. */
export function unitsLeft({ id, lines }: Order, uuid: string): number {
  const sold = lines.find((line) => line.uuid === uuid)?.num ?? 0;
  const given = refundsOfOrder(id).filter((refund) => refund.uuid === uuid);
  return given.reduce((left, { num }) => left - num, sold);
}

/** What the customer keeps of an order: without the units whose money went back. */
export function keptLines({ id, lines }: Order): SoldLine[] {
  const refunded = refundsOfOrder(id).filter(isRefunded);
  return lines.map((line) => ({
    ...line,
    num: refunded.reduce((left, { uuid, num }) => (uuid === line.uuid ? left - num : left), line.num),
  }));
}

export const newRefundId = (): string => `TK${FIRST_ORDER + nextNumber()}`;
