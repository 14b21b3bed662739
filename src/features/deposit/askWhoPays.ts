import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { getStore } from '#/shell/store';

const PAYS_AHEAD = 1;

/**
 * Whose money it is: a customer agrees, and `goOn` puts the next page in the place of the one on which they did. The
 * customer is known to that page alone; a sale below goes on with its own.
 */
export function askWhoPays(goOn: (customerPin: string) => void): void {
  const { id: shopId } = getStore().getState().Common.shopInfo;
  openCustomerAuth({
    scene: { businessTypeCode: '1', authorizedScene: PAYS_AHEAD, content: JSON.stringify({ shopId }) },
    callback: (pin) => pin && goOn(pin),
    // Strangers who share the store's account would share the money.
    isPersonal: true,
  });
}
