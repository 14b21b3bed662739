/*
 * Drives CommonMiniApp without a real web view or navigator. The mocked view stores the props it
 * gets in pages and what it is asked to call back in answers, while the router writes to moves and
 * partly changes stack. A test opens a mini-app with open, speaks as its page with say or close,
 * and then compares answers and moves. The stack decides which screen has the focus, so tests push
 * names onto it themselves where a real navigator would have done so.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { emit } from '#/../web/host/events';
import type { ScanRequest } from '#/features/scan/scanPage';

import { type Router, setActions } from '#/shell/Actions';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import type { KivMiniAppWebViewProps } from '../KivMiniAppWebView';
import { CommonMiniApp } from './CommonMiniApp';
import type { CommonMiniAppProps } from './miniAppProps';

/** The pages that are open, by mini-app, and what they were answered. */
const { pages, answers } = vi.hoisted(() => ({
  pages: {} as Record<string, KivMiniAppWebViewProps>,
  answers: [] as unknown[],
}));

// The mock draws nothing. It keeps the latest props by mini-app, so a test can call onMessage or
// onClose as the page would, and its doCallback notes who was answered, for which callback and
// with what.
vi.mock('../KivMiniAppWebView', async () => {
  const { useImperativeHandle } = await import('react');
  return {
    KivMiniAppWebView(props: KivMiniAppWebViewProps) {
      const { miniAppUid = '', ref } = props;
      pages[miniAppUid] = props;
      useImperativeHandle(ref, () => ({
        doCallback: (id, data) => void answers.push([miniAppUid, id, data]),
        run() {},
        isCanGoBack: () => false,
      }));
      return null;
    },
  };
});

let stack: string[];
let moves: unknown[];
let app: ReturnType<typeof freshApp>;
const focusListeners = new Set<() => void>();

/** A screen of the stack, known by its place in it. */
const screenAt = (place: number) =>
  ({
    // A screen has the focus only while it is the last: the one at place 1 needs a stack of
    // exactly two names.
    isFocused: () => stack.length === place + 1,
    addListener(name: string, listener: () => void) {
      if (name !== 'focus') return () => {};
      // Asks again at the moment of the event, since pop calls the listeners of all screens and
      // only the uppermost may hear it.
      const hear = () => stack.length === place + 1 && listener();
      focusListeners.add(hear);
      return () => focusListeners.delete(hear);
    },
  }) as never;

const open = async (uuid: string, props: CommonMiniAppProps = {}) => {
  // push returns the new length, so one less is the place of the screen just added; above HomeView
  // that is 1.
  const place = stack.push('CommonMiniApp') - 1;
  render(
    <NavigationContext value={screenAt(place)}>
      <CommonMiniApp {...props} extras={{ ...props.extras, targetUuid: uuid }} />
    </NavigationContext>,
  );
  // Waits until the mocked view has been drawn, because say and close do nothing for a mini-app
  // that isn't in pages yet.
  await waitFor(() => expect(pages[uuid]).toBeDefined());
};
/**
 * The event follows the change, so whoever hears it already sees the new stack.
 */
const move = (go: () => void) => {
  go();
  EventEmitter.emit(eventNameList.moved, undefined);
};
/**
 * The order matters: the stack shrinks first, then the focus is told, so that the screen below
 * finds itself on top. A copy of the listeners is walked, as one may remove itself while it runs.
 */
const pop = () => {
  move(() => stack.pop());
  moves.push('pop');
  for (const hear of [...focusListeners]) hear();
};
const say = (uuid: string, message: object) =>
  act(async () => pages[uuid]?.onMessage?.({ nativeEvent: { data: JSON.stringify(message) } } as never));
const close = (uuid: string, params?: object) => act(async () => pages[uuid]?.onClose?.({ params }));

beforeEach(() => {
  [stack, moves] = [['HomeView'], []];
  answers.length = 0;
  for (const uuid of Object.keys(pages)) delete pages[uuid];
  focusListeners.clear();
  app = freshApp({ host: { KivMaModule: { recordWithModel: async () => ({ code: 0 }) } } });
  // Only notes the target. The stack doesn't grow, which is why a test that needs the new screen
  // pushes it by hand.
  const opening = (target: { routeName: string; props?: object }) => void moves.push(target);
  setActions({
    push: opening,
    replace: opening,
    pop,
    popToWithRefresh: (routeName: string, props: object) => void moves.push(['refresh', routeName, props]),
    popTo: (routeName: string) => void moves.push(['popTo', routeName]),
    // This one really changes the stack, unlike popTo and popToWithRefresh, so what it removed can
    // be checked there.
    deleteRoutes: (start: number, count: number) => void stack.splice(start, count),
    getCurrentRoutes: () => stack.map((routeName) => ({ routeName, params: {} })),
  } as unknown as Router);
});

