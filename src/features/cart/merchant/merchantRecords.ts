import type { Amount } from '#/shell/utils/amounts';
import type { CartLine, CartProduct } from '../cartRecords';
import type { Id } from './ids';

/** Who sells a sku, in the fields of all the services that say it. */
export interface Seller {
  /** 1: a merchant's. */
  skuType?: number | string | null;
  shopId?: Id;
  popShopId?: Id;
  venderId?: Id;
  shopName?: string | null;
  venderShopName?: string | null;
  popShopName?: string | null;
  shopLogo?: string | null;
  fields?: { shop_id?: Id; vender_id?: Id } | null;
  /** False for what isn't the store's own. */
  zy?: boolean;
  extInfos?: { vexaParameterMap?: { isPop?: boolean } | null } | null;
}

/** A line of a settlement: that of the cart, or a bare sku. */
export interface SettleLine extends Omit<CartLine, 'product'>, Seller {
  id?: string;
  skuId?: string;
  skuUuid?: string;
  product?: (Partial<CartProduct> & Seller) | null;
}

/** A sku in the plan of a delivery. */
export interface ShipSku {
  skuId?: Id;
  itemNum?: Id;
  skuID?: Id;
  id?: Id;
  skuUuid?: string | null;
  name?: string;
  skuName?: string;
  imgUrl?: string;
  showPrice?: Amount;
  price?: Amount;
  vexaPrice?: Amount;
  num?: number;
  buyCount?: number;
  quantity?: number;
  attribute?: string;
}

/** What goes to the customer, by kind of delivery. */
export interface Deliveries {
  largeAppliancesVO?: { largeAppliancesSkuVOList?: readonly ShipSku[] | null; [field: string]: unknown } | null;
  smallMediumVO?: { smallMediumSkuVOList?: readonly ShipSku[] | null; [field: string]: unknown } | null;
  kivLargeAppliancesVO?: { kivLargeAppliancesSkuVOList?: readonly ShipSku[] | null; [field: string]: unknown } | null;
  largeAppliancesSkuVOList?: readonly ShipSku[] | null;
  smallMediumSkuVOList?: readonly ShipSku[] | null;
  kivLargeAppliancesSkuVOList?: readonly ShipSku[] | null;
  largeAppliancesCalendarDesc?: string | null;
  smallMediumCalendarDesc?: string | null;
  kivLargeAppliancesCalendarDesc?: string | null;
  selectedSettleCalendarVOs?: readonly ChosenDay[] | null;
}

/** A day that was chosen for a delivery. */
export interface ChosenDay {
  pieceType?: number | string;
  calendarType?: number;
  shipmentDate?: string;
  shipmentWeek?: string;
  shipmentTime?: string;
  /** Of a merchant's store. */
  storeId?: Id;
}

/** A merchant's store in a settlement. */
export interface MerchantStore extends Deliveries {
  shopId?: Id;
  storeId?: Id;
  shopName?: string | null;
  shopLogo?: string | null;
  logoUrl?: string | null;
  logo?: string | null;
  venderId?: Id;
}

/** What the groups read of a settlement. */
export interface SettleVO extends Deliveries {
  cartVO?: {
    productInfos?: readonly SettleLine[] | null;
    shopProductInfos?: ReadonlyArray<{ shopId?: Id; productInfos?: readonly SettleLine[] | null }> | null;
  } | null;
  popAppliancesMap?: Readonly<Record<string, MerchantStore>> | null;
  skuInfoMap?: Readonly<Record<string, ShipSku & Seller>> | null;
  /** Some answers carry the settlement in here. */
  settleVO?: SettleVO | null;
}

/** The goods of one seller in a settlement, with their delivery. */
export interface SettleGroup extends Deliveries {
  key: string;
  isPop: boolean;
  shopId: string;
  shopName: string;
  shopLogo: string;
  venderId?: Id;
  storeId?: Id;
  productInfos: readonly SettleLine[];
}

export interface OrderLine extends Seller {
  skuId?: Id;
  skuUuid?: string | null;
  skuName?: string;
  orderId?: Id;
  orderIdStr?: string | null;
}

/** What the groups read of an order, or of its row in a list. */
export interface MerchantOrder {
  customerOrderSubs?: readonly OrderLine[] | null;
  orderSkuList?: readonly OrderLine[] | null;
  merchantGroups?: readonly object[] | null;
  shopGroups?: readonly object[] | null;
  orderState?: number | string | null;
  orderId?: Id;
  orderIdStr?: string | null;
  rootOrderId?: Id;
  popOrderType?: number | string | null;
  relatedOrders?: readonly RelatedOrder[] | null;
  relatedOrderList?: readonly RelatedOrder[] | null;
  relatedCancelOrders?: readonly RelatedOrder[] | null;
  relatedCancelOrderList?: readonly RelatedOrder[] | null;
}

export interface RelatedOrder {
  orderId?: Id;
  orderIdStr?: string | null;
  skuName?: string;
  name?: string;
}
