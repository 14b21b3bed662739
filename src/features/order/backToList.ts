import { Actions } from '#/shell/Actions';

const CASHIER_LIST = 'CashierOrderList';

/** Goes back to the list that an order was opened from, which loads again; tells whether there is one. */
export function backToList(from?: string): boolean {
  const needReloadId = Date.now();
  if (from === CASHIER_LIST && Actions.has(CASHIER_LIST))
    Actions.popToWithRefresh(CASHIER_LIST, { needReloadId, orderType: 'XSDD' });
  else if (Actions.has('OrderList')) Actions.popToWithRefresh('OrderList', { needReloadId });
  else return false;
  return true;
}
