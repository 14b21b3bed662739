/*
 * Plays a payment on the phone cashier from the request to the answer its callback gets, with the
 * web view, the host, the gateway's answers and the clock replaced. `show` dispatches the payment
 * and renders the screen; the tests then speak as the web page through the captured props, or
 * change what the order answers. The payer is answered only when the screen has closed, so the
 * tests unmount and let time pass before they look at the callback.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { KivToast } from '#/components/dialog/KivToast';
import type { HostWebViewProps } from '#/components/webView/HostWebView';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import PhoneCashier from './PhoneCashier';

/**
 * Mock factories run before the module's own constants exist, so the object they write to has to
 * be hoisted with them.
 */
const { platform } = vi.hoisted(() => ({ platform: { props: {} as Partial<HostWebViewProps> } }));
vi.mock('#/components/webView/HostWebView', () => ({
  HostWebView(props: HostWebViewProps) {
    // The latest props are kept, so that a test can call `onMessage` as the page would and read
    // the address in `source`.
    platform.props = props;
    return null;
  },
}));
// Only the focus hook is replaced, since no navigator surrounds the screen here.
vi.mock('@react-navigation/native', async (load) => ({ ...(await load<object>()), useIsFocused: () => true }));

const payInfo = {
  cashierName: '林夏',
  userOrderPin: 'zhao',
  shopId: 1001,
  orderNo: '31',
  orderAmount: 1200,
  payAmount: 1000,
  orderType: 'XSDD' as const,
  orderTypeCode: 1,
};
const waiting = { data: { orderState: 1, payStatus: 0 } };
const paid = { data: { orderState: 7, payStatus: 2 } };

let app: App;
let open: readonly string[];
let said: string[];
/**
 * A function, so that a test can change the answer between two polls or let it fail.
 */
let order: () => object | Promise<object>;
let jump: object;
const callback = vi.fn();

/**
 * Even with 0 milliseconds this lets waiting promises settle and React render their results.
 */
const tick = (milliseconds = 0) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const say = (message: object, url = `${location.origin}/gateway/pages/quorla-m/cashier`) =>
  act(async () => platform.props.onMessage?.({ nativeEvent: { data: JSON.stringify(message), url } } as never));
const claim = (status: number, url?: string) => say({ functionId: 'payResult', params: { status } }, url);

/** A payment is asked for twice, as by two taps, and its screen opens. */
async function show() {
  const pay = () => app.dispatch({ type: 'Pay/toPay', payload: { payInfo }, callback });
  // Neither dispatch waits for the other, which is what makes them overlap.
  await Promise.all([pay(), pay()]);
  const view = render(
    <>
      <PhoneCashier />
      <OverlayHost />
    </>,
  );
  await tick();
  return view;
}

// Its first use would take longer than the payments here.
beforeAll(() => import('../payEffects'));

beforeEach(() => {
  vi.useFakeTimers();
  said = [];
  order = () => waiting;
  jump = { code: 0, data: { url: '/gateway/pages/loginJump', token: 'JUMP' } };
  platform.props = {};
  callback.mockClear();
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void said.push(text));
  for (const channel of ['info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  app = freshApp({
    host: { KivVexaLoginModule: { initSDK: async () => ({ code: 0 }), requestJumpToken: async () => jump } },
    answers: { 'app.order.pay.detail': () => order() },
  });
  // Set before any payment is asked for: the payer is answered only if this token still equals the
  // login stored with the payment.
  Global.token = 'token';
  open = playRouter('OrderList');
  return () => void vi.useRealTimers();
});

it('opens once, and takes the word of the order, not of the page', async () => {
  const { unmount } = await show();
  expect(open).toEqual(['OrderList', 'Pay']);
  expect(platform.props.source?.uri).toMatch(/\?wjmpkey=JUMP&to=.*quorla-m%2Fcashier$/);

  // A claim from a foreign address must not even cause a question about the order.
  await claim(0, 'https://evil.test/');
  expect(app.calls).toEqual([]);
  await claim(0);
  await tick();
  screen.getByText('正在确认收款…');
  // The answer may be lost.
  order = () => Promise.reject(new Error('lost'));
  // The failed question must leave the screen open, and the poll must go on to ask again.
  await tick(2000);
  expect(open).toContain('Pay');
  order = () => paid;
  await tick(2000);
  expect(open).toEqual(['OrderList']);
  expect(said).toEqual(['支付成功']);

  // The router has already dropped the page, but the payer is answered only on unmount.
  unmount();
  await tick();
  expect(callback.mock.calls).toEqual([[expect.objectContaining({ code: 0 })]]);
  expect(app.getState().Pay.callback).toBeNull();
});

it.each([
  ['the page cancels', () => claim(1)],
  ['staff go back', async () => Actions.pop()],
])('tells the payer once that nothing is paid when %s', async (_, end) => {
  const { unmount } = await show();
  await end();
  unmount();
  await tick();
  expect(callback.mock.calls).toEqual([[expect.objectContaining({ code: 1 })]]);
});

it('tells the payer, too, when another payment was taken above', async () => {
  const { unmount } = await show();
  const above = vi.fn();
  Actions.push({ routeName: 'OrderList' });
  // This replaces the first payment in the model, so the lower screen has to answer from the copy
  // it took when it opened.
  void app.dispatch({ type: 'Pay/toPay', payload: { payInfo: { ...payInfo, orderNo: '32' } }, callback: above });
  await tick();
  const second = render(<PhoneCashier />);
  Actions.pop();
  second.unmount();
  await tick();
  expect([above.mock.calls.length, callback.mock.calls.length]).toEqual([1, 0]);
  Actions.pop();
  Actions.pop();
  unmount();
  await tick();
  expect([above.mock.calls.length, callback.mock.calls.length]).toEqual([1, 1]);
});

it('tells nobody once staff have signed out', async () => {
  const { unmount } = await show();
  // The token no longer matches the stored login, so the callback is dropped from the model
  // instead of being run.
  Global.token = '';
  unmount();
  await tick();
  expect(callback).not.toHaveBeenCalled();
  expect(app.getState().Pay.callback).toBeNull();
});

it('asks to sign in again when the login opens no page', async () => {
  jump = { code: -1300 };
  await show();
  expect(platform.props.source).toBeUndefined();
  screen.getByText('重新登录');
  vi.useRealTimers();
  await press('退出支付');
  expect(open).toEqual(['OrderList']);
});
