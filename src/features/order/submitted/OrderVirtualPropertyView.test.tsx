/*
 * Plays the page that turns a quotation into an order against a made-up backend and route stack. A
 * test sets what the submission will answer, opens the page, presses buttons by their visible
 * text, and then checks which requests went out and which route is on top. The answers and the app
 * live in variables shared by the tests, so they are set up anew before each one.
 */
import { act, render, screen } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { pause, press } from '#/../tests/press';
import type { SubmittedOrder } from '#/features/checkout/settlementRecords';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { MASTER_ORDERS } from '../list/lists';
import OrderVirtualPropertyView from './OrderVirtualPropertyView';
import type { OrderVirtualProps } from './useVirtualProperty';

const SUBMIT = 'app.order.provisional.submit';
const CODE = 'app.qrcode.getWxMiniprogramQRCode';
const PAY = 'app.order.pay.detail';
const refused = { success: false, message: '请稍后重试' };

let app: App;
let order: Partial<SubmittedOrder>;
let submission: object | undefined;

// Without this reset, an order or submission set by one test would still answer in the next.
beforeEach(() => {
  order = {};
  submission = undefined;
  app = freshApp({
    answers: {
      // Evaluated when the request comes in, so a test can swap the answer between two presses. A
      // set submission replaces the whole answer; otherwise order adds its fields to M1.
      [SUBMIT]: () => submission ?? { data: { mainOrderId: 'M1', ...order } },
      [CODE]: refused,
      [PAY]: refused,
    },
  });
});

/**
 * The parameters in the order of the calls, so the length tells how often a request was sent.
 */
const callsOf = (id: string) => app.calls.filter(({ functionId }) => functionId === id).map(({ params }) => params);

/**
 * The opener lies directly below the page, where the view looks for the route to return to. Props
 * are spread last, so an explicit orderCpin of undefined removes the default customer. The
 * returned array follows later navigation.
 */
async function open(props: Partial<OrderVirtualProps> = {}, opener = 'OrderList'): Promise<readonly string[]> {
  const routes = playRouter('home', opener, 'orderVirtual');
  render(<OrderVirtualPropertyView orderCode="Q1" orderCpin="anna" {...props} />);
  // Lets the effects of mounting and promises that are already settled finish before a test looks
  // at the page.
  await act(async () => {});
  return routes;
}

test.each([
  ['使用', 1, '下单码', CODE],
  ['不使用', 0, '去支付', PAY],
])('"%s" submits once, and goes on with that order after a failure', async (answer, useVirtualAsset, next, id) => {
  await open();
  const button = screen.getByText(answer);
  // Two presses on the same button, the second without waiting for the first; the single
  // submission expected below proves that it is ignored.
  button.click();
  await press(button);
  await vi.waitFor(() => expect(callsOf(id)).toHaveLength(1));
  expect(screen.queryByText('使用')).toBeNull();
  // The first follow-up was refused, so its button is still there. Pressing it brings that request
  // to two, while the submission stays at one.
  await press(next);
  await vi.waitFor(() => expect(callsOf(id)).toHaveLength(2));
  expect(callsOf(SUBMIT)).toEqual([{ orderCode: 'Q1', useVirtualAsset }]);
});

test('an order that is made while another page lies above waits for its payment', async () => {
  let answer = (_: object) => {};
  // Stays pending until the test calls answer, which leaves time to push another page while the
  // submission is under way.
  submission = new Promise<object>((resolve) => {
    answer = resolve;
  });
  await open();
  await press('不使用');
  Actions.push({ routeName: 'PrePickTipView' });
  answer({ data: { mainOrderId: 'M1' } });
  await screen.findByText('去支付');
  // Gives a payment request that should not happen the time to show up before its absence is
  // checked.
  await pause();
  expect(callsOf(PAY)).toEqual([]);
});

// The first row also has the type that leads to the subsidy page in the second, so it shows that
// picking first takes precedence.
test.each<[string, Partial<SubmittedOrder>, string]>([
  ['that is picked first', { prePickGoods: true, specialProcessTypes: [2] }, 'PrePickTipView'],
  ['with a subsidy', { specialProcessTypes: [2] }, 'GovSubsidyTipView'],
])('an order %s is not paid for yet', async (_, made, page) => {
  order = made;
  const routes = await open();
  await press('不使用');
  await vi.waitFor(() => expect(routes.at(-1)).toBe(page));
  expect(callsOf(PAY)).toEqual([]);
});

/**
 * The two lists are also told which tab to show; the detail page gets only the reload mark.
 */
const onOrders = { refreshOrderTyeFlag: MASTER_ORDERS };
test.each([
  ['an order', 'among the sales', 'OrderList', false, onOrders],
  ['a deposit', 'among the deposits', 'DeliveryDedOrderListView', true, onOrders],
  ['a deposit', 'by itself without a list', 'DeliveryDedProvisionalOrderDetailView', true, {}],
])('%s whose answer was lost is shown %s', async (_, __, opener, isDeposit, shown) => {
  // Takes the place of the answers from beforeEach: the submission now rejects instead of
  // returning a refusal.
  freshApp({
    answers: {
      [SUBMIT]: () => Promise.reject(new Error('broken')),
      'app.ordering.provisionalOrder.getDetail': { data: { orderState: 2 } },
    },
  });
  await open({ isDeposit }, opener);
  const back = vi.spyOn(Actions, 'popToWithRefresh');
  await press('不使用');
  await vi.waitFor(() => expect(back).toHaveBeenCalledWith(opener, { needReloadId: expect.any(Number), ...shown }));
});

test("merchants' goods are submitted without a question; the list takes the place of all that led there", async () => {
  Global.identityInfo = { ...Global.identityInfo, currTenant: 'T3' };
  // This submission starts by itself on opening, so the refusal must be set before open. It leaves
  // the submit button as the way to retry.
  submission = refused;
  const routes = await open({ settleOrderComposition: 'MIXED' });
  const again = await screen.findByText('提交订单');
  // Brings back the default answer, so the retry makes order M1.
  submission = undefined;
  await press(again);
  await vi.waitFor(() => expect(routes).toEqual(['home', 'OrderList']));
  // One submission from opening and one from the press, both with 0 since nobody was asked.
  expect(callsOf(SUBMIT)).toEqual(Array(2).fill({ orderCode: 'Q1', useVirtualAsset: 0 }));
});

test("merchants' goods can be submitted once there is a network again", async () => {
  const online = { type: 'wifi', isConnected: true };
  // Must be in place before the page opens, because the submission is tried at once.
  NativeModules.KivNetInfoModule = { getNetInfo: async () => ({ type: 'none', isConnected: false }) };
  await open({ settleOrderComposition: 'MIXED' });
  const button = await screen.findByText('提交订单');
  expect(callsOf(SUBMIT)).toEqual([]);
  NativeModules.KivNetInfoModule = { getNetInfo: async () => online };
  await press(button);
  await vi.waitFor(() => expect(callsOf(SUBMIT)).toHaveLength(1));
});

test('whoever leaves a checkout forgets its customer, and only after a question', async () => {
  app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'anna' });
  // No orderCpin and a checkout below: this is the case in which leaving drops the customer.
  const routes = await open({ orderCpin: undefined }, 'OrderCheckout');
  await press(screen.getByLabelText('返回'));
  // The back arrow has only opened the dialog; the page is still on top.
  expect(routes.at(-1)).toBe('orderVirtual');
  await press('确定');
  expect(app.getState().Common.currentCpin).toBeNull();
});
