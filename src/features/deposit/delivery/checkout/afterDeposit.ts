import { forgetCustomer } from '#/features/session/customer';
import { Actions } from '#/shell/Actions';
import { closeFrom } from '#/shell/closePage';
import { AppLog } from '#/shell/log';
import type { DepositListProps } from '../orders/DedOrderListView';

const LIST = 'DeliveryDedOrderListView';
/** The tab of deposits that wait for their approval. */
const PROVISIONAL = 1;

/** States of an order that was just made. */
export const WAITS_FOR_APPROVAL = 0;
export const BECOMES_SALE = 4;

/** Says which of both an order is in. */
export function showAccepted(orderState: number): void {
  AppLog.i('发货定金submitOrder', '跳转DeliveryOrderResult');
  Actions.push({ routeName: 'DeliveryOrderResult', props: { orderState } });
}

/** The list of deposits, in place of `checkout` and of all that came after it. */
export function openDeposits(checkout: string, news: Partial<DepositListProps> = {}): void {
  const props = { needReloadId: Date.now(), refreshOrderTyeFlag: PROVISIONAL, ...news };
  if (Actions.has(LIST)) Actions.popToWithRefresh(LIST, props);
  else {
    // After a parked cart, say, no list is open below.
    closeFrom(checkout);
    Actions.replace({ routeName: LIST, props });
  }
}

/** The deposit is made: the next one is another customer's. */
export function showDeposits(): void {
  // Whatever the list was opened for, it is the new deposit now.
  openDeposits('DeliveryDedOrderCheckout', { takenAt: Date.now(), from: undefined, initialMasterStatus: undefined });
  forgetCustomer();
}
