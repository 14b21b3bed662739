/*
 * Works out the sales, commission and visitor figures of the home boards for one worker. Most
 * start from fixed amounts scaled by store, to which the orders and bookings made in the demo are
 * added, so a sale moves the boards. dashboardOf gathers the month, the commission and today into
 * one answer, and weekOf puts six earlier days before the same today.
 */
import dayjs from 'dayjs';
import type { DataDashboard } from '#/features/home/homeService';
import { unpayCompletedStates } from '#/features/order/enums';
import { divisions, storeById } from './company';
import { dice } from './goods';
import { wasPaidBefore } from './orderBook';
import type { Order } from './orderRecords';
import { allOrders } from './orders';
import { booked, bookings, monthOf } from './performance';
import type { Post } from './staff';

/** Position codes of guides who are paid by other figures. */
export const positions: Readonly<Partial<Record<string, string>>> = { tang_li: '2', gu_wei: '5' };

/** Somebody at work. Without a store there is nothing to count. */
export type Worker = Pick<Post, 'role' | 'shopId' | 'bStoreId'> & { pin: string };

/** What a till takes on a day without an order. */
const TILL = 12_860;

/** Each store, and each franchise store, begins with figures of its own. */
function share({ shopId = 0, bStoreId }: Worker, of: number): number {
  // The factor runs from 0.7 to 1.3 by the number's remainder after 7, and a franchise store's
  // number goes before the shop's. Store 1001 leaves 0, so 12860 becomes 9002; store 1002 leaves 1
  // and gets 10288.
  return shopId ? Math.round(of * (0.7 + (Number(bStoreId || shopId) % 7) * 0.1)) : 0;
}

export const isSold = ({ state }: Order): boolean => !unpayCompletedStates.includes(state);
export const sumOf = (orders: readonly Order[]): number =>
  Math.round(orders.reduce((sum, { toPay }) => sum + toPay, 0) * 100) / 100;

/**
 * Rounds to the cent, so that binary fractions don't show; a difference is taken by passing a
 * negative second amount.
 */
const sum = (a: number, b: number) => Math.round((a + b) * 100) / 100;

/**
 * A missing franchise id equals an empty one on both sides. Staff of the shop itself therefore
 * don't count orders of a franchise store under the same shopId.
 */
const isOfStore = (order: Order, { shopId, bStoreId = '' }: Worker) =>
  order.shopId === shopId && (order.bStoreId ?? '') === bStoreId;

/** What a store has sold today since the demo began. */
const soldToday = (worker: Worker): Order[] =>
  allOrders().filter(
    (order) =>
      isSold(order) && !wasPaidBefore(order) && isOfStore(order, worker) && dayjs(order.payTime).isSame(dayjs(), 'day'),
  );

/**
 * The four base amounts add up to 2860.5, so a change to one needs the total changed too. What
 * affiliates earned is added unscaled, to the total and to QZ002 alike. For store 1001 without it:
 * 1386 + 294 + 182 + 140 = 2002.
 */
export function commissionOf(worker: Worker, asAffiliate: number) {
  // Hides the module's two-argument sum inside this function: here it scales by store.
  const sum = (of: number) => share(worker, of);
  return {
    commissionAmount: sum(2860.5) + asAffiliate,
    itemList: [
      { rewardTypeCode: 'QZ001', commissionAmount: sum(1980) },
      { rewardTypeCode: 'QZ002', commissionAmount: sum(420) + asAffiliate },
      { rewardTypeCode: 'QZ003', commissionAmount: sum(260.5) },
      { rewardTypeCode: 'QZ004', commissionAmount: sum(200) },
    ],
  };
}

