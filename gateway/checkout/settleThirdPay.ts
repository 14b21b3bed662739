/*
 * Works out the discounts tied to ways of paying, along with what a chosen one demands of the
 * order. Goods marked for grouped activities lead to main activities, which hold groups of
 * activities with steps; if there are none, goods marked for plain activities lead to a flat list.
 * Both paths build their steps in the same way from the sum of the goods taking part and the kept
 * choices. The finished info is then the source for the estimated discount, the chosen main
 * activity and the order's invoice settings, so these follow what was really ticked.
 */
import dayjs from 'dayjs';
import { deliveryDepositTypes } from '#/features/cart/settle/orderTypes';
import type {
  ActivityGroup,
  MainActivity,
  PlaceOrderConfig,
  ThirdPayActivity,
  ThirdPayInfo,
  ThirdPayLadder,
} from '#/features/checkout/thirdPayRecords';
import { cents } from '../core/amounts';
import { isWalkIn } from '../customer/data/customers';
import { goodsBySku } from '../product/data/goods';
import type { KeptThirdPay } from './data/settlements';
import {
  type MainPayActivity,
  mainPayActivities,
  type PayActivity,
  type PayStep,
  payActivities,
} from './data/settleThirdPay';
import { LABEL, takesPart } from './settleRebates';
import { type Basis, thisMonth } from './settleSums';

/**
 * Gives the running month in milliseconds, while `thisMonth` gives formatted text.
 */
const period = () => {
  const { begin, end } = thisMonth();
  return { startDate: dayjs(begin).valueOf(), endDate: dayjs(end).valueOf() };
};

/**
 * Type 1 takes `off` as a fixed amount. Otherwise `off` is the part still to be paid, in tenths:
 * 8.5 on a sum of 4000 leaves a discount of 600, which a `most` of 500 cuts to 500. Without `most`
 * there is no cap.
 */
const estimateOf = ({ discountType }: PayActivity, { off, most = Infinity }: PayStep, sum: number): number =>
  discountType === 1 ? off : Math.min(most, cents(sum * (1 - off / 10)));

function activityFor(activity: PayActivity, sum: number, chosenIds: readonly string[]): ThirdPayActivity {
  const { activityCode, activityName, discountType, steps, isOptional } = activity;
  const ladderList = steps.map((step): ThirdPayLadder => {
    // Zero or less means the step is reached, so a sum equal to `from` is enough. A step out of
    // reach can't be ticked even if its id was kept, and its estimate is 0.
    const missing = cents(step.from - sum);
    return {
      id: step.id,
      ladderAmount: step.from,
      discountAmount: step.off,
      limitDiscountAmount: step.most ?? 0,
      estimateDiscountAmount: missing > 0 ? 0 : estimateOf(activity, step, sum),
      selected: missing <= 0 && chosenIds.includes(step.id),
      readOnly: missing > 0,
      bestRecommendation: missing <= 0 && Boolean(step.isBest),
      unAvailableReason: missing > 0 ? `还差 ${missing} 元` : '',
    };
  });
  return {
    activityCode,
    activityName,
    discountType,
    ...period(),
    ladderList,
    selected: ladderList.some(({ selected }) => selected),
    readOnly: Boolean(isOptional),
  };
}

function mainFor(main: MainPayActivity, sum: number, chosen: readonly KeptThirdPay[]): MainActivity {
  const groups = main.groups.map((group): ActivityGroup => {
    // The same activity code may stand in several groups, so a kept choice has to match on main
    // activity, group and activity together.
    const activityVoList = group.activities.map((activity) => {
      const ids = chosen
        .filter(
          (one) =>
            one.mainActivityCode === main.mainActivityCode &&
            one.groupActivityCode === group.groupActivityCode &&
            one.activityCode === activity.activityCode,
        )
        // An activity grants one step.
        .flatMap(({ ladderIds }) => ladderIds.slice(0, 1));
      return activityFor(activity, sum, ids);
    });
    // `readOnly` on an activity means optional, on a step out of reach. A group is therefore
    // closed as soon as one of its required activities has no step within reach; optional ones
    // don't close it.
    const isOut = activityVoList.some((one) => !one.readOnly && one.ladderList?.every(({ readOnly }) => readOnly));
    // Names the highest of the first steps, as all required activities must open. With first steps
    // at 2000 and 3000 and a sum of 2500, the text asks for 3000. `Math.max` of nothing would be
    // -Infinity, but a closed group has at least one required activity, so that never gets into
    // the text.
    const least = Math.max(
      ...group.activities.filter((one) => !one.isOptional).map(({ steps }) => steps[0]?.from ?? 0),
    );
    return {
      groupActivityCode: group.groupActivityCode,
      groupActivityName: group.groupActivityName,
      activityVoList,
      selected: activityVoList.some(({ selected }) => selected),
      readOnly: isOut,
      unavailableReason: isOut ? `活动商品满 ${least} 元可用` : '',
    };
  });
  return {
    mainActivityCode: main.mainActivityCode,
    mainActivityName: main.mainActivityName,
    ...period(),
    groupActivityVoList: groups,
    selected: groups.some(({ selected }) => selected),
    missReason: main.reason ?? null,
    realNameAuth: Boolean(main.isSubsidy),
    idInTaxNum: Boolean(main.isSubsidy),
    ...(main.daysToDeliver && { performableTimeType: 1, relativeTime: main.daysToDeliver }),
  };
}

