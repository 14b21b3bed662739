/*
 * Gathers what can be done with an order: operate runs the offer that was pressed, and backFunc
 * leaves the page. Both depend on whether the order has changed since it was opened, because a
 * list underneath must then load again. Cancelling, paying and sample deliveries all lead back to
 * the refresh passed in. Presses on pay and cancel are recorded with the codes of the page that
 * uses the hook.
 */
import { useRef } from 'react';
import { openPage } from '#/features/product/detail/openPage';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';
import { Global } from '#/shell/Global';
import { SPM_B, SPM_C } from '#/shell/spm';
import { dispatch, getStore } from '#/shell/store';
import type { EventData } from '#/shell/tracks/events';
import { setOrderCancelClick, setOrderPaymentClick } from '#/shell/tracks/orders';
import { useAlone } from '#/shell/useAlone';
import { useBackKey } from '#/shell/useBackKey';
import { useSteady } from '#/shell/useSteady';
import { useSwipeBack } from '#/shell/useSwipeBack';
import { toPrototypeDistribute, toPrototypeDistributeInfo } from '../../deliveries/sampleDelivery';
import { MASTER_ORDERS } from '../../list/lists';
import { refundLines } from '../../list/masterOperations';
import { toRefund } from '../../list/toRefund';
import { useCancel } from '../../list/useCancel';
import type { MasterOrderDetail, MasterOrderRow } from '../../orderRecords';
import { isPrePickToPayOrder, type MasterOffer } from '../../rules/masterOffers';
import { type TrackedPart, trackedPart } from '../floors/DeliveryAndInstallContent';
import type { MasterOrderDetailProps } from './masterOrderProps';

/** Lists that load again when an order has changed. */
const lists = ['OrderList', 'DeliveryDedOrderListView', 'CashierOrderList', 'BilledProduct'];

/** The pages that show a master order: the list that it belongs to, and how their presses are recorded. */
const pages = {
  MasterOrderDetail: { list: 'OrderList', spm: [SPM_B.MasterOrderDetail, SPM_C.MasterOrderDetail_Operate] },
  ExtendeWarrantyOrderDetail: {
    list: 'OrderList',
    spm: [SPM_B.ExtendeWarrantyOrderDetail, SPM_C.ExtendedWarrantyOrderDetail_Operate],
  },
  DeliveryDedMasterOrderDetailView: {
    list: 'DeliveryDedOrderListView',
    spm: [SPM_B.MasterOrderDetail, SPM_C.MasterOrderDetail_Operate],
  },
} as const;

/**
 * Takes the page first and the order later, and returns the three arguments that the tracking
 * functions expect, ready to be spread. The shop is read from the store at the moment of the
 * press.
 */
const clickedOn =
  (page: keyof typeof pages) =>
  ({ orderId, orderType }: MasterOrderDetail) =>
    [{ shopId: getStore().getState().Common.userInfo.shopId ?? '', orderId, orderType }, ...pages[page].spm] as [
      EventData,
      string,
      string,
    ];

/**
 * Joined into one string so that two orders can be compared with !==, which for arrays would
 * compare identity. State 4 with a false flag gives "4,false".
 */
const standOf = (order: Partial<MasterOrderRow>) => [order.orderState, isPrePickToPayOrder(order)].join();

interface Loaded {
  order?: MasterOrderDetail;
  refresh: () => void;
}

