import { getCartType } from '#/features/session/common/saleTypes';
import { t } from '#/i18n/i18n';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { cartRequest, ownerOf } from './question';

/** Their carts stay where they are. */
const neverParked: readonly string[] = [
  sales.PUBLIC_SALES.key,
  sales.NORMAL_SELL_ON_CREDIT.key,
  sales.PUBLIC_SALES_SELL_ON_CREDIT.key,
];

/** Puts the customer's cart aside, as far as there is one to keep, and forgets the customer: the next one starts anew. */
export async function endSale(_: object, { put, select }: Effects): Promise<void> {
  const { currentCpin, isPublicPin, customerInfo, businessType } = select((s) => s.Common);
  const { queryCartNum, queryCartId, countedFor, manuallyHandingOrder } = select((s) => s.ProductCart);
  const cart = { cartType: getCartType(), userPin: currentCpin };
  if (isPublicPin) void put({ type: 'ProductCart/deleteCart', params: cart });
  else if (
    !neverParked.includes(businessType) &&
    queryCartNum > 0 &&
    queryCartId &&
    !manuallyHandingOrder &&
    // The count may be that of another cart, and the record that of the customer before.
    countedFor === ownerOf(cartRequest(cart, { select })) &&
    customerInfo.pin &&
    customerInfo.pin === currentCpin
  ) {
    KivLog.i('ProductListSearchView', '新增挂单');
    const { mobile, pin, yunMidImageUrl } = customerInfo;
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
  put({ type: 'Common/setClearCustomerInfo' });
  put({ type: 'ProductCart/setQueryNum', queryCartNum: 0, cartId: null });
  put({ type: 'ProductCart/setManuallyHandingOrder', manuallyHandingOrder: false });
}
