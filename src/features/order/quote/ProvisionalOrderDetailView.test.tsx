/*
 * Runs the quotation detail inside a real navigation container and store, with the server replaced
 * by canned answers. `beforeEach` sets up a fresh app whose answers call the variables `detail`,
 * `submit` and `cancel`, so a test can change what the server says halfway through. `openDetail`
 * fills the list, renders the navigator and pushes the detail; the tests then press buttons and
 * check the screen, the recorded calls and the list in the store together.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { navigation, router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, getCurrentRouteName, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import type { QuotationDetail, QuotationRow } from '../quotationRecords';
import ProvisionalOrderDetailView from './ProvisionalOrderDetailView';
import type { ProvisionalOrderDetailProps } from './provisionalOrderProps';

const DETAIL = 'app.ordering.provisionalOrder.getDetail';
const LIST = 'app.ordering.provisOrder.queryForPage';
const SUBMIT = 'app.order.provisional.submit';
const CANCEL = 'app.ordering.provisOrder.cancel';
const DELETE = 'app.ordering.provisOrder.delete';

/**
 * A promise lets a test hold a request open and answer it later.
 */
type Answer = object | Promise<object>;
let app: App;
let detail: (orderCode: string) => Answer;
let submit: () => Answer;
let cancel: () => Answer;
let toasts: string[];

/**
 * The name of the product contains the order code, so finding 商品Q10 on the screen proves which
 * quotation is shown.
 */
const quotation = (orderCode: string, more: Partial<QuotationDetail> = {}): QuotationDetail => ({
  orderCode,
  orderState: 1,
  orderType: 7,
  userPin: 'c',
  price: 100,
  provisionalCartProductDTOList: [
    { provisionalOrderSkuDTOList: [{ skuId: '1', skuName: `商品${orderCode}`, num: 1 }] },
  ],
  ...more,
});

beforeEach(() => {
  // These defaults let each operation succeed; they are set anew for each test, because tests
  // overwrite them.
  detail = (orderCode) => ({ data: quotation(orderCode) });
  submit = () => ({ data: { mainOrderId: '99' } });
  cancel = () => ({ data: true });
  app = freshApp({
    answers: {
      // The arrow looks `detail` up at the time of the call. Passing `detail` itself would fix the
      // default, and later changes in a test would have no effect.
      [DETAIL]: ({ orderCode }: { orderCode: string }) => detail(orderCode),
      [LIST]: { data: { totalPage: 2, provisionalOrderList: [] } },
      // Wrapped in an arrow for the same reason as the detail.
      [SUBMIT]: () => submit(),
      [CANCEL]: () => cancel(),
      [DELETE]: { data: true },
    },
  });
  Global.identityInfo.currTenant = 'F0';
  toasts = [];
  // Collects the texts of toasts instead of showing them, so that a test can compare them.
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  // `Actions.push` in `openDetail` and `Actions.pop` in the tests work through this router.
  setActions(router);
});

const Stack = createNativeStackNavigator();
/**
 * The navigator passes the pushed props as route params; they are spread here into the props of
 * the view.
 */
const Screen = ({ route }: { route: { params?: object } }) => (
  <ProvisionalOrderDetailView {...(route.params as ProvisionalOrderDetailProps)} />
);

/** Opens the eleventh quotation of a list. */
async function openDetail(provisionalOrderId = 'Q10'): Promise<void> {
  // Twelve rows, Q0 to Q11. With ten to a page, Q10 and Q11 make up the second page.
  const rows = Array.from({ length: 12 }, (_, i): QuotationRow => ({ ...quotation(`Q${i}`), num: 1 }));
  app.dispatch({ type: 'OrderManage/setProvisionalOrderList', provisionalOrderList: rows });
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="OrderList">{() => null}</Stack.Screen>
        <Stack.Screen name="ProvisionalOrderDetail" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The index counts from zero, so 10 is the eleventh row. It stays 10 even if a test asks for
  // another quotation.
  const props = { provisionalOrderId, index: 10, pageSize: 10 };
  await act(async () => Actions.push({ routeName: 'ProvisionalOrderDetail', props }));
}

/**
 * Gives the params of the recorded calls to one function, in the order they were made.
 */
const callsOf = (id: string) => app.calls.filter(({ functionId }) => functionId === id).map(({ params }) => params);
/**
 * Searches within the dialog, so a button with the same text on the page behind it cannot be hit.
 */
const confirm = () => press(within(screen.getByRole('dialog')).getByText('确认'));
/**
 * Undefined means that the row is no longer in the list.
 */
const rowState = (code: string) =>
  app.getState().OrderManage.provisionalOrderList.find(({ orderCode }) => orderCode === code)?.orderState;

