/*
 * Mounts the payment pages in a real stack navigator over a fake app, and drives them by pressing
 * texts, going back and feeding in scanned codes. Four server calls answer through variables that
 * are reset before each test to an order that waits for its money; a test assigns others before or
 * between its steps. Timers are faked, so polling and time limits move on through pass(). The
 * outcome is read from the route stack, the collected toasts, the number of callback calls and the
 * requests that the app has recorded.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { pressBack as pressBackKey } from '#/../web/backKey';
import { emit } from '#/../web/host/events';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { OverlayHost } from '#/kit/Portal';
import { getCurrentRouteName, setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import type { PayPageInfo } from '../payRecords';
import CCBAggregatedPay from './CCBAggregatedPay';
import CCBLifePay from './CCBLifePay';
import CCBPayCenter from './CCBPayCenter';
import { buildPosCashierPayTip } from './payTip';
import { isQualificationCodeValid } from './qualificationCode';
import ToCashierPay from './ToCashierPay';
import VexaPayCenter from './VexaPayCenter';
import VexaUnionPayWait from './VexaUnionPayWait';

/**
 * Amounts are in fen: 12345 is shown as ¥123.45, and 12000 together with the discount of 345 makes
 * the same sum.
 */
const payInfo: PayPageInfo = {
  orderNo: 'A1',
  payAmount: 12345,
  actualPayment: 12000,
  activityDiscountAmount: 345,
  shopId: 1001,
  orderType: 'XSDD',
  userOrderPin: 'zhao',
};

/**
 * A function rather than a value, so that a test can hand out a promise that it settles later, or
 * a rejected one for an answer that got lost.
 */
type Answer = () => object | Promise<object>;
const waiting = { data: { orderState: 1, payStatus: 0 } };
const paid = { data: { orderState: 7, payStatus: 1 } };

let app: App;
/**
 * The handlers in openWith() look these four up at each call, so a new function changes the next
 * answer even when the pages are already open.
 */
let toPay: Answer;
let confirm: Answer;
let state: Answer;
let prePay: Answer;
let callback: ReturnType<typeof vi.fn<() => void>>;
let said: string[];
/** What the page on top was opened with. */
let scanner: { scanCallback?: (result: { data: string }) => void; onConfirm?: (code: string) => void };

// Its first use would take longer than the payments here.
beforeAll(() => import('../payEffects'));

beforeEach(() => {
  // setImmediate has to stay real: settle() awaits it, and would hang if it were faked.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  toPay = () => ({ data: { orderState: 1, payStatus: 0 } });
  confirm = () => ({});
  state = () => waiting;
  prePay = () => ({ data: { orderNum: 'A1', paymentQrCode: 'AAAA' } });
  callback = vi.fn();
  said = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  setActions(router);
});

/**
 * CashierOrderList draws nothing, because toCashier() in usePayMenu just looks for its name in the
 * stack.
 */
const pages = {
  CashierOrderList: () => null,
  VexaPayCenter,
  VexaUnionPayWait,
  CCBPayCenter,
  CCBLifePay,
  CCBAggregatedPay,
  ToCashierPay,
};
const Stack = createNativeStackNavigator();
/**
 * Draws nothing and keeps the params it was pushed with, so that a test can call scanCallback or
 * onConfirm in place of a camera.
 */
const Scanner = ({ route }: { route: { params?: object } }) => {
  scanner = route.params ?? {};
  return null;
};

/** Code that loads and calls that are signed take real time. */
const settle = async () => {
  // Twenty turns are a fixed allowance, not a check that everything has finished.
  for (let turns = 0; turns < 20; turns += 1) await new Promise((done) => setImmediate(done));
};

/** Passes the time second by second, so that what is due is drawn before the next one. */
async function pass(time: number): Promise<void> {
  // Zero is included, so pass(0) still makes one round that lets pending work settle. pass(2500)
  // advances by 1000, 1000 and 500; pass(4000) makes four full rounds and one of 0.
  for (let left = time; left >= 0; left -= 1000)
    await act(async () => {
      await vi.advanceTimersByTimeAsync(Math.min(left, 1000));
      await settle();
    });
}

async function open(...names: (keyof typeof pages)[]) {
  return openWith({}, names);
}
/**
 * The names are stacked above OrderList in the given order, the last one on top. The change
 * overrides fields of payInfo, and host supplies native modules by name.
 */
