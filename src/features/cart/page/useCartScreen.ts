import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { KivDialog } from '#/components/common/KivDialog';
import { toast } from '#/components/common/KivToast';
import type { CustomerAddress } from '#/features/customer/address/records';
import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { openPage } from '#/features/product/detail/openPage';
import { getProductCarToDeatilByTenantConfig } from '#/features/product/tenant/detailTenant';
import { forgetCustomer } from '#/features/session/common/customer';
import { getCartType } from '#/features/session/common/saleTypes';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales, salesSceneTypes } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import { logOperation } from '#/shell/logOperation';
import { dispatch, getStore } from '#/shell/store';
import { setProductCartViewPV } from '#/shell/tracks/carts';
import { useAlone } from '#/shell/useAlone';
import { useBackKey } from '#/shell/useBackKey';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSwipeBack } from '#/shell/useSwipeBack';
import type { CartOwner } from '../records';
import { handleLocationId } from '../settle/locationId';
import { regionOfCart, storeLocation } from './cartRegion';
import { serveCustomerOfMessage } from './customerOfMessage';
import { checkSerializedProductMixByTenant } from './serializedMix';
import { useCartLoad } from './useCartLoad';

export interface ProductCartProps {
  /** From the parked carts, whose list loads again behind this page. */
  fromHandingOrder?: boolean;
  /** The customer has asked for other prices. */
  isCustomerDiscussionPriceOrder?: boolean;
  /** "ProductCart": a message has opened it, about this customer's prices. */
  pageRoute?: string;
  messageCurrentCpin?: string;
  /** Where the way back leads. */
  fromPage?: string;
  /** The customer is forgotten on the way back. */
  needClearAuth?: boolean;
  /** "ProductDetail": that page shows its product again. */
  pageFrom?: string;
  productDetailSkuId?: string;
  ProductDetailCallBack?: (skuId: string) => void;
}

const TAG = 'ProductCartView';
const CART = 'ProductCart';
const state = () => getStore().getState();

function isOfNormalModule({ fromHandingOrder }: ProductCartProps): boolean {
  const { businessType, salesScene } = state().Common;
  const businessTypes: readonly string[] = [sales.NORMAL.key, sales.NORMAL_SELL_ON_CREDIT.key];
  const scenes: readonly string[] = [salesSceneTypes.opportunitySales, salesSceneTypes.contractSales];
  return Boolean(fromHandingOrder) || businessTypes.includes(businessType) || scenes.includes(salesScene);
}

