/*
 * Tests orders and quotations from the search to payment and cancelling, mostly by calling the
 * gateway's functions as a signed-in member of staff would. Each test starts from a freshly opened
 * store on the same evening, so it can change stock, coupons and orders without disturbing the
 * next. Where no call exists for a step, such as paying or planting a special order, the tests
 * reach for the data modules directly. Names, numbers and dates come from the example data, so a
 * change there can break expectations here.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { DiscountAudit } from '#/features/approvals/examine/documents';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import type { CreatedOrder, Settlement, SubmittedOrder } from '#/features/checkout/settlementRecords';
import type { OrderCalendar } from '#/features/order/model/orderDeliveryService';
import type { MasterOrderPage, MasterOrderQuery, QuotationPage } from '#/features/order/model/orderService';
import type {
  ChildOrder,
  MasterOrderDetail,
  MasterOrderRow,
  OrderSums,
  PrintReceiptInfo,
} from '#/features/order/orderRecords';
import type { QuotationDetail } from '#/features/order/quotationRecords';
import { deliveryKindOf } from '../checkout/data/settleGoods';
import { purseOf } from '../checkout/data/settlePurse';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { goodsBySku, mixedGoods } from '../product/data/goods';
import { isEngineeringMachine, takenFrom } from '../product/data/goodsInStore';
import { orders } from './data/orderBook';
import { deliveriesIn, deliveryOf } from './data/orderDeliveries';
import type { Order, SoldLine } from './data/orderRecords';
import { allOrders, payOrder } from './data/orders';
import { quotationRow } from './orderQuotes';
import { masterRow } from './orderRows';

// The clock is set before the store opens, so that whatever reads the date while opening sees this
// evening. Faking Date alone leaves timers running, and awaited calls that need them still finish.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T18:00:00') });
  openStore();
});
// Gives back the real clock, or the fixed date would outlive the test.
afterEach(() => vi.useRealTimers());

/**
 * Binds a pin and a tenant to the calls, so several people can act within one test. The answer is
 * typed as if it had data; a refusal has none, and tests of refusals look at the whole answer
 * instead.
 */
const signIn =
  (pin: string, tenant = 'F0') =>
  async <T = unknown>(functionId: string, params: object): Promise<Answer & { data: T }> =>
    (await functions[functionId]?.(params, { functionId, pin, tenant, language: 'zh_CN' })) as Answer & { data: T };
type Ask = ReturnType<typeof signIn>;
const guide = signIn('lin_xia');
const colleague = signIn('zhou_yuan');

/**
 * The query is spread last and can override every default, including the scene and the page size.
 * A refused search would throw here for want of data, which is why the test of a refusal asks the
 * function itself.
 */
const search = async (query: Partial<MasterOrderQuery>, ask: Ask = guide, shopId = 1001) => {
  const request = { pageNum: 1, pageSize: 10, queryScene: 1, superOrderTypeScene: 1, orderStateList: [], shopId };
  const { data } = await ask<MasterOrderPage>('app.ordering.order.queryOrderForPage', { ...request, ...query });
  return { rows: data.orderList as MasterOrderRow[], pages: data.totalPage ?? 0 };
};
/**
 * Gives undefined if the order is refused, which the test with another tenant relies on.
 */
const detail = async (orderId: string | undefined, ask: Ask = guide) =>
  (await ask<MasterOrderDetail>('app.ordering.order.queryOrderDetail', { orderId, queryScene: 1 })).data;
const cancel = (orderId: string | undefined, ask: Ask = guide) => ask('app.ordering.order.cancelOrder', { orderId });
const submit = (orderCode: string | undefined, ask: Ask = guide) =>
  ask<SubmittedOrder>('app.order.provisional.submit', { orderCode, useVirtualAsset: 0 });
/**
 * Reads the first ten alone, so a test that looks for a quotation must expect it near the top.
 */
const quotations = async (orderState: number[], ask: Ask = guide, shopId = 1001) => {
  const request = { shopId, orderState, pageDTO: { pageNum: 1, pageSize: 10 } };
  return (await ask<QuotationPage>('app.ordering.provisOrder.queryForPage', request)).data.provisionalOrderList ?? [];
};

