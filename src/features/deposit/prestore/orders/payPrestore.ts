import type { PayCallback } from '#/features/pay/records';
import { dispatch } from '#/shell/store';
import { payInfoOf } from '../../payInfoOf';
import { type Prestore, prestoreStatusEnum } from '../records';

export const isToPay = ({ statusCode }: Prestore): boolean => statusCode === prestoreStatusEnum.PENDING_PAYMENT;

/** Takes the money for a prepayment that waits for it. */
export function payPrestore({ depositNum, customerCode = '' }: Prestore, callback: PayCallback): void {
  const payInfo = payInfoOf({ orderNo: depositNum, userOrderPin: customerCode, orderType: 'YCDJ' });
  void dispatch({ type: 'PrestoreSubmit/Pay', payload: { payInfo }, callback });
}
