/*
 * Returns the function behind the order button of a single piece. It checks permissions first, has
 * a customer authorized if none is served yet, then binds the piece to that customer and opens the
 * settlement, or asks for an address on the way. Each step reads customer and product from the
 * store when it runs, and after each request the sale stops if the page or the customer has
 * changed.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { maySell, maySubmitPiece } from '#/features/permissions/maySell';
import { sameCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { whoAndWhen } from '#/shell/logOperation';
import { dispatch, getStore } from '#/shell/store';
import { setPrototypeProductDetailToBillingClick } from '#/shell/tracks/products';
import type { Alone } from '#/shell/useAlone';
import { trackedProduct } from '../detail/trackedProduct';
import { useAuthorize } from '../detail/useAuthorize';
import type { Product } from '../detail/useProduct';

const DETAIL = 'prototypeProductDetail';
const common = () => getStore().getState().Common;

/** From a single piece to its settlement, by way of the customer who takes it. */
export function usePieceOrder(product: Product, isClearance: boolean, alone: Alone) {
  const authorize = useAuthorize(product);

  // Takes the product as it is in the store at this moment; without a skuId no page opens.
  function settle(): void {
    const { productDetail } = getStore().getState().productDetail;
    const { skuId } = productDetail;
    if (skuId) Actions.push({ routeName: 'OrderSettlement', props: { yjProductDTO: { ...productDetail, skuId } } });
  }

  function toSetAddress(customerPin: string): void {
    KivDialog.hide();
    // Runs once an address has been added: it goes back to the piece first, since sell() gives up
    // on any other route, and then starts sell() from the beginning, binding included.
    const changeCallBack = () => {
      Actions.popTo(DETAIL);
      void alone(sell);
    };
    Actions.push({ routeName: 'AddCustomerAddress', props: { title: t('createNew'), customerPin, changeCallBack } });
  }

  // Staff who may not add addresses just get a toast that refers the customer to the app; the
  // others can go on to enter one.
  function tellNoAddress(pin: string, mayAdd: boolean): void {
    if (!mayAdd) {
      toast(t('cusMaintShipAddressVexaApp'), 2000);
      return;
    }
    KivDialog.showCommon({
      title: t('tips'),
      content: t('noShippingAddress'),
      cancel: t('cancel'),
      confirm: t('goToSettings'),
      onConfirm: () => toSetAddress(pin),
    });
  }

  async function sell(): Promise<void> {
    const { currentCpin: pin, userInfo, isPublicPin, regionalAddress } = common();
    const { sampleCode, inventoryType } = getStore().getState().productDetail.productDetail;
    // Taken before the first request, so that the later checks compare against the customer for
    // whom this sale began.
    const isServed = sameCustomer();
    /** Whoever has left, or serves someone else by now, gets no page any more. */
    const isWanted = () => getCurrentRouteName().at(-1) === DETAIL && isServed();
    if (!pin || !isWanted()) return;
    const bound = await dispatch({
      type: 'OrderSettlement/bindSample',
      payload: {
        tenantId: userInfo.tenantId,
        whId: userInfo.shopId ?? undefined,
        sampleCode,
        pin,
        doNo: '',
        ...(isClearance && { inventoryType }),
      },
    });
    if (!isWanted()) return;
    if (!bound?.success) {
      sayFailure(bound, 'serviceException', 2000);
      // A colleague may have sold it.
      void product.refresh();
      return;
    }
    // The walk-in customer's address is taken down at the settlement.
    if (isPublicPin || (isClearance && regionalAddress.provinceId)) return settle();
    // Reached by samples for a known customer, and by clearance goods when no province is set. One
    // entry in the book is enough to settle.
    const book = await dispatch({ type: 'OrderSettlement/getUserAddressList', payload: { pin } });
    if (!isWanted()) return;
    if (!book?.success) sayFailure(book, 'serviceException', 2000);
    else if (book.data.length) settle();
    else tellNoAddress(pin, book.addAddressPermission);
  }

  // The permission checks come before the log and the tracking, so a refused press leaves no trace
  // in either.
  return function orderSoon(): void {
    if (!maySell() || !maySubmitPiece(isClearance)) return;
    const { businessType, currentCpin } = common();
    AppLog.i('操作事件：样机/出清-立即开单', `操作业务类型：${businessType}${whoAndWhen()}`);
    setPrototypeProductDetailToBillingClick(trackedProduct(product.detail.skuId));
    if (currentCpin) void alone(sell);
    else authorize(product.terms.current.authorizedScene, () => void alone(sell));
  };
}
