import type { Composed } from '#/features/cart/merchant/composition';
import type { OrderLine } from '#/features/cart/merchant/merchantRecords';
import type { Amount } from '#/shell/utils/amounts';
import type { OrderSums, PlaceOrderConfig } from './orderRecords';

/** A line of a quotation. */
export interface QuotationLine extends OrderLine {
  imgPrefix?: string;
  imgUrl?: string;
  price?: Amount;
  /** Of one piece, before and after what is taken off; `promotionPrice` is taken off the whole line. */
  originalPrice?: Amount;
  realPrice?: Amount;
  promotionPrice?: Amount;
  /** Agreed for a deposit; `depositSkuExtInfo` is a JSON text with the `originPrice`. */
  depositChangedPrice?: Amount;
  depositSkuExtInfo?: string | null;
  num?: number;
  /** 0: goods, 1: an attachment, 2, 3 and 6: a gift, 5: a service. */
  itemType?: number;
  /** How it reaches the customer. */
  consignmentType?: number;
  /** 2: a display sample. */
  specialPrototype?: number;
  /** Tells a sample from others of its kind. */
  prototypeCode?: string | null;
  /** 1: partly rebuilt for the customer. */
  jgFlag?: number;
  /** 1: comes with its installation. */
  installFlag?: number;
}

/** What rows and details of quotations have in common. */
interface QuotationBase extends Omit<Composed, 'orderType'> {
  /** Tells it from others in every request. */
  orderCode: string;
  /** -1 cancelled, 0 under approval, 1 to be submitted, 2 submitted, 3 refused, 4 becoming an order, 5 failed at it. */
  orderState: number;
  /** 2: of display samples, 10: of clearance goods. */
  orderType?: number;
  userPin: string;
  /** The customer is the store's public one. */
  isCommonPin?: boolean;
  shopId?: string | number | null;
  shopGuideName?: string;
  shopGuidePin?: string;
  price?: Amount;
  receiverName?: string;
  receiverPhone?: string;
  /** 1: the customer completes it on a phone, with what they have saved up. */
  useVirtualAsset?: number;
  /** 2: brought within hours. It is neither submitted nor cancelled here. */
  rapidFlag?: number;
  supportPlaceOrderConfig?: PlaceOrderConfig | null;
  /** The approvals that it waits for; only the first counts. */
  flowInfoList?: ReadonlyArray<{ flowIdStr?: string; flowType?: number; flowKey?: string }> | null;
  /** The approval of a deposit that has none there. */
  depositProcessId?: string | null;
  provisionalOrderPromotionInfoDTOList?: ReadonlyArray<{ processId?: string; promotionType?: number }> | null;
  provisionalOrderRecouponActivityDTOList?: readonly CouponBackOffer[] | null;
}

/** Gives the customer coupons for the next purchase. */
interface CouponBackOffer {
  processId?: string;
  /** 1: counts for some goods alone. */
  couponType?: number;
  activityName?: string;
  /** What the offer has left, and what it gives here. */
  remainingAmount?: Amount;
  discountPrice?: Amount;
  /** JSON text: the goods that it counts for. */
  supportSkuSet?: string | null;
}

/** A quotation in a list. */
export interface QuotationRow extends QuotationBase {
  /** Quantity and amount for the pages that follow; the next two are those that show. */
  num?: number;
  totalProductNum?: number;
  realPrice?: Amount;
  provisionalOrderSkuList?: readonly QuotationLine[] | null;
}

/** An entry of the cart that a quotation was made of. */
export interface QuotationEntry {
  /** 3: a bundle. */
  itemType?: number;
  childProvisionalCartProductList?: readonly QuotationEntry[] | null;
  provisionalOrderSkuDTOList?: readonly QuotationLine[] | null;
}

/** When the goods of a quotation are delivered and installed; all texts are finished. */
export interface QuotationShipment {
  /** 0: small and medium goods, 1: large, 2: large, by the store's own service. */
  shipmentType?: number;
  calendarType?: number;
  calendarDescStr?: string | null;
  shipmentDateStr?: string | null;
  shipmentWeekStr?: string | null;
  shipmentTime?: string | null;
  installDateStr?: string | null;
  installWeekStr?: string | null;
  installTime?: string | null;
  provisionalOrderSkuDTOList?: readonly QuotationLine[] | null;
}

export interface CashGifts {
  totalFirstOrderNewCashGift?: Amount;
  oldExchangeNewCashGift?: Amount;
}

/** Everything about one quotation. */
export interface QuotationDetail extends QuotationBase, OrderSums, CashGifts {
  totalNum?: number;
  /** What the customer pays. */
  realPrice?: Amount;
  oneMoreOrderFlag?: boolean;
  createTime?: string;
  receiverAddress?: string;
  remark?: string;
  provisionalCartProductDTOList?: readonly QuotationEntry[] | null;
  provisionalOrderShipmentInfoDTOList?: readonly QuotationShipment[] | null;
  /** Delivered from the factory. */
  kivFactoryFlag?: boolean;
  kivFactoryInfo?: { pickDate?: string | null; deliveredDate?: string | null } | null;

  totalVariousMatesDiscount?: Amount;
  /** What new customers and those who renew old goods are given; the two amounts may stand here or in a record. */
  totalCashGift?: Amount;
  cashGiftInfo?: CashGifts | null;
  /** "1": the customer's old goods are taken back. */
  recycleFlag?: string;

  /** 0: ordinary, 1: special, -1: none. */
  invoiceType?: number | null;
  /** 0: for a person, 1: for a company. */
  invoiceTitle?: number | string | null;
  /** 0: names the products, 1: their categories. */
  invoiceContent?: number;
  invoicePersonalName?: string;
  invoiceCompanyName?: string;
  invoiceTaxpayerCode?: string;
  /** On an ordinary invoice, and on a special one. */
  taxPhone?: string;
  addedTaxPhone?: string;
  taxEmail?: string;
}
