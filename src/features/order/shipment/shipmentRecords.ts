/** How far an item of an order is on its way out of the store. */
export const orderSkuTypeEnum = {
  notVerified: 1,
  outgoing: 2,
  backstagePickup: 3,
  verified: 4,
  abnormalGoods: 5,
} as const;

/** Goods that a customer fetches from the store. */
export interface PickupItem {
  skuId: string;
  skuName: string;
  /** Behind the order's `imagePrefix`. */
  imgUrl?: string;
  itemCount: number;
  purchaseOu?: string;
  vendorCode?: string;
  orderId: string;
  /** Tells which code it is checked by; see `templates.ts`. */
  templetType: number;
  /** The number of clearance goods. */
  skuTempletCode?: string;
  /** One of `orderSkuTypeEnum`. */
  orderSkuType: number;
  orderStateStr?: string;
  /** Has no code to scan: staff look at it instead. */
  skipScanFlag?: boolean;
}

export interface PickupStock {
  orderId: string;
  orderCreateTime: string;
  /** As it may be shown. */
  userPhone: string;
  orderSubStocks?: readonly PickupItem[] | null;
}

/** What one order number or pick-up code stands for. */
export interface PickupOrder {
  /** The pick-up code. */
  goodsCode?: string;
  imagePrefix?: string | null;
  orderStocks?: readonly PickupStock[] | null;
}

export interface PickupAnswer extends PickupOrder {
  /** The states in which its items are, if it doesn't leave that to them; empty when none is for this store. */
  orderSkuTypeList?: readonly number[] | null;
  isAllTake?: boolean;
  /** Where the goods are, when not here. */
  addressMsg?: string | null;
}

export interface ShippedSku {
  skuId?: string;
  skuName: string;
  image?: string;
  qty?: number | null;
}

/** Goods that have left the store, or are about to. */
export interface ShipmentRecord {
  doNo: string;
  /** None before all have left. */
  outDate?: string | null;
  shipSkuList?: readonly ShippedSku[] | null;
}

export interface RecordSearch {
  tenantId?: string;
  operator?: string;
  pageNo: number;
  pageSize: number;
  doNo?: string;
}

export interface RecordPage {
  records?: readonly ShipmentRecord[] | null;
  pages?: number;
}

type CodeField = 'upcCode' | 'skuId' | 'protoNo' | 'serNo' | 'clearanceCode';

export interface ShippedItem extends Partial<Record<CodeField, string>> {
  skuId: string;
  qty: number;
  shipSkuType: number;
  ouId?: string;
  supplierCode?: string;
}

export interface ShipmentRequest {
  tenantId?: string;
  /** The order's pick-up code. */
  ladingCode?: string;
  doCode: string;
  /** Pin of who hands it out. */
  shipMan?: string;
  shipItemDtos: readonly [ShippedItem];
}
