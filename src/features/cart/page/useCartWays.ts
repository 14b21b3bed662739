import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { openPage } from '#/features/product/detail/openPage';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName, isRoute, notePage } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { logOperation } from '#/shell/logOperation';
import type { RootState } from '#/shell/store';
import type { Alone } from '#/shell/useAlone';
import { useSale } from '#/shell/useSale';
import type { CartInfo, CartOwner } from '../cartRecords';
import { keepEqual } from '../model/keepEqual';
import { withNum } from '../model/withNum';
import { handleLocationId } from '../settle/locationId';
import { storeLocation } from './cartRegion';
import { useCartName } from './useCart';

interface Cart {
  /** Under which the log names the page. */
  tag: string;
  owner: () => CartOwner;
  alone: Alone;
  load: () => Promise<void>;
  /** What the log calls the step to the checkout. */
  step?: string;
  /** Whether what is ticked can't go there; says why, or leads elsewhere. */
  isHeldBack: (cart: Partial<CartInfo>) => boolean;
  /** The cart goes to another address. */
  onMoved?: (address: Partial<CustomerAddress>) => void;
}

/** The customer's address book is known to be empty, and staff may add to it. */
function isWithoutAddress({ Common, address: book }: RootState): boolean {
  const isKnown = book.question?.status === 'loaded' && book.question.pin === Common.currentCpin;
  return isKnown && book.addAddressPermission && !book.address.length;
}

/** The ways on from a cart: to the address that it goes to, and to the checkout. */
export function useCartWays({ tag, owner, alone, load, step = '购物车-去结算', isHeldBack, onMoved }: Cart) {
  const { checkout, right } = useSaleKind();
  const cart = useCartName();
  const { dispatch, getState } = useSale();

  const changeAddress = (address: Partial<CustomerAddress>): Promise<void> =>
    alone(async () => {
      const params = { ...owner(), addressId: address.addressId, locationId: handleLocationId(address) };
      const isAccepted = await dispatch({ type: `${cart}/changeAddress` as const, params });
      if (!isAccepted) return;
      dispatch({ type: `${cart}/setCheckAddress` as const, checkAddress: address });
      onMoved?.(address);
    });

  return {
    /** Follows a change that is still under way, as of the last piece or service. */
    clickOrderCheckout(): Promise<void> {
      const isStillOnTop = notePage();
      const { wantedNum } = getState()[cart];
      return alone.afterwards(async () => {
        logOperation(step);
        await KivLoading.during(async () => dispatch({ type: `${cart}/finishChanges` as const }));
        if (!isStillOnTop()) return;
        const { cartInfos, unusableSortProductList: lines, checkAddress, isUnclear } = getState()[cart];
        if (isUnclear) return load();
        // The quantity isn't the wanted one, as after a refusal: staff see to it before they go on.
        if (keepEqual(lines, withNum(lines, wantedNum)) !== lines) return;
        if (!cartInfos.selectedCount) return toast(t('noItemSelected'), 1500);
        if (isHeldBack(cartInfos)) return;
        openPage(checkout, {
          from: right?.from ?? 'productCart',
          /** It comes back with the address that it changed to, or with nothing. */
          callBack: (address?: Partial<CustomerAddress> | null) => void (address ? changeAddress(address) : load()),
          productCartAddress: checkAddress,
          productCartLocation: {
            productCartLocationName: cartInfos.locationName,
            productCartLocationId: cartInfos.locationId,
          },
        });
      });
    },

    /** Walk-in customers share an account: its addresses are those of strangers. */
    chooseAddress(): void {
      const state = getState();
      const { shopInfo, isPublicPin } = state.Common;
      const page = getCurrentRouteName().at(-1) ?? '';
      const changeCallBack = async (address: Partial<CustomerAddress>, isReturning?: boolean): Promise<void> => {
        const isStillOnTop = notePage();
        await changeAddress(address);
        if (!isReturning || !isStillOnTop() || !isRoute(page)) return;
        KivLog.i(tag, cart !== 'DeliveryProductCart' ? 'popTo购物车' : `返回页面：${page}`);
        Actions.popTo(page);
      };
      const { checkAddress } = state[cart];
      const hasList = !isPublicPin && (checkAddress?.addressId || !isWithoutAddress(state));
      KivLog.i(tag, hasList ? '去地址列表页' : '去新增地址页');
      if (hasList) {
        openPage('AddressList', { changeCallBack });
        return;
      }
      // The one that was taken down for this customer is corrected: their account would fill up with others.
      const editAddress = checkAddress?.addressId ? checkAddress : undefined;
      openPage('AddCustomerAddress', {
        changeCallBack,
        title: t('createNew'),
        productCartLocation: storeLocation(shopInfo),
        editAddress,
      });
    },
  };
}
