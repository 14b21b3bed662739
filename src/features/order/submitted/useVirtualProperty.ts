import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type Composed, type Composition, shouldDisableVirtualAsset } from '#/features/cart/merchant/composition';
import { orderTypeEnum, specialProcessType } from '#/features/cart/settle/orderTypes';
import type { SubmittedOrder } from '#/features/checkout/settlementRecords';
import { getProvisionalOrderQrCodeBusinessTypeCode } from '#/features/customer/auth/codeTypes';
import { Actions, getCurrentRouteInfo, getCurrentRouteName, isRoute, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useReturn } from '#/shell/useReturn';
import { useIsClosed } from '#/shell/useRouteClosed';
import type { Amount } from '#/shell/utils/amounts';
import { MASTER_ORDERS } from '../list/lists';
import { orderPageBelow, returnToList } from '../list/orderPages';
import { goMasterOrderList, handlePopOrderSubmitResult } from './popOrderResult';

export interface OrderVirtualProps {
  /** Pin of the customer, where the quotation comes from a list or a detail. */
  orderCpin?: string;
  orderCode: string;
  /** Of a display sample. */
  ordersampleCode?: string | null;
  totalNum?: number | string;
  totalPrice?: Amount;
  settleOrderComposition?: Composition;
  /** 4: an education sale. */
  settleType?: number | string;
  settleCpin?: string;
  /** The order is a deposit for goods that are delivered later. */
  isDeposit?: boolean;
}

/** 1: the customer pays with what they have saved up. */
export type VirtualAnswer = 0 | 1;

/** An order that is there already; what came after it may have failed. */
interface Made {
  order: SubmittedOrder;
  answer: VirtualAnswer;
}

/** Submits a quotation with the customer's answer, and goes on with the order that it becomes. */
export function useVirtualProperty(props: OrderVirtualProps) {
  const { orderCpin, orderCode, settleOrderComposition } = props;
  const run = useAlone();
  const [made, setMade] = useState<Made>();
  const [hasFailed, setHasFailed] = useState(false);
  const isClosed = useIsClosed();
  /** The way to the list, while another page lies above this one. */
  const onReturn = useRef<() => void>(undefined);
  useReturn(() => {
    onReturn.current?.();
    onReturn.current = undefined;
  });
  const [skipVirtualAsset] = useState(() => {
    // The checkout's last settlement has nothing to do with a quotation out of a list.
    const settlement = orderCpin ? null : getStore().getState().orderCheck.orderCheck;
    return (
      shouldDisableVirtualAsset(settleOrderComposition) || shouldDisableVirtualAsset(settlement as Composed | null)
    );
  });

  const customerPin = () => orderCpin || props.settleCpin || getStore().getState().Common.currentCpin || '';

  /** Without `tab` the list shows the one that it had. */
  function payBackMasterList(tab?: number): void {
    // Whoever has left is busy with something else.
    if (isClosed.current) return;
    const opener = getCurrentRouteName().at(-2) ?? '';
    if (orderCpin && orderPageBelow()) returnToList(tab);
    // The list of sales doesn't have it.
    else if (props.isDeposit && isRoute(opener)) Actions.popToWithRefresh(opener, { needReloadId: Date.now() });
    else goMasterOrderList(dispatch);
  }

  async function showFillInCode(order: SubmittedOrder): Promise<void> {
    const content = JSON.stringify({
      ssChannel: 1,
      ssType: Number(props.settleType) === orderTypeEnum.AppleEducation ? 5 : 1,
      customerPin: customerPin(),
      shopId: String(getStore().getState().Common.userInfo.shopId ?? ''),
      tempBillCode: orderCode || order.orderCode,
      corvaneStoreId: '',
      sampleCode: props.ordersampleCode || null,
    });
    const isShown = dispatch({
      type: 'CustomersFilInOrders/createProvisionalMiniQrcode',
      payload: { businessTypeCode: getProvisionalOrderQrCodeBusinessTypeCode(), content },
    });
    dispatch({ type: 'CustomersFilInOrders/setTotalNum', totalNum: props.totalNum ?? '' });
    dispatch({ type: 'CustomersFilInOrders/setTotalPrice', totalPrice: props.totalPrice ?? '' });
    await isShown;
  }

  async function callBackSubmit({ order, answer }: Made): Promise<void> {
    const orderComposition = order.orderComposition || settleOrderComposition;
    const result = { ...order, orderComposition, settleOrderComposition };
    if (skipVirtualAsset || shouldDisableVirtualAsset(orderComposition) || shouldDisableVirtualAsset(result)) {
      if (!(await handlePopOrderSubmitResult(result, { dispatch }))) goMasterOrderList(dispatch);
    } else if (answer === 1) await showFillInCode(order);
    else if (order.prePickGoods) Actions.push({ routeName: 'PrePickTipView' });
    else if (order.specialProcessTypes?.map(Number).includes(specialProcessType.govSubsidy))
      Actions.push({ routeName: 'GovSubsidyTipView' });
    else {
      const { mainOrderId: orderNum, zeroPriceFlag } = order;
      await dispatch({
        type: 'Pay/commonPay',
        payload: { orderType: 1, orderNum, pin: customerPin(), zeroPriceFlag },
        callback: () => payBackMasterList(),
        failedCallBack() {},
      });
    }
  }

  async function submit(answer: VirtualAnswer): Promise<void> {
    let order: SubmittedOrder | undefined;
    let isInList = false;
    setHasFailed(false);
    const isStillOnTop = notePage();
    await dispatch({
      type: 'orderCheck/submitProvisionalOrder',
      params: { orderCode, useVirtualAsset: answer },
      callBack(_, submitted) {
        order = submitted;
      },
      failedCallBack(isSubmitted) {
        const goToList = () => payBackMasterList(MASTER_ORDERS);
        isInList = isSubmitted;
        if (!isSubmitted) return;
        if (isStillOnTop()) goToList();
        else onReturn.current = goToList;
      },
    });
    if (!order) {
      setHasFailed(!isInList);
      return;
    }
    setMade({ order, answer });
    // Below another page, this one offers what comes next. Whoever has left finds the order in the list.
    if (isStillOnTop()) await callBackSubmit({ order, answer });
    else if (isClosed.current && getCurrentRouteInfo()?.routeName === orderPageBelow()) returnToList();
  }

  const onPress = (answer: VirtualAnswer) => run(() => (made ? callBackSubmit(made) : submit(answer)));

  const begin = useEffectEvent(() => {
    if (skipVirtualAsset) void onPress(0);
  });
  useEffect(() => begin(), []);

  return { skipVirtualAsset, hasFailed, made, onPress };
}
