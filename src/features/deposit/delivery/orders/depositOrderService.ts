/*
 * Sends the two questions about turning deposits into sales and types their answers, one for a
 * single order and one for a whole store.
 */
import { request } from '#/net/request';
import type { DepositGate, SaleCheck } from './depositSaleRecords';

export const checkTranslateSaleStatus = (params: { orderId: string }) =>
  request<SaleCheck>({
    functionId: 'app.order.provisional.checkSaleStatus',
    method: 'POST',
    bigNumKeys: ['orderId'],
    numKeys: ['itemCount', 'giftType'],
    params,
  });

export const checkOrderNotTransferred = (params: { shopId?: string | number | null }) =>
  request<DepositGate>({ functionId: 'app.ordering.order.checkOrderNoTransfer', method: 'GET', params });
