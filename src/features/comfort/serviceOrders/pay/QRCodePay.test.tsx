/*
 * Plays the QR payment page against a made-up server and router, with a clock that moves when
 * `pass` is called. `open` renders the page and hands back the routes, the order and a counter of
 * status requests. A test changes `order.payStatus`, lets seconds pass, and looks at which routes
 * are left or how often the status was asked for.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import QRCodePay from './QRCodePay';

const STATE = 'app.xhOrder.phs.pay.detail';
const [PENDING, PAID, FAILED] = [0, 2, 3];
const Stack = createNativeStackNavigator();

/** Passes the time second by second; calls that are signed take real time. */
async function pass(seconds: number): Promise<void> {
  // One second at a time, so that an answer is worked through before the next timer is due; one
  // jump over all seconds would fire the timers without these pauses.
  for (let left = seconds; left > 0; left -= 1)
    await act(async () => {
      await vi.advanceTimersByTimeAsync(1000);
      // These turns are real: `setImmediate` isn't among the faked functions in `open`, and faking
      // it would leave this loop hanging.
      for (let turns = 0; turns < 20; turns += 1) await new Promise((done) => setImmediate(done));
    });
}

async function open(code: () => object = () => ({ data: { orCodeUrl: 'x' } })) {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
  const routes = playRouter('OrderList', 'ServiceGoodsPay', 'QRCodePay');
  // One object that the status answer returns by reference, so setting `payStatus` on it changes
  // what the next request finds.
  const order = { payStatus: PENDING, payStatusDes: '支付失败' };
  const app = freshApp({
    host: { KivNativeUtil: { createQRCodeImage: async () => 'data:,' } },
    answers: { 'app.xhOrder.phs.pay': () => code(), [STATE]: () => ({ data: order }) },
  });
  const asked = () => app.calls.filter(({ functionId }) => functionId === STATE).length;
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="QRCodePay">{() => <QRCodePay orderNum="1" payCode="100" />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await pass(1);
  return { routes, order, asked };
}
const press = async (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }));
  await pass(1);
};

test('a payment leads on, and takes away the pages on which it could be taken again', async () => {
  const { routes, order } = await open();
  await pass(4);
  // Still on the page after the first second in `open` and four more, because the order is
  // pending.
  expect(routes.at(-1)).toBe('QRCodePay');
  order.payStatus = PAID;
  await pass(3);
  expect(routes).toEqual(['OrderList', 'OrderPaySuccessView']);
});

test.each([
  ['who has paid meanwhile', PAID, ['OrderList', 'OrderPaySuccessView']],
  ["who hasn't", PENDING, ['OrderList', 'ServiceGoodsPay']],
])('staff give up waiting for a customer %s', async (_, payStatus, left) => {
  const { routes, order, asked } = await open();
  await press('返回');
  // The question is open from here. The same count five seconds later proves that the polling
  // stands still, even in the case where the order has been paid.
  const before = asked();
  order.payStatus = payStatus;
  await pass(5);
  expect([asked(), routes.length]).toEqual([before, 3]);
  // Leaving asks for the status once more, which is what tells the two cases apart.
  await press('取消');
  expect(routes).toEqual(left);
});

test('a refused payment is told once; waiting on begins with another code', async () => {
  const said = vi.spyOn(KivToast, 'showString').mockReturnValue();
  // One answer per request for a code: the first code, a renewal that fails, then the code that
  // the reload brings.
  const answers = [{ data: { orCodeUrl: 'x' } }, { success: false }, { data: { orCodeUrl: 'y' } }];
  const { routes, order, asked } = await open(() => answers.shift() ?? {});
  order.payStatus = FAILED;
  await pass(8);
  // After eight seconds there is one toast and one status request: the refusal ended the polling.
  expect([said.mock.calls.map(([text]) => text), asked()]).toEqual([['支付状态：支付失败'], 1]);
  await press('返回');
  order.payStatus = PENDING;
  await press('确定');
  // The old code is taken away, though there is no other yet.
  expect(screen.queryByRole('img', { name: '扫码支付' })).toBeNull();
  await press('重新加载');
  screen.getByRole('img', { name: '扫码支付' });
  order.payStatus = PAID;
  await pass(3);
  expect(routes.at(-1)).toBe('OrderPaySuccessView');
});
