import { Actions, placeOf } from '#/shell/Actions';
import { closeFrom } from '#/shell/closePage';
import { dispatch } from '#/shell/store';
import { MASTER_ORDERS } from './lists';

/** The pages that list orders, each of its kind of sale. */
const orderPages = ['OrderList', 'DeliveryDedOrderListView'] as const;
export type OrderPage = (typeof orderPages)[number];

/** The orders of a contract. */
const BILLED = 'BilledProduct';
const listBelow = () => Actions.getCurrentRoutes()[placeOf(...orderPages, BILLED)]?.routeName;

/** The list that the page on top belongs to; none when it was opened from elsewhere. */
export const orderPageBelow = (): OrderPage | undefined => orderPages.find((page) => page === listBelow());

/**
 * Opens the list of orders at `tab`; without one it stays where it was. The list takes the place of the last of the
 * pages `doneWith` and of all that came after it. Without such a page it opens above what is there.
 */
export function openOrderList(tab?: number, doneWith: readonly string[] = [], props = {}): void {
  if (tab) dispatch({ type: 'OrderManage/setOrderTye', orderTye: tab });
  closeFrom(...doneWith);
  Actions[doneWith.length ? 'replace' : 'push']({ routeName: 'OrderList', props });
}

/** Back on that list, which shows what became of the order. Without `tab` it stays where it was. */
export function returnToList(tab?: number): void {
  // What was paid among the orders of a contract stands among all others, too.
  if (listBelow() === BILLED) {
    Actions.popToWithRefresh(BILLED, { needReloadId: Date.now() });
    openOrderList(MASTER_ORDERS);
    return;
  }
  const page = orderPageBelow() ?? 'OrderList';
  // A deposit that was submitted or paid stands among the orders.
  const refreshOrderTyeFlag = tab ?? (page === 'OrderList' ? undefined : MASTER_ORDERS);
  Actions.popToWithRefresh(page, { needReloadId: Date.now(), ...(refreshOrderTyeFlag && { refreshOrderTyeFlag }) });
}