/** An order made at the checkout, with a coupon and perhaps a deposit. */
async function order(depositNum?: string) {
  // Relies on the example data: this customer needs an address, something in the cart and the
  // coupon used below.
  const userPin = 'lu_chen';
  const [address] = addressesOf(userPin);
  const request = { userPin, settleType: 0, shopId: 1001, addressId: address?.addressId, addressVO: address };
  const settle = async <T>(operation: string, params: object = {}) =>
    (await guide<T>(`app.cart.settle.${operation}`, { ...request, ...params })).data;
  await settle('getOrderCheck');
  await settle('getChangeCoupon', { discountType: 1, discountInfoList: [{ discountId: '910000201' }] });
  if (depositNum) await settle('saveDailyDeposit', { selectedDailyDepositVOs: [{ depositNum, selected: true }] });
  // Asked again after the coupon and the deposit were chosen, so that the settlement which is
  // submitted is the one that includes them. The skuIds let a test follow the stock afterwards.
  const { settleId, skuInfoMap } = await settle<Settlement>('getOrderCheck');
  const { orderCode } = await settle<CreatedOrder>('submitOrder', { settleId, remarks: '', invoiceDTO: {} });
  return { orderCode, skuIds: Object.keys(skuInfoMap ?? {}) };
}
/**
 * Stock taken from each of the goods, in the order of the skuIds. An unknown sku gives undefined,
 * which matches no expected number.
 */
const taken = (skuIds: readonly string[]) =>
  skuIds.map((skuId) => {
    const goods = goodsBySku(skuId);
    return goods && takenFrom(goods);
  });
/**
 * The coupon leaves the purse when it is used, so false means spent.
 */
const hasCoupon = () => purseOf('lu_chen').some(({ id }) => id === '910000201');

// The last two columns are the marks expected in the order and in the quotation. The same fact is
// 1 in one and 2 in the other, and 0 where a private customer buys.
it.each([
  ['a customer', orderTypeEnum.normal, 0, 0],
  ['a company', orderTypeEnum.Corporate, 1, 2],
])('marks project machines as such where %s buys them', (_, settleType, inOrder, inQuotation) => {
  // Any order will do as a base, since settlement and goods are replaced in a copy that is never
  // stored. The kind must be goods, because masterLine looks up no others.
  const [sold] = allOrders() as [Order];
  const [line] = sold.lines as [SoldLine];
  const skuId = mixedGoods().find(isEngineeringMachine)?.skuId ?? '';
  const sale = { ...sold, settleType, lines: [{ ...line, kind: 'goods' as const, skuId }] };
  expect(masterRow(sale).customerOrderSubs?.[0]?.projectMachine).toBe(inOrder);
  expect(quotationRow({ ...sale, code: '1' }).provisionalOrderSkuList?.[0]?.specialPrototype).toBe(inQuotation);
});