/** Only the groups that can, or can't, be used; nothing when there are none. */
const withGroups = (main: MainActivity, isOut: boolean): MainActivity[] => {
  // A main activity with a reason of its own is out as a whole, whatever its groups say. Without
  // one it can appear in both lists, each time with just the groups that belong there.
  if (main.missReason) return isOut ? [main] : [];
  const groupActivityVoList = main.groupActivityVoList?.filter(({ readOnly = false }) => readOnly === isOut);
  return groupActivityVoList?.length ? [{ ...main, groupActivityVoList }] : [];
};

/** The discounts of ways to pay. They are granted by whoever takes the money, so the sum to pay stays. */
export function thirdPayFor(basis: Basis, chosen: readonly KeptThirdPay[]): ThirdPayInfo | null {
  const { ownGoods, kept } = basis;
  if (isWalkIn(kept.userPin) || deliveryDepositTypes.includes(kept.settleType)) return null;
  // Grouped activities take precedence: once one product takes part in them, goods marked just for
  // plain ones count neither for the sum nor for `skuList`.
  const inGroups = ownGoods.filter((one) => takesPart(basis, one, LABEL.payGroups));
  const goods = inGroups.length ? inGroups : ownGoods.filter((one) => takesPart(basis, one, LABEL.pay));
  if (!goods.length) return null;
  const sum = cents(goods.reduce((total, { product, num }) => total + Number(product.showPrice) * num, 0));
  const skuList = goods.map(({ product, num }) => {
    // Unknown goods get an empty `kindId`, which ends up as first category '1' and an empty second
    // one. A `kindId` of '1602' gives '2' and '16'.
    const { kindId = '' } = goodsBySku(product.skuId) ?? {};
    const price = cents(Number(product.showPrice) * num);
    return {
      skuId: product.skuId,
      skuUuid: product.skuUuid,
      num,
      includeVirtualPrice: price,
      excludeVirtualPrice: price,
      firstCateId: kindId.startsWith('15') || kindId.startsWith('16') || kindId.startsWith('17') ? '2' : '1',
      secondCateId: kindId.slice(0, 2),
      thirdCateId: kindId,
    };
  });
  if (inGroups.length) {
    const all = mainPayActivities.map((main) => mainFor(main, sum, chosen));
    return {
      availableMainActivityVoList: all.flatMap((main) => withGroups(main, false)),
      unAvailableMainActivityVoList: all.flatMap((main) => withGroups(main, true)),
      skuList,
    };
  }
  const all = payActivities.map((activity) => {
    // A choice with a main activity belongs to the grouped kind and must not tick a plain activity
    // that has the same code.
    const choice = chosen.find((one) => one.activityCode === activity.activityCode && !one.mainActivityCode);
    return { ...activityFor(activity, sum, choice?.ladderIds ?? []), readOnly: false };
  });
  // An activity without steps counts as out too, since `every` holds for an empty list.
  const isOut = ({ ladderList }: ThirdPayActivity) => ladderList?.every(({ readOnly }) => readOnly) ?? true;
  return {
    availableActivityVoList: all.filter((one) => !isOut(one)),
    unAvailableActivityVoList: all
      .filter(isOut)
      .map((one) => ({ ...one, missReason: `活动商品满 ${one.ladderList?.[0]?.ladderAmount} 元可用` })),
    skuList,
  };
}

const activitiesIn = (info: ThirdPayInfo): ThirdPayActivity[] => [
  ...(info.availableActivityVoList ?? []),
  ...(info.availableMainActivityVoList ?? []).flatMap(({ groupActivityVoList }) =>
    (groupActivityVoList ?? []).flatMap(({ activityVoList }) => activityVoList ?? []),
  ),
];

/** What the chosen activities will probably take off; nothing without one. */
export function thirdPayDiscountOf(info: ThirdPayInfo | null): number | undefined {
  // Looks at the available lists only; whatever is out adds nothing.
  const steps = info ? activitiesIn(info).flatMap(({ ladderList }) => ladderList ?? []) : [];
  const chosen = steps.filter(({ selected }) => selected);
  // Undefined stands for no choice, which differs from a chosen discount of 0: the settlement
  // leaves the field out for the former.
  return chosen.length
    ? cents(chosen.reduce((sum, { estimateDiscountAmount }) => sum + Number(estimateDiscountAmount), 0))
    : undefined;
}

export const chosenMain = (info: ThirdPayInfo | null): MainPayActivity | undefined => {
  // Goes back to the record by its code, because the answer built by `mainFor` doesn't carry the
  // invoice fields. Without a ticked activity the code is undefined and matches none that has a
  // code.
  const code = info?.availableMainActivityVoList?.find(({ selected }) => selected)?.mainActivityCode;
  return mainPayActivities.find(({ mainActivityCode }) => mainActivityCode === code);
};

/** What the chosen activity demands of the order. */
export function orderConfigsOf(info: ThirdPayInfo | null): PlaceOrderConfig[] {
  const { invoiceRemark, invoiceTypes } = chosenMain(info) ?? {};
  const items = [
    ...(invoiceRemark ? [{ itemCode: 'invoiceRemark', itemValue: invoiceRemark }] : []),
    ...(invoiceTypes ? [{ itemCode: 'invoiceType', itemValue: invoiceTypes }] : []),
  ];
  // Both demands share one config, and without any the list is empty rather than holding an empty
  // config.
  return items.length ? [{ items }] : [];
}
