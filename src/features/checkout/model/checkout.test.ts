/*
 * Drives the checkout model through an app built by `freshApp`, with gateway answers scripted by
 * function id, and checks the state, the requests sent, the toasts and the callbacks. `serve` puts
 * a guide and customer "c" in place and returns the helpers with which the tests load, clear and
 * inspect a checkout. Answers that must differ from call to call come from arrays emptied by
 * `shift`, so the order of requests decides who gets which. Where timing matters, `later` holds an
 * answer back until the test releases it. `toasts` and `pop` are shared by the whole file and
 * emptied around each test.
 */
import { NativeModules } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivToast } from '#/components/dialog/KivToast';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { CommonState } from '#/features/session/commonState';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { Settlement, SettleRequest } from '../settlementRecords';
import { invoiceToSend } from './invoice';

const toasts: string[] = [];
/**
 * Stands both for the router's `pop` and for the `closePage` that `load` passes, so one count
 * covers either way of closing the page.
 */
const pop = vi.fn();
beforeEach(() => {
  pop.mockReset();
  // The router has these two methods alone here, hence the double cast. An effect that comes to
  // use another one needs it added.
  setActions({ pop, getCurrentRoutes: () => [] } as Partial<Router> as Router);
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});
afterEach(() => {
  // Empties the array in place, because the spy and the assertions hold this very array.
  toasts.length = 0;
});

const SETTLE = 'app.cart.settle.getOrderCheck';
const ADDRESSES = 'app.cart.address.queryAddress';
const RECORD = 'app.userInfo.getBasicInfoByPinWithMask';

/**
 * `townId` repeats `addressId`, so the last part of a location id tells which address was settled
 * for: "1-2-3-7" is `home`, "1-2-3-8" is `office`. The mobile is masked, which the invoice test
 * relies on.
 */
const addressOf = (addressId: string, more: object = {}) =>
  ({
    addressId,
    provinceId: 1,
    cityId: 2,
    countyId: 3,
    townId: addressId,
    mobile: '138****0000',
    ...more,
  }) as CustomerAddress;
/**
 * The only one flagged as default, so a checkout opened without an address ends up here although
 * `office` comes first in the list.
 */
const home = addressOf('7', { addressDefault: true, effectiveFlag: true });
/**
 * Has region names and a detail, from which the cart's address text is put together when a change
 * is refused.
 */
const office = addressOf('8', {
  provinceName: '浙江省',
  cityName: '杭州市',
  countyName: '西湖区',
  addressDetail: '1 号',
});
const settlementOf = (more: Partial<Settlement> = {}): Settlement => ({ settleId: 'S1', totalPayPrice: 100, ...more });
const params: SettleRequest = { settleType: 0, userPin: 'c', shopId: 5 };

/** An answer that comes when the test says so. */
function later() {
  // A placeholder to satisfy the compiler. The promise runs its executor at once, so the real
  // resolver is in place before `later` returns.
  let arrive: (answer: object) => void = () => {};
  const answer = new Promise<object>((done) => {
    arrive = done;
  });
  // `answer` is a function because it is used as a scripted answer. It hands out the same promise
  // however often it is called.
  return { answer: () => answer, arrive };
}

/** A guide who serves customer "c". */
function serve(answers: Fresh['answers'], sale: Partial<CommonState> = {}) {
  // The test's own answers are spread last and so win over the default address book. Its order,
  // `office` before `home`, is what the address dialog is later expected to receive.
  const app = freshApp({
    answers: { [ADDRESSES]: { data: { addressList: [office, home], addAddressPermission: true } }, ...answers },
  });
  // The store's region, which gives the location id "1-2-3-0": these three numbers and 0 for the
  // town.
  const shopInfo = { storeAddressProvince: '1', storeAddressCity: '2', storeAddressCountry: '3' };
  // `sale` is spread last, so a test can replace the customer or mark the sale as one for the
  // customer without a name.
  app.dispatch({
    type: 'Common/updateState',
    payload: { userInfo: { pin: 'guide' }, currentCpin: 'c', customerInfo: { pin: 'c' }, shopInfo, ...sale },
  });
  // Filters the recorded calls anew each time, so `vi.waitFor` can poll it until a request has
  // gone out.
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map((call) => call.params);
  // `more` is spread last and may replace `params` and `closePage` too; one test opens a checkout
  // for customer "d" that way.
  const load = (more: object = {}) =>
    app.dispatch({ type: 'orderCheck/getOrderCheck', params, closePage: pop, ...more });
  const clear = () => app.dispatch({ type: 'orderCheck/clearOrder', params });
  // `state` is a function so that it reads the present state. A value taken here would stay as it
  // was before the first action.
  return { ...app, asked, load, clear, state: () => app.getState().orderCheck };
}