describe('a year of orders', () => {
  // With one order to a page, the number of pages is the number of orders found. More than none
  // shows that the filter can match; fewer than all shows that it isn't ignored.
  it('finds some, and not all, by each filter', async () => {
    const all = await search({ pageSize: 1 });
    const queries: Array<Partial<MasterOrderQuery>> = [
      { orderStateList: [1] },
      { orderStateList: [7] },
      { orderStateList: [8, 9, 33] },
      { orderStateList: [18] },
      { orderStateList: [-100] },
      { searchKeyWord: '冰箱' },
      { searchKeyWord: '苏晚' },
      { isCorporateOrder: 1 },
      { customerPhone: '13900000101' },
      { receipientPhone: '13900000101' },
      { orderCreateTimeStart: '2025-12-01', orderCreateTimeEnd: '2025-12-31' },
      { orderPayTimeStart: '2026-02-15', orderPayTimeEnd: '2026-03-02' },
      { deliveryDateStart: '2026-03-03', deliveryDateEnd: '2026-03-09' },
      { orderTagCodes: ['JG'] },
      { isFollowVisited: '1' },
      { isFollowVisited: '0', orderPayTimeStart: '2026-01-01' },
    ];
    // The query goes along as the message, so a failure names its filter.
    for (const query of queries) {
      const { pages } = await search({ ...query, pageSize: 1 });
      expect(pages, JSON.stringify(query)).toBeGreaterThan(0);
      expect(pages, JSON.stringify(query)).toBeLessThan(all.pages);
    }
  });

  // The last column lists the states that must turn up, no more and no fewer. Asking for 18 brings
  // 34 as well, because what was picked up counts as completed. The two dates bring 7 alone, as
  // either start narrows the search to waiting goods.
  it.each([
    ['completed or picked up', { orderStateList: [18] }, [18, 34]],
    ['waiting since their payment', { orderPayTimeStart: '2026-02-15' }, [7]],
    ['waiting for their day', { deliveryDateStart: '2026-02-15' }, [7]],
  ])('finds those that are %s', async (_, query, states) => {
    // A page this large is meant to hold all that is found, so that no state hides on a second
    // page.
    const { rows } = await search({ ...query, pageSize: 500 });
    expect(new Set(rows.map(({ orderState }) => orderState))).toEqual(new Set(states));
  });

  it('shows each order once, the newest first', async () => {
    // Three pages of ten must give 30 different numbers; an order repeated at the edge of a page
    // would make the set smaller.
    const pages = await Promise.all([1, 2, 3].map((pageNum) => search({ pageNum })));
    const rows = pages.flatMap((page) => page.rows);
    const times = rows.map(({ orderCreateTime = '' }) => orderCreateTime);
    expect(times).toEqual(times.toSorted().reverse());
    expect(new Set(rows.map(({ orderId }) => orderId)).size).toBe(30);
    const [row] = rows;
    // An order's own number, used as the search word, must find that order and nothing else.
    expect((await search({ searchKeyWord: row?.orderId })).rows).toEqual([row]);
  });

  // The row itself serves as the request for the detail, and both must agree on the price, though
  // one calls it realPrice and the other price.
  it('has quotations in every state, each with its seller', async () => {
    for (const state of [-1, 0, 1, 2, 3, 4, 5]) {
      const [row] = await quotations([state]);
      const { data } = await guide<QuotationDetail>('app.ordering.provisionalOrder.getDetail', row ?? {});
      expect(data).toMatchObject({ orderState: state, orderCode: row?.orderCode, price: row?.realPrice });
      expect(data.shopGuidePin).toBeTruthy();
    }
  });

  it('keeps the sales of a franchise store apart from those of the store that it belongs to', async () => {
    const headquarters = signIn('shen_ruolan');
    const own = async (bStoreId: string) => {
      // Saving the choice changes the workplace of this pin, and isSoldBy reads it on the next
      // search. The search has to follow the choice directly.
      const choice = { updateFlag: '1', shopId: '1003', bStoreId };
      await headquarters('app.authPermissions.saveSelectedShop', choice);
      return (await search({ queryScene: 8, pageSize: 500 }, headquarters, 1003)).rows.map(({ orderId }) => orderId);
    };
    // The three calls must run one after another. Started together, they would overwrite each
    // other's workplace, and the lists would no longer belong to their stores.
    const [mother, franchise, other] = [await own(''), await own('2002'), await own('2003')];
    expect(other).toEqual([]);
    expect(franchise.length).toBeGreaterThan(0);
    expect(mother.filter((order) => franchise.includes(order))).toEqual([]);
  });

  // A colleague may ask for scene 8, while a guide is refused. For someone of tenant T3 the same
  // shop is empty, the detail gives nothing, and cancelling fails even with a valid order number.
  it('shows the whole store to those who may see it, and nobody the orders of another tenant', async () => {
    const whole = await search({ queryScene: 8 }, colleague);
    expect(whole.pages).toBeGreaterThan((await search({})).pages);
    expect(await guide('app.ordering.order.queryOrderForPage', { queryScene: 8 })).toMatchObject({ success: false });
    const stranger = signIn('he_jianing', 'T3');
    expect((await search({}, stranger)).rows).toEqual([]);
    expect(await detail(whole.rows[0]?.orderId, stranger)).toBeUndefined();
    expect(await cancel(whole.rows[0]?.orderId, stranger)).toMatchObject({ success: false });
  });
});

