/*
 * Checks that the ways into a sale open a page only for staff who have both a selling menu and a
 * store. The first test starts each way in a fresh app and reads the played router's list of
 * routes to see whether a page was added. The second calls `isSaleGranted` directly, with no
 * store, to pin down which menu grants which kind of sale.
 */
import { renderHook } from '@testing-library/react';
import { expect, it, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { letSell } from '#/../tests/letSell';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { openBanner } from '#/features/home/newHome/banner/bannerTarget';
import { handleProductButtonClick } from '#/features/home/newHome/products/openProduct';
import { repeatOrder } from '#/features/order/detail/repeatOrder';
import type { Product } from '#/features/product/detail/useProduct';
import { useSelling } from '#/features/product/detail/useSelling';
import { authorizeCustomer } from '#/features/product/list/cart/customerSale';
import { usePacks } from '#/features/product/packs/usePacks';
import { usePieceOrder } from '#/features/product/pieces/usePieceOrder';
import { cpos_uuid } from '#/shell/miniApps';
import { oneAtATime } from '#/shell/useAlone';
import { isSaleGranted } from './permissions';

const product = { detail: {}, kind: {}, terms: { current: { authorizedScene: 4 } } } as unknown as Product;
/**
 * Each entry is a function, so nothing touches the store or renders a hook before the test has set
 * up its app.
 */
const ways: Record<string, () => unknown> = {
  'a product on the home': () => handleProductButtonClick({ skuId: '1' }, 'order'),
  'a banner on the home': () => openBanner({ id: 'b', imageUrl: '', linkType: '3', linkUrl: '1' }),
  'a list of goods': authorizeCustomer,
  "a product's page": () => renderHook(() => useSelling(product, oneAtATime())).result.current.addToCart(),
  'a discount pack': () => renderHook(() => usePacks(4)).result.current.addShoppingCart({ packId: 1 }),
  'a single piece': () => renderHook(() => usePieceOrder(product, true, oneAtATime())).result.current(),
  'an earlier order': () => repeatOrder('anna', []),
};

// Crosses every way with three situations. The first two each lack one condition, so neither a
// menu nor a store can be enough alone; a `shopId` of null fails the number check in
// `belongsToStore`.
it.each(
  Object.keys(ways).flatMap((way) => [
    [way, 'without a menu that sells', () => {}, 1, false],
    [way, 'without a store', letSell, null, false],
    [way, 'with both', letSell, 1, true],
  ]) as Array<[string, string, () => void, number | null, boolean]>,
)('begins a sale by %s %s: %s', async (way, _, grant, shopId, isBegun) => {
  vi.spyOn(KivToast, 'showString').mockReturnValue();
  const { dispatch } = freshApp({ answers: { 'app.store.getDetail': { data: { id: 1 } } } });
  const routes = playRouter('HomeView');
  grant();
  dispatch({ type: 'Common/setUserInfo', userInfo: { pin: 'guide', shopId } });
  await ways[way]?.();
  // Two routes are `HomeView` and the page that the sale opened, which may come after the way's
  // own promise has settled.
  if (isBegun) await vi.waitFor(() => expect(routes).toHaveLength(2));
  else {
    // Nothing signals that no page will open, so a late one gets 50 ms to show up.
    await new Promise((done) => setTimeout(done, 50));
    expect(routes).toEqual(['HomeView']);
  }
});

// The suffix matters: `ProductListSearch/normal` grants "normal" but not "normal-sellOnCredit",
// which needs `SellOnCreditHome`.
test.each([
  ['normal', { menuRouter: 'ProductListSearch/normal' }, true],
  ['normal', { miniAppCode: cpos_uuid }, true],
  ['normal', { menuRouter: 'ProductListSearch/prototype' }, false],
  ['normal-sellOnCredit', { menuRouter: 'ProductListSearch/normal' }, false],
  ['normal-sellOnCredit', { menuRouter: 'SellOnCreditHome' }, true],
  ['publicSales', { miniAppCode: cpos_uuid }, false],
])('a sale of type "%s" is granted by %j: %s', (businessType, menu, expected) => {
  const powerInfoList = [{ moduleAppList: [{ moduleCode: 'M', ...menu }] }];
  expect(isSaleGranted({ businessType, powerInfoList })).toBe(expected);
});