/** What staff can do with the order of a detail, and the ways out of it. */
export function useMasterOperations(
  props: MasterOrderDetailProps,
  { order, refresh }: Loaded,
  page: keyof typeof pages = 'MasterOrderDetail',
) {
  const clicked = clickedOn(page);
  const { from, masterOrderInfo } = props;
  const queryScene = props.queryScene;
  const alone = useAlone();
  /** Somebody has tried to cancel the order. What came of it may not have loaded yet. */
  const isInDoubt = useRef(false);
  // The mark is set before the refresh, so leaving while the order still loads already refreshes
  // the list. Nothing clears it while the page lives.
  const cancelling = useCancel(alone, async () => {
    isInDoubt.current = true;
    refresh();
  });

  /** The list below still shows the order as it was. */
  function listToRefresh(): string | undefined {
    // The page directly beneath this one. With none there, the empty string matches no list and
    // nothing is refreshed.
    const below = getCurrentRouteName().at(-2) ?? '';
    // Needs both the loaded order and the row it was opened from; without either, only a
    // cancellation counts as a change.
    const isChanged = order && masterOrderInfo && standOf(order) !== standOf(masterOrderInfo);
    return (isInDoubt.current || isChanged) && lists.includes(below) ? below : undefined;
  }
  function backFunc(): boolean {
    const list = listToRefresh();
    // The current time serves as a needReloadId that differs from the one before, which is what
    // makes a page load again.
    if (list && isRoute(list)) Actions.popToWithRefresh(list, { needReloadId: Date.now() });
    else Actions.pop();
    // Tells the back key that the press has been dealt with, so that the platform doesn't go back
    // a second time.
    return true;
  }
  useBackKey(backFunc);
  // When no list has to be refreshed this yields false without calling backFunc.
  useSwipeBack(() => listToRefresh() !== undefined && backFunc());

  const reload = useSteady(refresh);
  /** Paid or not: where the order was opened from shows what became of it. */
  function afterPayment(): void {
    // Whoever has left the order in the meantime is busy with something else.
    if (!Actions.has(page)) return;
    // The kind of order is set before the jump, so that the list opens on master orders. For other
    // origins backToList is tried first, and the order reloads here only when that returns nothing
    // truthy.
    if (from === 'AIAssistant') {
      dispatch({ type: 'OrderManage/setOrderTye', orderTye: MASTER_ORDERS });
      Actions.jumpTo({ routeName: 'OrderList' });
    } else if (!backToList(from, pages[page].list, 'XSDD')) reload();
  }

  function masterPay(order: MasterOrderDetail): void {
    // Recorded before payment starts, so the press counts whatever becomes of it. A failed payment
    // only reloads the order, while callback may also leave the page.
    setOrderPaymentClick(...clicked(order));
    void dispatch({
      type: 'Pay/commonPay',
      payload: { orderType: 1, orderNum: order.orderId, pin: order.pin },
      callback: afterPayment,
      failedCallBack: reload,
    });
  }

  function toDeliveryAndInstallDetails(part: TrackedPart): void {
    // The tab is chosen in the store before the page opens, since openPage is given only the
    // order.
    dispatch({ type: 'OrderDeliveryAndInstallDetails/setChangeTab', changeTab: part });
    openPage('OrderDeliveryAndInstallDetailsView', { item: order });
  }

  function operate(offer: MasterOffer): void {
    // Until the order has loaded, a press does nothing.
    if (!order) return;
    const { orderId, pin } = order;
    // The Record type demands an entry for every MasterOffer, so a new offer doesn't compile until
    // it is handled here.
    const operations: Record<MasterOffer, () => void> = {
      pay: () => masterPay(order),
      cancel: () => cancelling.askToCancel({ ...order, userPin: pin }),
      modifyOrder: () =>
        openPage('OrderEditShippingInfoView', { queryScene, orderId, pin, fromPage: 'masterOrderDetail' }),
      requestDelivery: () => toPrototypeDistribute(order, { queryScene, refresh: reload }),
      // An order with prototypeDistributeInfo goes to the details of its sample delivery, any
      // other to the delivery tab of the tracking page.
      deliveryInstallation: () =>
        order.prototypeDistributeInfo
          ? toPrototypeDistributeInfo(order, { queryScene, refresh: reload })
          : toDeliveryAndInstallDetails(trackedPart.delivery),
      // The pay type comes from the first payment alone, and is undefined when there is none.
      refund: () =>
        toRefund(
          { orderIdStr: orderId, customerPin: pin, refundPayType: order.paymentList?.[0]?.payWay },
          refundLines(order),
        ),
      printReceipt: () => void dispatch({ type: 'OrderManage/isAllowPrint', payload: { orderId, pin } }),
    };
    operations[offer]();
  }

  return {
    backFunc,
    operate,
    toDeliveryAndInstallDetails,
    place: { isPosDevice: Global.isPosDevice, isStoreOrder: props.isStoreOrder },
    cancelDialog: {
      question: cancelling.question,
      isLoading: cancelling.isLoading,
      onClose: cancelling.onClose,
      onCancelSubmit() {
        // The lock is looked at before submitting, as useCancel works with the same one. While it
        // is held, another press isn't recorded, though it is still passed on to onCancelSubmit.
        if (order && !alone.isLocked()) setOrderCancelClick(...clicked(order));
        void cancelling.onCancelSubmit();
      },
    },
  };
}
