/*
 * Checks how a customer's cart is parked and what a customer is asked to agree to. `serve` builds
 * a fresh app, puts a sale into it and replaces the parking action by a mock; the tests then call
 * the real functions and look at the served customer and the parked params. The cart count comes
 * from a played server answer, which is how a test picks a filled, an empty or an uncounted cart.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { KivToast } from '#/components/dialog/KivToast';
import type { ParkedCart } from '#/features/cart/cartRecords';
import * as customerAuth from '#/features/customer/openCustomerAuth';
import type { CommonState } from '#/features/session/commonState';
import { type AnyFunction, type Dispatch, getStore, setStore } from '#/shell/store';
import { canPark } from '../saleTypes';
import { authorizeCustomer, onSubHangingOrder } from './customerSale';

interface Parking {
  params: ParkedCart;
  successCallback?: () => void;
}

/** Serves a customer with two pieces in the cart, whom nobody has counted yet. Parking is played here. */
function serve(
  sale: Partial<CommonState> = {},
  counted: () => object = () => ({ data: { quantity: 2, cartId: '9' } }),
) {
  // Resolves without calling `successCallback`, so by default parking ends without success and the
  // customer has to stay.
  const parked = vi.fn(async (_: Parking) => {});
  const played: Partial<Record<string, AnyFunction>> = { 'ProductCart/addCartIntent': parked };
  const app = freshApp({ answers: { 'app.cart.getQueryCartNum': counted } });
  // Only the actions named in `played` are caught; the others reach the app's own dispatch.
  const dispatch = ((action) => (played[action.type] ?? app.dispatch)(action)) as Dispatch;
  // `getSale` needs the wrapped dispatch as well, because parking dispatches through the sale it
  // started with.
  setStore({ ...app, dispatch, getSale: () => ({ ...app, dispatch }) });
  const customerInfo = { pin: 'c', mobile: '138****2046' };
  // `sale` comes last so that a test can override a field. The pin in `customerInfo` stays "c"
  // even when `currentCpin` is another.
  const payload = { businessType: 'normal', currentCpin: 'c', customerInfo, ...sale };
  app.dispatch({ type: 'Common/updateState', payload });
  letSell();
  const served = () => app.getState().Common.currentCpin;
  return { parked, served };
}

test('a customer is forgotten once their cart is parked, and not before', async () => {
  const { parked, served } = serve();
  await onSubHangingOrder('ProductListView');
  expect(served()).toBe('c');

  let park = () => {};
  parked.mockImplementation(
    ({ successCallback }) =>
      new Promise((done) => {
        // Lets the test decide when parking succeeds: the callback runs first, then the promise
        // resolves.
        park = () => {
          successCallback?.();
          done();
        };
      }),
  );
  const first = onSubHangingOrder('ProductListView');
  // Comes while the first call still holds the lock, so it returns without parking.
  await onSubHangingOrder('ProductListView');
  // The first call isn't awaited and looks for the cart before it parks, hence the wait. Two calls
  // are right: one from the default mock above, one from `first`.
  await vi.waitFor(() => expect(parked).toHaveBeenCalledTimes(2));
  expect(served()).toBe('c');
  park();
  await first;
  expect(served()).toBeNull();
  expect(parked.mock.lastCall?.[0].params).toMatchObject({
    customerPhone: '138****2046',
    customerPin: 'c',
    cartId: '9',
    cartType: 0,
  });
});

// The columns are the kind of cart, the server's answer, the customer left afterwards and the
// message. An empty cart ends the service; an uncounted one keeps the customer, as there may be
// something in it.
test.each<[string, object, string | null, string]>([
  ['empty', { data: { quantity: 0, cartId: null } }, null, '购物车还没有商品，已结束服务'],
  ['unknown', { success: false }, 'c', '购物车查询失败，请重试'],
])('a cart that is %s is not parked, and staff hear of it', async (_, answer, customer, text) => {
  const told = vi.spyOn(KivToast, 'showString').mockReturnValue();
  const { parked, served } = serve({}, () => answer);
  await onSubHangingOrder('ProductListView');
  expect([parked.mock.calls.length, served(), told.mock.lastCall?.[0]]).toEqual([0, customer, text]);
});

// Here `customerInfo` still belongs to "c" while "next" is served, so its number must not be used.
test("a cart is never parked with the last customer's phone number", async () => {
  const { parked } = serve({ currentCpin: 'next' });
  await onSubHangingOrder('ProductListView');
  expect(parked.mock.lastCall?.[0].params).toMatchObject({ customerPin: 'next', customerPhone: undefined });
});

test.each([
  ['normal', '', false, true],
  ['prototype', '', false, true],
  ['normal', '', true, false],
  ['publicSales', '', false, false],
  ['normal-sellOnCredit', '', false, false],
  ['normal', 'contractSales', false, false],
  ['normal', 'opportunitySales', false, false],
] as const)('a cart of type "%s" in the scene "%s" (walk-in: %s) can be parked: %s', (...sale) => {
  const [businessType, salesScene, isPublicPin, expected] = sale;
  serve({ businessType, salesScene, isPublicPin });
  expect(canPark(getStore().getState().Common)).toBe(expected);
});

// The rows also fix which rule wins: a sales scene beats credit (14, not 11), and credit beats
// public sales (11, not 6).
test.each([
  ['normal', '', 4],
  ['normal-sellOnCredit', '', 11],
  ['publicSales', '', 6],
  ['publicSales-sellOnCredit', '', 11],
  ['normal', 'contractSales', 14],
  ['normal-sellOnCredit', 'quickSales', 14],
] as const)('a customer agrees to a sale of type "%s" in the scene "%s" as %i', (businessType, salesScene, scene) => {
  const opened = vi.spyOn(customerAuth, 'openCustomerAuth').mockReturnValue();
  serve({ businessType, salesScene, userInfo: { shopId: 7 } });
  authorizeCustomer();
  expect(opened.mock.lastCall?.[0].scene).toEqual({
    businessTypeCode: '1',
    authorizedScene: scene,
    content: '{"shopId":7}',
  });
});
