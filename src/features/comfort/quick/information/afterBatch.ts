import { closeCheckout } from '#/features/checkout/shared/page/afterOrder';
import { MASTER_ORDERS } from '#/features/order/shared/list/lists';
import { endComfortSale } from '#/features/session/shared/comfortSale';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';

export const PAGE = 'InformationFill';
const HOME = 'SmartComfortHome';
const CART = 'ProductCartForQuick';

/** The customer is served: nothing of their sale goes on. */
function endSale(): void {
  endComfortSale();
  dispatch({ type: 'SmartComfortInformationFill/setInformationFillDetail', informationFillDetail: {} });
}

/** Where the cart lies that a message has opened for this customer; -1 without one. Another sale may wait below it. */
const cartOfMessage = (): number =>
  Actions.getCurrentRoutes()
    .map(({ routeName, params }) => routeName === CART && params.pageRoute === CART)
    .lastIndexOf(true);

export function toHome(): void {
  const cart = cartOfMessage();
  if (cart >= 0) {
    // First, since the other sale goes on as soon as its page is on top.
    endSale();
    Actions.deleteRoutes(cart, Actions.getCurrentRoutes().length - 1 - cart);
    Actions.pop();
    return;
  }
  if (Actions.has(HOME)) Actions.popToWithRefresh(HOME, { needReloadId: Date.now(), refreshOrderTyeFlag: 1 });
  else Actions.pop();
  endSale();
}

/** Paid or not, the list shows what became of the orders. */
export function toOrders(): void {
  // Whoever has left in another way is busy with something else.
  if (!Actions.has(PAGE)) return;
  endSale();
  dispatch({ type: 'OrderManage/setOrderTye', orderTye: MASTER_ORDERS });
  closeCheckout(PAGE);
  Actions.replace({ routeName: 'OrderList' });
}

/** More goods or services for the same customer, to where the others go. */
export function toCart(addressId?: string): void {
  const pageRoute = cartOfMessage() >= 0 ? CART : undefined;
  closeCheckout(CART);
  Actions.replace({ routeName: CART, props: { pageRoute, quickSaleInfo: { addressId } } });
}
