/*
 * Runs the order list page inside a real navigation stack, with the server's answers replaced by
 * functions that a test can swap. The tests press what a user would press, then look at the
 * recorded calls, the store and the toasts. They cover which tab and status a list shows after a
 * return, cancelling and submitting while an answer is pending, filtering, retrying, and what is
 * cleared on leaving. beforeEach must run first, since it builds the app and resets the answers
 * that openList and showMaster rely on.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, setActions } from '#/shell/Actions';
import { localStorageEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { StorageUtil } from '#/shell/storage';
import { REORDER_GUIDE_STORAGE_KEY } from '../guides/guideKeys';
import type { MasterOrderQuery, QuotationQuery } from '../model/orderService';
import type { MasterOrderRow } from '../orderRecords';
import OrderListView from './OrderListView';
import type { OrderListProps } from './useOrderList';

const MASTER = 'app.ordering.order.queryOrderForPage';
const QUOTATIONS = 'app.ordering.provisOrder.queryForPage';
const CANCEL = 'app.ordering.order.cancelOrder';
const SUBMIT = 'app.order.provisional.submit';

let app: App;
/**
 * These four can be replaced in the middle of a test: the answers given to freshApp call them
 * through a wrapper, so the next request already gets the new function.
 */
let orders: (query: MasterOrderQuery) => object | Promise<object>;
let cancel: () => object | Promise<object>;
let submit: () => object | Promise<object>;
let children: (orderId: string) => object | Promise<object>;
let toasts: string[];

/**
 * An order that by default can be cancelled and paid for. What is given in more is spread last and
 * overrides that.
 */
const row = (orderId: string, more: Partial<MasterOrderRow> = {}): MasterOrderRow => ({
  orderId,
  orderIdStr: orderId,
  orderState: 1,
  orderCancelFlag: true,
  payable: true,
  userPin: 'c',
  customerOrderSubs: [{ skuName: `商品${orderId}` }],
  ...more,
});
/**
 * An answer with a single page, so the rows given are the whole list.
 */
const page = (...orderList: MasterOrderRow[]) => ({ data: { totalPage: 1, orderList } });
const quotation = { orderCode: 'Q1', orderState: 1, orderType: 7, userPin: 'c', receiverName: '欧阳小明' };

beforeEach(async () => {
  orders = () => page(row('11'), row('12'));
  cancel = () => ({ data: true });
  submit = () => ({ data: { mainOrderId: '99', prePickGoods: true } });
  children = () => ({ data: [] });
  app = freshApp({
    answers: {
      // Wrapped instead of passed directly; otherwise the function of this moment would be fixed
      // and later assignments to orders would have no effect.
      [MASTER]: (query: MasterOrderQuery) => orders(query),
      [QUOTATIONS]: { data: { totalPage: 1, provisionalOrderList: [quotation] } },
      [CANCEL]: () => cancel(),
      [SUBMIT]: () => submit(),
      'app.ordering.order.queryChildOrderInfo': ({ orderId }: { orderId: string }) => children(orderId),
    },
  });
  // Set anew for every test, because Global outlives a test and the one about orders that go along
  // changes it to T3.
  Global.identityInfo.currTenant = 'F0';
  toasts = [];
  // Keeps the texts for the tests to count and compare, and puts no toast on the screen.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  setActions(router);
  // Saved before anything renders, so the page finds the flag of its guide already set.
  await StorageUtil.save(REORDER_GUIDE_STORAGE_KEY.ORDER_LIST, localStorageEnum.true);
});

const Stack = createNativeStackNavigator();
const Screen = ({ route }: { route: { params?: object } }) => <OrderListView {...(route.params as OrderListProps)} />;

/**
 * The stack starts with the home page below the list, so that popping the last list has somewhere
 * to go.
 */
