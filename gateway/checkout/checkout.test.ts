/*
 * Drives the gateway's handlers from a customer's cart through settlement, quotation and payment,
 * and checks the answers a page would get. The `checkout` helper binds a customer, tenant and
 * store, and its `ask` sends every request of these tests to the handlers. A settlement must be
 * opened with `settle` before a choice can be made in it, as the choices act on what is kept for
 * the customer. Orders name a settlement by its `settleId`, so a test can hold on to an earlier
 * answer and submit it after something has changed. Expected dates count from the fixed clock that
 * is set before each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { CartInfo } from '#/features/cart/cartRecords';
import type { ChosenDelivery, DeliveryGoods, SkuShipment } from '#/features/checkout/deliveryRecords';
import type {
  ChangedSettlement,
  CreatedOrder,
  Settlement,
  SubmittedOrder,
} from '#/features/checkout/settlementRecords';
import type { MasterOrderDetail } from '#/features/order/orderRecords';
import type { QuotationDetail } from '#/features/order/quotationRecords';
import { cartOf, changeCart } from '../cart/data/carts';
import type { KeptLine } from '../cart/data/keptCart';
import { functions } from '../core/functions';
import { openStore } from '../core/store';
import type { Answer } from '../core/types';
import { addressesOf } from '../customer/data/customerAddresses';
import { fileDeposit } from '../deposit/data/deposits';
import { quotationByCode, submitQuotation } from '../order/data/orderQuotations';
import { payOrder, refundOrder } from '../order/data/orders';
import { type Goods, goodsBySku } from '../product/data/goods';
import { placeOf, sellOut, takenFrom } from '../product/data/goodsInStore';
import { promotionsOf } from '../product/data/goodsOffers';
import { purseOf } from './data/settlePurse';

// The clock is set before the store opens, so that what is dated from the present counts from
// 10:00 on 2 March 2026, local time. Expected days such as 2026-03-04 depend on it.
beforeEach(() => {
  // Faking nothing but `Date` leaves timers and promises running, so awaited handlers still
  // finish.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T10:00:00') });
  openStore();
});
// Without this the fixed clock, or one that a test has moved on, would outlast the test.
afterEach(() => vi.useRealTimers());

/**
 * The two ways of delivery, as numbers. They serve both as `shipmentType` in delivery requests and
 * as `deliveryType` of a cart line.
 */
const HOME = 1;
const PICK_UP = 0;

/** The checkout of a customer's first cart, at their usual address. */
function checkout(userPin: string, { tenant = 'F0', shopId = 1001 } = {}) {
  // Gives the address at a place in the customer's list, in the fields that a request needs. Where
  // the list has none, the ids are undefined and the joined location is "---".
  const to = (at: number) => {
    const address = addressesOf(userPin)[at];
    const { provinceId, cityId, countyId, townId } = address ?? {};
    return {
      addressId: address?.addressId,
      addressVO: address,
      locationId: [provinceId, cityId, countyId, townId].join('-'),
    };
  };
  // Params come last in the request, so a test can replace the usual address, settle type or
  // store. An operation that starts with "app." is taken whole; "getOrderCheck" becomes
  // "app.cart.settle.getOrderCheck".
  const ask = async (operation: string, params: object = {}) => {
    const call = { functionId: '', pin: 'lin_xia', tenant, language: 'zh_CN' };
    const request = { userPin, settleType: 0, shopId, ...to(0), ...params };
    const id = operation.startsWith('app.') ? operation : `app.cart.settle.${operation}`;
    return (await functions[id]?.(request, call)) as Answer;
  };
  return {
    ask,
    to,
    // Hands on the data alone. A refusal has none, so tests that expect one use `ask` instead.
    settle: async (operation = 'getOrderCheck', params: object = {}) =>
      (await ask(operation, params)).data as ChangedSettlement,
    // Sends nothing of the settlement but its id. What was seen is thus told by the id, even if
    // the customer's choices have changed since.
    order: (settlement: Settlement) =>
      ask('submitOrder', { settleId: settlement.settleId, remarks: '', invoiceDTO: {} }),
    // The ids replace the earlier choice as a whole; called without any, it takes the chosen
    // coupons off again.
    coupons: (...ids: string[]) =>
      ask('getChangeCoupon', { discountType: 1, discountInfoList: ids.map((discountId) => ({ discountId })) }),
    // The price goes as text, as typed, which lets a test send "x" as well.
    dropPrice: (discountPrice: string) =>
      ask('getChangeCoupon', { discountType: 0, discountInfoList: [{ assetType: 0, discountPrice }] }),
  };
}

