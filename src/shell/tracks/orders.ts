/*
 * Makes the reporting functions for orders, from checkout and payment to lists and details. Order
 * clicks go through `orderClick`, which fixes action and label beforehand and leaves page and area
 * to the caller, as the same click can be recorded from several places. The payment events at the
 * end skip the position and give their ids directly.
 */
import { buildSpm, SPM_B, SPM_D } from '../spm';
import { KivMa, spmTrackClick, trackClick } from '../track';
import { type EventData, monitor, pageView } from './events';

/** A click on an order. Who records it tells the page and the area, and may have a label of its own. */
const orderClick =
  (action: keyof typeof SPM_D, standard: string, event: string = action) =>
  (data: EventData, page: string, area: string, label?: string): void =>
    spmTrackClick(buildSpm(page, area, SPM_D[action]), `W_Selvo_${event}`, label || standard, {}, data);

/**
 * The written type leaves out the optional label, so callers can't replace the standard one here
 * as they can with the other order clicks.
 */
export const setOrderConfirmClick: (data: EventData, page: string, area: string) => void = orderClick(
  'orderConfirm',
  '结算页-确认订单-点击埋点',
);
export const setOrderPaymentClick = orderClick('orderPayment', '正式订单详情-支付点击埋点');
export const setOrderCancelClick = orderClick('orderCancel', '正式订单详情-取消点击埋点');
export const setProvisionalOrderSubmitClick = orderClick('provisionalOrderSubmit', '报价单详情-提交订单点击埋点');
export const setProvisionalOrderCancelClick = orderClick('provisionalOrderCancel', '报价单详情-取消点击埋点');
/**
 * Action and event differ here: the position takes the `SPM_D` entry for `jumpToProductDetail`,
 * while `cls` becomes `W_Selvo_orderDetailToProductDetail`.
 */
export const setOrderDetailToProductDetailClick = orderClick(
  'jumpToProductDetail',
  '正式订单详情跳转商品详情-点击埋点',
  'orderDetailToProductDetail',
);

/**
 * The label varies by call, so the monitor click is built anew each time. It must not be empty,
 * since it becomes `clp`, without which a click is refused.
 */
export const setOrderManageLog = (data: EventData, label: string): void => monitor('orderManageLog', label)(data);

export const setOrderCheckoutViewPV = pageView(SPM_B.OrderCheckout, 'OrderCheckoutView', 'OrderCheckoutView');
export const setOrderSettlementPV = pageView(SPM_B.OrderSettlement, 'OrderSettlementView', 'OrderSettlementView');
export const setOrderListPV = pageView(SPM_B.OrderList, 'OrderListView', 'OrderListView');
export const setMsOrderListPV = pageView('b007688', 'RapidDeliveryOrderList', '速送订单列表');
export const setMsOrderDetailsPV = pageView('b007690', 'RapidDeliveryOrdeDetail', '速送订单Dask详情');
export const setMsOrderMsDetailsPV = pageView('b007689', 'RapidDeliveryOrdeDetailMs', '速送订单详情');
export const setProvisionalOrderDetailPV = pageView(
  SPM_B.ProvisionalOrderDetail,
  'ProvisionalOrderDetailView',
  'ProvisionalOrderDetailView',
);
export const setMasterOrderDetailPV = pageView(
  SPM_B.MasterOrderDetail,
  'MasterOrderDetailView',
  'MasterOrderDetailView',
);
export const setHouseOrderDetailPV = pageView(SPM_B.HouseOrderDetail, 'HouseOrderDetailView', '收银-家具订单详情页面');
export const setExtendedWarrantyOrderDetailPV = pageView(
  SPM_B.ExtendeWarrantyOrderDetail,
  'ExtendedWarrantyOrderDetailView',
  'ExtendedWarrantyOrderDetailView',
);

/**
 * Has no position; `cls` alone tells this click from others.
 */
export const setSwipingCardPay = (data?: EventData): void => trackClick('W_Selvo_swipingCardPay', '扫码刷卡支付', data);
export const setSwipingCardRefund = (data?: EventData): void =>
  trackClick('W_Selvo_swipingCardRefund', '扫码刷卡退款', data);
/**
 * The given pin goes before the one in `Global`; an empty one falls back to it. There is no
 * `extra` of its own, but the environment and department fields are still added.
 */
export const setToPay = (pin: string): void =>
  KivMa.recordWithModel('click', { cls: 'W_Selvo_toPay', clp: '唤起支付', pin });
