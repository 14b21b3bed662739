import { KivLoading } from '#/components/dialog/KivLoading';
import { cartService } from '#/features/cart/shared/model/cartService';
import { cartRequest } from '#/features/cart/shared/model/question';
import { getExternalOrderCode } from '#/features/cart/shared/settle/smartComfort';
import { forgetCustomer, sameCustomer } from '#/features/session/shared/customer';
import { hasNoAnswer } from '#/net/result';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { getStore } from '#/shell/store';

/** After so many ms, a question without an answer is asked again. */
const AGAIN = 2000;

/**
 * Ends the sale that is taken up again if its order was made unseen: that takes what was ticked out of the cart. Else the
 * next customer's goods would go into this one's.
 */
export async function endOnceOrdered(cartType: number): Promise<void> {
  const sale = getStore().getSale();
  const { dispatch, getState } = sale;
  const { Common } = getState();
  const owner = { cartType, userPin: Common.currentCpin, externalOrderCode: getExternalOrderCode(Common) };
  const request = cartRequest(owner, { select: (selector) => selector(getState()) });
  // The model would drop the answer of a cart whose page is left meanwhile.
  const ask = () => cartService.getCartInfo(request);
  const isServed = sameCustomer(sale);
  // Another order of theirs ends the sale by itself.
  const isOpen = () => isServed() && !Actions.has('OrderCheckout');

  let answer = await KivLoading.during(ask);
  while (hasNoAnswer(answer) && isOpen()) {
    await wait(AGAIN);
    answer = await ask();
  }
  if (!answer.success || !answer.data || answer.data.selectedCount || !isOpen()) return;
  forgetCustomer(sale);
  dispatch({ type: 'ProductCart/initProductCart' });
}
