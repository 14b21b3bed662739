/*
 * Checks follow-ups from end to end: visits are noted through the gateway function, and their
 * effect is read back from the purse, the lead search, the notice and the orders. `freshLead`
 * supplies a lead without any visit, because an earlier one would change both the coupon and the
 * status. Tests about deadlines replace the clock, since `dueOf` compares with the present moment.
 */
import dayjs from 'dayjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { SourceTypeEnum, TrackingPackageStatusEnum } from '#/features/followUp/followUpRecords';
import { purseOf } from '../checkout/data/settlePurse';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import { publicPinOf } from '../customer/data/customers';
import { orders } from '../order/data/orderBook';
import type { Order } from '../order/data/orderRecords';
import { allOrders } from '../order/data/orders';
import { masterDetail } from '../order/orderDetail';
import { searchOrders } from '../order/orderSearch';
import { followUpsOf, noteFollowUp } from './data/followUps';
import { aboutLeads } from './data/leadMessages';
import { allLeads, DOCUMENT, type Lead } from './data/leads';
import { phoneOf, shownLead } from './shownLead';

beforeEach(() => openStore());

const call = { functionId: '', pin: 'lin_xia', tenant: 'F0', language: 'zh_CN' };
/**
 * The blank content is only a default, because `visit` is spread after it.
 */
const note = (visit: object) => functions['app.leads.addTrack']?.({ content: '', ...visit }, call);

/** A lead that nobody has called about yet. */
function freshLead(isSale: boolean): Lead {
  // Every customer of the lead has to be uncalled, not just the first. The search covers all
  // tenants of this staff member, newest lead first.
  const lead = allLeads().find(
    ({ staffPin, documentType, customers }) =>
      staffPin === 'lin_xia' &&
      (documentType === DOCUMENT.sale) === isSale &&
      customers.every(({ businessNo }) => !followUpsOf(businessNo).length),
  );
  if (!lead) throw new Error('everybody was called');
  return lead;
}

it('gives a customer who is interested the coupon that was promised, once, and none for a sale', async () => {
  // The second number is how many coupons the purse gains. A sale is noted by `businessNo`, a
  // branch in which `app.leads.addTrack` never looks up a customer to give one to.
  for (const [isSale, coupons] of [
    [false, 1],
    [true, 0],
  ] as const) {
    const [{ customerPin: pin, businessNo } = { customerPin: '', businessNo: '' }] = freshLead(isSale).customers;
    const before = purseOf(pin).length;
    const about = isSale ? { businessNo } : { trackDetailId: businessNo };
    // Noted twice on purpose: the second time the customer already has an intention, so no further
    // coupon may follow.
    for (const _ of [1, 2]) expect(await note({ ...about, intentionTag: 1 })).toEqual({});
    expect(purseOf(pin)).toHaveLength(before + coupons);
    if (coupons) expect(purseOf(pin)).toContainEqual(expect.objectContaining({ worth: 100, quota: 2000 }));
  }
});

// The lead dates from 10 March 09:00, so without an agreement it is due on 17 March 09:00 sharp,
// and by 20:00 that day it is overdue. An agreed time holds until its day ends: at 20:00 on the
// 11th the 10:00 appointment still counts, on the 12th the next one takes over, and at midnight
// after that both are past and the earliest is shown. In the last row one agreed time keeps the
// lead open although the other customer's deadline has passed.
it.each([
  ['2026-03-11 20:00', [], '2026-03-17 09:00:00', 'WAITING_PROCESS'],
  ['2026-03-17 20:00', [], '2026-03-17 09:00:00', 'OVERDUE'],
  ['2026-03-11 20:00', ['2026-03-11 10:00:00', '2026-03-12 10:00:00'], '2026-03-11 10:00:00', 'WAITING_PROCESS'],
  ['2026-03-12 20:00', ['2026-03-11 10:00:00', '2026-03-12 10:00:00'], '2026-03-12 10:00:00', 'WAITING_PROCESS'],
  ['2026-03-13 00:00', ['2026-03-11 10:00:00', '2026-03-12 10:00:00'], '2026-03-11 10:00:00', 'OVERDUE'],
  ['2026-03-18 08:00', ['2026-03-18 10:00:00'], '2026-03-18 10:00:00', 'WAITING_PROCESS'],
])('at %s, a lead whose customers agreed to %j is due at %s: %s', (now, agreed, expireTime, status) => {
  // Only the clock is faked. The text is read as local time, as dayjs does with the times of a
  // lead.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(now) });
  // Agreed times are handed out by position, so a row with a single time leaves customer b
  // uncalled and on the default deadline.
  const customers = ['a', 'b'].map((businessNo) => ({ customerPin: 'su_wan', businessNo }));
  agreed.forEach((followTime, at) => {
    noteFollowUp(customers[at]?.businessNo ?? '', { staffPin: 'lin_xia', intentionTag: 5, content: '', followTime });
  });
  const lead = { ...freshLead(false), createTime: '2026-03-10 09:00:00', customers };
  expect(shownLead(lead)).toMatchObject({ expireTime, status });
});

