import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import type { ParkedCart } from '#/features/cart/records';
import * as customerAuth from '#/features/customer/openCustomerAuth';
import type { CommonState } from '#/features/session/common/commonModel';
import { type AnyFunction, type Dispatch, dispatch, getStore, setStore } from '#/shell/store';
import { canPark } from '../saleTypes';
import { authorizeCustomer, onSubHangingOrder } from './customerSale';

interface Parking {
  params: ParkedCart;
  successCallback?: () => void;
}

/** Serves a customer who has two pieces in the cart. What is asked of the cart is played here. */
function serve(sale: Partial<CommonState> = {}) {
  const parked = vi.fn(async (_: Parking) => {});
  const played: Partial<Record<string, AnyFunction>> = { 'ProductCart/addCartIntent': parked };
  const app = freshApp();
  setStore({ ...app, dispatch: ((action) => (played[action.type] ?? app.dispatch)(action)) as Dispatch });
  const customerInfo = { pin: 'c', mobile: '138****2046' };
  const payload = { businessType: 'normal', currentCpin: 'c', customerInfo, ...sale };
  app.dispatch({ type: 'Common/updateState', payload });
  app.dispatch({ type: 'ProductCart/setQueryNum', queryCartNum: 2, cartId: '9' });
  letSell();
  const left = () => [app.getState().Common.currentCpin, app.getState().ProductCart.queryCartNum];
  return { parked, left };
}

test('a customer is forgotten once their cart is parked, and not before', async () => {
  const { parked, left } = serve();
  await onSubHangingOrder();
  expect(left()).toEqual(['c', 2]);

  let park = () => {};
  parked.mockImplementation(
    ({ successCallback }) =>
      new Promise((done) => {
        park = () => {
          successCallback?.();
          done();
        };
      }),
  );
  const first = onSubHangingOrder();
  await onSubHangingOrder();
  expect(left()).toEqual(['c', 2]);
  park();
  await first;
  expect(left()).toEqual([null, 0]);
  expect(parked).toHaveBeenCalledTimes(2);
  expect(parked.mock.lastCall?.[0].params).toMatchObject({
    customerPhone: '138****2046',
    customerPin: 'c',
    cartId: '9',
    cartType: 0,
  });
});

test('without a cart, the customer is forgotten at once', async () => {
  const { parked, left } = serve();
  dispatch({ type: 'ProductCart/setQueryNum', queryCartNum: 0, cartId: null });
  await onSubHangingOrder();
  expect(parked).not.toHaveBeenCalled();
  expect(left()).toEqual([null, 0]);
});

test("a cart is never parked with the last customer's phone number", async () => {
  const { parked } = serve({ currentCpin: 'next' });
  await onSubHangingOrder();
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
