/*
 * Lets a customer try and save coupons, store price cuts, prepayments, rebates, discounts and
 * trade-ins on an open settlement. inSettlement finds the kept record and computes its settlement
 * before a handler runs, so handlers compare a choice with what is currently on offer. Checks pass
 * a changed copy of the record to tried and return parts of the result. Saves go through
 * answerFor, or through keepSettlement where the caller needs no new figures back. Handlers build
 * changed copies by spreading and don't alter the kept record in place.
 */
import type {
  BundleActivity,
  Coupon,
  DailyDeposit,
  DiscountActivity,
  DiscountInfo,
  RebateActivity,
  RebateCheck,
  TradeInSku,
} from '#/features/checkout/benefitRecords';
import type { Settlement, SettleRequest } from '#/features/checkout/records';
import { type KeptSettlement, keepSettlement } from '../data/settlements';
import { discountOffers } from '../data/settleOffers';
import { tradeInsLeft } from '../data/settlePurse';
import type { Answer, GatewayFunctions, Handler } from '../types';
import { refused } from './cartAdd';
import { answerFor, isClosed, settlementFor, tried } from './checkout';

type Change<P> = (kept: KeptSettlement, params: P, settlement: Settlement) => Answer;

/** Does something with the settlement that is open for the customer. */
export const inSettlement =
  <P extends SettleRequest>(change: Change<P>): Handler =>
  (params: P) => {
    const kept = settlementFor(params);
    // Either step can come up empty: no settlement for the request, or none computed from the
    // record. Both answer isClosed, so a handler can count on having a settlement.
    const settlement = kept && tried(kept);
    return settlement ? change(kept, params, settlement) : isClosed;
  };

const idsOf = (coupons: readonly Coupon[] | null | undefined) => (coupons ?? []).map(({ id }) => id);

interface CouponCheck extends SettleRequest {
  availableCouponVOs?: readonly Coupon[];
}

interface DiscountChoice extends SettleRequest {
  /** 0: what the store takes off, 1: coupons. */
  discountType: number;
  discountInfoList?: readonly DiscountInfo[];
}

/**
 * Saves the amount the store takes off by itself. The limit adds the present cut back to the
 * total: with 900 to pay after a cut of 100, the new cut may be up to 1000, since it replaces the
 * old one instead of adding to it.
 */
function saveDropPrice(kept: KeptSettlement, settlement: Settlement, price: number): Answer {
  const most = Number(settlement.totalPayPrice) + Number(settlement.shopDirectCouponPrice);
  const isDiscounted = settlement.variousMatesDiscountVo?.actInfoList?.some(({ selected }) => selected);
  // The negated comparison also refuses NaN, which a plain price < 0 would let through.
  if (!(price >= 0) || price > most) return refused('门店立减超出订单金额');
  // A price of 0 passes even with a discount selected, so a cut can be taken back at any time.
  if (price && isDiscounted) return refused('门店立减与专享优惠不可同享，请先取消专享优惠');
  const next = { ...kept, dropPrice: price };
  // The cut counts only if the recomputed settlement shows exactly this amount; otherwise the
  // record is left as it was.
  return Number(tried(next)?.shopDirectCouponPrice) === price ? answerFor(next) : refused('订单不支持门店立减');
}

interface Deposits extends SettleRequest {
  selectedDailyDepositVOs?: readonly DailyDeposit[];
}

/**
 * Replaces the whole choice of prepayments with the numbers of those marked as selected. A request
 * without a list therefore clears them all.
 */
const withDeposits = (kept: KeptSettlement, { selectedDailyDepositVOs = [] }: Deposits): KeptSettlement => ({
  ...kept,
  deposits: selectedDailyDepositVOs.filter(({ selected }) => selected).map(({ depositNum }) => depositNum),
});

interface Rebates extends SettleRequest {
  reAvailableCouponActivityVOs?: readonly RebateActivity[];
  danFanReAvailableCouponActivityVOs?: readonly RebateActivity[];
}

/**
 * The key identifies an activity, with its id as the fallback. Requested and computed activities
 * both pass through here, which keeps their keys comparable.
 */
const keysOf = (activities: readonly RebateActivity[] | undefined) =>
  (activities ?? []).filter(({ selected }) => selected).map(({ activityKey, activityId }) => activityKey ?? activityId);

const keysIn = (settlement: Settlement | undefined) =>
  keysOf([
    ...(settlement?.reAvailableCouponActivityVOs ?? []),
    ...(settlement?.danFanReAvailableCouponActivityVOs ?? []),
  ]);

/**
 * Tries the wanted rebates and reports those that the result doesn't select, without saving. If A
 * and B are wanted and only B comes back selected, A is lost: the flag is set, and A is reported
 * by its activityId if it is among the packages, else by its key. If no settlement can be
 * computed, every wanted rebate is lost.
 */
