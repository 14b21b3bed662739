/*
 * Plays the whole checkout against a fake host, from the settlement to the page on which a sale
 * ends. `open` fills the store, lays out a route stack, renders the view and returns probes for
 * requests and routes. Tests then change what the host answers between presses, mostly through a
 * flag that an answer reads when it is called. Many of them turn on one difference: a refusal says
 * that nothing was done, while a lost answer leaves that open, so the order must neither be made
 * twice nor forgotten.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import { MASTER_ORDERS, QUOTATIONS } from '#/features/order/list/lists';
import type { CommonState } from '#/features/session/commonState';
import { KivNetInfo } from '#/host/KivNetInfo';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { getHomeRoute } from '#/shell/edition';
import { AccountTypeEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { backToWork } from '#/shell/openHome';
import { dispatch } from '#/shell/store';
import type { Settlement } from '../settlementRecords';
import OrderCheckoutView from './OrderCheckoutView';
import type { OrderCheckoutProps } from './useCheckoutScreen';

/**
 * Holds the text of every toast of the running test. It is emptied in place, because the spy and
 * the tests share this one array.
 */
const toasts: string[] = [];
beforeEach(() => {
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});
afterEach(() => {
  toasts.length = 0;
  vi.restoreAllMocks();
});

const CREATE = 'app.cart.settle.submitOrder';
const SUBMIT = 'app.order.provisional.submit';
const CODE = 'app.qrcode.getWxMiniprogramQRCode';
const QUOTATION = 'app.ordering.provisionalOrder.getDetail';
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
/**
 * The smallest settlement that can be ordered. `open` waits for the name of its product, so a test
 * that brings its own `cartVO` has to keep goods of that name.
 */
const settlement: Settlement = {
  settleId: 'S1',
  totalPayPrice: 100,
  shipmentTypeSet: [1],
  cartVO: {
    productInfos: [{ productType: 1, product: { id: '1', skuId: '11', name: '净化器', num: 1, showPrice: 100 } }],
  },
};
/**
 * Stands for a request whose answer never came. Unlike `success: false`, it doesn't tell whether
 * the host has acted.
 */
const lost = () => {
  throw new Error('no connection');
};

async function open(
  answers: Fresh['answers'] = {},
  sale: Partial<CommonState> = {},
  settled: Partial<Settlement> = {},
  tenant = 'F0',
  isShopKeeper = false,
  props: OrderCheckoutProps = {},
) {
  // The answers of a test are spread last, so they replace the defaults of the same name.
  const { dispatch, calls, getState } = freshApp({
    answers: {
      'app.cart.address.queryAddress': { data: { addressList: [home], addAddressPermission: true } },
      'app.cart.settle.getOrderCheck': { data: { ...settlement, ...settled } },
      'app.cart.settle.clearOrder': { data: true },
      [CREATE]: { data: { orderCode: 'O1' } },
      [SUBMIT]: { data: { mainOrderId: 'M1' } },
      [CODE]: { data: { base64Image: 'x' } },
      ...answers,
    },
  });
  Global.identityInfo = { ...Global.identityInfo, currTenant: tenant, isShopKeeper };
  const payload = {
    userInfo: { pin: 'guide', shopId: 5 },
    businessType: 'normal',
    currentCpin: 'anna',
    customerInfo: { pin: 'anna', mobile: '138****0000', nickname: 'Anna' },
    ...sale,
  } as Partial<CommonState>;
  // The sale has to be in the store before the view is rendered, since the page takes its customer
  // and order type from there.
  dispatch({ type: 'Common/updateState', payload });
  const routes = playRouter(getHomeRoute(), 'ProductCart', 'OrderCheckout');
  const callBack = vi.fn();
  const { unmount } = render(<OrderCheckoutView from="productCart" callBack={callBack} {...props} />);
  // Goods on the screen mean that the first settlement has arrived, so no test presses submit too
  // early.
  await screen.findByText('净化器');
  const asked = (id: string) => calls.filter(({ functionId }) => functionId === id).map(({ params }) => params);
  const codes = () => calls.filter(({ functionId }) => functionId.includes(CODE)).length;
  /** Lets everything happen that a press has started. */
  const submit = async () => {
    // One press sets off a chain of requests, each waiting for the one before. Four pauses give
    // the chain time to run through.
    await press('提交订单');
    for (let step = 0; step < 4; step++) await pause();
  };
  return { asked, codes, submit, routes, callBack, unmount, getState };
}

