/*
 * Takes a press on a product page through to a sale: who may sell it, for which customer, and then
 * cart or checkout. A sale button passes the checks in begin and opens the sku panel; the panel's
 * submit comes back through onSubmitProduct, where selectType tells what the panel was opened for.
 * Several steps wait for the network or the user in between, so those that lead onward afterwards
 * first ask whether the customer and the page are still the same. Quantity and services are kept
 * here and cleared when the customer changes.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { maySell } from '#/features/permissions/maySell';
import { sameCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { logOperation } from '#/shell/logOperation';
import { newestOnly } from '#/shell/newest';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { setProductDetailAddCartClick, setProductDetailToBillingClick } from '#/shell/tracks/products';
import type { Alone } from '#/shell/useAlone';
import { registerAffiliateClick } from '../commission/allianceLinks';
import { shouldGenerateCpsAllianceLink } from '../commission/cpsRules';
import type { ChosenService } from '../sku/chosenService';
import type { KivProductSkuHandle } from '../sku/KivProductSku';
import { hasSelectedLandingMatch } from '../sku/services';
import { cartAdditionOf, checkoutPropsOf } from './cartRequest';
import { deliveryModesOf } from './deliveryModes';
import { openPage } from './openPage';
import { EDUCATION_PAGE, educationKind, isInstallationServiceRequired, isPopUnsupportedProduct } from './saleRules';
import { trackedProduct } from './trackedProduct';
import { useAuthorize } from './useAuthorize';
import type { Product } from './useProduct';

/** What the sku panel is open for. */
const selectTypes = { choose: 0, addToCart: 1, orderSoon: 2 } as const;
type SelectType = (typeof selectTypes)[keyof typeof selectTypes];

/**
 * Gives back nothing, so that callers can refuse and leave in a single return.
 */
function refusePop(): void {
  toast(t('popProductUnsupported'), 2500);
}

