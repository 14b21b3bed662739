/*
 * Decides which coupon-returning activities an order qualifies for and which of them are ticked.
 * Single-product returns are settled first, because goods that count for a ticked one are left out
 * of the sum for packages. Each activity lands in an available or an unavailable list, the latter
 * with a reason that tells what is still needed. No amount is taken off here; the settlement keeps
 * the ticked keys, which it reads back out of the lists. The label test is shared with the other
 * benefits that depend on a product's promotions.
 */
import { hasReCoupon } from '#/features/cart/settle/orderTypes';
import type { RebateActivity, RebateLists } from '#/features/checkout/benefitRecords';
import { cents } from '../core/amounts';
import { isWalkIn } from '../customer/data/customers';
import { promotionsOf } from '../product/data/goodsOffers';
import { PACKAGE_RETURN, packageReturns, singleReturn } from './data/settleOffers';
import type { OrderedGoods } from './settleCart';
import type { Basis } from './settleSums';

/** Marks of promotions on the product page. */
export const LABEL = { single: 3, package: 4, tradeIn: 5, pay: 6, payGroups: 7 } as const;

/**
 * Goes by the promotions of the goods at this place, asked for with a quantity of 1, so the number
 * ordered plays no part.
 */
export const takesPart = ({ place }: Pick<Basis, 'place'>, { goods }: OrderedGoods, label: number): boolean =>
  promotionsOf(goods, place, 1).some(({ promotionLabel }) => promotionLabel === label);

const sumOf = (list: readonly OrderedGoods[]) =>
  cents(list.reduce((sum, { product, num }) => sum + Number(product.showPrice) * num, 0));

const skuSetOf = (list: readonly OrderedGoods[]) => list.map(({ goods }) => ({ skuId: goods.skuId }));

/** Activities that bring back coupons after the order. Goods in one for single products don't count for packages. */
export function rebatesFor(basis: Basis, chosen: readonly string[]): RebateLists {
  const { ownGoods, kept, saleType } = basis;
  const lists = {
    reAvailableCouponActivityVOs: [] as RebateActivity[],
    reUnavailableCouponActivityVOs: [] as RebateActivity[],
    danFanReAvailableCouponActivityVOs: [] as RebateActivity[],
    danFanReUnavailableCouponActivityVOs: [] as RebateActivity[],
  };
  // The lists go out empty rather than missing, so callers can read them without a check.
  if (!hasReCoupon.includes(saleType) || isWalkIn(kept.userPin)) return lists;

  const singles = ownGoods.filter((one) => takesPart(basis, one, LABEL.single));
  // The threshold is for the price of one piece: two pieces at half of `from` don't reach it.
  const returning = singles.filter(({ product }) => Number(product.showPrice) >= singleReturn.from);
  // One activity stands for all single products. If at least one is dear enough, just those that
  // are get listed and counted; if none is, all marked goods are listed along with the reason.
  if (singles.length) {
    const { activityId, from, amount, left } = singleReturn;
    const activity: RebateActivity = {
      activityId,
      activityKey: activityId,
      displayTitle: '年末单品返现',
      remainingAmount: left,
      batchInfoList: [{ batchId: `${activityId}1`, discount: amount, num: returning.length, quota: 500 }],
      selected: returning.length > 0 && chosen.includes(activityId),
      readOnly: false,
      supportSkuSet: skuSetOf(returning.length ? returning : singles),
      missReason: returning.length ? null : `单件满 ${from} 元可参加`,
    };
    const list = returning.length
      ? lists.danFanReAvailableCouponActivityVOs
      : lists.danFanReUnavailableCouponActivityVOs;
    list.push(activity);
  }

  // Reads the available list, so a choice that no longer qualifies doesn't keep goods away from
  // the packages.
  const isSingleChosen = lists.danFanReAvailableCouponActivityVOs.some(({ selected }) => selected);
  const inPackage = ownGoods.filter((one) => takesPart(basis, one, LABEL.package));
  // `includes` compares by identity, which works because both lists are filtered from the same
  // `ownGoods`.
  const counted = isSingleChosen ? inPackage.filter((one) => !returning.includes(one)) : inPackage;
  const pieces = counted.reduce((sum, { num }) => sum + num, 0);
  if (inPackage.length)
    for (const { activityKey, from, amount, left } of packageReturns) {
      // Steps are tested one by one against the same sum. With goods for 4200 in two pieces, a
      // step from 3000 is open and one from 5000 lacks 800. Too few pieces is reported before a
      // missing sum.
      const missing = cents(from - sumOf(counted));
      const missReason =
        pieces < 2 ? '再选 1 件活动商品可参加' : missing > 0 ? `再选 ${missing} 元活动商品可参加` : null;
      const list = missReason ? lists.reUnavailableCouponActivityVOs : lists.reAvailableCouponActivityVOs;
      list.push({
        activityId: PACKAGE_RETURN,
        activityKey,
        displayTitle: '厨卫成套返现',
        couponType: 1,
        returnAmount: amount,
        remainingAmount: left,
        batchInfoList: [{ batchId: activityKey, discount: amount, num: 1, quota: 1000 }],
        selected: !missReason && chosen.includes(activityKey),
        readOnly: false,
        supportSkuSet: skuSetOf(inPackage),
        missReason,
      });
    }
  return lists;
}

/**
 * Just ticked entries give a key. Those in the unavailable lists are never ticked, so leaving
 * these lists out below loses nothing.
 */
const keysOf = (activities: readonly RebateActivity[] | null | undefined) =>
  (activities ?? []).filter(({ selected }) => selected).map(({ activityKey, activityId }) => activityKey ?? activityId);

/** The keys of what is ticked: packages, then single products. */
export const chosenRebates = (lists: RebateLists | undefined): string[] => [
  ...keysOf(lists?.reAvailableCouponActivityVOs),
  ...keysOf(lists?.danFanReAvailableCouponActivityVOs),
];
