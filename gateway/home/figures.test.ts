/*
 * Checks that the figures on the home agree with the orders, commissions, rankings and reports
 * they are drawn from. Each test begins with a newly opened store on a fixed day and calls the
 * gateway functions directly through `ask`, with the pin of the person who looks. Most tests take
 * the figures before and after a change to an order and compare the difference, so they don't
 * depend on the exact amounts in the demo data. The orders to change are searched for by their
 * properties, not named by id.
 */
import dayjs from 'dayjs';
import { beforeEach, expect, it, vi } from 'vitest';
import type { MonthRecord, RankedStaff } from '#/features/results/performance/performanceService';
import type { OrderLine, SalesDay } from '#/features/results/performance/salesService';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { convertDeposit, saleOf } from '../deposit/data/deliveryDeposits';
import type { Order } from '../order/data/orderRecords';
import { allDepositOrders, allOrders, payOrder, refundOrder } from '../order/data/orders';
import { goodsBySku } from '../product/data/goods';
import { isOfKind } from '../results/data/performance';

// Only the date is faked; real timers go on working, so awaited calls aren't held up.
beforeEach(() => {
  // A month begins without any sales.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-12T18:00:00') });
  // The store is opened after the clock is set, so that whatever is dated on opening takes the
  // fixed day.
  openStore();
});

/**
 * This goes straight to the handler, past the sign-in check and the form that `createGateway`
 * reads. An unknown function gives undefined, so a test that reads its data fails at once.
 */
async function ask<T = unknown>(functionId: string, params: object, pin: string): Promise<Answer & { data: T }> {
  const call = { functionId, pin, tenant: 'F0', language: 'zh_CN' };
  return (await functions[functionId]?.(params, call)) as Answer & { data: T };
}

interface Board {
  homepageDataRes: { monthlyPerformance: { gmvSaleReal: number } };
  homepageDataDashboardRes: { saleAmount: number; orderCnt: number };
}
/**
 * No position code is sent, because with a low one `performanceOf` would leave out `gmvSaleReal`.
 */
async function figuresOf(pin: string) {
  const { data } = await ask<Board>('app.homepage.queryDataDashboard', {}, pin);
  const { saleAmount, orderCnt } = data.homepageDataDashboardRes;
  return { month: data.homepageDataRes.monthlyPerformance.gmvSaleReal, today: saleAmount, orderCnt };
}

it('counts a sale on its day and in its month, of which the day is a part', async () => {
  const before = await figuresOf('zhou_yuan');
  expect(before.today).toBeLessThanOrEqual(before.month);
  // The order must still be unpaid and belong to the store that is looked at, or paying it would
  // not move these figures.
  const order = allOrders().find(({ state, shopId, isTransfer }) => state === 1 && shopId === 1001 && !isTransfer);
  payOrder(order?.id, 3);
  // If no order was found this would be 0, and the test would still fail because the number of
  // orders doesn't grow.
  const toPay = order?.toPay ?? 0;
  expect(await figuresOf('zhou_yuan')).toEqual({
    month: before.month + toPay,
    today: before.today + toPay,
    orderCnt: before.orderCnt + 1,
  });
});

it('counts what a customer has paid ahead once it has become a sale', async () => {
  // A deposit order that already has its sale can't show the change, so only those without one are
  // taken.
  const [deposit] = allDepositOrders().filter((order) => order.shopId === 1001 && !saleOf(order));
  if (!deposit) throw new Error('none');
  const { month } = await figuresOf('zhou_yuan');
  // All but 100 yuan is set off as already paid. For a deposit order of 5,000 yuan that is 4,900
  // off and 100 to pay.
  convertDeposit(deposit, { ...deposit, settleType: 2, off: { deposit: deposit.toPay - 100 }, toPay: 100 });
  // Converting alone must not move the month. Once the remaining 100 yuan are paid, the month
  // grows by the full amount and not just by the 100.
  expect((await figuresOf('zhou_yuan')).month).toBe(month);
  payOrder(saleOf(deposit)?.orderId, 1);
  expect((await figuresOf('zhou_yuan')).month).toBe(month + deposit.toPay);
});

it('pays staff for what they have sold, and takes it back with the order', async () => {
  const earned = async (pin = 'lin_xia') => {
    type Earned = { itemList: { commissionAmount: number }[] };
    const { data } = await ask<Earned>('app.commission.month', {}, pin);
    // The first item is the commission on the company's own goods. The others are left out, since
    // the volume bonus could also change with one more order.
    return data.itemList[0]?.commissionAmount ?? 0;
  };
  // With goods of a merchant among the lines, the commission would be less than 1.5 percent of the
  // whole order.
  const isOwn = ({ lines }: Order) => lines.every(({ skuId }) => goodsBySku(skuId)?.isOfMerchant === false);
  const order = allOrders().find(
    (one) => one.state === 1 && one.staffPin === 'lin_xia' && !one.isTransfer && isOwn(one),
  );
  if (!order) throw new Error('none to pay');
  const before = await earned();
  const ofManager = await earned('zhou_yuan');
  payOrder(order.id, 3);
  // Both sums are rounded.
  expect((await earned()) - before).toBeCloseTo(order.toPay * 0.015, 1);
  // The manager works in the figures of the store but did not sell this order, so their own
  // commission stays as it was.
  expect(await earned('zhou_yuan')).toBe(ofManager);
  // Undefined means that the refund went through without an objection.
  expect(refundOrder(order.id)).toBeUndefined();
  // Here the comparison is exact: after the return, the same bookings must add up to the same
  // rounded sum.
  expect(await earned()).toBe(before);
});

