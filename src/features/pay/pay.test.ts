/*
 * Runs the store's Pay actions against a fake server and a fake native cashier, and checks what
 * the caller hears, what the user is told and whether the cashier opens. terminal() prepares a
 * logged-in terminal, and playRouter() supplies a stack of page names without drawing anything.
 * Many tests hold an answer back or change the page, the login or the clock before it arrives,
 * because a late answer must neither take money nor reach somebody who has left. The cashier's
 * results used here are 0 for paid, 1 for cancelled, 2 for an expired login and 4 for failed.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { payPageOf } from './commonPay';
import { orderNumberJson, payInfoFaults } from './payInfoRules';
import type { OrderToPay, PayInfo } from './payRecords';

/**
 * Complete as it stands: payInfoFaults() finds nothing wrong with it, although discountAmount is
 * missing. The tables below change one field at a time.
 */
const payInfo: PayInfo = {
  cashierName: '林夏',
  userOrderPin: 'zhao',
  shopId: 1001,
  orderNo: '31',
  orderAmount: 1200,
  payAmount: 1000,
  orderType: 'XSDD',
  orderTypeCode: 1,
};

/**
 * The sums fit together: 1200 less the discount of 200 leaves 1000 to pay, and the offer's 100
 * brings that down to 900.
 */
const order: OrderToPay = {
  orderState: 1,
  payStatus: 0,
  orderAmount: 1200,
  payAmount: 1000,
  discountAmount: 200,
  actualPayment: 900,
  activityDiscountAmount: 100,
};

/** What the user is told. */
let said: string[];
beforeEach(() => {
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  playRouter('OrderList');
});

type Cashier = (record: Record<string, unknown>) => object | Promise<object>;

/** A terminal whose cashier answers as told. Notes which orders went on to their receipt. */
function terminal(cashier: Cashier, toPay: object = { data: order }) {
  const printed: unknown[] = [];
  // The async wrapper turns a plain answer into a promise, as a native call gives one. Payments,
  // swipes and refunds share it, so a test's cashier sees the calls of all three.
  const pay = async (record: Record<string, unknown>) => cashier(record);
  const app = freshApp({
    host: { KivVexaPayModule: { doVexaPay: pay, startScanCodePay: pay, openVexaPayRefund: pay } },
    answers: {
      'app.store.getDetail': { data: { id: 1001, name: '滨江店' } },
      'app.order.pay.detail': toPay,
      'app.order.isAllowPrint': ({ orderId }: { orderId: string }) => {
        printed.push(orderId);
        return { data: 1 };
      },
    },
  });
  Global.isPosDevice = true;
  // The token, the tenant's id and the a2 value set here turn up again in the record that the
  // cashier gets.
  Global.token = 'token';
  Global.identityInfo.tenantRelations = { techTenantId: '10001' };
  app.dispatch({ type: 'Common/setUserInfo', userInfo: { userName: '林夏', shopId: 1001 } });
  app.dispatch({ type: 'login/updateState', payload: { loginInfo: { pin: 'lin', a2: 'ticket' } } });
  return { ...app, printed };
}

// An amount of 0 makes two faults, one for the field and one for the number of required fields. A
// discount may be missing but mustn't be a text, and an account type may be empty but not unknown.
test.each<[string, object | null, string[]]>([
  ['complete', {}, []],
  ['none', null, ['支付信息为空！！！']],
  ['without an amount', { payAmount: 0 }, ['支付信息payAmount参数为空，或者为数字0', '参数数量少于必须数量']],
  ['of a type by number', { orderType: 1 }, ['支付信息orderType参数不合法，合法值：XSDD,RCDJ,FHDJ,YCDJ']],
  ['with a discount as text', { discountAmount: '0' }, ['支付信息discountAmount:0参数类型错误']],
  ['with an empty account type', { accountBizType: '' }, []],
  ['with a wrong one', { accountBizType: 'X' }, ['参数accountBizType值不合法，合法值：C,P']],
])('a pay record: %s', (_, change, faults) => {
  // An empty change is truthy and leaves the complete record; null stops at the && and is passed
  // on as no record at all.
  expect(payInfoFaults(change && ({ ...payInfo, ...change } as PayInfo))).toEqual(faults);
});

