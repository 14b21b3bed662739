/*
 * Plays a checkout that staff come back to after another sale, with prepared gateway answers, and
 * checks what a renewal keeps, what it tells and when the settlement counts as outdated.
 * `comeBack` fills the store through the same actions as the app and starts the first renewal
 * without waiting, so each test awaits `renewed` before it looks. The table of cases serves two
 * tests: one answers with a changed settlement, the other repeats the old one. Later renewals in a
 * test use up the remaining answers in order.
 */
import { expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog } from '#/components/dialog/KivDialog';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { Settlement } from '../settlementRecords';

const params = { settleType: 0, userPin: 'su', shopId: 5 };
const address = { addressId: '7', fullAddress: '西湖区' } as CustomerAddress;
/**
 * Goods are compared as sku and number, here "1 1,2 1". A case that swaps product 2 for 3 gives "1
 * 1,3 1" and so counts as changed goods.
 */
const basis: Settlement = { settleId: 'S1', totalPayPrice: 100, skuInfoMap: { 1: { num: 1 }, 2: { num: 1 } } };

/** A checkout with all that staff have entered, settled as `before`, and what the gateway says now. */
function comeBack(before: Partial<Settlement>, ...answers: Array<() => object>) {
  // The renewal shows its dialog only while the checkout is still on top, so the pages have to be
  // there first.
  playRouter('HomeView', 'OrderCheckout');
  const told: string[] = [];
  vi.spyOn(KivDialog, 'showCommonOnlyConfirm').mockImplementation(({ content }) => void told.push(String(content)));
  // Each settling takes the next answer, and once they run out it gets an empty object. Answers
  // are functions so that one can throw at the moment of the request.
  const app = freshApp({ answers: { 'app.cart.settle.getOrderCheck': () => answers.shift()?.() ?? {} } });
  app.dispatch({ type: 'orderCheck/setSettlement', fields: { orderCheck: { ...basis, ...before } } });
  app.dispatch({ type: 'orderCheck/setDestination', address });
  app.dispatch({ type: 'orderCheck/setRemarks', remarks: '放门口' });
  app.dispatch({ type: 'orderCheck/updateInvoiceInfo', invoiceInfo: { invoiceTitle: 1, invoiceCompanyName: '云桥' } });
  const renewed = app.dispatch({ type: 'orderCheck/renewOrderCheck', params });
  // `checkout` is a function because the state has to be read after the renewal, not when the
  // set-up returns.
  return { ...app, renewed, told, checkout: () => app.getState().orderCheck };
}

const chosen = { selected: true };
/**
 * `more` lands on the ladder, deep inside the product. The mark is then told apart by the ids
 * above it: "/1/T/1" for product 1 and "/2/T/1" for product 2, though activity and ladder are the
 * same.
 */
const tradeIn = (skuId: string, more: object = {}) => ({
  skuUuid: skuId,
  skuId,
  tradeInActivityVoList: [{ activityCode: 'T', ladderList: [{ id: 1, ...more }] }],
});
const day = (shipmentDate: string) => ({ selectedSettleCalendarVOs: [{ pieceType: 1, shipmentDate }] });
/** The days of the store's own goods and of a merchant's. */
const days = (own: string, merchant: string, shipmentTime = '09:00-12:00') => ({
  selectedSettleCalendarVOs: [
    { pieceType: 0, shipmentDate: own, shipmentTime },
    { pieceType: 0, shipmentDate: merchant, storeId: 8 },
  ],
});
/**
 * `before` and `now` are each laid over `basis`, so a field that `now` leaves out is gone from the
 * new settlement. An offer that is still listed but no longer marked counts as gone too. In the
 * last row the goods come first because the renewal puts them in front of everything else.
 */
const cases: ReadonlyArray<[what: string, Partial<Settlement>, Partial<Settlement>, gone: string]> = [
  ['a coupon', { availableCouponVOs: [{ id: 'A', ...chosen }] }, { availableCouponVOs: [{ id: 'A' }] }, '优惠券'],
  [
    'a subsidy',
    { thirdPayInfoVo: { availableMainActivityVoList: [{ mainActivityCode: 'M', ...chosen }] } },
    {},
    '三方支付',
  ],
  [
    'the subsidy for one of two products',
    { tradeInInfoVo: { tradeInActivitySkuVoList: [tradeIn('1', chosen), tradeIn('2', chosen)] } },
    { tradeInInfoVo: { tradeInActivitySkuVoList: [tradeIn('1', chosen), tradeIn('2')] } },
    '换新补贴',
  ],
  ['a deposit', { availableDailyDepositVos: [{ depositNum: 'D', ...chosen }] }, {}, '日常订金'],
  [
    'the coupon that a package brings',
    { reAvailableCouponActivityVOs: [{ activityId: 'R', activityKey: 'R-2', ...chosen }] },
    { reAvailableCouponActivityVOs: [{ activityId: 'R', activityKey: 'R-1', ...chosen }] },
    '返券',
  ],
  ["the store's discount", { shopDirectCouponPrice: 50 }, { shopDirectCouponPrice: 0 }, '门店立减'],
  ['the day', day('2026-12-30'), day('2026-12-31'), '配送'],
  ["a merchant's day", days('2026-12-30', '2026-12-31'), days('2026-12-30', '2026-12-30'), '配送'],
  ['the time', days('2026-12-30', '2026-12-31'), days('2026-12-30', '2026-12-31', '18:00-21:00'), '配送'],
  ['the goods', {}, { skuInfoMap: { 1: { num: 1 }, 3: { num: 1 } } }, '商品'],
  [
    'several things',
    { availableCouponVOs: [{ id: 'A', ...chosen }], shopDirectCouponPrice: 50 },
    { skuInfoMap: {} },
    '商品，优惠券，门店立减',
  ],
];