it('makes one order, however often it is asked to, and shows its code', async () => {
  const { asked, submit, routes } = await open();
  // This click isn't awaited, so the press inside `submit` comes while the first order is still
  // under way. A third press follows once the code is open. All three together may make one order.
  fireEvent.click(screen.getByText('提交订单'));
  await submit();
  expect(routes.at(-1)).toBe('CustomersFilInOrders');
  await submit();
  expect(asked(CREATE)).toEqual([
    expect.objectContaining({
      settleId: 'S1',
      settleType: 0,
      userPin: 'anna',
      userPinType: 0,
      locationId: '1-2-3-4',
      addressId: '7',
      // The masked number of an address is nobody's phone.
      invoiceDTO: expect.objectContaining({ taxPhone: '' }),
    }),
  ]);
  // A known customer completes the order on their own phone, so staff submit nothing here.
  expect(asked(SUBMIT)).toEqual([]);
});

// The order exists after the first press, and only its code is missing. The second press has to
// carry on from there, which the single CREATE request proves.
it('asks only for the code again when that has failed', async () => {
  let isDown = true;
  const answer = () => (isDown ? { success: false, message: 'busy' } : { data: { base64Image: 'x' } });
  const { asked, submit, routes } = await open({ [CODE]: answer });
  await submit();
  expect(routes.at(-1)).toBe('OrderCheckout');
  isDown = false;
  await submit();
  expect(routes.at(-1)).toBe('CustomersFilInOrders');
  expect(asked(CREATE)).toHaveLength(1);
});

// Neither answer yields an order code, so nobody can tell whether the order exists. Sending 'S1'
// again names the same settlement, where a new one would ask for a second order.
it.each([
  ['was lost', lost],
  ['names none', () => ({ data: null })],
])('names the same settlement again when the answer to an order %s', async (_, answer) => {
  let isLost = true;
  const { asked, submit, routes } = await open({ [CREATE]: () => (isLost ? answer() : { data: { orderCode: 'O1' } }) });
  await submit();
  expect(routes.at(-1)).toBe('OrderCheckout');
  isLost = false;
  await submit();
  expect(asked(CREATE).map(({ settleId }) => settleId)).toEqual(['S1', 'S1']);
  expect(routes.at(-1)).toBe('CustomersFilInOrders');
});

it('lets nobody leave while the order is being made', async () => {
  // Keeps the answer back until the test calls `arrive`, so that the page can be examined in the
  // middle of a request.
  let arrive = (_: object) => {};
  const answer = new Promise<object>((done) => {
    arrive = done;
  });
  const { submit, routes, callBack } = await open({ [CREATE]: () => answer });
  await submit();
  await press(screen.getByLabelText('返回'));
  expect(routes.at(-1)).toBe('OrderCheckout');
  // A refusal settles the matter: no order was made, and the way back opens again.
  await act(async () => arrive({ success: false, code: '1', message: 'sold out' }));
  const leave = async () => {
    await press(screen.getByLabelText('返回'));
    expect(routes).toEqual([getHomeRoute(), 'ProductCart']);
  };
  // The press is repeated until the page lets go, since it needn't do so in the very moment of the
  // refusal.
  await vi.waitFor(leave, { timeout: 4000 });
  // The cart has had no address: now it has that of the order.
  expect(callBack).toHaveBeenCalledWith(expect.objectContaining({ addressId: '7' }));
});

it('makes no order for a checkout that has closed while the host looked for the network', async () => {
  const { asked, submit, unmount } = await open();
  let arrive = (_: boolean) => {};
  const isOffline = new Promise<boolean>((done) => {
    arrive = done;
  });
  // The look at the network comes before the order. It is held open here so that the page can
  // close in between.
  vi.spyOn(KivNetInfo, 'isOffline').mockReturnValue(isOffline);
  await submit();
  unmount();
  arrive(false);
  for (let step = 0; step < 4; step++) await pause();
  expect(asked(CREATE)).toEqual([]);
});

it('asks for nothing more while another page lies above, where its customer is put aside', async () => {
  let arrive = (_: object) => {};
  const answer = new Promise<object>((done) => {
    arrive = done;
  });
  const { asked, codes, submit, routes } = await open({ [CREATE]: () => answer }, { isPublicPin: true });
  await submit();
  await dispatch({ type: 'Common/interruptSale' });
  Actions.push({ routeName: 'MessageCenter' });
  await act(async () => arrive({ data: { orderCode: 'O1' } }));
  await pause();
  expect([asked(SUBMIT).length, codes(), routes.at(-1)]).toEqual([0, 0, 'MessageCenter']);
});

const walkIn: Partial<CommonState> = { isPublicPin: true };
/**
 * A walk-in customer has no address. The default delivery `[1]` is turned down for that, as a
 * later table shows, while `[0]` can be ordered without one.
 */
