import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { sameCustomer } from '#/features/session/customer';
import type { ShopInfo } from '#/features/session/sessionRecords';
import { type MessageKey, t } from '#/i18n/i18n';
import { isTovrinAppPopSalesEnabled } from '#/i18n/tenant';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { within } from '#/shell/clock';
import type { Effects } from '#/shell/store';
import type { AddedGoods, CartAddition } from '../cartRecords';
import {
  cartHasPopProducts,
  isPopSku,
  POP_CART_CONDITION_RESULT_SHOP,
  withPopCartConditions,
} from '../merchant/sellers';
import { getExternalOrderCode } from '../settle/smartComfort';
import { cartService, getPlanceCartItem } from './cartService';
import type { CartCount } from './count';
import { cartRequest, ownerOf, type SaleCartName } from './question';
import { ownCart } from './sharedCart';

type Added = AddedGoods | readonly AddedGoods[];

interface Addition {
  params: CartAddition;
  /** Runs once the goods are in the cart. */
  callBack?: (added?: Added) => void;
  /** Runs in every case. */
  finishCallback?: () => void;
}

const refusals: Partial<Record<string, MessageKey>> = {
  9001: 'addToCartFailed',
  2010242: 'addToCartFailed',
  9002: 'serviceProductInvalid',
  2010243: 'serviceProductInvalid',
};

/** Says why goods could not be added. */
export function refuseGoods(answer: ServiceResult): void {
  const refusal = refusals[String(answer.code)];
  toast(refusal ? t(refusal) : whyFailed(answer, 'operationFailed'), 5000);
}

/** Where the store stands, as additions say it. */
export const shopLocationOf = (shop: Partial<ShopInfo>): string =>
  [shop.storeAddressProvince, shop.storeAddressCity, shop.storeAddressCountry, shop.storeAddressStreet || 0].join('-');

const holdsPopGoods = ({ cartConditions, skuItem, skuItems = [] }: CartAddition): boolean =>
  (Array.isArray(cartConditions) && cartConditions.includes(POP_CART_CONDITION_RESULT_SHOP)) ||
  [skuItem, ...skuItems].some((item) => isPopSku(item?.baseSkuItem));

function additionOf(cart: SaleCartName, params: CartAddition, tools: Effects): CartAddition {
  const { shopInfo, salesScene, smartOpportunityInfo } = tools.select((s) => s.Common);
  const { cartInfos, merchantProductGroups } = tools.select((s) => s[cart]);
  const isWithMerchants =
    isTovrinAppPopSalesEnabled() && (holdsPopGoods(params) || cartHasPopProducts(cartInfos, merchantProductGroups));
  const request = {
    ...params,
    shopLocationId: shopLocationOf(shopInfo),
    externalOrderCode: getExternalOrderCode({ salesScene, smartOpportunityInfo }),
  };
  return cartRequest(withPopCartConditions(request, isWithMerchants) ?? request, tools);
}

/** How long goods wait for the count of the cart, in ms. It only matters when their answer gets lost. */
const COUNT_PATIENCE = 3000;

type Add = typeof cartService.getAddCartItem;

export interface Additions {
  addCart: (addition: Addition, tools: Effects) => Promise<void>;
  /** As `addCart`, for goods with which the customer goes straight to the checkout. */
  addCartOrder: (addition: Addition, tools: Effects) => Promise<void>;
}

export function additions(cart: SaleCartName, { piecesIn, query }: CartCount): Additions {
  /**
   * Puts goods into the cart, and counts it when no answer comes: they may lie in it already. Nothing is sent once the
   * page was left, or someone else is served.
   */
  async function add(call: Add, params: CartAddition, tools: Effects): Promise<ServiceResult<Added> | undefined> {
    const request = additionOf(cart, params, tools);
    const { cartType, userPin, skuItems = [] } = request;
    const owner = { cartType, userPin };
    const isServed = sameCustomer();
    /** A late count still helps to tell what has become of the goods. */
    let before: number | undefined;
    const counting = piecesIn(owner, tools).then((pieces) => {
      before = pieces;
    });
    await within(COUNT_PATIENCE, counting).catch(() => {});
    if (!isServed() || !tools.isStillOnTop()) return undefined;
    const result = await writeOnce<Added, { quantity: number }>({
      place: `cart ${ownerOf(owner)}`,
      content: request,
      write: () => ownCart(call, tools)(request),
      look: () => query(owner, tools),
      // Where nobody knows what was there before, more pieces prove nothing.
      isDone: ({ data }) =>
        before !== undefined &&
        Number(data?.quantity) > before && { successSkuIds: skuItems.map(({ baseSkuItem }) => baseSkuItem.skuId) },
    });
    if (result.success) void tools.put({ type: `${cart}/getQueryCartNum` as const, params });
    else if (isServed()) refuseGoods(result);
    return result;
  }

  return {
    async addCart({ params, callBack, finishCallback }, tools) {
      const isServed = sameCustomer();
      try {
        const result = await KivLoading.during(() => add(cartService.getAddCartItem, params, tools));
        if (!result?.success) return;
        // Over someone else's cart it would be untrue.
        if (isServed()) toast(t('addToCartSuccess'), 5000);
        callBack?.(result.data);
      } finally {
        finishCallback?.();
      }
    },
    async addCartOrder({ params, callBack, finishCallback }, tools) {
      try {
        const result = await KivLoading.during(() => add(getPlanceCartItem, params, tools));
        if (result?.success) callBack?.();
      } finally {
        finishCallback?.();
      }
    },
  };
}
