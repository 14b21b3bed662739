/*
 * Checks deposits from the offer rules up to the rendered list. The first tables call plain
 * functions, while the later tests render the list in a navigator above a home page, against a
 * fresh app with prepared server answers. Those answers are read from variables at each call, so a
 * test changes a variable before the step that asks. Where timing matters, a promise is held back
 * and resolved by hand.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import type { MasterOrderRow } from '#/features/order/orderRecords';
import type { QuotationRow } from '#/features/order/quotationRecords';
import { Actions, getCurrentRouteName, setActions } from '#/shell/Actions';
import { showDeposits } from '../checkout/afterDeposit';
import DedOrderListView from './DedOrderListView';
import { depositStates } from './depositBook';
import { depositOffers, depositQuotationOffers } from './depositOffers';
import { depositApprovalOf } from './showDepositApproval';

// The last column is the offers joined by blanks, so their order counts too. State 18 is the
// completed one: with transferStatus 0 it adds convertToSales, with 1 it doesn't.
test.each<[string, Parameters<typeof depositOffers>[0], Parameters<typeof depositOffers>[1], string]>([
  ['unpaid', { orderState: 1, payable: true, orderCancelFlag: true, transferStatus: 0 }, {}, 'cancel pay'],
  ['paid', { orderState: 18, transferStatus: 0 }, {}, 'convertToSales'],
  ['sold', { orderState: 18, transferStatus: 1 }, {}, ''],
  ['cancelled', { orderState: -100, transferStatus: 0 }, {}, ''],
  ['on its way', { orderState: 8, distributeInstallBtnShowFlag: true }, {}, 'deliveryInstallation'],
  [
    'on a terminal',
    { orderState: 8, distributeInstallBtnShowFlag: true, printAble: 3 },
    { isPosDevice: true },
    'printReceipt',
  ],
])('a deposit order offers, %s: %s', (_, order, place, offers) => {
  expect(depositOffers(order, place).join(' ')).toBe(offers);
});

// State 1 splits on isCommonPin: without it the customer is asked about savings first, with it the
// deposit is submitted directly. State 3 is neither in approval nor to submit, so nothing is
// offered.
test.each([
  [{ orderState: 0 }, 'viewProcess'],
  [{ orderState: 1 }, 'chooseVirtualAsset'],
  [{ orderState: 1, isCommonPin: true }, 'submit'],
  [{ orderState: 3 }, ''],
])('a deposit that waits offers: %o', (order, offers) => {
  expect(depositQuotationOffers(order).join(' ')).toBe(offers);
});

const flow = { flowIdStr: '9', flowKey: 'key' };
const routeName = 'DeliveryApprovalDelivery';
// The first flow decides, and it must be of type 2. In the second row a flow of another type is
// there, so process '7' isn't used instead; it counts only when the list is empty, and then there
// is no flowKey.
test.each<[Partial<QuotationRow>, object | undefined]>([
  [{ flowInfoList: [{ ...flow, flowType: 2 }] }, { instanceId: '9', flowKey: 'key', routeName }],
  [{ flowInfoList: [{ ...flow, flowType: 0 }], depositProcessId: '7' }, undefined],
  [
    { flowInfoList: [], depositProcessId: '7' },
    { instanceId: '7', routeName },
  ],
  [{}, undefined],
])('a deposit waits for its own approval: %o', (row, approval) => {
  expect(depositApprovalOf({ orderCode: '1', orderState: 0, userPin: 'c', ...row })).toEqual(approval);
});

const MASTER = 'app.ordering.order.queryOrderForPage';
const REQUESTS = 'app.ordering.provisOrder.queryForPage';
const CHECK = 'app.order.provisional.checkSaleStatus';

/**
 * A rootOrderId of '0' means that the order stands alone, so the check is asked about its own
 * orderId. What a test passes in more comes last and wins.
 */
const paid = (orderId: string, more: Partial<MasterOrderRow> = {}): MasterOrderRow => ({
  orderId,
  rootOrderId: '0',
  orderState: 18,
  transferStatus: 0,
  userPin: 'anna',
  userName: '安娜',
  customerOrderSubs: [{ skuName: `商品${orderId}` }],
  ...more,
});
const request = (name: string) => ({ orderCode: name, orderState: 0, userPin: 'c', receiverName: name });

let app: App;
let orders: MasterOrderRow[];
/**
 * Functions, not values, so that a test can answer with a promise that it resolves later.
 */
let requests: () => object | Promise<object>;
let check: () => object | Promise<object>;
let toasts: string[];

beforeEach(() => {
  orders = [paid('21')];
  requests = () => ({ data: { pageNum: 1, totalPage: 1, provisionalOrderList: [request('甲')] } });
  check = () => ({ data: { statusValid: true, childOrderList: [{ trialOrderCode: 'ZX21', userPin: 'anna' }] } });
  app = freshApp({
    answers: {
      // Reads the variable at the time of the call, so orders assigned after this setup still
      // reach the next request.
      [MASTER]: () => ({ data: { pageNum: 1, totalPage: 1, orderList: orders } }),
      [REQUESTS]: () => requests(),
      [CHECK]: () => check(),
    },
  });
  toasts = [];
  // Collects the messages for comparison, with void making the mock return nothing instead of the
  // new length.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  setActions(router);
});