const inStore: Partial<Settlement> = { shipmentTypeSet: [0] };

// The answer to the submission alone doesn't decide the page. Two rows are refused alike, yet
// state 1 leads to the result page and state 0 to the list. A lost answer with state 2 counts as
// submitted.
test.each([
  ['refused', 1, 'SubmitOrderResult', () => ({ success: false, message: 'no' })],
  ['refused until it is approved', 0, 'OrderList', () => ({ success: false, message: 'no' })],
  ['submitted', 2, 'OrderList', () => ({ data: { mainOrderId: 'M1' } })],
  ['submitted without an answer', 2, 'OrderList', lost],
])('a walk-in order that is %s (state %i) leads to: %s', async (_, orderState, end, answer) => {
  const answers = { [SUBMIT]: answer, [QUOTATION]: { data: { orderState } } };
  const { asked, submit, routes, getState } = await open(answers, walkIn, inStore);
  await submit();
  await vi.waitFor(() => expect(routes.at(-1)).toBe(end));
  // Unlike an order for a known customer, this one is submitted by staff, once and under the code
  // that CREATE returned.
  expect(asked(SUBMIT)).toEqual([{ orderCode: 'O1', useVirtualAsset: 0 }]);
  expect(asked(CREATE)[0]).toMatchObject({ userPinType: 1, invoiceDTO: { invoiceType: 0 } });
  // What follows holds where the sale is over. The result page of a refused order is not such an
  // end.
  if (end !== 'OrderList') return;
  // Nobody goes back to the checkout, and the next customer finds nothing of this one.
  expect(routes).toEqual([getHomeRoute(), 'ProductCart', 'OrderList']);
  expect(getState().Common).toMatchObject({ currentCpin: null, isPublicPin: false });
});

it('submits the same order once more as long as nobody knows whether it is', async () => {
  let isDown = true;
  const answer = () => (isDown ? lost() : { data: { mainOrderId: 'M1' } });
  // Both the submission and the question about its state get lost, so the page learns nothing and
  // has to stay.
  const { asked, submit, routes } = await open({ [SUBMIT]: answer, [QUOTATION]: lost }, walkIn, inStore);
  await submit();
  expect(routes.at(-1)).toBe('OrderCheckout');
  isDown = false;
  await submit();
  await vi.waitFor(() => expect(routes.at(-1)).toBe('OrderList'));
  // One order and two submissions of the same 'O1': repeating the submission is right here, making
  // a new order would not be.
  expect([asked(CREATE).length, asked(SUBMIT).map(({ orderCode }) => orderCode)]).toEqual([1, ['O1', 'O1']]);
});

test.each([
  [1, QUOTATIONS],
  [2, MASTER_ORDERS],
])('the way back finds an order of state %i that nobody knows to be submitted', async (orderState, tab) => {
  // While this is true even the state of the order can't be read, so the first press on the way
  // back must leave the page where it is.
  let isDown = true;
  const answers = { [SUBMIT]: lost, [QUOTATION]: () => (isDown ? lost() : { data: { orderState } }) };
  const { submit, routes, getState } = await open(answers, walkIn, inStore);
  await submit();
  await press(screen.getByLabelText('返回'));
  await pause();
  expect(routes.at(-1)).toBe('OrderCheckout');
  isDown = false;
  await vi.waitFor(async () => {
    await press(screen.getByLabelText('返回'));
    expect(routes.at(-1)).toBe('OrderList');
  });
  // The list opens on the tab where the order can be found: state 1 among the quotations, state 2
  // among the master orders.
  expect(getState().OrderManage.orderTye).toBe(tab);
});

