/*
 * Checks that walk-in customers, who share one account, never meet goods of the one before. The
 * faked service keeps real contents by cart type, so the tests look at what is left in a cart and
 * not at which calls were made.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { CartOwner } from '../cartRecords';

let app: App;
let isDown: boolean;
/** What lies in the carts that strangers share, by kind. */
let carts: Record<string, string[]>;
beforeEach(() => {
  isDown = false;
  carts = { 0: ['theirs'], 4: ['theirs'] };
  const goodsOf = ({ cartType = 0 }: Partial<CartOwner>) => carts[cartType] ?? [];
  app = freshApp({
    answers: {
      'app.cart.deleteCart': (owner: CartOwner) => {
        // Fails before the cart is touched, so the stranger's goods stay in it.
        if (isDown) return { success: false, message: '繁忙' };
        carts[owner.cartType] = [];
        return { data: {} };
      },
      'app.cart.getAddCartItem': (owner: CartOwner) => {
        carts[owner.cartType] = [...goodsOf(owner), 'own'];
        return { data: {} };
      },
      'app.cart.getQueryCartNum': (owner: CartOwner) => ({ data: { quantity: goodsOf(owner).length, cartId: '1' } }),
      'app.cart.getCartInfo': (owner: CartOwner) => ({ data: { id: goodsOf(owner).join() } }),
    },
  });
  app.dispatch({ type: 'Common/updateState', payload: { userInfo: { pin: 'guide' }, businessType: 'normal' } });
});
const begin = () => app.dispatch({ type: 'Common/serveCustomer', pin: 'walkin', isPublicPin: true });
const owner = (cartType: number) => ({ cartType, userPin: 'walkin' });
const add = (cartType: number) => app.dispatch({ type: 'ProductCart/addCart', params: owner(cartType) });

// Goods are added twice because the cart may be emptied only before its first use: emptying it
// again would leave a single `own`.
it.each([0, 4])('holds nothing of the stranger before once goods are put into cart %i', async (cartType) => {
  await begin();
  await add(cartType);
  await add(cartType);
  expect(carts[cartType]).toEqual(['own', 'own']);
});

it('takes no goods, and shows none, while it could not be emptied', async () => {
  isDown = true;
  await begin();
  await add(0);
  expect(await app.dispatch({ type: 'ProductCart/getCartInfo', params: owner(0) })).toBe(false);
  expect([carts[0], app.getState().ProductCart.queryCartNum]).toEqual([['theirs'], 0]);
  // A failed emptying is forgotten, so the next addition tries once more and then goes through.
  isDown = false;
  await add(0);
  // The new count may arrive after `addCart` has settled, hence the wait.
  await vi.waitFor(() => expect(app.getState().ProductCart.queryCartNum).toBe(1));
  expect(carts[0]).toEqual(['own']);
});

// Without `isPublicPin` nothing is emptied, so `theirs` stays in front of `own`.
test('known customers keep what they have in their own', async () => {
  await app.dispatch({ type: 'Common/serveCustomer', pin: 'anna' });
  await app.dispatch({ type: 'ProductCart/addCart', params: { cartType: 0, userPin: 'anna' } });
  expect(carts[0]).toEqual(['theirs', 'own']);
});