/**
 * Reads what is left to pay after a change. It throws on a refusal that carries no data, so a
 * change that should have worked can't pass unnoticed.
 */
const payOf = ({ data }: Answer) => Number((data as Settlement).totalPayPrice);
/**
 * Marks a copy as chosen and leaves the original as it was answered.
 */
const chosen = <T extends object>(one: T | undefined) => ({ ...one, selected: true });

it('settles what the cart has come to', async () => {
  const { ask, settle } = checkout('lu_chen');
  const cart = (await ask('app.cart.getCartInfo', { cartType: 0 })).data as CartInfo;
  const settlement = await settle();
  expect(settlement).toMatchObject({ totalPayPrice: cart.totalPrice, totalFreight: 0, shipmentTypeSet: [HOME] });
  // This customer has nothing ticked that could be settled, which has a code of its own, unlike
  // goods that can't be bought.
  expect(await checkout('mo_bei').ask('getOrderCheck')).toMatchObject({ success: false, code: '80000101' });
});

it("lets a franchise store's customers use all that others can", async () => {
  const { ask, settle } = checkout('lu_chen');
  const names = (settlement: Settlement) => settlement.availableCouponVOs?.map(({ id }) => id);
  // The settle type is part of the visit, so the later coupon request has to name 10 again to
  // reach this settlement.
  const franchise = await settle('getOrderCheck', { settleType: 10 });
  expect(names(franchise)).toEqual(names(await settle()));
  const discountInfoList = [{ assetType: 0, discountPrice: '10' }];
  const reduced = await ask('getChangeCoupon', { settleType: 10, discountType: 0, discountInfoList });
  // 10 off has to lower the payment by exactly 10, which shows that the reduction is allowed for
  // this settle type too.
  expect(payOf(reduced)).toBe(Number(franchise.totalPayPrice) - 10);
});

it('delivers each kind of goods in its own way, and remembers the chosen day', async () => {
  const { ask, settle } = checkout('su_wan');
  const { selectedSettleCalendarVOs, ...settlement } = await settle();
  // The cart has goods of four piece types, and each gets a day of its own.
  expect(selectedSettleCalendarVOs?.map(({ pieceType }) => pieceType)).toEqual([0, 1, 2, 3]);
  // Chooses a day for piece type 1 and, in the same request, has the small and medium goods picked
  // up at the store.
  const choose = (shipmentDate: string) =>
    ask('submitDeliveryInfo', {
      settleRequestDTO: { userPin: 'su_wan', settleType: 0 },
      settleCalendarRequestDTOList: [{ pieceType: 1, calendarType: 0, shipmentDate, shipmentTime: '12:00-18:00' }],
      settleSkuShipmentRequestDTOS: settlement.smallMediumVO?.smallMediumSkuVOList?.map(
        ({ skuId, skuUuid, skuType }) => ({
          skuId,
          skuUuid,
          skuType,
          shipmentType: PICK_UP,
        }),
      ),
    });
  // The day before the fixed present is refused.
  expect(await choose('2026-03-01')).toMatchObject({ success: false });
  expect(await choose('2026-03-07')).toMatchObject({ data: { settleVO: {} } });
  const days = (await settle()).selectedSettleCalendarVOs;
  // With the small and medium goods picked up, three days are left of four. The first is now that
  // of piece type 1, on the chosen 7 March; the two others keep their own days.
  expect(days?.map(({ shipmentDate }) => shipmentDate)).toEqual(['2026-03-07', '2026-03-04', '2026-03-09']);
});