/** From the product to the cart or the checkout, by way of the sku panel. */
export function useSelling(product: Product, alone: Alone) {
  const { detail, kind } = product;
  const [selectType, setSelectType] = useState<SelectType>(selectTypes.choose);
  const [isPanelOpen, setPanelOpen] = useState(false);
  const [orderNum, setOrderNum] = useState(1);
  const [serviceProduct, setServiceProduct] = useState<readonly ChosenService[]>([]);
  const productSku = useRef<KivProductSkuHandle>(null);
  const authorize = useAuthorize(product);
  const hidePanel = () => setPanelOpen(false);

  /** Whoever presses something else while the product loads for a new customer gets just that. */
  const [presses] = useState(newestOnly);
  // Dropping the pending press first keeps a customer who is authorized later from reopening the
  // panel with another type.
  const open = (type: SelectType) => {
    presses.drop();
    setSelectType(type);
    setPanelOpen(true);
  };
  // The order counts: a press without the right to sell, or on an unsupported product, is refused
  // before it is tracked. One that still lacks a customer is tracked already, and deposit products
  // are not tracked at all.
  const begin = (type: SelectType, track: () => void) => {
    if (!maySell(kind.right)) return;
    if (isPopUnsupportedProduct(detail)) return refusePop();
    if (!kind.isDeposit) track();
    if (getStore().getState().Common.currentCpin) return open(type);
    const isNewest = presses.begin();
    // The callback can come long after the press. By then isNewest is false if open or another
    // begin has run, and the panel stays as it is.
    authorize(product.terms.current.authorizedScene, () => isNewest() && open(type));
  };

  // Whoever comes next begins without the choices of the one before.
  const customer = useSelect(({ Common }) => (Common.currentCpin ? Common.serving : null));
  // The customer of the last run, null while there is none. From null to 'su' the choices stay,
  // since they were made for whoever was about to be named; from 'su' to null or to 'li' they go.
  const served = useRef(customer);
  const beginAnew = useEffectEvent(() => {
    if (served.current && served.current !== customer) {
      setServiceProduct([]);
      setOrderNum(1);
      productSku.current?.clearSelectState();
    }
    // Set after the comparison, or a change would never be noticed.
    served.current = customer;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each customer
  useEffect(() => beginAnew(), [customer]);

  // An education sale needs its cart loaded before the page opens, so isWanted is asked again
  // after that wait. Without a cart the panel is closed and a dialog explains; the checkout is not
  // opened.
  const checkOut = async (isWanted: () => boolean) => {
    const { regionalAddress, currentCpin } = getStore().getState().Common;
    const props = checkoutPropsOf(regionalAddress);
    if (kind === educationKind) {
      props.from = EDUCATION_PAGE;
      const params = { cartType: educationKind.cartType, userPin: currentCpin };
      const cart = await dispatch({ type: `${kind.cart}/getCartInfo` as const, params });
      if (!isWanted()) return;
      hidePanel();
      if (!cart) {
        KivDialog.showCommonOnlyConfirm({ content: t('educationCartFailed'), onConfirm: KivDialog.hide });
        return;
      }
    }
    hidePanel();
    // The address is the customer's own business.
    if (kind.isDeposit) KivLog.i('DeliveryDedProductDetail', 'popTo发货定金结算页');
    else KivLog.i('ProductDetail', `跳转结算页：${JSON.stringify({ from: props.from })}`);
    openPage(kind.checkout, props);
  };

  // Works on the detail handed in, not on the one of the last drawing. A product without skuId
  // only gets a message, and the panel stays open for another try.
  const sell = async (detail: Product['detail'], services: readonly ChosenService[], isWanted: () => boolean) => {
    const { skuId } = detail;
    if (!skuId) return toast(t('systemBusy'));
    const { Common, [kind.detail]: shown } = getStore().getState();
    // Stays undefined when no delivery mode is selected.
    const deliveryType = deliveryModesOf(detail).find((mode) => mode.isSelected)?.code;
    // Built before the affiliate click is awaited, so the line holds the quantity and customer
    // data of the moment of the submit.
    const params = cartAdditionOf({ detail, num: orderNum, services, deliveryType, kind }, Common);
    if (shouldGenerateCpsAllianceLink(detail, Common.businessType, shown.cpsCommissionInfo)) {
      // What is sold before the click is credited to nobody.
      await KivLoading.during(() => registerAffiliateClick(skuId, dispatch));
      // Registering the click takes time; if customer or page changed meanwhile, nothing is added
      // to the cart.
      if (!isWanted()) return undefined;
    }
    if (selectType === selectTypes.addToCart) {
      await dispatch({ type: `${kind.cart}/addCart` as const, params, callBack: hidePanel });
    } else {
      logOperation('立即开单接口调用');
      await dispatch({
        type: `${kind.cart}/addCartOrder` as const,
        params,
        callBack: () => isWanted() && void checkOut(isWanted),
      });
    }
  };

  return {
    orderNum,
    setOrderNum,
    serviceProduct,
    setServiceProduct,
    productSku,
    isPanelOpen,
    hidePanel,
    choose: () => open(selectTypes.choose),
    addToCart: () => begin(selectTypes.addToCart, () => setProductDetailAddCartClick(trackedProduct(detail.skuId))),
    orderSoon: () =>
      begin(selectTypes.orderSoon, () => {
        setProductDetailToBillingClick(trackedProduct(detail.skuId));
        logOperation('立即开单');
      }),
    // Runs through alone, so a second submit does not start a sale beside the first. The panel
    // closes at once for a mere choice; for a sale it closes once the cart has answered.
    onSubmitProduct: (services: readonly ChosenService[]) =>
      alone(async () => {
        // Both are noted before the first await, as they have to remember the customer and page at
        // the press.
        const isSameCustomer = sameCustomer();
        const isStillOnTop = notePage();
        const isWanted = () => isSameCustomer() && isStillOnTop();
        // What was on show when it was asked for must not be sold in its place.
        if (!(await product.isSettled()) || !isWanted()) return undefined;
        // Read from the store after the wait, because the detail of this drawing may date from
        // before the product settled. The checks from begin are repeated on it for that reason.
        const detail = getStore().getState()[kind.detail].productDetail;
        if (isPopUnsupportedProduct(detail)) return refusePop();
        if (isInstallationServiceRequired(detail) && !hasSelectedLandingMatch(services))
          return toast(t('deliveryAndInstallationServiceTips'));
        setServiceProduct(services);
        if (selectType === selectTypes.choose) hidePanel();
        else await sell(detail, services, isWanted);
        return undefined;
      }),
  };
}

export type Selling = ReturnType<typeof useSelling>;