function checkRebates(kept: KeptSettlement, request: Rebates): RebateCheck {
  const packages = request.reAvailableCouponActivityVOs ?? [];
  const wanted = [...keysOf(packages), ...keysOf(request.danFanReAvailableCouponActivityVOs)];
  const result = tried({ ...kept, rebates: wanted });
  const lost = wanted.filter((key) => !keysIn(result).includes(key));
  const lostPackage = packages.find(({ activityKey }) => lost.includes(activityKey ?? ''));
  return {
    reAvailableCouponActivityVOs: result?.reAvailableCouponActivityVOs,
    reUnavailableCouponActivityVOs: result?.reUnavailableCouponActivityVOs,
    saveWillInvalidFlag: lost.length > 0,
    taoFanWillInvalidActivityId: lostPackage?.activityId ?? null,
    danFanWillInvalidActivityId: lost.find((key) => key !== lostPackage?.activityKey) ?? null,
  };
}

interface Discounts extends SettleRequest {
  selectedActInfoList?: readonly (DiscountActivity | BundleActivity)[] | null;
  /** 1: a bundle deal. */
  type?: number;
}

const isOver = (message: string): Answer => ({ success: false, code: '2010482', message });

/**
 * Saves a bundle tier for type 1 and a discount otherwise, using just the first entry of the list.
 * An empty list cancels that kind of choice and leaves the other alone. The choice must still be
 * on offer in the current settlement, because the customer may have picked it from an older one.
 */
function saveDiscount(kept: KeptSettlement, { selectedActInfoList, type }: Discounts, settlement: Settlement): Answer {
  const [chosen] = selectedActInfoList ?? [];
  const save = (change: Partial<KeptSettlement>): Answer => {
    keepSettlement({ ...kept, ...change });
    return { data: {} };
  };
  if (type === 1) {
    const [tier] = (chosen as BundleActivity | undefined)?.tierList ?? [];
    if (!chosen) return save({ bundle: undefined });
    const offer = settlement.taoGouDiscountVo?.actInfoList?.find(({ activityId }) => activityId === chosen.activityId);
    // Tier ids are compared as strings, so a number on one side still matches the same digits on
    // the other.
    if (!tier || !offer?.tierList?.some(({ id }) => String(id) === String(tier.id)))
      return isOver('套购优惠已失效，请重新选择');
    return save({ bundle: { activityId: chosen.activityId, tierId: String(tier.id) } });
  }
  if (!chosen) return save({ discount: undefined });
  const { activityId, discount } = chosen;
  const offer = settlement.variousMatesDiscountVo?.actInfoList?.find((one) => one.activityId === activityId);
  if (!offer || offer.unAvailableReason) return isOver(offer?.unAvailableReason || '优惠已失效，请重新选择');
  if (discountOffers.find((one) => one.activityId === activityId)?.isFull)
    return isOver('该活动名额已满，请选择其他优惠');
  const amount = Number(discount);
  // Only an offer with a maximum takes an amount. With a maximum of 200, 150 passes while 0, 250
  // and NaN are refused. An offer without one is saved without an amount, whatever was sent.
  if (offer.maxAvailableAmount != null && !(amount > 0 && amount <= Number(offer.maxAvailableAmount)))
    return isOver(`专享优惠最多 ${offer.maxAvailableAmount} 元`);
  return save({ discount: { activityId, ...(offer.maxAvailableAmount != null && { amount }) } });
}

interface TradeIns extends SettleRequest {
  selectedTradeInInfoVo?: readonly TradeInSku[] | null;
}

/**
 * Replaces all trade-ins of the settlement after two checks: the customer's remaining allowance,
 * then the way each item is delivered. Each refusal carries the facts behind it, either the number
 * left or the ids of the pick-up items. An empty list passes both checks and clears the trade-ins.
 */