it('says that the cashier is opening, and leads to the order when it never comes', async () => {
  // An order with its full 100 still to pay, so that the submission goes on to the cashier.
  const toPay = { orderState: 1, payStatus: 0, orderAmount: 100, payAmount: 100 };
  const { routes } = await open(
    { 'app.order.pay.detail': { data: toPay } },
    { ...walkIn, userInfo: { pin: 'guide', userName: '林夏' }, shopInfo: { id: 5, name: '文新路店' } } as never,
    inStore,
  );
  // The promise never settles, like a cashier that neither opens nor fails.
  const doVexaPay = vi.fn(() => new Promise<never>(() => {}));
  Object.assign(NativeModules, { KivVexaPayModule: { doVexaPay } });
  Object.assign(Global, { isPosDevice: true, token: 'token' });
  // Only these three are faked. Promises still run by themselves, and `pass` moves the clock
  // inside `act` so that React takes in what the timers cause.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  fireEvent.click(screen.getByText('提交订单'));
  await vi.waitFor(() => expect(doVexaPay).toHaveBeenCalled());
  // Submit and back both have to answer with the same notice while the cashier is awaited, hence
  // two equal toasts below.
  for (const button of [screen.getByText('提交订单'), screen.getByLabelText('返回')]) {
    await pass(3000);
    fireEvent.click(button);
    await pass(200);
  }
  expect(toasts).toEqual(['收银台正在打开，请稍候', '收银台正在打开，请稍候']);
  expect(routes.at(-1)).toBe('OrderCheckout');
  // At least 21.4 seconds have now gone by: twice 3.2 in the loop and 15 here. The page has given
  // up on the cashier, and the way back leads to the order.
  await pass(15_000);
  fireEvent.click(screen.getByLabelText('返回'));
  await pass(200);
  vi.useRealTimers();
  expect(routes).toEqual([getHomeRoute(), 'ProductCart', 'OrderList']);
});

const withService = {
  id: '1',
  skuId: '11',
  name: '净化器',
  num: 1,
  serviceSkuList: [{ id: 's', skuId: 's', num: 1, serviceType: 1 }],
};
// The last column is the toast to expect. It is undefined for the unaccepted terms, where the page
// shows the terms themselves instead of a toast.
test.each<[string, Partial<CommonState>, Partial<Settlement>, string | undefined]>([
  ['without an address', walkIn, {}, '请先选择收货地址'],
  [
    'without the right',
    { userInfo: { pin: 'hq', accountType: AccountTypeEnum.headquarters } as never },
    {},
    '暂无提交权限，请联系店长',
  ],
  [
    'of a service whose terms nobody has accepted',
    {},
    { cartVO: { productInfos: [{ productType: 1, product: withService as never }] } },
    undefined,
  ],
])('no order is made %s', async (_, sale, settled, text) => {
  const terms = { data: { version: 'v1', agreementBody: '服务条款' } };
  const { asked, submit } = await open({ 'app.cart.settle.getValidAgreementInfo': terms }, sale, settled);
  await submit();
  expect(asked(CREATE)).toEqual([]);
  if (text) expect(toasts).toContain(text);
  else await screen.findByText('服务条款');
});

// The tax number in the answer stands for the registration. The contact is the name in the
// address, '安娜', and not the customer's nickname 'Anna'.
it('gives a company that is registered for value-added tax its special invoice', async () => {
  const { asked, submit } = await open({ 'app.invoice.getQualification': { data: { taxNo: '9133' } } });
  await press('发票');
  await press('专用发票');
  fireEvent.change(screen.getByLabelText('邮箱'), { target: { value: 'a@b.cn' } });
  await press('确认');
  await submit();
  expect(asked(CREATE)).toEqual([
    expect.objectContaining({
      invoiceDTO: expect.objectContaining({ invoiceType: 1, invoiceTitle: null, addedTaxContacts: '安娜' }),
    }),
  ]);
});

// It takes three presses: the first is refused, the second brings only the notice that the
// settlement has changed, the third orders. The counts in the middle show one order request
// against two settlements.
it('settles anew after a refusal, so that nobody orders for a sum that they have not seen', async () => {
  let isSoldOut = true;
  const answer = () => (isSoldOut ? { success: false, code: '1', message: 'sold out' } : { data: { orderCode: 'O1' } });
  const { asked, submit, routes } = await open({ [CREATE]: answer });
  await submit();
  isSoldOut = false;
  await submit();
  expect(toasts.at(-1)).toBe('结算信息已更新，请核对后再提交');
  expect([asked(CREATE).length, asked('app.cart.settle.getOrderCheck').length]).toEqual([1, 2]);
  await submit();
  expect(routes.at(-1)).toBe('CustomersFilInOrders');
});

test.each([
  ['取消', 0],
  ['确定', 1],
])(
  'in Hong Kong goods without a serial number leave the stock after a question: %s makes %i orders',
  async (answer, count) => {
    // The map is keyed by `skuId`, so 11 has to match the product of the default settlement, or
    // the question wouldn't concern any goods of this order.
    const skuBasicSpecialMap = { 11: { shipmentSelect: '0', serialized: '0' } };
    const { asked, submit } = await open({}, { shopInfo: {} }, { skuBasicSpecialMap, autoOutboundSwitch: true }, 'T4');
    await submit();
    await screen.findByText('自提商品将自动出库，确定提交订单？');
    expect(asked(CREATE)).toEqual([]);
    await press(answer);
    await pause();
    await pause();
    expect(asked(CREATE)).toHaveLength(count);
  },
);

