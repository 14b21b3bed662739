import { normalizeSkuId } from '#/features/cart/merchant/ids';
import type { SettleLine } from '#/features/cart/merchant/records';
import type { CartProduct, QuickService } from '#/features/cart/records';
import type { Settlement } from '../../records';

/** A line of the settlement; in quick sales it may be a service in place of goods. */
export interface GoodsLine extends SettleLine {
  service?: QuickService;
}

/** A sku as settlements have it. */
export interface SettledProduct extends Partial<CartProduct> {
  /** 1: made for builders. */
  wxjqsp?: number | string | null;
  tagMap?: Readonly<Record<string, unknown>> | null;
}

type Lines = readonly SettleLine[] | null | undefined;

/** All skus of the lines, those in sets and promotions too. */
export const productsOf = (lines: Lines): SettledProduct[] =>
  (lines ?? []).flatMap(({ product, suit, vsSuit, manSuit }): SettledProduct[] => [
    ...(product ? [product] : []),
    ...((suit ?? vsSuit)?.productSets ?? []),
    ...productsOf(manSuit?.productInfoVOList),
  ]);

/** Tells what can't be had any more, and so doesn't show. */
export function whatIsMissing(settlement: Settlement | null): (goods: { skuId: string }) => boolean {
  const missing = new Set(settlement?.cartVO?.unusableProducts?.map(({ skuId }) => normalizeSkuId(skuId)));
  return ({ skuId }) => missing.has(normalizeSkuId(skuId));
}