async function openList(params: OrderListProps = {}) {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{ routes: [{ name: 'CposHomeView' }, { name: 'OrderList', params }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="CposHomeView">{() => null}</Stack.Screen>
        <Stack.Screen name="OrderList" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets effects and promises that are already settled run before the test goes on.
  await act(async () => {});
}

const state = () => app.getState().OrderManage;
/**
 * Parameters in the order of the requests, so at(-1) is the latest and the length tells how often
 * it was asked.
 */
const callsOf = <T = object>(id: string) =>
  app.calls.filter(({ functionId }) => functionId === id).map(({ params }) => params as T);
/**
 * The tab is set in the store before the page mounts, so it opens on master orders. Waiting for
 * row 11 makes sure that the first request is answered before a test goes on.
 */
const showMaster = async () => {
  app.dispatch({ type: 'OrderManage/setOrderTye', orderTye: 2 });
  await openList();
  await screen.findByText('11');
};

test('a tab has states of its own, and a return shows the tab that it names, once', async () => {
  await openList();
  await screen.findByText('欧阳小...');
  await press('待审批');
  // The chip's flag is 0, which must be sent as a state to narrow to and not be taken for no
  // choice.
  expect(callsOf<QuotationQuery>(QUOTATIONS).at(-1)?.orderState).toEqual([0]);
  await press(screen.getByRole('tab', { name: '销售单' }));
  await screen.findByText('11');
  // Matching a whole array also fixes its length: one request, and without the status that was
  // chosen for quotations.
  expect(callsOf<MasterOrderQuery>(MASTER)).toMatchObject([{ orderStateList: [] }]);

  // The return names tab 1, so quotations show again with no status chosen.
  await act(async () => Actions.popToWithRefresh('OrderList', { needReloadId: 1, refreshOrderTyeFlag: 1 }));
  await screen.findByText('欧阳小...');
  expect(state()).toMatchObject({ orderTye: 1, orderDefaultStatus: null });
  await press(screen.getByRole('tab', { name: '销售单' }));
  await screen.findByText('11');
  // This return names no tab. The page must reload where it is instead of applying the earlier 1
  // again; the third request comes after the two visits to the tab.
  await act(async () => Actions.popToWithRefresh('OrderList', { needReloadId: 2 }));
  await vi.waitFor(() => expect(callsOf(MASTER)).toHaveLength(3));
  expect(state().orderTye).toBe(2);
});

test('a list that another one lay above shows its own tab again', async () => {
  await openList({ initialMasterStatus: '7' });
  // The second list works on the same store and moves it to quotations, so the first one has to
  // restore its own tab and status when it is on top again.
  await act(async () => Actions.push({ routeName: 'OrderList', props: { refreshOrderTyeFlag: 1 } }));
  await vi.waitFor(() => expect(state()).toMatchObject({ orderTye: 1, orderDefaultStatus: null }));
  await act(async () => Actions.pop());
  // Two equal requests: one from opening the first list, one from coming back to it.
  await vi.waitFor(() => expect(callsOf(MASTER)).toMatchObject([{ orderStateList: [7] }, { orderStateList: [7] }]));
  expect(state()).toMatchObject({ orderTye: 2, orderDefaultStatus: '7' });
});

// Each row gives the way in, the parameters of the page and the states that the first request must
// ask for. A status arrives as a string, '7', and is sent as a number in a list, [7].
test.each<[string, OrderListProps, number[]]>([
  ['the assistant', { from: 'AI_HELPER', aiSearchOrderTye: 2, aiSearchOrderStatus: '7' }, [7]],
  ['the assistant, without a tab', { from: 'AI_HELPER' }, []],
  ['a sale of merchants', { initialMasterStatus: '1' }, [1]],
])('%s begins with master orders', async (_, params, orderStateList) => {
  await openList(params);
  await screen.findByText('11');
  expect(callsOf(MASTER)).toMatchObject([{ orderStateList, searchKeyWord: null }]);
  // The default tab must not load first and then be swapped for another.
  expect(callsOf(QUOTATIONS)).toEqual([]);
});

test('an order is cancelled once, and nothing closes the question meanwhile', async () => {
  let answer = (_: object) => {};
  // Stays pending until the test calls answer, which keeps the cancellation under way during the
  // presses that follow.
  cancel = () => new Promise<object>((resolve) => (answer = resolve));
  await showMaster();
  await press(screen.getAllByText('取消订单')[0] as HTMLElement);
  const dialog = screen.getByRole('dialog');
  await press(within(dialog).getByText('确认'));
  // The second press comes while the first request is unanswered and must not send another.
  await press(within(dialog).getByText('确认'));
  fireEvent.click(screen.getByTestId('dialogOverlay'));
  expect(screen.getByRole('dialog')).toBeTruthy();
  // Swapped before the answer, so that the reload it sets off finds the order in its new state.
  orders = () => page(row('11', { orderState: 34 }));
  // A refusal must reload the list too, since it can mean that the order has moved on, here to
  // state 34.
  await act(async () => answer({ success: false, message: '订单已支付' }));
  await vi.waitFor(() => expect(callsOf(MASTER)).toHaveLength(2));
  await screen.findByText('已自提');
  expect(callsOf(CANCEL)).toEqual([{ userPin: 'c', orderId: '11' }]);
  expect([toasts.length, screen.queryByRole('dialog')]).toEqual([1, null]);
});

test('the question names the orders that go along, those of this order only', async () => {
  Global.identityInfo.currTenant = 'T3';
  // Holds one resolver for each question asked, in order, so the answers can be given late.
  const late: Array<(answer: object) => void> = [];
  children = () => new Promise<object>((resolve) => late.push(resolve));
  orders = () => page(row('11', { relatedCancelFlag: true }), row('12', { relatedCancelFlag: true }));
  await showMaster();
  // Asks about the row at this position and waits until its request has gone out. The expected
  // length at + 1 works because rows are asked about from 0 up.
  const ask = async (at: number) => {
    await press(screen.getAllByText('取消订单')[at] as HTMLElement);
    await vi.waitFor(() => expect(late).toHaveLength(at + 1));
  };
  await ask(0);
  fireEvent.click(screen.getByTestId('dialogOverlay'));
  await ask(1);
  // The answer for order 11 arrives when the question is already about 12, and must not show up in
  // it.
  await act(async () => late[0]?.({ data: [{ orderId: '77' }] }));
  expect(screen.queryByText('77')).toBeNull();
  // The answer contains order 12 itself beside 88; the test looks for 88, the one that goes along.
  await act(async () => late[1]?.({ data: [{ orderId: '12' }, { orderId: '88' }] }));
  expect(await within(screen.getByRole('dialog')).findByText('88')).toBeTruthy();
});

test('a quotation is submitted once; goods that are picked first are not paid for yet', async () => {
  let answer = (_: object) => {};
  submit = () => new Promise<object>((resolve) => (answer = resolve));
  await openList();
  await press('提交订单');
  // Pressed while the submission is pending: the buttons of a quotation wait for each other, so no
  // dialog opens.
  await press('取消订单');
  expect(screen.queryByRole('dialog')).toBeNull();
  await vi.waitFor(() => expect(callsOf(SUBMIT)).toHaveLength(1));
  await act(async () => answer({ data: { mainOrderId: '99', prePickGoods: true } }));
  await screen.findByText('11');
  // With prePickGoods the page moves on to master orders, tab 2, and a toast says that payment
  // follows after picking.
  expect([callsOf(SUBMIT).length, state().orderTye, toasts]).toEqual([1, 2, ['订单已提交，拣货完成后可支付']]);
});

test('a refused submission frees the buttons', async () => {
  submit = () => ({ success: false, message: '报价单已取消' });
  await openList();
  await press('提交订单');
  await vi.waitFor(() => expect(toasts).toHaveLength(1));
  // Cancelling works again once the refusal has come, so the block from the pending submission
  // must end on failure as well.
  await press('取消订单');
  expect(screen.getByText('确认取消此报价单？')).toBeTruthy();
});

test('who leaves the last list forgets the customer and what was chosen', async () => {
  await showMaster();
  app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'anna' });
  // A second list on top makes the first pop a return to another list, which must keep the tab.
  await act(async () => Actions.push({ routeName: 'OrderList' }));
  await act(async () => Actions.pop());
  expect(state().orderTye).toBe(2);
  await screen.findByText('11');
  // No list is left now, so the tab falls back to 1, both lists are emptied and the current
  // customer is cleared.
  await act(async () => Actions.pop());
  expect(state()).toMatchObject({ orderTye: 1, masterOrderList: [], provisionalOrderList: [] });
  expect(app.getState().Common.currentCpin).toBeNull();
});

