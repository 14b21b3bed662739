import type { Amount } from '#/shell/utils/amounts';
import type { MasterOrderDetail } from '../../orderRecords';

/** Where main orders are sought: "auth" among those of a customer who agrees, "phone" in the other channel. */
export type BindMethod = 'auth' | 'phone';

/** Goods that a warranty can cover. Each channel names its fields in its own way. */
export interface MainLine {
  skuName?: string;
  /** Relative to the order's `imagePrefix`; a whole address in the other channel. */
  imgUrl?: string;

  skuUuid?: string;
  skuId?: string;
  itemCount?: number;
  realPrice?: Amount;
  vexaPrice?: Amount;

  /** In the other channel an order is its only line. */
  dispatcherOrderSN?: string;
  skuCode?: string;
  productName?: string;
  quantity?: number;
  totalAmount?: Amount;
}

export interface MainOrder extends MainLine {
  orderIdStr?: string;
  orderPayTime?: string;
  customerOrderSubs?: readonly MainLine[] | null;

  payTime?: string;
  /** "B1" or "B4", among others. */
  bizCode?: string;
  imagePrefix?: string;
}

/** Chosen goods, with what has to be known of their order. */
export interface SelectedLine extends MainLine {
  orderNo: string;
  payTime?: string;
  bizCode?: string;
  imagePrefix?: string;
}

/** A picture that proves the purchase. */
export interface ProofImage {
  fileName: string;
  ossUrl: string;
  uri: string;
  /** When it was uploaded. */
  id: number;
}

export type ProofKind = 'invoiceImage' | 'productImage' | 'otherImage';

/** The warranty that is being bound. */
export type BoundWarranty = Partial<MasterOrderDetail>;

export interface MainOrderSearch {
  bindMethod?: BindMethod;
  /** From 2 on the page is added to those that are there. */
  pageNum?: number;
  [field: string]: unknown;
}

export interface MainOrderPage {
  orderList?: readonly MainOrder[] | null;
  totalItem?: number;
  pageNum?: number;
  pageSize?: number;
}

export interface BoundSku {
  mainSkuName?: string;
  mainSkuImgUrl?: string;
  mainSkuPin?: string;
  mainSkuOrderNo?: string;
  mainSkuCode?: string;
  mainSkuSaleQuantity?: number;
  mainSkuSaleAmount?: Amount;
  mainSkuOrderType?: number;
  mainSkuUuid?: string;
  mainSkuPayTime?: string;
}

export interface BindRequest {
  /** The warranty's order. */
  docId?: string;
  mainSku: readonly BoundSku[];
  invoiceImage: readonly string[];
  mainSkuImage: readonly string[];
  otherImage: readonly string[];
}

export interface UnbindRequest {
  docId?: string;
  mainSku: ReadonlyArray<Pick<BoundSku, 'mainSkuOrderNo' | 'mainSkuCode'>>;
}
