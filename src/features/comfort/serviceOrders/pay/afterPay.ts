import { MASTER_ORDERS } from '#/features/order/list/lists';
import { openOrderList, orderPageBelow, returnToList } from '#/features/order/list/orderPages';
import { Actions } from '#/shell/Actions';
import { closeFrom } from '#/shell/closePage';
import { dispatch } from '#/shell/store';

const PAY = 'ServiceGoodsPay';

/** The order stands among the others. What is ordered from there on belongs to no contract. */
export async function showOrders(): Promise<void> {
  await dispatch({ type: 'Common/clearSmartComfortInfo' });
  if (orderPageBelow()) returnToList(MASTER_ORDERS);
  else openOrderList(MASTER_ORDERS, [PAY]);
}

/** Takes the place of all pages of the payment: nobody goes back there to pay once more. */
export function showPaid(): void {
  closeFrom(PAY);
  Actions.replace({ routeName: 'OrderPaySuccessView' });
}
