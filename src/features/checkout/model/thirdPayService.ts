/*
 * Asks the gateway about third-party payment activities: first what a choice would come to, then
 * to take it. Both requests go through `post` and cut ladders and products down to the fields
 * named here. A new field on those records doesn't reach the gateway until it is added to the
 * lists below.
 */
import { cartIds } from '#/features/cart/model/cartService';
import { request } from '#/net/request';
import type { Amount } from '#/shell/utils/amounts';
import type { SettleRequest } from '../settlementRecords';
import type {
  ChosenActivity,
  MainActivity,
  ThirdPayActivity,
  ThirdPayAnswer,
  ThirdPayInfo,
  ThirdPaySku,
} from '../thirdPayRecords';
import { settlementNumbers, type Tips } from './checkoutService';

/**
 * A field that the record lacks still becomes a key, with undefined as its value. The cast is
 * needed because `Object.fromEntries` forgets which keys it was given.
 */
function pick<T extends object, K extends keyof T>(record: T, ...fields: K[]): Pick<T, K> {
  return Object.fromEntries(fields.map((field) => [field, record[field]])) as Pick<T, K>;
}

const post = <T>(url: string, data: object) =>
  request<T>({
    sys: 'tarnGW',
    url,
    method: 'POST',
    bigNumKeys: ['id', 'mainId', ...cartIds],
    numKeys: settlementNumbers,
    data,
  });

export interface ThirdPayCheck {
  settleType: number;
  userPin: string;
  totalPayPrice?: Amount;
  /** As the popup proposes them; none to choose nothing. */
  mainActivityList?: readonly MainActivity[] | null;
  skuList?: readonly ThirdPaySku[] | null;
}

/**
 * Keeps the activity whole but reduces each ladder to its id: { id: 3, discountAmount: 50 } goes
 * out as { id: 3 }.
 */
const withLadderIds = (activity: ThirdPayActivity) => ({
  ...activity,
  ladderList: activity.ladderList?.map((ladder) => pick(ladder, 'id')),
});

/** What would come of a choice. */
export const checkThirdPay = ({ mainActivityList, skuList, ...rest }: ThirdPayCheck) =>
  post<ThirdPayInfo>('app.cart.settle.tppAct.check', {
    ...rest,
    mainActivityList: mainActivityList?.map((main) => ({
      ...main,
      groupActivityVoList: main.groupActivityVoList?.map((group) => ({
        ...group,
        activityVoList: group.activityVoList?.map(withLadderIds),
      })),
    })),
    skuList: skuList?.map((sku) => pick(sku, 'skuId', 'num', 'skuUuid', 'includeVirtualPrice', 'excludeVirtualPrice')),
  });

/**
 * Everything besides the two lists is passed on as it is, so any field added here or to
 * `SettleRequest` ends up in the request.
 */
export interface ThirdPayChoice extends SettleRequest {
  totalPayPrice?: Amount;
  /** None takes the earlier choice back. */
  activityList?: readonly ChosenActivity[] | null;
  /** Only in the newer form. */
  skuList?: readonly ThirdPaySku[] | null;
  /** The customer has been found to be of age. */
  skipVertification?: boolean;
}

/**
 * Activities go flat here, each naming its main activity and group by code, whereas the check
 * sends them nested. Ladders carry their amounts and mark, and products their categories, which
 * the check leaves out. A null list is sent as undefined, while an empty one stays an empty list.
 */
export const submitThirdPay = ({ activityList, skuList, ...rest }: ThirdPayChoice) =>
  post<ThirdPayAnswer & Tips>('app.cart.settle.tppAct.submit', {
    ...rest,
    activityList: activityList?.map((activity) => ({
      ...pick(
        activity,
        'activityCode',
        'activityName',
        'startDate',
        'endDate',
        'selected',
        'mainActivityCode',
        'mainActivityName',
        'groupActivityCode',
        'groupActivityName',
      ),
      ladderList: activity.ladderList?.map((ladder) =>
        pick(
          ladder,
          'id',
          'ladderAmount',
          'discountAmount',
          'limitDiscountAmount',
          'estimateDiscountAmount',
          'selected',
        ),
      ),
    })),
    skuList: skuList?.map((sku) =>
      pick(
        sku,
        'skuId',
        'num',
        'includeVirtualPrice',
        'excludeVirtualPrice',
        'skuUuid',
        'firstCateId',
        'secondCateId',
        'thirdCateId',
      ),
    ),
  });