/** A guide sees their own month, everybody else that of the store, with what its till takes without an order. */
export function performanceOf(worker: Worker, positionCode?: string) {
  const isOwn = worker.role === 'guide';
  const all = isOwn ? bookings(worker) : booked(allOrders().filter((order) => isOfStore(order, worker)));
  // Takings without an order belong to nobody in particular, so a guide's own month leaves them
  // out.
  const till = isOwn ? 0 : share(worker, TILL);
  const month = dayjs().format('YYYY-MM');
  const [gmv, pos] = [monthOf(all, 'gmv', month), monthOf(all, 'pos', month)];
  const [gmvReal, posReal] = [sum(gmv.saleAmount, till), sum(pos.saleAmount, till)];
  // Compared as text: "2" gets this short answer, "5" and workers without a code the full one.
  if (positionCode && positionCode < '5') return { saleReal: gmvReal, unionOrderRea: share(worker, 12_800) };
  const rate = (real: number, target: number) => `${Math.round((real / target) * 100)}%`;
  // A change on last year is sent as a size and a direction: -3.2 becomes 3.2 with type 2, while
  // no change counts as type 1.
  return {
    gmvSaleReal: gmvReal,
    gmvTarget: gmv.targetAmount,
    gmvPerformance: gmvReal,
    gmvDiff: sum(gmvReal, -gmv.targetAmount),
    gmvCompletionRate: rate(gmvReal, gmv.targetAmount),
    gmvYoy: Math.abs(gmv.yearOnYearRate),
    gmvYoyType: gmv.yearOnYearRate < 0 ? 2 : 1,
    posSaleReal: posReal,
    posTarget: pos.targetAmount,
    posPerformance: posReal,
    posCompletionRate: rate(posReal, pos.targetAmount),
    posYoy: Math.abs(pos.yearOnYearRate),
    posYoyType: pos.yearOnYearRate < 0 ? 2 : 1,
  };
}

/** A store that has fallen behind. */
const warned = 1002;

/**
 * An unknown store still gets the event, with an empty region code. The year also goes into the
 * code: 2030 gives GM203012.
 */
export const eventOf = (shopId: number | undefined, year: number) => {
  const { divisionCode = '' } = storeById(shopId) ?? {};
  return {
    activityName: '岁末焕新月',
    activityCode: `GM${year}12`,
    activityYear: year,
    startDate: `${year}-12-01`,
    endDate: `${year}-12-31`,
    shopCode: shopId,
    regionName: divisions[divisionCode]?.name,
    regionCode: divisionCode,
  };
};

/**
 * Each order sold today counts as one visitor, one order and one buyer, even if the same customer
 * comes twice. The deposit figures don't move with orders.
 */
export function todayOf(worker: Worker) {
  const sold = soldToday(worker);
  return {
    saleAmount: share(worker, TILL) + sumOf(sold),
    customerCnt: share(worker, 326) + sold.length,
    orderCnt: share(worker, 6) + sold.length,
    dealCustomerCnt: share(worker, 5) + sold.length,
    depositIncomeAmount: share(worker, 3200),
    prestoreNum: share(worker, 18),
    warnFlag: worker.shopId === warned ? '1' : '0',
    warnState: '2',
  };
}

/** The last days, today behind them. */
export function weekOf(worker: Worker) {
  const today = todayOf(worker);
  // Counts down so that the oldest day comes first and today last.
  return [6, 5, 4, 3, 2, 1, 0].map((ago) => {
    const day = dayjs().subtract(ago, 'day');
    // Drawn from the date and the store, not from the place in the week, as a day moves one place
    // along each morning.
    const part = 0.6 + dice(60, day.date(), day.month(), worker.shopId ?? 0) / 100;
    // 0 is falsy, so today takes the live figures and agrees with its own board.
    const [saleAmount, customerCnt] = ago
      ? [share(worker, TILL * part), share(worker, 326 * part)]
      : [today.saleAmount, today.customerCnt];
    return { date: day.format('YYYY-MM-DD'), saleAmount, customerCnt };
  });
}

/** What the boards of the configurable home show. */
export const dashboardOf = (worker: Worker, positionCode: string | undefined, asAffiliate = 0): DataDashboard => ({
  homepageDataRes: {
    monthlyPerformance: performanceOf(worker, positionCode),
    commission: commissionOf(worker, asAffiliate),
  },
  homepageDataDashboardRes: todayOf(worker),
  goldenMonthEvent: worker.role === 'manager' ? eventOf(worker.shopId, dayjs().year()) : null,
});
