/*
 * Checks that a press whose answer comes late opens no page once the user has moved elsewhere. A
 * table pairs a name and the gateway's data with the work that a press starts, and one test runs
 * each entry twice: first with the asking page left on top, then with another page pushed while
 * the gateway is being asked. The routes of both runs are compared at the end. The first run must
 * show that the work leads on at all, since otherwise the second would prove nothing.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { fileGoods } from '#/features/approvals/goods/fileGoods';
import { saveStkMove } from '#/features/approvals/transfer/transferService';
import { jumpToProductDetail } from '#/features/assistant/answers/jumps';
import { orderFromContract } from '#/features/comfort/contracts/orderFromContract';
import { continueService } from '#/features/comfort/home/quickSale';
import { fileRefund } from '#/features/comfort/refunds/fileRefund';
import { payDaily } from '#/features/deposit/daily/payDaily';
import { deliveryGoods } from '#/features/deposit/delivery/inDeliverySale';
import { registerCustom } from '#/features/deposit/delivery/orders/registerCustom';
import { homeMenuItemClick } from '#/features/home/menuDispatch';
import { sell } from '#/features/home/newHome/products/openProduct';
import { repeatOrder } from '#/features/order/detail/repeatOrder';
import { operateMaster } from '#/features/order/list/masterOperations';
import { submitProvisionalOrder } from '#/features/order/list/submitQuotation';
import { useSelling } from '#/features/product/detail/useSelling';
import { useShare } from '#/features/product/detail/useShare';
import { normalKind, type SaleKind } from '#/features/product/saleKind';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { neighbours } from './neighbours';
import { useTabs } from './useTabs';

/**
 * The gateway gives one and the same record to whatever a work asks, so it has to serve a whole
 * flow. The payments of a prepayment and of a quotation spread it and add the number that they
 * need.
 */
const toPay = { orderState: 1, payStatus: 0, payAmount: 500, orderAmount: 500 };
const order = { orderId: '31', userPin: 'zhao' };
const shop = { id: 1, name: '滨江店' };
const nothing = () => {};

/**
 * The kind decides which model holds the detail, as the action's type is built from kind.detail.
 * So normalKind and deliveryGoods take the same steps over different models.
 */
async function orderSoon(kind: SaleKind): Promise<void> {
  const detail = { skuId: '1' };
  dispatch({ type: `${kind.detail}/setProductDetail` as const, productDetail: detail });
  const product = { detail, kind, terms: { current: {} }, isSettled: async () => true } as never;
  const { result } = renderHook(() => useSelling(product, useAlone()));
  act(() => result.current.orderSoon());
  // result.current is read again here because the first act may have rendered the hook anew; a
  // handler kept from before would still see the old state. Awaiting act lets the submission
  // finish before the routes are looked at.
  await act(() => result.current.onSubmitProduct([]));
}

