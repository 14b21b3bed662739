/*
 * Works out what a press on a coupon, a discount, a trade-in or a payment offer does to the
 * choice, and which part of the choice is sent. The choice lives in the `selected` flags of the
 * records themselves, and a press on something already chosen takes it back. The functions return
 * new records and leave those passed in as they were, so the caller has to store or send the
 * result.
 */
import { ActDiscountTypeEnum } from '#/features/order/detail/floors/exclusiveDiscount';
import type {
  Coupon,
  DiscountActivity,
  DiscountInfo,
  TradeInActivity,
  TradeInInfo,
  TradeInLadder,
  TradeInSku,
} from '../../benefitRecords';
import { isPrepaid } from '../../popups/benefits/couponSums';
import type {
  ActivityGroup,
  ChosenActivity,
  MainActivity,
  ThirdPayActivity,
  ThirdPayInfo,
  ThirdPayLadder,
} from '../../thirdPayRecords';

interface Choosable {
  selected?: boolean;
}

/**
 * The flag is optional; a record without it counts as not chosen.
 */
export const isSelected = ({ selected }: Choosable): boolean => Boolean(selected);

const isPlainVoucher = ({ multiLabel }: Coupon) => multiLabel === 'YUCUN';

/** The chosen coupons after a press on one, the newest first. Nothing when it would be one prepaid coupon too many. */
export function couponsAfter(
  pressed: Coupon,
  available: readonly Coupon[],
  hasReduction: boolean,
): readonly Coupon[] | undefined {
  const chosen = available.filter(isSelected);
  // Only adding can be refused, so a chosen coupon can still be taken back. With one `YUCUN`
  // coupon chosen and a reduction in force, a press on a second gives `undefined`; without the
  // reduction both may stand.
  if (!pressed.selected && hasReduction && isPlainVoucher(pressed) && chosen.some(isPlainVoucher)) return undefined;
  // Leaves out the pressed coupon by its id, so it can't be listed twice even if the record passed
  // in has an outdated flag.
  const others = chosen.filter(({ id }) => id !== pressed.id);
  return pressed.selected ? others : [{ ...pressed, selected: true }, ...others];
}

/**
 * The first match wins: a prepaid coupon gives 2 even if its label also contains `MF_TF`. A coupon
 * without a label ends at 4.
 */
function discountTypeOf(coupon: Coupon): number {
  if (isPrepaid(coupon)) return 2;
  if (coupon.multiLabel?.includes('MF_TF')) return 3;
  return coupon.multiLabel?.includes('MF_DF') ? 6 : 4;
}

/**
 * The `||` covers an amount of 0 as well as a missing one: a coupon with a discount of 50 of which
 * 0 is in use is sent with 50.
 */
export const couponInfoOf = (coupon: Coupon): DiscountInfo => ({
  discountId: coupon.id,
  assetType: 1,
  isShopAvailable: coupon.isShopAvailable,
  discountType: discountTypeOf(coupon),
  discountPrice: coupon.discount,
  currentUseDiscount: coupon.currentUseDiscount || coupon.discount,
});

/** One discount at most; the store's own begins without an amount. */
export const discountsAfter = (pressed: DiscountActivity, all: readonly DiscountActivity[]): DiscountActivity[] =>
  all.map((activity) => ({
    ...activity,
    ...(activity.discountTypeCode === ActDiscountTypeEnum.shopExclusive && { discount: '' }),
    selected: activity.activityId === pressed.activityId && !activity.selected,
  }));

/** One ladder at most. Its activity is chosen with it. */
function withLadder<L extends Choosable & { id: unknown }, A extends { ladderList?: readonly L[] | null }>(
  activity: A,
  pressed: Pick<L, 'id'>,
) {
  // The pressed ladder flips and the others go off. With ladder 1 chosen, a press on 2 leaves 2
  // alone; a second press on 2 leaves none, and then the activity isn't chosen either.
  const ladderList = activity.ladderList?.map((one) => ({ ...one, selected: one.id === pressed.id && !one.selected }));
  return { ...activity, ladderList, selected: Boolean(ladderList?.some(isSelected)) };
}