// No page means that the customer doesn't choose a way here. The bank goes before union pay, and a
// confirmedPayWay of 0 counts as chosen although it is falsy. Tenant T4 gets no page even with a
// bank's way confirmed.
test.each<[string, Partial<OrderToPay>, boolean, string, string | undefined]>([
  ['a phone', {}, false, 'F0', 'VexaPayCenter'],
  ['a terminal', {}, true, 'F0', undefined],
  ['a terminal with union pay', { supportUnionPay: true }, true, 'F0', 'VexaPayCenter'],
  ['a bank', { supportBankPay: true, supportUnionPay: true }, true, 'F0', 'CCBPayCenter'],
  ["a bank's app, chosen before", { supportBankPay: true, confirmedPayWay: 0 }, false, 'F0', 'CCBLifePay'],
  ['Hong Kong', { supportBankPay: true, confirmedPayWay: 0 }, false, 'T4', undefined],
])('where the customer pays: %s', (_, offers, isPosDevice, currTenant, page) => {
  Object.assign(Global, { isPosDevice, identityInfo: { ...Global.identityInfo, currTenant } });
  expect(payPageOf({ ...order, ...offers })).toBe(page);
});

it('gives the cashier all it needs', async () => {
  const cashier = vi.fn<Cashier>(() => ({ code: 1 }));
  const { dispatch } = terminal(cashier);
  // The record isn't passed on as it is: cashierPin is dropped, shopId becomes text, and the
  // missing discount is sent as 0.
  await dispatch({ type: 'Pay/toPay', payload: { payInfo: { ...payInfo, cashierPin: 'x', accountBizType: 'C' } } });
  expect(cashier.mock.lastCall?.[0]).toEqual({
    cashierName: '林夏',
    userOrderPin: 'zhao',
    shopId: '1001',
    orderNo: '31',
    orderType: 'XSDD',
    orderAmount: 1200,
    payAmount: 1000,
    discountAmount: 0,
    orderTypeCode: 1,
    tenantId: '10001',
    accountBizType: 'C',
    cashierA2: 'ticket',
    appId: '1597',
    cashierToken: 'token',
    shopName: '滨江店',
    deviceType: 'PDA',
    orderNoJson: orderNumberJson(payInfo),
    extra: '',
    showSuccessPage: 'SHOW_SUCCESS_PAGE',
  });
  // The order number travels as URI-encoded JSON, in which userOrderPin is called pin.
  expect(decodeURI(orderNumberJson(payInfo))).toBe('{"shopId":"1001","orderNo":"31","orderType":"XSDD","pin":"zhao"}');
});

/**
 * A call that breaks off leaves open whether money was taken, so the user is told to check the
 * order first.
 */
const broken = () => Promise.reject(new Error('gone'));

/** What the caller hears, what is said, and whether the receipt and the login are at stake. */
test.each<[string, Cashier, Partial<PayInfo>, unknown[], string[], boolean, string]>([
  ['paid', () => ({ code: 0 }), {}, [undefined], [], true, 'token'],
  ['paid without receipt', () => ({ code: 0 }), { noPinToQuery: true }, [0], [], false, 'token'],
  ['a deposit paid', () => ({ code: 0 }), { orderType: 'RCDJ' }, [0], [], false, 'token'],
  ['cancelled', () => ({ code: 1, msg: '已取消' }), {}, [1], [], false, 'token'],
  ['login expired', () => ({ code: 2 }), {}, [], [], false, ''],
  ['failed', () => ({ code: 4, msg: '余额不足' }), {}, [4], ['余额不足'], false, 'token'],
  ['broken', broken, {}, [-1], ['支付异常，请先确认订单状态'], false, 'token'],
])('the cashier ends: %s', async (_, cashier, change, heard, texts, isPrinted, token) => {
  const { dispatch, getState, printed } = terminal(cashier);
  const callback = vi.fn();
  await dispatch({ type: 'Pay/toPay', payload: { payInfo: { ...payInfo, ...change } }, callback });
  // [undefined] is one call without a result, while [] is no call at all, as after an expired
  // login.
  expect(callback.mock.calls.map(([result]) => result?.code)).toEqual(heard);
  expect(said).toEqual(texts);
  // Among these rows, just the plain paid order goes on to its receipt. The stored callback is
  // null after each ending, so a later payment can't answer an earlier caller.
  expect([printed.length > 0, Global.token, getState().Pay.callback]).toEqual([isPrinted, token, null]);
});

