import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer, type ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { newestOnly } from '#/shell/newest';
import type { Effects } from '#/shell/store';
import { ALL, codesOf, isIncomplete, ORDERS } from './orders/orderTabs';
import { recycleRegion } from './recycleState';
import * as service from './tradeInService';

const TOP_CLASSES = -1;
const classRequests = newestOnly();
const activityRequests = newestOnly();

/** Asks what can be handed in in the region of now. */
export async function GetClass(_: object, { put, select }: Effects): Promise<void> {
  const { loading, complete, error } = ListLoadingStateEnum;
  const isNewest = classRequests.begin();
  const { cityRegionCode: regionCodeApp } = select(recycleRegion);
  put({ type: 'oldToNew/setClassInfo', classInfo: [], classLoading: regionCodeApp ? loading : complete });
  if (!regionCodeApp) return;
  const { success, data } = await service.getClassInfo({ parentCode: TOP_CLASSES, regionCodeApp });
  if (isNewest())
    put({ type: 'oldToNew/setClassInfo', classInfo: data ?? [], classLoading: success ? complete : error });
}

/** Asks what a store gives on top for those who trade in. */
export async function GetRecycleActivities({ storeCode }: { storeCode?: number }, { put }: Effects): Promise<void> {
  const isNewest = activityRequests.begin();
  put({ type: 'oldToNew/setOldToNewActivities', oldToNewActivities: [] });
  const answer = await service.getRecycleActivities({ storeCode });
  if (!isNewest()) return;
  if (answer.success) put({ type: 'oldToNew/setOldToNewActivities', oldToNewActivities: answer.data ?? [] });
  else sayFailure(answer, 'activityQueryFailed');
}

/** Sends an order, and shows what came of it. */
async function submit(send: () => Promise<ServiceResult>, { isStillOnTop }: Effects): Promise<boolean> {
  const answer = await KivLoading.during(send);
  const { success: submitSuccess } = answer;
  // It may have arrived all the same: the form stays, and the next press looks first.
  if (hasNoAnswer(answer)) sayFailure(answer, 'networkError');
  else if (isStillOnTop()) Actions.push({ routeName: 'RenewSuccess', props: { submitSuccess } });
  else toast(t(submitSuccess ? 'submitRecycleOrderSuccess' : 'orderSubmissionFailed'));
  return submitSuccess;
}

const newestOrderFor = (receiverMobile: string) =>
  service.getRenewOrderList({ page: 0, size: 1, orderStatusList: codesOf(ORDERS.renewal, ALL), receiverMobile });
type Found = Awaited<ReturnType<typeof newestOrderFor>>;
const numberIn = ({ data }: Found) => data?.content?.[0]?.orderNo;

/** Has an old product collected. */
export const RenewOrderSubmit = ({ obj }: { obj: service.RenewOrderRecord }, tools: Effects): Promise<boolean> =>
  submit(async () => {
    const before = await newestOrderFor(obj.receiverMobile);
    // Without it nobody could tell later whether the order was made.
    if (!before.success) return before;
    return writeOnce({
      place: `trade-in ${obj.customerPin} ${obj.standardCode}`,
      write: () => service.renewOrderSubmit(obj),
      look: () => newestOrderFor(obj.receiverMobile),
      isDone: (after) => after.success && numberIn(after) !== numberIn(before),
    });
  }, tools);

/** Tells for whom an order from elsewhere is. */
export const VIZOrderSubmit = ({ obj }: { obj: service.VIZOrderRecord }, tools: Effects): Promise<boolean> =>
  submit(() => {
    const { orderNo = '' } = obj;
    const search = { page: 0, size: 1, orderStatus: codesOf(ORDERS.viz, ALL), orderNo };
    return writeOnce({
      place: `VIZ order ${orderNo}`,
      write: () => service.VIZOrderSubmit(obj),
      look: () => service.getVIZOrderList(search),
      isDone: ({ data }) => data?.content?.some((order) => order.orderNo === orderNo && !isIncomplete(order)),
    });
  }, tools);