/**
 * Products are told apart by `skuUuid`, and the others pass through with their own choice intact.
 */
export const tradeInAfter = (
  info: TradeInInfo,
  sku: Pick<TradeInSku, 'skuUuid'>,
  activity: Pick<TradeInActivity, 'activityCode'>,
  ladder: Pick<TradeInLadder, 'id'>,
): TradeInInfo => ({
  ...info,
  tradeInActivitySkuVoList: info.tradeInActivitySkuVoList?.map((one) =>
    one.skuUuid !== sku.skuUuid
      ? one
      : {
          ...one,
          tradeInActivityVoList: one.tradeInActivityVoList?.map((act) =>
            act.activityCode === activity.activityCode ? withLadder(act, ladder) : act,
          ),
        },
  ),
});

/** What is sent of the choice: for each product its activity with its ladder. */
export const chosenTradeIns = (info: TradeInInfo | null): TradeInSku[] =>
  (info?.tradeInActivitySkuVoList ?? []).flatMap((sku) => {
    // A product without a chosen activity is left out altogether, as `flatMap` drops the empty
    // array.
    const activity = sku.tradeInActivityVoList?.find(isSelected);
    return activity ? [{ ...sku, tradeInActivityVoList: [withFirstLadder(activity)] }] : [];
  });

/**
 * Cuts the ladders down to the first chosen one. An activity that has no ladders gets `undefined`
 * for its list.
 */
export function withFirstLadder<A extends { ladderList?: readonly Choosable[] | null }>(activity: A): A {
  return { ...activity, ladderList: activity.ladderList?.filter(isSelected).slice(0, 1) };
}

/** One activity at most. */
export const thirdPayAfter = (
  info: ThirdPayInfo,
  pressed: Pick<ThirdPayActivity, 'activityCode'>,
  ladder: Pick<ThirdPayLadder, 'id'>,
): ThirdPayInfo => ({
  ...info,
  availableActivityVoList: info.availableActivityVoList?.map((activity) =>
    activity.activityCode === pressed.activityCode
      ? withLadder(activity, ladder)
      : {
          ...activity,
          selected: false,
          ladderList: activity.ladderList?.map((one) => ({ ...one, selected: false })),
        },
  ),
});

/** The chosen activities of a group. Nothing while one that needs a step has none. */
export function activitiesOf(main: MainActivity): ChosenActivity[] | undefined {
  const group: ActivityGroup | undefined = main.groupActivityVoList?.find(isSelected);
  const activities = group?.activityVoList ?? [];
  // An activity marked `readOnly` may stay unchosen; any other must be chosen before the group
  // counts. So `undefined` means that the choice isn't complete, while an empty list can come from
  // a chosen group with nothing but unchosen `readOnly` activities.
  if (!group || activities.some(({ selected, readOnly }) => !selected && !readOnly)) return undefined;
  const { mainActivityCode, mainActivityName } = main;
  const { groupActivityCode, groupActivityName } = group;
  // The result is a flat list, so each activity carries the codes and names of its group and main
  // activity with it.
  return activities.filter(isSelected).map((activity) => ({
    ...activity,
    ladderList: activity.ladderList?.filter(isSelected),
    mainActivityCode,
    mainActivityName,
    groupActivityCode,
    groupActivityName,
  }));
}

/**
 * Looks at both kinds of offer, but only at their own flags: a selected ladder or group inside an
 * unselected activity doesn't count.
 */
export const hasThirdPay = (info: ThirdPayInfo | null | undefined): boolean =>
  [...(info?.availableActivityVoList ?? []), ...(info?.availableMainActivityVoList ?? [])].some(isSelected);
