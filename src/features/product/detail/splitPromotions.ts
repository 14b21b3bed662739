/*
 * Sorts a product's promotions by label into the fields of the detail state, in one filter and one
 * loop over the same list. A promotion with one of the three special labels never reaches
 * `promoInfos`, even if it lacks the array that its own field needs.
 */
import type { ProductDetailState } from './productDetailModel';
import type { Activity, Promotion } from './productRecords';

/** Labels of promotions that have a row of their own. */
const OLD_TO_NEW = 5;
const THIRD_PAY = 6;
const THIRD_PAY_GROUPS = 7;

/**
 * Blank and missing amounts become NaN, because Number('') and Number(null) would be 0.
 */
const numberOf = (amount: Activity['maxSubsidy']): number =>
  amount === null || amount === undefined || String(amount).trim() === '' ? Number.NaN : Number(amount);

/** The highest subsidy, as it came. */
function maxSubsidyOf(activities: readonly Activity[]): string | number {
  let max: string | number = '0.00';
  for (const { maxSubsidy } of activities) {
    const amount = numberOf(maxSubsidy);
    // Compares as numbers but keeps the original form: '50', then '100.00', gives '100.00'. With
    // no amount above zero, '0.00' stays.
    if (Number.isFinite(amount) && amount > Number(max)) max = maxSubsidy as string | number;
  }
  return max;
}

type Split = Pick<
  ProductDetailState,
  'promoInfos' | 'oldToNewPromoInfo' | 'thirdPayPromoInfo' | 'thirdPayPromoInfoNew'
>;

/** Takes subsidies and payment offers out of the promotions. The last of a kind counts. */
export function splitPromotions(promotions: readonly Promotion[]): Split {
  const split: Split = {
    promoInfos: promotions.filter(
      ({ promotionLabel: label }) => label !== OLD_TO_NEW && label !== THIRD_PAY && label !== THIRD_PAY_GROUPS,
    ),
    oldToNewPromoInfo: null,
    thirdPayPromoInfo: null,
    thirdPayPromoInfoNew: null,
  };
  for (const { promotionLabel, extendedInfo } of promotions) {
    const { activityList, mainActivityList } = extendedInfo ?? {};
    if (promotionLabel === OLD_TO_NEW && Array.isArray(activityList))
      split.oldToNewPromoInfo = { maxSubsidy: maxSubsidyOf(activityList), activityList };
    if (promotionLabel === THIRD_PAY && Array.isArray(activityList)) split.thirdPayPromoInfo = { activityList };
    if (promotionLabel === THIRD_PAY_GROUPS && Array.isArray(mainActivityList))
      split.thirdPayPromoInfoNew = { mainActivityList };
  }
  return split;
}
