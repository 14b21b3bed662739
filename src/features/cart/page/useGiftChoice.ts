/*
 * Keeps the choice of gifts for one promotion and sends it to the cart. The promotion is a
 * snapshot from the store, the unusable products are followed live, and the ticks are local. Both
 * `checkGift` and `addGift` work from `checkedList`, the ticks without what has since run out.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { useSaleKind } from '#/features/product/saleKind';
import { getCartType } from '#/features/session/saleTypes';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { cartItemTypes, type ManGift } from '../cartRecords';
import type { CartName } from '../model/question';
import { isGone } from './cartRows';

const GIFT = 3;
const CHOSEN = 2;
const NOT_OFFERED = 3;

/** The gifts of a promotion, and those that the customer takes. */
export function useGiftChoice(cart: CartName) {
  const { cartType = getCartType() } = useSaleKind();
  const closePage = useClosePage();
  // Held for the life of the page, so the gift objects stay the same ones and can be compared by
  // reference in `checkGift`.
  const [promotion] = useState(() => getStore().getState()[cart].currentManSuit);
  const { imgPrefix = '', unusableProducts } = useSelect((state) => state[cart].cartInfos);
  const isUnusable = ({ skuId }: ManGift) => isGone(unusableProducts, skuId, GIFT);
  const giftList = (promotion.manGifts ?? []).filter((gift) => gift && gift.giftSelectState !== NOT_OFFERED);
  const [checked, setChecked] = useState(() =>
    giftList.filter((gift) => gift.giftSelectState === CHOSEN && !isUnusable(gift)),
  );
  // One may run out while the guide is choosing.
  const checkedList = checked.filter((gift) => !isUnusable(gift));
  // At least one: a `giftNum` of 0, null or undefined gives 1, while 3 gives 3.
  const limit = Math.max(1, promotion.giftNum ?? 1);

  return {
    promotion,
    imgPrefix,
    giftList,
    checkedList,
    isUnusable,

    // With a limit of 1 a new gift replaces the old one. With a limit of 2 a third is refused with
    // a toast, unless one of the two has run out, as that one no longer counts.
    checkGift(gift: ManGift): void {
      if (isUnusable(gift)) return;
      if (checkedList.includes(gift)) setChecked(checkedList.filter((one) => one !== gift));
      else if (limit === 1) setChecked([gift]);
      else if (checkedList.length < limit) setChecked([...checkedList, gift]);
      else toast(t('selectedGiftLimitReached'));
    },

    async addGift(): Promise<void> {
      const { cartSkuId, promotionId, newManPromotionId } = promotion;
      const itemType = newManPromotionId ? cartItemTypes.fullGift : cartItemTypes.gift;
      const params = {
        cartType,
        userPin: getStore().getState().Common.currentCpin,
        cartSkuId,
        promotionId,
        newManPromotionId,
        baseSkuItem: checkedList.map(({ skuId, name, price }) => ({ skuId, itemType, num: 1, name, price })),
      };
      // The page closes only on success; after a refusal it stays open with its ticks.
      const isAdded = await dispatch({ type: `${cart}/addGift` as const, params });
      if (isAdded) closePage();
    },
  };
}
