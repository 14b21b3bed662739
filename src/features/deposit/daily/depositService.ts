import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { DocumentSearch } from '../documents/useDocuments';
import type { Deposit, DepositRefund, DepositToSave } from './depositRecords';

/** Numbers of documents are texts, however they come: the cashier and the clipboard take nothing else. */
const keys = { numKeys: ['statusCode', 'skuQuantity'], bigNumKeys: ['id', 'depositNum', 'refundNum'] };

/** With scene 2 and 3 the cashier finds what waits for money, and what is paid. */
type DepositSearch = DocumentSearch & { queryScene?: number; customerName?: string };

export const getOrderList = (params: DepositSearch & { page: number; size: number }) =>
  request<RecordsPage<Deposit>>({ functionId: 'app.dailyDeposite.queryDepositPage', method: 'GET', ...keys, params });

export const getOrderDetails = (params: { depositNum: string }) =>
  request<Deposit>({ functionId: 'app.dailyDeposite.getDepositDetail', method: 'GET', ...keys, params });

export const submitDeposit = (params: DepositToSave) =>
  request<{ depositNum: string }>({ functionId: 'app.dailyDeposite.saveDeposit', method: 'POST', ...keys, params });

export const getOrderListRefund = (params: DocumentSearch & { page: number; size: number }) =>
  request<RecordsPage<DepositRefund>>({
    functionId: 'app.dailyDepositeR.queryDepositRPage',
    method: 'POST',
    ...keys,
    params,
  });

export const getRefundDetails = (params: { refundNum: string }) =>
  request<DepositRefund>({ functionId: 'app.dailyDepositeR.getDepositRDetail', method: 'GET', ...keys, params });