describe('opening a checkout', () => {
  // The columns after the name are what the cart passes, the changes to the sale, then the
  // expected location id, address id and the two flags. An address from the cart counts as chosen,
  // so `isUseDefault` is false for it; the store's region comes with no address at all.
  test.each([
    ["the cart's address", { cartAddress: office }, {}, '1-2-3-8', '8', false, false],
    ["the customer's usual address", {}, {}, '1-2-3-7', '7', true, false],
    ['the store, for the customer without a name', {}, { isPublicPin: true }, '1-2-3-0', undefined, false, true],
  ])('settles for %s', async (_, cart, sale, locationId, addressId, isUseDefault, isUseShopAddress) => {
    const { load, asked, state } = serve({ [SETTLE]: { data: settlementOf() } }, sale);
    await load(cart);
    // Matching against an array of one also proves that the settlement was asked for just once.
    expect(asked(SETTLE)).toMatchObject([{ userPin: 'c', settleType: 0, locationId }]);
    expect(state()).toMatchObject({ isUseDefault, isUseShopAddress, orderCheck: { settleId: 'S1' } });
    expect(state().checkAddress?.addressId).toBe(addressId);
  });

  // Each list holds the answers to successive record requests; when it runs out, the request
  // fails. The first failure is used up by `serveCustomer`, the next answer goes to the checkout.
  // A late record gives level 90 and an empty one level 10. If the second request fails as well,
  // no settlement is asked for, and the page closes with one toast.
  test.each([
    ['whose record comes late', [{ success: false }, { data: { pin: 'c', userLevel: 90 } }], [90], 0],
    ['without a record', [{ success: false }, { data: null }], [10], 0],
    ['whose record cannot be had', [{ success: false }], [], 1],
  ])('sells to no company as to a private person: one %s', async (_, records, levels, closed) => {
    const { load, asked, dispatch } = serve(
      { [SETTLE]: { data: settlementOf() }, [RECORD]: () => records.shift() ?? { success: false } },
      { currentCpin: null, customerInfo: {} },
    );
    await dispatch({ type: 'Common/serveCustomer', pin: 'c' });
    // The first record request must have taken its failure before the checkout opens, or the
    // checkout would get the wrong answer from the list.
    await vi.waitFor(() => expect(asked(RECORD)).toHaveLength(1));
    await load();
    expect(asked(SETTLE).map(({ userLevel }) => userLevel)).toEqual(levels);
    expect([pop.mock.calls.length, toasts.length]).toEqual([closed, closed]);
  });

  it('knows whom the goods are for, also when it is opened with the region alone', async () => {
    const { load, state } = serve({ [SETTLE]: { data: settlementOf() } });
    // Leaves out the mobile and the detail. Both are expected in the state afterwards, and the
    // address book's answer is where they can be found.
    const { mobile: _, addressDetail, ...region } = office;
    await load({ cartAddress: region });
    expect(state()).toMatchObject({ checkAddress: { addressDetail }, invoiceInfo: { taxPhone: office.mobile } });
  });

  // Codes come as strings or as numbers, and both must be recognised. Codes with a callback of
  // their own don't close the page; the unknown "5" does. With nothing to sell the gateway's
  // message isn't shown, in the other two cases it is.
  test.each([
    ['80000101', [], 'nothing to sell'],
    [2010239, [], 'nothing to sell'],
    ['2010241', ['拒绝'], 'price'],
    ['5', ['拒绝'], 'closed'],
  ])('refused with %s', async (code, said, outcome) => {
    const { load, state } = serve({ [SETTLE]: { success: false, code, message: '拒绝' } });
    const outcomes: string[] = [];
    // Records the closing in the same list as the callbacks, so the assertion proves that exactly
    // one of the three happened. The reset before the next test takes this behaviour away again.
    pop.mockImplementation(() => outcomes.push('closed'));
    await load({
      errorCallBack: () => outcomes.push('nothing to sell'),
      changePriceErrorCallBack: () => outcomes.push('price'),
    });
    expect([toasts, outcomes, state().orderCheck]).toEqual([said, [outcome], null]);
  });

  it('asks about the address when the goods go to another region than in the cart', async () => {
    const { load } = serve({ [SETTLE]: { data: settlementOf() } });
    const showDialogCallBack = vi.fn();
    // The goods go to `home`, which is "1-2-3-7", so this first checkout must not ask. Only the
    // second, from "9-9-9-9", may do so, which is why one call is expected in all.
    await load({ productCartLocationId: '1-2-3-7', showDialogCallBack });
    await load({ productCartLocationId: '9-9-9-9', showDialogCallBack });
    await vi.waitFor(() => expect(showDialogCallBack).toHaveBeenCalledExactlyOnceWith([office, home]));
  });
});

