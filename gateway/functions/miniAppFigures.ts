/*
 * Works out sales figures for a store or for one staff member. The store handlers are wrapped in
 * `ofStore`, which finds the post and the store first and refuses if either is missing, so the
 * functions inside can count on a `shopId`. The two personal handlers need no store and pick
 * orders by pin and tenant. Times are compared as text throughout, which works only while
 * `createTime` starts with YYYY-MM-DD.
 */
import dayjs from 'dayjs';
import { masterOrderStateEnum as STATE, unpayCompletedStates } from '#/features/order/enums';
import { affiliateEarnings } from '../data/affiliates';
import { dashboardOf, eventOf, performanceOf, positions } from '../data/figures';
import { dice, goodsBySku } from '../data/goods';
import { groups } from '../data/goodsKinds';
import type { Order } from '../data/orderRecords';
import { allOrders } from '../data/orders';
import { type Post, postOf } from '../data/staff';
import type { Answer, Call, GatewayFunctions } from '../types';
import { storeOf } from './productStore';

/** Answers with the figures of the staff member's store. */
const ofStore =
  (answer: (post: Post & { shopId: number; shopName: string }, call: Call) => object) =>
  (_: object, call: Call): Answer => {
    const post = postOf(call.pin, call.tenant);
    const store = storeOf(call);
    if (!post || !store) return { success: false, message: '账号未绑定门店，请联系店长' };
    // The store's id and name come after the spread, so they replace those of the post.
    return { data: answer({ ...post, shopId: Number(store.id), shopName: store.name ?? '' }, call) };
  };

/**
 * A state counts as sold unless it is listed, so a new state counts until it is added to the list.
 */
const isSold = ({ state }: Order) => !unpayCompletedStates.includes(state);

/** What kinds of goods have brought, the most first. */
function kindsOf(orders: readonly Order[]) {
  const sums = new Map<string, number>();
  // This adds up line prices, not `toPay`, so the sums need not match those of `sumOf`.
  for (const { skuId, price, num } of orders.flatMap(({ lines }) => lines)) {
    const kindId = goodsBySku(skuId)?.kindId ?? '';
    const name = Object.entries(groups).find(([id]) => kindId.startsWith(id))?.[1].name;
    if (name) sums.set(name, (sums.get(name) ?? 0) + price * num);
  }
  // Goods that match no group are missing from this total as well, so the parts add up to 1: 300
  // and 100 give 0.75 and 0.25. Callers cut the list afterwards, so the parts they show may add up
  // to less.
  const all = [...sums.values()].reduce((sum, one) => sum + one, 0);
  return [...sums].sort((a, b) => b[1] - a[1]).map(([name, sum]) => ({ name, part: sum / all }));
}

const sumOf = (orders: readonly Order[]) => orders.reduce((sum, { toPay }) => sum + toPay, 0);

/** What the mini-apps for figures ask. */
export const miniAppFiguresFunctions: GatewayFunctions = {
  'app.storeData.overview': ofStore((post, { pin = '' }) => {
    const { homepageDataDashboardRes } = dashboardOf(post, positions[pin], new Date());
    const today = homepageDataDashboardRes as Record<string, number>;
    // Oldest day first, today last.
    const days = [6, 5, 4, 3, 2, 1, 0].map((ago) => {
      const day = dayjs().subtract(ago, 'day');
      // Today keeps its full figure and earlier days get a share of it: a roll of 25 gives 0.85,
      // which turns 1000 into 850. The roll is given the day and the shop, not the hour.
      const part = ago ? 0.6 + dice(60, day.date(), day.month(), post.shopId) / 100 : 1;
      const of = (figure = 0) => Math.round(figure * part);
      return { date: day.format('YYYY-MM-DD'), saleAmount: of(today.saleAmount), customerCnt: of(today.customerCnt) };
    });
    // The day 30 days ago is included, since a time on that day sorts after the bare date.
    const since = dayjs().subtract(30, 'day').format('YYYY-MM-DD');
    const sold = allOrders().filter((one) => one.shopId === post.shopId && one.createTime >= since && isSold(one));
    return { shopName: post.shopName, today, days, kinds: kindsOf(sold).slice(0, 5) };
  }),
  'app.storeData.activity': ofStore(({ shopId }) => {
    const { gmvSaleReal = 0, gmvTarget = 0 } = performanceOf(shopId);
    return { ...eventOf(shopId, dayjs().year()), saleReal: gmvSaleReal, target: gmvTarget };
  }),
  'app.salesTarget.month': ofStore(({ shopId, shopName }, { pin = '' }) => {
    const now = dayjs();
    // Today is not counted: the 10th of a month with 30 days leaves 20, the last day 0.
    return { shopName, daysLeft: now.daysInMonth() - now.date(), ...performanceOf(shopId, positions[pin]) };
  }),
  'app.commission.month': ofStore((post, { pin = '' }) => {
    const { homepageDataRes } = dashboardOf(post, positions[pin], new Date(), affiliateEarnings(pin));
    return homepageDataRes?.commission ?? {};
  }),

  /** A staff member's own year. */
  'app.yearlyReport.own'(_, { pin, tenant }) {
    const year = dayjs().year();
    const own = allOrders().filter(
      (one) => one.staffPin === pin && one.tenant === tenant && one.createTime.startsWith(`${year}`) && isSold(one),
    );
    const months = Array.from({ length: 12 }, (_none, month) => {
      // Setting the month cuts the day to the month's length, so on the 31st February does not
      // slip into March. Months still to come give 0.
      const start = dayjs().month(month).format('YYYY-MM');
      return sumOf(own.filter(({ createTime }) => createTime.startsWith(start)));
    });
    return { data: { year, orders: own.length, sum: sumOf(own), months, kinds: kindsOf(own).slice(0, 3) } };
  },
  /** A staff member's own day. */
  'app.sales.today'(_, { pin, tenant }) {
    const today = dayjs().format('YYYY-MM-DD');
    // Unsold orders stay in here, because those awaiting payment are counted from the same list.
    const own = allOrders().filter(
      (one) => one.staffPin === pin && one.tenant === tenant && one.createTime.startsWith(today),
    );
    const sold = own.filter(isSold);
    const waiting = own.filter(({ state }) => state === STATE.PENDING_PAYMENT).length;
    return { data: { orders: sold.length, sum: sumOf(sold), waiting } };
  },
};
