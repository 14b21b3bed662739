/*
 * Turns a settlement into the set of choices that popups can edit apart from it. choicesOf builds
 * the whole set and calls the three pickers for coupons, deposits and rebates, whose lists lie
 * directly in the settlement among its other fields. Lists and objects are passed on by reference,
 * so an edit has to replace them; changing them in place would change the settlement too.
 */
import type { Amount } from '#/shell/utils/amounts';
import type {
  BundleDeals,
  CouponLists,
  DailyDepositLists,
  DiscountActivity,
  RebateLists,
  TradeInInfo,
} from '../benefitRecords';
import type { Settlement } from '../settlementRecords';
import type { ThirdPayInfo } from '../thirdPayRecords';

/** What the popups edit. Only a save brings it into the settlement. */
export interface EditedChoices {
  selectCoupon: CouponLists;
  dailyDeposit: DailyDepositLists;
  totalDailyDepositPrice: Amount;
  /**
   * choicesOf gives an empty list here, not null, when the settlement has none.
   */
  variousMatesDiscount: readonly DiscountActivity[];
  taoGouDiscountVo: BundleDeals | null;
  tradeInInfoVo: TradeInInfo | null;
  thirdPayInfoVo: ThirdPayInfo | null;
  selectSettle: RebateLists;
}

/**
 * A whole settlement can be passed; naming the fields keeps the rest of it out of the choice.
 */
export const couponsOf = ({ availableCouponVOs, unavailableCouponVOs }: CouponLists): CouponLists => ({
  availableCouponVOs,
  unavailableCouponVOs,
});

export const rebatesOf = (lists: RebateLists): RebateLists => ({
  reAvailableCouponActivityVOs: lists.reAvailableCouponActivityVOs,
  reUnavailableCouponActivityVOs: lists.reUnavailableCouponActivityVOs,
  danFanReAvailableCouponActivityVOs: lists.danFanReAvailableCouponActivityVOs,
  danFanReUnavailableCouponActivityVOs: lists.danFanReUnavailableCouponActivityVOs,
});

export const depositsOf = (lists: DailyDepositLists): DailyDepositLists => ({
  availableDailyDepositVos: lists.availableDailyDepositVos,
  unavailableDailyDepositVos: lists.unavailableDailyDepositVos,
});

/** The choices that a settlement includes. */
export const choicesOf = (settlement: Settlement): EditedChoices => ({
  selectCoupon: couponsOf(settlement),
  dailyDeposit: depositsOf(settlement),
  totalDailyDepositPrice: settlement.totalDailyDepositPrice ?? null,
  variousMatesDiscount: settlement.variousMatesDiscountVo?.actInfoList ?? [],
  taoGouDiscountVo: settlement.taoGouDiscountVo ?? null,
  tradeInInfoVo: settlement.tradeInInfoVo ?? null,
  thirdPayInfoVo: settlement.thirdPayInfoVo ?? null,
  selectSettle: rebatesOf(settlement),
});