/** What begins with a press and leads to a page; all calls of the gateway get this data. */
const works: ReadonlyArray<readonly [string, unknown, () => unknown]> = [
  [
    'the payment of an order',
    toPay,
    () => dispatch({ type: 'Pay/commonPay', payload: { orderType: 1, orderNum: '31', pin: 'zhao' } }),
  ],
  [
    'the payment of services',
    { payStatus: 0 },
    () => dispatch({ type: 'SmartComfortServiceOrder/toServiceGoodsOrderPay', params: { orderNum: '31' } }),
  ],
  ['the goods of a contract', true, () => orderFromContract('goods', async () => ({ code: 'c' }))],
  ['the services of a contract', true, () => orderFromContract('services', async () => ({ code: 'c' }))],
  [
    'the payment of a deposit',
    toPay,
    () => {
      // The user and the shop go into the store first, since payDaily is handed no more than the
      // deposit and a callback.
      dispatch({ type: 'Common/updateState', payload: { userInfo: { userName: '林夏', shopId: 1 } } });
      payDaily({ id: 1, depositNum: '51', customerPin: 'zhao' }, nothing);
    },
  ],
  [
    'the payment of a new prepayment',
    { ...toPay, depositNum: '71' },
    () => dispatch({ type: 'PrestoreSubmit/submit', payload: { formNum: 'f', customerCode: 'zhao' } as never }),
  ],
  [
    'the result of an application for goods',
    {},
    () =>
      fileGoods({ send: () => saveStkMove({} as never), routeKey: 'TransferApplication', pages: [], onFiled: nothing }),
  ],
  [
    'the receipt of an order',
    3,
    () => dispatch({ type: 'OrderManage/isAllowPrint', payload: { ...order, pin: 'zhao' } }),
  ],
  ['the consent to a deposit on a later delivery', { existNotTransferred: false }, registerCustom],
  ['the checkout of a product', {}, () => orderSoon(normalKind)],
  ['the checkout of goods for a deposit', {}, () => orderSoon(deliveryGoods)],
  ['an order once more', {}, () => repeatOrder('zhao', [{ skuId: '1' }])],
  ['a product that the assistant names', shop, () => jumpToProductDetail({ skuId: 1 }, nothing)],
  [
    'the delivery of a sample',
    order,
    () => operateMaster('requestDelivery', order as never, { askToCancel: nothing, refresh: nothing }),
  ],
  [
    'the payment of a quotation',
    { ...toPay, mainOrderId: '31' },
    () => submitProvisionalOrder({ orderCode: '1', userPin: 'zhao' } as never, { refresh: nothing }),
  ],
  [
    "the customer's code",
    { base64Image: 'AAAA' },
    () =>
      dispatch({
        type: 'CustomersFilInOrders/createProvisionalMiniQrcode',
        payload: { businessTypeCode: '2', content: '{}' },
      }),
  ],
  [
    'a menu that needs a store',
    shop,
    () =>
      homeMenuItemClick({ id: '1', routeName: 'OrderList', fixObj: { needShop: 1 } } as never, {
        dispatch,
        Common: getStore().getState().Common,
      }),
  ],
  ["a product of the home's", shop, () => sell({ skuId: '1' } as never)],
  [
    'verified coupons',
    {},
    () => dispatch({ type: 'VerifyCoupon/verifyCoupon', params: { channelId: '20', verificationId: '1' } as never }),
  ],
  [
    'the quick sale of a customer in service',
    { status: true },
    () => continueService({ customerPin: 'zhao', batchCode: 'b' }),
  ],
  ['the order of a refund', {}, () => fileRefund({ orderId: '31', skuUuid: 'u' } as never)],
  ['an old product to be collected', {}, () => dispatch({ type: 'oldToNew/RenewOrderSubmit', obj: {} as never })],
  [
    'a practice with the AI',
    {},
    () => dispatch({ type: 'AISimulationSession/jumpToLiveSimulationPractice', payload: { scenarioCode: 'SC1001' } }),
  ],
  [
    'an item of a test',
    { assessPaperItemList: [{ itemCode: '1', scenarioCode: 'SC' }], sceneType: 2 },
    () => {
      // The itemCode '1' matches the single entry of assessPaperItemList in this work's answer,
      // which carries the scenarioCode 'SC'.
      const payload = { paperCode: 'PA', itemCode: '1' };
      return dispatch({ type: 'AISimulationAssess/startAssessItemBridgeFlow', payload });
    },
  ],
  ['the poster of a product', {}, () => renderHook(useShare).result.current()],
  [
    'the data tab',
    true,
    () => {
      const state = { index: 0, routes: [{ key: 'a', name: 'HomeView' }] } as never;
      const tabs = renderHook(() => useTabs(Actions.action as never, state)).result.current;
      return tabs.onChangeMenu({ type: 'data', pageRoute: 'DataDashboard' } as never);
    },
  ],
];

// Vitest calls a function that beforeEach returns as a cleanup, and a spy is a function; void
// keeps it from being called that way.
beforeEach(() => void vi.spyOn(KivToast, 'showString').mockReturnValue());

it.each(works)('%s opens only while its asker is on top', async (_, data, work) => {
  const opened: (readonly string[])[] = [];
  for (const isLeft of [false, true]) {
    const routes = playRouter('HomeView', 'OrderList', 'MasterOrderDetail');
    let isAsked = false;
    const answer = () => {
      // The other page comes before the data is returned, so even the first answer finds its asker
      // covered. A work may ask several times; isAsked limits the push to the first call, as the
      // test expects exactly one Setting.
      if (isLeft && !isAsked) Actions.push({ routeName: 'Setting' });
      isAsked = true;
      return { data };
    };
    // The proxy has an answer under whatever name is looked up, so the table needn't say which
    // functions a work calls.
    freshApp({ answers: new Proxy({}, { get: () => answer }) });
    letSell();
    dispatch({ type: 'Common/updateState', payload: { currentCpin: 'zhao' } });
    // Without this the data tab would depend on the module powers in the store, which this test
    // doesn't load.
    vi.spyOn(neighbours, 'mayOpenDataMiniApp').mockReturnValue(true);
    await work();
    // Some works return nothing to wait for, such as payDaily, so awaiting them isn't enough. The
    // short pause after this gives the steps that follow the answer time to open a page.
    await vi.waitFor(() => expect(isAsked).toBe(true));
    await new Promise((resolve) => setTimeout(resolve, 50));
    opened.push([...routes]);
  }
  const [there, gone] = opened;
  // The run starts on MasterOrderDetail, so another name on top means that the work has led on or
  // closed its page.
  expect(there?.at(-1)).not.toBe('MasterOrderDetail');
  // A form that is done closes below the other page.
  expect(gone?.filter((name) => name !== 'MasterOrderDetail')).toEqual(['HomeView', 'OrderList', 'Setting']);
});