it.each([
  ['nothing again for an order that is made', CODE, () => ({ success: false, message: 'busy' }), false],
  ['again as long as nobody knows whether it is made', CREATE, lost, true],
])('asks %s', async (_, failing, fail, isAsked) => {
  // The question comes up on the first press in both rows. Whether it returns on the second
  // depends on what failed: a missing code leaves a known order behind, a lost CREATE leaves the
  // matter open.
  const skuBasicSpecialMap = { 11: { shipmentSelect: '0', serialized: '0' } };
  let isDown = true;
  const answer = () => (isDown ? fail() : { data: { orderCode: 'O1', base64Image: 'x' } });
  const settled = { skuBasicSpecialMap, autoOutboundSwitch: true };
  const { asked, submit, routes } = await open({ [failing]: answer }, { shopInfo: {} }, settled, 'T4');
  await submit();
  await press('确定');
  // The host recovers only after the failure has been reported, so that the first attempt can't
  // succeed late.
  await vi.waitFor(() => expect(toasts).toHaveLength(1));
  isDown = false;
  await submit();
  expect(screen.queryByText('自提商品将自动出库，确定提交订单？') !== null).toBe(isAsked);
  if (isAsked) await press('确定');
  await vi.waitFor(() => expect(routes.at(-1)).toBe('CustomersFilInOrders'));
  // Asking again goes with a second CREATE request, not asking with the single one that had
  // succeeded.
  expect(asked(CREATE)).toHaveLength(isAsked ? 2 : 1);
});

/**
 * `callBack` is named although it is undefined, because `open` passes one by default and spreads
 * these props after it.
 */
const again: OrderCheckoutProps = { from: 'OrderDetailRepeat', callBack: undefined };
// After the answer come the page to which `backToWork` leads, the customer who should remain, and
// the number of goods still selected in the cart. With 1 left the order may not exist and the sale
// goes on; with 0 the goods have gone into it and the customer is forgotten.
it.each<[string, string, () => object, string, string | null, number?, OrderCheckoutProps?]>([
  ['was made, but has no code', CODE, () => ({ success: false, message: 'busy' }), getHomeRoute(), null],
  ['may have been made, and keeps the sale while its goods are in the cart', CREATE, lost, 'ProductCart', 'anna', 1],
  ['was made unseen, and ends its sale', CREATE, lost, 'ProductCart', null, 0],
  ['may have been made again', CREATE, lost, 'ProductCart', 'anna', 1, again],
])('leads staff who go back to an order that %s', async (_, failing, answer, page, pin, selectedCount, props) => {
  const answers = { [failing]: answer, 'app.cart.getCartInfo': { data: { selectedCount } } };
  const { submit, routes, getState } = await open(answers, {}, {}, 'F0', false, props);
  await submit();
  await press(screen.getByLabelText('返回'));
  expect(routes).toEqual([getHomeRoute(), 'ProductCart', 'OrderList']);
  expect(getState().OrderManage.orderTye).toBe(1);
  // The test announces the moves itself, before and after `backToWork`, since the sale is sorted
  // out after the order list is already open.
  const moved = () => EventEmitter.emit(eventNameList.moved, undefined);
  moved();
  backToWork();
  moved();
  await pause();
  expect([routes.at(-1), getState().Common.currentCpin]).toEqual([page, pin]);
});

it('says that the cart has changed once a colleague has ordered its goods, not that they are sold out', async () => {
  let left: object = { data: settlement };
  const { submit } = await open({
    'app.cart.settle.getOrderCheck': () => left,
    [CREATE]: { success: false, code: '5', message: 'changed meanwhile' },
  });
  // The answer is a function that reads `left` when called, so the first settlement succeeds and
  // later ones find the cart empty.
  left = { success: false, code: '80000101', message: 'nothing in the cart' };
  await submit();
  await submit();
  screen.getByText(/^购物车已变化/);
  expect(screen.queryByText(/缺货/)).toBeNull();
});

