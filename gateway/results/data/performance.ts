import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import { sumOf } from '../../core/amounts';
import { orders, TIME } from '../../order/data/orderBook';
import {
  isDeposit,
  isOfCompany,
  isTakenAlong,
  type Order,
  paidLines,
  type SoldLine,
} from '../../order/data/orderRecords';
import { allOrders } from '../../order/data/orders';
import { dice } from '../../product/data/goods';

/** What somebody has sold, or has taken back. */
export interface Booking {
  order: Order;
  line: SoldLine;
  /** In yuan, below 0 when it is taken back. */
  amount: number;
  /** "YYYY-MM-DD HH:mm:ss". */
  at: string;
}

const isTakenBack = ({ state }: Order) => state === STATE.CANCELLED;

/** An order counts on the day of its payment, and below 0 on the day on which the customer gets the money back. */
const bookingsOf = (order: Order): Booking[] =>
  paidLines(order).flatMap(({ line, amount }) => {
    const { payTime = '', cancelTime = payTime } = order;
    const sold = { order, line, amount, at: payTime };
    return isTakenBack(order) ? [sold, { ...sold, amount: -amount, at: cancelTime }] : [sold];
  });

/** Companies are served by the head office: what they buy counts for nobody. */
export const countsForStaff = (order: Order): boolean =>
  order.payTime !== undefined && !isOfCompany(order) && !isDeposit(order);

/** GMV counts everything, POS what was handed out in the store. */
export type Kind = 'gmv' | 'pos';
export const isOfKind = (order: Order, kind: Kind): boolean => kind === 'gmv' || isTakenAlong(order);

/** Who sells, and for which store. */
export interface Seller {
  pin: string;
  shopId?: number;
}

const isSoldBy =
  ({ pin, shopId }: Seller) =>
  (order: Order) =>
    order.staffPin === pin && order.shopId === shopId;

/** The newest first. */
export const ownOrders = (seller: Seller): Order[] => allOrders().filter(isSoldBy(seller));

/** A role under which sales count: the one who sells, or the one who has brought the customer along. */
const roles = [
  { tagPerson: '01', tagPersonName: '导购' },
  { tagPerson: '02', tagPersonName: '带单人' },
] as const;
export type RoleCode = (typeof roles)[number]['tagPerson'];

/** Staff who also bring customers along, whom colleagues of the same store then serve. */
const bringers = ['lin_xia', 'gu_wei'];
export const rolesOf = ({ pin }: Seller) => roles.filter((_, at) => at === 0 || bringers.includes(pin));

const isBroughtBy =
  ({ pin, shopId }: Seller) =>
  ({ id, staffPin, shopId: soldAt }: Order) =>
    soldAt === shopId && staffPin !== pin && dice(6, Number(id.slice(-4)), 31) === 0;

/** What these orders come to so far, the newest first. */
export function booked(sold: readonly Order[]): Booking[] {
  const now = dayjs().format(TIME);
  const all = sold.filter(countsForStaff).flatMap(bookingsOf);
  return all.filter(({ at }) => at <= now).sort((a, b) => (a.at < b.at ? 1 : -1));
}

/** What counts for somebody under a role. */
export const bookings = (seller: Seller, role: RoleCode = '01'): Booking[] =>
  booked(orders.all().filter(role === '01' ? isSoldBy(seller) : isBroughtBy(seller)));

/** What bookings come to, and of that what was sold and what was taken back. */
export function sumsOf(all: readonly Booking[]) {
  const amounts = all.map(({ amount }) => amount);
  return {
    performance: sumOf(amounts),
    normalAmount: sumOf(amounts.filter((amount) => amount > 0)),
    reverseAmount: sumOf(amounts.filter((amount) => amount < 0)),
  };
}

/** What a year, a month or a day has brought: `period` is how its dates begin. */
export const amountIn = (all: readonly Booking[], period: string): number =>
  sumOf(all.filter(({ at }) => at.startsWith(period)).map(({ amount }) => amount));

const monthBefore = (month: string, count: number) => dayjs(`${month}-01`).subtract(count, 'month').format('YYYY-MM');

/** Twice as much as in the three months before, in round sums: nobody is done before the month is. */
function targetFor(all: readonly Booking[], month: string): number {
  const before = sumOf([1, 2, 3].map((count) => amountIn(all, monthBefore(month, count))));
  return Math.max(5, Math.round((before * 2) / 3 / 10_000)) * 10_000;
}

const rateOf = (amount: number, target: number) => Math.round((amount / target) * 10_000) / 100;

/** A month of one kind, day by day up to today. */
export function monthOf(all: readonly Booking[], kind: Kind, month: string) {
  const own = all.filter(({ order }) => isOfKind(order, kind));
  const targetAmount = targetFor(own, month);
  const first = dayjs(`${month}-01`);
  const last = first.isSame(dayjs(), 'month') ? dayjs().date() : first.daysInMonth();
  const days = Array.from({ length: last }, (_, at) => first.add(at, 'day').format('MM-DD'));
  const sums = days.map((day) => amountIn(own, `${month.slice(0, 5)}${day}`));
  const saleAmount = sumOf(sums);
  return {
    saleAmount,
    targetAmount,
    completionRate: rateOf(saleAmount, targetAmount),
    ...(saleAmount > 0 && { yearOnYearRate: kind === 'gmv' ? 12.5 : -3.2 }),
    dailyMainItems: days.map((businessDate, at) => ({
      businessDate,
      saleAmount: sums[at] ?? 0,
      completionRate: rateOf(sumOf(sums.slice(0, at + 1)), targetAmount),
    })),
  };
}