// Three mini-apps lie on each other: a has opened b, and b has opened c. What c says must reach b
// under "ofB", and what b says later must reach a under "ofA".
it('hands what a mini-app says at its end to the one that has opened it, and to no other', async () => {
  await open('a');
  await say('a', { functionId: 'jumpToMiniApp', params: { uuid: 'b' }, callbackId: 'ofA' });
  await open('b', { fromPage: 'MiniApp' });
  await say('b', { functionId: 'jumpToMiniApp', params: { uuid: 'c' }, callbackId: 'ofB' });
  await open('c', { fromPage: 'MiniApp' });
  await close('c', { of: 'c' });
  // The second closing of c must neither answer anybody nor move: three closings end in two pops
  // and two answers.
  await close('c', { of: 'again' });
  expect(answers).toEqual([['b', 'ofB', { of: 'c' }]]);
  await close('b', { of: 'b' });
  expect(answers.slice(1)).toEqual([['a', 'ofA', { of: 'b' }]]);
  expect(moves.filter((move) => move === 'pop')).toHaveLength(2);
  // An entry left in the store would be given to the next mini-app that gets the focus.
  expect(getStore().getState().CommonMiniApp.callBackInfo).toEqual({});
});

it('answers nobody with what was handed back before they asked', async () => {
  await open('a');
  // Puts another screen on top, so that the pop below brings the focus back to the mini-app while
  // an old result lies in the store.
  stack.push('other');
  await act(async () => {
    const callBackInfo = { needCallBack: true, result: 'old' };
    dispatch({ type: 'CommonMiniApp/setPageJumpCallbackInfo', callBackInfo });
    pop();
  });
  // The page asks only now. Had the old result survived the focus, it would be sent to the
  // callback "new".
  await say('a', { functionId: 'jumpToPage', params: { routeName: 'OrderList' }, callbackId: 'new' });
  expect(answers).toEqual([]);
});

const customCloseHandle = () => void moves.push('handled');
// Each row holds the props and the single move expected. Only HomeView is in the stack below, so
// OrderList can't be returned to and a plain pop takes its place.
it.each<[string, CommonMiniAppProps, unknown]>([
  [
    'to the screen that it names',
    { fromPage: 'OtherPage', backInfo: { routeName: 'HomeView', params: { id: 1 } } },
    ['refresh', 'HomeView', { id: 1 }],
  ],
  ['one screen back when that one is not open', { fromPage: 'OtherPage', backInfo: { routeName: 'OrderList' } }, 'pop'],
  ['one screen back when it names none', { fromPage: 'OtherPage', backInfo: {} }, 'pop'],
  ['where its owner leads', { fromPage: 'HomeView', customCloseHandle }, 'handled'],
])('closes %s', async (_, props, move) => {
  await open('a', props);
  await close('a');
  expect(moves).toEqual([move]);
});

it('leads back to the home that is open, as a page asks, also above a list where nobody is served', async () => {
  stack.push('OrderList');
  // The waiting sale names OrderList among its pages, and that screen lies right below. The page
  // asked for the home, so the sale must not draw the way back to the list.
  const waiting = { sale: getStore().leaveSale(), pages: ['HomeView', 'OrderList'], staff: {} };
  dispatch({ type: 'Common/updateState', payload: { waitingSales: [waiting] } });
  await open('a');
  await say('a', { functionId: 'jumpBackHome' });
  expect(moves).toEqual([['popTo', 'HomeView']]);
});

// The last two columns are the stack and the move afterwards. With a waiting sale two screens go,
// one through deleteRoutes and one through the recorded pop. Without one, popTo is merely noted
// and all four names remain.
it.each([
  ['the sale that waits below it', true, ['HomeView', 'ProductCart'], 'pop'],
  ['the home', false, ['HomeView', 'ProductCart', 'MessageCenter', 'CommonMiniApp'], ['popTo', 'HomeView']],
])('a page that the system has ended leads to %s', async (_, isWaiting, left, move) => {
  stack.push('ProductCart', 'MessageCenter');
  // The sale is put aside for a named customer, so there is something to return to.
  dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'su' });
  const waiting = { sale: getStore().leaveSale(), pages: ['HomeView', 'ProductCart'], staff: {} };
  dispatch({ type: 'Common/updateState', payload: { waitingSales: isWaiting ? [waiting] : [] } });
  await open('a');
  act(() => pages.a?.onContentProcessDidTerminate?.({} as never));
  expect([stack, moves]).toEqual([left, [move]]);
});

