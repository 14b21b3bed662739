import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { Effects } from '#/shell/store';
import { type Addition, refuseGoods, shopLocationOf } from '../model/addGoods';
import { quickCartService } from '../model/cartService';
import { type Emptying, lineOperations } from '../model/lineOperations';
import { type CartArrival, dealWithCart, loadCart } from '../model/loadCart';
import { type CartAnswer, operate } from '../model/operate';
import { cartRequest, ownerOf } from '../model/question';
import { ownCart } from '../model/sharedCart';
import { skuPanel } from '../model/skuPanel';
import type { AddedGoods, CartInfo, CartOwner } from '../records';
import {
  type FoundGoods,
  type GoodsSearch,
  type ServiceChange,
  getProductSelectList as searchGoods,
  updateServiceProduct as updateService,
} from './quickCartService';
import { sortQuickCart } from './sortQuickCart';

export { getFullGiftList } from '../model/fullGifts';

const cart = 'ProductCartForQuick';
const QUICK_CART = 13;

export const {
  changeCartSku,
  checkProduct,
  checkAllProduct,
  changeSkuNum,
  changePriceWithCart,
  changePromotion,
  addGift,
  changeSkuDelivery,
  changePriceFinish,
  finishChanges,
} = lineOperations(cart, quickCartService);

export const { getProductDetailInfo, getProductExtendedWarrantyInfo } = skuPanel(cart);

const linesOf = (info?: Partial<CartInfo>) =>
  (info?.productInfos ?? []).flatMap(({ product, suit }) => product ?? suit ?? []);

export async function addCart({ params, callBack, finishCallback }: Addition, tools: Effects): Promise<void> {
  try {
    const shopLocationId = shopLocationOf(tools.select((s) => s.Common.shopInfo));
    const request = cartRequest({ ...params, shopLocationId }, tools);
    const { cartType, userPin } = request;
    const known = linesOf(tools.select((s) => s[cart].cartInfos));
    const result = await writeOnce<AddedGoods | readonly AddedGoods[], CartInfo>({
      place: `quick cart ${ownerOf(request)}`,
      content: request,
      write: () => ownCart(quickCartService.getAddCartItem, tools, quickCartService)(request),
      look: () => quickCartService.getCartInfo({ cartType, userPin }),
      isDone: ({ data }) => linesOf(data).find(({ id, num }) => !known.some((one) => one.id === id && one.num === num)),
    });
    if (!result.success) return refuseGoods(result);
    toast(t('addToCartSuccess'), 5000);
    callBack?.(result.data);
  } finally {
    finishCallback?.();
  }
}

/** The cart, or false when it could not be had. `addressId` goes before the cart's own address. */
export async function getCartInfo(
  { params, addressId }: { params: CartOwner; addressId?: string },
  tools: Effects,
): Promise<CartInfo | false> {
  const request = cartRequest(params, tools);
  const before = tools.put({ type: 'ProductCartForQuick/finishChanges' });
  const call = ownCart(quickCartService.getCartInfo, tools, quickCartService);
  return loadCart({ cart, call, request, addressId, before }, tools);
}

export async function dealCartInfo(arrival: CartArrival, tools: Effects): Promise<void> {
  const silentCode = await dealWithCart(cart, arrival, tools);
  if (silentCode)
    handleCatchError('ProductCartForQuick的dealCartInfo方法', `特殊编码不展示错误信息code：${silentCode}`);
}

/** Takes lines out of the cart; without `cartDeleteRequestData`, all of them. */
export async function deleteCart(
  { params }: { params: CartOwner & Emptying },
  tools: Effects,
): Promise<CartAnswer | undefined> {
  const before = tools.put({ type: 'ProductCartForQuick/finishChanges' });
  return operate({ cart, call: quickCartService.deleteCart, params, tools, before });
}

interface AddressChange {
  params: CartOwner & { addressId?: string | number; locationId: string };
  callBack?: () => void;
}

export async function changeAddress(
  { params, callBack }: AddressChange,
  tools: Effects,
): Promise<CartAnswer | undefined> {
  const before = tools.put({ type: 'ProductCartForQuick/finishChanges' });
  const { cartType, userPin } = params;
  const fail = () => void tools.put({ type: 'ProductCartForQuick/getCartInfo', params: { cartType, userPin } });
  const answer = await operate({ cart, call: quickCartService.changeAddress, params, tools, before, fail });
  if (answer) callBack?.();
  return answer;
}

/** Changes a service of the batch; the cart loads again whatever comes of it. */
export async function updateServiceProduct(
  { params }: { params: ServiceChange & Partial<CartOwner> },
  { put, select }: Effects,
): Promise<void> {
  try {
    const { success, message } = await KivLoading.during(() => updateService(params));
    if (!success) toast(message || t('operationFailed'));
  } finally {
    const cartType = select((s) => s.ProductCartForQuick.cartInfos.cartType) ?? params.cartType ?? QUICK_CART;
    const userPin = select((s) => s.Common.currentCpin);
    void put({ type: 'ProductCartForQuick/getCartInfo', params: { cartType, userPin } });
  }
}

interface Search {
  params: GoodsSearch;
  /** Gets null when the goods could not be had. */
  callBack?: (found: FoundGoods | null) => void;
}

export async function getProductSelectList({
  params,
  callBack,
}: Search): Promise<ServiceResult<FoundGoods> | undefined> {
  const result = await searchGoods(params);
  if (result.success && result.data) {
    callBack?.(result.data);
    return result;
  }
  toast(result.message || t('operationFailed'));
  callBack?.(null);
  return undefined;
}

export async function SortCartInfos({ cartInfos }: { cartInfos: Partial<CartInfo> }, { put }: Effects): Promise<void> {
  put({ type: 'ProductCartForQuick/setCartInfos', cartInfos, unusableSortProductList: sortQuickCart(cartInfos) });
}
