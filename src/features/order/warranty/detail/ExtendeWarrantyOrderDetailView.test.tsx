/*
 * Walks through the warranty pages as a user would, with real routes and a real store over a
 * gateway whose answers each test can change. Most tests open a warranty or an order, move between
 * pages and check what is on the screen, in the state or in the recorded calls. The main concern
 * is what happens out of turn: double presses, late answers, and other orders opened on top.
 * Orders are changed between steps to play what the gateway would know by then.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { openRoutes } from '#/../tests/openRoutes';
import { press } from '#/../tests/press';
import { router } from '#/app/router';
import { KivToast } from '#/components/dialog/KivToast';
import { interruptSale } from '#/features/session/waitingSales';
import { Actions, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import MasterOrderDetailView from '../../detail/master/MasterOrderDetailView';
import type { MasterOrderDetail } from '../../orderRecords';
import OrderListPage from '../binding/OrderListPage';
import WarrantyBindSubmit from '../binding/WarrantyBindSubmit';
import ExtendeWarrantyServiceCenter from '../center/ExtendeWarrantyServiceCenter';
import ExtendeWarrantyOrderDetailView from './ExtendeWarrantyOrderDetailView';

const DETAIL = 'app.ordering.order.queryOrderDetail';
const BIND = 'app.ordering.ew.createBind';
const AUTH = 'app.ordering.order.queryOrderForPage';

let app: App;
/**
 * What the gateway knows of each order, by its id. Changing an entry shows on the pages only once
 * they ask again.
 */
let orders: Record<string, Partial<MasterOrderDetail>>;
let toasts: string[];
/**
 * These two are variables, so that a test can change the answer in mid-course, after the app has
 * been made.
 */
let answerBinding: () => object;
let findOrders: () => object;

/**
 * A warranty that can be bound and has no goods yet.
 */
const free = { orderType: 205, orderState: 18, orderRelatedInfo: { ewDdgFlag: true, relatedList: [] } };
/**
 * The same warranty with goods of order 11. The entry has no SKU, so it can't be taken for the
 * goods that the tests send, which belong to order B1.
 */
const boundTo = (name: string) => ({
  ...free,
  orderRelatedInfo: { ewDdgFlag: true, relatedList: [{ relatedOrderCode: '11', relatedSkuName: name }] },
});

beforeEach(() => {
  orders = { w1: free, w2: free, '11': { userName: '温静', orderState: 18 } };
  answerBinding = () => ({ data: true });
  findOrders = () => ({
    data: { orderList: [{ dispatcherOrderSN: 'B1', skuCode: 's', skuName: '冰箱' }], totalItem: 1 },
  });
  app = freshApp({
    answers: {
      // Looks the order up at each call. Its own values come last and can override the id and the
      // pin; for an unknown id only these two remain.
      [DETAIL]: ({ orderId }: { orderId: string }) => ({ data: { orderId, pin: 'c', ...orders[orderId] } }),
      [BIND]: () => answerBinding(),
      'app.ordering.order.queryStarOrderForPage': () => findOrders(),
      [AUTH]: { data: { orderList: [], totalItem: 0 } },
    },
  });
  Global.identityInfo.currTenant = 'F0';
  toasts = [];
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
  // Connects Actions to the router, so that tests and pages move through the same stack of pages.
  setActions(router);
});

const routes = {
  ExtendeWarrantyOrderDetail: ExtendeWarrantyOrderDetailView,
  MasterOrderDetail: MasterOrderDetailView,
  OrderListPage,
  WarrantyBindSubmit,
  ExtendeWarrantyServiceCenter,
};

/**
 * Starts with a single page on the stack; the tests push further ones through Actions.
 */
const open = (name: keyof typeof routes, masterOrderId: string) =>
  openRoutes(routes, { name, params: { masterOrderId } });

const image = { fileName: 'a', ossUrl: '/a', uri: '/a', id: 1 };

async function searchPhone(value: string): Promise<void> {
  fireEvent.change(await screen.findByPlaceholderText('请输入顾客手机号'), { target: { value } });
  // The label can occur more than once, so the last one is pressed.
  await press(screen.getAllByText('查询').at(-1) as HTMLElement);
}

/** As far as the page that submits, with the proof of the purchase. */
async function chooseGoods(): Promise<void> {
  await press('去绑定');
  await press('Brenna 订单');
  await searchPhone('13900000101');
  await press('冰箱');
  await press('下一步');
  // Puts the picture straight into the state, as the upload isn't what these tests are about.
  act(() => app.dispatch({ type: 'warrantyBinding/appendImages', payload: { type: 'invoiceImage', images: [image] } }));
}

