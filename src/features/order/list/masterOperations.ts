/*
 * Carries out what a row of master orders offers, such as paying, cancelling, delivery or a
 * refund. `operateMaster` picks one operation by the name of the offer, and the operation turns
 * the order into parameters for a page or a dispatched action. The list hands in how to ask before
 * cancelling and how to refresh. Whether the order belongs to the list of the store is read from
 * the state and the current route at the moment of the tap.
 */
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { getCurrentRouteInfo, notePage } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { Global } from '#/shell/Global';
import { SPM_B, SPM_C } from '#/shell/spm';
import { dispatch, getStore } from '#/shell/store';
import { setOrderCancelClick, setOrderPaymentClick } from '#/shell/tracks/orders';
import { toPrototypeDistribute, toPrototypeDistributeInfo } from '../deliveries/sampleDelivery';
import { masterOrderStateEnum } from '../enums';
import type { MasterOrderRow } from '../orderRecords';
import { isSample, isServiceOrder, isWarrantyOrder, type MasterOffer } from '../rules/masterOffers';
import { orderManage, STORE_ORDERS } from './lists';
import { logOrderList } from './logOrderList';
import { returnToList } from './orderPages';
import { type RefundLine, toRefund } from './toRefund';

const queryScene = OrderDetailQuerySceneEnum.COMMON;

/**
 * The string goes first because a JavaScript number above 2^53 can't keep every digit of an id. An
 * empty or missing string falls back to the number, so '' with 123 gives '123'.
 */
export const numberOf = ({ orderIdStr, orderId }: Pick<MasterOrderRow, 'orderIdStr' | 'orderId'>): string =>
  orderIdStr || String(orderId);

/** Other lists, as of a contract's orders, may lie above this one. */
const isStoreOrder = () => orderManage().orderTye === STORE_ORDERS && getCurrentRouteInfo()?.routeName === 'OrderList';

/**
 * What the tracking of payment and of cancelling have in common, in the order of their parameters.
 * `as const` keeps it a tuple, so the types still fit place by place when it is spread.
 */
const clicked = (order: MasterOrderRow) =>
  [
    {
      shopId: getStore().getState().Common.userInfo.shopId ?? '',
      orderId: order.orderIdStr ?? '',
      orderType: order.orderType,
    },
    SPM_B.OrderList,
    SPM_C.OrderList_MasterOperate,
  ] as const;

export function toMasterOrderDetail(order: MasterOrderRow): void {
  // Service orders leave early because their page takes the number as `orderId`, where the pages
  // below take `masterOrderId` and the whole row.
  if (isServiceOrder(order)) {
    openPage('ServiceOrderDetail', { orderId: numberOf(order), isStoreOrder: isStoreOrder() });
    return;
  }
  openPage(isWarrantyOrder(order) ? 'ExtendeWarrantyOrderDetail' : 'MasterOrderDetail', {
    masterOrderId: numberOf(order),
    userPin: order.userPin,
    masterOrderInfo: order,
    queryScene,
    isStoreOrder: isStoreOrder(),
  });
}

function toEditShippingAddress(order: MasterOrderRow): void {
  // On the list of the store a tap ends here, without a page, a log entry or a message.
  if (isStoreOrder()) return;
  logOrderList('修改订单');
  openPage('OrderEditShippingInfoView', {
    queryScene,
    orderId: numberOf(order),
    pin: order.userPin,
    fromPage: 'orderList',
  });
}

const toDeliveryAndInstall = (item: MasterOrderRow): void => openPage('OrderDeliveryAndInstallDetailsView', { item });

/** Has a display sample brought that waits in the store. Only the detail tells whether somebody has asked before. */
function toDistributeApply(order: MasterOrderRow, refresh: () => void): void {
  // Has to be taken before the request goes out, so that the answer can tell whether the user has
  // moved on meanwhile.
  const isStillOnTop = notePage();
  void dispatch({
    type: 'OrderManage/getMasterOrderDetail',
    params: {
      orderId: numberOf(order),
      pin: order.userPin,
      distributeInstallQueryFlag: true,
      queryServiceProductsRelation: 1,
      queryScene,
    },
    callBack({ data }) {
      // An answer that comes too late is dropped; otherwise it would open a page over whatever the
      // user is doing now.
      if (!data || !isStillOnTop()) return;
      const opened = { queryScene, refresh };
      // The order of these checks matters. A request that exists is shown even while the order
      // still waits for pickup. In other states the delivery page gets the row of the list, not
      // the detail just loaded.
      if (data.prototypeDistributeInfo) toPrototypeDistributeInfo(data, opened);
      else if (data.orderState === masterOrderStateEnum.PENDING_PICKUP) toPrototypeDistribute(data, opened);
      else toDeliveryAndInstall(order);
    },
  });
}

function masterPay(order: MasterOrderRow, refresh: () => void): void {
  // Counted before the kinds part, so that service orders are included.
  setOrderPaymentClick(...clicked(order), t('formalOrderListPaymentClickTracking'));
  if (isServiceOrder(order)) {
    void dispatch({
      type: 'SmartComfortServiceOrder/toServiceGoodsOrderPay',
      params: { orderNum: numberOf(order) },
      paymentList: order.paymentList,
      serviceGoodsAmount: order.realPayFee,
      isBankTransferView: true,
      customerPin: order.userPin,
    });
    return;
  }
  void dispatch({
    type: 'Pay/commonPay',
    payload: { orderType: 1, orderNum: numberOf(order), pin: order.userPin },
    callback() {
      // Going back already tells the list to reload. On a POS device the refresh of the caller
      // runs as well.
      returnToList();
      if (Global.isPosDevice) refresh();
    },
  });
}

/** The services of an order as their refund names them. */
export const refundLines = ({ customerOrderSubs }: Pick<MasterOrderRow, 'customerOrderSubs'>): RefundLine[] =>
  (customerOrderSubs ?? []).map(({ skuId, skuUuid, skuName, vexaPrice, itemCount, imgUrl }) => ({
    skuId,
    skuUuid,
    skuName,
    price: vexaPrice,
    number: itemCount,
    url: imgUrl,
  }));

function refund(order: MasterOrderRow): void {
  // Only the way of the first payment is passed on. Without payments it is undefined.
  const refundPayType = order.paymentList?.[0]?.payWay;
  toRefund({ orderIdStr: numberOf(order), customerPin: order.userPin, refundPayType }, refundLines(order));
}

interface ListTools {
  /** Asks whether the order is to be cancelled. */
  askToCancel: (order: MasterOrderRow) => void;
  refresh: () => void;
}

export function operateMaster(offer: MasterOffer, order: MasterOrderRow, { askToCancel, refresh }: ListTools): void {
  // The type demands an entry for each `MasterOffer`, so a new offer without an operation doesn't
  // compile. The entries are functions, so building the table starts nothing.
  const operations: Record<MasterOffer, () => void> = {
    pay: () => masterPay(order, refresh),
    cancel() {
      // Counts the tap, even if the user then answers that the order is to stay.
      setOrderCancelClick(...clicked(order), t('formalOrderListCancelClickTracking'));
      askToCancel(order);
    },
    modifyOrder: () => toEditShippingAddress(order),
    requestDelivery: () => toDistributeApply(order, refresh),
    deliveryInstallation: () => (isSample(order) ? toDistributeApply(order, refresh) : toDeliveryAndInstall(order)),
    refund: () => refund(order),
    printReceipt: () =>
      void dispatch({ type: 'OrderManage/isAllowPrint', payload: { orderId: numberOf(order), pin: order.userPin } }),
  };
  operations[offer]();
}