it.each(cases)('tells what is chosen no longer, by name, and keeps the rest: %s', async (_, before, now, gone) => {
  const { renewed, told, checkout } = comeBack(before, () => ({ data: { ...basis, ...now, totalPayPrice: 120 } }));
  await renewed;
  expect(told).toEqual([`以下选择已失效，请重新选择：${gone}`]);
  // The sum of 120 instead of 100 shows that the new settlement has been stored, and `isOutdated`
  // that the flag raised at the start of the renewal is down again.
  expect(checkout()).toMatchObject({
    isOutdated: false,
    orderCheck: { totalPayPrice: 120 },
    checkAddress: address,
    remarks: '放门口',
    invoiceInfo: { invoiceCompanyName: '云桥' },
  });
});

// Only `settleId` differs from before. A new id alone must not count as a lost choice.
it.each(cases)('says nothing of what still holds: %s', async (_, before) => {
  const { renewed, told } = comeBack(before, () => ({ data: { ...basis, ...before, settleId: 'S2' } }));
  await renewed;
  expect(told).toEqual([]);
});

test('what is marked in an open popup stays so while there is the same to choose from', async () => {
  const [offered, marked] = [{ availableCouponVOs: [{ id: 'A' }] }, { availableCouponVOs: [{ id: 'A', ...chosen }] }];
  const answer = () => ({ data: { ...basis, ...offered } });
  const { renewed, dispatch, checkout } = comeBack(offered, answer, answer);
  await renewed;
  // Marks the coupon in the popup's own field only. Every new settlement overwrites that field, so
  // the second renewal has to put the mark back, which it does because the offers before and after
  // are identical.
  dispatch({ type: 'orderCheck/setSelectCoupon', selectCoupon: marked });
  await dispatch({ type: 'orderCheck/renewOrderCheck', params });
  expect(checkout()).toMatchObject({ selectCoupon: marked, orderCheck: offered });
});

test('staff are asked about goods that are short only once', async () => {
  const short = (...ids: string[]) => ({
    ...basis,
    cartVO: { unusableProducts: ids.map((skuId) => ({ skuId, type: 5 })) },
  });
  // The first two answers repeat the shortage that the checkout began with, and the third adds
  // product 9. `comeBack` uses up the first, which leaves one for each dispatch below.
  const answers = [short('8'), short('8'), short('8', '9')].map((data) => () => ({ data }));
  const { renewed, dispatch } = comeBack(short('8'), ...answers);
  await renewed;
  const callBack = vi.fn();
  // This callback is meant for shortages alone: the renewal takes it out of what it passes on to
  // the reload, which would otherwise run it after every success.
  await dispatch({ type: 'orderCheck/renewOrderCheck', params, callBack });
  expect(callBack).not.toHaveBeenCalled();
  await dispatch({ type: 'orderCheck/renewOrderCheck', params, callBack });
  expect(callBack).toHaveBeenCalledWith(expect.objectContaining(short('8', '9').cartVO));
});

test('no order is made of a checkout whose renewal got lost', async () => {
  const lose = () => {
    throw new Error('lost');
  };
  const { renewed, dispatch, checkout } = comeBack({}, lose, () => ({ data: basis }));
  await renewed;
  // The flag goes up before the request and only a new settlement takes it down, so a lost answer
  // leaves the old sum on show but not usable for an order.
  expect(checkout()).toMatchObject({ isOutdated: true, remarks: '放门口', orderCheck: basis });
  const isSettled = () => dispatch({ type: 'orderCheck/isSettled', params });
  // The first call loads the newer settlement and still returns false, as staff haven't seen that
  // sum yet. The second finds it up to date and returns true without another request.
  expect([await isSettled(), await isSettled()]).toEqual([false, true]);
});
