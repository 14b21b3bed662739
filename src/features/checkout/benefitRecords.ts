import type { Amount } from '#/shell/utils/amounts';

export interface Coupon {
  id: string;
  selected?: boolean;
  readOnly?: boolean;
  /** What it is worth, and how much of it this order uses. */
  discount?: Amount;
  currentUseDiscount?: Amount;
  /** The order amount from which it counts. */
  quota?: Amount;
  /** "240": without a threshold, "700-1": prepaid. */
  businessLabel?: string;
  /** Holds "YUCUN" (prepaid), "MF_TF" or "MF_DF". */
  multiLabel?: string | null;
  isShopAvailable?: boolean | number;
  /** Prepaid: this much comes from the customer's prestore. */
  depositDiscount?: Amount;
  /** Without a threshold: the rate stands in the first. */
  discountInfos?: ReadonlyArray<{ discount?: Amount }> | null;
  beginTime?: string | number;
  endTime?: string | number;
  limitStr?: string;
}

export interface CouponLists {
  availableCouponVOs?: readonly Coupon[] | null;
  unavailableCouponVOs?: readonly Coupon[] | null;
}

/** Money that the customer has paid ahead. */
export interface DailyDeposit {
  depositNum: string;
  storeName?: string;
  availableAmount?: Amount;
  currentUseAmount?: Amount;
  selected?: boolean;
  readOnly?: boolean;
  unavailableReason?: string | null;
}

export interface DailyDepositLists {
  availableDailyDepositVos?: readonly DailyDeposit[] | null;
  unavailableDailyDepositVos?: readonly DailyDeposit[] | null;
}

/** An activity that returns coupons: for a package (`activityKey`) or for a single product. */
export interface RebateActivity {
  activityId: string;
  activityKey?: string;
  displayTitle?: string;
  /** Set for a package. */
  couponType?: number | string | null;
  returnAmount?: Amount;
  remainingAmount?: Amount;
  batchInfoList?: ReadonlyArray<{ batchId: string; discount?: Amount; num?: number; quota?: Amount }> | null;
  selected?: boolean;
  readOnly?: boolean;
  supportSkuSet?: ReadonlyArray<{ skuId: string }> | null;
  unavailableReasons?: readonly string[] | null;
  missReason?: string | null;
}

export interface RebateLists {
  reAvailableCouponActivityVOs?: readonly RebateActivity[] | null;
  reUnavailableCouponActivityVOs?: readonly RebateActivity[] | null;
  danFanReAvailableCouponActivityVOs?: readonly RebateActivity[] | null;
  danFanReUnavailableCouponActivityVOs?: readonly RebateActivity[] | null;
}

/** A discount that another company or the store grants. */
export interface DiscountActivity {
  activityId: string;
  /** "0": of several industries, "1": the store's own, "2": bundle deal. */
  discountTypeCode?: string;
  activityName?: string;
  activityEnterpriseName?: string;
  displayBeginTime?: string | number;
  displayEndTime?: string | number;
  selected?: boolean;
  unAvailableReason?: string | null;
  /** The store's own: the amount as typed, and the highest one. */
  discount?: Amount;
  maxAvailableAmount?: Amount;
}

/** A step of a bundle deal. */
export interface BundleTier {
  id: string | number;
  threshold?: Amount;
  discount?: Amount;
  /** 0.9 is 10 % off. */
  proportion?: Amount;
  limitDiscount?: Amount;
  selected?: boolean;
}

export interface BundleActivity extends DiscountActivity {
  /** One of `bundleDealTypeEnum`. */
  taoGouDiscountType?: number;
  tierList?: readonly BundleTier[] | null;
}

export interface BundleDeals {
  actInfoList?: readonly BundleActivity[] | null;
  unActInfoList?: readonly BundleActivity[] | null;
}

export interface TradeInLadder {
  id: string | number;
  selected?: boolean;
  ladderAmount?: Amount;
  discountAmount?: Amount;
  /** The ladder can't be chosen, for this reason. */
  readOnly?: boolean;
  unAvailableReason?: string | null;
}

export interface TradeInActivity {
  activityCode: string;
  activityName?: string;
  /** "0": off the price, "1": paid back later. */
  discountTypeCode?: string;
  selected?: boolean;
  ladderList?: readonly TradeInLadder[] | null;
}

/** The activities that one product can take part in. */
export interface TradeInSku {
  skuUuid: string;
  skuId?: string;
  skuName?: string;
  imgUrl?: string;
  num?: number;
  showPrice?: Amount;
  tradeInActivityVoList?: readonly TradeInActivity[] | null;
}

export interface TradeInInfo {
  tradeInActivitySkuVoList?: readonly TradeInSku[] | null;
  availableTradeInNum?: number | null;
  unAvailableReason?: string | null;
  /** In the answer to a choice: goods (`skuUuid`) that can't take part any more. */
  unAvailableSkuIdList?: ReadonlyArray<string | number> | null;
}

/** What is sent of a choice of coupons, or of the amount that the store takes off. */
export interface DiscountInfo {
  discountId?: string;
  /** 0: the store's drop price, 1: a coupon. */
  assetType: 0 | 1;
  isShopAvailable?: boolean | number;
  discountType: number;
  discountPrice?: Amount;
  currentUseDiscount?: Amount;
}

/** Answer to a check of rebates: ids of activities that a save would make invalid. */
export interface RebateCheck extends RebateLists {
  saveWillInvalidFlag?: boolean;
  taoFanWillInvalidActivityId?: string | null;
  danFanWillInvalidActivityId?: string | null;
}