describe('a checkout that has closed', () => {
  it.each([
    ['success', { data: settlementOf({ tipsMsg: { a: '提示' } }) }],
    ['refusal', { success: false, message: '拒绝' }],
  ])('takes no late %s', async (_, answer) => {
    const { answer: settle, arrive } = later();
    const { load, clear, state, asked } = serve({ [SETTLE]: settle, 'app.cart.settle.clearOrder': {} });
    const callBack = vi.fn();
    // Not awaited here, since it can't end before `arrive` is called. One function serves as both
    // callbacks, so neither outcome can slip by.
    const loading = load({ callBack, errorCallBack: callBack });
    // The request has to be on its way before the checkout is cleared; otherwise there would be no
    // late answer to ignore.
    await vi.waitFor(() => expect(asked(SETTLE)).toHaveLength(1));
    void clear();
    arrive(answer);
    await loading;
    // The successful answer carries a `tipsMsg` and the refusal a message, so the empty `toasts`
    // shows that neither text is told after closing.
    expect([state().orderCheck, toasts, pop.mock.calls, callBack.mock.calls]).toEqual([null, [], [], []]);
  });

  it("is empty at once, and the customer's next one waits until the gateway has cleared it", async () => {
    const { answer, arrive } = later();
    // The first request to clear is answered at once, the second when `arrive` is called, and
    // later ones at once again.
    const answers = [() => ({}), answer];
    const { load, clear, state, asked, dispatch, getState } = serve({
      [SETTLE]: { data: settlementOf() },
      'app.cart.settle.clearOrder': () => answers.shift()?.() ?? {},
    });
    await load();
    dispatch({ type: 'orderCheck/setRemarks', remarks: '易碎' });
    void clear();
    // Checked without waiting for the gateway: the state has to be empty as soon as the action is
    // dispatched, while the request is still open.
    expect(state()).toMatchObject({ orderCheck: null, checkAddress: null, remarks: '', userAddressList: [] });
    expect(getState().address.useAddress).toEqual({});

    // Customer "d" has nothing to wait for, so this load ends although the clearing for "c" is
    // unanswered.
    await load({ params: { ...params, userPin: 'd' } });
    const next = load({ cartAddress: office });
    // The third address request shows that the new checkout for "c" is under way. The settlements
    // asked for are still those of the first "c" and of "d", so it is held up just before its own.
    await vi.waitFor(() => expect(asked(ADDRESSES)).toHaveLength(3));
    expect(asked(SETTLE).map(({ userPin }) => userPin)).toEqual(['c', 'd']);
    arrive({});
    await next;
    expect(state()).toMatchObject({ orderCheck: { settleId: 'S1' }, checkAddress: office, remarks: '' });
  });

  it('asks the gateway for nothing once staff have signed out', async () => {
    const { load, getSale, dispatch, calls } = serve({ [SETTLE]: { data: settlementOf() } });
    await load();
    // Taken before staff sign out, so that the clearing below is sent to the sale of that time and
    // its state can still be read.
    const sale = getSale();
    const before = calls.length;
    await dispatch({ type: 'Common/clearCommonData' });
    await sale.dispatch({ type: 'orderCheck/clearOrder', params });
    expect([sale.getState().orderCheck.orderCheck, calls.slice(before)]).toEqual([null, []]);
  });
});

