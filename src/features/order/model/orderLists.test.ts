import { beforeEach, expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import type { MasterOrderQuery } from './orderService';

const MASTER = 'app.ordering.order.queryOrderForPage';
const QUOTATIONS = 'app.ordering.provisOrder.queryForPage';
const CANCEL = 'app.ordering.provisOrder.cancel';

const toasts: string[] = [];
beforeEach(() => {
  toasts.length = 0;
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

const rows = (...ids: number[]) => ids.map((orderId) => ({ orderId, orderState: 1 }));
const query = (pageNum: number, more: object = {}): MasterOrderQuery => ({
  pageNum,
  pageSize: 10,
  queryScene: 1,
  superOrderTypeScene: 1,
  orderStateList: [],
  ...more,
});

function open(answers: Fresh['answers']) {
  const app = freshApp({ answers });
  const state = () => app.getState().OrderManage;
  return {
    ...app,
    state,
    ids: () => state().masterOrderList.map(({ orderId }) => orderId),
    load: (pageNum: number, more?: object) =>
      app.dispatch({ type: 'OrderManage/getMasterOrderList', payload: query(pageNum, more) }),
  };
}

/** Orders by the state that was asked for. Each answer waits for the test. */
function slowly() {
  const waiting: Array<() => void> = [];
  const answer = ({ pageNum, orderStateList: [state = 0] }: MasterOrderQuery) =>
    new Promise<object>((done) =>
      waiting.push(() => done({ data: { totalPage: 5, orderList: rows(state * 10 + pageNum) } })),
    );
  return { waiting, answer };
}

test('pages follow one another, and each order has one row, as it is now', async () => {
  const pages: Record<number, object> = {
    1: { totalPage: 3, orderList: rows(9, 8) },
    2: { totalPage: 3, orderList: [{ orderId: 8, orderState: 7 }, ...rows(7)] },
    3: { totalPage: 3, orderList: rows(6) },
  };
  const { load, state, ids, calls } = open({ [MASTER]: ({ pageNum }: MasterOrderQuery) => ({ data: pages[pageNum] }) });
  await load(1, { isPullRefresh: true });
  await load(2);
  expect(ids()).toEqual(['9', '8', '7']);
  expect(state()).toMatchObject({ masPage: 2, masTotalPage: 3, orderListLoadingState: -1 });
  expect(state().masterOrderList[1]?.orderState).toBe(7);
  await load(3);
  expect(state()).toMatchObject({ masPage: 3, orderListLoadingState: 0 });
  expect(calls[0]?.params).toEqual(query(1));
});

test.each([
  ['all pages that are there', 3, ['3', '5'], { masPage: 2, orderListLoadingState: -1 }, [1, 2]],
  ['fewer, when some are gone', 1, ['3'], { masTotalPage: 1, orderListLoadingState: 0 }, [1]],
])('a list that is renewed loads %s, and shows them at once', async (_, totalPage, left, expected, asked) => {
  let [first, second] = [1, 2];
  let total = 3;
  const { load, state, ids, calls } = open({
    [MASTER]: ({ pageNum }: MasterOrderQuery) => ({
      data: { totalPage: total, orderList: rows(pageNum === 1 ? first : second) },
    }),
  });
  await load(1);
  await load(2);
  [first, second, total] = [3, 5, totalPage];
  calls.length = 0;
  const renewal = load(2, { isRenewal: true });
  expect(ids()).toEqual(['1', '2']);
  await renewal;
  expect([ids(), calls.map(({ params }) => params)]).toEqual([left, asked.map((pageNum) => query(pageNum))]);
  expect(state()).toMatchObject(expected);
});

test('an empty first page is no last page', async () => {
  const { load, state } = open({ [MASTER]: { data: { totalPage: 0 } } });
  await load(1);
  expect(state()).toMatchObject({ masterOrderList: [], masTotalPage: 0, orderListLoadingState: -1 });
});

test('only next pages wait; the newest first page wins, whatever arrives last', async () => {
  const { waiting, answer } = slowly();
  const { load, state, ids, dispatch, calls } = open({ [MASTER]: answer });
  const all = load(1);
  await vi.waitFor(() => expect(waiting).toHaveLength(1));
  // The end of the old list is reached meanwhile.
  dispatch({ type: 'OrderManage/setOrderListLoadingState', orderListLoadingState: 0 });
  await load(2);
  const unpaid = load(1, { orderStateList: [1] });
  await vi.waitFor(() => expect(waiting).toHaveLength(2));
  waiting[1]?.();
  await unpaid;
  waiting[0]?.();
  await all;
  expect([ids(), calls.length, state().orderListLoadingState]).toEqual([['11'], 2, -1]);
});

test('a page that arrives after its list was closed stays away', async () => {
  const { waiting, answer } = slowly();
  const { load, state, dispatch } = open({ [MASTER]: answer });
  const page = load(1);
  await vi.waitFor(() => expect(waiting).toHaveLength(1));
  dispatch({ type: 'OrderManage/clearMasData' });
  waiting[0]?.();
  await page;
  expect(state()).toMatchObject({ masterOrderList: [], masTotalPage: 0, orderListLoadingState: -1 });
});

test('a failed page leaves the list, says why, and lets the next try go out', async () => {
  let code = '';
  const { load, state, ids, dispatch } = open({
    [MASTER]: () => (code ? { success: false, code, message: '超时' } : { data: { totalPage: 2, orderList: rows(1) } }),
    [QUOTATIONS]: { success: false, code: '2010000', message: '报价单' },
  });
  await load(1);
  code = '500';
  await load(2);
  expect([ids(), state().masPage, state().orderListLoadingState, toasts.length]).toEqual([['1'], 1, 2, 1]);
  code = '2010000';
  await load(2);
  expect(toasts).toHaveLength(1);
  const payload = { orderState: [0], pageDTO: { pageNum: 1, pageSize: 10 } };
  await dispatch({ type: 'OrderManage/getProvisionalOrderList', payload });
  expect(toasts).toHaveLength(2);
});

const quotations = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ orderCode: `${from + i}`, orderState: 1, userPin: 'c' }));

