import { beforeEach, expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import { Actions, type Router, setActions } from '#/shell/Actions';

const DETAIL = 'app.ordering.order.queryOrderDetail';
const QUOTATION = 'app.ordering.provisionalOrder.getDetail';
const PRINT = 'app.order.isAllowPrint';
const RECEIPT = 'app.receipt.receiptInfo';
const EDIT = 'app.ordering.order.submitEditInfo';

const toasts: string[] = [];
const push = vi.fn();
beforeEach(() => {
  toasts.length = 0;
  push.mockReset();
  setActions({ push, getCurrentRoutes: () => [] } as Partial<Router> as Router);
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

function open(answers: Fresh['answers']) {
  const app = freshApp({ answers });
  return { ...app, state: () => app.getState().OrderManage };
}

test('a detail shows the order that was asked for last, and none after it was closed', async () => {
  const waiting: Record<string, () => void> = {};
  const { dispatch, state } = open({
    [DETAIL]: ({ orderId }: { orderId: string }) =>
      new Promise<object>((done) => {
        waiting[orderId] = () => done({ data: { orderId: Number(orderId) } });
      }),
  });
  const callBack = vi.fn();
  const load = (orderId: string) =>
    dispatch({ type: 'OrderManage/getMasterOrderDetail', params: { orderId }, callBack });
  const loads = [load('1'), load('2')];
  await vi.waitFor(() => expect(Object.keys(waiting)).toHaveLength(2));
  waiting[2]?.();
  await loads[1];
  waiting[1]?.();
  await loads[0];
  expect([state().masterOrderDetail, callBack.mock.calls.length]).toEqual([{ orderId: '2' }, 1]);

  const late = load('3');
  await vi.waitFor(() => expect(waiting[3]).toBeDefined());
  dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: {} });
  waiting[3]?.();
  await late;
  expect([state().masterOrderDetail, callBack.mock.calls.length]).toEqual([{}, 1]);
});

test('an order that fails to load calls nobody back and says why', async () => {
  const { dispatch, state } = open({ [DETAIL]: { success: false, message: '订单不存在' } });
  dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: { orderId: '1' } });
  const callBack = vi.fn();
  await dispatch({ type: 'OrderManage/getMasterOrderDetail', params: { orderId: '2' }, callBack });
  expect(state().masterOrderDetail).toEqual({ orderId: '1' });
  expect([callBack.mock.calls.length, toasts.length, KivLoading.isLoading()]).toEqual([0, 1, false]);
});

test('a quotation comes with its deliveries and gives its entries', async () => {
  const data = {
    orderCode: 'a',
    provisionalOrderShipmentInfoDTOList: [{ shipmentType: 1 }],
    provisionalCartProductDTOList: [{ itemType: 3 }],
  };
  const { dispatch, state } = open({ [QUOTATION]: { data } });
  const entries = await dispatch({ type: 'OrderManage/getProvisionalOrderDetail', payload: { orderCode: 'a' } });
  expect(entries).toEqual([{ itemType: 3 }]);
  expect(state()).toMatchObject({ provisionalOrderDetail: data, proShipmentInfoDTOList: [{ shipmentType: 1 }] });
});

const lost = () => {
  throw new Error();
};
const receipt = { data: { rootOrderId: '1' } };

test.each<[string, Fresh['answers'], { isOpen?: boolean; toasts: number }]>([
  ['is there', { [PRINT]: { data: 3 }, [RECEIPT]: receipt }, { isOpen: true, toasts: 0 }],
  ['is not allowed', { [PRINT]: { data: 1 } }, { toasts: 0 }],
  ['is unknown', { [PRINT]: { data: 0, message: '暂无凭证' } }, { toasts: 1 }],
  ['is refused', { [PRINT]: { success: false, message: '订单未支付' } }, { toasts: 1 }],
  ['is not answered', { [PRINT]: lost }, { toasts: 1 }],
  ['is empty', { [PRINT]: { data: 3 }, [RECEIPT]: { message: '暂无凭证' } }, { toasts: 1 }],
  ['is lost', { [PRINT]: { data: 3 }, [RECEIPT]: lost }, { toasts: 1 }],
])('who asks for a receipt that %s is called back once', async (_, answers, expected) => {
  const { dispatch, state } = open(answers);
  const callback = vi.fn();
  await dispatch({ type: 'OrderManage/isAllowPrint', payload: { orderId: '1', pin: 'c' }, callback });
  if (expected.isOpen) {
    await vi.waitFor(() => expect(push).toHaveBeenCalledWith({ routeName: 'PrintReceipt', props: { callback } }));
    expect([state().printReceiptInfo, callback.mock.calls.length]).toEqual([receipt.data, 0]);
  } else await vi.waitFor(() => expect(callback).toHaveBeenCalledOnce());
  expect([push.mock.calls.length, toasts.length]).toEqual([expected.isOpen ? 1 : 0, expected.toasts]);
});

test.each([PRINT, RECEIPT])('a receipt opens above its order alone, however late %s answers', async (slow) => {
  const routes = playRouter('home', 'MasterOrderDetail');
  const answers: Record<string, object> = { [PRINT]: { data: 3 }, [RECEIPT]: receipt };
  const leaveFirst = () => {
    Actions.pop();
    return answers[slow] ?? {};
  };
  const { dispatch } = open({ ...answers, [slow]: leaveFirst });
  const callback = vi.fn();
  await dispatch({ type: 'OrderManage/isAllowPrint', payload: { orderId: '1', pin: 'c' }, callback });
  await vi.waitFor(() => expect(callback).toHaveBeenCalledOnce());
  expect(routes).toEqual(['home']);
});

test.each<[Fresh['answers'], number]>([
  [{ [EDIT]: {} }, 1],
  [{ [EDIT]: { success: false } }, 0],
  [{ [EDIT]: lost }, 0],
])('an edit ends in every case: %#', async (answers, successes) => {
  const { dispatch } = open(answers);
  const callBack = vi.fn();
  const finishCallback = vi.fn();
  await dispatch({ type: 'OrderManage/submitShippingInfo', params: { orderId: '1' }, callBack, finishCallback });
  expect([callBack, finishCallback].map(({ mock }) => mock.calls.length)).toEqual([successes, 1]);
  expect([toasts.length, KivLoading.isLoading()]).toEqual([1, false]);
});
