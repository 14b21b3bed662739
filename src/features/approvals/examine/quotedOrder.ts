import { toast } from '#/components/dialog/KivToast';
import type { QuotationDetail, QuotationEntry, QuotationLine } from '#/features/order/quotationRecords';
import { quoteNumbers } from '#/shell/utils/records';
import type { QuotedGoods, QuotedOrder } from './documents';

const GOODS = 0;
const GIFT = 2;
const BUNDLE = 3;
/** Of promotions and of coupon offers: counts for single goods. */
const SINGLE = 1;

/** The coupon offer that counts: the last of those for single goods. */
const offersOf = ({ provisionalOrderRecouponActivityDTOList }: QuotationDetail) =>
  provisionalOrderRecouponActivityDTOList?.filter(({ couponType }) => couponType === SINGLE) ?? [];

/** What approvers see of a quotation. */
export function quotedOrder(quotation: QuotationDetail): QuotedOrder {
  const { orderType, orderCode, realPrice, totalOrderCoupon, provisionalOrderPromotionInfoDTOList } = quotation;
  const offers = offersOf(quotation);
  const { activityName, remainingAmount, discountPrice } = offers.at(-1) ?? {};
  return {
    orderType,
    orderCode,
    realPrice,
    totalOrderCoupon,
    promotionNum:
      provisionalOrderPromotionInfoDTOList?.filter(({ promotionType }) => promotionType === SINGLE).length ?? 0,
    activityName,
    remainingAmount,
    discountPrice,
    discountPriceNum: offers.length,
  };
}

/** The entries of the cart; a bundle is followed by what it consists of. */
const entriesOf = ({ provisionalCartProductDTOList }: QuotationDetail): QuotationEntry[] =>
  (provisionalCartProductDTOList ?? []).flatMap((entry) => [
    entry,
    ...((entry.itemType === BUNDLE && entry.childProvisionalCartProductList) || []),
  ]);

const linesOf = ({ provisionalOrderSkuDTOList }: QuotationEntry): readonly QuotationLine[] =>
  provisionalOrderSkuDTOList ?? [];

function supportedSkus(text: string | null | undefined): readonly string[] {
  try {
    const skus: unknown = JSON.parse(quoteNumbers(text || '[]'));
    return Array.isArray(skus) ? skus.map((sku: { skuId?: unknown } | null) => String(sku?.skuId)) : [];
  } catch (error) {
    // Whoever decides has to know why no goods show.
    toast((error as Error).message, 1500);
    return [];
  }
}

/** The goods that the coupon offer counts for, in its order. */
export function quotedGoods(quotation: QuotationDetail): QuotedGoods[] {
  const lines = entriesOf(quotation).flatMap(linesOf);
  return supportedSkus(offersOf(quotation).at(-1)?.supportSkuSet).flatMap((skuId) =>
    lines.filter((line) => String(line.skuId) === skuId && line.itemType === GOODS),
  );
}

/** The goods of every entry, with the gifts that come with them. A bundle may have none of its own. */
export const goodsWithGifts = (quotation: QuotationDetail): QuotedGoods[] =>
  entriesOf(quotation)
    .filter((entry) => linesOf(entry).length)
    .map((entry) => ({
      ...linesOf(entry).findLast(({ itemType }) => itemType === GOODS),
      gifts: linesOf(entry).filter(({ itemType }) => itemType === GIFT),
    }));
