import type { CompletedPayInfo } from '../payRecords';

/** What the cashier's page says about the end of a payment. */
export const cashierStatusEnum = { completed: 0, cancel: 1 } as const;

/** What the cashier's page may ask. */
export interface CashierMessage {
  functionId?: 'getPayInfo' | 'payResult';
  params?: { status?: number | string };
  callbackId?: string;
}

/** What it learns of the payment. */
export const payInfoForPage = ({ orderNo, orderType, orderAmount, payAmount, discountAmount }: CompletedPayInfo) => ({
  orderNo,
  orderType,
  orderAmount,
  payAmount,
  discountAmount,
});