describe('a choice that changes the sum', () => {
  const TRADE_IN = 'app.cart.settle.submitTradeIn';

  it('allows no order before the new settlement is there', async () => {
    // Used in order: the opening gets 100, the reload after the trade-in is refused, and the
    // reload by `isSettled` gets 80. The trade-in itself answers without a settlement, which is
    // why a reload is needed.
    const answers = [
      { data: settlementOf() },
      { success: false, message: '繁忙' },
      { data: settlementOf({ totalPayPrice: 80 }) },
    ];
    const { load, dispatch, state } = serve({ [SETTLE]: () => answers.shift() ?? {}, [TRADE_IN]: {} });
    const isSettled = () => dispatch({ type: 'orderCheck/isSettled', params });
    const callBack = vi.fn();
    await load();
    expect(await isSettled()).toBe(true);
    await dispatch({ type: 'orderCheck/submitTradeIn', params, callBack });
    expect([toasts, callBack.mock.calls, state().orderCheck?.totalPayPrice]).toEqual([['繁忙'], [], 100]);

    // A new sum arrives, yet the answer is false: staff must see 80 before they order. The next
    // call finds the settlement up to date and gives true.
    expect(await isSettled()).toBe(false);
    expect([toasts.at(-1), state().orderCheck?.totalPayPrice]).toEqual(['结算信息已更新，请核对后再提交', 80]);
    expect(await isSettled()).toBe(true);
  });

  // The same codes as when a checkout is opened, but here the page is open already. So "5" tells
  // its message and calls neither callback, and `pop` stays untouched.
  test.each([
    ['80000101', [], 'nothing to sell'],
    ['2010241', ['拒绝'], 'price'],
    ['5', ['拒绝'], undefined],
  ])('refused with %s stays open and leaves the rest to the page', async (code, said, outcome) => {
    const answers: object[] = [{ data: settlementOf() }];
    const { load, dispatch } = serve({ [SETTLE]: () => answers.shift() ?? { success: false, code, message: '拒绝' } });
    await load();
    // Without this the settlement would count as current, and `isSettled` would give true without
    // asking the gateway.
    dispatch({ type: 'orderCheck/setOutdated', isOutdated: true });
    const outcomes: string[] = [];
    const isSettled = await dispatch({
      type: 'orderCheck/isSettled',
      params,
      errorCallBack: () => outcomes.push('nothing to sell'),
      changePriceErrorCallBack: () => outcomes.push('price'),
    });
    expect([isSettled, toasts, outcomes[0], pop.mock.calls]).toEqual([false, said, outcome, []]);
  });

  it('shows the settlement that was asked for last', async () => {
    const [early, late] = [later(), later()];
    const answers = [() => ({ data: settlementOf() }), early.answer, late.answer];
    const { load, dispatch, state, asked } = serve({ [SETTLE]: () => answers.shift()?.() ?? {} });
    await load();
    const reload = () => dispatch({ type: 'orderCheck/refreshOrderCheck', params });
    const both = [reload(), reload()];
    // One request from opening and two from the reloads. All must be out before any is answered,
    // so that `early` and `late` belong to the first and second reload.
    await vi.waitFor(() => expect(asked(SETTLE)).toHaveLength(3));
    late.arrive({ data: settlementOf({ totalPayPrice: 80 }) });
    await both[1];
    // The older request answers last, with 90. The sum must stay at 80: what counts is the order
    // of asking, not that of arriving.
    early.arrive({ data: settlementOf({ totalPayPrice: 90 }) });
    await both[0];
    expect(state().orderCheck?.totalPayPrice).toBe(80);
  });

  it("is settled again for the store's region when the goods have no other address", async () => {
    const { load, dispatch, asked } = serve({ [SETTLE]: { data: settlementOf() } }, { isPublicPin: true });
    // Town 0 is a valid part here and must show up as "1-2-3-0" instead of being dropped as empty.
    const shopAddressVO = { provinceId: '1', cityId: '2', countyId: '3', townId: 0 } as SettleRequest['shopAddressVO'];
    await load();
    await dispatch({ type: 'orderCheck/refreshOrderCheck', params: { ...params, shopAddressVO } });
    expect(asked(SETTLE).map(({ locationId }) => locationId)).toEqual(['1-2-3-0', '1-2-3-0']);
  });

  it('counts as failed without a settlement, which leaves the page as it was', async () => {
    // The coupon request succeeds but brings no data. The old sum of 100 stays, `isOutdated` keeps
    // an order from being made of it, and `finishCallback` runs although `callBack` doesn't.
    const { load, dispatch, state } = serve({
      [SETTLE]: { data: settlementOf() },
      'app.cart.settle.getChangeCoupon': {},
    });
    const [callBack, finishCallback] = [vi.fn(), vi.fn()];
    await load();
    const choice = { ...params, discountType: 1 as const, discountInfoList: [] };
    await dispatch({ type: 'orderCheck/checkDropCoupon', params: choice, callBack, finishCallback });
    expect(state()).toMatchObject({ orderCheck: { totalPayPrice: 100 }, isOutdated: true });
    expect([toasts, callBack, finishCallback].map((one) => ('mock' in one ? one.mock.calls : one).length)).toEqual([
      1, 0, 1,
    ]);
  });

  // The effect and the gateway's operation can differ in name: `submitSelect` calls
  // `saveReCoupon`. With `data: null` the choice still counts as saved, so a second settlement
  // request follows, the callback runs and nothing is outdated.
  it.each([
    ['saveDailyDeposit', 'saveDailyDeposit', { selectedDailyDepositVOs: [] }],
    ['submitSelect', 'saveReCoupon', { reAvailableCouponActivityVOs: [] }],
  ] as const)('is loaded again after %s, which may answer without one', async (effect, operation, choice) => {
    const { load, dispatch, state, asked } = serve({
      [SETTLE]: { data: settlementOf() },
      [`app.cart.settle.${operation}`]: { data: null },
    });
    const callBack = vi.fn();
    await load();
    await dispatch({ type: `orderCheck/${effect}`, params: { ...params, ...choice } as never, callBack });
    expect([toasts, callBack.mock.calls.length, asked(SETTLE).length, state().isOutdated]).toEqual([[], 1, 2, false]);
  });

  it('shows again what the sum includes when it is not saved', async () => {
    const deposit = { depositNum: 'D1', selected: false };
    const { load, dispatch, state } = serve({
      [SETTLE]: { data: settlementOf({ availableDailyDepositVos: [deposit], totalDailyDepositPrice: 0 }) },
      'app.cart.settle.checkDailyDeposit': {
        data: { availableDailyDepositVos: [{ ...deposit, selected: true }], totalDailyDepositPrice: 50 },
      },
    });
    await load();
    await dispatch({ type: 'orderCheck/checkDailyDeposit', params: { ...params, selectedDailyDepositVOs: [] } });
    expect(state().totalDailyDepositPrice).toBe(50);
    // The unsaved 50 lives beside `orderCheck`, which still holds the settlement's 0. The choices
    // are derived from `orderCheck` again, so the deposit is deselected as well.
    dispatch({ type: 'orderCheck/restoreChoices' });
    expect(state()).toMatchObject({
      totalDailyDepositPrice: 0,
      dailyDeposit: { availableDailyDepositVos: [{ selected: false }] },
    });
  });

  // `told` is what the refusal says about the trade-in, `left` the goods that remain with their
  // selection. Named goods are taken off the list: "a" goes and "b" stays selected. A lower number
  // available, 1 instead of 2, keeps both goods but deselects them. An unknown code changes
  // nothing.
  it.each([
    ['2010499', { unAvailableSkuIdList: ['a'] }, [['b', [true]]], 'dialog'],
    [
      '2010450',
      { availableTradeInNum: 1 },
      [
        ['a', [false]],
        ['b', [false]],
      ],
      'toast',
    ],
    [
      '9',
      {},
      [
        ['a', [true]],
        ['b', [true]],
      ],
      'toast',
    ],
  ])('a trade-in refused with %s', async (code, told, left, said) => {
    const skuOf = (skuUuid: string) => ({ skuUuid, tradeInActivityVoList: [{ activityCode: 'A', selected: true }] });
    const tradeInInfoVo = { availableTradeInNum: 2, tradeInActivitySkuVoList: [skuOf('a'), skuOf('b')] };
    const { load, dispatch, state } = serve({
      [SETTLE]: { data: settlementOf({ tradeInInfoVo }) },
      [TRADE_IN]: { success: false, code, message: '不可用', data: { tradeInInfoVo: told } },
    });
    const dialog = vi.spyOn(KivDialog, 'showCommonOnlyConfirm').mockImplementation(() => {});
    await load();
    await dispatch({ type: 'orderCheck/submitTradeIn', params });
    const skus = state().tradeInInfoVo?.tradeInActivitySkuVoList ?? [];
    expect(skus.map((sku) => [sku.skuUuid, sku.tradeInActivityVoList?.map((one) => one.selected)])).toEqual(left);
    expect([toasts.length, dialog.mock.calls.length]).toEqual(said === 'dialog' ? [0, 1] : [1, 0]);
    // Gives the dialog its real method back, so calls made here aren't counted by later tests.
    dialog.mockRestore();
  });

  it('takes an invalid discount only off the list that it was chosen from', async () => {
    // Both lists start out equal, so the result shows which one was touched. With `type: 1`
    // activity "1" leaves `taoGouDiscountVo`, while `variousMatesDiscount` keeps both.
    const activities = [{ activityId: '1', selected: true }, { activityId: '2' }];
    const { load, dispatch, state } = serve({
      [SETTLE]: {
        data: settlementOf({
          variousMatesDiscountVo: { actInfoList: activities },
          taoGouDiscountVo: { actInfoList: activities },
        }),
      },
      'app.cart.settle.submitVariousMatesDiscount': { success: false, code: '2010482', message: '已失效' },
    });
    await load();
    const choice = { ...params, type: 1, selectedActInfoList: activities.slice(0, 1) };
    await dispatch({ type: 'orderCheck/submitVariousMatesDiscount', params: choice });
    expect(state().taoGouDiscountVo?.actInfoList?.map((one) => one.activityId)).toEqual(['2']);
    expect(state().variousMatesDiscount).toEqual(activities);
  });
});

