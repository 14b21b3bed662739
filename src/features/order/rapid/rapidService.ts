/*
 * Asks for channel orders, the merchants of the staff and pick-up codes, all with GET. `get` binds
 * a function id to the shared key lists and leaves a function that takes just the typed params.
 * The question for merchants takes no params and is therefore written out.
 */
import { request } from '#/net/request';
import type { ChannelOrder, Merchant, PickupCode } from './rapidRecords';

/** Some come as numbers, and can be too long for one. */
const bigNumKeys = [
  ...['orderId', 'channelOrderId', 'innerOrderId', 'goodsCode'],
  ...['channelMerchantId', 'channelSkuId', 'shopSkuId'],
];

const numKeys = ['orderStatus', 'num', 'totalItemCount', 'invoiceType', 'totalPages'];

/**
 * Curried so that the types of answer and params are fixed together with the id, and a caller can
 * pass only params that fit.
 */
const get =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', bigNumKeys, numKeys, params });

export interface ChannelPage {
  content?: readonly ChannelOrder[] | null;
  totalPages?: number;
}
export interface ChannelQuery {
  /** Counted from 1. */
  page: number;
  size: number;
  orderStatus?: readonly number[];
  channelMerchantId?: string;
  orderNo?: string;
}
export interface PickupCodeQuery {
  orderId: string;
  /** One of `PickupSceneEnum`. */
  sceneType: number;
  noSplitFlag?: boolean;
}

export const getStaffMerchants = () =>
  request<readonly Merchant[]>({ functionId: 'app.ordering.takeOut.getStaffMerchants', method: 'GET', bigNumKeys });
export const getTakeOutOrderList = get<ChannelPage, ChannelQuery>('app.ordering.takeOut.queryOrderForPage');
export const getTakeOutOrderDetail = get<ChannelOrder, { channelOrderId: string }>(
  'app.ordering.takeOut.queryOrderDetail',
);
export const getOrderExtraInfo = get<readonly PickupCode[], PickupCodeQuery>('app.ordering.order.getOrderExtraInfo');
