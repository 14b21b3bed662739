/*
 * Tries out and saves discounts tied to a way of paying. Both calls turn the activities sent into
 * the same kind of record and have a copy of the kept settlement settled with them. The check
 * merely answers what would come of it; the submission also keeps the copy, provided that the
 * chosen activities really yield a discount.
 */
import type { SettleRequest } from '#/features/checkout/settlementRecords';
import type { ChosenActivity, MainActivity, ThirdPayAnswer } from '#/features/checkout/thirdPayRecords';
import { refused } from '../cart/cartAdd';
import type { Answer, GatewayFunctions } from '../core/types';
import { inSettlement, tried } from './checkout';
import { type KeptSettlement, type KeptThirdPay, keepSettlement } from './data/settlements';
import { mainPayActivities } from './data/settleThirdPay';
import { orderConfigsOf } from './settleThirdPay';

/**
 * Ids become strings, and an activity without ladders gets an empty list.
 */
const idsOf = ({ ladderList }: ChosenActivity) => (ladderList ?? []).map(({ id }) => String(id));

interface Check extends SettleRequest {
  mainActivityList?: readonly MainActivity[] | null;
}

/** One group of one activity counts. */
function proposed([main]: readonly MainActivity[]): KeptThirdPay[] {
  // Further main activities and groups are ignored. With none, the result is empty, and the
  // settlement is tried without such a discount.
  const [group] = main?.groupActivityVoList ?? [];
  if (!main || !group) return [];
  const { mainActivityCode } = main;
  const { groupActivityCode, activityVoList } = group;
  return (activityVoList ?? []).map((activity) => ({
    mainActivityCode,
    groupActivityCode,
    activityCode: activity.activityCode,
    ladderIds: idsOf(activity),
  }));
}

interface Choice extends SettleRequest {
  activityList?: readonly ChosenActivity[] | null;
  skipVertification?: boolean;
}

const notOfAge: Answer = { success: false, resCode: 'SX071C', message: '该活动仅限成年顾客参加' };

function save(kept: KeptSettlement, { activityList, skipVertification }: Choice): Answer {
  const chosen = activityList ?? [];
  const thirdPay = chosen.map((activity): KeptThirdPay => {
    const { activityCode, mainActivityCode, groupActivityCode } = activity;
    return { activityCode, mainActivityCode, groupActivityCode, ladderIds: idsOf(activity) };
  });
  // Looked up by the first choice. The question of age comes before the trial, and a request with
  // `skipVertification` goes past it.
  const main = mainPayActivities.find(({ mainActivityCode }) => mainActivityCode === chosen[0]?.mainActivityCode);
  if (main?.isForAdults && !skipVertification) return notOfAge;
  const next = { ...kept, thirdPay };
  const { thirdPayInfoVo = null, thirdPayDiscount } = tried(next) ?? {};
  // Activities that bring no discount, or a trial without a result, are refused before anything is
  // kept. An empty list passes and is kept, which takes an earlier choice back.
  if (chosen.length && !thirdPayDiscount) return refused('支付优惠已失效，请重新选择');
  keepSettlement(next);
  // With nothing chosen, the discount is answered as 0 if the trial gives none.
  const data: ThirdPayAnswer = {
    thirdPayDiscount: thirdPayDiscount ?? 0,
    placeOrderConfigs: orderConfigsOf(thirdPayInfoVo),
    thirdPayInfoVo,
  };
  return { data };
}

/** The discounts of ways to pay. */
export const checkoutThirdPayFunctions: GatewayFunctions = {
  'app.cart.settle.tppAct.check': inSettlement<Check>((kept, { mainActivityList }) => ({
    data: tried({ ...kept, thirdPay: proposed(mainActivityList ?? []) })?.thirdPayInfoVo,
  })),
  'app.cart.settle.tppAct.submit': inSettlement<Choice>(save),
};
