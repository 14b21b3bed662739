/*
 * Ends a sale from various starting states and checks whether the cart is parked, deleted or left
 * alone. Parking and deleting are replaced by spies, so only the decision and the reset of the
 * state are tested.
 */
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { CustomerInfo } from '#/features/session/records';
import { productCart } from './productCartModel';

const customer = { pin: 'c', mobile: '138', yunMidImageUrl: 'x.png' } as CustomerInfo;
const served = { currentCpin: 'c', customerInfo: customer, isPublicPin: false };

// The two objects override the `Common` state and the cart's state; the last text is the expected
// call, empty when there is none. The number in it is the cart type, so a public credit sale
// deletes cart 6.
test.each<[string, string, object, object, string]>([
  ['a customer with goods', 'normal', {}, {}, 'park 0 of c'],
  ['a customer with goods', 'prototype', {}, {}, 'park 0 of c'],
  ['a customer with goods', 'normal-sellOnCredit', {}, {}, ''],
  ['a customer with goods', 'publicSales', {}, {}, ''],
  ['a customer without goods', 'normal', {}, { queryCartNum: 0 }, ''],
  ['a cart that was parked by hand', 'normal', {}, { manuallyHandingOrder: true }, ''],
  ['nobody', 'normal', { currentCpin: null, customerInfo: {} }, {}, ''],
  ["the last customer's record", 'normal', { currentCpin: 'next' }, {}, ''],
  ['the public account', 'normal', { isPublicPin: true }, {}, 'delete 0 of c'],
  ['the public account', 'publicSales', { isPublicPin: true }, {}, 'delete 3 of c'],
  ['the public account', 'publicSales-sellOnCredit', { isPublicPin: true }, {}, 'delete 6 of c'],
])('the end of a sale to %s, of type "%s"', (_, businessType, common, cart, expected) => {
  const park = vi.spyOn(productCart.effects, 'addCartIntent').mockResolvedValue();
  const empty = vi.spyOn(productCart.effects, 'deleteCart').mockResolvedValue();
  const app = freshApp();
  const { dispatch } = app;
  // `common` is spread last, so that a row can replace single fields of the served customer.
  dispatch({ type: 'Common/updateState', payload: { businessType, ...served, ...common } });
  const { queryCartNum = 2, manuallyHandingOrder = false } = cart as {
    queryCartNum?: number;
    manuallyHandingOrder?: boolean;
  };
  dispatch({ type: 'ProductCart/setQueryNum', queryCartNum, cartId: '7' });
  dispatch({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder });
  // Not awaited: the calls and the reset must happen before `dispatch` returns, or the checks
  // below would miss them.
  void dispatch({ type: 'ProductCart/endSale' });
  const done = [
    ...park.mock.calls.map(([{ params }]) => `park ${params.cartType} of ${params.customerPin}`),
    ...empty.mock.calls.map(([{ params }]) => `delete ${params.cartType} of ${params.userPin}`),
  ];
  expect(done.join()).toBe(expected);
  // The reset is due in every row, also where nothing was parked or deleted.
  const { Common, ProductCart } = app.getState();
  expect([Common.currentCpin, Common.customerInfo, Common.isPublicPin]).toEqual([null, {}, false]);
  expect(ProductCart).toMatchObject({ queryCartNum: 0, queryCartId: null, manuallyHandingOrder: false });
});