async function openWith(change: Partial<PayPageInfo>, names: (keyof typeof pages)[], host = {}) {
  app = freshApp({
    host,
    answers: {
      'app.order.pay.detail': () => toPay(),
      'app.tpp.pay.confirm': () => confirm(),
      'app.order.state': () => state(),
      'app.prePayOrder.detail': () => prePay(),
    },
  });
  // The pages share one callback, so its count tells how often the payment as a whole has ended,
  // whichever page ended it.
  const params = { payInfo: { ...payInfo, ...change }, callback };
  render(
    <NavigationContainer
      ref={navigation}
      onStateChange={() => EventEmitter.emit(eventNameList.moved, undefined)}
      initialState={{ routes: [{ name: 'OrderList' }, ...names.map((name) => ({ name, params }))] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="OrderList">{() => null}</Stack.Screen>
        <Stack.Screen name="ScanPageV2" component={Scanner} />
        <Stack.Screen name="QualificationScanPage" component={Scanner} />
        {Object.entries(pages).map(([name, Page]) => {
          // The pages differ in their props, so the type is loosened here to spread the route's
          // params into each of them.
          const Content = Page as ComponentType<object>;
          return (
            <Stack.Screen key={name} name={name}>
              {({ route }) => <Content {...route.params} />}
            </Stack.Screen>
          );
        })}
      </Stack.Navigator>
      <OverlayHost />
    </NavigationContainer>,
  );
  await pass(0);
}

const press = async (text: string) => {
  // A text can occur more than once. The last match is taken, and OverlayHost is mounted after the
  // navigator, so a dialog's button comes after those of the pages.
  fireEvent.click(screen.getAllByText(text).at(-1) as HTMLElement);
  await pass(200);
};
const pressBack = async () => {
  act(pressBackKey);
  await pass(0);
};
const scan = async (data: string) => {
  act(() => scanner.scanCallback?.({ data }));
  await pass(0);
};
/**
 * Counts what has been sent, whether or not it has been answered.
 */
const queries = () => app.calls.filter(({ functionId }) => functionId === 'app.order.state').length;
const ways = () =>
  app.calls.filter(({ functionId }) => functionId === 'app.tpp.pay.confirm').map((call) => call.params);
const top = () => getCurrentRouteName().at(-1);

// Each row holds the title, the answer to the open queries, the texts said, the page on top at the
// end and the number of callback calls.
test.each<[string, object, string[], string, number]>([
  ['is paid', paid, ['支付成功'], 'OrderList', 1],
  ['fails', { data: { payStatus: 2, failedReason: '余额不足' } }, ['余额不足'], 'VexaPayCenter', 0],
  ['fails without a reason', { data: { payStatus: 2 } }, ['支付失败，请重试'], 'VexaPayCenter', 0],
])('a union payment that %s ends the wait once', async (_, answer, texts, page, ends) => {
  const late: ((answer: object) => void)[] = [];
  // Collects the resolvers instead of answering, so that several queries are open at once.
  state = () => new Promise((resolve) => void late.push(resolve));
  await open('VexaPayCenter', 'VexaUnionPayWait');
  // The state is asked for every 2000 ms, and an unanswered query doesn't hold up the next one:
  // 6000 ms make three.
  await pass(6000);
  expect(queries()).toBe(3);
  // The customer has answered, and all questions hear of it at once.
  await act(async () => late.forEach((tell) => void tell(answer)));
  // Ten more seconds would bring five more queries if the polling went on. The count has to stay
  // at 3 after a failure as well as after success.
  await pass(10_000);
  expect([said, top(), callback.mock.calls.length, queries()]).toEqual([texts, page, ends, 3]);
});

it('asks after five minutes whether to wait on, and closes with whoever leaves', async () => {
  // A failed query is no news: it neither ends the wait nor shows its message.
  state = () => ({ success: false, message: '系统繁忙' });
  await open('VexaPayCenter', 'VexaUnionPayWait');
  await pass(300_000);
  const asked = queries();
  // Polling rests while the question is open, so these 20 seconds add no query.
  await pass(20_000);
  expect([queries(), said]).toEqual([asked, []]);
  await press('继续等待');
  await pass(300_000);
  // If the first five minutes brought 150 queries, the total must exceed 297, so the second five
  // minutes must bring at least 148. The 3 leaves room at the edges.
  expect(queries()).toBeGreaterThan(2 * asked - 3);
  // This leaves the wait, not the payment: the ways to pay are on top again, and the callback
  // isn't called.
  await press('退出支付');
  expect([top(), callback.mock.calls.length]).toEqual(['VexaPayCenter', 0]);
});

it('waits on behind the question whether to leave, which goes with its page', async () => {
  await open('VexaPayCenter', 'VexaUnionPayWait');
  await pressBack();
  await press('取消');
  // With the 200 ms in press(), 4200 ms have gone by since the page opened, which makes two
  // queries. Had the question stopped the polling, there would be fewer.
  await pass(4000);
  expect([top(), queries()]).toEqual(['VexaUnionPayWait', 2]);
  await pressBack();
  state = () => paid;
  await pass(2000);
  expect([top(), screen.queryByRole('dialog')]).toEqual(['OrderList', null]);
  expect(callback).toHaveBeenCalledOnce();
});

const refused = { success: false, message: '付款码无效，请重新扫描' };
// After the title come the answer about the order, the answer to the confirmation, the page on
// top, the texts, the callback calls, and whether a confirmation was sent. The order is looked at
// first, so the last three rows send none. An order that is over ends the payment; one that can't
// be judged leaves the user at the ways to pay.
test.each<[string, Answer, Answer, string, string[], number, number]>([
  ['is taken', () => waiting, () => ({}), 'VexaUnionPayWait', [], 0, 1],
  ['is no payment code', () => waiting, () => refused, 'VexaPayCenter', [refused.message], 0, 1],
  [
    'comes after the money',
    () => ({ data: { orderState: 7, payStatus: 2 } }),
    () => ({}),
    'OrderList',
    ['订单已支付'],
    1,
    0,
  ],
  [
    'is for a cancelled order',
    () => ({ data: { orderState: -100 } }),
    () => ({}),
    'OrderList',
    ['订单已变化，无法支付'],
    1,
    0,
  ],
  ['nobody can judge', () => ({ success: false, message: '繁忙' }), () => ({}), 'VexaPayCenter', ['繁忙'], 0, 0],
])('a scanned code that %s', async (_, isToPay, isTaken, page, texts, ends, confirmed) => {
  toPay = isToPay;
  confirm = isTaken;
  await open('VexaPayCenter');
  await press('银联支付');
  // An empty code is passed over without a toast or a request, and the code after it is still
  // taken.
  await scan('');
  await scan('6201');
  expect([top(), said, callback.mock.calls.length]).toEqual([page, texts, ends]);
  expect(ways()).toEqual(confirmed ? [{ orderId: 'A1', authCode: '6201' }] : []);
  expect(getCurrentRouteName()).not.toContain('ScanPageV2');
});

it('charges a phone once, though the answer was lost and another code shows by now', async () => {
  // A rejected call doesn't tell whether the server took the code, so 6201 may have been charged.
  const lost = () => Promise.reject(new Error('lost'));
  confirm = lost;
  state = lost;
  await open('VexaPayCenter');
  await press('银联支付');
  await scan('6201');
  expect(top()).toBe('VexaPayCenter');
  // The order can be read again, while confirming would still fail. Reaching the wait with 6201 as
  // the one code sent shows that 6202 was held back.
  state = () => waiting;
  await pass(2000);
  await press('银联支付');
  await scan('6202');
  expect([top(), ways()]).toEqual(['VexaUnionPayWait', [{ orderId: 'A1', authCode: '6201' }]]);
});

// One step back closes the scanner, and the menu below still opens the wait once the code is
// taken. Two steps leave the payment, so the late answer must open nothing.
test.each([
  [1, ['OrderList', 'VexaPayCenter', 'VexaUnionPayWait']],
  [2, ['OrderList']],
])('a code that is taken after %i steps back', async (steps, stack) => {
  let answer = (_: object) => {};
  confirm = () => new Promise((resolve) => (answer = resolve));
  await open('VexaPayCenter');
  await press('银联支付');
  await scan('6201');
  // A second code has to wait for the first.
  await scan('6202');
  await act(async () => router.pop());
  if (steps > 1) await pressBack();
  await act(async () => answer({}));
  await pass(0);
  expect(getCurrentRouteName()).toEqual(stack);
  expect(ways()).toHaveLength(1);
});

it('waits for a customer whose code was taken while a notice led to another page', async () => {
  let answer = (_: object) => {};
  confirm = () => new Promise((resolve) => (answer = resolve));
  await open('VexaPayCenter');
  await press('银联支付');
  await scan('6201');
  // The menu stays mounted below but is no longer on top. usePayMenu holds the outcome back until
  // a payment page is on top again, so the wait doesn't open above the notice.
  await act(async () => router.push({ routeName: 'OrderList' }));
  await act(async () => answer({}));
  await pass(0);
  expect(top()).toBe('OrderList');
  await act(async () => router.pop());
  await pass(0);
  expect(getCurrentRouteName()).toEqual(['OrderList', 'VexaPayCenter', 'VexaUnionPayWait']);
});

it('takes the code that entitles the customer first', async () => {
  await openWith({ vexaPayLimitQualification: true }, ['VexaPayCenter']);
  await press('银联支付');
  expect(top()).toBe('VexaPayCenter');
  await press('去扫描');
  expect(top()).toBe('QualificationScanPage');
  // This code closes its own scanner and opens the one for the payment code. Both codes then go
  // out in a single confirmation.
  act(() => scanner.onConfirm?.('Q7'));
  await pass(0);
  expect(getCurrentRouteName()).toEqual(['OrderList', 'VexaPayCenter', 'ScanPageV2']);
  await scan('6201');
  expect(ways()).toEqual([{ orderId: 'A1', authCode: '6201', qualificationCode: 'Q7' }]);
});

it('scans both codes with the scan page of a terminal', async () => {
  const opened: unknown[] = [];
  const host = {
    openScanPage: async ({ tipText }: { tipText: string }) => void opened.push(tipText),
    closeScanPage: () => void opened.push('closed'),
    restartScan: () => void opened.push('again'),
    // Declines the first code and agrees to a later one, since a restart has been noted by then.
    showScanPageDialog: (_: object, cancel: () => void, confirmCode: () => void) =>
      opened.includes('again') ? confirmCode() : cancel(),
  };
  await openWith({ vexaPayLimitQualification: true }, ['VexaPayCenter'], { KivNativeUtil: host });
  Global.isPosDevice = true;
  const read = async (data: string) => {
    // On a terminal, codes arrive as events from the host and not through a page in the stack.
    act(() => emit('onReceiveScanMessage', { type: 'scanData', result: { data } }));
    await pass(0);
  };
  await press('银联支付');
  await press('去扫描');
  await read('Q7');
  await read('资格');
  await read('Q7');
  expect(said).toEqual(['不支持表情和特殊字符，请修改']);
  // Lets the pause in scanOnTerminal() run out, after which the scan for the payment code opens.
  await pass(800);
  await read('6201');
  // The first 'again' follows the declined Q7, the second the Chinese text, which gets a toast and
  // no dialog.
  expect(opened).toEqual(['请扫描顾客的资格码', 'again', 'again', 'closed', '请扫描顾客的付款码', 'closed']);
  expect(ways()).toMatchObject([{ qualificationCode: 'Q7' }]);
  expect(getCurrentRouteName()).toEqual(['OrderList', 'VexaPayCenter', 'VexaUnionPayWait']);
});

it("keeps to the bank's way once it is confirmed, and ends when the order has moved on", async () => {
  await open('CCBPayCenter');
  await press('建行生活 App');
  await press('取消');
  expect(ways()).toEqual([]);
  await press('建行聚合支付');
  await press('确定');
  expect([top(), ways()]).toEqual(['CCBAggregatedPay', [{ orderId: 'A1', payType: 4 }]]);
  // The order has moved to another state and the answer has no payStatus. The next query closes
  // the pages without a toast and tells the caller once.
  state = () => ({ data: { orderState: 3 } });
  await pass(2000);
  expect([top(), said]).toEqual(['OrderList', []]);
  expect(callback).toHaveBeenCalledOnce();
});

test.each(['CCBAggregatedPay', 'CCBLifePay'] as const)('%s asks nothing after it was left early', async (page) => {
  let answer = (_: object) => {};
  prePay = () => new Promise((resolve) => (answer = resolve));
  await open('CCBPayCenter', page);
  await pass(500);
  // Back from a bank's page leaves the whole payment, CCBPayCenter included, and calls the
  // callback.
  await pressBack();
  // The bank's code arrives after its page has gone and must not start the polling.
  await act(async () => answer({ data: { paymentQrCode: 'AAAA' } }));
  await pass(10_000);
  expect([getCurrentRouteName(), queries(), callback.mock.calls.length]).toEqual([['OrderList'], 0, 1]);
});

it('stays without asking when the customer is given no more time', async () => {
  await open('CCBLifePay');
  await pass(302_000);
  const asked = queries();
  await press('取消');
  await pass(10_000);
  expect([queries(), top()]).toEqual([asked, 'CCBLifePay']);
});

it("offers the bank's code again when it couldn't be had", async () => {
  prePay = () => ({ success: false, message: '银行繁忙' });
  await open('CCBAggregatedPay');
  // Without a code the customer can't pay, so the order isn't asked about in these ten seconds.
  // Polling begins once the code has been loaded.
  await pass(10_000);
  expect([said, queries()]).toEqual([['银行繁忙'], 0]);
  prePay = () => ({ data: { paymentQrCode: 'AAAA' } });
  await press('重新加载');
  await pass(2000);
  expect(queries()).toBe(1);
});

/** Never gets a code drawn. */
const slowHost = { KivNativeUtil: { createQRCodeImage: () => new Promise(() => {}) } };

it("returns from the cashier's code to the ways to pay, before the code is drawn too", async () => {
  await openWith({}, ['VexaPayCenter'], slowHost);
  await press('去收银台支付');
  expect(top()).toBe('ToCashierPay');
  // The first step back closes the cashier's code alone; the second ends the payment and tells the
  // caller.
  await pressBack();
  expect([top(), callback.mock.calls.length]).toEqual(['VexaPayCenter', 0]);
  await pressBack();
  expect([top(), callback.mock.calls.length]).toEqual(['OrderList', 1]);
});

it("offers the cashier's code again when the host doesn't draw it", async () => {
  const createQRCodeImage = vi.fn(() => new Promise(() => {}));
  await openWith({}, ['VexaPayCenter', 'ToCashierPay'], { KivNativeUtil: { createQRCodeImage } });
  // getAllByText() throws when nothing matches, so the press below also proves that the offer is
  // there after 8000 ms.
  await pass(8000);
  await press('重新加载');
  expect(createQRCodeImage).toHaveBeenCalledTimes(2);
});

it("takes the money of an offer's order where the store's cashier sits", async () => {
  const doVexaPay = vi.fn(async () => ({ code: 1 }));
  // The dialog shows the 12345 fen of payInfo, while the cashier is given the 500 of this fresh
  // answer: the sum to take isn't carried over from the page.
  toPay = () => ({ data: { orderState: 1, payStatus: 0, orderAmount: 500, payAmount: 500, supportBankPay: true } });
  // With CashierOrderList in the stack and isPosDevice set, toCashier() goes straight to the
  // cashier instead of showing a code.
  await openWith({}, ['CashierOrderList', 'CCBPayCenter'], { KivVexaPayModule: { doVexaPay } });
  Global.isPosDevice = true;
  const staff = { userInfo: { userName: '林夏' }, shopInfo: { id: 1001, name: '滨江店' } };
  app.dispatch({ type: 'Common/updateState', payload: staff });
  await press('去收银台支付');
  expect(doVexaPay).not.toHaveBeenCalled();
  expect(screen.getByText(/没有三方支付优惠，将收取 ¥123.45/)).toBeTruthy();
  await press('确认');
  expect(doVexaPay).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ orderNo: 'A1', payAmount: 500 }));
  expect([getCurrentRouteName(), callback.mock.calls.length]).toEqual([['OrderList', 'CashierOrderList'], 1]);
});

it('ends when the money has arrived at the cashier, and asks for no more', async () => {
  await openWith({}, ['VexaPayCenter'], slowHost);
  await press('去收银台支付');
  // The money arrives while the cashier's code covers the menu. Going back gives the menu the
  // focus again, which makes usePayMenu look at the order once more.
  toPay = () => ({ data: { orderState: 7, payStatus: 2 } });
  await pressBack();
  expect([top(), said, callback.mock.calls.length]).toEqual(['OrderList', ['订单已支付'], 1]);
});

// An undefined code falls back to the default '' and fails like the empty one. Chinese characters
// and emoji are caught by separate checks.
test.each([
  ['AB12-34', true],
  ['', false],
  [undefined, false],
  ['资格12', false],
  ['12😀', false],
])('the qualification code %s', (code, isValid) => expect(isQualificationCodeValid(code)).toBe(isValid));

test('the tip of a terminal names the sums and the order', () => {
  expect(buildPosCashierPayTip(payInfo)).toBe('¥123.45\n顾客实付：¥120.00\n三方支付优惠：¥3.45\n订单编号：A1');
  expect(buildPosCashierPayTip({}).split('\n').at(-1)).toBe('订单编号：');
});
