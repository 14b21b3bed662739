import { useEffect } from 'react';
import { toast } from '#/components/dialog/KivToast';
import type { CartOwner } from '#/features/cart/cartRecords';
import { useCartLoad } from '#/features/cart/page/useCartLoad';
import type { CartScreen } from '#/features/cart/page/useCartScreen';
import { useCartWays } from '#/features/cart/page/useCartWays';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { useAlone } from '#/shell/useAlone';
import { useSale } from '#/shell/useSale';
import { deliverySale } from '../deliverySale';

const TAG = 'DeliveryProductCart';

interface Props {
  /** Goes back to what lies below. */
  leave: () => void;
  /** From the parked carts, whose list loads again behind this one. */
  fromHandingOrder?: boolean;
}

/** The cart from which a deposit order is made, and what has to happen when it closes. */
export function useDeliveryCart({ leave, fromHandingOrder }: Props): { screen: CartScreen; close: () => void } {
  const alone = useAlone();
  const { dispatch, getState } = useSale();
  const owner = (): CartOwner => ({
    cartType: deliverySale.cartType,
    userPin: getState().Common.currentCpin,
  });
  const { status, load, letGo } = useCartLoad(owner);
  const ways = useCartWays({
    tag: TAG,
    owner,
    alone,
    load,
    step: '发货定金购物车-下一步',
    isHeldBack({ selectedCount = 0 }) {
      if (selectedCount > 1) toast(t('singleMainProductPerOrder'), 1500);
      return selectedCount > 1;
    },
  });
  useEffect(() => KivLog.i(TAG, '进入购物车'), []);

  return {
    screen: {
      status,
      owner,
      alone,
      load,
      leave,
      ...ways,
      isCustomerDiscussionPriceOrder: false,
      isNormalModuleEntry: true,
      onBack() {
        leave();
        return true;
      },
    },
    close() {
      KivLog.i(TAG, '购物车页注销');
      // What lies below shows the cart as it is now.
      void letGo().then(() => {
        if (fromHandingOrder) void dispatch({ type: 'DeliveryHandingOrder/getHangingOrderData' });
        else void dispatch({ type: 'DeliveryProductCart/getQueryCartNum' });
      });
    },
  };
}