test.each<[index: number, status: number | null, pageNum: number, orderState: readonly number[], left: number]>([
  [3, null, 1, [-1, 0, 1, 3, 4, 5], 1],
  [9, 0, 1, [0], 1],
  [10, 3, 2, [3], 11],
  [20, null, 3, [-1, 0, 1, 3, 4, 5], 21],
])('after row %i is cancelled, its page loads again', async (index, status, pageNum, orderState, left) => {
  const { dispatch, state, calls } = open({
    [CANCEL]: {},
    [QUOTATIONS]: { data: { totalPage: 3, provisionalOrderList: quotations(100, 1) } },
  });
  const nowAllOrders = quotations(0, 25);
  dispatch({ type: 'OrderManage/setProvisionalOrderList', provisionalOrderList: nowAllOrders });
  const finishCallback = vi.fn();
  const row = { orderId: `${index}`, index, nowAllOrders, pageSize: 10, orderDefaultStatus: status, shopId: 5 };
  await dispatch({ type: 'OrderManage/CancelBaoJiaOrder', ...row, finishCallback });
  await vi.waitFor(() => expect(state().provisionalOrderList).toHaveLength(left));
  expect(calls.map(({ params }) => params)).toEqual([
    { orderId: `${index}` },
    { shopId: 5, orderState, pageDTO: { pageNum, pageSize: 10 } },
  ]);
  expect([finishCallback.mock.calls.length, toasts.length, KivLoading.isLoading()]).toEqual([1, 1, false]);
});

test('cancelled in its detail, a quotation leaves the list for later', async () => {
  const { dispatch, state, calls } = open({ [CANCEL]: {} });
  const detailCallBack = vi.fn();
  await dispatch({ type: 'OrderManage/CancelBaoJiaOrder', orderId: '1', detailCallBack });
  expect([state().needRefreshBaoJiaList, detailCallBack.mock.calls.length, calls.length]).toEqual([true, 1, 1]);
});

test.each([
  ['refused', false],
  // Nobody knows what came of it: the list shows it.
  ['lost', true],
])('a cancellation that is %s ends and says so; the list loads again: %s', async (kind, isStale) => {
  const answer = () => {
    if (kind === 'lost') throw new Error();
    return { success: false, message: '已取消' };
  };
  const { dispatch, state } = open({ [CANCEL]: answer });
  const callbacks = { detailCallBack: vi.fn(), finishCallback: vi.fn() };
  await dispatch({ type: 'OrderManage/CancelBaoJiaOrder', orderId: '1', ...callbacks });
  expect([callbacks.detailCallBack.mock.calls.length, callbacks.finishCallback.mock.calls.length]).toEqual([0, 1]);
  expect([state().needRefreshBaoJiaList, toasts.length, KivLoading.isLoading()]).toEqual([isStale, 1, false]);
});