const Stack = createNativeStackNavigator();
/**
 * The navigator hands parameters over inside route, but the list takes them as plain props.
 */
const Screen = ({ route }: { route: { params?: object } }) => <DedOrderListView {...route.params} />;

async function openList(params = {}): Promise<void> {
  // The home page lies beneath the list, so a test can leave the list by going back.
  const routes = [{ name: 'CposHomeView' }, { name: 'DeliveryDedOrderListView', params }];
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="CposHomeView">{() => null}</Stack.Screen>
        <Stack.Screen name="DeliveryDedOrderListView" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets answers that are already on their way settle before the test goes on.
  await act(async () => {});
}

test.each([{}, { from: 'AI_HELPER' }])('a list opened for %o begins with what waits for approval', async (params) => {
  await openList(params);
  await screen.findByText('甲');
});

test('a tab that is chosen while another loads shows its own deposits alone', async () => {
  let arrive = (_: object) => {};
  requests = () => new Promise((resolve) => (arrive = resolve));
  await openList();
  await press(screen.getByRole('tab', { name: '定金订单' }));
  await screen.findByText('商品21');
  // The approvals arrive only now, after the other tab was chosen. They must appear neither on the
  // page nor in the store.
  await act(async () => arrive({ data: { totalPage: 1, provisionalOrderList: [request('甲')] } }));
  expect(screen.queryByText('甲')).toBeNull();
  expect(app.getState().DeliveryDedOrderManage).toMatchObject({ provisionalOrderList: [], orderListLoadingState: 0 });
});

test('a colleague has converted it first: the list says so, and nothing of the order before is on offer', async () => {
  // Leaves the child of another customer's order in the store, as an earlier check would. Without
  // it, the empty list at the end would prove nothing.
  app.dispatch({
    type: 'DeliveryDedOrderManage/setDedSubOrderList',
    dedSubOrderList: [{ trialOrderCode: 'ZX1', orderId: '1', userPin: 'ben' }],
  });
  await openList({ initialMasterStatus: '18' });
  check = () => ({ success: false, message: '定金单已转销售' });
  // The refused check makes the page load again, and this time the order comes back as converted.
  orders = [paid('21', { transferStatus: 1 })];
  await press('转销售');
  await screen.findByText('已转销售');
  expect(toasts).toEqual(['定金单已转销售']);
  expect(app.getState().DeliveryDedOrderManage.dedSubOrderList).toEqual([]);
});

test('the order on offer stays the same while a page above checks another one', async () => {
  await openList({ initialMasterStatus: '18' });
  await press('转销售');
  const popup = within(await screen.findByRole('dialog'));
  check = () => ({ data: { statusValid: true, childOrderList: [{ trialOrderCode: 'ZX9' }] } });
  const payload = { orderId: '9' };
  // Takes the part of a page above: the dispatch replaces the list in the store, while the popup
  // must keep the copy it took after its own check.
  await act(async () => app.dispatch({ type: 'DeliveryDedOrderManage/checkTranslateSaleStatus', payload }));
  expect(popup.getAllByRole('radio').map(({ textContent }) => textContent)).toEqual([expect.stringContaining('ZX21')]);
});

// A customer named by the child wins. Without one, the sale goes to the customer of the checked
// order, which is anna in paid.
test.each([
  ['its own customer', { userPin: 'ben' }, 'ben'],
  ['nobody', {}, 'anna'],
])('an order that names %s becomes a sale to %s', async (_, child, userPin) => {
  check = () => ({ data: { statusValid: true, childOrderList: [{ trialOrderCode: 'ZX21', ...child }] } });
  await openList({ initialMasterStatus: '18' });
  await press('转销售');
  // Replaced only after the list is open, so the checkout is recorded but not entered.
  const push = vi.spyOn(Actions, 'push').mockReturnValue();
  await press(within(await screen.findByRole('dialog')).getByRole('button', { name: '转销售' }));
  const props = { trialOrderCode: 'ZX21', userPin };
  expect(push).toHaveBeenCalledWith({ routeName: 'DeliveryDedToSalesOrderCheckout', props });
});

test('a check that ends after its page was left offers nothing', async () => {
  await openList({ initialMasterStatus: '18' });
  let arrive = (_: object) => {};
  // Taken before check is replaced, so the late answer is a good one. The popup then stays away
  // because the page was left, not because the check failed.
  const answer = check();
  check = () => new Promise((resolve) => (arrive = resolve));
  await press('转销售');
  act(() => Actions.pop());
  await act(async () => arrive(answer));
  expect([getCurrentRouteName(), screen.queryByRole('dialog')]).toEqual([['CposHomeView'], null]);
});

test.each([{}, { initialMasterStatus: '18' }])(
  'a deposit that was just taken shows in a list opened for %o',
  async (params) => {
    await openList(params);
    // Presses the last button that isn't pressed yet, so the list has moved away from how it was
    // opened.
    await press(screen.getAllByRole('button', { pressed: false }).at(-1) as HTMLElement);
    await act(async () => showDeposits());
    await screen.findByText('甲');
    // Looks at the latest request for approvals, which must ask for all states again and not for a
    // single one.
    const asked = app.calls.findLast(({ functionId }) => functionId === REQUESTS)?.params;
    expect(asked?.orderState).toEqual(depositStates);
  },
);
