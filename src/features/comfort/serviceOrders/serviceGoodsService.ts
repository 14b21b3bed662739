/*
 * Holds the requests for orders of services and their payment. One curried helper builds the GET
 * calls from a function id and two types; saving an order is the one POST and is written out by
 * itself.
 */
import { request } from '#/net/request';
import type {
  PayWay,
  ServiceOrderDetail,
  ServicePayInfo,
  ServicePayState,
  ServiceSettlement,
} from './serviceOrderRecords';

/**
 * Goes with every GET built below; the POST passes bigNumKeys alone.
 */
const numKeys = ['payStatus', 'orderState', 'skuQuantity', 'invoiceType', 'electronContent'];
const bigNumKeys = ['orderId'];

/**
 * The types are given together with the id, and the params follow at the call.
 */
const get =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', numKeys, bigNumKeys, params });

export const submitServiceGoodsOrder = (params: ServiceSettlement) =>
  request<{ orderId: string }>({ functionId: 'app.xhOrder.save', method: 'POST', bigNumKeys, params });

export const queryServiceGoodsOrderDetail = get<ServiceOrderDetail, { orderId: string }>('app.xhOrder.detail');

/** Names an order and, for its ways to pay, one of them. */
export interface PayQuery {
  orderNum: string;
  orderType?: '1';
  payCode?: string;
}

export const queryServiceGoodsOrderStatus = get<ServicePayState, PayQuery>('app.xhOrder.phs.pay.detail');
export const queryServiceGoodsPayTypes = get<readonly PayWay[], { orderType: '1' }>('app.xhOrder.phs.payments');
export const queryServiceGoodsPayTypeInfo = get<ServicePayInfo, PayQuery>('app.xhOrder.phs.pay');
/**
 * Built as a GET like the queries; confirmTransfer puts it through writeOnce.
 */
export const submitServiceGoodsTypeByBankPay = get<unknown, { orderNum: string; tradeNum?: string }>(
  'app.xhOrder.phs.pay.confirm',
);
