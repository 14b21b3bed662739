/*
 * Tells merchants' goods from the store's own, reads a merchant's id, name and logo from whichever
 * field holds them, and adds to cart requests the condition that brings goods by merchant. The
 * functions keep no state and leave their arguments unchanged.
 */
import { isPopProduct } from '#/i18n/tenant';
import { filled, type Id, normalizeSkuId, present, shopIdOf } from './ids';
import type { Seller } from './merchantRecords';

/** Asks the cart service for the goods by merchant. */
export const POP_CART_CONDITION_RESULT_SHOP = 'resultShop';

export const isPopSku = (sku?: { skuType?: unknown } | null): boolean =>
  !!sku && isPopProduct(sku as { skuType?: number });

type Conditions = { cartConditions?: unknown };

/** The request for a cart with merchants' goods in it. */
export function withPopCartConditions<R extends Conditions>(
  request: R | undefined,
  enabled: boolean,
): (R & Conditions) | undefined {
  if (!enabled) return request;
  // Conditions that aren't a list are replaced by a new one. The condition is added once at most,
  // so a request may pass through here again. With `enabled` set, even an undefined request
  // becomes an object that holds the conditions.
  const old: readonly unknown[] = Array.isArray(request?.cartConditions) ? request.cartConditions : [];
  const cartConditions = old.includes(POP_CART_CONDITION_RESULT_SHOP) ? old : [...old, POP_CART_CONDITION_RESULT_SHOP];
  return { ...request, cartConditions } as R & Conditions;
}

/** The conditions with which a merchant's product is added. @public */
export const getPopCartConditions = (): readonly string[] => [POP_CART_CONDITION_RESULT_SHOP];

interface HeldGoods {
  shopProductInfos?: readonly unknown[] | null;
  productInfos?: ReadonlyArray<{ product?: object | null }> | null;
}

export function cartHasPopProducts(
  cart?: HeldGoods | null,
  groups?: ReadonlyArray<{ isPop: boolean }> | null,
): boolean {
  // One sign is enough, checked in this order: a merchant's group, a filled list of shops, or a
  // line whose product is a merchant's. A line without a product is judged by its own fields.
  if (groups?.some((group) => group.isPop)) return true;
  if (cart?.shopProductInfos?.length) return true;
  return (cart?.productInfos ?? []).some((line) => isPopSku(line.product ?? line));
}

const textOf = (id: Id) => normalizeSkuId(id);

/** The merchant's shop, empty where the record names none. */
export const getPopShopId = (sku?: Seller | null): string =>
  shopIdOf(present(sku?.shopId, sku?.popShopId, sku?.fields?.shop_id, sku?.venderId, sku?.fields?.vender_id));
export const getPopShopName = (sku?: Seller | null): string =>
  textOf(filled(sku?.shopName, sku?.venderShopName, sku?.popShopName));
export const getPopShopLogo = (sku?: Seller | null): string => textOf(sku?.shopLogo);
