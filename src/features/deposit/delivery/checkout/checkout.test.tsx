/*
 * Runs the delivery deposit checkout with scripted answers and a played router, from the first
 * settlement request to the page on top after submitting. `open` builds a new app, signs in a
 * guide who serves a customer, renders the screen and hands back `submit`, `orders` and the played
 * routes. The tests vary the answers, the shared state or the pages below. They judge by the
 * parameters sent, the toasts and the last route.
 */
import { render, screen } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import type { CommonState } from '#/features/session/commonState';
import { KivNetInfo } from '#/host/KivNetInfo';
import { Actions } from '#/shell/Actions';
import { getHomeRoute } from '#/shell/edition';
import { AccountTypeEnum } from '#/shell/enums';
import { inDeliverySale } from '../inDeliverySale';

/**
 * Shared by the tests of this file, so it is emptied before each of them; otherwise the count of 2
 * toasts further down would include earlier ones.
 */
const toasts: string[] = [];
beforeEach(() => {
  toasts.length = 0;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const CREATE = 'app.cart.settle.submitOrder';
const LIST = 'DeliveryDedOrderListView';
const home = {
  addressId: '7',
  provinceId: 1,
  cityId: 2,
  countyId: 3,
  townId: 4,
  addressDefault: true,
  effectiveFlag: true,
  name: '安娜',
  mobile: '138****0000',
  addressDetail: '晴川里 12 幢',
};
const deposit = { depositNum: '51', selected: false, availableAmount: 100, storeName: '滨江店' };
const settlement = {
  settleId: 'S1',
  totalPayPrice: 100,
  shipmentTypeSet: [1],
  availableDailyDepositVos: [deposit],
  cartVO: {
    productInfos: [{ productType: 1, product: { id: '1', skuId: '11', name: '净化器', num: 1, showPrice: 100 } }],
  },
};

/**
 * What a test passes in `answers` is spread last and replaces the default for the same function
 * id. An empty `below` plays a checkout that has no list of deposits under it.
 */
async function open(answers: Fresh['answers'] = {}, sale: Partial<CommonState> = {}, below = [LIST]) {
  const app = freshApp({
    answers: {
      'app.cart.address.queryAddress': { data: { addressList: [home], addAddressPermission: true } },
      'app.cart.settle.getOrderCheck': { data: settlement },
      'app.cart.settle.clearOrder': { data: true },
      [CREATE]: { data: { orderCode: 'O1', orderState: '0' } },
      ...answers,
    },
  });
  const payload = {
    userInfo: { pin: 'guide', shopId: 5, userName: '林夏' },
    currentCpin: 'anna',
    customerInfo: { pin: 'anna', mobile: '138****1111', nickname: 'Anna' },
    ...sale,
  } as Partial<CommonState>;
  app.dispatch({ type: 'Common/updateState', payload });
  const routes = playRouter(getHomeRoute(), ...below, 'DeliveryProductCart', 'DeliveryDedOrderCheckout');
  // Loaded through `inDeliverySale`, as the route table does it, so that the screen finds the kind
  // of sale it belongs to.
  const { default: Checkout } = await inDeliverySale(() => import('./DedOrderCheckoutView'))();
  const View = Checkout as React.ComponentType<{ from: string }>;
  render(<View from="productCart" />);
  // The goods appear once the settlement has been answered, and submitting needs its `settleId`.
  await screen.findByText('净化器');
  const submit = async () => {
    await press('提交订单');
    // Submitting passes through several asynchronous steps, and the pauses let them finish before
    // a test looks at the routes.
    for (let step = 0; step < 4; step++) await pause();
  };
  const orders = () => app.calls.filter(({ functionId }) => functionId === CREATE).map(({ params }) => params);
  return { ...app, routes, submit, orders };
}

it('files a deposit in a settlement of its own', async () => {
  const { submit, orders, routes, getState, calls } = await open();
  const asked = calls.filter(({ functionId }) => functionId.startsWith('app.cart.settle.'));
  // The order matters: what an earlier visit left behind is cleared before the new settlement is
  // asked for.
  expect(asked.slice(0, 2)).toMatchObject([
    { functionId: 'app.cart.settle.clearOrder', params: { settleType: 1, userPin: 'anna' } },
    { functionId: 'app.cart.settle.getOrderCheck' },
  ]);
  // The settlement of the ordinary checkout stays empty, since this one is kept in
  // `DeliveryOrderCheck`.
  expect(getState().orderCheck.orderCheck).toBeNull();
  expect(screen.queryByText('发票')).toBeNull();
  await submit();
  // The whole order is compared, so an additional value fails too. `locationId` joins the ids of
  // province, city, county and town: 1, 2, 3 and 4 give `1-2-3-4`.
  expect(orders()).toEqual([
    {
      settleId: 'S1',
      settleType: 1,
      orderType: 3,
      userPin: 'anna',
      userPinType: 0,
      userLevel: 10,
      shopId: 5,
      addressId: '7',
      locationId: '1-2-3-4',
      userName: 'Anna',
      userPhone: '138****1111',
      avatar: '',
      shopGuideName: '林夏',
      paymentPath: 2,
      remarks: '',
      invoiceDTO: { invoiceType: -1 },
      shopAddressVO: expect.anything(),
    },
  ]);
  // The answer carries the state as the string '0', while `goOn` compares strictly with the number
  // 0. Reaching this page therefore also proves that the state was turned into a number on the
  // way.
  expect(routes.at(-1)).toBe('DeliveryOrderResult');
});

const lost = () => {
  throw new Error('no connection');
};

// The last two columns are the pages after the first and the second try. A lost answer keeps the
// checkout open, and the repeat gets state 0 and reaches the result page. State 4 or no data opens
// the list at once.
it.each([
  ['is lost', lost, 'DeliveryDedOrderCheckout', 'DeliveryOrderResult'],
  ['names another state', () => ({ data: { orderState: 4 } }), LIST, LIST],
  ['names nothing', () => ({ data: null }), LIST, LIST],
])('makes one order when the answer %s, and tells what became of it', async (_, answer, first, then) => {
  let isDown = true;
  const { submit, orders, routes } = await open({
    [CREATE]: () => (isDown ? answer() : { data: { orderCode: 'O1', orderState: 0 } }),
  });
  await submit();
  expect(routes.at(-1)).toBe(first);
  isDown = false;
  if (first !== LIST) await submit();
  expect(routes.at(-1)).toBe(then);
  // A repeat may send the request again, but it has to name the same settlement, so the set comes
  // down to `S1`.
  expect(new Set(orders().map(({ settleId }) => settleId))).toEqual(new Set(['S1']));
});

// The first loss leaves the checkout open for another try; the second in a row opens the list,
// where the deposit would be found if it was made.
it('shows the list when no answer comes at all', async () => {
  const { submit, routes } = await open({ [CREATE]: lost });
  await submit();
  expect(routes.at(-1)).toBe('DeliveryDedOrderCheckout');
  await submit();
  expect(routes.at(-1)).toBe(LIST);
});

/**
 * A request that cannot be signed fails before it is sent, so `orders()` stays empty.
 */
const noSignature = { hmacSha256: () => Promise.reject(new Error('no signature')) };
it.each([
  [
    'the host never signs',
    () => Object.assign(NativeModules, { KivNetworkModule: noSignature, KivMiniAppUtil: noSignature }),
  ],
  ['is submitted without a network', () => vi.spyOn(KivNetInfo, 'isOffline').mockResolvedValue(true)],
])('keeps a deposit that %s', async (_, happen) => {
  const { submit, orders, routes } = await open();
  // Comes after `open`, because loading the settlement needs a host and a network that still work.
  happen();
  for (const _ of ['once', 'again']) await submit();
  expect([orders(), toasts.length, routes.at(-1)]).toEqual([[], 2, 'DeliveryDedOrderCheckout']);
});

it('stays with a deposit whose answer was lost when it never goes out again', async () => {
  const { submit, orders, routes } = await open({ [CREATE]: lost });
  await submit();
  // Only the first request went out. The second fails at its signature, which is no second lost
  // answer, so the checkout stays open.
  Object.assign(NativeModules, { KivNetworkModule: noSignature, KivMiniAppUtil: noSignature });
  await submit();
  expect([orders().length, routes.at(-1)]).toEqual([1, 'DeliveryDedOrderCheckout']);
});

it('shows the list in place of the checkout when none is open below', async () => {
  const { submit, routes } = await open({ [CREATE]: { data: { orderState: 4 } } }, {}, []);
  await submit();
  // The list takes the place of the checkout alone; the cart below it stays.
  expect(routes).toEqual([getHomeRoute(), 'DeliveryProductCart', LIST]);
});

it.each([
  ['without the right', { userInfo: { pin: 'g', accountType: AccountTypeEnum.headquarters } }, '暂无提交权限'],
  // Their common account has the addresses and the deposits of strangers.
  ['for a passer-by without an address', { isPublicPin: true }, '请先选择收货地址'],
])('files nothing %s', async (_, sale, why) => {
  const { submit, orders } = await open({}, sale as Partial<CommonState>);
  // The daily deposits are hidden for the shared account only, and the key in `sale` tells which
  // of the two rows is running.
  expect(screen.queryByText('日常订金') === null).toBe('isPublicPin' in sale);
  await submit();
  expect(orders()).toEqual([]);
  expect(toasts.join()).toContain(why);
});

it('leaves nothing to the next customer, and an address that is refused leaves the earlier one', async () => {
  const { dispatch, getState } = await open({
    'app.cart.settle.changeAddress': { success: false, code: '1', message: '该地址暂不支持配送' },
  });
  const params = { settleType: 1, userPin: 'anna' };
  const names = { provinceName: '', cityName: '', countyName: '', townName: '' };
  const address = { ...home, ...names, addressId: '8', fullAddress: '远方 1 号' };
  vi.spyOn(Actions, 'pop').mockImplementation(() => {});
  await dispatch({ type: 'DeliveryOrderCheck/changeAddress', params, address });
  // The refusal keeps address 7 in the settlement, although the delivery cart already shows the
  // text of the other one. The ordinary cart is not touched.
  expect(getState().DeliveryOrderCheck.checkAddress?.addressId).toBe('7');
  expect(getState().DeliveryProductCart.customerAddress).toBe('远方 1 号');
  expect(getState().ProductCart.customerAddress).toBe('');
  await dispatch({ type: 'DeliveryOrderCheck/clearOrder', params });
  expect(getState().DeliveryOrderCheck).toMatchObject({ orderCheck: null, checkAddress: null, dailyDeposit: {} });
});
