import type { RebateActivity, RebateLists } from '../../../benefitRecords';
import type { DeliveryPlan, DeliverySku } from '../../../deliveryRecords';

/** Tabs of the popup. */
const SINGLE_PRODUCT = 0;
export const PACKAGE = 1;

/** The tab to begin with: the one that has something to choose, else something to tell. */
export function firstTab(settleInfo: RebateLists): number {
  if (settleInfo.danFanReAvailableCouponActivityVOs?.length) return SINGLE_PRODUCT;
  if (settleInfo.reAvailableCouponActivityVOs) return PACKAGE;
  const hasReasons = Boolean(settleInfo.danFanReUnavailableCouponActivityVOs?.length);
  return !hasReasons && settleInfo.reUnavailableCouponActivityVOs ? PACKAGE : SINGLE_PRODUCT;
}

export const skusOf = (plan: DeliveryPlan): DeliverySku[] => [
  ...(plan.largeAppliancesVO?.largeAppliancesSkuVOList ?? []),
  ...(plan.smallMediumVO?.smallMediumSkuVOList ?? []),
  ...(plan.kivLargeAppliancesVO?.kivLargeAppliancesSkuVOList ?? []),
  ...(plan.kivFactoryDirectVO?.kivFactoryDirectSkuVOList ?? []),
];

/** Of the packages only one can be chosen; another one only after that one was given back. */
export const canChange = ({ readOnly, selected }: RebateActivity, isOneOnly: boolean, all: readonly RebateActivity[]) =>
  !readOnly && (!isOneOnly || Boolean(selected) || !all.some((activity) => activity.selected));