// The second column is a queue of answers to CREATE. Once it is empty, orders succeed, so the rows
// without a reply make their order at the first press.
it.each<[string, Array<() => object>, Partial<CommonState>?, number?]>([
  ['was submitted, though nobody has heard of it', [], walkIn, MASTER_ORDERS],
  ['was made', []],
  ['may have been made', [lost]],
  ['may have been made before another was refused', [lost, () => ({ success: false, message: 'busy' })]],
])('leads to an order that %s, when its goods are missed here', async (_, replies, sale, tab = QUOTATIONS) => {
  const soldOut = { success: false, code: '80000101', message: 'nothing in the cart' };
  let isDown = true;
  const answers = {
    [CODE]: { success: false, message: 'busy' },
    [SUBMIT]: lost,
    [QUOTATION]: () => (isDown ? lost() : { data: { orderState: 2 } }),
    'app.cart.settle.changeAddress': soldOut,
    // `shift` uses up one reply for each order request, and `??` falls back to success when none
    // is left. A lost reply throws before the fallback is reached.
    [CREATE]: () => replies.shift()?.() ?? { data: { orderCode: 'O1' } },
  };
  const { submit, routes, getState } = await open(answers, sale, sale && inStore);
  // Submits at least once, and again while replies remain. The row with a loss and a refusal
  // therefore presses twice, the others once.
  do await submit();
  while (replies.length);
  isDown = false;
  const push = vi.spyOn(Actions, 'push');
  await press(screen.getByText(/晴川里|请选择收货地址/));
  // The address list isn't rendered here. Its callback is taken from the props of the last push
  // and called as the list would call it, with an address that the host then answers with an empty
  // cart.
  const list = push.mock.lastCall?.[0].props as { changeCallBack: (address: object) => Promise<void> } | undefined;
  // The list has closed by then.
  Actions.pop();
  await act(async () => list?.changeCallBack({ ...home, addressId: '8' }));
  await vi.waitFor(() => expect(routes).toEqual([getHomeRoute(), 'ProductCart', 'OrderList']));
  expect(getState().OrderManage.orderTye).toBe(tab);
});

const contract = { salesScene: 'contractSales', smartContractInfo: { externalOrderCode: 'HT1' } } as const;
// `told` is what both the settlement and the order have to name. `toEqual` ignores undefined
// properties, so a franchise store passes without an external code.
it.each<[string, Partial<CommonState>, boolean, object]>([
  ['a franchise store', {}, true, { settleType: 10, externalOrderCode: undefined }],
  ['a contract', contract, false, { settleType: '12', externalOrderCode: 'HT1' }],
])('offers an order of %s the same as any other, under its own type', async (_, sale, isShopKeeper, told) => {
  const { asked, submit } = await open({}, sale, {}, 'F0', isShopKeeper);
  expect(['优惠券', '门店立减'].map((label) => screen.queryByText(label) !== null)).toEqual([true, true]);
  // Nobody changes the code of a contract.
  expect(screen.queryByRole('button', { name: /外部订单号/ }) === null).toBe(sale === contract);
  await submit();
  // The default `{}` turns a request that was never made into a failed comparison instead of a
  // crash while destructuring.
  for (const [{ settleType, externalOrderCode } = {}] of [asked('app.cart.settle.getOrderCheck'), asked(CREATE)])
    expect({ settleType, externalOrderCode }).toEqual(told);
});

it('opens nothing over a page that has come up while the order was submitted', async () => {
  let arrive = (_: object) => {};
  const answer = new Promise<object>((done) => {
    arrive = done;
  });
  const { submit, routes } = await open({ [SUBMIT]: () => answer }, walkIn, inStore);
  await submit();
  // Another page is opened while the submission is pending. The answer must not put the order list
  // on top of it.
  Actions.push({ routeName: 'MasterOrderDetail' as never });
  await act(async () => arrive({ data: { mainOrderId: 'M1' } }));
  await pause();
  expect(routes.at(-1)).toBe('MasterOrderDetail');
  Actions.pop();
  // Once the page is on top again, a further press finishes the sale that was held up.
  await vi.waitFor(async () => {
    await submit();
    expect(routes.at(-1)).toBe('OrderList');
  });
});

it('lets a franchise store sell like any other in all else', async () => {
  // The remark has a placeholder that is filled from `skuInfoMap`: the goods with `skuId` 11 have
  // the code 690, so '分期 {UPC}' becomes '分期 690', on the page and in the order.
  const activity = { activityCode: 'A', selected: true, ladderList: [{ id: 1, selected: true }] };
  const config = { items: [{ itemCode: 'invoiceRemark', itemValue: '分期 {UPC}' }] };
  const { asked, submit, unmount } = await open(
    { 'app.cart.settle.tppAct.submit': { data: { thirdPayDiscount: 5, placeOrderConfigs: [config] } } },
    {},
    {
      thirdPayDiscount: 5,
      thirdPayInfoVo: { availableActivityVoList: [activity], skuList: [{ skuId: '11' }] },
      skuInfoMap: { 11: { upcCode: '690' } },
    },
    'F0',
    true,
  );
  await screen.findByText('分期 690');
  await submit();
  expect(asked(CREATE)).toEqual([expect.objectContaining({ settleType: 10, remarks: '分期 690' })]);
  // The first page has to go before the second opens, or queries on the screen would find the
  // parts of both.
  unmount();
  await open({}, { businessType: 'publicSales' }, {}, 'F0', true);
  expect(screen.queryByText('对公转账')).not.toBeNull();
});

