import { canPark } from '#/features/product/list/saleTypes';
import { forgetCustomer, servedCustomer } from '#/features/session/common/customer';
import { getCartType } from '#/features/session/common/saleTypes';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { cartRequest, ownerOf } from './question';

/** Puts the customer's cart aside, as far as there is one to keep, and forgets the customer: the next one starts anew. */
export async function endSale(_: object, { put, select }: Effects): Promise<void> {
  const userPin = select((s) => s.Common.currentCpin);
  const { mobile, pin, yunMidImageUrl } = select(servedCustomer);
  const { queryCartNum, queryCartId, countedFor, manuallyHandingOrder } = select((s) => s.ProductCart);
  const cart = { cartType: getCartType(), userPin };
  if (
    select((s) => canPark(s.Common)) &&
    queryCartNum > 0 &&
    queryCartId &&
    !manuallyHandingOrder &&
    // The count may be that of another cart, and the record may not have come.
    countedFor === ownerOf(cartRequest(cart, { select })) &&
    pin
  ) {
    KivLog.i('ProductListSearchView', '新增挂单');
    void put({
      type: 'ProductCart/addCartIntent',
      params: {
        customerName: t('customer'),
        customerPhone: mobile,
        customerPin: pin,
        cartId: queryCartId,
        customerImg: yunMidImageUrl,
        cartType: cart.cartType,
        remark: '',
      },
      showTip: false,
    });
  }
  forgetCustomer();
  put({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder: false });
}
