import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { dispatch, getStore } from '#/shell/store';

/** Goods that the customer pays a deposit for now, and that are sold and delivered later. */
export const deliverySale = {
  cartType: CARTTYPEEnum.deliveryDeposit,
  /** Of a product's page and its packs. */
  businessTypes: 2,
  /** Of the deposit order, and of the sale that it becomes. */
  orderTypes: { deposit: 3, sale: 4 },
} as const;

export const AUTHORIZED_SCENE = 9;

/** Asks for the customer's consent to a delivery deposit. The page that asked closes the one that opens. */
export function authorizeDeliveryCustomer(callback: (customerPin?: string) => void): void {
  const { shopId } = getStore().getState().Common.userInfo;
  const scene = {
    businessTypeCode: '1',
    authorizedScene: AUTHORIZED_SCENE,
    content: JSON.stringify({ shopId }),
  };
  openCustomerAuth({
    scene,
    callback(customerPin) {
      // The goods go to the customer's own address unless another one is chosen.
      void dispatch({ type: 'address/getNewAddress', isInitAddress: true, customerPin });
      callback(customerPin);
    },
  });
}
