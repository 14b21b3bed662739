import { KivLoading } from '#/components/dialog/KivLoading';
import { cartService } from '#/features/cart/shared/model/cartService';
import { cartRequest } from '#/features/cart/shared/model/question';
import { getExternalOrderCode } from '#/features/cart/shared/settle/smartComfort';
import { forgetCustomer, sameCustomer } from '#/features/session/shared/customer';
import { getStore } from '#/shell/store';

/**
 * Ends the sale that is taken up again if its order was made unseen: that takes what was ticked out of the cart. Else the
 * next customer's goods would go into this one's.
 */
export async function endOnceOrdered(cartType: number): Promise<void> {
  const sale = getStore().getSale();
  const { dispatch, getState } = sale;
  const isServed = sameCustomer(sale);
  const { currentCpin: userPin, salesScene, smartContractInfo } = getState().Common;
  const externalOrderCode = getExternalOrderCode({ salesScene, smartContractInfo });
  const owner = { cartType, userPin, externalOrderCode };
  const request = cartRequest(owner, { select: (selector) => selector(getState()) });
  // The model would drop the answer of a cart whose page is left meanwhile.
  const { success, data } = await KivLoading.during(() => cartService.getCartInfo(request));
  if (!success || !data || data.selectedCount || !isServed()) return;
  forgetCustomer(sale);
  dispatch({ type: 'ProductCart/initProductCart' });
}
