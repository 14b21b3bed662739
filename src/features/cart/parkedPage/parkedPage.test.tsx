/*
 * Tests the page of parked carts against a played gateway: which tabs a tenant has, what a search
 * asks for, how a cart opens, how a deletion is confirmed, and when the lists are forgotten and
 * loaded again. A fresh app is made before each test, and its answers go through the variables
 * answer and finishDeletion, so a test can change a reply or hold a deletion open while the page
 * is on the screen. What was sent is read back with asked. The count-down is tested by itself,
 * with fake timers.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { openRoutes } from '#/../tests/openRoutes';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { navigation } from '#/app/router';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { CountDown } from './CountDown';
import HandingOrderView from './HandingOrderView';
import { getHangingOrderTabByTenant, parkedSearch } from './parkedTabs';

const LIST = 'app.cart.cartIntent.getCartIntentList';
const DELETE = 'app.cart.cartIntent.deleteCartIntent';
/**
 * The id lies beyond 9007199254740991, the largest safe integer, so it could lose digits if it
 * were turned into a number on the way. The length of the pin tells the carts apart: 'suwan' puts
 * a 5 at the end, 'yezhiqiu' an 8.
 */
const cart = (customerPin: string, customerName: string) => ({
  id: `9007199254740993${customerPin.length}`,
  customerPin,
  customerName,
  customerPhone: '139****0101',
  skuList: [{ skuId: '1', name: '洗衣机', num: 2 }],
});

let app: App;
/** What the gateway answers to a question for parked carts; a test puts its own in place. */
let answer: (query: { cartType: number }) => object | Promise<object>;
/**
 * Assigned when a deletion has been sent; until it is called, that deletion stays under way.
 */
let finishDeletion: () => void;

beforeEach(() => {
  // Type 0 gets the cart of suwan and another type that of yezhiqiu, so the name on the screen
  // tells whose list is shown.
  answer = ({ cartType }) => ({ data: [cartType ? cart('yezhiqiu', '叶知秋') : cart('suwan', '苏晚')] });
  app = freshApp({
    answers: {
      // The wrapper looks answer up at each request. Handing over answer itself would fix the
      // function assigned above, and a test could no longer replace it.
      [LIST]: (query) => answer(query),
      [DELETE]: () => new Promise((done) => (finishDeletion = () => done({}))),
      'app.authorize.getEffectiveCustomerList': { data: { list: [] } },
      'app.userInfo.getBasicInfoByPinWithMask': ({ pin }) => ({ data: { pin } }),
    },
  });
  Global.identityInfo.currTenant = 'F0';
  playRouter('HomeView', 'HandingOrder');
  // The test DOM does no layout and would report a height of 0, which leaves the list no room for
  // rows.
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600);
  vi.stubGlobal('ResizeObserver', Sized);
});

/** A window in which the list has room for its rows. */
class Sized {
  constructor(private readonly tell: (entries: object[]) => void) {}
  observe(target: HTMLElement) {
    // A real observer reports after observe has returned, not during the call; the microtask keeps
    // that order.
    queueMicrotask(() => this.tell([{ target, contentRect: { width: 390, height: 600 } }]));
  }
  /**
   * There is nothing to undo, as the size is told once for each observe.
   */
  unobserve() {}
  disconnect() {}
}

/**
 * The parameters stay in the order of the calls, so at(-1) is the latest question and the length
 * is the number of requests.
 */
const asked = (functionId: string) =>
  app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
/**
 * Typing only changes the field; it is Enter that sends the question.
 */
const search = (text: string) => {
  fireEvent.change(screen.getByRole('searchbox'), { target: { value: text } });
  fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' });
};

/**
 * The numbers in the table below are positions in this array: [0, 2] stands for store carts and
 * deposits, without negotiations.
 */
const TITLES = ['storePendingOrder', 'customerNegotiationOrder', 'parkedDeposits'];

test.each([
  ['F0', false, true, [0, 1, 2]],
  ['T4', false, false, [0, 1]],
  ['T1', false, true, [0, 2]],
  ['T3', false, false, [0]],
  ['F0', true, true, [0, 2]],
])('tenant %s, on a terminal: %s, where deposits are sold: %s, has the tabs %j', (tenant, isPosDevice, sells, tabs) => {
  Global.identityInfo.currTenant = tenant;
  if (sells) letSell();
  const titles = getHangingOrderTabByTenant(isPosDevice).map(({ title }) => title);
  expect(titles).toEqual(tabs.map((tab) => TITLES[tab]));
});

// The same digits end up in different fields. The store tab takes any text as a name, while the
// negotiation tab takes the eleven digits as a phone number and the nine as a pin. With null, only
// the type is sent.
test.each([
  [0, '13900000101', { cartType: 0, customerName: '13900000101' }],
  [1, '13900000101', { cartType: 9, customerPhone: '13900000101' }],
  [1, '139000001', { cartType: 9, customerPin: '139000001' }],
  [1, null, { cartType: 9 }],
  [2, '苏', { cartType: 1, customerName: '苏' }],
])('tab %i looks for "%s"', (at, typed, query) => {
  // Without this there would be no deposits tab at position 2, and tab would be undefined.
  letSell();
  const tab = getHangingOrderTabByTenant(false)[at];
  expect(tab && parkedSearch(tab, typed)).toEqual(query);
});