const paid: Cashier = () => ({ code: 0 });
// After the title come the answer about the order, the cashier, the callback that is heard and how
// often the cashier opens. An order that is paid or costs nothing ends well without the cashier. A
// cancelled one fails although its amount is 0, so the state has to count before the amount, and
// an amount of null isn't taken for 0.
test.each<[string, object, Cashier, 'end' | 'fail', number]>([
  ['waits for its money', { data: order }, paid, 'end', 1],
  ['is furniture', { data: { ...order, orderState: 2 } }, paid, 'end', 1],
  ['has been paid since', { data: { ...order, orderState: 7, payStatus: 2 } }, paid, 'end', 0],
  ['costs nothing', { data: { ...order, payAmount: 0 } }, paid, 'end', 0],
  ['was cancelled', { data: { ...order, orderState: -100, payAmount: 0 } }, paid, 'fail', 0],
  ['has no readable amount', { data: { ...order, payAmount: null } }, paid, 'fail', 0],
  [
    'comes as text',
    { data: { ...order, orderState: '1', payStatus: '0', payAmount: '1000', discountAmount: null } },
    paid,
    'end',
    1,
  ],
  ['costs nothing, as text', { data: { ...order, orderState: '1', payAmount: '0' } }, paid, 'end', 0],
  ['was paid, as text', { data: { ...order, orderState: '7', payStatus: '2' } }, paid, 'end', 0],
  ['is not found', { success: false, message: '订单不存在' }, paid, 'fail', 0],
  ['meets a broken cashier', { data: order }, broken, 'fail', 1],
])('an order that %s', async (_, toPay, answer, end, opened) => {
  const cashier = vi.fn(answer);
  const { dispatch } = terminal(cashier, toPay);
  const heard: string[] = [];
  await dispatch({
    type: 'Pay/commonPay',
    payload: { orderType: 1, orderNum: '31', pin: 'zhao' },
    callback: () => void heard.push('end'),
    failedCallBack: () => void heard.push('fail'),
  });
  // Exactly one of the two callbacks runs, and it runs once.
  expect([heard, cashier.mock.calls.length]).toEqual([[end], opened]);
  // Whoever is turned away is told why.
  expect(said.length).toBe(opened && end === 'end' ? 0 : 1);
});

// The other sums have a fallback: without an actualPayment the 1000 of payAmount is used, and a
// discount of '-' becomes 0. payAmount has none, so no page opens without it.
test.each<[string, object, string, object?]>([
  [
    'an amount as text, and no discount',
    { payAmount: '1000', actualPayment: null, activityDiscountAmount: '-' },
    'VexaPayCenter',
    { payAmount: 1000, actualPayment: 1000, activityDiscountAmount: 0 },
  ],
  ["the bank's way as text", { confirmedPayWay: '0' }, 'CCBLifePay', { payAmount: 1000 }],
  ['no readable amount', { payAmount: null }, 'OrderList'],
])('a phone offers ways to pay for an order with %s', async (_, change, page, payInfo) => {
  const { dispatch } = freshApp({ answers: { 'app.order.pay.detail': { data: { ...order, ...change } } } });
  const push = vi.spyOn(Actions, 'push');
  const routes = playRouter('OrderList');
  await dispatch({ type: 'Pay/commonPay', payload: { orderType: 1, orderNum: '31', pin: 'zhao' } });
  expect(routes.at(-1)).toBe(page);
  // With no payInfo expected, the empty list demands that nothing was pushed.
  expect(push.mock.calls).toMatchObject(payInfo ? [[{ props: { payInfo } }]] : []);
});

