/*
 * Works out the sales, commission and visitor figures that the home shows for one worker. Sales
 * are summed afresh from the bookings on each call, so a paid or returned order shows up the next
 * time. Visitors and two of the commission items are fixed numbers instead, scaled for the store
 * by `share`. `dashboardOf` puts the month, the commission, today and the event together, and the
 * functions it calls can also be used alone. Each of them reads the clock itself, so the figures
 * follow the current day and month.
 */
import dayjs from 'dayjs';
import type { DataDashboard } from '#/features/home/homeService';
import { unpayCompletedStates } from '#/features/order/enums';
import { allDeposits, type Deposit } from '../../deposit/data/deposits';
import { allPrestores, sumOf as sumOfPrestore } from '../../deposit/data/prestores';
import type { Prestore } from '../../deposit/data/prestoresBegun';
import { type Order, paidFor } from '../../order/data/orderRecords';
import { allOrders } from '../../order/data/orders';
import { dice, goodsBySku } from '../../product/data/goods';
import { type Booking, booked, bookings, monthOf, sumsOf } from '../../results/data/performance';
import { divisions, storeById } from '../../session/data/company';
import type { Post } from '../../session/data/staff';

/** Position codes of guides who are paid by other figures. */
export const positions: Readonly<Partial<Record<string, string>>> = { tang_li: '2', gu_wei: '5' };

/** Somebody at work. Without a store there is nothing to count. */
export type Worker = Pick<Post, 'role' | 'shopId' | 'bStoreId'> & { pin: string };

const DAY = 'YYYY-MM-DD';

/** Each store, and each franchise store, begins with figures of its own. */
function share({ shopId = 0, bStoreId }: Worker, of: number): number {
  // The last factor runs from 0.7 to 1.3. Store 1001 leaves 0 when divided by 7, so 326 visitors
  // become 228. Store 1002 leaves 1 and gets 261. A franchise store goes by its own number: 2001
  // leaves 6, which turns 420 into 546.
  return shopId ? Math.round(of * (0.7 + (Number(bStoreId || shopId) % 7) * 0.1)) : 0;
}

export const isSold = ({ state }: Order): boolean => !unpayCompletedStates.includes(state);
/**
 * Rounded to the cent, since adding fractions as floating-point numbers can leave a tiny
 * remainder.
 */
export const sumOf = (orders: readonly Order[]): number =>
  Math.round(orders.reduce((sum, order) => sum + paidFor(order), 0) * 100) / 100;

/**
 * A missing franchise store counts as an empty one on both sides. The figures of a store therefore
 * leave out the orders of the franchise stores under the same `shopId`.
 */
export const isOfStore = (order: Order, { shopId, bStoreId = '' }: Worker) =>
  order.shopId === shopId && (order.bStoreId ?? '') === bStoreId;

const bookingsOfStore = (worker: Worker): Booking[] => booked(allOrders().filter((order) => isOfStore(order, worker)));

/** In percent of what the company's own goods were sold for. */
export const COMMISSION = 1.5;
/** Orders of a month from which each brings so much more, in yuan. */
const volume = { from: 20, bonus: 10 };

/** What is taken back brings nothing. */
export function commissionOf(worker: Worker, asAffiliate: number) {
  // Booking times begin with year and month, so comparing the start of the text picks out the
  // current month.
  const month = bookings(worker).filter(({ at }) => at.startsWith(dayjs().format('YYYY-MM')));
  // The strict comparison leaves out goods that are not found, for which the lookup gives
  // undefined.
  const own = month.filter(({ line }) => goodsBySku(line.skuId)?.isOfMerchant === false);
  // One order can have several bookings, so the ids are put into a set and each order counts once
  // towards the bonus.
  const orders = new Set(month.filter(({ order }) => isSold(order)).map(({ order }) => order.id)).size;
  // Multiplying by 1.5, rounding and dividing by 100 takes the percentage and rounds to cents in
  // one go: 2,000 yuan give 3,000 and then 30. For the volume bonus, 23 orders bring 3 times 10
  // yuan, and 20 or fewer bring nothing.
  const itemList = [
    { rewardTypeCode: 'QZ001', commissionAmount: Math.round(sumsOf(own).performance * COMMISSION) / 100 },
    { rewardTypeCode: 'QZ002', commissionAmount: share(worker, 420) + asAffiliate },
    { rewardTypeCode: 'QZ003', commissionAmount: share(worker, 260.5) },
    { rewardTypeCode: 'QZ004', commissionAmount: Math.max(0, orders - volume.from) * volume.bonus },
  ];
  const all = itemList.reduce((sum, { commissionAmount }) => sum + commissionAmount, 0);
  return { commissionAmount: Math.round(all * 100) / 100, itemList };
}