test('two presses bind a warranty once, and its detail shows the goods', async () => {
  await open('ExtendeWarrantyOrderDetail', 'w1');
  await chooseGoods();
  // Set before the submit, because the detail page must find the goods when it asks again after
  // the binding.
  orders.w1 = boundTo('冰箱一台');
  const submit = await screen.findByText('提交绑定');
  // The first press isn't waited for, so the second comes while the binding may still be under
  // way. One recorded call and one toast prove that it had no effect.
  fireEvent.click(submit);
  await press(submit);
  await screen.findByText('冰箱一台');
  const sent = app.calls.filter(({ functionId }) => functionId === BIND);
  expect([sent.map(({ params }) => params), screen.queryByText('去绑定'), toasts]).toMatchObject([
    [{ docId: 'w1', mainSku: [{ mainSkuOrderNo: 'B1' }], invoiceImage: ['/a'] }],
    null,
    ['绑定成功'],
  ]);
});

test('another phone number is another customer, whose purchase needs a proof of its own', async () => {
  await open('ExtendeWarrantyOrderDetail', 'w1');
  await chooseGoods();
  // Back from the submit page to the list of orders, where the masked number is pressed to enter
  // another one.
  await act(async () => Actions.pop());
  await press(screen.getAllByText('139****0101').at(-1) as HTMLElement);
  // The new search fails on purpose: the goods and the proof of the first customer must go even if
  // nothing is found for the second.
  findOrders = () => ({ success: false, message: '查询过于频繁' });
  await searchPhone('13900000102');
  await vi.waitFor(() =>
    expect(app.getState().warrantyBinding).toMatchObject({ selectedProducts: [], invoiceImage: [] }),
  );
  await vi.waitFor(() => expect(toasts).toEqual(['查询过于频繁']));
  // The old number is gone, and the new one stands in two places although its search failed.
  expect([screen.queryAllByText('139****0101'), screen.queryAllByText('139****0102')]).toMatchObject([[], [{}, {}]]);
});

test('a search field that is emptied shows all orders of the customer again', async () => {
  await open('ExtendeWarrantyOrderDetail', 'w1');
  act(() => Actions.push({ routeName: 'OrderListPage', props: { bindMethod: 'auth', customerPin: 'c' } }));
  const field = await screen.findByRole('searchbox');
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  // Typing alone searches nothing, and neither does emptying a field whose text was never searched
  // for. Only the text sent with Enter does, and emptying the field after that: with the search on
  // opening, that makes three.
  type('冰');
  type('');
  type('冰箱');
  fireEvent.keyDown(field, { key: 'Enter' });
  type('');
  const words = () => app.calls.flatMap(({ functionId, params }) => (functionId === AUTH ? params.searchKeyWord : []));
  await vi.waitFor(() => expect(words()).toEqual(['', '冰箱', '']));
});

/** Binds the first warranty. Gives how the gateway answers. */
async function bindLate(): Promise<(_: object) => void> {
  await open('ExtendeWarrantyOrderDetail', 'w1');
  await chooseGoods();
  // Replaced by the resolver as soon as the gateway is asked to bind.
  let answer = (_: object) => {};
  answerBinding = () => new Promise((resolve) => (answer = resolve));
  await press('提交绑定');
  // Waits until the request has really gone out; before that, an answer would reach nobody.
  await vi.waitFor(() => expect(app.calls.at(-1)?.functionId).toBe(BIND));
  // Wrapped in a function, so the resolver is looked up when the answer is given.
  return (data) => answer(data);
}

test('a warranty that is bound while another one lies above it leaves that one as it is', async () => {
  const answer = await bindLate();
  // Comes before the second warranty is opened, while the first is still waiting for its answer.
  act(() => interruptSale());
  await act(async () => Actions.push({ routeName: 'ExtendeWarrantyOrderDetail', props: { masterOrderId: 'w2' } }));
  await act(async () => Actions.push({ routeName: 'OrderListPage', props: { bindMethod: 'auth', customerPin: 'c' } }));
  const payload = [{ orderNo: 'B2' }] as never;
  // Goods chosen for the second warranty. A successful binding empties the choice, and here it
  // must not touch this one.
  act(() => app.dispatch({ type: 'warrantyBinding/updateSelectedProducts', payload }));
  await act(async () => answer({ data: true }));
  await vi.waitFor(() => expect(toasts).toEqual(['绑定成功']));
  const names = Actions.getCurrentRoutes().map(({ routeName }) => routeName);
  // The submit page of the first warranty has left the stack from beneath, while the page on top
  // has stayed where it was.
  expect([names.includes('WarrantyBindSubmit'), names.at(-1)]).toEqual([false, 'OrderListPage']);
  expect(app.getState().warrantyBinding.selectedProducts).toEqual(payload);
});

test('whoever leaves while a warranty is being bound sees what it covers all the same', async () => {
  const answer = await bindLate();
  // Leaves the submit page before the answer is there; the detail still offers the binding at this
  // point.
  await act(async () => Actions.popTo('ExtendeWarrantyOrderDetail'));
  await screen.findByText('去绑定');
  // Changed only now, so the goods can appear only if the detail asks again after the late answer.
  orders.w1 = boundTo('冰箱一台');
  await act(async () => answer({ data: true }));
  await screen.findByText('冰箱一台');
});

