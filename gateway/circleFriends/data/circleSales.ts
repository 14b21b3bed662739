/*
 * Works out which orders circle friends are credited with, and what these come to. Brought sales
 * start from the bookings of whoever looks after the friend, are gathered into orders and dated by
 * payment. Link sales are picked from all orders, dated by creation, and earn the friend a
 * commission. The two sum functions take the lists that broughtSales and linkSales return, and so
 * cover just the period that was asked for.
 */
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { sumOf } from '../../core/amounts';
import { AFFILIATE_SHARE, paysAffiliates } from '../../customer/data/affiliates';
import type { Order } from '../../order/data/orderRecords';
import { allOrders } from '../../order/data/orders';
import { goodsBySku } from '../../product/data/goods';
import { type CircleFriend, isBetween, salesThrough } from './circleFriends';

/** An order to a customer whom a friend has sent. */
export interface BroughtSale {
  order: Order;
  /** In yuan. */
  amount: number;
  pieces: number;
  /** The customer had bought nothing here before. */
  isFirst: boolean;
}

/** Order by order, the newest first. */
export function broughtSales(friend: CircleFriend, start?: string, end?: string): BroughtSale[] {
  const bookings = salesThrough(friend);
  // One order can have several bookings. The Set drops repeats by object identity, so bookings of
  // one order must share the same order object, and it keeps their newest-first order.
  const orders = [...new Set(bookings.map(({ order }) => order))];
  // Older orders stand further down, so an order is the customer's first when none after it has
  // the same userPin. Of three orders by one customer, only the last in the list is marked.
  const sales = orders.map((order, at) => {
    const own = bookings.filter((booking) => booking.order === order);
    return {
      order,
      amount: sumOf(own.map(({ amount }) => amount)),
      pieces: own.reduce((sum, { line }) => sum + line.num, 0),
      isFirst: !orders.slice(at + 1).some(({ userPin }) => userPin === order.userPin),
    };
  });
  // The dates are applied last, so that orders from before the period still count when isFirst is
  // decided.
  return sales.filter(({ order }) => isBetween(order.payTime ?? '', start, end));
}

/** An order that a customer has made alone, through a friend's link. */
export interface LinkSale {
  order: Order;
  /** What the friend gets, in yuan. */
  commission: number;
  state: { validCode: number; validCodeName: string };
}

/**
 * States that are not listed here fall back to paid in linkSales.
 */
const states: Readonly<Partial<Record<number, LinkSale['state']>>> = {
  [STATE.PENDING_PAYMENT]: { validCode: 15, validCodeName: '待付款' },
  [STATE.COMPLETED]: { validCode: 17, validCodeName: '已完成' },
  [STATE.SELF_PICKED]: { validCode: 17, validCodeName: '已完成' },
  [STATE.CANCELLING]: { validCode: 3, validCodeName: '已取消' },
  [STATE.CANCELLED]: { validCode: 3, validCodeName: '已取消' },
};
const paid = { validCode: 16, validCodeName: '已付款' };

/**
 * Codes 16 and 17 count; 15, awaiting payment, and 3, cancelled, do not.
 */
const isValid = ({ state }: LinkSale): boolean => state.validCode > 15;

function commissionFor({ lines }: Order): number {
  // Each line earns a percentage of price times pieces: were the share 5, two pieces at 100 would
  // give 10. Goods that are not found or pay no affiliates add 0.
  const shares = lines.map(({ skuId, price, num }) => {
    const goods = goodsBySku(skuId);
    return goods && paysAffiliates(goods) ? (price * num * AFFILIATE_SHARE) / 100 : 0;
  });
  return sumOf(shares);
}

/** The newest first. */
export function linkSales({ tenant, shopId, customerPins }: CircleFriend, start?: string, end?: string): LinkSale[] {
  if (!customerPins.length) return [];
  const isOurs = (order: Order) => order.staffPin === '' && order.tenant === tenant && order.shopId === shopId;
  // Orders are dated by createTime because unpaid ones are listed too.
  return allOrders()
    .filter((one) => isOurs(one) && customerPins.includes(one.userPin) && isBetween(one.createTime, start, end))
    .map((order) => {
      // The sale begins with no commission so that isValid can judge its state; unpaid and
      // cancelled orders stay in the list at 0.
      const sale = { order, commission: 0, state: states[order.state] ?? paid };
      return isValid(sale) ? { ...sale, commission: commissionFor(order) } : sale;
    });
}

/** What the sales through links come to; only valid ones count. */
export function linkSums(sales: readonly LinkSale[]) {
  const valid = sales.filter(isValid);
  return { commissionAmount: sumOf(valid.map(({ commission }) => commission)), orderNum: valid.length };
}

export const broughtSums = (sales: readonly BroughtSale[]) => ({
  drainageSaleAmount: sumOf(sales.map(({ amount }) => amount)),
  drainageSaleQuantity: sales.reduce((sum, { pieces }) => sum + pieces, 0),
});