it('keeps each promised day, also that of a gift which comes alone, and names no other', async () => {
  const { ask, settle, order } = checkout('su_wan');
  const settlement = await settle();
  // The days as the customer first saw them, which the quotation and the order are measured
  // against.
  const promised = settlement.selectedSettleCalendarVOs?.map(({ shipmentDate }) => shipmentDate);
  const { orderCode } = (await order(settlement)).data as CreatedOrder;
  const quotation = (await ask('app.ordering.provisionalOrder.getDetail', { orderCode })).data as QuotationDetail;
  const quoted = quotation.provisionalOrderShipmentInfoDTOList ?? [];
  // The quotation splits the days: those of its shipments come first, and the last promised one
  // stands apart as the factory's pick-up day. Joined in this order they must equal the promise.
  expect([...quoted.map((one) => one.shipmentDateStr), quotation.kivFactoryInfo?.pickDate]).toEqual(promised);

  const { mainOrderId: orderId } = (await ask('app.order.provisional.submit', { orderCode })).data as SubmittedOrder;
  payOrder(orderId, 1);
  // Reads the order anew at each call, so that the state before and after the edit can be
  // compared.
  const promises = async () =>
    ((await ask('app.ordering.order.queryOrderDetail', { orderId })).data as MasterOrderDetail).premiseInfos ?? [];
  const before = await promises();
  // The order may list its days in another sequence, so both sides are sorted. `toSorted` leaves
  // `promised` itself untouched.
  expect(before.map(({ shipmentDate }) => shipmentDate).sort()).toEqual(promised?.toSorted());
  const installations = [...quoted.map((one) => one.installDateStr), ...before.map((one) => one.installDate)];
  // Empty values are filtered out first, so any installation day that is named would make this
  // fail.
  expect(installations.filter(Boolean)).toEqual([]);
  // The edit sends back the day and time that the order has already. It must be accepted and
  // change nothing.
  const calendarDomain = { dateStr: before[0]?.shipmentDate, timeRange: before[0]?.shipmentTime };
  expect(await ask('app.ordering.order.submitEditInfo', { orderId, calendarDomain })).toEqual({ data: true });
  expect(await promises()).toEqual(before);
});

it('says when the chosen time has passed meanwhile, in place of taking another', async () => {
  const { ask, settle } = checkout('su_wan');
  await settle();
  // A time slot on the very day of the fixed clock, five hours ahead at first.
  const day = { pieceType: 0, calendarType: 0, shipmentDate: '2026-03-02', shipmentTime: '15:00-19:00' };
  const choose = () =>
    ask('submitDeliveryInfo', {
      settleRequestDTO: { userPin: 'su_wan', settleType: 0 },
      settleCalendarRequestDTOList: [day],
    });
  expect(await choose()).toMatchObject({ data: { settleVO: {} } });
  // Ten minutes into the slot the same choice is refused. Nothing but the clock differs between
  // the two requests.
  vi.setSystemTime(new Date('2026-03-02T15:10:00'));
  expect(await choose()).toMatchObject({ success: false });
});

it("sends a gift along with its goods, also a merchant's, and no accessories", async () => {
  const { cartVO, smallMediumVO, popAppliancesMap } = await checkout('cen_yang', {
    tenant: 'T3',
    shopId: 1301,
  }).settle();
  // Among the products of the cart, `skuType` 1 finds the phone; in the delivery lists below the
  // same number marks gifts.
  const phone = cartVO?.productInfos?.find(({ product }) => product?.skuType === 1)?.product;
  // The phone brings two things along, and the second has `type` 1. That one must turn up neither
  // among the promotions nor in the merchant's delivery.
  expect(phone?.giftList).toMatchObject([{ name: '保温杯' }, { name: '延长线', type: 1 }]);
  // The offers are asked for at the store of this checkout, and the gift is the one promotion left
  // among them.
  const promises = promotionsOf(goodsBySku(phone?.skuId) as Goods, placeOf({ shopId: 1301 }), 1);
  expect(promises.map(({ promTypeName }) => promTypeName)).toEqual(['赠品']);
  // Picks the gifts out of a delivery list. A missing list gives undefined, which fails the checks
  // below.
  const giftsOf = (goods?: DeliveryGoods | null) =>
    goods?.smallMediumSkuVOList?.filter(({ skuType }) => skuType === 1).map(({ skuId }) => skuId);
  const [merchant] = Object.values(popAppliancesMap ?? {});
  // The merchant delivers the phone's first gift and not the extension lead, while the store's own
  // list has one gift of its own.
  expect(giftsOf(merchant?.smallMediumVO)).toEqual([phone?.giftList?.[0]?.skuId]);
  expect(giftsOf(smallMediumVO)).toHaveLength(1);
});

