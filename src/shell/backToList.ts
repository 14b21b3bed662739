import { Actions, isRoute } from './Actions';

/** Shows orders and deposits of all kinds. */
const CASHIER_LIST = 'CashierOrderList';

/**
 * Goes back to the list that something was opened from, which loads again; tells whether there is one. Beside the
 * kind's own list that may be the cashier's, which has a name of its own for the kind.
 */
export function backToList(from: string | undefined, ownList: string, orderType: string): boolean {
  const needReloadId = Date.now();
  if (from === CASHIER_LIST && Actions.has(CASHIER_LIST))
    Actions.popToWithRefresh(CASHIER_LIST, { needReloadId, orderType });
  else if (isRoute(ownList) && Actions.has(ownList)) Actions.popToWithRefresh(ownList, { needReloadId });
  else return false;
  return true;
}
