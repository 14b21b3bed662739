import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { maySell } from '#/features/permissions/maySell';
import { forgetCustomer, sameCustomer } from '#/features/session/customer';
import { getCartType } from '#/features/session/saleTypes';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import { dispatch, getStore } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';
import { normalKind, type SaleKind } from '../../saleKind';
import { parkedAs } from '../saleTypes';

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
export function authorizeCustomer({ right, terms }: Pick<SaleKind, 'right' | 'terms'> = normalKind): void {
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
 * Parks the customer's cart, if there is one to keep. Only then are they forgotten: a cart that stays needs its
 * customer.
 */
export async function onSubHangingOrder(tag: string, kind: SaleKind = normalKind): Promise<void> {
  const { cart, cartType = getCartType() } = kind;
  // Their sale may be put aside for another one before the answer comes.
  const ownSale = getStore().getSale();
  const { currentCpin: userPin, isPublicPin } = common();
  if (parking.isLocked() || !userPin) return;
  if (isPublicPin) return forgetCustomer();
  const isServed = sameCustomer(ownSale);
  await parking(async () => {
    const params = { cartType, userPin };
    const found = await KivLoading.during(async () => ownSale.dispatch({ type: `${cart}/findCart` as const, params }));
    if (!isServed()) return;
    if (!found) return toast(t('cartNotCounted'), 5000);
    const { quantity, cartId } = found;
    if (!quantity || !cartId) {
      toast(t('noCartToPark'), 5000);
      return forgetCustomer(ownSale);
    }
    KivLog.i(tag, '新增挂单');
    await ownSale.dispatch({
      type: `${cart}/addCartIntent` as const,
      params: parkedAs(ownSale.getState().Common, { cartId, cartType }),
      successCallback() {
        if (isServed()) forgetCustomer(ownSale);
      },
    });
  });
}