/** The cart page as a whole: whose cart it shows, where it goes, and the ways out. */
export function useCartScreen(props: ProductCartProps) {
  const isOfMessage = props.pageRoute === CART;
  const [isCustomerDiscussionPriceOrder] = useState(() => props.isCustomerDiscussionPriceOrder || isOfMessage);
  const [isNormalModuleEntry] = useState(() => isOfNormalModule(props));
  const alone = useAlone();
  const isClosed = useRef(false);
  const goBackToSale = useRef(() => {});

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, before the cart is asked for
  useLayoutEffect(() => {
    if (isOfMessage && props.messageCurrentCpin)
      goBackToSale.current = serveCustomerOfMessage(props.messageCurrentCpin);
  }, []);
  const owner = (): CartOwner => ({
    cartType: isCustomerDiscussionPriceOrder ? CARTTYPEEnum.synergy : getCartType(),
    userPin: state().Common.currentCpin,
  });
  const { status, load, letGo } = useCartLoad(owner);

  useEffect(() => {
    KivLog.i(TAG, '进入购物车');
    setProductCartViewPV();
    if (isNormalModuleEntry) KivLog.i(TAG, 'isNormalModuleEntry');
  }, [isNormalModuleEntry]);

  useRouteClosed(() => {
    KivLog.i(TAG, '购物车页注销');
    isClosed.current = true;
    const { checkAddress, cartInfos } = state().ProductCart;
    const changes = dispatch({ type: 'ProductCart/finishChanges' });
    if (letGo()) {
      const address = regionOfCart(checkAddress, cartInfos);
      if (address) dispatch({ type: 'Common/setRegionalAddress', address, pageBack: true });
      dispatch({ type: 'ProductCart/initProductCart' });
    }
    dispatch({ type: 'address/setUseAddress', address: {} });
    goBackToSale.current();
    // The page below shows the cart as it is now.
    void changes.then(() => {
      const cartType = isCustomerDiscussionPriceOrder ? CARTTYPEEnum.synergy : CARTTYPEEnum.commonSale;
      if (props.fromHandingOrder) void dispatch({ type: 'handingOrder/getHangingOrderData', payload: { cartType } });
      else void dispatch({ type: 'ProductCart/getQueryCartNum' });
    });
  });

  const changeCallBack = (address: Partial<CustomerAddress>, isReturning?: boolean): Promise<void> =>
    alone(async () => {
      const params = { ...owner(), addressId: address.addressId, locationId: handleLocationId(address) };
      const isAccepted = await dispatch({ type: 'ProductCart/changeAddress', params });
      if (isAccepted) dispatch({ type: 'ProductCart/setCheckAddress', checkAddress: address });
      if (!isReturning) return;
      KivLog.i(TAG, 'popTo购物车');
      Actions.popTo(CART);
    });

  const getCartInfo = (address?: Partial<CustomerAddress> | null) => (address ? changeCallBack(address) : load());

  function changePage(toList: boolean, shipmentType?: number): void {
    KivLog.i(TAG, toList ? '去地址列表页' : '去新增地址页');
    const props = { changeCallBack, shipmentType };
    if (toList) openPage('AddressList', props);
    else {
      const productCartLocation = storeLocation(state().Common.shopInfo);
      const { checkAddress } = state().ProductCart;
      // The one that was taken down for this customer is corrected: their account would fill up with others.
      const editAddress = checkAddress?.addressId ? checkAddress : undefined;
      openPage('AddCustomerAddress', { ...props, title: t('createNew'), productCartLocation, editAddress });
    }
  }

  const clickOrderCheckout = (): Promise<void> =>
    alone(async () => {
      logOperation('购物车-去结算');
      await dispatch({ type: 'ProductCart/finishChanges' });
      const { cartInfos, checkAddress, isUnclear } = state().ProductCart;
      if (isUnclear) return load();
      if (!cartInfos.selectedCount) return toast(t('noItemSelected'), 1500);
      if (checkSerializedProductMixByTenant(cartInfos.skuBasicSpecialMap, cartInfos.autoOutboundSwitch)) return;
      openPage('OrderCheckout', {
        from: 'productCart',
        callBack: (address?: Partial<CustomerAddress>) => void getCartInfo(address),
        productCartAddress: checkAddress,
        productCartLocation: {
          productCartLocationName: cartInfos.locationName,
          productCartLocationId: cartInfos.locationId,
        },
      });
    });

  function onBack(): boolean {
    KivDialog.hide();
    if (getCurrentRouteName().at(-1) !== CART) return false;
    const { fromPage = '', pageFrom, productDetailSkuId = '' } = props;
    const leaveTo = (name: string) => (isRoute(name) && Actions.has(name) ? Actions.popTo(name) : Actions.pop());
    if (fromPage === 'SmartComfortHomeContractDetail') {
      leaveTo(fromPage);
      return true;
    }
    const isOfMiniApp = fromPage === 'CommonMiniApp';
    if (isOfMiniApp) dispatch({ type: 'Common/setBusinessType', businessType: '' });
    else if (pageFrom === 'ProductDetail' && getProductCarToDeatilByTenantConfig().enableProductCarToDetail) {
      Actions.pop();
      props.ProductDetailCallBack?.(productDetailSkuId);
      return true;
    }
    if (props.needClearAuth) forgetCustomer();
    if (isOfMiniApp) leaveTo(fromPage);
    else Actions.pop();
    return true;
  }
  useBackKey(onBack);
  useSwipeBack(onBack);

  return {
    isCustomerDiscussionPriceOrder,
    isNormalModuleEntry,
    status,
    owner,
    alone,
    load,
    clickOrderCheckout,
    onBack,
    /** Walk-in customers share an account: its addresses are those of strangers. */
    chooseAddress: () => changePage(!state().Common.isPublicPin),
    /** Closes this page, and no other, whenever that comes. */
    leave() {
      if (!isClosed.current && getCurrentRouteName().at(-1) === CART) Actions.pop();
    },
  };
}

export type CartScreen = ReturnType<typeof useCartScreen>;
