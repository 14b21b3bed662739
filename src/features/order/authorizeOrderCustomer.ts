import { toast } from '#/components/dialog/KivToast';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { forgetCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';

/** What a customer agrees to. */
export const authorizedScenes = { sale: 4, sampleDelivery: 5 } as const;

/** Whether it is the order's customer who has agreed. Walk-in customers agree without a name of their own. */
export const isAgreed = (pin: string, customerPin?: string): boolean =>
  pin === (customerPin ?? getStore().getState().Common.currentCpin);

/** Goes on once the order's own customer has agreed. The page they agreed on is still open then, to be replaced. */
export async function authorizeOrderCustomer(pin: string, authorizedScene: number, goOn: () => void): Promise<void> {
  const isStillOnTop = notePage();
  const shop = await dispatch({ type: 'Common/getShopInfoCache' });
  if (!isStillOnTop()) return;
  openCustomerAuth({
    scene: {
      businessTypeCode: '1',
      authorizedScene,
      content: JSON.stringify({ shopId: shop?.id }),
    },
    callback(customerPin) {
      if (isAgreed(pin, customerPin)) {
        goOn();
        return;
      }
      Actions.pop();
      forgetCustomer();
      toast(t('authorizeCustomerMismatch'));
    },
  });
}
