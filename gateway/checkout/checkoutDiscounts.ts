/*
 * Saves the choice of a discount, a bundle deal or trade-in subsidies for a checkout. Both
 * handlers get the kept settlement together with the settlement worked out from it: they check the
 * choice against what the latter offers, then keep a changed copy of the former. A refused choice
 * leaves the kept settlement as it was. The answer to a saved choice is empty, as no new sums are
 * worked out here.
 */
import type { BundleActivity, DiscountActivity, TradeInSku } from '#/features/checkout/benefitRecords';
import type { Settlement, SettleRequest } from '#/features/checkout/settlementRecords';
import { refused } from '../cart/cartAdd';
import type { Answer, GatewayFunctions } from '../core/types';
import { inSettlement } from './checkout';
import { type KeptSettlement, keepSettlement } from './data/settlements';
import { discountOffers } from './data/settleOffers';
import { tradeInsLeft } from './data/settlePurse';

interface Discounts extends SettleRequest {
  selectedActInfoList?: readonly (DiscountActivity | BundleActivity)[] | null;
  /** 1: a bundle deal. */
  type?: number;
}

const isOver = (message: string): Answer => ({ success: false, code: '2010482', message });

/**
 * Type 1 changes the bundle, any other type the discount; the two are kept side by side, so saving
 * one leaves the other. Just the first entry of the list counts, and an empty or null list takes
 * the choice back.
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
    // The activity must still be in the settlement, and the tier still in that activity. Tier ids
    // are compared as strings, so 12 and '12' are the same tier.
    const offer = settlement.taoGouDiscountVo?.actInfoList?.find(({ activityId }) => activityId === chosen.activityId);
    if (!tier || !offer?.tierList?.some(({ id }) => String(id) === String(tier.id)))
      return isOver('套购优惠已失效，请重新选择');
    return save({ bundle: { activityId: chosen.activityId, tierId: String(tier.id) } });
  }
  if (!chosen) return save({ discount: undefined });
  const { activityId, discount } = chosen;
  const offer = settlement.variousMatesDiscountVo?.actInfoList?.find((one) => one.activityId === activityId);
  // The reason given with the offer is shown if there is one; an activity that has vanished gets
  // the general message.
  if (!offer || offer.unAvailableReason) return isOver(offer?.unAvailableReason || '优惠已失效，请重新选择');
  // Whether an activity is full is read from the offers themselves, not from the settlement.
  if (discountOffers.find((one) => one.activityId === activityId)?.isFull)
    return isOver('该活动名额已满，请选择其他优惠');
  // A missing amount becomes NaN, which fails `amount > 0` like 0 does. With a maximum of 300, 300
  // is accepted, 301 is told the maximum, and 0 or NaN is told to enter more than 0.
  const amount = Number(discount);
  // The activity goes on: another amount will do.
  if (offer.maxAvailableAmount != null && !(amount > 0 && amount <= Number(offer.maxAvailableAmount)))
    return refused(amount > 0 ? `专享优惠最多 ${offer.maxAvailableAmount} 元` : '专享优惠须大于 0 元，请重新输入');
  // An amount is kept just for activities with a maximum; for others the one sent is ignored.
  return save({ discount: { activityId, ...(offer.maxAvailableAmount != null && { amount }) } });
}

interface TradeIns extends SettleRequest {
  selectedTradeInInfoVo?: readonly TradeInSku[] | null;
}

/**
 * The list sent replaces the kept trade-ins as a whole, so an empty one clears them. The number is
 * checked before the shipment types.
 */
function saveTradeIns(kept: KeptSettlement, { selectedTradeInInfoVo }: TradeIns, settlement: Settlement): Answer {
  const chosen = selectedTradeInInfoVo ?? [];
  const availableTradeInNum = tradeInsLeft(kept.userPin);
  // With 2 left, 2 choices pass and 3 are refused; the answer carries the 2 along.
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
  // A missing or null list of goods counts as empty.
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
  // The first activity of each product and its first ladder count. Products without one of them
  // are left out of what is kept; comparing with undefined lets a ladder id of 0 through.
  const tradeIns = Object.fromEntries(
    chosen.flatMap(({ skuUuid, tradeInActivityVoList }) => {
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

/** Discounts and subsidies. They are saved here, and count in the next settlement. */
export const checkoutDiscountsFunctions: GatewayFunctions = {
  'app.cart.settle.submitVariousMatesDiscount': inSettlement(saveDiscount),
  'app.cart.settle.submitTradeIn': inSettlement(saveTradeIns),
};
