import { formResult } from '#/components/dialog/formResult';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { fileOnce } from '#/net/fileOnce';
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

/** Files an order and shows what came of it; nothing where the user knows already. */
async function fileOrder(filing: Parameters<typeof fileOnce>[0]): Promise<boolean> {
  const result = formResult();
  const answer = await fileOnce(filing);
  if (!answer) return false;
  const { success: submitSuccess } = answer;
  const text = t(submitSuccess ? 'submitRecycleOrderSuccess' : 'orderSubmissionFailed');
  result.above({ routeName: 'RenewSuccess', props: { submitSuccess } }, text);
  return submitSuccess;
}

/** Has an old product collected. */
export async function RenewOrderSubmit({ obj }: { obj: service.RenewOrderRecord }): Promise<boolean> {
  const { receiverMobile } = obj;
  return fileOrder({
    send: () => service.renewOrderSubmit(obj),
    async isFiled(isNew) {
      const orderStatusList = codesOf(ORDERS.renewal, ALL);
      const { data } = await service.getRenewOrderList({ page: 0, size: 1, orderStatusList, receiverMobile });
      return isNew(data?.content?.[0]?.createTime);
    },
    list: { routeName: 'RenewOrderList' },
    pages: ['ChooseOldProduct', 'RenewOrderSubmit'],
  });
}

/** Tells for whom an order from elsewhere is. */
export async function VIZOrderSubmit({ obj }: { obj: service.VIZOrderRecord }): Promise<boolean> {
  const { orderNo = '' } = obj;
  return fileOrder({
    send: () => service.VIZOrderSubmit(obj),
    async isFiled() {
      const search = { page: 0, size: 1, orderStatus: codesOf(ORDERS.viz, ALL), orderNo };
      const { data } = await service.getVIZOrderList(search);
      return data?.content?.some((order) => order.orderNo === orderNo && !isIncomplete(order));
    },
    list: { routeName: 'RenewOrderList', props: { topTabNum: ORDERS.viz } },
    pages: ['VIZOrderSubmit'],
  });
}
