import { MASTER_ORDERS } from '#/features/order/list/lists';
import { openOrderList } from '#/features/order/list/orderPages';
import { endComfortSale } from '#/features/session/comfortSale';
import { Actions } from '#/shell/Actions';
import { closeFrom } from '#/shell/closePage';
import { dispatch } from '#/shell/store';

export const PAGE = 'InformationFill';
const HOME = 'SmartComfortHome';
const CART = 'ProductCartForQuick';

/** The customer is served: nothing of their sale goes on. */
function endSale(): void {
  endComfortSale();
  dispatch({ type: 'SmartComfortInformationFill/setInformationFillDetail', informationFillDetail: {} });
}

export function toHome(): void {
  // First, since another sale goes on as soon as its page is on top.
  endSale();
  if (Actions.has(HOME)) {
    Actions.popToWithRefresh(HOME, { needReloadId: Date.now(), refreshOrderTyeFlag: 1 });
    return;
  }
  // A message has opened the customer's cart.
  closeFrom(CART);
  Actions.pop();
}

/** Paid or not, the list shows what became of the orders. */
export function toOrders(tab = MASTER_ORDERS): void {
  // Whoever has left in another way is busy with something else.
  if (!Actions.has(PAGE)) return;
  endSale();
  openOrderList(tab, [PAGE]);
}

/** More goods or services for the same customer, to where the others go. */
export function toCart(addressId?: string): void {
  closeFrom(CART);
  Actions.replace({ routeName: CART, props: { quickSaleInfo: { addressId } } });
}
