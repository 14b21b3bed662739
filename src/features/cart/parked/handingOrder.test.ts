/*
 * Runs the parked-cart effects against a fresh app with played answers. The tests cover which
 * carts and customers are kept, which cart type the service is asked for, and what happens when
 * answers arrive out of order, a deletion breaks off or a list fails. Where order matters, a
 * promise is held open and released by hand.
 */
import { expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivToast } from '#/components/dialog/KivToast';
import type { SaleState } from '#/features/session/commonState';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import type { ParkedSearch } from './handingOrderService';

const LIST = 'app.cart.cartIntent.getCartIntentList';
const CUSTOMERS = 'app.authorize.getEffectiveCustomerList';

/**
 * Gives shop 7 and one known customer, 'c'. An entry in `answers` under the same key replaces that
 * default, as it is spread later. `asked` lists the parameters of the calls to one function in
 * order.
 */
function open(answers: Fresh['answers'] = {}, salesScene: SaleState['salesScene'] = '') {
  const app = freshApp({
    answers: {
      [CUSTOMERS]: { data: { list: [{ customerPin: 'c', customerMobilePhone: '138****2046' }] } },
      ...answers,
    },
  });
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { shopId: 7 }, salesScene } });
  const asked = (functionId: string) =>
    app.calls.filter((call) => call.functionId === functionId).map(({ params }) => params);
  return { ...app, asked, parked: () => app.getState().handingOrder };
}

test('carts without goods are left out, their customers are not', async () => {
  const carts = [
    { id: '1', customerPin: 'c', skuList: [{ skuId: '1' }] },
    { id: '2', customerPin: 'd', skuList: [] },
    { id: '3' },
  ];
  const { dispatch, parked, asked } = open({ [LIST]: { data: carts } });
  await dispatch({ type: 'handingOrder/getHangingOrderData' });
  expect(parked()).toMatchObject({
    handingOrderData: [{ id: '1' }],
    handingUserInfo: [{ pin: 'c', mobile: '138****2046' }],
  });
  // Three carts give two pins: 'd' is asked for although its cart is empty, and cart 3 has no pin
  // to send. Hence the size of 2.
  expect(asked(CUSTOMERS)).toEqual([{ customerPinSet: ['c', 'd'], shopId: 7, interfaceVersion: 1, size: 2 }]);
  dispatch({ type: 'handingOrder/setInit' });
  expect(parked()).toMatchObject({ handingOrderData: null, handingUserInfo: [] });
});

// The last column is the type that is sent; undefined stands for no request at all. A shopkeeper's
// 0 becomes 10, but in contract sales it has already become '12', which the shopkeeper's rule
// leaves alone.
test.each<[number, boolean, SaleState['salesScene'], unknown]>([
  [0, false, '', 0],
  [9, false, '', 9],
  [0, true, '', 10],
  [9, true, '', undefined],
  [0, true, 'contractSales', '12'],
])('carts of type %s, for a shopkeeper: %s, in the scene "%s"', async (cartType, isShopKeeper, scene, expected) => {
  const { dispatch, parked, asked } = open({ [LIST]: { data: [] } }, scene);
  Global.identityInfo.isShopKeeper = isShopKeeper;
  await dispatch({ type: 'handingOrder/getHangingOrderData', payload: { cartType } });
  expect(asked(LIST)[0]?.cartType).toBe(expected);
  // An empty answer gives an empty list; a question that was never sent gives null.
  expect(parked().handingOrderData).toEqual(expected === undefined ? null : []);
});

test('the tab that shows keeps its own carts, also after a deletion', async () => {
  // Each list request adds its own release here, so the test decides which answer comes first.
  const waiting: Array<() => void> = [];
  const { dispatch, parked, asked } = open({
    [LIST]: ({ cartType }: ParkedSearch) =>
      new Promise((done) => waiting.push(() => done({ data: [{ id: `${cartType}`, skuList: [{}] }] }))),
    'app.cart.cartIntent.deleteCartIntent': {},
  });
  const first = dispatch({ type: 'handingOrder/getHangingOrderData' });
  const search = { cartType: 9, customerPin: 'c' };
  const second = dispatch({ type: 'handingOrder/getHangingOrderData', payload: search });
  await vi.waitFor(() => expect(waiting.length).toBe(2));
  // The newer question, type 9, is answered first, so the answer for type 0 arrives last and must
  // change nothing. `splice(0)` also empties the queue, so the wait for one entry below counts
  // only the reload.
  for (const answer of waiting.splice(0).reverse()) answer();
  await Promise.all([first, second]);
  expect(parked().handingOrderData?.map(({ id }) => id)).toEqual(['9']);

  const finishCallback = vi.fn();
  const deletion = dispatch({ type: 'handingOrder/delHangingOrderData', params: { id: '9' }, finishCallback });
  await vi.waitFor(() => expect(waiting.length).toBe(1));
  waiting[0]?.();
  await deletion;
  // The reload after the deletion repeats the whole search on show, `customerPin` included.
  expect([asked(LIST).at(-1), finishCallback.mock.calls.length]).toEqual([search, 1]);
});

// The deletion starts while type 0 shows, and then the tab moves to 9. The look must ask for type
// 0, where cart '0' is still found, so the failure is said. In the list of type 9 it would be
// absent and pass for deleted.
test('a cart whose deletion broke off is looked for where it was, whatever tab shows by then', async () => {
  let breakOff = () => {};
  const { dispatch, asked } = open({
    [LIST]: ({ cartType }: ParkedSearch) => ({ data: [{ id: `${cartType}`, skuList: [{}] }] }),
    'app.cart.cartIntent.deleteCartIntent': () =>
      new Promise((_, fail) => (breakOff = () => fail(new Error('no connection')))),
  });
  const said = vi.spyOn(KivToast, 'showString');
  await dispatch({ type: 'handingOrder/getHangingOrderData' });
  const deletion = dispatch({ type: 'handingOrder/delHangingOrderData', params: { id: '0' } });
  // `breakOff` gets its real function only when the request is made.
  await vi.waitFor(() => expect(asked('app.cart.cartIntent.deleteCartIntent').length).toBe(1));
  await dispatch({ type: 'handingOrder/getHangingOrderData', payload: { cartType: 9 } });
  breakOff();
  await deletion;
  expect(said.mock.calls.map(([text]) => text)).toEqual([t('requestError')]);
});

// Both become null, although the customers start as an empty list.
test('a list that fails shows nothing', async () => {
  const { dispatch, parked } = open({ [LIST]: { success: false } });
  await dispatch({ type: 'handingOrder/getHangingOrderData' });
  expect(parked()).toMatchObject({ handingOrderData: null, handingUserInfo: null });
});