/** A guide sees their own month, everybody else that of the store. */
export function performanceOf(worker: Worker, positionCode?: string) {
  const all = worker.role === 'guide' ? bookings(worker) : bookingsOfStore(worker);
  const month = dayjs().format('YYYY-MM');
  const [gmv, pos] = [monthOf(all, 'gmv', month), monthOf(all, 'pos', month)];
  const [gmvReal, posReal] = [gmv.saleAmount, pos.saleAmount];
  // Codes are compared as text. With code `2` the short answer is returned, with `5` or no code
  // the full one, so callers can't count on `gmvSaleReal` being there for every position.
  if (positionCode && positionCode < '5') return { saleReal: gmvReal, unionOrderRea: share(worker, 12_800) };
  // A sale of 45,000 against a target of 60,000 gives `75%`.
  const rate = (real: number, target: number) => `${Math.round((real / target) * 100)}%`;
  return {
    gmvSaleReal: gmvReal,
    gmvTarget: gmv.targetAmount,
    gmvPerformance: gmvReal,
    gmvDiff: Math.round((gmvReal - gmv.targetAmount) * 100) / 100,
    gmvCompletionRate: rate(gmvReal, gmv.targetAmount),
    gmvYoy: gmv.yearOnYearRate,
    gmvYoyType: (gmv.yearOnYearRate ?? 0) < 0 ? 2 : 1,
    posSaleReal: posReal,
    posTarget: pos.targetAmount,
    posPerformance: posReal,
    posCompletionRate: rate(posReal, pos.targetAmount),
    posYoy: pos.yearOnYearRate,
    posYoyType: (pos.yearOnYearRate ?? 0) < 0 ? 2 : 1,
  };
}

/** A store that has fallen behind. */
const warned = 1002;

/** The one of this month. */
export const eventOf = (shopId: number | undefined) => {
  // A worker without a store still gets an event, but one without a region name.
  const { divisionCode = '' } = storeById(shopId) ?? {};
  const month = dayjs();
  return {
    activityName: '岁末焕新月',
    activityCode: `GM${month.format('YYYYMM')}`,
    activityYear: month.year(),
    startDate: month.startOf('month').format(DAY),
    endDate: month.endOf('month').format(DAY),
    shopCode: shopId,
    regionName: divisions[divisionCode]?.name,
    regionCode: divisionCode,
  };
};

/** Counted at the door. */
const VISITORS = 326;

/** A day of a store, out of all that it has sold and taken back. */
function dayOf(all: readonly Booking[], day: dayjs.Dayjs) {
  // Sales and returns of the day both count towards the amount, so it can fall below what was
  // sold.
  const ofDay = all.filter(({ at }) => at.startsWith(day.format(DAY)));
  // Only bookings above zero count as sold. The sets then keep an order with several lines, or a
  // customer with several orders, from being counted twice.
  const sold = ofDay.filter(({ amount }) => amount > 0).map(({ order }) => order);
  return {
    saleAmount: sumsOf(ofDay).performance,
    orderCnt: new Set(sold.map(({ id }) => id)).size,
    dealCustomerCnt: new Set(sold.map(({ userPin }) => userPin)).size,
  };
}

export function todayOf(worker: Worker) {
  const today = dayOf(bookingsOfStore(worker), dayjs());
  // Prepayments are matched by `shopId` alone, so someone at a franchise store gets none of them.
  // A payment without a time is never one of today.
  const isPaidToday = ({ shopId, payTime }: Deposit | Prestore) =>
    shopId === worker.shopId && !worker.bStoreId && payTime?.startsWith(dayjs().format(DAY));
  const prestores = allPrestores().filter(isPaidToday);
  return {
    ...today,
    customerCnt: share(worker, VISITORS),
    depositIncomeAmount: allDeposits()
      .filter(isPaidToday)
      .reduce((sum, { amount }) => sum + amount, 0),
    prestoreNum: prestores.length,
    /** In ten thousands. */
    prestoreAmount: prestores.reduce((sum, one) => sum + sumOfPrestore(one), 0) / 10_000,
    warnFlag: worker.shopId === warned ? '1' : '0',
    warnState: '2',
  };
}

/** The last days, today behind them. */
export function weekOf(worker: Worker) {
  const all = bookingsOfStore(worker);
  // Counting down from 6 to 0 puts the oldest day first and today last.
  return [6, 5, 4, 3, 2, 1, 0].map((ago) => {
    const day = dayjs().subtract(ago, 'day');
    // Today keeps the full number, so its visitors agree with those of `todayOf`. Earlier days
    // start from 0.6 of it and add what the dice give for that date and store.
    const part = ago ? 0.6 + dice(60, day.date(), day.month(), worker.shopId ?? 0) / 100 : 1;
    const { saleAmount } = dayOf(all, day);
    return { date: day.format(DAY), saleAmount, customerCnt: share(worker, VISITORS * part) };
  });
}

/** What the boards of the configurable home show. */
export const dashboardOf = (worker: Worker, positionCode: string | undefined, asAffiliate = 0): DataDashboard => ({
  homepageDataRes: {
    monthlyPerformance: performanceOf(worker, positionCode),
    commission: commissionOf(worker, asAffiliate),
  },
  homepageDataDashboardRes: todayOf(worker),
  goldenMonthEvent: worker.role === 'manager' ? eventOf(worker.shopId) : null,
});
