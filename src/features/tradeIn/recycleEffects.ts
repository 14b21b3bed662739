/*
 * Holds the asynchronous effects of the trade-in: two ask for data, two file orders. The askers
 * put a fresh empty array into the store before the call and look for that same array afterwards,
 * so an answer overtaken by a newer question is dropped. The filers give fileOnce a way to send
 * and a way to find out from the order list whether the order is there; fileOrder then shows the
 * outcome and returns whether it succeeded.
 */
import { formResult } from '#/components/dialog/formResult';
import { sayFailure } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { fileOnce } from '#/net/fileOnce';
import { ListLoadingStateEnum } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { ALL, codesOf, isIncomplete, ORDERS } from './orders/orderTabs';
import { recycleRegion } from './recycleState';
import type { OldClass, RecycleActivity } from './tradeInRecords';
import * as service from './tradeInService';

const TOP_CLASSES = -1;

/** Asks what can be handed in in the region of now. */
export async function GetClass(_: object, { put, select }: Effects): Promise<void> {
  const { loading, complete, error } = ListLoadingStateEnum;
  const { cityRegionCode: regionCodeApp } = select(recycleRegion);
  // Stands there until another question or region takes its place.
  const awaited: readonly OldClass[] = [];
  // Without a region no question follows, so the empty list counts as complete at once; as loading
  // it would wait for an answer that nobody asked for.
  put({ type: 'oldToNew/setClassInfo', classInfo: awaited, classLoading: regionCodeApp ? loading : complete });
  if (!regionCodeApp) return;
  const { success, data } = await service.getClassInfo({ parentCode: TOP_CLASSES, regionCodeApp });
  // Identity is compared, not content. If the answer for region A comes after region B was asked
  // about, the store holds B's empty array and A's answer is left out. This needs the reducer to
  // keep the very array it is given.
  if (select((s) => s.oldToNew.classInfo) === awaited)
    put({ type: 'oldToNew/setClassInfo', classInfo: data ?? [], classLoading: success ? complete : error });
}

/** Asks what a store gives on top for those who trade in. */
export async function GetRecycleActivities(
  { storeCode }: { storeCode?: number },
  { put, select }: Effects,
): Promise<void> {
  const awaited: readonly RecycleActivity[] = [];
  put({ type: 'oldToNew/setOldToNewActivities', oldToNewActivities: awaited });
  const answer = await service.getRecycleActivities({ storeCode });
  // Leaving before the failure is told keeps an outdated question from raising a message as well.
  if (select((s) => s.oldToNew.oldToNewActivities) !== awaited) return;
  // A failure is stored as null and a success without data as [], so that readers can tell "could
  // not be had" from "there are none".
  put({ type: 'oldToNew/setOldToNewActivities', oldToNewActivities: answer.success ? (answer.data ?? []) : null });
  if (!answer.success) sayFailure(answer, 'activityQueryFailed');
}

/** Files an order and shows what came of it; nothing where the user knows already. */
async function fileOrder(filing: Parameters<typeof fileOnce>[0]): Promise<boolean> {
  const result = formResult();
  const answer = await fileOnce(filing);
  // Without an answer no result page opens, and the caller gets false, just as for an order that
  // failed.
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
    // Takes the first order under this phone number, in any of the four statuses, and lets isNew
    // judge its creation time. That works only if the service lists the newest first.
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
    // The order was in the list before, so finding it proves nothing. It counts as filed once its
    // customerFlag is no longer 1.
    async isFiled() {
      const search = { page: 0, size: 1, orderStatus: codesOf(ORDERS.viz, ALL), orderNo };
      const { data } = await service.getVIZOrderList(search);
      return data?.content?.some((order) => order.orderNo === orderNo && !isIncomplete(order));
    },
    list: { routeName: 'RenewOrderList', props: { topTabNum: ORDERS.viz } },
    pages: ['VIZOrderSubmit'],
  });
}