it.each([
  [true, 0],
  ['1', 0],
  ['0', 1],
  ['false', 1],
])('asks what an order costs whose zero price is %j', async (zeroPriceFlag, asked) => {
  const { dispatch, calls } = freshApp({ answers: { 'app.order.pay.detail': { data: order } } });
  // The cast lets texts through that the type forbids. '0' and 'false' are truthy as strings, so
  // the flag has to be read by its meaning.
  const payload = { orderType: 1, orderNum: '31', pin: 'zhao', zeroPriceFlag: zeroPriceFlag as boolean };
  await dispatch({ type: 'Pay/commonPay', payload });
  // Either the order is asked about and nothing is said, or nothing is asked and the user hears
  // one text.
  expect([calls.length, said.length]).toEqual([asked, 1 - asked]);
});

it('opens one cashier for two taps, and answers each payment to its own caller', async () => {
  // Only Date is faked, so setSystemTime() moves the clock while timers go on in real time.
  vi.useFakeTimers({ toFake: ['Date'] });
  const answers: ((result: object) => void)[] = [];
  const { dispatch } = terminal(() => new Promise((resolve) => answers.push(resolve)));
  const heard: string[] = [];
  const pay = (name: string) =>
    dispatch({
      type: 'Pay/commonPay',
      payload: { orderType: 1, orderNum: name, pin: 'zhao' },
      callback: () => void heard.push(name),
    });
  void pay('first');
  void pay('first, tapped again');
  await vi.waitFor(() => expect(answers.length).toBe(1));
  await pay('first, tapped while the cashier opens');
  // The cashier still counts as opening 14 seconds later, so this tap is held off too.
  vi.setSystemTime(Date.now() + 14_000);
  await pay('first, by whoever still sees no cashier');
  // The three further taps open no second cashier, and together they lead to a single text.
  expect([answers.length, said]).toEqual([1, ['收银台正在打开，请稍候']]);
  // Its answer gets lost for now.
  vi.setSystemTime(Date.now() + 1000);
  // Now 15 seconds have passed, and another payment may open a cashier although the first one is
  // still unanswered.
  void pay('second');
  await vi.waitFor(() => expect(answers.length).toBe(2));
  vi.setSystemTime(Date.now() + 15_000);
  const refund = dispatch({
    type: 'Pay/doVexaPayRefund',
    payload: { shopGuidePin: 'lin', tenantId: '10001', orderNo: '30' },
  });
  await vi.waitFor(() => expect(answers.length).toBe(3));
  answers[2]?.({ code: 0 });
  await refund;
  // The refund was answered while two payments are still open. Its result must not be taken for
  // one of theirs.
  expect(heard).toEqual([]);
  // This late answer belongs to the first payment, though two more cashiers have been opened
  // since. It has to reach that caller and nobody else.
  answers[0]?.({ code: 1 });
  await vi.waitFor(() => expect(heard).toEqual(['first']));
  answers[1]?.({ code: 0 });
  await vi.waitFor(() => expect(heard).toEqual(['first', 'second']));
});

