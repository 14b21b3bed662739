import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { toast } from '#/components/common/KivToast';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { DiscountPack } from '../detail/records';
import { packAdditionOf } from './packAddition';

/** The authorization page has closed by then. */
const AFTER_AUTHORIZATION = 500;

type PackIds = ReadonlyArray<string | number>;
const setOpen = (selectedPackIDs: PackIds) => dispatch({ type: 'productDetail/setSelectedPackIDs', selectedPackIDs });

/** The packs of the product on show: which are open, and their way into the cart. */
export function usePacks(authorizedScene: number) {
  const productSuits = useSelect((state) => state.productDetail.productSuits);
  const selectedPackIDs = useSelect((state) => state.productDetail.selectedPackIDs);
  const packs = productSuits?.packList ?? [];
  const isLocked = useRef(false);
  /** Waits for a customer. */
  const disCountProduct = useRef<DiscountPack>(null);
  useRouteClosed(() => {
    disCountProduct.current = null;
  });

  const initSelectedPackIDs = useEffectEvent(() => {
    if (!selectedPackIDs.length && packs[0]) setOpen([packs[0].packId]);
  });
  useLayoutEffect(() => initSelectedPackIDs(), []);

  const resume = () => {
    Actions.pop();
    setTimeout(() => {
      const pack = disCountProduct.current;
      if (pack && getStore().getState().Common.currentCpin) addShoppingCart(pack);
    }, AFTER_AUTHORIZATION);
  };
  const addShoppingCart = (pack: DiscountPack): void => {
    if (isLocked.current) return;
    const { Common, productDetail } = getStore().getState();
    if (!Common.currentCpin) {
      disCountProduct.current = pack;
      const content = JSON.stringify({ shopId: Common.userInfo.shopId });
      openCustomerAuth({ scene: { businessTypeCode: '1', authorizedScene, content }, callback: resume });
      return;
    }
    isLocked.current = true;
    disCountProduct.current = null;
    void dispatch({
      type: 'ProductCart/addCart',
      params: packAdditionOf(pack, productDetail.productDetail, Common),
      callBack: () => toast(t('addToCartSuccess')),
      finishCallback() {
        isLocked.current = false;
      },
    });
  };

  return {
    packs,
    addrPrefix: productSuits?.addrPrefix ?? '',
    isOpen: (packId: string | number) => selectedPackIDs.includes(packId),
    onSelect(packId: string | number) {
      const others = selectedPackIDs.filter((id) => id !== packId);
      setOpen(others.length < selectedPackIDs.length ? others : [...selectedPackIDs, packId]);
    },
    addShoppingCart,
  };
}
