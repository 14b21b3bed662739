/*
 * Sends the receipt's query and its update through `request`, and leaves the answers and failures
 * to the caller.
 */
import { request } from '#/net/request';
import type { ReceiptUpdate, SalesReceipt } from './receipt/receiptRecords';

export const querySalesReceiptInfo = (params: { customerPin: string }) =>
  request<SalesReceipt>({ functionId: 'app.sales.receipt.query', params });

export const updateSalesReceiptInfo = (params: ReceiptUpdate) =>
  request({ functionId: 'app.sales.receipt.update', params });
