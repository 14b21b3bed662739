/*
 * Reads the packs and the open ids from the store and sends a chosen pack to the cart. When nobody
 * is served, the pack waits in a ref while the authorization page is open, and that page's
 * callback takes up the same addition again. The open ids live in the store, so they outlast the
 * page.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { maySell } from '#/features/permissions/maySell';
import { sameCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { DiscountPack } from '../detail/productRecords';
import { useDetailState } from '../detail/useDetailState';
import { useSaleKind } from '../saleKind';
import { packAdditionOf } from './packAddition';

/** The authorization page has closed by then. */
const AFTER_AUTHORIZATION = 500;

/** The packs of the product on show: which are open, and their way into the cart. */
export function usePacks(authorizedScene?: number) {
  const { detail, cart, cartType, right } = useSaleKind();
  const productSuits = useDetailState((state) => state.productSuits);
  const selectedPackIDs = useDetailState((state) => state.selectedPackIDs);
  // The action goes to the detail slice named by the sale kind, the same slice the product is read
  // from.
  const setOpen = (ids: typeof selectedPackIDs) =>
    dispatch({ type: `${detail}/setSelectedPackIDs` as const, selectedPackIDs: ids });
  const packs = productSuits?.packList ?? [];
  const alone = useAlone();
  /** Waits for a customer. */
  const disCountProduct = useRef<DiscountPack>(null);
  // Leaving the page gives up the waiting pack, so a late callback adds nothing.
  useRouteClosed(() => {
    disCountProduct.current = null;
  });

  // Ids left open earlier win over the first pack, and an empty list changes nothing.
  const initSelectedPackIDs = useEffectEvent(() => {
    if (!selectedPackIDs.length && packs[0]) setOpen([packs[0].packId]);
  });
  // A layout effect runs before the first paint, so the first pack doesn't open visibly late.
  useLayoutEffect(() => initSelectedPackIDs(), []);

  const resume = async () => {
    // The pack goes to the customer's own region.
    const region = dispatch({ type: 'address/getNewAddress', isInitAddress: true });
    // Taken before the wait and asked after it, so a change of customer meanwhile drops the pack.
    const isServed = sameCustomer();
    Actions.pop();
    // The region request is already running, so both waits overlap; the slower one decides. The
    // addition needs the region in the store.
    await KivLoading.during(() => Promise.all([region, wait(AFTER_AUTHORIZATION)]));
    // Read after the wait, because closing the route in the meantime empties the ref.
    const pack = disCountProduct.current;
    if (pack && isServed()) addShoppingCart(pack);
  };
  const addShoppingCart = (pack: DiscountPack): void => {
    if (alone.isLocked() || !maySell(right)) return;
    // Read from the store at the time of the call, not from the render, so a resumed addition sees
    // the customer and region set since the press.
    const { Common, [detail]: product } = getStore().getState();
    if (!Common.currentCpin) {
      disCountProduct.current = pack;
      const content = JSON.stringify({ shopId: Common.userInfo.shopId });
      openCustomerAuth({ scene: { businessTypeCode: '1', authorizedScene, content }, callback: () => void resume() });
      return;
    }
    // From here on the pack no longer waits, so another resume can't add it twice.
    disCountProduct.current = null;
    const params = packAdditionOf(pack, product.productDetail, Common, cartType);
    const callBack = () => toast(t('addToCartSuccess'));
    void alone(() => dispatch({ type: `${cart}/addCart` as const, params, callBack }));
  };

  return {
    packs,
    addrPrefix: productSuits?.addrPrefix ?? '',
    isOpen: (packId: string | number) => selectedPackIDs.includes(packId),
    onSelect(packId: string | number) {
      // A shorter list means the pack was open and is now closed; otherwise it is appended. From
      // [1], pressing 2 gives [1, 2], and pressing 1 then gives [2].
      const others = selectedPackIDs.filter((id) => id !== packId);
      setOpen(others.length < selectedPackIDs.length ? others : [...selectedPackIDs, packId]);
    },
    addShoppingCart,
  };
}
