/*
 * Keeps two separate sets of ticked sku ids, one for editing and one for sharing, and tells the
 * page which of them is in use. Edit mode wins when both modes are on, so ticks, the check-all box
 * and `chosen` then work on the edit set. The share set also has a flag that makes it grow as
 * `collectionList` grows.
 */
import { useEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { idsOf, isEachChosen, isEachShared, isProductOffline, type Products, toggled, withShareable } from './choice';
import { shareConfig } from './collectionConstants';
import type { CollectedProduct } from './productCollectService';

const { MAX_SHARE_PRODUCTS } = shareConfig;
export const refuseMore = () => toast(t('maxSelectProducts', [MAX_SHARE_PRODUCTS]));

/** What is ticked: to be changed, or to be shared. Editing interrupts the sharing, which then goes on as it was. */
export function useChoice(collectionList: Products) {
  const [isEdit, setEdit] = useState(false);
  const [isShareMode, setShareMode] = useState(false);
  const [selectedProductList, setSelected] = useState<readonly string[]>([]);
  const [shareSelectedProducts, setShared] = useState<readonly string[]>([]);
  /** Products that load later are shared as well. */
  const [isAllShared, setAllShared] = useState(false);
  const mode: 'edit' | 'share' | undefined = isEdit ? 'edit' : isShareMode ? 'share' : undefined;

  // The updater form reads the current set, so the set need not be a dependency and filling it
  // does not start the effect again.
  useEffect(() => {
    if (isAllShared) setShared((chosen) => withShareable(chosen, collectionList));
  }, [isAllShared, collectionList]);

  // Share mode and its set are left untouched here, which is what lets sharing resume.
  const edit = (on: boolean) => {
    setEdit(on);
    setSelected([]);
  };
  const share = (on: boolean) => {
    setEdit(false);
    setShareMode(on);
    setShared([]);
    setAllShared(false);
  };

  function tickToShare(product: CollectedProduct): void {
    const { skuId } = product;
    // At the limit a product already ticked still gets through, because it is being taken out.
    if (isProductOffline(product)) toast(t('offlineProductsCannotShare'));
    else if (!shareSelectedProducts.includes(skuId) && shareSelectedProducts.length >= MAX_SHARE_PRODUCTS) refuseMore();
    else {
      const chosen = toggled(shareSelectedProducts, skuId);
      setShared(chosen);
      // Must follow each tick: were the flag still on after an untick, the next loaded page would
      // run the effect over a set meant to stay partial.
      setAllShared(isEachShared(chosen, collectionList));
    }
  }

  const isAllChecked = isEdit ? isEachChosen(selectedProductList, collectionList) : isAllShared;
  return {
    mode,
    isEdit,
    isShareMode,
    isAllChecked,
    selectedProductList,
    shareSelectedProducts,
    chosen: isEdit ? selectedProductList : shareSelectedProducts,
    edit,
    share,
    /** One row is acted on by its own buttons. */
    chooseOne(skuId: string) {
      setEdit(false);
      setSelected([skuId]);
    },
    clearSelected: () => setSelected([]),
    /** What another search finds is not among what was ticked, nor shared by itself. */
    beginSearch() {
      setSelected([]);
      setAllShared(false);
    },
    tick(product: CollectedProduct) {
      if (isEdit) setSelected((chosen) => toggled(chosen, product.skuId));
      else tickToShare(product);
    },
    clickCheckAll() {
      if (isEdit) setSelected(isAllChecked ? [] : idsOf(collectionList));
      else {
        // Unticking all empties the whole share set, including products kept from earlier
        // searches.
        setShared(isAllShared ? [] : withShareable(shareSelectedProducts, collectionList));
        setAllShared(!isAllShared);
      }
    },
  };
}

export type Choice = ReturnType<typeof useChoice>;