test('a filter narrows the orders, with the word that is searched for, until it is reset', async () => {
  await showMaster();
  // The word is typed but never submitted. Confirming the filter has to take it along, trimmed of
  // its spaces.
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: ' 冰箱 ' } });
  await press('筛选');
  await press('对公订单');
  await press('确定');
  await vi.waitFor(() => expect(callsOf(MASTER)).toHaveLength(2));
  expect(callsOf(MASTER)[1]).toMatchObject({ isCorporateOrder: 1, searchKeyWord: '冰箱', pageNum: 1 });
  await press('筛选');
  await press('重置');
  await vi.waitFor(() => expect(callsOf(MASTER)).toHaveLength(3));
  // After a reset the field is absent from the request, not sent as null or 0.
  expect(callsOf(MASTER)[2]).not.toHaveProperty('isCorporateOrder');
});

test('rows that could not load again do so at the next try, with nothing below them', async () => {
  await showMaster();
  orders = () => ({ success: false, message: '网络异常' });
  await act(async () => Actions.popToWithRefresh('OrderList', { needReloadId: 1 }));
  const retry = await screen.findByText('加载失败，请重新加载');
  // The row still says payable, but in state -100 it must not offer payment.
  orders = () => page(row('11', { orderState: -100 }));
  await press(retry);
  await vi.waitFor(() => expect(screen.queryByText('去支付')).toBeNull());
  // First load, failed reload and retry all ask for page 1: a failure must not move the paging on.
  expect(callsOf<MasterOrderQuery>(MASTER).map(({ pageNum }) => pageNum)).toEqual([1, 1, 1]);
});
