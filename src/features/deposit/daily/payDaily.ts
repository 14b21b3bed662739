import type { PayCallback } from '#/features/pay/payRecords';
import { dispatch } from '#/shell/store';
import { payInfoOf } from '../payInfoOf';
import type { Deposit } from './depositRecords';

/** Takes the money for a deposit that waits for it. */
export function payDaily({ depositNum, customerPin = '' }: Deposit, callback: PayCallback): void {
  const payInfo = payInfoOf({ orderNo: depositNum, userOrderPin: customerPin, orderType: 'RCDJ' });
  void dispatch({ type: 'DepositSubmit/Pay', payload: { payInfo }, callback });
}
