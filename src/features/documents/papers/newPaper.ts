import { toast } from '#/components/dialog/KivToast';
import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';

/**
 * A customer agrees to a paper, and `goOn` puts its form in the place of the page on which they did. They are known to
 * that form alone; a sale below goes on with its own customer.
 */
export function askForCustomer(authorizedScene: number, goOn: (customerPin: string) => void): void {
  const { id: shopId } = getStore().getState().Common.shopInfo;
  if (!shopId) {
    toast(t('accountNotConfiguredForStore'), 2000);
    return;
  }
  openCustomerAuth({
    scene: { businessTypeCode: '1', authorizedScene, content: JSON.stringify({ shopId }) },
    callback: (pin) => pin && goOn(pin),
    // Strangers who share the store's account would share the paper, and its coupon.
    isPersonal: true,
  });
}
