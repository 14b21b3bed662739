import type { CartProduct, QuickService } from '#/features/cart/cartRecords';
import { normalizeSkuId } from '#/features/cart/merchant/ids';
import type { SettleLine } from '#/features/cart/merchant/merchantRecords';
import type { Settlement, UnusableGoods } from '../../settlementRecords';

/** A line of the settlement; in quick sales it may be a service in place of goods. */
export interface GoodsLine extends SettleLine {
  service?: QuickService;
}

/** A sku as settlements have it. */
export interface SettledProduct extends Partial<CartProduct> {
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

type Known = Pick<UnusableGoods, 'name' | 'imgUrl' | 'num'> & { skuId?: string };

/** Goods that can't be sold. Some answers only number them: the settlement knows what they are. */
export function withNames(unusable: readonly UnusableGoods[], settlement: Settlement | null): UnusableGoods[] {
  const known = productsOf(settlement?.cartVO?.productInfos).flatMap((product): Known[] => [
    product,
    ...(product.giftList ?? []),
    ...(product.serviceSkuList ?? []),
  ]);
  return unusable.map((goods) => {
    if (goods.name) return goods;
    const { name, imgUrl, num } =
      known.find(({ skuId }) => normalizeSkuId(skuId) === normalizeSkuId(goods.skuId)) ?? {};
    return { ...goods, name, imgUrl: goods.imgUrl || imgUrl, num: goods.num ?? num };
  });
}