it.each([
  ['is paid', { orderState: 7, payStatus: 2 }, 1, '订单已支付'],
  ['still waits', {}, 2, undefined],
])('asks about the order first when its cashier never answered: it %s', async (_, change, opened, text) => {
  // The timers are faked here as well, because the time limit itself has to run out.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  const answers: ((result: object) => void)[] = [];
  const cashier = vi.fn(() => new Promise<object>((resolve) => answers.push(resolve)));
  const toPay = { data: order };
  // Passed as a function that reads toPay at each call, so the change made below reaches the
  // second question.
  const { dispatch } = terminal(cashier, () => toPay);
  const swipe = { shopGuidePin: 'lin', tenantId: '10001', orderNo: '31', orderType: 'XSDD', userOrderPin: 'zhao' };
  const pay = () => dispatch({ type: 'Pay/startScanCodePay', payload: { ...swipe, payType: 1 } });
  const isOver = vi.fn();
  void pay().then(isOver);
  await vi.waitFor(() => expect(cashier).toHaveBeenCalled());
  // After 15 seconds without an answer the action comes to its end by itself.
  await vi.advanceTimersByTimeAsync(15_000);
  // Nothing that waits for the payment stays locked.
  expect(isOver).toHaveBeenCalled();
  toPay.data = { ...order, ...change };
  void pay();
  // An order paid meanwhile gets a text and no second cashier. One that still waits opens the
  // cashier again.
  await vi.waitFor(() => expect([cashier.mock.calls.length, said[0]]).toEqual([opened, text]));
  // Settles the cashier calls that are still open, so that none of them outlives the test.
  for (const answer of answers) answer({ code: 1 });
  await vi.advanceTimersByTimeAsync(0);
});

/** Staff close what a notice has opened above the payment. */
async function goBack(): Promise<void> {
  Actions.pop();
  // The mounted navigator in payPages.test.tsx sends this event on a change of state; here it is
  // sent by hand. It comes after the pop, so that whoever listens finds the new page on top.
  EventEmitter.emit(eventNameList.moved, undefined);
  await Promise.resolve();
}

it('takes no money for an order that was left, and goes on once staff are back', async () => {
  const cashier = vi.fn<Cashier>(() => ({ code: 0 }));
  const { dispatch } = terminal(cashier, () => {
    // Another page covers the payment while the order is being asked about, so the answer arrives
    // too late to open the cashier.
    Actions.push({ routeName: 'Setting' });
    return { data: order };
  });
  const callback = vi.fn();
  await dispatch({ type: 'Pay/commonPay', payload: { orderType: 1, orderNum: '31', pin: 'zhao' }, callback });
  expect([cashier.mock.calls, callback.mock.calls]).toEqual([[], []]);
  await goBack();
  await goBack();
  // The inner [] is one call without arguments: the caller learns that it is over, though the
  // cashier was never opened.
  expect([cashier.mock.calls, callback.mock.calls]).toEqual([[], [[]]]);
});

it.each([0, 4])('answers %i only to staff who are back on the page of the payment', async (code) => {
  const { dispatch, getState, printed } = terminal(() => {
    // The page is pushed before the cashier's answer is handed over, so both results find the
    // payment covered.
    Actions.push({ routeName: 'Setting' });
    return { code };
  });
  const callback = vi.fn();
  await dispatch({ type: 'Pay/toPay', payload: { payInfo }, callback });
  // The store has let go of the callback already, while the caller is still waiting. The receipt
  // is held back as well.
  expect([getState().Pay.callback, printed, callback.mock.calls]).toEqual([null, [], []]);
  await goBack();
  await vi.waitFor(() => expect(callback).toHaveBeenCalledOnce());
  expect(printed).toEqual(code ? [] : ['31']);
});

it.each(['startScanCodePay', 'doVexaPayRefund'] as const)('%s opens no cashier above another page', async (name) => {
  const cashier = vi.fn<Cashier>(() => ({ code: 0 }));
  const { dispatch } = terminal(cashier);
  const payload = { shopGuidePin: 'lin', tenantId: '10001', orderNo: '30' };
  const outcome = dispatch({ type: `Pay/${name}`, payload });
  // Pushed without awaiting the action first, so the page changes while the action is still
  // preparing the cashier.
  Actions.push({ routeName: 'Setting' });
  await outcome;
  expect(cashier).not.toHaveBeenCalled();
});

