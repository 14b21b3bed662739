import { request } from '#/net/request';
import type { PickupAnswer, RecordPage, RecordSearch, ShipmentRequest } from './shipmentRecords';

/** The order of an order number or a pick-up code. */
export const getOrders = (params: { orderIdOrGoodsCode: string }) =>
  request<PickupAnswer>({
    functionId: 'app.verify.getByOrderIdOrGoodCode',
    numKeys: ['templetType', 'orderSkuType', 'orderSkuTypeList', 'itemCount'],
    params,
  });

/** Lets one item leave the store. */
export const checkOutForCode = (params: ShipmentRequest) =>
  request({ functionId: 'app.verify.checkOutForCode', params });

/** One page of what has left the store. */
export const getCheckOutRecord = (params: RecordSearch) =>
  request<RecordPage>({
    functionId: 'app.verify.getFrontCheckOutRecord',
    numKeys: ['shipSkuType', 'qty', 'pages'],
    params,
  });