it('takes off what is chosen, each benefit by itself', async () => {
  const { ask, settle, coupons, dropPrice } = checkout('lu_chen');
  const begun = await settle();
  // The total before any benefit. The expected amounts below are counted from it.
  const full = Number(begun.totalPayPrice);
  expect(payOf(await coupons('910000201'))).toBe(full - 30);
  // The coupon's 30 and the reduction of 5.5 add up to 35.5: choosing one leaves the other in
  // place.
  expect(payOf(await dropPrice('5.5'))).toBe(full - 35.5);
  // Taking the coupon off gives the 30 back and keeps the 5.5.
  expect(payOf(await coupons())).toBe(full - 5.5);
  // The most that can be taken off is what is left to pay plus what is off already: (full - 5.5) +
  // 5.5 = full. One more is refused.
  expect(await dropPrice(String(full + 1))).toMatchObject({ success: false });
  // "x" becomes NaN, which is not at least 0, so it is refused as well.
  expect(await dropPrice('x')).toMatchObject({ success: false });
  const selectedDailyDepositVOs = begun.availableDailyDepositVos?.map(chosen);
  expect(payOf(await ask('saveDailyDeposit', { selectedDailyDepositVOs }))).toBe(0);
  // The refused prices have left the 5.5 as it was, so the deposits pay full - 5.5. A new look at
  // the settlement still shows them.
  expect(await settle()).toMatchObject({ totalPayPrice: 0, totalDailyDepositPrice: full - 5.5 });
});

it('lets one ordinary coupon count beside those that are prepaid', async () => {
  const { ask, settle } = checkout('su_wan');
  const { availableCouponVOs = [] } = await settle();
  // Sends whole coupons, as a page does, and gives back the ids that the check would let count, in
  // the order of the answer.
  const check = async (...ids: string[]) => {
    const list = ids.map((id) => availableCouponVOs?.find((one) => one.id === id));
    const lists = (await ask('getCheckCoupon', { availableCouponVOs: list })).data as Settlement;
    return lists.availableCouponVOs?.filter(({ selected }) => selected).map(({ id }) => id);
  };
  // Takes the first two coupons labelled "YUCUN". The customer needs both: an id that isn't found
  // would put undefined into the request.
  const [prepaid = '', other = ''] =
    availableCouponVOs?.flatMap(({ id, multiLabel }) => (multiLabel === 'YUCUN' ? String(id) : [])) ?? [];
  // The one chosen last comes first.
  expect(await check('910000102', '910000101', prepaid)).toEqual(['910000102', prepaid]);
  // After an ordinary coupon and two prepaid ones, the first prepaid coupon stays chosen and the
  // second doesn't.
  expect(await check('910000106', prepaid, other)).toEqual(['910000106', prepaid]);
  // The checks have saved nothing: the next settlement has no coupon chosen.
  expect((await settle()).availableCouponVOs?.some(({ selected }) => selected)).toBe(false);
});

it('brings coupons back instead of a lower price', async () => {
  const { ask, settle, dropPrice, order, coupons } = checkout('jian_ning');
  const { reAvailableCouponActivityVOs, danFanReAvailableCouponActivityVOs, totalPayPrice } = await settle();
  await coupons('910000401');
  const single = { danFanReAvailableCouponActivityVOs: danFanReAvailableCouponActivityVOs?.map(chosen) };
  // While this coupon counts, the check for rebates is refused; once it is taken off, the same
  // request goes through.
  expect(await ask('danFanCheck', single)).toMatchObject({ success: false });
  await coupons();
  expect(await ask('danFanCheck', single)).toMatchObject({ data: { saveWillInvalidFlag: false } });
  // A reduction is chosen first, so that saving the rebate has something to undo.
  await dropPrice('50');
  const rebate = chosen(reAvailableCouponActivityVOs?.[0]);
  const saved = (await ask('saveReCoupon', { reAvailableCouponActivityVOs: [rebate] })).data as Settlement;
  // The rebate sets the reduction back to 0, so the payment is again the total from before any
  // choice.
  expect(saved).toMatchObject({ reCouponActivitySelected: true, shopDirectCouponPrice: 0, totalPayPrice });
  // The other way round it is refused: while the rebate counts, a reduction doesn't push it out.
  expect(await dropPrice('50')).toMatchObject({ success: false });

  const { orderCode } = (await order(saved)).data as CreatedOrder;
  const made = submitQuotation(orderCode);
  // Submitting gives either a quotation or a refusal. After a refusal the id is undefined, and the
  // purse would not grow below.
  const orderId = 'quotation' in made ? made.quotation.orderId : undefined;
  // Taken after the quotation is made and before it is paid, so the difference comes from the
  // payment alone.
  const before = purseOf('jian_ning');
  payOrder(orderId, 1);
  // Paying puts one coupon into the purse, and a refund takes it out again.
  expect(purseOf('jian_ning')).toHaveLength(before.length + 1);
  refundOrder(orderId);
  expect(purseOf('jian_ning')).toEqual(before);
});