function saveTradeIns(kept: KeptSettlement, { selectedTradeInInfoVo }: TradeIns, settlement: Settlement): Answer {
  const chosen = selectedTradeInInfoVo ?? [];
  const availableTradeInNum = tradeInsLeft(kept.userPin);
  if (chosen.length > availableTradeInNum)
    return {
      success: false,
      code: '2010450',
      message: `换新补贴每位顾客最多 ${availableTradeInNum} 件，请重新选择`,
      data: { tradeInInfoVo: { availableTradeInNum } },
    };
  const plans = [
    settlement.smallMediumVO?.smallMediumSkuVOList,
    settlement.largeAppliancesVO?.largeAppliancesSkuVOList,
  ];
  // Gathers the pick-up items of all three delivery groups, any of which may be absent.
  const pickedUp = [...plans, settlement.kivLargeAppliancesVO?.kivLargeAppliancesSkuVOList].flatMap((skus) =>
    (skus ?? []).filter(({ shipmentSelect }) => shipmentSelect === 0).map(({ skuUuid }) => skuUuid),
  );
  const unAvailableSkuIdList = chosen.map(({ skuUuid }) => skuUuid).filter((id) => pickedUp.includes(id));
  // The old machine goes with the van that brings the new one.
  if (unAvailableSkuIdList.length)
    return {
      success: false,
      code: '2010499',
      message: '自提商品不参加换新补贴，请改为送货上门后再选',
      data: { tradeInInfoVo: { unAvailableSkuIdList } },
    };
  const tradeIns = Object.fromEntries(
    chosen.flatMap(({ skuUuid, tradeInActivityVoList }) => {
      // Only the first activity and its first ladder step count. An item lacking either is left
      // out without an error; the test against undefined lets a ladder id of 0 through.
      const [activity] = tradeInActivityVoList ?? [];
      const ladderId = activity?.ladderList?.[0]?.id;
      return activity && ladderId !== undefined
        ? [[skuUuid, { activityCode: activity.activityCode, ladderId: String(ladderId) }]]
        : [];
    }),
  );
  keepSettlement({ ...kept, tradeIns });
  return { data: {} };
}

/** Coupons, prepayments, returns and discounts. A check answers what a choice would do, a save makes it count. */
export const checkoutBenefitsFunctions: GatewayFunctions = {
  'app.cart.settle.getCheckCoupon': inSettlement<CouponCheck>((kept, { availableCouponVOs: chosen }) => {
    const { availableCouponVOs, unavailableCouponVOs } = tried({ ...kept, coupons: idsOf(chosen) }) ?? {};
    return { data: { availableCouponVOs, unavailableCouponVOs } };
  }),
  'app.cart.settle.getChangeCoupon': inSettlement<DiscountChoice>((kept, request, settlement) => {
    const { discountType, discountInfoList = [] } = request;
    // Type 0 carries an amount instead of coupon ids. A missing entry counts as 0, which removes
    // the cut.
    if (Number(discountType) === 0)
      return saveDropPrice(kept, settlement, Number(discountInfoList[0]?.discountPrice ?? 0));
    const coupons = discountInfoList.flatMap(({ discountId }) => discountId ?? []);
    const owned = idsOf(settlement.availableCouponVOs);
    // Coupons are checked against those the settlement offers now, so one that has since gone is
    // refused. An empty choice passes and clears the coupons.
    return coupons.every((id) => owned.includes(id))
      ? answerFor({ ...kept, coupons })
      : refused('优惠券已失效，请重新选择');
  }),
  'app.cart.settle.checkDailyDeposit': inSettlement<Deposits>((kept, request) => {
    const result = tried(withDeposits(kept, request));
    const { availableDailyDepositVos, unavailableDailyDepositVos, totalDailyDepositPrice } = result ?? {};
    return { data: { availableDailyDepositVos, unavailableDailyDepositVos, totalDailyDepositPrice } };
  }),
  'app.cart.settle.saveDailyDeposit': inSettlement<Deposits>((kept, request) => answerFor(withDeposits(kept, request))),

  'app.cart.settle.changeReCoupon': inSettlement<Rebates>((_, { reAvailableCouponActivityVOs = [] }, settlement) =>
    reAvailableCouponActivityVOs.length && settlement.manFanCouponSelectedNum
      ? refused('已使用返券类优惠券，不能再参加返现活动')
      : { data: { success: true } },
  ),
  'app.cart.settle.danFanCheck': inSettlement<Rebates>((kept, request) => ({ data: checkRebates(kept, request) })),
  'app.cart.settle.saveReCoupon': inSettlement<Rebates>((kept, { reAvailableCouponActivityVOs }) => {
    // Keeps the keys that the trial marks as selected, not the keys as sent, so a rebate that the
    // settlement turns down isn't saved.
    const rebates = keysIn(tried({ ...kept, rebates: keysOf(reAvailableCouponActivityVOs) }));
    const answer = answerFor({ ...kept, rebates });
    const isDropped = rebates.length > 0 && kept.dropPrice > 0;
    // The tip is added only to an answer that has data; a refusal goes back unchanged.
    return isDropped && answer.data
      ? { data: { ...answer.data, tipsMsg: { dropPrice: '返现活动与门店立减不可同享，已取消门店立减' } } }
      : answer;
  }),

  'app.cart.settle.submitVariousMatesDiscount': inSettlement(saveDiscount),
  'app.cart.settle.submitTradeIn': inSettlement(saveTradeIns),
};
