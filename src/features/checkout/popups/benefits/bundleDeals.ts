/*
 * Turns bundle deal records into texts and moves the customer's choice in and out of them.
 * `chosenBundle` reads the choice from the records as a pair of ids, and `markBundle` writes such
 * a pair back into a copy. A tier's mark counts only under a chosen activity, as tier ids may
 * repeat between activities.
 */
import { t } from '#/i18n/i18n';
import { computerMultiply } from '#/shell/utils/amounts';
import type { BundleActivity, BundleDeals, BundleTier } from '../../benefitRecords';
import { discountShown, shown } from './shown';

/**
 * The values that `taoGouDiscountType` is looked up by.
 */
const bundleDealTypeEnum = {
  NoThresholdDiscount: 0,
  MarkdownOnPurchase: 1,
  FoldOffDiscount: 2,
  ReductionPerQualifyingPurchase: 3,
} as const;

interface BundleDealLook {
  text: string;
  colorStyle: string;
  /** What a tier grants. */
  textRender: (tier: BundleTier) => string;
}

/** How the kinds of bundle deals show; one without a threshold has nothing to tell. */
export const handleBundleDealConfig = (): Readonly<Partial<Record<number, BundleDealLook>>> => ({
  [bundleDealTypeEnum.MarkdownOnPurchase]: {
    text: t('fullReduction'),
    colorStyle: '#FA2C19',
    textRender: ({ threshold, discount }) => t('manJian', [shown(threshold), shown(discount)]),
  },
  [bundleDealTypeEnum.FoldOffDiscount]: {
    text: t('fullDiscount'),
    colorStyle: '#4965F2',
    // The proportion is the part still to pay, told in tenths: 0.57 becomes 5.7. Plain 0.57 * 10
    // would give 5.699999999999999, hence the decimal helper.
    textRender: ({ threshold, proportion, limitDiscount }) =>
      t('manXiangZheZuiDuoYouHui', [
        shown(threshold),
        discountShown(computerMultiply(proportion, 10)),
        shown(limitDiscount),
      ]),
  },
  [bundleDealTypeEnum.ReductionPerQualifyingPurchase]: {
    text: t('meiManJian'),
    colorStyle: '#FF5E0D',
    textRender: ({ threshold, discount, limitDiscount }) =>
      t('meiManJianZuiDuoYouHui', [shown(threshold), shown(discount), shown(limitDiscount)]),
  },
});

/** One tier of one activity. Tiers of different activities may have the same id. */
export interface BundleChoice {
  activityId: BundleActivity['activityId'];
  /**
   * Undefined when the activity is chosen but none of its tiers is.
   */
  tierId?: BundleTier['id'];
}

/** What the order has now. */
export function chosenBundle(activities: readonly BundleActivity[] | null | undefined): BundleChoice | undefined {
  // If several activities are marked, the first one wins.
  const activity = activities?.find(({ selected }) => selected);
  return activity && { activityId: activity.activityId, tierId: activity.tierList?.find((tier) => tier.selected)?.id };
}

/** What the order's bundle deal grants. */
export function bundleText(deals: BundleDeals | null | undefined): string | undefined {
  const activity = deals?.actInfoList?.find(({ selected }) => selected);
  const tier = activity?.tierList?.find(({ selected }) => selected);
  // -1 is no key of the table, so a missing type finds no look. Then, as with a type that isn't in
  // the table or when no tier is chosen, the text falls back to the activity's name.
  const look = handleBundleDealConfig()[activity?.taoGouDiscountType ?? -1];
  return tier && look ? look.textRender(tier) : activity?.activityName;
}

/** All activities, with the choice marked in them. */
export const markBundle = (activities: readonly BundleActivity[], choice: BundleChoice | undefined): BundleActivity[] =>
  activities.map((activity) =>
    activity.activityId === choice?.activityId
      ? {
          ...activity,
          selected: true,
          tierList: (activity.tierList ?? [])
            .filter(({ id }) => id === choice.tierId)
            .map((tier) => ({ ...tier, selected: true })),
        }
      : { ...activity, selected: false },
  );