// The switch asks for confirmation before it counts. After that the order carries the transfer
// flag, no payment details are fetched, and the sale ends without its customer.
it('takes no money from a company that transfers it', async () => {
  const { asked, submit, getState } = await open({}, { businessType: 'publicSales' });
  await press(screen.getByRole('switch', { name: '对公转账' }));
  await press('确定');
  await submit();
  expect(asked(CREATE)).toEqual([expect.objectContaining({ settleType: 3, isCorporateTransfer: true })]);
  expect(asked('app.prePayOrder.detail')).toEqual([]);
  expect(getState().Common.currentCpin).toBeNull();
});

it('shows the goods of each seller with their own delivery', async () => {
  const days = [{ pieceType: 0, shipmentDate: '2026-12-26', shipmentWeek: '6', storeId: '9' }];
  const popAppliancesMap = {
    9: {
      shopId: '9',
      shopName: '木澄专营店',
      smallMediumVO: { smallMediumSkuVOList: [{ skuId: '12', shipmentSelect: 1 }] },
      selectedSettleCalendarVOs: days,
    },
  };
  // Gives the products `skuId` 11 and 12. The seller's map lists 12, the store's own goods list
  // 11, and that splits the two into groups.
  const productInfos = ['净化器', '滤芯'].map((name, place) => ({
    productType: 1,
    product: { id: `${place}`, skuId: `1${place + 1}`, name, num: 1, skuType: place },
  }));
  const own = {
    smallMediumVO: { smallMediumSkuVOList: [{ skuId: '11', shipmentSelect: 0 }] },
    smallMediumCalendarDesc: '隔天送达',
  };
  await open({}, {}, { cartVO: { productInfos }, shipmentTypeSet: [0, 1], popAppliancesMap, ...own }, 'T3');
  const order = [
    ...['到店自提', '隔天送达', '净化器'],
    ...['木澄专营店', '快递配送', '中小件 12月26日（周六）', '滤芯'],
  ];
  const text = document.body.textContent ?? '';
  // Each part has to start after the one before it, the first after -1. A part that is missing has
  // position -1 itself and fails as well.
  expect(order.map((part) => text.indexOf(part)).every((at, place, all) => at > (all[place - 1] ?? -1))).toBe(true);
});

it('clears the settlement when it opens, and for the next customer when it closes', async () => {
  const { asked, unmount, getState } = await open();
  unmount();
  await pause();
  expect(getState().orderCheck).toMatchObject({ orderCheck: null, checkAddress: null, remarks: '' });
  // The same request is expected twice, once for opening and once for closing, so that neither a
  // former settlement nor this one is left over.
  const cleared = { settleType: 0, userPin: 'anna' };
  expect(asked('app.cart.settle.clearOrder')).toEqual([cleared, cleared]);
});

it('tells of each benefit what is chosen', async () => {
  // The first coupon counts with its `currentUseDiscount` of 75.5, the second with its `discount`
  // of 80, and the one not selected with nothing. Together that is the 155.50 on the row.
  const coupon = { id: 'c', selected: true, discount: 80 };
  const tier = { id: 1, threshold: 5000, discount: 200, selected: true };
  const deal = { activityId: 'b', discountTypeCode: '2', taoGouDiscountType: 1, selected: true, tierList: [tier] };
  const availableCouponVOs = [{ ...coupon, currentUseDiscount: 75.5 }, coupon, { ...coupon, selected: false }];
  await open({}, {}, { availableCouponVOs, taoGouDiscountVo: { actInfoList: [deal] } });
  expect(screen.getByRole('button', { name: '优惠券 -¥155.50' })).toBeTruthy();
  expect(screen.getByRole('button', { name: '套购优惠 满 5000 元减 200 元' })).toBeTruthy();
});

