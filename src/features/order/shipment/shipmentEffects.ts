import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { sayFailure } from '#/components/common/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { ListLoadingStateEnum } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import type { ShipmentRequest } from './records';
import type { RecordLoad } from './shipmentModel';
import * as service from './shipmentService';

/** Only the newest request counts. */
export async function getCheckOut({ refresh, searchParams }: RecordLoad, { put, select }: Effects): Promise<void> {
  const { pages: _, ...params } = searchParams;
  const asked: RecordLoad = { refresh, searchParams };
  const before = select((state) => state.Shipment);
  const isFirst = refresh || params.pageNo === 1;
  // Records of a colleague or another company are not shown while one's own are on their way.
  const { operator, tenantId } = before.searchParams;
  const isOther = operator !== params.operator || tenantId !== params.tenantId;
  put({
    type: 'Shipment/updateState',
    payload: {
      askedRecords: asked,
      refreshing: Boolean(refresh),
      recordsState: ListLoadingStateEnum.loading,
      ...(isOther && { checkOut: [] }),
    },
  });
  const answer = await service.getCheckOutRecord(params);
  if (select((state) => state.Shipment.askedRecords) !== asked) return;
  const { success, data } = answer;
  if (!success) {
    put({
      type: 'Shipment/updateState',
      payload: { refreshing: false, recordsState: ListLoadingStateEnum.error },
    });
    sayFailure(answer, 'queryFailed');
    return;
  }
  const { records, pages = 0 } = data ?? {};
  const shown = isFirst ? [] : select((state) => state.Shipment.checkOut);
  // Records move on to the next page while goods leave the store.
  const rows = new Map([...shown, ...(records ?? [])].map((record) => [record.doNo, record]));
  put({
    type: 'Shipment/updateState',
    payload: {
      checkOut: [...rows.values()],
      searchParams: { ...params, pages },
      refreshing: false,
      recordsState: params.pageNo < pages ? ListLoadingStateEnum.end : ListLoadingStateEnum.complete,
    },
  });
}

/** Only the newest question counts, and only while its answer is still wanted. */
export async function getOrderInfo(
  { orderIdOrGoodsCode }: { orderIdOrGoodsCode: string },
  { put, select }: Effects,
): Promise<void> {
  const askedOrder = {};
  put({ type: 'Shipment/updateState', payload: { askedOrder, loadingState: ListLoadingStateEnum.loading } });
  const { success, data, resCodeToMessage } = await service.getOrders({ orderIdOrGoodsCode });
  if (select((state) => state.Shipment.askedOrder) !== askedOrder) return;
  const { orderSkuTypeList, isAllTake = false, addressMsg, ...orderInfo } = (success && data) || {};
  put({
    type: 'Shipment/updateState',
    payload: {
      askedOrder: null,
      orderInfo,
      orderSkuTypeList: orderSkuTypeList ?? [],
      isAllTake,
      addressMsg: success ? addressMsg || t('noRelatedOrdersFound') : resCodeToMessage || t('queryFailed'),
      loadingState: success ? ListLoadingStateEnum.complete : ListLoadingStateEnum.error,
    },
  });
}

/** Ends with the call, whatever came of it. */
export async function checkOutForCode({ skuId, payload }: { skuId: string; payload: ShipmentRequest }): Promise<void> {
  const answer = await KivLoading.during(() => service.checkOutForCode(payload));
  if (answer.success) {
    toast(t('shipmentDone'));
    return;
  }
  KivLog.w('checkOutForCode', `${payload.doCode} ${skuId} ${answer.code ?? ''}`);
  // It may have been let out all the same.
  if (hasNoAnswer(answer)) toast(t('shipmentUnanswered'));
  else sayFailure(answer, 'operationFailed');
}