describe('from a quotation to an order', () => {
  it('says all that was taken off, a deposit too', async () => {
    const { orderCode } = await order('510010003');
    const quotation = (await guide<QuotationDetail>('app.ordering.provisionalOrder.getDetail', { orderCode })).data;
    const made = await detail((await submit(orderCode)).data.mainOrderId);
    // Price and freight less everything taken off must leave the sum to pay, for the quotation and
    // for the order alike. Number turns an absent sum into NaN, so a field that was dropped fails
    // the test instead of counting as 0.
    const leftOf = (sums: OrderSums, discount: unknown) =>
      Number(sums.totalPrice) +
      Number(sums.totalFreight) -
      Number(sums.totalOrderCoupon) -
      Number(sums.totalPromotionPrice) -
      Number(sums.totalDailyDepositPrice) -
      Number(discount);
    // Without this check the sums could agree although no deposit was used.
    expect(made.totalDailyDepositPrice).toBeGreaterThan(0);
    expect(leftOf(quotation, quotation.totalVariousMatesDiscount)).toBeCloseTo(Number(quotation.price));
    expect(leftOf(made, made.variousMatesDiscount)).toBeCloseTo(Number(made.realPayFee));
    // The audit looks at the price before the deposit, so the deposit is added back to what
    // remains to be paid.
    const audit = await guide<DiscountAudit>('app.commission.approval.discount', { tmpOrderCode: orderCode });
    expect(audit.data.realPrice).toBeCloseTo(Number(quotation.price) + Number(quotation.totalDailyDepositPrice));
    // Receipts are refused until the order is paid.
    payOrder(made.orderId);
    const receipt = await guide<PrintReceiptInfo>('app.receipt.receiptInfo', { orderId: made.orderId });
    // The deposit is left out here: on a receipt it counts as money paid, not as a discount.
    expect(receipt.data.discountPrice).toBeCloseTo(
      Number(made.totalOrderCoupon) + Number(made.totalPromotionPrice) + Number(made.variousMatesDiscount),
    );
  });

  it('makes one order of a quotation, however often it is submitted, on top of the list', async () => {
    const { orderCode } = await order();
    expect((await quotations([1]))[0]?.orderCode).toBe(orderCode);
    const before = await search({});
    const { data } = await submit(orderCode);
    // Submitting again, even by someone else, must return the same order and not make a second
    // one.
    expect((await submit(orderCode, colleague)).data).toEqual(data);
    const { rows } = await search({});
    // A page holds ten, so the new order pushes the tenth of the earlier ones off it. Any other
    // change in the list would show here, too.
    expect(rows.map(({ orderId }) => orderId)).toEqual([
      data.mainOrderId,
      ...before.rows.slice(0, 9).map(({ orderId }) => orderId),
    ]);
    expect(rows[0]).toMatchObject({ orderState: 1, payable: true, orderCancelFlag: true, userPin: 'lu_chen' });
    expect((await quotations([1])).map((row) => row.orderCode)).not.toContain(orderCode);
  });

  it('brings what was quoted for a day that is over as soon as it still can', async () => {
    const { orderCode } = await order();
    // Moves the clock 18 days on, past the days that were promised when the quotation was made.
    vi.setSystemTime(new Date('2026-03-20T18:00:00'));
    const { mainOrderId } = (await submit(orderCode)).data;
    const days = (await detail(mainOrderId)).premiseInfos?.map(({ shipmentDate }) => String(shipmentDate)) ?? [];
    // Needed because the next check would also pass for an order without any days.
    expect(days.length).toBeGreaterThan(0);
    expect(days.filter((day) => day < '2026-03-20')).toEqual([]);
  });

  it.each(['quotation', 'order'])('gives back goods and coupons once when the %s is cancelled', async (kind) => {
    const { orderCode, skuIds } = await order();
    const id = kind === 'order' ? (await submit(orderCode)).data.mainOrderId : orderCode;
    // Making the quotation already takes one piece of each of the goods and the coupon; submitting
    // it must not take them again.
    expect([taken(skuIds), hasCoupon()]).toEqual([skuIds.map(() => 1), false]);
    const end = () => (kind === 'order' ? cancel(id) : guide('app.ordering.provisOrder.cancel', { orderId: id }));
    expect(await end()).toMatchObject({ data: true });
    // The second attempt is refused. The stock must then be 0, since giving back twice would push
    // it below that.
    expect(await end()).toMatchObject({ success: false, message: expect.stringContaining('已取消') });
    expect([taken(skuIds), hasCoupon()]).toEqual([skuIds.map(() => 0), true]);
    if (kind !== 'order') expect(await submit(orderCode)).toMatchObject({ success: false });
  });

  it('keeps what was paid, and says so to whoever wants to cancel or pay it', async () => {
    const { mainOrderId } = (await submit((await order()).orderCode)).data;
    // payOrder returns nothing when it succeeds and the reason when it doesn't. The 3 is the way
    // of paying, which comes back as orderPayType.
    expect(payOrder(mainOrderId, 3)).toBeUndefined();
    expect(payOrder(mainOrderId, 3)).toBe('订单已支付');
    expect(await cancel(mainOrderId, colleague)).toMatchObject({ message: '订单已支付，不能取消' });
    expect(await detail(mainOrderId)).toMatchObject({ orderState: 7, orderPayType: 3, printAble: 3, payable: false });
    expect(await guide('app.order.isAllowPrint', { orderId: mainOrderId, pin: 'lu_chen' })).toEqual({ data: 3 });
    expect(hasCoupon()).toBe(false);
  });

  it('cancels what nobody has paid for within a day, unless it is an example, on credit or transferred', async () => {
    // Transferred orders are left out, so the one added below doesn't change the count.
    const waiting = () => allOrders().filter(({ state, isTransfer }) => state === 1 && !isTransfer);
    const [example] = waiting() as [Order];
    // Staff may have entered what its payment asks for.
    orders.keep({ ...example });
    // Two copies of the example that differ in one point each: neither may be cancelled when the
    // day is over.
    orders.keep({ ...example, id: 'transferred', isTransfer: true });
    orders.keep({ ...example, id: 'on credit', settleType: orderTypeEnum.CreditSaleNormal });
    // Counted before the new order is made. At the end the number must be the same again: the new
    // order has lapsed, while the example and the order on credit still wait.
    const before = waiting().length;
    const { orderCode, skuIds } = await order();
    const { mainOrderId } = (await submit(orderCode)).data;
    // The order was made at 18:00, so one minute short of a day it must still wait, and one minute
    // past it must be cancelled.
    vi.setSystemTime(new Date('2026-03-03T17:59:00'));
    expect(await detail(mainOrderId)).toMatchObject({ orderState: 1 });
    vi.setSystemTime(new Date('2026-03-03T18:01:00'));
    // Paying is tried before the order is looked at again, so this checks that the deadline holds
    // without anyone opening the order first.
    expect(payOrder(mainOrderId)).toBe('订单已取消，不能支付');
    expect(await detail(mainOrderId)).toMatchObject({ orderState: -100 });
    expect([taken(skuIds), hasCoupon()]).toEqual([skuIds.map(() => 0), true]);
    expect(payOrder('transferred')).toBe('订单已支付');
    expect(waiting()).toHaveLength(before);
  });
});