it('says which goods and services a new address does without', async () => {
  const { settle, to } = checkout('jian_ning');
  expect(await settle()).toMatchObject({ cartVO: { unusableProducts: [] }, serviceChangeList: [] });
  // The second address can't have one of the products, and services change with it, but enough is
  // left to settle.
  const moved = await settle('changeAddress', to(1));
  expect(moved.cartVO?.unusableProducts).toHaveLength(1);
  expect(moved.serviceChangeList?.length).toBeGreaterThan(0);
  const other = checkout('wen_jing');
  await other.settle();
  // Here nothing that could be bought is left at the new address, so the answer is a refusal and
  // not a shorter settlement.
  expect(await other.ask('changeAddress', other.to(1))).toMatchObject({ success: false, code: '2010239' });
});

it('grants subsidies for old machines only where a van takes them away', async () => {
  const { ask, settle, order } = checkout('su_wan');
  const skus = (await settle()).tradeInInfoVo?.tradeInActivitySkuVoList ?? [];
  // Chooses goods by their places in the list as it was first answered.
  const submit = (...places: number[]) => ask('submitTradeIn', { selectedTradeInInfoVo: places.map((at) => skus[at]) });
  // Four are one more than the three that are allowed. The refusal still carries data, from which
  // a page can tell the limit.
  expect(await submit(0, 1, 2, 3)).toMatchObject({
    code: '2010450',
    data: { tradeInInfoVo: { availableTradeInNum: 3 } },
  });
  // Two are within the limit, but the first of the goods can't have the subsidy as it is delivered
  // now, and the answer names it.
  expect(await submit(0, 1)).toMatchObject({
    code: '2010499',
    data: { tradeInInfoVo: { unAvailableSkuIdList: [skus[0]?.skuUuid] } },
  });
  // Changes the way of delivery of the first of the goods and sends no days.
  const bring = (shipmentType: number) =>
    ask('submitDeliveryInfo', {
      settleRequestDTO: { userPin: 'su_wan', settleType: 0 },
      settleSkuShipmentRequestDTOS: [{ ...skus[0], skuType: 0, shipmentType }],
    });
  await bring(HOME);
  await submit(0);
  // Once the subsidy is chosen, the goods can't go back to being picked up, so the subsidy still
  // stands in the settlement below.
  expect(await bring(PICK_UP)).toMatchObject({ success: false });
  const { totalTradeInAmount } = await settle();
  expect(Number(totalTradeInAmount)).toBeGreaterThan(0);

  // No deposit is spent on what the subsidy pays.
  const { depositNum } = fileDeposit({
    tenant: 'F0',
    shopId: 1001,
    staffPin: 'lin_xia',
    customerPin: 'su_wan',
    customerName: '苏晚',
    areaCode: '0086',
    customerPhone: '13900000101',
    amount: 99_999,
    goods: [],
    remark: '',
    payTime: '2026-03-02 09:00:00',
  });
  await ask('saveDailyDeposit', { selectedDailyDepositVOs: [{ depositNum, selected: true }] });
  const covered = await settle();
  // The deposit of 99,999 would cover everything, yet it stops short by exactly the amount of the
  // subsidy. The quotation then takes the subsidy off too, which leaves 0 to pay.
  expect(covered.totalPayPrice).toBe(totalTradeInAmount);
  const { orderCode } = (await order(covered)).data as CreatedOrder;
  expect(quotationByCode(orderCode)?.toPay).toBe(0);
});

