/*
 * Checks the list of what was billed for one contract: which requests it sends as tabs and returns
 * change it, where the app goes after a payment, and whether an order opened from it counts as the
 * store's. The first test mounts the view in a real navigator, because `Actions` has to change the
 * params of its route. The others play a stack of routes and look at the store or at the page that
 * is pushed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { toMasterOrderDetail } from '#/features/order/list/masterOperations';
import { returnToList } from '#/features/order/list/orderPages';
import { Actions, setActions } from '#/shell/Actions';
import BilledProductView from './BilledProductView';

const QUOTATIONS = 'app.ordering.provisOrder.queryForPage';
/**
 * In a state that still offers the cancel button which the first test presses.
 */
const quotation = { orderCode: 'Q1', orderState: 0, userPin: 'c', receiverName: '安娜' };
const order = { orderId: '21', userPin: 'c', orderState: 1, customerOrderSubs: [] };

const Stack = createNativeStackNavigator();

test('only what belongs to the contract is asked for, on the tab that it was opened or returned to for', async () => {
  const { calls, dispatch } = freshApp({
    answers: {
      [QUOTATIONS]: { data: { totalPage: 1, provisionalOrderList: [quotation] } },
      'app.sch.order.page': { data: { totalPage: 1, orderList: [order] } },
      'app.ordering.provisOrder.cancel': {},
    },
  });
  // The shop shows up again in the parameters of the quotations; the orders are asked for without
  // it.
  dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 5 } } });
  // Puts the real router behind `Actions`, so that returning acts on the navigator mounted below.
  setActions(router);
  // The 2 opens the tab of the sales orders, which is why order `21` appears first.
  const params = { externalOrderCode: 'HT1', refreshOrderTypeFlag: 2 };
  render(
    <NavigationContainer ref={navigation} initialState={{ routes: [{ name: 'BilledProduct', params }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="BilledProduct">
          {({ route }) => <BilledProductView {...(route.params as typeof params)} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('21');
  // Returning with 1 moves to the quotations, whose receiver is then awaited.
  act(() => Actions.popToWithRefresh('BilledProduct', { needReloadId: 1, refreshOrderTypeFlag: 1 }));
  await screen.findByText('安娜');
  await press('取消订单');
  await press('确认');
  await press(screen.getByRole('tab', { name: '销售单' }));
  await screen.findByText('21');
  // No tab is named this time, so the current one stays; the new `needReloadId` makes it load
  // again.
  act(() => Actions.popToWithRefresh('BilledProduct', { needReloadId: 2 }));
  // Lets pending work finish, so that the last request is among the calls compared below.
  await act(async () => {});

  const orders = [
    'app.sch.order.page',
    { externalOrderCode: 'HT1', pageNum: 1, pageSize: 10, bizCodeList: ['B1', 'B3'] },
  ];
  const quotations = [
    QUOTATIONS,
    { externalOrderCode: 'HT1', shopId: 5, orderState: [-1, 0, 1, 3], pageDTO: { pageNum: 1, pageSize: 10 } },
  ];
  // The whole sequence, in order: the opening, the return to the quotations, the cancellation and
  // the reload after it, the change of tab, and the second return. One request too many would fail
  // it too.
  expect(calls.map(({ functionId, params }) => [functionId, params])).toEqual([
    orders,
    quotations,
    ['app.ordering.provisOrder.cancel', { orderId: 'Q1' }],
    quotations,
    orders,
    orders,
  ]);
});

// Runs once with the contract's list on top and once with a quotation's detail above it.
test.each([[[]], [['ProvisionalOrderDetail']]])('what was paid there shows among all orders: above it %o', (above) => {
  const { getState } = freshApp();
  const routes = playRouter('SmartComfortHomeContractDetail', 'BilledProduct', ...above);
  returnToList();
  // Whatever lay above `BilledProduct` is gone, and the list of all orders goes on top, so the way
  // back to the contract remains.
  expect(routes).toEqual(['SmartComfortHomeContractDetail', 'BilledProduct', 'OrderList']);
  expect(getState().OrderManage.orderTye).toBe(2);
});

test.each([
  ['BilledProduct', false],
  ['OrderList', true],
])("an order opened from %s, with the store's orders on show below, is the store's: %s", (list, isStoreOrder) => {
  const { dispatch } = freshApp();
  playRouter('OrderList', list);
  // The same in both runs: the shared state says 3, and only the page on top differs.
  dispatch({ type: 'OrderManage/setOrderTye', orderTye: 3 });
  // The spy still calls through to `push`; it is there to read the props of the pushed page.
  const push = vi.spyOn(Actions, 'push');
  toMasterOrderDetail(order);
  // From `BilledProduct` the stored 3 must not count, as it belongs to the `OrderList` further
  // down.
  expect(push.mock.lastCall?.[0].props).toMatchObject({ isStoreOrder });
});
