/*
 * Keeps the collected goods for as long as the page is open and offers what can be done with them.
 * The stored list and products are read once at the start and become local groups; ticks and
 * quantities change these alone, and the store is not written back. Adding to the cart turns the
 * checked lines into an addition, dispatches it and removes what was accepted. Opening and closing
 * the page also set or clear the sale and customer when the personal pages are next to it.
 */
import { useLayoutEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { useOwnRows } from '#/components/list/useOwnRows';
import { deliveryMode } from '#/features/product/detail/deliveryModes';
import { authorizeCustomer, sceneOfSale } from '#/features/product/list/cart/customerSale';
import { forgetCustomer } from '#/features/session/customer';
import { groupOfAll } from '#/features/session/sale';
import { getCartType } from '#/features/session/saleTypes';
import { t } from '#/i18n/i18n';
import { getCurrentRouteName } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { setAddCartClick } from '#/shell/tracks/carts';
import { setUserAuthorizationClick } from '#/shell/tracks/customers';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { type CartAddition, type CartSkuItem, cartItemTypes } from '../cartRecords';
import { buildGroups, type IntentionLine, withAllChecked, withCheckChanged, withNum, without } from './intentionLines';

const state = () => getStore().getState();
/**
 * The default covers a route list too short to have the asked entry; the answer is then no.
 */
const isPersonalPage = (routeName = '') => /^PersonalCenter/.test(routeName);

const itemOf = (line: IntentionLine, addrPrefix: string): CartSkuItem => ({
  baseSkuItem: {
    skuId: line.skuId,
    itemType: line.virtualSuit ? cartItemTypes.virtualSuit : cartItemTypes.product,
    num: line.num,
    name: line.skuName,
    price: line.salePrice,
    imgUrl: addrPrefix + (line.mainPic ?? ''),
    firstCategoryId: line.firstCategoryId,
    firstCategoryName: line.firstCategoryName,
    secondCategoryId: line.secondCategoryId,
    secondCategoryName: line.secondCategoryName,
    thirdCategoryId: line.thirdCategoryId,
    thirdCategoryName: line.thirdCategoryName,
    deliveryType: deliveryMode.deliveryHome,
  },
});

/**
 * Customer, shop and address are read when the addition is made, not when the page opened. The
 * place is four numbers joined by dashes, with 0 for a missing town: 1, 2 and 3 without a town
 * give "1-2-3-0".
 */
function additionOf(skuItems: readonly CartSkuItem[]): CartAddition {
  const { currentCpin, userInfo, shopInfo, regionalAddress, scanResultInfo } = state().Common;
  const { provinceId, cityId, countyId, townId } = regionalAddress;
  return {
    cartType: getCartType(),
    userPin: currentCpin,
    shopId: userInfo.shopId ?? undefined,
    shopName: shopInfo.name,
    locationId: [provinceId, cityId, countyId, townId || 0].join('-'),
    scanQrCodeContent: scanResultInfo.content?.intentionId,
    scanQrCodeSource: scanResultInfo.source,
    skuItems,
  };
}

/** What the customer has collected, as it stood when the page opened, and what is done with it. */
export function useIntentionList() {
  // The first value is never set again, so it stays fixed when the store changes, for instance
  // when the product list is cleared on leaving.
  const [{ addrPrefix, main, first }] = useState(() => {
    const { Common, productList } = state();
    return {
      addrPrefix: productList.addrPrefix,
      main: groupOfAll(Common.intentionsListInfo, t('all')),
      first: buildGroups(Common.intentionsListInfo, productList.productListInfo),
    };
  });
  // Ticks and quantities live here, beginning with nothing checked.
  const [groups, setGroups] = useState(first);
  const alone = useAlone();
  // These are the lines for totals and for the cart. If no group has the main name the list is
  // empty, and so nothing can be added.
  const lines = groups.find(({ name }) => name === main)?.lines ?? [];

  useLayoutEffect(() => {
    // The sale before may have been of another kind.
    if (isPersonalPage(getCurrentRouteName().at(-2)))
      dispatch({ type: 'Common/setBusinessType', businessType: sales.NORMAL.key });
  }, []);
  useOwnRows('productList', {
    // They have come before the page.
    begin() {},
    // The next search would look among these goods only.
    end: () => dispatch({ type: 'productList/setProductListInit' }),
  });
  // After closing, the last route is the page returned to. The customer is forgotten only if that
  // is a personal page.
  useRouteClosed(() => {
    if (isPersonalPage(getCurrentRouteName().at(-1))) forgetCustomer();
  });

  return {
    groups,
    lines,
    addrPrefix,
    isMain: (name: string) => name === main,
    // The setters work on the groups of the moment, so two changes made before the next drawing
    // both hold.
    handleCheck: (skuId: string) => setGroups((now) => withCheckChanged(now, skuId)),
    checkAll: () => setGroups(withAllChecked),
    changeSkuNum: (value: number | string | undefined, skuId: string) => setGroups((now) => withNum(now, skuId, value)),
    addCart: () =>
      alone(async () => {
        // Only the main group is read. A product that is also in another group would otherwise be
        // added twice.
        const skuItems = lines.filter(({ isChecked }) => isChecked).map((line) => itemOf(line, addrPrefix));
        // With nothing checked the request is not sent.
        if (!skuItems.length) return toast(t('systemBusy'));
        const params = additionOf(skuItems);
        setAddCartClick({ ...params });
        await dispatch({
          type: 'ProductCart/addCart',
          params,
          // Only the codes reported as added leave the list; goods that were refused stay, still
          // checked. The removal starts from the current groups, so a quantity changed while the
          // request was under way is kept.
          callBack(added) {
            const skuIds = added && 'successSkuIds' in added ? added.successSkuIds : undefined;
            if (skuIds?.length) setGroups((now) => without(now, skuIds));
          },
        });
      }),
    userAuthorization() {
      const shopId = state().Common.userInfo.shopId ?? '';
      setUserAuthorizationClick({ shopId, businessTypeCode: '1', authorizedScene: sceneOfSale() });
      authorizeCustomer();
    },
  };
}

export type IntentionList = ReturnType<typeof useIntentionList>;
