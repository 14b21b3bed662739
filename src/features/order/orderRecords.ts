import type { MerchantOrder, OrderLine } from '#/features/cart/merchant/merchantRecords';
import type { Amount } from '#/shell/utils/amounts';
import type { ActivationPhoto, ImageSlot } from './photos/photoRecords';

/** A switch that the gateway sets for one order. */
export interface PlaceOrderConfig {
  items?: ReadonlyArray<{ itemCode?: string; itemValue?: string | null }> | null;
}

/** A line of a master order. */
export interface MasterOrderLine extends OrderLine {
  imgUrl?: string | null;
  /** Price of one; `realPrice` is what the customer pays for it. */
  vexaPrice?: Amount;
  realPrice?: Amount;
  itemCount?: number;
  /** How it reaches the customer: 1 picked up, 2 delivered, 3 from the factory, 4 by the store. */
  skuAccess?: number;
  thirdCategoryId?: string | number;
  /** 1 and 2: a gift, 3: an attachment. */
  giftType?: number;
  /** 1: a display sample. */
  templetType?: number;
  /** 1: a machine for projects. */
  projectMachine?: number;
  /** 1: partly rebuilt for the customer. */
  jgFlag?: number;
  /** 1: comes with its installation. */
  shouldInstall?: number;
  /** With an entry `preOccupy`, whatever its value, the goods are held for the customer. */
  tagMap?: Readonly<Record<string, unknown>> | null;
  /** Set for goods that are checked on delivery. */
  wlttpzsp?: string | null;
  /** Serial numbers that are known already: of the goods, and on their packaging. */
  sns?: readonly string[] | null;
  externalSns?: readonly string[] | null;
  /** The line takes such numbers. */
  serialNumberInput?: boolean;
  externalSnFlag?: boolean;
  skuSerialNoInfos?: ReadonlyArray<{ imei1?: string; imei2?: string; upcCode?: string }> | null;
  /** Places for photos of these goods. */
  skuImgInfo?: readonly ImageSlot[] | null;
  /** What a warranty protects. */
  serviceMainSkuRelationInfo?: { mainSkuId?: string; mainSkuName?: string; mainOrderNo?: string } | null;
}

/** What rows and details of master orders have in common. */
interface MasterOrder extends Omit<MerchantOrder, 'customerOrderSubs' | 'orderState'> {
  orderId: string;
  orderIdStr?: string;
  /** That of the first of the orders that were made together; "0" or none when it is alone. */
  rootOrderId?: string | null;
  /** One of `masterOrderStateEnum`, or 8: shipped. */
  orderState: number;
  orderType?: number;
  /** 0 together with `bizCode` "B3": a service. */
  orderBizType?: number;
  bizCode?: string;
  shopId?: string | number | null;
  userName?: string;
  userPhone?: string;
  /** What is to be paid, or was. */
  realPayFee?: Amount;
  /** `payWay`: how a service was paid. */
  paymentList?: ReadonlyArray<{ payWay?: string }> | null;
  orderCreateTime?: string;
  /** Pin of the staff member who made it; only they can cancel a warranty. */
  shopPin?: string;
  imagePrefix?: string;
  customerOrderSubs?: readonly MasterOrderLine[] | null;
  /** Of a deposit for goods that are delivered later. 1: it has become a sale. */
  transferStatus?: number;
  /** Cancelling it cancels others. */
  relatedCancelFlag?: boolean;

  /** What the order offers now. */
  payable?: boolean;
  /** By way of third parties. */
  thirdPayable?: boolean;
  orderCancelFlag?: boolean;
  distributeInstallBtnShowFlag?: boolean;
  modifyDeliveryBtnShowFlag?: boolean;
  /** Payment may have to wait, for example until the goods are picked. */
  thirdPartyPayLimit?: { payable?: boolean; unPayableReason?: string | null } | null;
}

/** A master order in a list. */
export interface MasterOrderRow extends MasterOrder {
  userPin: string;
  /** The gateway's own text for the state of a service. */
  orderStateStr?: string;
  /** 1: of display samples. */
  orderProtoType?: number;
  /** Of clearance goods. */
  clearOrderFlag?: boolean | number;
  skuTotalCount?: number;
  supportPlaceOrderConfig?: PlaceOrderConfig | null;
}

/** A place for photos of an order. */
export interface ImageUploadInfo {
  /** One of `imageTypeEnum`. */
  type: number;
  imageUploadBtnShowFlag?: boolean;
  imageList?: ReadonlyArray<{ imageUrl?: string | null }> | null;
}

/** An order that is bound to this one. */
export interface RelatedOrderInfo {
  /** 0 and 3: a warranty. */
  relatedType?: number;
  relatedOrderCode?: string;
  outOrderCode?: string;
  relatedSkuId?: string;
  relatedSkuName?: string;
  relatedSkuNum?: number;
  skuNum?: number;
  relatedSkuImgUrl?: string;
  /** As JSON text or a record. `type` 1: held outside this system. */
  extInfo?: string | { type?: number; bindTime?: string } | null;
}

/** A service that can be added to goods of an order. */
export interface ServiceProduct {
  skuId?: string;
  categoryCode?: string;
  displayName?: string;
  minPrice?: Amount;
  categoryDesc?: string;
  discountDesc?: string;
}

/** Goods of an order with the services on offer for them. */
export interface ServiceOffers {
  orderSubDTO: { skuId: string; skuName?: string; imgUrl?: string; realPrice?: Amount };
  serviceProductDetailSpuDTOList?: readonly ServiceProduct[] | null;
}

