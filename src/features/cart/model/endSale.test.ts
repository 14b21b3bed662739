import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { CustomerInfo } from '#/features/session/sessionRecords';
import type { CartOwner, ParkedCart } from '../cartRecords';

const customer = { pin: 'c', mobile: '138****2046', yunMidImageUrl: 'x.png' } as CustomerInfo;
const served = { currentCpin: 'c', customerInfo: customer, isPublicPin: false, userInfo: { pin: 'guide' } };

test.each<[string, string, object, number, boolean, string]>([
  ['a customer with goods', 'normal', {}, 2, false, 'park 0 of c'],
  ['a customer with goods', 'prototype', {}, 2, false, 'park 0 of c'],
  ['a customer with goods', 'normal-sellOnCredit', {}, 2, false, ''],
  ['a customer with goods', 'publicSales', {}, 2, false, ''],
  ['a customer without goods', 'normal', {}, 0, false, ''],
  ['a cart that was parked by hand', 'normal', {}, 2, true, ''],
  ['nobody', 'normal', { currentCpin: null, customerInfo: {} }, 2, false, ''],
  ['a customer whom nobody has counted yet', 'normal', { currentCpin: 'next' }, 2, false, 'park 0 of next'],
  ['the public account', 'normal', { isPublicPin: true }, 2, false, 'empty 0 of c'],
  ['the public account', 'publicSales', { isPublicPin: true }, 2, false, 'empty 3 of c'],
  ['the public account', 'publicSales-sellOnCredit', { isPublicPin: true }, 2, false, 'empty 6 of c'],
])(
  'the end of a sale to %s, of type "%s"',
  async (_, businessType, later, quantity, manuallyHandingOrder, expected) => {
    const done: string[] = [];
    const app = freshApp({
      answers: {
        'app.cart.getQueryCartNum': { data: { quantity, cartId: '7' } },
        'app.cart.addCartIntent'({ cartType, customerPin }: ParkedCart) {
          done.push(`park ${cartType} of ${customerPin}`);
          return {};
        },
        'app.cart.deleteCart'({ cartType, userPin }: CartOwner) {
          done.push(`empty ${cartType} of ${userPin}`);
          return { data: {} };
        },
      },
    });
    const { dispatch, getState } = app;
    dispatch({ type: 'Common/updateState', payload: { businessType, ...served } });
    await dispatch({ type: 'ProductCart/getQueryCartNum' });
    dispatch({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder });
    dispatch({ type: 'Common/updateState', payload: later });
    await dispatch({ type: 'ProductCart/endSale' });
    const { Common, ProductCart } = getState();
    expect([Common.currentCpin, Common.customerInfo, Common.isPublicPin]).toEqual([null, {}, false]);
    expect(ProductCart).toMatchObject({ queryCartNum: 0, queryCartId: null, manuallyHandingOrder: false });
    await new Promise((end) => setTimeout(end, 5));
    expect(done.join()).toBe(expected);
  },
);

test('a cart that was parked by hand says nothing of the next customer', async () => {
  const parked: unknown[] = [];
  const { dispatch } = freshApp({
    answers: {
      'app.cart.getQueryCartNum': ({ userPin }: CartOwner) => ({ data: { quantity: 1, cartId: `of ${userPin}` } }),
      'app.cart.addCartIntent'({ cartId }: ParkedCart) {
        parked.push(cartId);
        return {};
      },
    },
  });
  dispatch({ type: 'Common/updateState', payload: { businessType: 'normal', ...served } });
  await dispatch({ type: 'ProductCart/getQueryCartNum' });
  dispatch({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder: true });
  // Their count is asked for anew, and they stay the same customer.
  await dispatch({ type: 'ProductCart/getQueryCartNum' });
  dispatch({ type: 'Common/updateState', payload: { currentCpin: 'next', customerInfo: { pin: 'next' } } });
  await dispatch({ type: 'ProductCart/getQueryCartNum' });
  await dispatch({ type: 'ProductCart/endSale' });
  await vi.waitFor(() => expect(parked).toEqual(['of next']));
});
