/*
 * Holds together one cart page: which cart it shows, how it moves on to checkout or address, and
 * what happens when it is left. `owner` is a function, so the customer is read from the store
 * whenever a request is built, and loading, checkout and address change all share it. Leaving has
 * two halves. `onBack` resets the session where needed and navigates; the route-closed handler
 * lets go of the cart, ends the message's customer and refreshes what the page below shows.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { CARTTYPEEnum } from '#/features/permissions/permissions';
import { useSaleKind } from '#/features/product/saleKind';
import type { CommonState } from '#/features/session/commonState';
import { forgetCustomer } from '#/features/session/customer';
import { saleTypeOf } from '#/features/session/saleTypes';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { useClosePage } from '#/shell/closePage';
import { productSalesBusinessTypeEnum as sales, salesSceneTypes } from '#/shell/enums';
import { KivLog } from '#/shell/log';
import { setProductCartViewPV } from '#/shell/tracks/carts';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { useSystemBack } from '#/shell/useSystemBack';
import type { CartOwner } from '../cartRecords';
import { serveCustomerOfMessage } from './customerOfMessage';
import { checkSerializedProductMixByTenant } from './serializedMix';
import { useCartLoad } from './useCartLoad';
import { useCartWays } from './useCartWays';

export interface ProductCartProps {
  /** From the parked carts, whose list loads again behind this page. */
  fromHandingOrder?: boolean;
  /** The customer has asked for other prices. */
  isCustomerDiscussionPriceOrder?: boolean;
  /** "ProductCart": a message has opened it, about this customer's prices. */
  pageRoute?: string;
  /**
   * This hook reads it only when `pageRoute` is "ProductCart".
   */
  messageCurrentCpin?: string;
  /** Where the way back leads. */
  fromPage?: string;
  /** The customer is forgotten on the way back. */
  needClearAuth?: boolean;
  /** "ProductDetail": products open no further detail. "appleEduProductList": the cart of the education discount. */
  pageFrom?: string;
}

const TAG = 'ProductCartView';
const CART = 'ProductCart';

/**
 * One of three is enough: opened from the parked carts, a normal business type, or an opportunity
 * or contract scene. A parked cart therefore counts whatever business type the session has.
 */
function isOfNormalModule({ fromHandingOrder }: ProductCartProps, { businessType, salesScene }: CommonState): boolean {
  const businessTypes: readonly string[] = [sales.NORMAL.key, sales.NORMAL_SELL_ON_CREDIT.key];
  const scenes: readonly string[] = [salesSceneTypes.opportunitySales, salesSceneTypes.contractSales];
  return Boolean(fromHandingOrder) || businessTypes.includes(businessType) || scenes.includes(salesScene);
}

/** The cart page as a whole: whose cart it shows, where it goes, and the ways out. */
export function useCartScreen(props: ProductCartProps) {
  const sale = useSale();
  const { dispatch, getState } = sale;
  const isOfMessage = props.pageRoute === CART;
  // Fixed at the first render, because it decides which cart `owner` names: the page must not
  // switch carts while it is open.
  const [isCustomerDiscussionPriceOrder] = useState(() => props.isCustomerDiscussionPriceOrder || isOfMessage);
  // Also a snapshot: when `onBack` sets the business type to '', this value stays as it was.
  const [isNormalModuleEntry] = useState(() => isOfNormalModule(props, getState().Common));
  const alone = useAlone();
  const closePage = useClosePage();
  // Does nothing until a message's customer is served, so the closing handler can call it without
  // a check.
  const endMessage = useRef(() => {});

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, before the cart is asked for
  useLayoutEffect(() => {
    // React runs layout effects before the ordinary effects of the same commit, so a load started
    // in one of those already finds this customer.
    if (isOfMessage && props.messageCurrentCpin)
      endMessage.current = serveCustomerOfMessage(props.messageCurrentCpin, sale);
  }, []);
  const { cartType } = useSaleKind();
  // Negotiated prices come first, then the type of the sale kind, then the business type. `??`
  // passes over null and undefined only, so a cart type of 0 is kept.
  const owner = (): CartOwner => ({
    cartType: isCustomerDiscussionPriceOrder
      ? CARTTYPEEnum.synergy
      : (cartType ?? saleTypeOf(getState().Common.businessType)),
    userPin: getState().Common.currentCpin,
  });
  const { status, load, letGo } = useCartLoad(owner);

  useEffect(() => {
    KivLog.i(TAG, '进入购物车');
    setProductCartViewPV();
    if (isNormalModuleEntry) KivLog.i(TAG, 'isNormalModuleEntry');
  }, [isNormalModuleEntry]);

  useRouteClosed(() => {
    KivLog.i(TAG, '购物车页注销');
    // Called before `endMessage`, so what it reads at once is read while the message's customer is
    // still served. Only the refresh below waits for its promise.
    const changes = letGo();
    endMessage.current();
    // The page below shows the cart as it is now.
    void changes.then(() => {
      const parked = { cartType: isCustomerDiscussionPriceOrder ? CARTTYPEEnum.synergy : CARTTYPEEnum.commonSale };
      if (props.fromHandingOrder) void dispatch({ type: 'handingOrder/getHangingOrderData', payload: parked });
      else void dispatch({ type: 'ProductCart/getQueryCartNum', params: { cartType } });
    });
  });

  const { clickOrderCheckout, chooseAddress } = useCartWays({
    tag: TAG,
    owner,
    alone,
    load,
    // `clickOrderCheckout` asks this last, just before it opens the checkout; true stops it there.
    isHeldBack: ({ skuBasicSpecialMap, autoOutboundSwitch }) =>
      checkSerializedProductMixByTenant(skuBasicSpecialMap, autoOutboundSwitch),
  });

  // False means that another route is on top and nothing was navigated or reset; the dialog has
  // been hidden even then.
  function onBack(): boolean {
    KivDialog.hide();
    if (getCurrentRouteName().at(-1) !== CART) return false;
    const { fromPage = '' } = props;
    // A name that is no route, or that `Actions.has` denies, still leaves the cart, by one page.
    const leaveTo = (name: string) => (isRoute(name) && Actions.has(name) ? Actions.popTo(name) : Actions.pop());
    // Returns before the resets below: on this way the customer is kept even if `needClearAuth` is
    // set.
    if (fromPage === 'SmartComfortHomeContractDetail') {
      leaveTo(fromPage);
      return true;
    }
    const isOfMiniApp = fromPage === 'CommonMiniApp';
    // The resets come before the navigation. From "CommonMiniApp" with `needClearAuth`, the
    // business type becomes '', the customer is forgotten, and then the page pops to the mini app.
    // Other origins only pop one page.
    if (isOfMiniApp) dispatch({ type: 'Common/setBusinessType', businessType: '' });
    if (props.needClearAuth) forgetCustomer(sale);
    if (isOfMiniApp) leaveTo(fromPage);
    else Actions.pop();
    return true;
  }
  useSystemBack(onBack);

  return {
    isCustomerDiscussionPriceOrder,
    isNormalModuleEntry,
    status,
    owner,
    alone,
    load,
    clickOrderCheckout,
    onBack,
    chooseAddress,
    leave: closePage,
  };
}

/**
 * `chooseAddress` is taken out and put back as optional, so what the hook returns fits this type,
 * and so does a screen without that way.
 */
export interface CartScreen extends Omit<ReturnType<typeof useCartScreen>, 'chooseAddress'> {
  /** Absent where the address is settled. */
  chooseAddress?: () => void;
}