describe('a way to pay that only adults may take', () => {
  const SUBMIT = 'app.cart.settle.tppAct.submit';

  it('is saved after a confirmation, then settled, then told', async () => {
    const { load, dispatch, asked, state } = serve({
      // The discount is 20 only once two submissions have gone out. A settlement loaded before the
      // confirmed submission would give 0, so the 20 in `discounts` proves the order of steps.
      // `asked` may be used here because the function runs later, when it has its value.
      [SETTLE]: () => ({ data: settlementOf({ thirdPayDiscount: asked(SUBMIT).length > 1 ? 20 : 0 }) }),
      [SUBMIT]: ({ skipVertification }: { skipVertification?: boolean }) =>
        skipVertification ? { data: { thirdPayDiscount: 20 } } : { success: false, resCode: 'SX071C' },
    });
    const dialog = vi.spyOn(KivDialog, 'show').mockImplementation(() => {});
    await load();
    const discounts: unknown[] = [];
    const callBack = () => discounts.push(state().orderCheck?.thirdPayDiscount);
    const activityList = [
      { activityCode: 'A', selected: true, missReason: 'x', ladderList: [{ id: 1, readOnly: false }] },
    ];
    await dispatch({ type: 'orderCheck/submitThirdPay', params: { ...params, activityList }, callBack });
    expect([discounts, dialog.mock.calls[0]?.[0].contentText]).toEqual([
      [],
      '此活动仅限成年顾客参加，确认顾客已成年？',
    ]);
    // The dialog is a stub, so the test confirms in the customer's place. That sends the
    // submission again with `skipVertification`.
    dialog.mock.calls[0]?.[0].onConfirm?.();
    await vi.waitFor(() => expect(discounts).toEqual([20]));
    // `missReason` and `readOnly` serve the page alone and must not reach the gateway.
    expect(asked(SUBMIT)[0]?.activityList).toEqual([{ activityCode: 'A', selected: true, ladderList: [{ id: 1 }] }]);
    dialog.mockRestore();
  });
});