/** When goods will come. */
export interface DeliveryPromise {
  /** 2: large goods that the store delivers, 3: from the factory. */
  businessType?: number;
  /** The day is still to be agreed. */
  cxSupportReserveDelivery?: boolean;
  installDate?: string | null;
  shipmentDate?: string | null;
  shipmentTime?: string | null;
  /** So many days after the day of the answer. */
  shipmentOffset?: number;
  arriveDate?: string | null;
  /** `shipmentDate` holds the finished text. */
  defaultFlag?: boolean;
}

interface OrderInvoice {
  /** A person's or a company's name. */
  electronTitleName?: string;
  /** Only companies have one. */
  electronTaxpayerCode?: string | null;
  electronPhone?: string;
  electronEmail?: string;
}

/** From the price of the goods to the sum that is paid. */
export interface OrderSums {
  /** What the goods cost before anything is taken off. */
  totalPrice?: Amount;
  totalFreight?: Amount;
  totalOrderCoupon?: Amount;
  totalPromotionPrice?: Amount;
  totalStoreExclusiveDiscount?: Amount;
  /** Paid ahead. */
  totalDailyDepositPrice?: Amount;
}

/** The delivery of a display sample that somebody has asked for. */
export interface ArrangedDelivery {
  deliveryDate?: string;
  deliveryTime?: string | null;
  shippingAddress?: string;
  customerName?: string;
  customerPhone?: string;
}

/** Everything about one master order. */
export interface MasterOrderDetail extends MasterOrder, OrderSums {
  /** The customer's. */
  pin: string;
  customerPhoneEncrypt?: string;
  shopName?: string;
  shopGuideName?: string;
  orderPayTime?: string | null;
  /** The same, of a warranty. */
  payTime?: string | null;
  /** When it was completed. */
  orderEndTime?: string | null;
  /** How it was paid: a code with a text of its own. */
  orderPayType?: number | null;
  remark?: string;
  /** Where the goods go. */
  provinceId?: string | number;
  provinceName?: string;
  cityId?: string | number;
  cityName?: string;
  countyId?: string | number;
  countyName?: string;
  townId?: string | number | null;
  /** Without the region. */
  address?: string;
  /** How they get there: 0 and 1 picked up, 2 by courier, 3 from the factory, 4 by the store. */
  access?: number;
  receiverName?: string;
  receiverPhone?: string;
  receiverAddress?: string;

  variousMatesDiscount?: Amount;

  /** 1: a special invoice. None: the customer wants none. */
  invoiceType?: number | null;
  orderInvoice?: OrderInvoice | null;
  /** 0: the invoice names the products, 1: their categories. */
  electronContent?: number | null;

  superOrderType?: number;
  /** 1: for a company. */
  isCorporateOrder?: number;
  corporateTransferFlag?: boolean;
  /** 1: its cancellation is under way. */
  orderCancelState?: number;
  /** 3: it has a receipt that can be printed. */
  printAble?: number;
  oneMoreOrderFlag?: boolean;
  /** "1": the customer's old goods are taken back. */
  recycleFlag?: string;
  /** What the customer said about goods that wait in the store. */
  followUpResult?: number | null;
  premiseInfos?: readonly DeliveryPromise[] | null;

  /** The delivery of a display sample, once it is arranged. */
  prototypeDistributeInfo?: ArrangedDelivery | null;
  imageUploadInfos?: readonly ImageUploadInfo[] | null;
  /** The photo of picked-up goods shows four things at once. */
  isImg4Merge1Flag?: boolean;
  /** Places for photos of the whole order; lines have some of their own. */
  orderImgInfo?: readonly ImageSlot[] | null;
  /** Photos are checked by what their places ask for. */
  imageCheckSwitch?: boolean;
  /** Photos that prove the activation of the goods, by their purpose; none: the order wants no such proof. */
  productActivationInfoUrl?: Partial<Record<ActivationPhoto, string | null>> | null;
  orderRelatedInfo?: { relatedList?: readonly RelatedOrderInfo[] | null; ewDdgFlag?: boolean } | null;
  orderSubExtendedWarrantyDTOList?: readonly ServiceOffers[] | null;

  distributionShowFlag?: boolean;
  distributionResDTO?: {
    distributionResult?: ReadonlyArray<{
      groupTypeName?: string;
      groupTypeInfoResDTO?: ReadonlyArray<{ content?: string; msgTime?: string }> | null;
    }> | null;
  } | null;
  installationShowFlag?: boolean;
  installationResDTO?: {
    installInfoDTO?: ReadonlyArray<{
      installCodeName?: string;
      installContent?: string;
      installTime?: string;
    }> | null;
  } | null;
  orderTrackInfo?: { promiseTime?: string } | null;
}

/** An order that a cancellation takes along. */
export type ChildOrder = Pick<MasterOrder, 'orderId' | 'orderIdStr'>;

/** A label for orders, to filter by. */
export interface OrderTag {
  tagCode: string;
  tagName: string;
}

/** What a receipt shows. */
export interface PrintReceiptInfo extends OrderSums {
  rootOrderId?: string;
  /** Printed as a bar code beside that of the order. */
  goodsCode?: string;
  shopName?: string;
  shopPhone?: string;
  cashierName?: string;
  payTime?: string;
  payTypeName?: string;
  orderType?: number;
  /** All that was taken off, without what was paid ahead. */
  discountPrice?: Amount;
  realPayFee?: Amount;
  skuList?: ReadonlyArray<{ skuId?: string; skuName?: string; num?: number; price?: Amount }> | null;
}
