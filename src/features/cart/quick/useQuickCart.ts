/*
 * Puts together what the screen of the quick cart needs: loading, checkout, choice of address and
 * the way back. The owner is read from the store at each call, so loading and checkout work for
 * the current customer. Before a checkout, goesElsewhere can hold it back, either for a missing
 * price or because only services are chosen and their own page opens. Closing the route lets go of
 * the loaded cart.
 */
import { useEffect } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { useSelect } from '#/shell/store';
import { setProductCartViewPV } from '#/shell/tracks/carts';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { useSystemBack } from '#/shell/useSystemBack';
import type { CartInfo, CartOwner } from '../cartRecords';
import { useCartLoad } from '../page/useCartLoad';
import type { CartScreen } from '../page/useCartScreen';
import { useCartWays } from '../page/useCartWays';
import { QUICK_CART } from './quickCartService';

const TAG = 'ProductCartView';
const CART = 'ProductCartForQuick';

/** Services go to the checkout with goods, and to one of their own without. They need a price first. */
function goesElsewhere({ serviceProductInfos, selectedCount }: Partial<CartInfo>): boolean {
  // Only ticked services count; one without a price does not matter while it is left out.
  const services = (serviceProductInfos ?? []).filter(({ selectedFlag }) => selectedFlag);
  // A price of 0 passes, as only null and undefined count as missing. True holds the checkout
  // back, here with nothing opened but a toast.
  if (services.some(({ price }) => (price ?? null) === null)) {
    toast(t('productWithoutPriceTips'));
    return true;
  }
  // Equal sums mean that no goods are ticked. With services of 2 and 1 pieces and a selectedCount
  // of 3, the services' checkout opens; with a selectedCount of 5, two pieces are goods and the
  // common checkout goes on. Zero pieces also go the common way.
  const pieces = services.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);
  if (pieces === 0 || pieces !== selectedCount) return false;
  openPage('QuickServicesOrderCheckout');
  return true;
}

/**
 * Used for the system's back and the screen's own alike. An open dialog is hidden in either case,
 * but nothing is popped when another route lies on top of the cart.
 */
function onBack(): boolean {
  KivDialog.hide();
  if (getCurrentRouteName().at(-1) !== CART) return false;
  // The time serves as an id that differs from one return to the next. Without that page in the
  // stack, a plain step back is enough.
  if (Actions.has('SmartComfortHome'))
    Actions.popToWithRefresh('SmartComfortHome', { needReloadId: Date.now(), refreshOrderTyeFlag: 1 });
  else Actions.pop();
  return true;
}

/** The quick cart as a whole: whose it is, where it goes, and the ways out. */
export function useQuickCart(addressId?: string): CartScreen {
  const alone = useAlone();
  const { dispatch, getState } = useSale();
  const owner = (): CartOwner => ({ cartType: QUICK_CART, userPin: getState().Common.currentCpin });
  const { status, load, letGo } = useCartLoad(owner, addressId);
  const { clickOrderCheckout, chooseAddress } = useCartWays({
    tag: TAG,
    owner,
    alone,
    load,
    isHeldBack: goesElsewhere,
    // The chosen address is also kept with the quick sale, outside the cart.
    onMoved: (quickSaleAddressVo) =>
      dispatch({ type: 'SmartComfortHome/setSmartQuickPayInfo', smartQuickPayInfo: { quickSaleAddressVo } }),
  });
  // Where the sale fixes the address, chooseAddress is left undefined below.
  const canChangeAddress = useSelect((state) => state.SmartComfortHome.smartQuickPayInfo.isCanChangeAddress);

  useEffect(() => {
    KivLog.i(TAG, '进入购物车');
    setProductCartViewPV();
    KivLog.i(TAG, 'isNormalModuleEntry');
    // The goods go to the customer's own address unless another one is chosen.
    void dispatch({ type: 'address/getNewAddress', isInitAddress: true });
  }, [dispatch]);
  useRouteClosed(() => {
    KivLog.i(TAG, '购物车页注销');
    void letGo();
  });
  useSystemBack(onBack);

  return {
    isCustomerDiscussionPriceOrder: false,
    isNormalModuleEntry: true,
    status,
    owner,
    alone,
    load,
    clickOrderCheckout,
    onBack,
    chooseAddress: canChangeAddress ? chooseAddress : undefined,
    leave: () => void onBack(),
  };
}
