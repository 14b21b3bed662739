/*
 * Builds the effects of one sale cart; the cart's name starts the action types put here, so the
 * same code serves each `SaleCartName`. Adding, line changes, the sku panel, counting and parking
 * come from builders of their own, while reading, deleting, changing the address and sorting are
 * put together here. Those first three start `finishChanges` and hand on what it returns as
 * `before`. Sorting turns a cart into deletable ids, lines to show and merchants' groups, and
 * stores them with two actions.
 */
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import type { Effects } from '#/shell/store';
import type { CartInfo, CartLine, CartOwner, MerchantGroup } from '../cartRecords';
import { alignShopProductInfos, normalizeMerchantGroups, withMovedMembers } from '../merchant/cartGroups';
import { type Additions, additions } from './addGoods';
import { cartService } from './cartService';
import { type CartCount, cartCount } from './count';
import { getFullGiftList } from './fullGifts';
import { type Emptying, type LineOperations, lineOperations } from './lineOperations';
import { type CartAnswer, type CartArrival, dealWithCart, loadCart } from './loadCart';
import { operate } from './operate';
import { type Parking, parking } from './park';
import { cartInfoRequest, type SaleCartName } from './question';
import { ownCart } from './sharedCart';
import { type SkuPanel, skuPanel } from './skuPanel';
import { editableIds, sortCart } from './sortCart';

interface AddressChange {
  params: CartOwner & { addressId?: string | number; locationId: string };
}

interface SaleCartEffects extends Additions, LineOperations, SkuPanel, Pick<CartCount, 'getQueryCartNum' | 'findCart'> {
  /** The cart, or false when it could not be had. */
  getCartInfo: (action: { params: CartOwner }, tools: Effects) => Promise<CartInfo | false>;
  dealCartInfo: (arrival: CartArrival, tools: Effects) => Promise<void>;
  /** Takes lines out of the cart; without `cartDeleteRequestData`, all of them. */
  deleteCart: (action: { params: CartOwner & Emptying }, tools: Effects) => Promise<CartAnswer | undefined>;
  changeAddress: (action: AddressChange, tools: Effects) => Promise<CartAnswer | undefined>;
  getFullGiftList: typeof getFullGiftList;
  addCartIntent: (action: Parking, tools: Effects) => Promise<void>;
  /** Puts the lines of a cart into the order in which they show. */
  SortCartInfos: (action: { cartInfos: Partial<CartInfo> }, tools: Effects) => Promise<void>;
}

function merchantGroupsOf(cartInfos: Partial<CartInfo>, lines: readonly CartLine[]): readonly MerchantGroup[] {
  // Without merchants' sales the groups stay empty, whatever the cart brings.
  if (!isTovrinAppPopSalesEnabled()) return [];
  // `lines` has sold-out goods taken out of their promotions, while the merchants' own lists may
  // still hold them inside; the two are brought into line before grouping.
  const shopProductInfos = alignShopProductInfos(withMovedMembers(cartInfos.shopProductInfos, lines), lines);
  return normalizeMerchantGroups({ ...cartInfos, productInfos: lines, shopProductInfos });
}

/** What can be done with the cart of a sale. */
export function saleCartEffects(cart: SaleCartName): SaleCartEffects {
  // One count serves both the additions and the two counting effects below, so they work on the
  // same one.
  const count = cartCount(cart);
  const finishChanges = (tools: Effects) => tools.put({ type: `${cart}/finishChanges` as const });
  return {
    ...additions(cart, count),
    ...lineOperations(cart, cartService),
    ...skuPanel(cart),
    getQueryCartNum: count.getQueryCartNum,
    findCart: count.findCart,
    getFullGiftList,
    addCartIntent: parking(cart),

    async getCartInfo({ params }, tools) {
      const request = cartInfoRequest(params, tools);
      // For a walk-in customer the read waits until the shared cart has been emptied; if that
      // fails, its answer takes the place of the cart's.
      const call = ownCart(cartService.getCartInfo, tools);
      return loadCart({ cart, call, request, before: finishChanges(tools) }, tools);
    },
    async dealCartInfo(arrival, tools) {
      await dealWithCart(cart, arrival, tools);
    },

    async deleteCart({ params }, tools) {
      const before = finishChanges(tools);
      // The count is asked for again with the same owner, and nobody waits for it.
      const succeed = () => void tools.put({ type: `${cart}/getQueryCartNum` as const, params });
      return operate({ cart, call: cartService.deleteCart, params, tools, before, succeed });
    },
    async changeAddress({ params }, tools) {
      const before = finishChanges(tools);
      // Reads the cart again, so that what shows follows the service and not the change that
      // failed.
      const fail = () => void tools.put({ type: `${cart}/getCartInfo` as const, params });
      return operate({ cart, call: cartService.changeAddress, params, tools, before, fail });
    },

    async SortCartInfos({ cartInfos }, { put }) {
      const { lines, unavailable } = sortCart(cartInfos);
      const unusableSortProductList = [...lines, ...unavailable];
      const merchantProductGroups = merchantGroupsOf(cartInfos, unusableSortProductList);
      // The ids come from `lines` alone: sold-out goods can be chosen for deletion, goods that
      // can't be had can't.
      put({ type: `${cart}/setEditAllProductList` as const, ...editableIds(lines) });
      put({ type: `${cart}/setCartInfos` as const, cartInfos, unusableSortProductList, merchantProductGroups });
    },
  };
}