it('leaves out what can no longer be had, and shows goods of a kind it knows', async () => {
  const gifts = [
    { skuId: 'g1', name: '保温杯', num: 1, type: 1 },
    { skuId: 'g2', name: '雨伞', num: 1 },
  ];
  // The set has 2 and 1 pieces of its two products, which makes 3 for each of 4 sets. Its `num`
  // counts the sets, not the pieces.
  const set = { id: '2', suitId: '2', name: '新居套餐', num: 4, landedprice: 99 };
  await open(
    {},
    {},
    {
      cartVO: {
        unusableProducts: [{ skuId: 'g2', type: 3 }],
        productInfos: [
          { productType: 5, product: { id: '0', skuId: '0', name: 'unknown', num: 1 } },
          { productType: 1, product: { id: '1', skuId: '11', name: '净化器', num: 1, giftList: gifts } },
          {
            productType: 2,
            suit: { ...set, productSets: [2, 1].map((num) => ({ id: `${num}`, skuId: `${num}`, num })) },
          },
        ],
      },
    },
  );
  expect(screen.getByText('附件')).toBeTruthy();
  expect(screen.getByText('3 件/套 × 4 套')).toBeTruthy();
  expect(screen.getByText('¥99')).toBeTruthy();
  expect(screen.queryByText('unknown')).toBeNull();
  // Only the question what to do without it still names it.
  expect((await screen.findByText('雨伞')).closest('[aria-modal]')).toBeTruthy();
});

it('names the gifts of a promotion once for each kind, and no mark for builders on its goods', async () => {
  const goods = (name: string) => ({ productType: 1, product: { id: name, skuId: name, name, num: 1, wxjqsp: 1 } });
  const gift = (skuId: string) => ({ skuId, name: skuId, num: 1 });
  const manSuit = {
    productInfoVOList: [goods('滤芯')],
    manGifts: [gift('保温杯'), gift('雨伞')],
    mustGiftList: [gift('帆布袋')],
  };
  const productInfos = [{ productType: 3, manSuit }, goods('净化器')];
  await open({}, {}, { cartVO: { productInfos } });
  // Three gifts come from two lists, and each list gets one heading. Both products carry `wxjqsp`,
  // but the mark appears once, for the one outside the promotion.
  expect([screen.getAllByText('赠品').length, screen.getAllByText('工程机').length]).toEqual([2, 1]);
  expect(['保温杯', '雨伞', '帆布袋'].map((name) => screen.queryAllByText(name).length)).toEqual([1, 1, 1]);
});

/**
 * Lies in province 8, like the location of the cart, while `home` lies in province 1. The list is
 * worth offering only when this address is in the book.
 */
const elsewhere = { ...home, addressId: '9', provinceId: 8, addressDefault: false };
it.each([
  ['a new address', [home], true, 'AddCustomerAddress'],
  ['those that there are', [home, elsewhere], false, 'AddressList'],
  ['nothing without the right', [home], false, undefined],
])('offers %s when the goods leave the region of the cart', async (_, addressList, addAddressPermission, page) => {
  const book = { data: { addressList, addAddressPermission } };
  const productCartLocation = { productCartLocationId: '8-2-3-4' };
  const { routes } = await open({ 'app.cart.address.queryAddress': book }, {}, {}, 'F0', false, {
    productCartLocation,
  });
  await pause();
  const prompt = { name: /^去(新建|选择)$/ };
  if (page) await press(await screen.findByRole('button', prompt));
  else expect(screen.queryByRole('button', prompt)).toBeNull();
  expect(routes.at(-1)).toBe(page ?? 'OrderCheckout');
});

it("opens a walk-in customer's address again that the settlement hasn't heard of", async () => {
  await open({ 'app.cart.settle.changeAddress': lost }, walkIn);
  const push = vi.spyOn(Actions, 'push');
  // Looks up the last push whenever it is called, so the same helper serves the first opening and
  // the second.
  const form = () =>
    push.mock.lastCall?.[0].props as { changeCallBack: (address: object) => Promise<void> } | undefined;
  await press('请选择收货地址');
  Actions.pop();
  // The host's answer to this change gets lost, so the settlement never learns of the address.
  // Opening the form again must still bring back what was typed.
  await act(async () => form()?.changeCallBack(home));
  await vi.waitFor(async () => {
    await press('请选择收货地址');
    expect(form()).toMatchObject({ editAddress: home });
  });
});

it('offers the list of addresses as soon as there is one, also one that was added here', async () => {
  const { routes, getState } = await open({
    'app.cart.address.queryAddress': { data: { addAddressPermission: true } },
  });
  await press('请选择收货地址');
  expect(routes.at(-1)).toBe('AddCustomerAddress');
  // Sets the address as if it had been added on the page. The book in the store stays empty, yet
  // the next press has to lead to the list.
  act(() => void dispatch({ type: 'orderCheck/setDestination', address: home as never }));
  expect(getState().orderCheck.userAddressList).toEqual([]);
  await vi.waitFor(async () => {
    await press(screen.getByText(/晴川里/));
    expect(routes.at(-1)).toBe('AddressList');
  });
});
