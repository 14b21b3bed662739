/*
 * Plays the cashier's list against canned answers: scanning a code, opening an order, paying, and
 * loading the list again. The first tests call the functions of cashierOrders directly over a
 * played router and look at the last page pushed. The last one mounts the real list in a
 * navigator, because its reload arrives as new route params. Answers depend on the order states
 * asked for and on the shared orderState, which a test sets before it pays.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, setActions } from '#/shell/Actions';
import CashierOrderList from './CashierOrderList';
import { masterToPay, type OrderKind, openOrder, toScanPage } from './cashierOrders';

const LIST = 'app.ordering.order.queryOrderForPage';
const DETAIL = 'app.ordering.order.queryOrderDetail';
const PAY = 'app.order.pay.detail';
const row = (orderId: string, orderState: number) => ({ orderId, orderState, payable: true, userPin: 'anna' });

const STATE = 'app.order.state';

let app: App;
/** Of the order that was to be paid; nothing when the line is down. */
let orderState: number | undefined;
/**
 * Emptied in place before each test, since the spy below and the expectations share this one
 * array.
 */
const toasts: string[] = [];
/** Another one than the number that was asked for has no order. */
const found: Record<string, object> = { 7: { orderId: '7', pin: 'anna' } };

// The list answers by the first state asked for: 1 brings order 11, which waits for money, and
// anything else brings order 12 in state 8. Opening a payment is refused in every test.
beforeEach(() => {
  toasts.length = 0;
  app = freshApp({
    answers: {
      [LIST]: ({ orderStateList }: { orderStateList: number[] }) => ({
        data: { totalPage: 1, orderList: orderStateList[0] === 1 ? [row('11', 1)] : [row('12', 8)] },
      }),
      [DETAIL]: ({ orderId }: { orderId: string }) => ({ data: found[orderId] }),
      [PAY]: { success: false, message: '订单已取消' },
      // Reads orderState at the time of the call, so a test can change it after this setup.
      [STATE]: () => (orderState === undefined ? { success: false } : { data: { orderState } }),
    },
  });
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const NOT_FOUND = '未找到订单，请重新扫码';
// A text as the second column is the route that must be on top at the end; an object holds the
// props of the detail page that must have been pushed. Number 8 is looked up but has no order, so
// it ends like an unreadable code.
test.each<[string, string | object, string | undefined, OrderKind?]>([
  ['null', 'CashierOrderList', NOT_FOUND],
  ['8', 'CashierOrderList', NOT_FOUND],
  ['7', { masterOrderId: '7', userPin: 'anna', queryScene: 1, from: 'CashierOrderList' }, undefined],
  ['{"orderType":"XSDD","orderNo":"9","pin":"ben"}', { masterOrderId: '9', userPin: 'ben' }, undefined],
  ['{"orderType":"RCDJ","orderNo":"9"}', { depositNum: '9', from: 'CashierOrderList' }, undefined],
  // A number alone is one of the kind on show.
  ['7', { depositNum: '7', from: 'CashierOrderList' }, undefined, 'dailyDepositOrder'],
])('a camera that has read %s closes first', async (data, end, toast, kind: OrderKind = 'goodsOrder') => {
  const routes = playRouter('home', 'CashierOrderList');
  const push = vi.spyOn(Actions, 'push');
  toScanPage(kind);
  // The scan page is opened through a dispatched action, so it may not be there when toScanPage
  // returns.
  await vi.waitFor(() => expect(routes.at(-1)).toBe('ScanPage'));
  // Calling the callback that was handed to the scan page stands for the camera reading a code.
  const scanner = push.mock.lastCall?.[0].props as { scanCallback: (result: object) => void };
  scanner.scanCallback({ data });
  if (toast) await vi.waitFor(() => expect(toasts).toEqual([toast]));
  if (typeof end === 'string') expect(routes.at(-1)).toBe(end);
  else
    await vi.waitFor(() =>
      expect(push.mock.lastCall?.[0]).toMatchObject({
        routeName: 'depositNum' in end ? 'DepositDepositDetails' : 'MasterOrderDetail',
        props: end,
      }),
    );
  // The list is brought back to the top before a detail is pushed, so going back from the detail
  // can't end at the camera.
  expect(routes).not.toContain('ScanPage');
});

test.each([
  [1, 'MasterOrderDetail'],
  [205, 'ExtendeWarrantyOrderDetail'],
])('an order of type %i opens on a page that leads back to the cashier', (orderType, routeName) => {
  playRouter('home', 'CashierOrderList');
  const push = vi.spyOn(Actions, 'push');
  // The row names its customer, so the detail is asked for with scene 1 and not with the one that
  // searches the store.
  openOrder({ ...row('11', 1), orderType });
  expect(push.mock.lastCall?.[0]).toMatchObject({ routeName, props: { queryScene: 1, from: 'CashierOrderList' } });
});

const Stack = createNativeStackNavigator();

// The last column counts reloads. State 1 still waits for money, so the list stays; an undefined
// state makes the query fail, and masterToPay passes reload for that case too.
test.each([
  ['still waits for its money', 1, 0],
  ['has changed', 7, 1],
  ['nobody can look up', undefined, 1],
])('after a payment, an order that %s (%s) loads the list %i times', async (_, state, loads) => {
  orderState = state;
  playRouter('home', 'CashierOrderList');
  const reload = vi.fn();
  masterToPay(row('11', 1), reload);
  await vi.waitFor(() => expect(app.calls.at(-1)?.functionId).toBe(STATE));
  // Gives a reload time to happen; without it the case that expects none would pass too early.
  await pause();
  expect(reload).toHaveBeenCalledTimes(loads);
});

test('an order that a colleague has cancelled loads again, and so does the tab on show after a payment', async () => {
  setActions(router);
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'home' }, { name: 'CashierOrderList' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="home">{() => null}</Stack.Screen>
        <Stack.Screen name="CashierOrderList">
          {({ route }) => <CashierOrderList {...(route.params as object)} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The states of each list query so far, in order, so its length counts the loads.
  const asked = () =>
    app.calls.filter(({ functionId }) => functionId === LIST).map(({ params }) => params.orderStateList);
  await screen.findByText('11');
  // No longer state 1, so after the refused payment the state query leads to a second load of the
  // same tab.
  orderState = -100;
  await press('去支付');
  await vi.waitFor(() => expect(asked()).toEqual([[1], [1]]));
  expect(toasts).toEqual(['订单已取消']);

  await press('已支付');
  await screen.findByText('已收款');
  expect(screen.queryByText('去支付')).toBeNull();
  expect(asked().at(-1)).toEqual([7, 8, 9, 18, 33, 34]);
  // The list had no needReloadId before, so 1 is a new value. The fourth query must repeat the
  // states of the third: the paid tab stays chosen.
  await act(async () => Actions.popToWithRefresh('CashierOrderList', { needReloadId: 1, orderType: 'XSDD' }));
  await vi.waitFor(() => expect(asked()).toHaveLength(4));
  expect(asked()[3]).toEqual(asked()[2]);

  // Leaves a search behind, so that the choice below has something to clear.
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: '12' } });
  await press('商品订单');
  // Choosing the kind already on show still raises the visit count, and with it the key. The list
  // is therefore mounted anew, back on the first tab with an empty search.
  await press(screen.getByRole('menuitem', { name: '商品订单' }));
  await screen.findByText('11');
  expect(app.calls.at(-1)?.params).toMatchObject({ orderStateList: [1], searchKeyWord: null });
  expect((screen.getByRole('searchbox') as HTMLInputElement).value).toBe('');
});
