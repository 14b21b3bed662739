import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import type { Product } from './useProduct';

/** Asks who buys, and goes on once the product shows as that customer gets it. */
export const useAuthorize =
  ({ refreshAfter }: Product) =>
  (authorizedScene: number, then?: () => void): void => {
    const { shopId } = getStore().getState().Common.userInfo;
    openCustomerAuth({
      scene: { businessTypeCode: '1', authorizedScene, content: JSON.stringify({ shopId }) },
      callback(customerPin) {
        if (then) {
          // Without an answer the goods go to the store's region.
          const address = { type: 'address/getNewAddress', isInitAddress: true, customerPin } as const;
          void refreshAfter(dispatch(address), then);
        }
        Actions.pop();
      },
    });
  };
