import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { OrderPayState, OrderToPay, PrePayOrder } from './records';

/** State of an order that waits for its money. */
export const PENDING_PAYMENT = 1;

/** Either the bank's way, or what was scanned from the customer's phone. */
export type PayWay = { orderId: string } & ({ payType: number } | { authCode: string; qualificationCode?: string });

export const getPrePayOrder = (params: { orderNum: string }): Promise<ServiceResult<PrePayOrder>> =>
  request({ functionId: 'app.prePayOrder.detail', method: 'GET', params });

export const confirmTppPayWay = (params: PayWay): Promise<ServiceResult> =>
  request({ functionId: 'app.tpp.pay.confirm', method: 'POST', params });

/** With `sceneType` 1 it tells how a union payment stands. */
export const queryPayStatus = (params: { orderId: string; sceneType?: 1 }): Promise<ServiceResult<OrderPayState>> =>
  request({ functionId: 'app.order.state', method: 'GET', params });

/** What is still to be paid for an order, and how it can be. */
export const getOrderToPay = (params: { orderNum: string; pin: string }): Promise<ServiceResult<OrderToPay>> =>
  request({ functionId: 'app.order.pay.detail', method: 'GET', params });