test('a parked cart opens for its own customer, as the kind of its tab', async () => {
  const push = vi.spyOn(Actions, 'push');
  letSell();
  // These four dispatches leave an earlier customer and cart in the store, so the checks below can
  // show that nothing of them gets into the resumed sale.
  app.dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'before' });
  app.dispatch({ type: 'Common/setIsPublicPin', isPublicPin: true });
  app.dispatch({ type: 'Common/setCustomerInfo', customerInfo: { pin: 'before', mobile: '138****0000' } });
  app.dispatch({ type: 'ProductCart/setQueryNum', queryCartNum: 3, cartId: 'before' });
  render(<HandingOrderView />);
  await press('继续开单');
  expect(app.getState().Common).toMatchObject({ currentCpin: 'suwan', isPublicPin: false });
  expect(app.getState().Common.customerInfo.mobile).toBeUndefined();
  expect(app.getState().ProductCart.queryCartId).toBeNull();
  // This one is waited for, while the checks above hold at once: the old customer's details are
  // gone before the new record has to be there.
  await waitFor(() => expect(app.getState().Common.customerInfo.pin).toBe('suwan'));

  await press('顾客议价单');
  await screen.findByText('叶知秋');
  await press('继续开单');
  expect(push.mock.calls.map(([{ props }]) => props)).toEqual([
    { fromHandingOrder: true, isCustomerDiscussionPriceOrder: false },
    { fromHandingOrder: true, isCustomerDiscussionPriceOrder: true },
  ]);
  expect(app.getState().Common.currentCpin).toBe('yezhiqiu');
});

test('another tab begins without a search, and never shows the carts of the one before', async () => {
  render(<HandingOrderView />);
  await screen.findByText('苏晚');
  search('苏');
  await waitFor(() => expect(asked(LIST).at(-1)).toEqual({ cartType: 0, customerName: '苏' }));
  // This tab is already chosen, so pressing it asks for nothing: the first load and the search
  // remain the only two requests.
  await press('门店挂单');
  expect(asked(LIST)).toHaveLength(2);

  // Holds back the answer for the second tab, so that the next checks see the page while it is
  // still loading.
  let done = (_: object) => {};
  answer = () => new Promise((resolve) => (done = resolve));
  await press('顾客议价单');
  expect(screen.queryByText('苏晚')).toBeNull();
  expect(screen.getByRole<HTMLInputElement>('searchbox').value).toBe('');
  await waitFor(() => expect(asked(LIST).at(-1)).toEqual({ cartType: 9 }));
  // A failed answer ends the loading without data, which brings up the button to load again. The
  // empty list that follows counts as data and shows the empty text.
  await act(async () => done({ success: false }));
  answer = () => ({ data: [] });
  await press('重新加载');
  await screen.findByText('暂无挂单');
});

test('a deletion is asked about, and sent once', async () => {
  render(<HandingOrderView />);
  await press('删除');
  await press('取消');
  expect([screen.queryByRole('dialog'), asked(DELETE)]).toEqual([null, []]);

  // Searches inside the dialog, because the card has a button of the same name, and does so anew
  // at each call, because the dialog comes and goes.
  const sure = () => within(screen.getByRole('dialog')).getByRole('button', { name: '删除' });
  const confirm = async () => {
    await press('删除');
    await press(sure());
  };
  await confirm();
  expect(screen.queryByRole('dialog')).toBeNull();
  // The first deletion is still unanswered, so onSubmit returns early: nothing is sent and the
  // dialog stays open, which is why it is cancelled further down.
  await confirm();
  expect(asked(DELETE)).toEqual([{ id: cart('suwan', '').id }]);
  // The second one can be confirmed once the first has been dealt with.
  finishDeletion();
  await waitFor(() => expect(asked(LIST)).toHaveLength(2));
  await press('取消');
  await confirm();
  expect(asked(DELETE)).toHaveLength(2);
});

test('whoever leaves forgets the customer', async () => {
  const { unmount } = render(<HandingOrderView />);
  await press('继续开单');
  unmount();
  expect(app.getState().Common.currentCpin).toBeNull();
  expect(app.getState().handingOrder.handingOrderData).toBeNull();
});

test('a count-down ends once', () => {
  vi.useFakeTimers();
  const onEnd = vi.fn();
  // 90 061 seconds are 86 400 + 3 600 + 60 + 1, that is one day, one hour, one minute and one
  // second.
  const { container } = render(<CountDown leftTime={90_061_000} interval={1000} onEnd={onEnd} />);
  expect(container.textContent).toBe('1天01:01:01');
  act(() => vi.advanceTimersByTime(86_400_000));
  expect(container.textContent).toBe('01:01:01');
  // 3 661 seconds are left and 4 000 go by, so the clock runs past the end: the text stops at
  // zero, and onEnd is not called again.
  act(() => vi.advanceTimersByTime(4_000_000));
  expect([container.textContent, onEnd.mock.calls.length]).toEqual(['00:00:00', 1]);
});

test('the list is there again after another visit above it', async () => {
  await openRoutes({ Parked: HandingOrderView }, { name: 'Parked' });
  await screen.findByText('苏晚');
  // Both visits use the same model in the store. When the upper one closes, the lower one has to
  // fill it again.
  await act(async () => navigation.dispatch(StackActions.push('Parked')));
  await act(async () => navigation.dispatch(StackActions.pop()));
  await vi.waitFor(() => expect(app.getState().handingOrder.handingOrderData).toHaveLength(1));
});
