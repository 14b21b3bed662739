import type { PayCallback } from '#/features/pay/payRecords';
import { dispatch } from '#/shell/store';
import { payInfoOf } from '../../payInfoOf';
import { type Prestore, prestoreStatusEnum } from '../prestoreRecords';

const { PENDING_PAYMENT } = prestoreStatusEnum;

/** Not all tell their state: the payment asks first whether something is open. */
export const isToPay = ({ statusCode = PENDING_PAYMENT }: Prestore): boolean => statusCode === PENDING_PAYMENT;

/** Takes the money for a prepayment that waits for it. */
export function payPrestore({ depositNum, customerCode = '' }: Prestore, callback: PayCallback): void {
  const payInfo = payInfoOf({ orderNo: depositNum, userOrderPin: customerCode, orderType: 'YCDJ' });
  void dispatch({ type: 'PrestoreSubmit/Pay', payload: { payInfo }, callback });
}
