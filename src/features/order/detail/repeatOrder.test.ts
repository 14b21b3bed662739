import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import type { CustomerAuthRequest } from '#/features/customer/shared/openCustomerAuth';
import { serveCustomer } from '#/features/session/shared/customer';
import { Actions } from '#/shell/Actions';
import { repeatOrder } from './repeatOrder';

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
  const request = push.mock.lastCall?.[0]?.props as CustomerAuthRequest;
  const isPublicPin = agreed === 'walkin';
  serveCustomer({ pin: agreed, isPublicPin });
  await request.callback?.(isPublicPin ? undefined : agreed);
  const sold = calls.filter(({ functionId }) => functionId === 'app.cart.getPlanceCartItem');
  expect(sold.map(({ params }) => params.userPin)).toEqual(buyer ? [buyer] : []);
  for (const { params } of sold) expect(params.skuItems).toMatchObject([{ baseSkuItem: { skuId: '1', num: 3 } }]);
  expect(routes.at(-1)).toBe(buyer ? 'OrderCheckout' : 'MasterOrderDetail');
});