it('counts what customers take along as sold in the store, with its warranties', () => {
  // The length is checked first, because an empty list would pass the next expectation without
  // testing anything.
  const sold = allOrders().filter(({ lines }) => lines[0]?.isPickedUp && lines.some(({ kind }) => kind === 'service'));
  expect(sold.length).toBeGreaterThan(0);
  expect(sold.filter((order) => !isOfKind(order, 'pos'))).toEqual([]);
});

/**
 * Flag `1` with a store saves the choice, and flag `0` takes it back.
 */
const choose = (params: object) => ask('app.authPermissions.saveSelectedShop', params, 'shen_ruolan');
const orders = async () => {
  const query = { pageNum: 1, pageSize: 10, queryScene: 1, orderStateList: [] };
  return (await ask<{ orderList: object[] }>('app.ordering.order.queryOrderForPage', query, 'shen_ruolan')).data
    .orderList;
};

it('shows headquarters the store that they have chosen, a franchise store by itself, and nothing without one', async () => {
  // The choice is kept in the store between calls, so each use replaces the one before and the
  // order of the calls matters.
  const of = async (shopId: string, bStoreId?: string) => {
    await choose({ updateFlag: '1', shopId, bStoreId });
    return figuresOf('shen_ruolan');
  };
  // Store 2001 lies under 1001, yet its orders count for itself alone, so the two sets of figures
  // must differ.
  expect(await of('1001', '2001')).not.toEqual(await of('1001'));
  expect(await orders()).toHaveLength(10);
  expect(await choose({ updateFlag: '0' })).toEqual({ data: {} });
  expect(await figuresOf('shen_ruolan')).toEqual({ month: 0, today: 0, orderCnt: 0 });
  expect(await orders()).toEqual([]);
});

interface Menus {
  menuGroups: { menuList: { menuRouter?: string }[] }[];
}

it('offers nobody what they would always be refused', async () => {
  // The router is looked for in all groups, so moving a menu to another group doesn't break the
  // test.
  const has = async (pin: string, router: string) => {
    const { menuGroups } = (await ask<Menus>('app.base.user.menu.permissions', {}, pin)).data;
    return menuGroups.some(({ menuList }) => menuList.some(({ menuRouter }) => menuRouter === router));
  };
  // One of the stores may sell with the education discount.
  expect([await has('zhou_yuan', 'AppleEduDiscounts'), await has('jiang_yifan', 'AppleEduDiscounts')]).toEqual([
    true,
    false,
  ]);
  // Headquarters can take up what they have parked.
  expect(await has('shen_ruolan', 'HandingOrder')).toBe(true);
  const { dataList } = await ask('app.message.list', { firstLevelCode: '02', page: 0, size: 10 }, 'meng_chuan');
  expect(dataList).toEqual([]);
});

it('adds up: lines make a day, days a month, months the ranking, and the home of a guide shows the same', async () => {
  // The month before is used because it is complete on the fixed day, with February behind 12
  // March.
  const month = dayjs().subtract(1, 'month').format('YYYY-MM');
  // Amounts are added as whole cents and divided at the end, so the sums can be compared exactly:
  // 0.1 and 0.2 become 10 and 20, and then 0.3. Rows without a performance are counted by their
  // amount.
  const sum = (rows: ReadonlyArray<{ amount?: number; performance?: number }>) =>
    rows.reduce((all, { amount, performance = amount ?? 0 }) => all + Math.round(performance * 100), 0) / 100;
  // Whomever a call names, it gets the caller's own figures.
  const asked = { staffCode: 'tang_li', month, type: 0 };
  const own = async <T>(functionId: string, params: object) => (await ask<T>(functionId, params, 'lin_xia')).data;

  const days = await own<SalesDay[]>('app.epf.getStaffDayGroupHttp', asked);
  // Three days are enough to compare lines with days; the later steps use the sum of all days.
  for (const { businessDate, performance } of days.slice(0, 3)) {
    const lines = await own<OrderLine[]>('app.epf.getStaffDayGroupDetailHttp', { ...asked, businessDate });
    expect(sum(lines)).toBe(performance);
  }
  const total = sum(days);
  expect(await own('app.epf.getStaffMonthGroupHttp', asked)).toMatchObject({ performance: total });
  expect(await own('app.ep.performance.month', asked)).toMatchObject({ saleAmount: total });
  const { months } = await own<{ months: number[] }>('app.yearlyReport.own', {});
  // Months count from 0, so February is found at index 1.
  expect(months[dayjs(month).month()]).toBe(total);
  const colleagues = await own<RankedStaff[]>('app.ep.performance.rank', asked);
  expect(colleagues.find(({ staffCode }) => staffCode === 'lin_xia')?.saleAmount).toBe(total);
  // The home shows the current month only, so this last comparison has to ask for March instead.
  const now = { ...asked, month: dayjs().format('YYYY-MM') };
  expect((await figuresOf('lin_xia')).month).toBe((await own<MonthRecord>('app.ep.performance.month', now)).saleAmount);
});

it('reports the year that has just ended in January, to operations that of their store', async () => {
  // The clock moves on after the store was opened, so the orders still date from the year before
  // the one that now begins.
  vi.setSystemTime(new Date('2027-01-01T09:00:00'));
  for (const pin of ['lin_xia', 'lu_heng']) {
    const { data } = await ask<{ year: number; orders: number }>('app.yearlyReport.own', {}, pin);
    expect(data.year).toBe(2026);
    expect(data.orders).toBeGreaterThan(0);
  }
});
