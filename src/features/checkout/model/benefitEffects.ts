import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import type { Effects } from '#/shell/store';
import type { Coupon, DailyDeposit, DiscountInfo, RebateActivity } from '../benefitRecords';
import type { Settlement, SettleRequest } from '../settlementRecords';
import { reload } from './activityEffects';
import * as service from './checkoutService';
import { depositsOf } from './choices';
import { operate, settleParams } from './operate';
import { saveSettle } from './settlementEffects';

interface Check<P> {
  params: SettleRequest & P;
  /** Runs in every case. */
  finishCallback?: () => void;
}

interface Save<P> extends Check<P> {
  /** Runs once the choice is saved. */
  callBack?: () => void;
}

/** Saves a choice; the answer is the settlement with it. Where `noData` stands for one without it, that is asked for. */
const save =
  <P extends object>(call: (request: object) => Promise<ServiceResult<Settlement>>, noData?: Settlement) =>
  ({ params, callBack, finishCallback }: Save<P>, tools: Effects): Promise<void> =>
    operate({
      tools,
      finishCallback,
      noData,
      isSave: true,
      call: () => call(settleParams(params, tools)),
      succeed: (data) => {
        if (data === noData) return reload(params, callBack, tools);
        callBack?.();
        return saveSettle({ data }, tools);
      },
    });
const nothing: Settlement = { settleId: '' };

interface CouponCheck {
  totalFreight?: Settlement['totalFreight'];
  skuIdFreightMap?: object;
  freightAmountVO?: object;
  /** The chosen ones, the newest first. */
  availableCouponVOs: readonly Coupon[];
  reCouponActivitySelected?: boolean;
  danFanReCouponActivitySelected?: boolean;
}

/** What the coupons are worth together, and which others can still be had. */
export const checkCoupon = ({ params, finishCallback }: Check<CouponCheck>, tools: Effects): Promise<void> =>
  operate({
    tools,
    finishCallback,
    call: () => service.getCheckCoupon(settleParams(params, tools)),
    succeed: ({ availableCouponVOs, unavailableCouponVOs }) => {
      const selectCoupon = { availableCouponVOs, unavailableCouponVOs };
      tools.put({ type: 'orderCheck/setSelectCoupon', selectCoupon });
    },
  });

/** Saves the chosen coupons (`discountType` 1), or what the store takes off (0). Each replaces only its own kind. */
export const checkDropCoupon = save<{ discountType: 0 | 1; discountInfoList: readonly DiscountInfo[] }>(
  service.getChangeCoupon,
);

interface DepositChoice {
  selectedDailyDepositVOs: ReadonlyArray<Partial<DailyDeposit>>;
}

export const checkDailyDeposit = ({ params, finishCallback }: Check<DepositChoice>, tools: Effects): Promise<void> =>
  operate({
    tools,
    finishCallback,
    call: () => service.checkDailyDeposit(settleParams(params, tools)),
    succeed: (data) => {
      const { totalDailyDepositPrice = null } = data;
      tools.put({ type: 'orderCheck/setDailyDeposit', dailyDeposit: depositsOf(data) });
      tools.put({ type: 'orderCheck/setTotalDailyDepositPrice', totalDailyDepositPrice });
    },
  });

export const saveDailyDeposit = save<DepositChoice>(service.saveDailyDeposit, nothing);

type Settled<N extends keyof Settlement> = Partial<Pick<Settlement, N>>;

interface PackageCheck
  extends Settled<
    | 'totalPrice'
    | 'shopDirectCouponPrice'
    | 'preStoreCouponSelectedNum'
    | 'manFanCouponSelectedNum'
    | 'vsSuitPromotion'
    | 'availableCouponVOs'
  > {
  /** The activity when it is chosen now; none when its choice is taken back. */
  reAvailableCouponActivityVOs: readonly RebateActivity[];
}

/** Chooses a rebate for a package, or takes its choice back, when the gateway agrees. */
export const chooseSettle = (
  { params, settleItem, finishCallback }: Check<PackageCheck> & { settleItem: RebateActivity },
  tools: Effects,
): Promise<void> =>
  operate({
    tools,
    finishCallback,
    call: async () => {
      const answer = await service.changeReCoupon(settleParams(params, tools));
      return { ...answer, success: answer.success && answer.data?.success === true };
    },
    succeed: () => {
      const { selectSettle } = tools.select((s) => s.orderCheck);
      const reAvailableCouponActivityVOs = selectSettle.reAvailableCouponActivityVOs?.map((activity) =>
        activity.activityKey === settleItem.activityKey ? { ...activity, selected: settleItem.selected } : activity,
      );
      tools.put({
        type: 'orderCheck/setSelectSettle',
        selectSettle: { ...selectSettle, reAvailableCouponActivityVOs },
      });
    },
  });

const batchOf = ({ batchInfoList }: RebateActivity) => batchInfoList?.[0]?.batchId;

/** Chooses a rebate for a single product, or takes its choice back. Only the save asks the gateway. */
export async function chooseDanFanSettle(
  { settleItem }: { settleItem: RebateActivity },
  { put, select }: Effects,
): Promise<void> {
  const { selectSettle } = select((s) => s.orderCheck);
  const danFanReAvailableCouponActivityVOs = selectSettle.danFanReAvailableCouponActivityVOs?.map((activity) =>
    activity.activityId === settleItem.activityId && batchOf(activity) === batchOf(settleItem)
      ? { ...activity, selected: !settleItem.selected }
      : activity,
  );
  put({ type: 'orderCheck/setSelectSettle', selectSettle: { ...selectSettle, danFanReAvailableCouponActivityVOs } });
}

interface RebateCheckRequest
  extends PackageCheck,
    Settled<
      'settleId' | 'totalPromotionPrice' | 'suitPromotion' | 'skuInfoMap' | 'danFanReAvailableCouponActivityVOs'
    > {}

interface RebateQuestion extends Save<RebateCheckRequest> {
  /** Says which activities a save would make invalid. */
  showToast?: boolean;
}

/** Which rebates go together. */
export const danFanCheck = (question: RebateQuestion, tools: Effects): Promise<void> => {
  const { params, showToast, callBack, finishCallback } = question;
  return operate({
    tools,
    finishCallback,
    call: () => service.danFanCheck(settleParams(params, tools)),
    succeed: (data) => {
      const { reAvailableCouponActivityVOs, reUnavailableCouponActivityVOs, saveWillInvalidFlag } = data;
      if (showToast && saveWillInvalidFlag) {
        const packages = data.taoFanWillInvalidActivityId || '';
        const products = data.danFanWillInvalidActivityId || '';
        toast(t('activityNotMeetConditions', [packages, packages && products ? ',' : '', products]));
      }
      const { selectSettle } = tools.select((s) => s.orderCheck);
      tools.put({
        type: 'orderCheck/setSelectSettle',
        selectSettle: { ...selectSettle, reAvailableCouponActivityVOs, reUnavailableCouponActivityVOs },
      });
      callBack?.();
    },
  });
};

/** Saves the chosen rebates: for packages, then for single products. */
export const submitSelect = save<{ reAvailableCouponActivityVOs: readonly RebateActivity[] }>(
  service.saveReCoupon,
  nothing,
);
