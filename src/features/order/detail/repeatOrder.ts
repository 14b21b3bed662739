import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import type { CartSkuItem } from '#/features/cart/cartRecords';
import { handleLocationId } from '#/features/cart/settle/locationId';
import { sceneTypeEnum } from '#/features/cart/settle/orderTypes';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { maySell } from '#/features/permissions/maySell';
import { checkoutPropsOf } from '#/features/product/detail/cartRequest';
import { forgetCustomer, regionOf } from '#/features/session/customer';
import { getCartType } from '#/features/session/saleTypes';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';
import { isAgreed } from '../authorizeOrderCustomer';

/** Goods of an earlier order. */
interface RepeatedGoods {
  skuId?: string | number | null;
  skuName?: string;
  imgUrl?: string | null;
  price?: Amount;
  num?: number;
}

const ORDINARY_SALE = 4;
const common = () => getStore().getState().Common;

const itemOf = ({ skuId, skuName, imgUrl, price, num = 1 }: RepeatedGoods): CartSkuItem => ({
  baseSkuItem: { skuId: String(skuId), itemType: 1, num, name: skuName, imgUrl: imgUrl ?? undefined, price },
});

/** All pieces of a sku at once: for an order at once, the number named last is the whole one. */
const itemsOf = (goods: readonly RepeatedGoods[]): CartSkuItem[] => {
  const skus = new Map<string, RepeatedGoods>();
  for (const one of goods) {
    const key = String(one.skuId);
    skus.set(key, { ...one, num: (one.num ?? 1) + (skus.get(key)?.num ?? 0) });
  }
  return [...skus.values()].map(itemOf);
};

/** Where the customer lives could not be asked, and nobody has chosen another place than the store. */
function isAddressMissing(): boolean {
  const { regionalAddress, shopInfo, currentCpin } = common();
  const { question } = getStore().getState().address;
  const isOfStore =
    !regionalAddress.addressId && handleLocationId(regionalAddress) === handleLocationId(regionOf(shopInfo));
  return isOfStore && question?.status === 'failed' && question.pin === currentCpin;
}

/** What can still be had goes into the customer's cart, and from there to the checkout. */
async function orderAgain(goods: readonly RepeatedGoods[]): Promise<void> {
  const { userInfo, shopInfo, regionalAddress, currentCpin: userPin } = common();
  const isStillOnTop = notePage();
  await dispatch({
    type: 'ProductCart/addCartOrder',
    params: {
      cartType: getCartType(),
      userPin,
      shopId: userInfo.shopId ?? undefined,
      shopName: shopInfo.name,
      locationId: handleLocationId(regionalAddress),
      addressId: regionalAddress.addressId ?? '',
      skuItems: itemsOf(goods),
    },
    callBack: () =>
      isStillOnTop() &&
      Actions.push({
        routeName: 'OrderCheckout',
        props: {
          ...checkoutPropsOf(regionalAddress),
          from: 'OrderDetailRepeat',
          repeatOrder: { sceneType: sceneTypeEnum.repeatOrder },
        },
      }),
  });
}

async function orderForServed(goods: readonly RepeatedGoods[]): Promise<void> {
  const isStillOnTop = notePage();
  if (isAddressMissing())
    await KivLoading.during(() => dispatch({ type: 'address/getNewAddress', isInitAddress: true }));
  if (isStillOnTop()) await orderAgain(goods);
}

/**
 * Sells the goods of an order once more to its customer, who has to agree to be served again. Walk-in customers have
 * another account at each till: the goods of any order can be sold to them.
 */
export function repeatOrder(userPin: string, goods: readonly RepeatedGoods[]): void {
  const businessType = 'normal';
  if (!maySell({ businessType })) return;
  dispatch({ type: 'Common/setBusinessType', businessType });
  if (common().currentCpin === userPin) {
    void orderForServed(goods);
    return;
  }
  openCustomerAuth({
    scene: {
      businessTypeCode: '1',
      authorizedScene: ORDINARY_SALE,
      content: JSON.stringify({ shopId: common().userInfo.shopId }),
    },
    async callback(customerPin) {
      Actions.pop();
      if (!common().isPublicPin && !isAgreed(userPin, customerPin)) {
        forgetCustomer();
        toast(t('authorizeCustomerMismatch'));
        return;
      }
      const isStillOnTop = notePage();
      await dispatch({ type: 'address/getNewAddress', isInitAddress: true, customerPin });
      if (isStillOnTop()) await orderAgain(goods);
    },
  });
}