it('finds a customer who was called by their number, whatever source and intention are asked for', async () => {
  const { trackCode, customers } = freshLead(true);
  const [customer = { customerPin: '', businessNo: '' }] = customers;
  await note({ businessNo: customer.businessNo, intentionTag: 2 });
  // The lead is a sale with intention 2, so neither source nor intention fits; only the phone
  // number makes the search ignore both. The status is still checked, and holds because the lead's
  // one customer has been called.
  const query = {
    sourceTypeList: [SourceTypeEnum.QKZH],
    intentionTag: [1],
    statusList: [TrackingPackageStatusEnum.complete],
    customerPhone: phoneOf(customer),
    pageSize: 99,
  };
  const found = await functions['app.leads.queryTrackForPage']?.(query, call);
  expect(found).toMatchObject({ data: { list: expect.arrayContaining([expect.objectContaining({ trackCode })]) } });
});

it('tells staff of those who wait for a first call only as long as they can be called', () => {
  expect(aboutLeads('lin_xia', 'F0')).toHaveLength(1);
  // One day more than the seven a lead waits, so even the newest is late by then.
  vi.useFakeTimers({ toFake: ['Date'], now: dayjs().add(8, 'day').toDate() });
  expect(aboutLeads('lin_xia', 'F0')).toEqual([]);
});

it('has no lead about a sale whose customer can not be called from it', () => {
  const order = orders.find(allLeads().find(({ sourceType }) => sourceType === 5)?.customers[0]?.businessNo);
  if (!order) throw new Error('nothing was sold');
  // The order now belongs to a walk-in. Sale leads are derived anew on each call, so the next
  // `allLeads` has to be without it.
  orders.keep({ ...order, userPin: publicPinOf(1001, 'till') });
  const sales = allLeads().filter(({ documentType }) => documentType === DOCUMENT.sale);
  expect(sales.filter(({ trackCode }) => trackCode === `GD${order.id}`)).toEqual([]);
  // Pairs of tenant and source. T1, T3 and T4 stand in `uncalled` for the sources paired with them
  // below, so only F0 may remain.
  const kinds = new Set(sales.map(({ tenant, sourceType }) => `${tenant} ${sourceType}`));
  expect(['F0 5', 'T1 5', 'T3 4', 'T4 3', 'T4 4', 'T4 5'].filter((kind) => kinds.has(kind))).toEqual(['F0 5']);
});

it('says of an order that its customer was visited once somebody has reached them', async () => {
  const order = allOrders().find(
    ({ id, staffPin, state, followUp }) =>
      staffPin === 'lin_xia' && state === 7 && followUp === undefined && !followUpsOf(id).length,
  ) as Order;
  const { id, shopId } = order;
  const ofStore = { pageNum: 1, pageSize: 10, queryScene: 1, superOrderTypeScene: 1, orderStateList: [], shopId };
  const unvisited = { ...ofStore, searchKeyWord: id, isFollowVisited: '0' };
  // Both visits go to the same order, one after the other. With 4 nobody was reached, so it is
  // still found among the unvisited; with 2 somebody was, so it has a result and is no longer
  // found.
  for (const [intentionTag, result, found] of [
    [4, null, 1],
    [2, 9, 0],
  ] as const) {
    await note({ businessNo: id, intentionTag });
    expect(masterDetail(order).followUpResult).toBe(result);
    expect(searchOrders(unvisited, call)).toMatchObject({ data: { orderList: { length: found } } });
  }
});
