import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { maySell } from '#/features/permissions/maySell';
import { forgetCustomer, sameCustomer, servedCustomer } from '#/features/session/common/customer';
import { getCartType } from '#/features/session/common/saleTypes';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import { dispatch, getStore } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { type GoodsSale, normalSale } from '../../goodsSale';

/** What a customer agrees to, by the kind of sale. */
const AUTHORIZED_SCENE = { normal: 4, toCompanies: 6, onCredit: 11, salesScene: 14 } as const;

const common = () => getStore().getState().Common;

/** What the customer of the sale in progress has to agree to. */
export function sceneOfSale(): number {
  const { salesScene, businessType } = common();
  if (salesScene) return AUTHORIZED_SCENE.salesScene;
  if (businessType.includes('sellOnCredit')) return AUTHORIZED_SCENE.onCredit;
  return businessType === sales.PUBLIC_SALES.key ? AUTHORIZED_SCENE.toCompanies : AUTHORIZED_SCENE.normal;
}

/** Lets a customer agree to be served, then shows the list again. */
export function authorizeCustomer({ right, terms }: Pick<GoodsSale, 'right' | 'terms'> = normalSale): void {
  if (!maySell(right)) return;
  openCustomerAuth({
    scene: {
      businessTypeCode: '1',
      authorizedScene: terms?.authorizedScene ?? sceneOfSale(),
      content: JSON.stringify({ shopId: common().userInfo.shopId }),
    },
    callback(customerPin) {
      void dispatch({ type: 'address/getNewAddress', isInitAddress: true, customerPin });
      Actions.pop();
    },
  });
}

const parking = oneAtATime();

/**
 * Puts the customer's cart aside, if there is one to keep. Only then are they forgotten: a cart that stays needs its
 * customer.
 */
export async function onSubHangingOrder({ cart, cartType, isDeposit }: GoodsSale = normalSale): Promise<void> {
  const { currentCpin, isPublicPin } = common();
  const { queryCartId: cartId } = getStore().getState()[cart];
  if (parking.isLocked() || !currentCpin) return;
  if (isPublicPin || !cartId) {
    forgetCustomer();
    return;
  }
  KivLog.i(isDeposit ? 'DeliveryDedProductDetail' : 'ProductListView', '新增挂单');
  const { mobile, yunMidImageUrl } = servedCustomer(getStore().getState());
  const isServed = sameCustomer();
  await parking(() =>
    dispatch({
      type: `${cart}/addCartIntent` as const,
      params: {
        customerName: t('customer'),
        customerPhone: mobile,
        customerPin: currentCpin,
        cartId,
        customerImg: yunMidImageUrl,
        remark: '',
        cartType: cartType ?? getCartType(),
      },
      successCallback() {
        if (isServed()) forgetCustomer();
      },
    }),
  );
}
