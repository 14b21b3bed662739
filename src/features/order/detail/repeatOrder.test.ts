/*
 * Tests selling the goods of an earlier order again, from the call of repeatOrder to the page it
 * ends on. A fresh app answers the cart and address calls, and a played router records the routes.
 * The first test plays the customer's consent by hand; the second starts with the customer already
 * served, so no consent is asked.
 */
import { expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import type { CustomerAuthRequest } from '#/features/customer/openCustomerAuth';
import { serveCustomer } from '#/features/session/customer';
import { Actions } from '#/shell/Actions';
import { repeatOrder } from './repeatOrder';

// Columns: the order's customer, who agrees to be served, and whose cart is filled, undefined when
// nothing may be sold.
it.each([
  ['the same customer', 'anna', 'anna', 'anna'],
  ['another customer', 'anna', 'ben', undefined],
  ['a stranger at another till than before', 'walkin of till 2', 'walkin', 'walkin'],
])('sells an order once more to %s', async (_, pin, agreed, buyer) => {
  const { calls } = freshApp({ answers: { 'app.cart.deleteCart': {}, 'app.cart.getPlanceCartItem': {} } });
  letSell();
  const routes = playRouter('HomeView', 'MasterOrderDetail');
  const push = vi.spyOn(Actions, 'push');
  // The same goods on two lines, with different services.
  repeatOrder(pin, [{ skuId: '1' }, { skuId: 1, num: 2 }]);
  // The request for consent travels in the props of the pushed page; its callback is what that
  // page would call.
  const request = push.mock.lastCall?.[0]?.props as CustomerAuthRequest;
  const isPublicPin = agreed === 'walkin';
  serveCustomer({ pin: agreed, isPublicPin });
  await request.callback?.(isPublicPin ? undefined : agreed);
  const sold = calls.filter(({ functionId }) => functionId === 'app.cart.getPlanceCartItem');
  expect(sold.map(({ params }) => params.userPin)).toEqual(buyer ? [buyer] : []);
  // Ids '1' and 1 are one sku, and a missing num counts as 1, so 1 + 2 gives 3. Without a sale the
  // loop has nothing to check.
  for (const { params } of sold) expect(params.skuItems).toMatchObject([{ baseSkuItem: { skuId: '1', num: 3 } }]);
  expect(routes.at(-1)).toBe(buyer ? 'OrderCheckout' : 'MasterOrderDetail');
});

test.each([
  ["the customer's own address, which didn't come before", undefined, 'a1'],
  ['the region that was chosen since', { provinceId: 9 }, undefined],
])('an order that is sold once more goes to %s', async (_, chosen, addressId) => {
  // Read at each call, so the first question fails and a later one can succeed.
  let addresses: object = { success: false };
  const { dispatch, getState } = freshApp({
    answers: { 'app.cart.address.queryAddress': () => addresses, 'app.cart.getPlanceCartItem': {} },
  });
  letSell();
  const routes = playRouter('HomeView', 'MasterOrderDetail');
  serveCustomer({ pin: 'anna' });
  await dispatch({ type: 'address/getNewAddress', isInitAddress: true });
  // A region other than the store's keeps repeatOrder from asking for the address again, so no
  // addressId turns up.
  dispatch({ type: 'Common/setRegionalAddress', address: chosen });
  addresses = { data: { addressList: [{ addressId: 'a1', addressDefault: true, effectiveFlag: true }] } };
  repeatOrder('anna', [{ skuId: '1' }]);
  // repeatOrder returns before its work is done, so the test waits for the checkout page.
  await vi.waitFor(() => expect(routes.at(-1)).toBe('OrderCheckout'));
  expect(getState().Common.regionalAddress.addressId).toBe(addressId);
});
