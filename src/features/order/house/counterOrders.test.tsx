/*
 * Tests orders at the cashier's from the answer of the server to the page that follows. The house
 * order page runs on a real navigation stack, and the search runs on a played router whose route
 * names can be compared. The variables below are shared and set anew before each test; the answer
 * of the order query is built from one of them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import * as customerAuth from '#/features/customer/openCustomerAuth';
import { Actions, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { MasterOrderDetail } from '../orderRecords';
import OrderSearchView from '../search/OrderSearchView';
import HouseOrderDetailView from './HouseOrderDetailView';

let order: Partial<MasterOrderDetail>;
let app: ReturnType<typeof freshApp>;
let toasts: string[];

beforeEach(() => {
  // The order query is answered by a function, so it reads the variable when the request comes and
  // a test can still set it after this setup. The spread stands last, so a test's fields win over
  // the defaults.
  app = freshApp({
    answers: {
      'app.ordering.order.queryOrderDetail': () => ({ data: { orderId: '0042', pin: 'c', realPayFee: 5, ...order } }),
      'app.order.pay.detail': { data: { payStatus: 2 } },
    },
  });
  Global.identityInfo.currTenant = 'F0';
  // Emptied so that no field of an earlier test leaks into the next answer.
  order = {};
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const Stack = createNativeStackNavigator();
const List = () => null;
const House = () => <HouseOrderDetailView masterOrderId="0042" queryScene={2} from="CashierOrderList" />;
function openHouse(): void {
  setActions(router);
  // The last route is on top, so the house page opens with the cashier's list below it to go back
  // to.
  const routes = [{ name: 'CashierOrderList' }, { name: 'HouseOrderDetailView' }];
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="CashierOrderList" component={List} />
        <Stack.Screen name="HouseOrderDetailView" component={House} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

// The third value is the text expected on the pay button; undefined means that there must be no
// button.
test.each<[string, Partial<MasterOrderDetail>, string | undefined]>([
  ['furniture', { orderState: 2 }, '去支付'],
  ['furniture that is being cancelled', { orderState: 2, orderCancelState: 1 }, undefined],
  ['what only third parties may take money for', { orderState: 1, thirdPayable: true }, '去支付'],
  ['what is held back', { orderState: 1, payable: true, thirdPartyPayLimit: { payable: false } }, undefined],
])('payment of %s', async (_, detail, button) => {
  order = detail;
  openHouse();
  // Waits for the loaded order, since the button is missing before that as well.
  await screen.findByText('待付金额');
  expect(screen.queryByText('去支付')?.textContent).toBe(button);
});

test('a payment leads back to the cashier, with the kind of order that was paid', async () => {
  // A plain spy: the call is recorded and still carried out.
  const back = vi.spyOn(Actions, 'popToWithRefresh');
  order = { orderState: 2 };
  // The request checked below takes its shopId from this state.
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 1001 } } });
  openHouse();
  // Without the customer, the store has to find it.
  await vi.waitFor(() => expect(app.calls[0]?.params).toMatchObject({ orderId: '0042', queryScene: 2, shopId: 1001 }));
  await press('去支付');
  await vi.waitFor(() =>
    expect(back).toHaveBeenCalledWith('CashierOrderList', expect.objectContaining({ orderType: 'XSDD' })),
  );
});

// The search runs in steps: the number is checked, the order is fetched, its customer is asked
// for, and only a matching pin opens the detail.
test('an order that is searched for opens for its own customer alone', async () => {
  const open = playRouter('HomeView', 'OrderSearchView');
  // Puts the route of the authorization page on the stack without showing it, so that the callback
  // has a page to leave.
  const ask = vi.spyOn(customerAuth, 'openCustomerAuth').mockImplementation(() => {
    Actions.push({ routeName: 'CustomerAuth', props: { scene: {} } });
  });
  render(<OrderSearchView />);
  const search = async (text: string) => {
    fireEvent.change(screen.getByRole('textbox'), { target: { value: text } });
    fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
    await pause();
  };
  await search('00 42');
  // The space makes the number invalid, which ends in a toast before any request is sent.
  expect([toasts, app.calls]).toEqual([['订单编号只含数字，请重新输入'], []]);
  await search('0042');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  expect(app.calls[0]?.params).toEqual({ orderId: '0042', queryScene: 3 });
  // Kept from the first call, so the test itself can play the customer who answers.
  const { callback } = ask.mock.calls[0]?.[0] ?? {};
  callback?.('somebody');
  // The pin of the order is 'c', so 'somebody' is refused: the authorization page is gone and no
  // detail has opened.
  expect([open, toasts.at(-1)]).toEqual([['HomeView', 'OrderSearchView'], '此顾客不是订单的顾客，请重新授权']);
  // The refused answer took this page off the stack, so it is pushed again before the second one.
  Actions.push({ routeName: 'CustomerAuth', props: { scene: {} } });
  callback?.('c');
  expect(open).toEqual(['HomeView', 'OrderSearchView', 'MasterOrderDetail']);
});
