/*
 * Asks the server whether the store still has deposits to convert, and goes on to the customer and
 * the product search only if there are none.
 */
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { depositSale, maySell } from '#/features/permissions/maySell';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { authorizeDeliveryCustomer } from '../deliverySale';

/** Begins a new deposit, unless the store has others that should be sales by now. */
export async function registerCustom(): Promise<void> {
  if (!maySell(depositSale)) return;
  const isStillOnTop = notePage();
  const { shopId } = getStore().getState().Common.userInfo;
  const answer = await dispatch({ type: 'DeliveryDedOrderManage/checkOrderNotTransferred', payload: { shopId } });
  // The answer may come after staff went elsewhere, and then neither a message nor a new page may
  // appear.
  if (!isStillOnTop()) return;
  if (!answer?.success) return sayFailure(answer, 'requestError', 2000);
  if (answer.data?.existNotTransferred) toast(answer.data.info ?? '', 2000);
  else if (answer.data) authorizeDeliveryCustomer(() => Actions.replace({ routeName: 'DeliveryProductListSearch' }));
}
