import { useLayoutEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { handleLocationId } from '#/features/cart/settle/locationId';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { QUOTATIONS } from '#/features/order/list/lists';
import { openOrderList } from '#/features/order/list/orderPages';
import { maySubmitPiece } from '#/features/permissions/maySell';
import { openPage } from '#/features/product/detail/openPage';
import { recordBussinessType } from '#/features/product/list/saleTypes';
import { interruptSale } from '#/features/session/waitingSales';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { SPM_B, SPM_C } from '#/shell/spm';
import { getStore } from '#/shell/store';
import { setOrderConfirmClick, setOrderSettlementPV } from '#/shell/tracks/orders';
import { useAlone } from '#/shell/useAlone';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale, useSaleResumed } from '#/shell/useSale';
import { useSystemBack } from '#/shell/useSystemBack';
import { allDone } from '../model/operate';
import type { PieceDelivery, PieceForSale, ReceiptInvoice } from './pieceRecords';
import { deliveryOf, orderRequestOf, type Piece, tradeRequestOf } from './requests';

const SETTLEMENT = 'OrderSettlement';
const DETAIL = 'prototypeProductDetail';
const state = () => getStore().getState();

/** Whether the piece has somewhere to go. Says so if not. */
function hasAddress(): boolean {
  const isChosen = state().OrderSettlement.settleAddress !== null;
  if (!isChosen) toast(t('selectDeliveryAddressFirst'), 3000);
  return isChosen;
}

/** Settles again with another delivery. The callbacks run before the new settlement shows, and in every case. */
export type SettleAgain = (delivery?: PieceDelivery, callBack?: () => void, finishCallback?: () => void) => void;

/** The sale of one piece, from its settlement to the customer's code. */
export function usePieceSale(piece: PieceForSale) {
  const [isClearance] = useState(() => state().Common.businessType === 'clearance');
  const sale: Piece = { piece, isClearance };
  const { dispatch, getState } = useSale();
  const alone = useAlone();
  /** An order is being made: nobody leaves before its answer. */
  const ordering = useAlone();

  function leave(): boolean {
    if (ordering.isLocked()) return true;
    if (getCurrentRouteName().at(-1) !== SETTLEMENT) return false;
    const { orderCode, isAnswerLost } = getState().OrderSettlement;
    if (Actions.has(DETAIL) && isRoute(DETAIL)) Actions.popTo(DETAIL);
    else Actions.pop();
    // The way back from the list leads to the piece, should there be no order.
    if (isAnswerLost && !orderCode) interruptSale();
    // The piece counts as sold, perhaps by this order.
    if (orderCode || isAnswerLost) openOrderList(QUOTATIONS);
    return true;
  }
  useSystemBack(leave);

  /** Hong Kong: the receipt of a sample goes to the address of its sale. */
  function keepReceipt(addressId: string | undefined): void {
    const { currentCpin: pin } = state().Common;
    if (!isClearance && pin) void dispatch({ type: 'OrderSettlement/saveReceiptByAddress', addressId, pin });
  }

  const initOrderSettlement: SettleAgain = (delivery, callBack, finishCallback) => {
    const { settleAddress } = state().OrderSettlement;
    void dispatch({
      type: 'OrderSettlement/getOrdersettlement',
      params: tradeRequestOf(sale, settleAddress, delivery),
      hasAddress: isClearance && settleAddress !== null,
      callBack,
      finishCallback,
    });
    keepReceipt(settleAddress?.addressId);
  };

  // The question is on its way before the page is drawn for the first time.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useLayoutEffect(() => {
    initOrderSettlement();
    setOrderSettlementPV();
  }, []);

  useSaleResumed(() => {
    const { settlementObj, settleAddress, orderCode } = getState().OrderSettlement;
    // What is ordered is no longer for sale, and what hasn't arrived is on its way.
    if (orderCode || !settlementObj || ordering.isLocked()) return;
    const params = tradeRequestOf(sale, settleAddress, deliveryOf(settlementObj));
    void dispatch({ type: 'OrderSettlement/renewSettlement', params });
  });

  useRouteClosed(() => {
    void dispatch({ type: 'Common/forgetCustomer' });
    dispatch({ type: 'OrderSettlement/clearOrder' });
    dispatch({ type: 'address/setUseAddress', address: {} });
  });

  function changeCallBack(address: CustomerAddress, isNew?: boolean): void {
    if (isNew && isRoute(SETTLEMENT)) Actions.popTo(SETTLEMENT);
    void dispatch({ type: 'OrderSettlement/changeAddress', address, params: tradeRequestOf(sale, address) });
    keepReceipt(address.addressId);
  }

  async function submit(): Promise<void> {
    const { Common, OrderSettlement } = state();
    const { businessType, userInfo, isPublicPin } = Common;
    if (!maySubmitPiece(isClearance)) return undefined;
    await allDone();
    // The customer's code is there already, or the piece can be settled no more.
    if (getCurrentRouteName().at(-1) !== SETTLEMENT) return undefined;
    const { settleAddress, visit } = state().OrderSettlement;
    if (visit !== OrderSettlement.visit || !hasAddress() || !settleAddress) return undefined;
    // The earlier address is back: nobody has ordered for that.
    if (settleAddress !== OrderSettlement.settleAddress) return undefined;
    const click = {
      shopId: userInfo.shopId ?? '',
      locationId: handleLocationId(settleAddress),
      isPublicPin,
      bussinessType: recordBussinessType(businessType),
    };
    setOrderConfirmClick(click, SPM_B.OrderSettlement, SPM_C.OrderSettlement_Confirm);
    return ordering(() => dispatch({ type: 'OrderSettlement/createProvisionalOrder', payload: orderRequestOf(sale) }));
  }

  return {
    isClearance,
    leave,
    chooseAddress(): void {
      const { Common, OrderSettlement } = state();
      // Walk-in customers share an account: theirs is the address that was taken down here, and none of the others.
      if (!Common.isPublicPin) openPage('AddressList', { changeCallBack });
      else openPage('AddCustomerAddress', { changeCallBack, editAddress: OrderSettlement.settleAddress ?? undefined });
    },
    chooseDelivery(): void {
      if (!hasAddress()) return;
      openPage('CQDistribution', { onSubmit: initOrderSettlement, getQueryDeliveryInfo: initOrderSettlement });
    },
    onPressSalesReceipt(): void {
      if (!hasAddress()) return;
      const refresh = (receipt: ReceiptInvoice) => {
        const invoiceInfo = { ...getState().OrderSettlement.invoiceInfo, ...receipt };
        dispatch({ type: 'OrderSettlement/setInvoiceInfo', invoiceInfo });
      };
      openPage('SalesReceipt', { refresh });
    },
    onSubmitOrder: () => void alone(submit),
  };
}
