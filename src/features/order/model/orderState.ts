import type { MasterOrderDetail, MasterOrderRow, OrderTag, PrintReceiptInfo } from '../orderRecords';
import type { PhotoBinding } from '../photos/photoRecords';
import type { QuotationDetail, QuotationLine, QuotationRow, QuotationShipment } from '../quotationRecords';
import { masterOrderStatus } from '../rules/masterOrderStatus';
import type { DeliveryInfo } from './orderDeliveryService';
import type { OrderCancellation } from './orderService';

/** A quotation of the list, with its place in it. */
interface ChosenQuotation {
  item?: QuotationRow;
  index?: number;
}

type ListName = 'master' | 'store' | 'provisional';

/** What only the newest question about it may change. */
export interface Questions {
  /** A page that is on its way, whichever list it is for. */
  page: { list: ListName };
  masterOrderDetail: object;
  extendeWarrantyOrderDetail: object;
  provisionalOrderDetail: object;
  deliveryInfo: object;
}

/** The orders of a kind of sale: their lists, and those that are open. */
export interface OrdersState {
  /** The list on show: 1 quotations, 2 master orders, 3 all orders of the store. */
  orderTye: number;
  /** The states on show: a `statusFlag`, or a quotation's state. Null for all. */
  orderDefaultStatus: string | number | null;
  /** One of `ListLoadingStateEnum`, for all lists. */
  orderListLoadingState: number;
  masterOrderList: readonly MasterOrderRow[];
  /** The last page that is there, and how many there are. */
  masPage: number;
  masTotalPage: number;
  provisionalOrderList: readonly QuotationRow[];
  proPage: number;
  proTotalPage: number;
  /** The detail of a quotation has changed it: its list loads again. */
  needRefreshBaoJiaList: boolean;

  /** The orders that are open; empty while none is. */
  masterOrderDetail: Partial<MasterOrderDetail>;
  provisionalOrderDetail: Partial<QuotationDetail>;
  proShipmentInfoDTOList: readonly QuotationShipment[];
  proProductArr: readonly QuotationLine[];

  asked: Partial<Questions>;
}

/** The models that hold such orders. */
export type OrderModel = 'OrderManage' | 'DeliveryDedOrderManage' | 'BilledProduct';

export interface OrderManageState extends OrdersState {
  masterOrderStatus: typeof masterOrderStatus;
  storeOrderList: readonly MasterOrderRow[];
  storePage: number;
  storeTotalPage: number;

  /** What the user is about to cancel or delete. */
  cancelOrderObj: Partial<OrderCancellation>;
  cancelOrderObj_BaoJia: ChosenQuotation;
  deleteOrderObj: ChosenQuotation;

  extendeWarrantyOrderDetail: Partial<MasterOrderDetail>;
  /** The chosen goods among those that services are offered for, counted from 1. */
  checkedTabIndex: number;
  checkedMainSku: string | null;

  printReceiptInfo: PrintReceiptInfo | null;
  deliveryInfo: DeliveryInfo;
  orderTagList: readonly OrderTag[];

  /** Photos on their way to an order. */
  bindParams: PhotoBinding;
  commonImagesInfo: PhotoBinding;
  activationImagesInfo: readonly PhotoBinding[];
}

export const noOrders: OrdersState = {
  orderTye: 1,
  orderDefaultStatus: null,
  orderListLoadingState: -1,
  masterOrderList: [],
  masPage: 1,
  masTotalPage: 0,
  provisionalOrderList: [],
  proPage: 1,
  proTotalPage: 0,
  needRefreshBaoJiaList: false,
  masterOrderDetail: {},
  provisionalOrderDetail: {},
  proShipmentInfoDTOList: [],
  proProductArr: [],
  asked: {},
};

export const initialState: OrderManageState = {
  ...noOrders,
  masterOrderStatus,
  storeOrderList: [],
  storePage: 1,
  storeTotalPage: 0,
  cancelOrderObj: {},
  cancelOrderObj_BaoJia: {},
  deleteOrderObj: {},
  extendeWarrantyOrderDetail: {},
  checkedTabIndex: 1,
  checkedMainSku: null,
  printReceiptInfo: null,
  deliveryInfo: {},
  orderTagList: [],
  bindParams: {},
  commonImagesInfo: {},
  activationImagesInfo: [],
};
