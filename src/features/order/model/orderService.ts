import { request } from '#/net/request';
import type { ChildOrder, MasterOrderDetail, MasterOrderRow, OrderTag, PrintReceiptInfo } from '../orderRecords';
import type { QuotationDetail, QuotationRow } from '../quotationRecords';

/** Order numbers and codes can be too long for a number. */
const bigNumKeys = [
  ...['orderId', 'orderIdStr', 'rootOrderId', 'mainOrderNo', 'goodsCode', 'skuId', 'skuUuid'],
  ...['orderCode', 'relatedOrderCode', 'outOrderCode', 'externalOrderId'],
];

/** What orders and quotations say in numbers. */
const orderNumbers = [
  ...[
    'orderState',
    'orderType',
    'popOrderType',
    'orderBizType',
    'orderProtoType',
    'superOrderType',
    'isCorporateOrder',
    'rapidFlag',
    'clearOrderFlag',
  ],
  ...[
    'orderCancelState',
    'orderPayType',
    'printAble',
    'invoiceType',
    'invoiceContent',
    'electronContent',
    'followUpResult',
    'transferStatus',
  ],
  ...['itemType', 'skuType', 'giftType', 'templetType', 'specialPrototype', 'projectMachine', 'jgFlag', 'type'],
  ...['itemCount', 'num', 'skuNum', 'relatedSkuNum', 'skuTotalCount', 'totalNum', 'totalProductNum', 'totalPage'],
  ...['access', 'skuAccess', 'consignmentType', 'shipmentType', 'calendarType', 'businessType', 'shipmentOffset'],
  ...[
    'shouldInstall',
    'installFlag',
    'useVirtualAsset',
    'relatedType',
    'flowType',
    'promotionType',
    'couponType',
    'imageType',
  ],
];

/** How answers about orders are read. */
export const orderKeys = { bigNumKeys, numKeys: orderNumbers };

const get =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', ...orderKeys, params });
const post =
  <T, P extends object = object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', ...orderKeys, params });

/** A page of master orders. Fields that are empty, null or left out don't narrow it. */
export interface MasterOrderQuery {
  /** Counted from 1. */
  pageNum: number;
  pageSize: number;
  /** 1: what the user's store sold, 8: all orders of the store. */
  queryScene: number;
  /** One of `OrderListSuperOrderTypeSceneEnum`. */
  superOrderTypeScene: number;
  shopId?: string | number | null;
  searchKeyWord?: string | null;
  /** Also finds the orders of a merchant with this name. */
  venderShopName?: string;
  /** Empty for all. */
  orderStateList: readonly number[];
  /** 1: those of companies. */
  isCorporateOrder?: number | null;
  /** Days, as "YYYY-MM-DD"; both ends count. */
  orderCreateTimeStart?: string | null;
  orderCreateTimeEnd?: string | null;
  orderPayTimeStart?: string | null;
  orderPayTimeEnd?: string | null;
  deliveryDateStart?: string | null;
  deliveryDateEnd?: string | null;
  customerPhone?: string;
  customerAreaCode?: string;
  receipientPhone?: string;
  receipientAreaCode?: string;
  orderTagCodes?: readonly string[];
  /** One of `AlreadySoldNotPickedTaskEnum`. */
  isFollowVisited?: string;
  /** Of deposits for goods that are delivered later: 1 those that have become a sale, 0 the others. */
  transferStatus?: number | null;
  /** The contract or opportunity that they were placed under. */
  externalOrderCode?: string;
}

export interface QuotationQuery {
  shopId?: string | number | null;
  externalOrderCode?: string;
  /** States of quotations. */
  orderState: readonly number[];
  pageDTO: { pageNum: number; pageSize: number };
  /** One of `OrderListSuperOrderTypeSceneEnum`; only deposits are also found by what follows. */
  superOrderTypeScene?: number;
  searchKeyWord?: string | null;
  orderCreateTimeStart?: string | null;
  orderCreateTimeEnd?: string | null;
}

export interface MasterOrderPage {
  orderList?: readonly MasterOrderRow[] | null;
  pageNum?: number;
  totalPage?: number;
}
export interface QuotationPage {
  provisionalOrderList?: readonly QuotationRow[] | null;
  pageNum?: number;
  totalPage?: number;
}

export const getMasterOrderList = get<MasterOrderPage, MasterOrderQuery>('app.ordering.order.queryOrderForPage');
export const getProvisionalOrderList = get<QuotationPage, QuotationQuery>('app.ordering.provisOrder.queryForPage');

/** Names one master order. */
export interface OrderKey {
  orderId: string;
  pin?: string;
}
export interface OrderCancellation {
  userPin: string;
  orderId: string;
  shopId?: string | number | null;
}
export const cancelMasterOrder = post<unknown, OrderCancellation>('app.ordering.order.cancelOrder');
/** Both take the quotation's `orderCode`. */
export const cancelBaoJiaOrder = post<unknown, { orderId: string }>('app.ordering.provisOrder.cancel');
export const deleteBaoJiaOrder = post<unknown, { orderId: string }>('app.ordering.provisOrder.delete');

export interface MasterDetailQuery extends OrderKey {
  shopId?: string | number | null;
  /** One of `OrderDetailQuerySceneEnum`. */
  queryScene?: number;
  distributeInstallQueryFlag?: boolean;
  queryServiceProductsRelation?: number;
}
export const getMasterOrderDetail = get<MasterOrderDetail, MasterDetailQuery>('app.ordering.order.queryOrderDetail');
/** Names a quotation by its code, or by the approval that it waits for and its kind. */
type QuotationKey = { orderCode: string } | { processDTO: { processId: string; processType: number } };
export const getProvisionalOrderDetail = get<QuotationDetail, QuotationKey>('app.ordering.provisionalOrder.getDetail');

/** Asks for the orders that a cancellation takes along. */
export const QUERY_CHILD_ORDER_SCENE_TYPE = 1;
export const queryChildOrderInfo = get<readonly ChildOrder[], { orderId: string; sceneType: number }>(
  'app.ordering.order.queryChildOrderInfo',
);

/** 3: the order has a receipt that may be printed. */
export const isAllowPrint = get<number, OrderKey>('app.order.isAllowPrint');
export const getPrintReceiptInfo = get<PrintReceiptInfo, OrderKey>('app.receipt.receiptInfo');

export const checkDowngradinn = () =>
  request<{ checkDegradation?: boolean }>({ functionId: 'app.ordering.order.checkDegradation', method: 'GET' });
export const getOrderTagList = () =>
  request<{ orderTagList?: readonly OrderTag[] | null }>({
    functionId: 'app.ordering.order.getOrderTagList',
    method: 'GET',
  });

/** Addresses under which photos that aren't public can be seen for a while. */
export const generateViewUrl = post<ReadonlyArray<{ ossUrl: string }>, { objectIds: readonly string[] }>(
  'app.base.oss.generateViewUrl',
);