test('a cancelled quotation shows so in its list at once, which loads again from its page when the detail closes', async () => {
  await openDetail();
  await screen.findByText('商品Q10');
  // From here on loading the detail fails, so the cancelled state seen below cannot come from the
  // server; it must have been set locally.
  detail = () => ({ success: false });
  await press('取消订单');
  await confirm();
  await screen.findByText('已取消');
  // The whole list of calls is compared, which also proves that the cancellation was sent once.
  expect([callsOf(CANCEL), rowState('Q10')]).toEqual([[{ orderId: 'Q10' }], -1]);
  expect(screen.queryByText('提交订单')).toBeNull();
  await act(async () => Actions.pop());
  await vi.waitFor(() => expect(callsOf(LIST)).toHaveLength(1));
  // Row 10 with 10 rows to a page lies on page 10 / 10 + 1 = 2, so the reload starts there and not
  // at page 1.
  expect(callsOf(LIST)).toMatchObject([{ orderState: [-1, 0, 1, 3, 4, 5], pageDTO: { pageNum: 2, pageSize: 10 } }]);
  // The answer for page 2 is an empty list: Q0 to Q9 stay, Q10 and Q11 go, which leaves 10 of the
  // 12 rows.
  await vi.waitFor(() => expect(app.getState().OrderManage.provisionalOrderList).toHaveLength(10));
  expect(app.getState().OrderManage).toMatchObject({ provisionalOrderDetail: {}, needRefreshBaoJiaList: false });
});

test('a deleted quotation leaves its list, and the detail closes', async () => {
  // Set before opening, since the delete button is looked for on a quotation already in state -1.
  detail = (code) => ({ data: quotation(code, { orderState: -1 }) });
  await openDetail();
  await press(await screen.findByText('删除'));
  await confirm();
  await vi.waitFor(() => expect(getCurrentRouteName()).toEqual(['OrderList']));
  expect(rowState('Q10')).toBeUndefined();
});

test('a refused operation shows what a colleague has done, and the list below knows it', async () => {
  await openDetail();
  submit = () => ({ success: false, message: '报价单已取消' });
  await screen.findByText('商品Q10');
  // Changed only after the goods are on the screen. The first load thus shows an open quotation,
  // and the load after the refusal finds it cancelled.
  detail = (code) => ({ data: quotation(code, { orderState: -1 }) });
  await press('提交订单');
  await screen.findByText('删除');
  expect([toasts, rowState('Q10')]).toEqual([['报价单已取消'], -1]);
});

test('a quotation is submitted once; when its payment cannot begin, the same order is paid for', async () => {
  // Does nothing until the request is made; then it becomes the `resolve` of the pending promise,
  // so the test decides when the submission is answered.
  let answer = (_: object) => {};
  submit = () => new Promise<object>((resolve) => (answer = resolve));
  await openDetail();
  await screen.findByText('商品Q10');
  await press('提交订单');
  // The second press comes while the first request is still unanswered and must not send another.
  await press('提交订单');
  await vi.waitFor(() => expect(callsOf(SUBMIT)).toHaveLength(1));
  // Must be in place before the submission is answered, so that a load after it already finds the
  // submitted state.
  detail = (code) => ({ data: quotation(code, { orderState: 2 }) });
  await act(async () => answer({ data: { mainOrderId: '99' } }));
  await screen.findByText('去支付');
  // Counts calls that name order 99 in any function. A higher count after the press shows that the
  // existing order was taken up again.
  const looks = () => app.calls.filter(({ params }) => (params as { orderNum?: string })?.orderNum === '99').length;
  const before = looks();
  await press('去支付');
  await vi.waitFor(() => expect(looks()).toBeGreaterThan(before));
  // Still one submission: paying did not create a second order.
  expect([callsOf(SUBMIT).length, rowState('Q10')]).toEqual([1, 2]);
});

test('a quotation that cannot be loaded never shows the one before it', async () => {
  // Leaves another quotation in the store, as an earlier visit would, so that a stale detail would
  // become visible.
  app.dispatch({ type: 'OrderManage/setProvisionalOrderDetail', provisionalOrderDetail: quotation('Q1') });
  detail = () => ({ success: false, message: '没有找到该报价单' });
  await openDetail('Q10');
  await screen.findByText('重新加载');
  expect([screen.queryByText('商品Q1'), screen.queryByText('提交订单')]).toEqual([null, null]);
  // The reload button now gets a proper answer, which shows that the page recovers from the
  // failure.
  detail = (code) => ({ data: quotation(code) });
  await press('重新加载');
  expect(await screen.findByText('商品Q10')).toBeTruthy();
});
