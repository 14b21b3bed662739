import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { PickupAnswer, PickupItem, PickupStock, RecordPage, RecordSearch, ShipmentRequest } from './records';

const numberIn = (value: unknown) => Number.parseInt(String(value), 10);

/** Types and states arrive as numbers or as text. */
const readItem = (item: PickupItem): PickupItem => ({
  ...item,
  templetType: numberIn(item.templetType),
  orderSkuType: numberIn(item.orderSkuType),
});
const readStock = (stock: PickupStock): PickupStock => ({
  ...stock,
  orderSubStocks: stock.orderSubStocks?.map(readItem),
});

/** The order of an order number or a pick-up code. */
export async function getOrders(params: { orderIdOrGoodsCode: string }): Promise<ServiceResult<PickupAnswer>> {
  const result = await request<PickupAnswer>({ functionId: 'app.verify.getByOrderIdOrGoodCode', params });
  const { data } = result;
  return data ? { ...result, data: { ...data, orderStocks: data.orderStocks?.map(readStock) } } : result;
}

/** Lets one item leave the store. */
export const checkOutForCode = (params: ShipmentRequest) =>
  request({ functionId: 'app.verify.checkOutForCode', params });

/** One page of what has left the store. */
export const getCheckOutRecord = (params: RecordSearch) =>
  request<RecordPage>({ functionId: 'app.verify.getFrontCheckOutRecord', params });