describe('another address', () => {
  const CHANGE = 'app.cart.settle.changeAddress';
  const goods = [{ skuId: '1', type: 0 }];
  const services = [{ skuId: '2' }];

  it('tells at once what can not be sold there and which services have changed', async () => {
    // Some gateways number an address anew.
    const data = settlementOf({ cartVO: { unusableProducts: goods }, addressVO: { ...office, addressId: '80' } });
    const { load, dispatch, state } = serve({
      [SETTLE]: { data: settlementOf() },
      [CHANGE]: { data: { ...data, changedServiceList: services } },
    });
    const callBack = vi.fn();
    await load();
    await dispatch({ type: 'orderCheck/changeAddress', params, address: office, callBack });
    expect(callBack).toHaveBeenCalledExactlyOnceWith({ unusableProducts: goods, serviceChangeList: services });
    // The answer names the address "80", but the state keeps the chosen one with its number 8, so
    // that it still matches the address book.
    expect(state()).toMatchObject({ checkAddress: office, isUseDefault: false, isOutdated: false });
  });

  it('that is refused leads back to the cart, which learns of it', async () => {
    const { load, dispatch, getState, state } = serve({
      [SETTLE]: { data: settlementOf() },
      [CHANGE]: { success: false, code: '5', message: '不可送达' },
    });
    const finishCallback = vi.fn();
    await load();
    await dispatch({ type: 'orderCheck/changeAddress', params, address: office, finishCallback, closePage: pop });
    // The closing page hands on where the order goes.
    expect(state().checkAddress).toEqual(home);
    // The cart gets one text, the names of province, city and county followed by the detail, with
    // nothing in between.
    expect([getState().ProductCart.customerAddress, toasts]).toEqual(['浙江省杭州市西湖区1 号', ['不可送达']]);
    expect([pop.mock.calls.length, finishCallback.mock.calls.length, state().isOutdated]).toEqual([1, 1, true]);
  });

  // Same `addressId` as `home` but another detail: an edit of the address in use, not a move to
  // another one.
  const corrected = { ...home, addressDetail: '2 号' };
  const toCorrected = {
    checkAddress: corrected,
    isUseDefault: false,
    invoiceInfo: expect.objectContaining({ invoiceCompanyName: '云桥', addedTaxAddressDetail: '2 号' }),
  };
  it.each([
    ['leaves everything as it was', office, {}],
    ['stays where it corrects the earlier one, whose number it has', corrected, toCorrected],
  ])('that nobody answers for %s, to be settled once more before the order', async (_, address, changed) => {
    const { load, dispatch, state, getState } = serve({ [SETTLE]: { data: settlementOf() }, [CHANGE]: offline });
    await load();
    const company = { invoiceTitle: 1, invoiceCompanyName: '云桥', addedTaxContacts: '安娜' } as const;
    // Details typed in by staff. After the correction the company's name must survive, while the
    // address detail goes from "1 号" to "2 号".
    dispatch({ type: 'orderCheck/updateInvoiceInfo', invoiceInfo: { ...company, addedTaxAddressDetail: '1 号' } });
    const before = state();
    await dispatch({ type: 'orderCheck/changeAddress', params, address, closePage: pop });
    // Compares the whole state with the earlier one, so any other field that changes makes the
    // test fail.
    expect(state()).toEqual({ ...before, isOutdated: true, ...changed });
    expect(getState().address.useAddress).toEqual(state().checkAddress);
    expect([pop.mock.calls.length, toasts]).toEqual([0, ['请求出错，请稍后重试']]);
  });

  it('that the gateway has changed to without an answer is changed back before the order, whatever comes between', async () => {
    const COUPON = 'app.cart.settle.getChangeCoupon';
    const { load, dispatch, asked, state } = serve({
      // Sends back the address it was asked for, so the final `addressId` tells which address the
      // last settlement was requested with.
      [SETTLE]: ({ addressVO }: SettleRequest) => ({ data: settlementOf({ addressVO: addressVO as CustomerAddress }) }),
      [CHANGE]: offline,
      [COUPON]: { data: settlementOf({ addressVO: office }) },
    });
    const isSettled = () => dispatch({ type: 'orderCheck/isSettled', params });
    await load();
    await dispatch({ type: 'orderCheck/changeAddress', params, address: office });
    const choice = { ...params, discountType: 1 as const, discountInfoList: [] };
    // The coupon's answer carries `office`: the change did reach the gateway though its answer was
    // lost. This fresh settlement must not hide that, so the first `isSettled` asks again for
    // `home` and gives false, and the second gives true without a request.
    await dispatch({ type: 'orderCheck/checkDropCoupon', params: choice });
    expect([await isSettled(), await isSettled()]).toEqual([false, true]);
    expect([asked(SETTLE).length, state().orderCheck?.addressVO?.addressId]).toEqual([2, home.addressId]);
  });

  it('gets the receipt in Hong Kong, with the e-mail that the customer has', async () => {
    const UPDATE = 'app.sales.receipt.update';
    const { load, dispatch, asked } = serve({
      [SETTLE]: { data: settlementOf() },
      [CHANGE]: { data: settlementOf() },
      'app.sales.receipt.query': { data: { code: 'R1', email: 'a***', emailEncrypt: 'xx' } },
      'app.tde.decrypt': { data: { email: 'a@b.hk' } },
      [UPDATE]: {},
    });
    Global.identityInfo.currTenant = 'T4';
    await load();
    await dispatch({ type: 'orderCheck/changeAddress', params, address: office });
    const receipt = { addressId: '8', saveSceneType: 1, pin: 'c', code: 'R1', email: 'a@b.hk' };
    // The query answers with a masked e-mail and an encrypted one. The receipt has to carry the
    // decrypted address, never "a***", together with the id of the new address. The update may
    // still be on its way when the change has ended, hence the wait.
    await vi.waitFor(() => expect(asked(UPDATE)).toEqual([receipt]));
  });
});

