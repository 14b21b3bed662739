/*
 * Looks up an order for the shipment screens and sends the request that lets one item out. The
 * lookup writes its progress and result into the Shipment state through updateState; the check-out
 * leaves that state alone and only tells the user how it went, so reloading the order afterwards
 * is up to the caller.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure, whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { hasNoAnswer } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { ListLoadingStateEnum } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { orderSkuTypeEnum, type PickupOrder, type ShipmentRequest } from './shipmentRecords';
import * as service from './shipmentService';

/**
 * Used when the answer brings no list of its own. Missing or null lists count as empty, and
 * duplicates stay: stocks holding types 4, 4 and 1 give [4, 4, 1].
 */
const typesIn = ({ orderStocks }: PickupOrder): readonly number[] =>
  (orderStocks ?? []).flatMap(({ orderSubStocks }) => (orderSubStocks ?? []).map(({ orderSkuType }) => orderSkuType));

/** Only the newest question counts, and only while its answer is still wanted. */
export async function getOrderInfo(
  { orderIdOrGoodsCode }: { orderIdOrGoodsCode: string },
  { put, select }: Effects,
): Promise<void> {
  // A new object equals only itself, so asking twice for the same code still makes two distinct
  // questions.
  const askedOrder = {};
  put({ type: 'Shipment/updateState', payload: { askedOrder, loadingState: ListLoadingStateEnum.loading } });
  const { success, data, resCodeToMessage } = await service.getOrders({ orderIdOrGoodsCode });
  // A newer question has replaced the mark, or closing the order has reset it to null; this answer
  // then changes nothing.
  if (select((state) => state.Shipment.askedOrder) !== askedOrder) return;
  const { orderSkuTypeList, isAllTake, addressMsg, ...orderInfo } = (success && data) || {};
  // An empty list in the answer is kept, as only null or undefined falls back to the items.
  const types = orderSkuTypeList ?? typesIn(orderInfo);
  // Without isAllTake in the answer, [4, 4] gives true and [4, 1] false. The length check keeps an
  // empty list from counting as all taken.
  put({
    type: 'Shipment/updateState',
    payload: {
      askedOrder: null,
      orderInfo,
      orderSkuTypeList: types,
      isAllTake: isAllTake ?? (types.length > 0 && types.every((type) => type === orderSkuTypeEnum.verified)),
      addressMsg: success ? addressMsg || t('noRelatedOrdersFound') : whyFailed({ resCodeToMessage }, 'queryFailed'),
      loadingState: success ? ListLoadingStateEnum.complete : ListLoadingStateEnum.error,
    },
  });
}

/** Ends with the call, whatever came of it. */
export async function checkOutForCode({ skuId, payload }: { skuId: string; payload: ShipmentRequest }): Promise<void> {
  const answer = await KivLoading.during(() => sendOnline(() => service.checkOutForCode(payload)));
  if (answer.success) {
    toast(t('shipmentDone'));
    return;
  }
  // Here doCode is the order's number: shipmentRequest fills it from orderId.
  KivLog.w('checkOutForCode', `${payload.doCode} ${skuId} ${answer.code ?? ''}`);
  // It may have been let out all the same.
  if (hasNoAnswer(answer)) toast(t('shipmentUnanswered'));
  else sayFailure(answer, 'operationFailed');
}