test('bound by a colleague meanwhile: the detail says so on the way back, and the next warranty begins empty', async () => {
  await open('ExtendeWarrantyOrderDetail', 'w1');
  await chooseGoods();
  answerBinding = () => ({ success: false, message: '该延保已绑定商品' });
  // The detail names order 11, but B1 was sent. The check after the refusal therefore finds no
  // match, and the refusal stands.
  orders.w1 = boundTo('别的商品');
  await press('提交绑定');
  await vi.waitFor(() => expect(toasts).toEqual(['该延保已绑定商品']));
  // A refusal keeps the choice, which makes the empty one for the next warranty worth checking.
  expect(app.getState().warrantyBinding.selectedProducts).toHaveLength(1);
  await act(async () => Actions.popTo('ExtendeWarrantyOrderDetail'));
  await screen.findByText('别的商品');

  // Opened on top of the first warranty, whose goods and picture are still in the state until the
  // binding of this one begins.
  act(() => Actions.push({ routeName: 'ExtendeWarrantyOrderDetail', props: { masterOrderId: 'w2' } }));
  await press('去绑定');
  await press('Dask 订单');
  expect(app.getState().warrantyBinding).toMatchObject({
    currentWarrantyOrder: { orderId: 'w2' },
    selectedProducts: [],
    invoiceImage: [],
  });
});

test('the services of one order never show for the other, and what was sold shows on the way back', async () => {
  // The name serves as the SKU as well, and the service is named after it, so a text on the screen
  // tells which order it came from.
  const offers = (skuName: string) => ({
    orderSubExtendedWarrantyDTOList: [
      { orderSubDTO: { skuId: skuName, skuName }, serviceProductDetailSpuDTOList: [{ displayName: `${skuName}延保` }] },
    ],
  });
  orders = { w1: { ...free, ...offers('电视') }, '11': { ...orders['11'], ...offers('冰箱') } };
  await open('MasterOrderDetail', '11');
  await screen.findByText('冰箱延保');
  act(() => Actions.push({ routeName: 'ExtendeWarrantyOrderDetail', props: { masterOrderId: 'w1' } }));
  await press('电视延保');
  await screen.findByText('服务中心');
  // The service page of the warranty has loaded its order into the state that the order below
  // uses, too.
  await vi.waitFor(() => expect(app.getState().OrderManage.masterOrderDetail.orderId).toBe('w1'));
  await act(async () => Actions.popTo('MasterOrderDetail'));
  // On the way back the order must be loaded again, or its service page would offer those of the
  // warranty.
  await vi.waitFor(() => expect(app.getState().OrderManage.masterOrderDetail.orderId).toBe('11'));

  await press('冰箱延保');
  await screen.findByText('服务中心');
  const sold = { relatedType: 0, relatedOrderCode: 'w3', relatedSkuName: '延保三年' };
  // The sale is added while the service page is open, so it can show only if the order is read
  // again on the way back.
  orders['11'] = { ...orders['11'], orderRelatedInfo: { relatedList: [sold] } };
  await act(async () => Actions.popTo('MasterOrderDetail'));
  await screen.findByText('延保三年');
});

test('services are still offered for the chosen goods after a notice has opened another order, too', async () => {
  // Two goods in each order, so that a choice other than the first can be made in both.
  const offer = (skuId: string) => ({
    orderSubDTO: { skuId, skuName: skuId },
    serviceProductDetailSpuDTOList: [{ displayName: `${skuId}延保` }],
  });
  orders = {
    '11': { orderSubExtendedWarrantyDTOList: [offer('冰箱'), offer('电视')] },
    '12': { orderSubExtendedWarrantyDTOList: [offer('空调'), offer('洗衣机')] },
  };
  await open('MasterOrderDetail', '11');
  // Chooses the second goods, since the first would also be shown if the choice had been lost.
  await press('电视');
  await screen.findByText('电视延保');
  act(() => interruptSale());
  await act(async () => Actions.push({ routeName: 'MasterOrderDetail', props: { masterOrderId: '12' } }));
  // The second order gets a choice of its own, which overwrites the shared one.
  await press('洗衣机');
  await screen.findByText('洗衣机延保');
  await act(async () => Actions.pop());
  await vi.waitFor(() => expect(app.getState().OrderManage.masterOrderDetail.orderId).toBe('11'));
  // Back on the first order, its own second goods must be chosen again, not merely its first.
  await screen.findByText('电视延保');
});

test('an installation that is pressed opens the tracking on its own tab', async () => {
  const installation = { installCodeName: '已预约', installContent: '师傅明天上门', installTime: '' };
  // Both the flag and an entry are given, so that the detail has an installation to show and
  // press.
  orders.w1 = { ...free, installationShowFlag: true, installationResDTO: { installInfoDTO: [installation] } };
  await open('ExtendeWarrantyOrderDetail', 'w1');
  await press('师傅明天上门');
  // The tab is read from the state of the tracking page, which isn't among the routes here.
  expect(app.getState().OrderDeliveryAndInstallDetails.changeTab).toBe(2);
});