it('asks the next login for no money', async () => {
  const cashier = vi.fn<Cashier>(() => ({ code: 0 }));
  const { dispatch } = terminal(cashier, () => {
    // Somebody else has logged in by the time the answer comes. The order belongs to the last
    // login, so neither the cashier opens nor the callback runs.
    Global.token = 'next';
    return { data: order };
  });
  const callback = vi.fn();
  await dispatch({ type: 'Pay/commonPay', payload: { orderType: 1, orderNum: '31', pin: 'zhao' }, callback });
  expect([cashier.mock.calls, callback.mock.calls]).toEqual([[], []]);
});

// A 2 normally empties the token, but this one speaks of the last login, so 'next' has to stay. A
// 0 asks for no receipt here, and the caller isn't answered either way.
it.each([0, 2])('leaves the next login alone when the cashier of the last one answers %i', async (code) => {
  const { dispatch, printed } = terminal(() => {
    Global.token = 'next';
    return { code };
  });
  const callback = vi.fn();
  await dispatch({ type: 'Pay/toPay', payload: { payInfo }, callback });
  expect([Global.token, printed, callback.mock.calls]).toEqual(['next', [], []]);
});

// With tenant T4 a phone goes on to the mini-app. A terminal opens neither that nor its own
// cashier; it reports the failure and shows one text.
it.each([
  ['a phone', false, ['OrderList', 'CommonMiniApp'], []],
  ['a terminal', true, ['OrderList'], ['failed']],
])('pays in a mini-app in Hong Kong: %s', async (_, isPosDevice, pages, heard) => {
  const cashier = vi.fn<Cashier>();
  const { dispatch } = terminal(cashier);
  Global.isPosDevice = isPosDevice;
  Global.identityInfo.currTenant = 'T4';
  const routes = playRouter('OrderList');
  const failures: string[] = [];
  const payload = { orderType: 1, orderNum: '31', pin: 'zhao' };
  await dispatch({ type: 'Pay/commonPay', payload, failedCallBack: () => void failures.push('failed') });
  expect([routes, failures, cashier.mock.calls]).toEqual([pages, heard, []]);
  expect(said.length).toBe(heard.length);
});

// Both actions below read the same answer. The number is how often queryPayStatus calls back, and
// the list is what vexaCashierQueryPayStatus reports. A failed payment is silent in the first and
// passes its reason on in the second; an unknown one is silent in both. Numbers that come as text
// count like numbers.
test.each<[string, object, number, string[]]>([
  ['waits', { data: { orderState: 1, payStatus: 0 } }, 0, []],
  ['waits, as text', { data: { orderState: '1', payStatus: '0' } }, 0, []],
  ['waits, for furniture', { data: { orderState: 2, payStatus: 0 } }, 0, []],
  ['is paid', { data: { orderState: 7, payStatus: 1 } }, 1, ['paid']],
  ['is paid, as text', { data: { orderState: '7', payStatus: '1' } }, 1, ['paid']],
  ['failed', { data: { orderState: 1, payStatus: 2, failedReason: '余额不足' } }, 0, ['余额不足']],
  ['is unknown', { success: false }, 0, []],
])('an order whose payment %s', async (_, answer, ends, union) => {
  const { dispatch } = freshApp({ answers: { 'app.order.state': answer } });
  const callback = vi.fn();
  await dispatch({ type: 'Pay/queryPayStatus', payload: { orderId: '31' }, callback });
  expect(callback).toHaveBeenCalledTimes(ends);
  const heard: unknown[] = [];
  await dispatch({
    type: 'Pay/vexaCashierQueryPayStatus',
    payload: { orderId: '31', sceneType: 1 },
    successCallback: () => heard.push('paid'),
    failCallback: (reason) => heard.push(reason),
  });
  // Both callbacks write to one list, so this also shows that they don't both run for the same
  // answer.
  expect(heard).toEqual(union);
});