it("sells merchants' goods in orders of their own, which are cancelled together", async () => {
  const digital = signIn('he_jianing', 'T3');
  // Type 3 is a quotation with goods of both the store and a merchant, the one case that has to be
  // split.
  const quoted = (await quotations([1], digital, 1301)).find(({ popOrderType }) => Number(popOrderType) === 3);
  const { data } = await submit(quoted?.orderCode, digital);
  expect(data.orderComposition).toBe('MIXED');
  const orderId = data.mainOrderId;
  const children = (await digital<ChildOrder[]>('app.ordering.order.queryChildOrderInfo', { orderId })).data;
  const [own, other] = await Promise.all([orderId, children[0]?.orderId].map((id) => detail(id, digital)));
  // The main order keeps the store's goods and has type 1, and its one child has the merchant's
  // goods and type 2.
  expect([own?.relatedCancelFlag, own?.popOrderType, other?.popOrderType, children.length]).toEqual([true, 1, 2, 1]);
  // Splitting must neither lose nor add money: both parts together cost what was quoted.
  expect(Number(own?.realPayFee) + Number(other?.realPayFee)).toBe(quoted?.realPrice);
  // Cancels the child and then looks at the main order, to show that cancelling also works
  // upwards.
  await cancel(other?.orderId, digital);
  expect(await detail(orderId, digital)).toMatchObject({ orderState: -100 });
});