// Both mini-apps get the same path, but only the one from the message list finds it in its
// jumpInfo, with the scene "message". The token becomes the code of the address only where
// needToken asks for it.
it('tells a page how it was opened, and keeps the wishes of the home from it', async () => {
  Global.token = 'T';
  await open('home', { fromPage: 'HomeView', extras: { path: '/x' } });
  await open('message', { fromPage: 'MessageList', businessType: 'b', extras: { path: '/x', needToken: true } });
  expect(pages.home?.getBaseInfo?.()).toMatchObject({ token: 'T', extra: { jumpInfo: { scene: 'default' } } });
  const data = { businessType: 'b', path: '/x' };
  expect(pages.message?.getBaseInfo?.()).toMatchObject({ extra: { jumpInfo: { scene: 'message', data } } });
  expect([pages.home?.uriParams?.code, pages.message?.uriParams?.code]).toEqual([undefined, 'T']);
  await say('home', { functionId: 'getLoginInfo', callbackId: '1' });
  await say('message', { functionId: 'getLoginInfo', callbackId: '2' });
  // Four questions, two answers: this one has no callbackId to answer to, and "constructor" below
  // must not be found as an inherited name.
  await say('message', { functionId: 'getLoginInfo' });
  await say('message', { functionId: 'constructor', callbackId: '3' });
  expect(answers).toEqual([
    ['home', '1', { token: 'T', source: 'Selvo', statusBarHeight: expect.any(Number) }],
    ['message', '2', expect.objectContaining({ token: 'T', extras: expect.objectContaining({ path: '/x' }) })],
  ]);
});

it('opens one screen for a page that was pressed twice', async () => {
  await open('a');
  const press = { functionId: 'jumpToPage', params: { routeName: 'OrderList', props: { tab: 2 } } };
  await say('a', press);
  // Stands for the screen that the first press has opened. The mini-app has lost the focus by
  // then, so the second press must lead nowhere.
  stack.push('OrderList');
  await say('a', press);
  expect(moves).toEqual([{ routeName: 'OrderList', props: { tab: 2 } }]);
});