// With tenant T4 the map lists goods "1" but not "2", whose `skuType` is 1. With F0 there is no
// map, even though the goods ask for installation. The flag needs the mark "1", and with F0 a
// shipment of 0 turns it off.
test.each([
  ['T4', '1', 1, { 1: { installRequired: 1 } }, true],
  ['T4', '0', 1, { 1: { installRequired: 1 } }, false],
  ['F0', '1', 1, null, true],
  ['F0', '1', 0, null, false],
])('marks of goods: tenant %s, mark %s, shipment %s', async (tenant, wlttpzsp, shipmentSelect, installed, isMarked) => {
  const skuInfoMap = { 1: { installRequired: 1, wlttpzsp }, 2: { installRequired: 1 } };
  const largeAppliancesSkuVOList = [
    { skuId: '1', skuType: 0, shipmentSelect },
    { skuId: '2', skuType: 1, shipmentSelect },
  ];
  const { load, state } = serve({
    [SETTLE]: { data: settlementOf({ skuInfoMap, largeAppliancesVO: { largeAppliancesSkuVOList } }) },
  });
  Global.identityInfo.currTenant = tenant;
  await load();
  expect([state().skuBasicSpecialMap, state().wlttFlag]).toEqual([installed, isMarked]);
});

test.each([
  ['a registered company', {}, { company: '清风', taxNo: '9133' }, { addedTaxTaxpayerCode: '9133' }],
  ['a person', {}, null, null],
  ['the customer without a name', { isPublicPin: true }, { taxNo: '9133' }, null],
])('special invoices for %s', async (_, sale, data, expected) => {
  const { dispatch, state } = serve({ 'app.invoice.getQualification': { data } }, sale);
  await dispatch({ type: 'orderCheck/getInvoiceQualification' });
  if (expected) expect(state().addedTaxInvoiceInfo).toMatchObject(expected);
  else expect(state().addedTaxInvoiceInfo).toBeNull();
});

