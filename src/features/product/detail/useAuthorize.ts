import { openCustomerAuth } from '#/features/customer/openCustomerAuth';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import type { Product } from './useProduct';

/** Asks who buys, and goes on once the product shows as that customer gets it. */
export const useAuthorize =
  ({ isAppleEdu, refresh }: Product) =>
  (authorizedScene: number, then?: () => void): void => {
    const { shopId } = getStore().getState().Common.userInfo;
    openCustomerAuth({
      scene: { businessTypeCode: '1', authorizedScene, content: JSON.stringify({ shopId }) },
      async callback(customerPin) {
        void dispatch({ type: 'ProductCart/getQueryCartNum' });
        Actions.pop();
        if (!then) return;
        // Without an answer the goods go to the store's region.
        if (!isAppleEdu) await dispatch({ type: 'address/getNewAddress', isInitAddress: true, customerPin });
        await refresh(then);
      },
    });
  };