it('brings all of an order on its new day, except what comes from the factory', async () => {
  // More than one delivery is needed, or the test couldn't show that all of them move together.
  const found = allOrders().find(
    (one) => one.tenant === 'F0' && one.state === 7 && one.address && deliveriesIn(one).length > 1,
  ) as Order;
  const [line] = found.lines as [SoldLine];
  const { skuId = '' } = mixedGoods().find((goods) => deliveryKindOf(goods) === 'KivFD') ?? {};
  const installDate = '2026-04-30';
  // Adds goods from the factory as a line with its own uuid, and an installation day on the
  // delivery of kind L. The order's day is read from the stored copy, to compare with later.
  const { id, day: before } = orders.keep({
    ...found,
    days: [{ ...deliveryOf(found, 'L'), installDate }],
    lines: [...found.lines, { ...line, uuid: 'built', skuId }],
  });
  const { data } = await guide<OrderCalendar>('app.ordering.order.getCalendar', { orderId: id });
  // Takes the last day and the last hours on offer. The day must differ from the old one for the
  // test to prove anything, which the check for two different days makes sure of.
  const free = data.largePromiseTimeInfo?.reservedCalendarList?.at(-1);
  const calendarDomain = { dateStr: free?.dateStr, timeRange: free?.timeList?.at(-1)?.timeRange };
  expect(await guide('app.ordering.order.submitEditInfo', { orderId: id, calendarDomain })).toEqual({ data: true });
  const promises = (await detail(id)).premiseInfos ?? [];
  const FROM_FACTORY = 3;
  const days = promises.map(({ businessType }) => (businessType === FROM_FACTORY ? before : free?.dateStr));
  expect(promises.map(({ shipmentDate }) => shipmentDate)).toEqual(days);
  expect(new Set(days).size).toBe(2);
  // The installation day was set apart from the delivery and must survive the change.
  expect(promises).toContainEqual(expect.objectContaining({ businessType: 2, installDate }));
  // The order must be found by either day, as the search looks at the days of all its deliveries
  // and not just at the first.
  for (const day of days)
    expect((await search({ searchKeyWord: id, deliveryDateStart: day, deliveryDateEnd: day })).rows).toHaveLength(1);
});

it('takes no money by third parties before the serial numbers are known', async () => {
  const { rows } = await search({ orderStateList: [1], pageSize: 30 });
  // Orders without a limit have null here and are skipped by comparing with false.
  const waiting = rows.find(({ thirdPartyPayLimit }) => thirdPartyPayLimit?.payable === false);
  expect(waiting?.thirdPartyPayLimit?.unPayableReason).toContain('SN');
  // Numbers are given for every line, matched by skuId and skuUuid, so that none is left that
  // could still hold up the payment.
  const skuItems = waiting?.customerOrderSubs?.map(({ skuId, skuUuid }) => ({ skuId, skuUuid, sns: ['SN1'] }));
  await guide('app.ordering.order.submitEditInfo', { orderId: waiting?.orderId, editType: 2, skuItems });
  const shown = await detail(waiting?.orderId);
  expect(shown).toMatchObject({ payable: true, thirdPartyPayLimit: { payable: true } });
  expect(shown?.customerOrderSubs?.[0]?.sns).toEqual(['SN1']);
});
