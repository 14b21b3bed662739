import { KivLoading } from '#/components/dialog/KivLoading';
import { cartService } from '#/features/cart/model/cartService';
import { cartInfoRequest } from '#/features/cart/model/question';
import { forgetCustomer, sameCustomer } from '#/features/session/customer';
import { getStore } from '#/shell/store';

/**
 * Ends the sale that is taken up again if its order was made unseen: that takes what was ticked out of the cart. Else the
 * next customer's goods would go into this one's.
 */
export async function endOnceOrdered(cartType: number): Promise<void> {
  const sale = getStore().getSale();
  const { dispatch, getState } = sale;
  const isServed = sameCustomer(sale);
  const owner = { cartType, userPin: getState().Common.currentCpin };
  const request = cartInfoRequest(owner, { select: (selector) => selector(getState()) });
  // The model would drop the answer of a cart whose page is left meanwhile.
  const { success, data } = await KivLoading.during(() => cartService.getCartInfo(request));
  if (!success || !data || data.selectedCount || !isServed()) return;
  forgetCustomer(sale);
  dispatch({ type: 'ProductCart/initProductCart' });
}
