import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import type { Effects } from '#/shell/store';
import { alignShopProductInfos, normalizeMerchantGroups, withMovedMembers } from '../merchant/cartGroups';
import type { CartInfo, CartLine, CartOwner, MerchantGroup } from '../records';
import { getExternalOrderCode } from '../settle/smartComfort';
import { cartService } from './cartService';
import { type Emptying, lineOperations } from './lineOperations';
import { type CartArrival, dealWithCart, loadCart } from './loadCart';
import { type CartAnswer, operate } from './operate';
import { cartRequest } from './question';
import { ownCart } from './sharedCart';
import { skuPanel } from './skuPanel';
import { editableIds, sortCart } from './sortCart';

export { addCart, addCartOrder } from './addGoods';
export { getQueryCartNum } from './count';
export { endSale } from './endSale';
export { getFullGiftList } from './fullGifts';
export { addCartIntent } from './park';
export { emptySharedCart } from './sharedCart';

const cart = 'ProductCart';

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
} = lineOperations(cart, cartService);

export const { getProductDetailInfo, getProductExtendedWarrantyInfo } = skuPanel(cart);

/** The cart, or false when it could not be had. */
export async function getCartInfo({ params }: { params: CartOwner }, tools: Effects): Promise<CartInfo | false> {
  const { salesScene, smartContractInfo } = tools.select((s) => s.Common);
  const externalOrderCode = getExternalOrderCode({ salesScene, smartContractInfo });
  const request = cartRequest({ ...params, externalOrderCode }, tools);
  const before = tools.put({ type: 'ProductCart/finishChanges' });
  return loadCart({ cart, call: ownCart(cartService.getCartInfo, tools), request, before }, tools);
}

export async function dealCartInfo(arrival: CartArrival, tools: Effects): Promise<void> {
  await dealWithCart(cart, arrival, tools);
}

/** Takes lines out of the cart; without `cartDeleteRequestData`, all of them. */
export async function deleteCart(
  { params }: { params: CartOwner & Emptying },
  tools: Effects,
): Promise<CartAnswer | undefined> {
  const before = tools.put({ type: 'ProductCart/finishChanges' });
  const succeed = () => void tools.put({ type: 'ProductCart/getQueryCartNum', params });
  return operate({ cart, call: cartService.deleteCart, params, tools, before, succeed });
}

export async function changeAddress(
  { params }: { params: CartOwner & { addressId?: string | number; locationId: string } },
  tools: Effects,
): Promise<CartAnswer | undefined> {
  const before = tools.put({ type: 'ProductCart/finishChanges' });
  const fail = () => void tools.put({ type: 'ProductCart/getCartInfo', params });
  return operate({ cart, call: cartService.changeAddress, params, tools, before, fail });
}

function merchantGroupsOf(cartInfos: Partial<CartInfo>, lines: readonly CartLine[]): readonly MerchantGroup[] {
  if (!isTovrinAppPopSalesEnabled()) return [];
  const shopProductInfos = alignShopProductInfos(withMovedMembers(cartInfos.shopProductInfos, lines), lines);
  return normalizeMerchantGroups({ ...cartInfos, productInfos: lines, shopProductInfos });
}

/** Puts the lines of a cart into the order in which they show. */
export async function SortCartInfos({ cartInfos }: { cartInfos: Partial<CartInfo> }, { put }: Effects): Promise<void> {
  const { lines, unavailable } = sortCart(cartInfos);
  const unusableSortProductList = [...lines, ...unavailable];
  const merchantProductGroups = merchantGroupsOf(cartInfos, unusableSortProductList);
  put({ type: 'ProductCart/setEditAllProductList', ...editableIds(lines) });
  put({ type: 'ProductCart/setCartInfos', cartInfos, unusableSortProductList, merchantProductGroups });
}