it('asks for the age of who pays by instalments', async () => {
  const { ask, settle } = checkout('su_wan');
  const [main] = (await settle()).thirdPayInfoVo?.availableMainActivityVoList ?? [];
  const [group] = main?.groupActivityVoList ?? [];
  // Builds the choice from what was offered: the first step of each activity in the first group,
  // with the codes of the levels above it.
  const activityList = group?.activityVoList?.map((activity) => ({
    ...activity,
    ladderList: activity.ladderList?.slice(0, 1),
    mainActivityCode: main?.mainActivityCode,
    groupActivityCode: group.groupActivityCode,
  }));
  // This refusal is told by `resCode` in place of `code`, and it must leave nothing chosen.
  expect(await ask('tppAct.submit', { activityList })).toMatchObject({ success: false, resCode: 'SX071C' });
  expect((await settle()).thirdPayDiscount).toBeUndefined();
  // The same choice with the flag set is saved and takes 60 off.
  expect(await ask('tppAct.submit', { activityList, skipVertification: true })).toMatchObject({
    data: { thirdPayDiscount: 60 },
  });
  expect((await settle()).thirdPayDiscount).toBe(60);
  // A request without a list takes the choice back.
  await ask('tppAct.submit', {});
  expect((await settle()).thirdPayDiscount).toBeUndefined();
});

it('keeps the days of merchants and of the store apart', async () => {
  const { ask, settle } = checkout('cen_yang', { tenant: 'T3', shopId: 1301 });
  const before = await settle();
  // The first key of the map is a merchant's store id. Sent along with the days, it makes them
  // count for that merchant.
  const [storeId = ''] = Object.keys(before.popAppliancesMap ?? {});
  await ask('submitDeliveryInfo', {
    settleRequestDTO: { userPin: 'cen_yang', settleType: 0 },
    settleCalendarRequestDTOList: [
      { pieceType: 0, calendarType: 0, shipmentDate: '2026-03-08', shipmentTime: '15:00-19:00' },
    ],
    storeId,
  });
  const after = await settle();
  // The store has the days that it had before, although the request named a piece type and no
  // other goods.
  expect(after.selectedSettleCalendarVOs).toEqual(before.selectedSettleCalendarVOs);
  const [day] = after.popAppliancesMap?.[storeId]?.selectedSettleCalendarVOs ?? [];
  expect(day).toMatchObject({ shipmentDate: '2026-03-08', storeId });
});

it('makes one order of a settlement, however often it is asked for', async () => {
  const { ask, settle, order, coupons } = checkout('lu_chen');
  await settle();
  await coupons('910000201');
  const settlement = await settle();
  const { data } = await order(settlement);
  const { orderCode } = data as CreatedOrder;
  // The second request gets the first order's data, and the checks below show that it has taken
  // nothing more.
  expect((await order(settlement)).data).toEqual(data);

  // What was ordered has left the cart.
  expect(cartOf({ userPin: 'lu_chen', cartType: 0 })?.lines).toEqual([]);
  for (const { skuId, num } of Object.values(settlement.skuInfoMap ?? {})) {
    const goods = goodsBySku(skuId);
    // Each product is taken from stock in its ordered number, not twice that. Unknown goods would
    // give undefined and fail here.
    expect(goods && takenFrom(goods)).toBe(num);
  }
  const submitted = await ask('app.order.provisional.submit', { orderCode });
  expect(submitted).toMatchObject({ data: { orderCode, orderComposition: 'SELF', zeroPriceFlag: false } });
  // Submitting the quotation again also repeats the first answer, whereas an unknown code is
  // refused.
  expect(await ask('app.order.provisional.submit', { orderCode })).toEqual(submitted);
  expect(await ask('app.order.provisional.submit', { orderCode: 'x' })).toMatchObject({ success: false });
});

/**
 * 2026-03-07 is a Saturday, five days after the fixed present.
 */
const SATURDAY = { pieceType: 0, calendarType: 0, shipmentDate: '2026-03-07', shipmentTime: '15:00-19:00' };

