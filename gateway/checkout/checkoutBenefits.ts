/*
 * Applies coupons, store reductions, deposits and rebates to the customer's open settlement. Each
 * request is turned into a changed copy of what is kept, never into an edit of it. A check puts
 * the copy through `tried` and answers with the lists or flags that come of it; a save puts it
 * through `answerFor`. Since the settlement is worked out anew from all choices, one benefit can
 * push out another, and the handlers find this by comparing what was asked for with what is left.
 */
import type {
  Coupon,
  DailyDeposit,
  DiscountInfo,
  RebateActivity,
  RebateCheck,
} from '#/features/checkout/benefitRecords';
import type { Settlement, SettleRequest } from '#/features/checkout/settlementRecords';
import { refused } from '../cart/cartAdd';
import type { Answer, GatewayFunctions } from '../core/types';
import { answerFor, inSettlement, tried } from './checkout';
import type { KeptSettlement } from './data/settlements';
import { chosenRebates } from './settleRebates';

/**
 * A missing list counts as an empty one, so it takes all coupons off.
 */
const idsOf = (coupons: readonly Coupon[] | null | undefined) => (coupons ?? []).map(({ id }) => id);

interface CouponCheck extends SettleRequest {
  availableCouponVOs?: readonly Coupon[];
}

interface DiscountChoice extends SettleRequest {
  /** 0: what the store takes off, 1: coupons. */
  discountType: number;
  /**
   * For a reduction only the first entry is read.
   */
  discountInfoList?: readonly DiscountInfo[];
}

function saveDropPrice(kept: KeptSettlement, settlement: Settlement, price: number): Answer {
  // The present reduction is added back, as the new one replaces it. With 80 to pay after 20 off,
  // up to 100 can be taken off.
  const most = Number(settlement.totalPayPrice) + Number(settlement.shopDirectCouponPrice);
  const isDiscounted = settlement.variousMatesDiscountVo?.actInfoList?.some(({ selected }) => selected);
  // Written as "not at least 0" so that NaN is refused too.
  if (!(price >= 0) || price > most) return refused('门店立减超出订单金额');
  // A price of 0 passes, so a reduction can be taken back even beside such a discount.
  if (price && isDiscounted) return refused('门店立减与专享优惠不可同享，请先取消专享优惠');
  const next = { ...kept, dropPrice: price };
  // The copy is tried first: unless the settlement takes the price in full, it is refused and
  // nothing is saved.
  return Number(tried(next)?.shopDirectCouponPrice) === price ? answerFor(next) : refused('订单不支持门店立减');
}

interface Deposits extends SettleRequest {
  selectedDailyDepositVOs?: readonly DailyDeposit[];
}

/**
 * The list replaces the earlier deposits. Entries that aren't selected are left out, and no list
 * means no deposit.
 */
const withDeposits = (kept: KeptSettlement, { selectedDailyDepositVOs = [] }: Deposits): KeptSettlement => ({
  ...kept,
  deposits: selectedDailyDepositVOs.filter(({ selected }) => selected).map(({ depositNum }) => depositNum),
});

interface Rebates extends SettleRequest {
  reAvailableCouponActivityVOs?: readonly RebateActivity[];
  danFanReAvailableCouponActivityVOs?: readonly RebateActivity[];
}

function checkRebates(kept: KeptSettlement, request: Rebates): RebateCheck {
  const packages = request.reAvailableCouponActivityVOs ?? [];
  const wanted = chosenRebates(request);
  const result = tried({ ...kept, rebates: wanted });
  // Asked for A and B, with A alone left after the trial, B is lost.
  const lost = wanted.filter((key) => !chosenRebates(result).includes(key));
  // Lost keys are first looked for among the packages, so that the answer can name one lost
  // package and, apart from it, the first other lost key.
  const lostPackage = packages.find(({ activityKey }) => lost.includes(activityKey ?? ''));
  return {
    reAvailableCouponActivityVOs: result?.reAvailableCouponActivityVOs,
    reUnavailableCouponActivityVOs: result?.reUnavailableCouponActivityVOs,
    saveWillInvalidFlag: lost.length > 0,
    taoFanWillInvalidActivityId: lostPackage?.activityId ?? null,
    danFanWillInvalidActivityId: lost.find((key) => key !== lostPackage?.activityKey) ?? null,
  };
}

/** A coupon that was granted for coming back rules rebates out. */
const forRebates = (answer: (kept: KeptSettlement, request: Rebates) => Answer) =>
  inSettlement<Rebates>((kept, request, { manFanCouponSelectedNum }) =>
    chosenRebates(request).length && manFanCouponSelectedNum
      ? refused('已使用返券类优惠券，不能再参加返现活动')
      : answer(kept, request),
  );

/** Coupons, prepayments and returns. A check answers what a choice would do, a save makes it count. */
export const checkoutBenefitsFunctions: GatewayFunctions = {
  'app.cart.settle.getCheckCoupon': inSettlement<CouponCheck>((kept, { availableCouponVOs: chosen }) => {
    // The copy carries the coupons in the order given. If nothing can be settled, both lists are
    // undefined.
    const { availableCouponVOs, unavailableCouponVOs } = tried({ ...kept, coupons: idsOf(chosen) }) ?? {};
    return { data: { availableCouponVOs, unavailableCouponVOs } };
  }),
  'app.cart.settle.getChangeCoupon': inSettlement<DiscountChoice>((kept, request, settlement) => {
    const { discountType, discountInfoList = [] } = request;
    if (Number(discountType) === 0)
      return saveDropPrice(kept, settlement, Number(discountInfoList[0]?.discountPrice ?? 0));
    // Entries without an id are dropped.
    const coupons = discountInfoList.flatMap(({ discountId }) => discountId ?? []);
    const owned = idsOf(settlement.availableCouponVOs);
    // One coupon that isn't available refuses the whole choice. An empty list passes and clears
    // the coupons.
    return coupons.every((id) => owned.includes(id))
      ? answerFor({ ...kept, coupons })
      : refused('优惠券已失效，请重新选择');
  }),
  'app.cart.settle.checkDailyDeposit': inSettlement<Deposits>((kept, request) => {
    // Shows what the deposits would pay without keeping them.
    const result = tried(withDeposits(kept, request));
    const { availableDailyDepositVos, unavailableDailyDepositVos, totalDailyDepositPrice } = result ?? {};
    return { data: { availableDailyDepositVos, unavailableDailyDepositVos, totalDailyDepositPrice } };
  }),
  'app.cart.settle.saveDailyDeposit': inSettlement<Deposits>((kept, request) => answerFor(withDeposits(kept, request))),

  'app.cart.settle.changeReCoupon': forRebates(() => ({ data: { success: true } })),
  'app.cart.settle.danFanCheck': forRebates((kept, request) => ({ data: checkRebates(kept, request) })),
  'app.cart.settle.saveReCoupon': inSettlement<Rebates>((kept, request) => {
    const answer = answerFor({ ...kept, rebates: chosenRebates(request) });
    // The reduction kept before is compared with the new settlement: 50 before and none now means
    // that the rebate has displaced it.
    const isDropped = kept.dropPrice > 0 && !(answer.data as Settlement | undefined)?.shopDirectCouponPrice;
    // A refusal has no reduction either, so the data is checked before the note is added.
    return isDropped && answer.data
      ? { data: { ...answer.data, tipsMsg: { dropPrice: '返现活动与门店立减不可同享，已取消门店立减' } } }
      : answer;
  }),
};
