import type { SettleLine } from '#/features/cart/merchant/records';
import type { AttachedGoods, CartProduct } from '#/features/cart/records';
import type { Settlement } from '../../records';

export interface SettledGift extends AttachedGoods {
  /** 1: it is an attachment. */
  type?: number;
}

/** A sku as settlements have it. */
export interface SettledProduct extends Omit<Partial<CartProduct>, 'giftList'> {
  giftList?: readonly SettledGift[] | null;
  /** Gifts chosen for its promotion. */
  selectedNewManGiftList?: readonly SettledGift[] | null;
  /** 1: made for builders. */
  wxjqsp?: number | null;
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

/** By sku: what can't be had any more, and so doesn't show. */
export const missingOf = (settlement: Settlement | null): ReadonlySet<string> =>
  new Set(settlement?.cartVO?.unusableProducts?.map(({ skuId }) => skuId));
