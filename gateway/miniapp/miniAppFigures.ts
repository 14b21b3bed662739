/*
 * Works out the sales figures that the mini-apps show, anew from the orders at each call. The
 * store's figures go through ofStore, which finds the worker and the store of the call and refuses
 * when either is missing. The yearly report and the day's sales do without it, and pick orders by
 * the caller's pin and tenant, except that operations staff get the year of their whole store.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE } from '#/features/order/enums';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { affiliateEarnings } from '../customer/data/affiliates';
import {
  commissionOf,
  eventOf,
  isOfStore,
  isSold,
  performanceOf,
  positions,
  sumOf,
  todayOf,
  type Worker,
  weekOf,
} from '../home/data/figures';
import type { Order } from '../order/data/orderRecords';
import { allOrders } from '../order/data/orders';
import { goodsBySku } from '../product/data/goods';
import { groups } from '../product/data/goodsKinds';
import { amountIn, booked } from '../results/data/performance';
import { storeOf, workerOf } from '../session/storeOf';

/** Answers with the figures of the staff member's store. */
const ofStore =
  (answer: (worker: Worker, shopName: string) => object) =>
  (_: object, call: Call): Answer => {
    const worker = workerOf(call);
    const store = storeOf(call);
    if (!worker || !store) return { success: false, message: '账号未绑定门店，请切换门店或联系店长' };
    // Staff of a franchise see its name; without a match the name of the store itself stands in.
    const franchise = store.franchiseStores?.find(({ bStoreId }) => bStoreId === worker.bStoreId);
    return { data: answer(worker, franchise?.bStoreName ?? store.name ?? '') };
  };

/** What kinds of goods have brought, the most first. */
function kindsOf(orders: readonly Order[]) {
  // Goods that are unknown or belong to no group are left out of the total too, so the parts add
  // up to 1. Sums of 3000 and 1000 give 0.75 and 0.25. Without any sums the list is empty and
  // nothing is divided by zero.
  const sums = new Map<string, number>();
  for (const { skuId, price, num } of orders.flatMap(({ lines }) => lines)) {
    const kindId = goodsBySku(skuId)?.kindId ?? '';
    const name = Object.entries(groups).find(([id]) => kindId.startsWith(id))?.[1].name;
    if (name) sums.set(name, (sums.get(name) ?? 0) + price * num);
  }
  const all = [...sums.values()].reduce((sum, one) => sum + one, 0);
  return [...sums].sort((a, b) => b[1] - a[1]).map(([name, sum]) => ({ name, part: sum / all }));
}

/**
 * Both must match, so sales made under another tenant with the same pin do not count.
 */
const isSoldBy =
  ({ pin, tenant }: Call) =>
  (order: Order): boolean =>
    order.staffPin === pin && order.tenant === tenant;

/** What the mini-apps for figures ask. */
export const miniAppFiguresFunctions: GatewayFunctions = {
  'app.storeData.overview': ofStore((worker, shopName) => {
    const since = dayjs().subtract(30, 'day').format('YYYY-MM-DD');
    // Times are compared as text, which works because they begin with the year. A bare date sorts
    // before any time on that day, so the first day counts in full.
    const sold = allOrders().filter((one) => isOfStore(one, worker) && one.createTime >= since && isSold(one));
    // The parts are worked out before the cut to five, so those shown may add up to less than 1.
    return { shopName, today: todayOf(worker), days: weekOf(worker), kinds: kindsOf(sold).slice(0, 5) };
  }),
  'app.storeData.activity': ofStore((worker) => {
    const { gmvSaleReal = 0, gmvTarget = 0 } = performanceOf(worker);
    return { ...eventOf(worker.shopId), saleReal: gmvSaleReal, target: gmvTarget };
  }),
  'app.salesTarget.month': ofStore((worker, shopName) => {
    const day = dayjs();
    // Today is not counted as left: the 18th of a month with 31 days gives 13, and the last day
    // gives 0.
    return { shopName, daysLeft: day.daysInMonth() - day.date(), ...performanceOf(worker, positions[worker.pin]) };
  }),
  'app.commission.month': ofStore((worker) => commissionOf(worker, affiliateEarnings(worker.pin))),

  /** A staff member's own year, and that of the store for operations. In January it is the one that has just ended. */
  'app.yearlyReport.own'(_, call) {
    // A month back from January 2027 lies in 2026, while from February on it stays within the
    // current year.
    const day = dayjs().subtract(1, 'month');
    const year = day.year();
    const worker = workerOf(call);
    const isCounted = worker?.role === 'operations' ? (one: Order) => isOfStore(one, worker) : isSoldBy(call);
    const all = booked(allOrders().filter(isCounted));
    // The month is set within the report's year. Day.js shortens a day that the month lacks, so
    // the 31st does not spill over from February into March.
    const months = Array.from({ length: 12 }, (_none, month) => amountIn(all, day.month(month).format('YYYY-MM')));
    const ofYear = all.filter(({ at, order }) => at.startsWith(`${year}`) && isSold(order));
    // Bookings that share one order object count as one order. The sums for the year and its
    // months come from all bookings, not just from those of sold orders.
    const sold = [...new Set(ofYear.map(({ order }) => order))];
    const kinds = kindsOf(sold).slice(0, 3);
    return { data: { year, orders: sold.length, sum: amountIn(all, `${year}`), months, kinds } };
  },
  /** A staff member's own day. */
  'app.sales.today'(_, call) {
    const today = dayjs().format('YYYY-MM-DD');
    const own = allOrders()
      .filter(isSoldBy(call))
      .filter(({ createTime }) => createTime.startsWith(today));
    const sold = own.filter(isSold);
    const waiting = own.filter(({ state }) => state === STATE.PENDING_PAYMENT).length;
    return { data: { orders: sold.length, sum: sumOf(sold), waiting } };
  },
};
