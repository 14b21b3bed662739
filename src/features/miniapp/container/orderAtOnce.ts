import { KivLoading } from '#/components/dialog/KivLoading';
import type { CartSkuItem } from '#/features/cart/cartRecords';
import { authorizedSceneEnum } from '#/features/customer/phoneAuth';
import { maySell } from '#/features/permissions/maySell';
import { Actions, notePage } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { COMMON_MINI_APP_PAGE_ROUTE_NAME } from '#/shell/miniApps';
import { dispatch, getStore, type RootState } from '#/shell/store';

type Item = CartSkuItem & { num?: number; itemType?: number };
type CheckAddress = RootState['orderCheck']['checkAddress'];

const counted = <T extends { num?: number; itemType?: number }>(item: T) => ({
  ...item,
  num: item.num || 1,
  itemType: item.itemType ?? 1,
});

/** Where the goods go: to the address of the customer's settlement, or else to the store. */
function getDestination(address: CheckAddress) {
  const { shopInfo: shop } = getStore().getState().Common;
  const addressId = address?.addressId ?? '';
  const placeOf = (ids: unknown[], names: unknown[]) => ({
    addressId,
    locationId: ids.map((id) => id || 0).join('-'),
    locationName: names.map((name) => name ?? '').join(''),
  });
  if (address?.provinceId) {
    const { provinceId, cityId, countyId, townId, provinceName, cityName, countyName, townName } = address;
    return placeOf([provinceId, cityId, countyId, townId], [provinceName, cityName, countyName, townName]);
  }
  if (!shop.id) return { addressId, locationId: '', locationName: '' };
  return placeOf(
    [shop.storeAddressProvince, shop.storeAddressCity, shop.storeAddressCountry, shop.storeAddressStreet],
    [
      shop.storeAddressProvinceName,
      shop.storeAddressCityName,
      shop.storeAddressCountryName,
      shop.storeAddressStreetName,
    ],
  );
}

async function fillCart(skuItems: readonly Item[], userPin: string, address: CheckAddress): Promise<boolean> {
  await dispatch({ type: 'Common/getShopInfoCache' });
  const { userInfo, shopInfo } = getStore().getState().Common;
  let isAdded = false;
  const params = {
    userPin,
    shopId: userInfo.shopId ?? undefined,
    shopName: shopInfo.name,
    cartType: 0,
    ...getDestination(address),
    skuItems: skuItems.map((item) => ({ ...counted(item), baseSkuItem: counted(item.baseSkuItem) })),
  };
  const callBack = () => {
    isAdded = true;
  };
  await KivLoading.during(async () => dispatch({ type: 'ProductCart/addCart', params, callBack }));
  return isAdded;
}

/** Puts what was chosen in a mini-app into the cart of a customer, who is asked first, and opens that cart. */
export async function orderAtOnce(skuItems: unknown, answer: (result: object) => void): Promise<void> {
  if (!Array.isArray(skuItems) || !skuItems.length) {
    console.warn('CommonMiniApp handleOneClickOrder: skuItems 为空');
    return;
  }
  const businessType = 'normal';
  if (!maySell({ businessType })) {
    answer({ success: false });
    return;
  }
  const { Common: before, orderCheck } = getStore().getState();
  const { shopId } = before.userInfo;
  await dispatch({ type: 'Common/interruptSale' });
  dispatch({ type: 'Common/setBusinessType', businessType });
  const scene = {
    businessTypeCode: '1',
    authorizedScene: authorizedSceneEnum.PRODUCT_SALES_SCENE,
    content: JSON.stringify({ shopId }),
  };
  const callback = async (customer?: string) => {
    const isStillOnTop = notePage();
    const closePage = pageCloser();
    const customerPin = customer ?? getStore().getState().Common.publicPin;
    // Strangers share a cart, which is emptied when they begin.
    if (!customer) {
      if (!(await dispatch({ type: 'Common/mayServeStranger' }))) {
        answer({ success: false });
        return closePage();
      }
      await dispatch({ type: 'Common/serveCustomer', pin: customerPin, isPublicPin: true });
    }
    const isKnown = customer !== undefined && customer === before.currentCpin && !before.isPublicPin;
    const success = await fillCart(skuItems, customerPin, isKnown ? orderCheck.checkAddress : null);
    answer({ success, customerPin });
    // Who has left meanwhile sells to somebody else by now.
    if (!success || !isStillOnTop()) return closePage();
    if (customer) await dispatch({ type: 'Common/serveCustomer', pin: customer });
    const props = { fromPage: COMMON_MINI_APP_PAGE_ROUTE_NAME, needClearAuth: true };
    Actions.replace({ routeName: 'ProductCart', props });
  };
  Actions.push({ routeName: 'CustomerAuth', props: { scene, leftFunc: () => Actions.pop(), callback } });
}