const ADD = 'app.cart.getAddCartItem';
const store = {
  id: 1,
  name: 'S',
  publicPin: 'walkin',
  storeAddressProvince: '1',
  storeAddressCity: '2',
  storeAddressCountry: '3',
};
// The columns are the heading, the pin that the customer screen hands back, whether the cart takes
// the goods, and whether staff leave while it is asked.
it.each([
  ['a customer who agrees', 'customer', true, false],
  ['a customer who agrees', 'customer', false, false],
  ['a customer who agrees', 'customer', true, true],
  ['whoever has no name', undefined, true, false],
  ['whoever has no name', undefined, false, false],
  ['whoever has no name', undefined, true, true],
])(
  'puts what was chosen into the cart of %s (%s, it goes in: %s, staff leave: %s)',
  async (_, agreed, success, left) => {
    const add = () => {
      // Leaves in the middle of the request, so the answer comes when the mini-app is no longer on
      // top.
      if (left) pop();
      return { success };
    };
    app = freshApp({ answers: { [ADD]: add, 'app.cart.deleteCart': {}, 'app.store.getDetail': { data: store } } });
    letSell();
    // The counter may be the first to ask for the store.
    if (success) dispatch({ type: 'Common/updateState', payload: { publicPin: 'walkin' } });
    else await dispatch({ type: 'Common/getShopInfo' });
    const customerInfo = { pin: 'earlier', name: 'Earlier' };
    // An earlier sale with its own customer, region and kind. It must be replaced as a whole on
    // success and stay untouched otherwise.
    const sale = {
      currentCpin: 'earlier',
      customerInfo,
      regionalAddress: { provinceId: '9' },
      businessType: 'publicSale',
    };
    dispatch({ type: 'Common/updateState', payload: sale as never });
    dispatch({ type: 'orderCheck/setDestination', address: { addressId: 8, provinceId: 9 } as never });
    open('a');
    // Without goods no screen opens, and the last check of answers shows that "none" is never
    // called back.
    await say('a', { functionId: 'tp_oneClickOrder', params: { skuItems: [] }, callbackId: 'none' });
    expect(moves).toEqual([]);
    const skuItems = [{ baseSkuItem: { skuId: '5', num: 3 } }];
    await say('a', { functionId: 'tp_oneClickOrder', params: { skuItems }, callbackId: 'order' });
    // The first move opens the customer screen; its callback is what that screen would call with
    // the pin, or with nothing for a customer without a name.
    const { props } = moves[0] as { props: { callback: (pin?: string) => Promise<void> } };
    move(() => stack.push('CustomerAuth'));
    await act(() => props.callback(agreed));
    // Without a name the sale goes to the store's public pin, "walkin".
    const customerPin = agreed ?? 'walkin';
    const sent = app.calls.find(({ params }) => params.skuItems);
    // The place comes from the store, whose 1, 2 and 3 are joined and ended with 0, and not from
    // the earlier address 8. The outer num stays 1 while the three pieces are counted in
    // baseSkuItem.
    expect(sent?.params).toMatchObject({
      userPin: customerPin,
      locationId: '1-2-3-0',
      addressId: '',
      skuItems: [{ num: 1, itemType: 1, baseSkuItem: { skuId: '5', num: 3, itemType: 1 } }],
    });
    // The page hears the outcome once in all cases, even when staff have left.
    expect(answers).toEqual([['a', 'order', { success, customerPin }]]);
    const cart = { routeName: 'ProductCart', props: { fromPage: 'CommonMiniApp', needClearAuth: true } };
    // The cart opens only if the goods went in and staff stayed. After a failure the pop closes
    // the customer screen; when staff left, it is the one that add made itself, and no other may
    // follow.
    expect(moves.slice(1)).toEqual([success && !left ? cart : 'pop']);
    const served = {
      businessType: 'normal',
      currentCpin: customerPin,
      regionalAddress: { provinceId: '1' },
      customerInfo: expect.not.objectContaining(customerInfo),
    };
    // If staff left, the sale of before must stand although the goods went in, since they may be
    // serving someone else by now.
    expect(app.getState().Common).toMatchObject(success && !left ? served : sale);
  },
);

it.each([true, false])('hands a page the first code that is read (by a terminal: %s)', async (isPosDevice) => {
  app = freshApp({ host: { KivNativeUtil: { openScanPage: async () => {}, closeScanPage: async () => {} } } });
  Global.isPosDevice = isPosDevice;
  await open('a');
  await say('a', { functionId: 'scan', params: { otherPageContainerAttribute: { top: {} } }, callbackId: 'code' });
  // On a terminal no screen is opened, so moves is empty and camera undefined; otherwise it is the
  // scan page with its props.
  const [camera] = moves as { props: ScanRequest }[];
  expect({ ...camera?.props }).not.toHaveProperty('otherPageContainerAttribute.top');
  if (camera) stack.push('ScanPage');
  const read = (data: string) =>
    camera
      ? camera.props.scanCallback?.({ data })
      : emit('onReceiveScanMessage', { type: 'scanData', result: { data } });
  // Two codes in one go, as a reader may send them before the page has closed. Only "1" may
  // arrive, given both as priceTagId and as data.
  act(() => ['1', '2'].forEach(read));
  expect(answers).toEqual([['a', 'code', { priceTagId: '1', data: '1' }]]);
  // The camera page is closed by exactly one pop; the terminal's own scan page is no screen of the
  // stack, so nothing moves.
  expect(moves.slice(1)).toEqual(isPosDevice ? [] : ['pop']);
});

// With autoCloseNativeScanPage false the same callback is used again for each code, in the order
// they were read.
it("hands a page every code that a terminal's scan page reads while it stays open", async () => {
  app = freshApp({ host: { KivNativeUtil: { openScanPage: async () => {}, closeScanPage: async () => {} } } });
  Global.isPosDevice = true;
  await open('a');
  await say('a', { functionId: 'scan', params: { autoCloseNativeScanPage: false }, callbackId: 'code' });
  for (const data of ['1', '2']) emit('onReceiveScanMessage', { type: 'scanData', result: { data } });
  expect(answers).toMatchObject([
    ['a', 'code', { data: '1' }],
    ['a', 'code', { data: '2' }],
  ]);
});