it('an invoice never carries a masked number', async () => {
  const { load, dispatch, state } = serve({ [SETTLE]: { data: settlementOf() } });
  await load();
  dispatch({ type: 'orderCheck/updateInvoiceInfo', invoiceInfo: { invoiceTitle: 1 } });
  expect(state().invoiceInfo).toMatchObject({ taxPhone: '138****0000', invoiceTitle: 1 });
  // The state keeps the masked number for display; `invoiceToSend` empties it on the way out, even
  // though updating the invoice puts it there.
  expect(invoiceToSend(state().invoiceInfo).taxPhone).toBe('');
});

/**
 * Must stand above the table below, which reads it while the module loads. The tests further up
 * use it inside their bodies, which run after that.
 */
const offline = () => Promise.reject(new Error('offline'));

// The columns are the answer to the submission, the answer about the quotation and what the page
// is told. When no order id comes back, the quotation decides: state 2 means that the order has
// arrived and is among the sales, otherwise it is among the quotations. If that can't be learnt
// either, neither callback runs, since each would claim something unknown.
test.each([
  ['answered', { data: { mainOrderId: '9' } }, {}, ['submitted 0 9']],
  ['refused', { success: false, message: '拒绝' }, {}, ['failed, among the quotations']],
  ['answered with nothing', {}, { data: { orderState: 2 } }, ['failed, among the sales']],
  ['lost on the way back', offline, { data: { orderState: 2 } }, ['failed, among the sales']],
  ['lost on the way there', offline, { data: { orderState: 1 } }, ['failed, among the quotations']],
  ['lost for a while', offline, offline, []],
  [
    'refused, as an earlier one has arrived',
    { success: false, message: '请勿重复提交' },
    { data: { orderState: 2 } },
    ['failed, among the sales'],
  ],
])('a submission that is %s', async (_, answer, quotation, expected) => {
  const { dispatch } = serve({
    'app.order.provisional.submit': answer,
    'app.ordering.provisionalOrder.getDetail': quotation,
  });
  const told: string[] = [];
  await dispatch({
    type: 'orderCheck/submitProvisionalOrder',
    params: { orderCode: 'P1', useVirtualAsset: 0 },
    callBack: (useVirtualAsset, { mainOrderId }) => told.push(`submitted ${useVirtualAsset} ${mainOrderId}`),
    failedCallBack: (isSubmitted) => told.push(`failed, among the ${isSubmitted ? 'sales' : 'quotations'}`),
  });
  expect(told).toEqual(expected);
});

const noSignature = { hmacSha256: () => Promise.reject(new Error('no signature')) };
test.each([
  ['without a network', { KivNetInfoModule: { getNetInfo: async () => ({ type: 'none', isConnected: false }) } }],
  ['that the host does not sign', { KivNetworkModule: noSignature, KivMiniAppUtil: noSignature }],
])('a submission %s is left for the next press', async (_, host) => {
  const { dispatch, asked } = serve({});
  // Replaces whole host modules, so within a replaced one only the methods given in the table
  // exist.
  Object.assign(NativeModules, host);
  const failedCallBack = vi.fn();
  const params = { orderCode: 'P1', useVirtualAsset: 0 } as const;
  await dispatch({ type: 'orderCheck/submitProvisionalOrder', params, failedCallBack });
  // Nothing has left the device, so there is no doubt about the order and no quotation to look up:
  // a toast is enough, and `failedCallBack` stays silent.
  expect([asked('app.order.provisional.submit'), failedCallBack.mock.calls]).toEqual([[], []]);
  // Exactly one toast, which begins with either the network text or the general one; the rest of
  // the wording is left open.
  expect(toasts).toEqual([expect.stringMatching(/^(网络连接失败|请求出错)/)]);
});