// Each row has a title, what happens between looking and ordering, and a part of the expected
// message. The helpers further down can be used here because the arrows run with the tests, after
// the whole module has loaded.
it.each([
  ['goods', () => sellOut(cartOf({ userPin: 'lu_chen', cartType: 0 })?.lines[0]?.skuId ?? ''), '已售完'],
  ['the day of delivery', () => vi.setSystemTime(new Date('2026-03-02T21:00:00')), '约满'],
  ['the price', () => changeLine({ price: 390 }), '金额已变化'],
  ['the number of pieces', () => changeLine({ num: 2 }), '购物车已变化'],
  ['the way of delivery', () => changeLine({ deliveryType: PICK_UP }), '购物车已变化'],
  ['what a colleague chose', () => checkout('lu_chen').dropPrice('20'), '已失效'],
  ['the day that a colleague chose', () => chooseDays([SATURDAY]), '已失效'],
])('makes no order when %s changed meanwhile, until the settlement is looked at again', async (_, happen, reason) => {
  const { order, settle } = checkout('lu_chen');
  // This has to come before the change: it gives the state that was seen, and opens the settlement
  // in which a colleague's choice is made.
  const settlement = await settle();
  await happen();
  expect(await order(settlement)).toMatchObject({ success: false, message: expect.stringContaining(reason) });
  // A new look takes the change in, and the order then goes through.
  expect(await order(await settle())).toMatchObject({ data: { orderCode: expect.any(String) } });
});

/**
 * Changes the first line of the cart directly, past the settlement. In an empty cart the change
 * lands on a throwaway object and does nothing.
 */
const changeLine = (change: Partial<KeptLine>) =>
  changeCart({ userPin: 'lu_chen', cartType: 0 }, 1001, ({ lines }) => {
    Object.assign(lines[0] ?? {}, change);
  });

/**
 * Acts as a colleague who has the same customer's settlement open and sends days and, if given,
 * ways of delivery.
 */
const chooseDays = (days: readonly ChosenDelivery[], skus: readonly SkuShipment[] = []) =>
  checkout('lu_chen').ask('submitDeliveryInfo', {
    settleRequestDTO: { userPin: 'lu_chen', settleType: 0 },
    settleCalendarRequestDTOList: days,
    settleSkuShipmentRequestDTOS: skus,
  });

it('spends no subsidy that only a colleague has chosen, whether or not their page has come to show it', async () => {
  const { ask, settle, order } = checkout('su_wan');
  const settlement = await settle();
  // Takes the second of the goods, as a list of one.
  const selectedTradeInInfoVo = settlement.tradeInInfoVo?.tradeInActivitySkuVoList?.slice(1, 2);
  expect(await ask('submitTradeIn', { selectedTradeInInfoVo })).toEqual({ data: {} });
  const refusal = { success: false, message: expect.stringContaining('已失效') };
  // The customer's page doesn't show the subsidy, so ordering by it is refused.
  expect(await order(settlement)).toMatchObject(refusal);
  const seen = await settle();
  // Looking again gives a new state to order by, but doesn't make the earlier one valid.
  expect(await order(settlement)).toMatchObject(refusal);
  expect(await order(seen)).toMatchObject({ data: { orderCode: expect.any(String) } });
});

it('lets two who see the same come to one order, also when one has confirmed what was chosen already', async () => {
  const [first, second] = [checkout('lu_chen'), checkout('lu_chen')];
  const begun = await first.settle();
  const skus = begun.smallMediumVO?.smallMediumSkuVOList ?? [];
  // Sends back the days and the home delivery that were there already. This counts as no change,
  // so `begun` can still be ordered.
  await chooseDays(
    begun.selectedSettleCalendarVOs ?? [],
    skus.map(({ skuId, skuUuid, skuType }) => ({ skuId, skuUuid, skuType, shipmentType: HOME })),
  );
  // The requests name no discount, so nothing is chosen by them. They run one after the other,
  // before the second person looks.
  for (const type of [0, 1]) await second.ask('submitVariousMatesDiscount', { type });
  const settlements = [begun, await second.settle()] as const;
  const made = await first.order(settlements[0]);
  expect(made).toMatchObject({ data: { orderCode: expect.any(String) } });
  // The second person gets the order that the first has made, although they ordered by an answer
  // of their own.
  expect(await second.order(settlements[1])).toEqual(made);
});
