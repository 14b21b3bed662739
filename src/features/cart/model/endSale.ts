import { toast } from '#/components/dialog/KivToast';
import { canPark, parkedAs } from '#/features/product/shared/list/saleTypes';
import type { CommonState } from '#/features/session/shared/commonModel';
import { forgetCustomer } from '#/features/session/shared/customer';
import { saleTypeOf } from '#/features/session/shared/saleTypes';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';

/** Puts the cart of a sale that is over aside, as far as there is one to keep. */
export async function parkCart({ sale }: { sale: CommonState }, { put }: Effects): Promise<void> {
  const { currentCpin: userPin, businessType } = sale;
  if (!userPin || !canPark(sale)) return;
  const cartType = saleTypeOf(businessType);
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

/** Forgets the customer, so that the next one starts anew, and puts their cart aside. */
export async function endSale(_: object, tools: Effects): Promise<void> {
  const { put, select } = tools;
  const isParked = select((s) => s.ProductCart.manuallyHandingOrder);
  const parking = isParked ? undefined : parkCart({ sale: select((s) => s.Common) }, tools);
  forgetCustomer();
  put({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder: false });
  await parking;
}
