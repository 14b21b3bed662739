import { toast } from '#/components/dialog/KivToast';
import { canPark, parkedAs } from '#/features/product/list/saleTypes';
import { forgetCustomer } from '#/features/session/customer';
import { saleTypeOf } from '#/features/session/saleTypes';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { type Effects, saleOf } from '#/shell/store';

/** Parks the cart of a sale that is over, as far as there is one to keep. */
async function parkCart(_: object, { put, select }: Effects): Promise<void> {
  const sale = select((s) => s.Common);
  const { currentCpin: userPin, businessType, waitingSales } = sale;
  const isParked = select((s) => s.ProductCart.manuallyHandingOrder);
  if (!userPin || isParked || !canPark(sale)) return;
  const cartType = saleTypeOf(businessType);
  // A sale to the same customer that goes on afterwards has the same cart.
  const goesOn = waitingSales.some(({ sale: { getState } }) => {
    const { Common } = getState();
    return Common.currentCpin === userPin && saleTypeOf(Common.businessType) === cartType;
  });
  if (goesOn) return;
  const found = await put({ type: 'ProductCart/findCart', params: { cartType, userPin } });
  if (!found) return toast(t('cartNotParked'), 5000);
  const { quantity, cartId } = found;
  if (!quantity || !cartId) return;
  KivLog.i('ProductListSearchView', '新增挂单');
  await put({
    type: 'ProductCart/addCartIntent',
    params: parkedAs(sale, { cartId, cartType }),
    showTip: false,
  });
}

/** Forgets the customer, so that the next one starts anew, and parks their cart. */
export async function endSale(action: object, tools: Effects): Promise<void> {
  const parking = parkCart(action, tools);
  forgetCustomer(saleOf(tools));
  tools.put({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder: false });
  await parking;
}
