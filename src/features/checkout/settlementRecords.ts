import type { QuickService, SkuSpecials, UnusableProduct } from '#/features/cart/cartRecords';
import type { SettleLine, SettleVO, ShipSku } from '#/features/cart/merchant/merchantRecords';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { RegionalAddress } from '#/features/session/sessionRecords';
import type { Amount } from '#/shell/utils/amounts';
import type {
  BundleDeals,
  CouponLists,
  DailyDepositLists,
  DiscountActivity,
  RebateLists,
  TradeInInfo,
} from './benefitRecords';
import type { ChosenDelivery, DeliveryPlan, MerchantDelivery } from './deliveryRecords';
import type { ThirdPayInfo } from './thirdPayRecords';

/** What a settlement knows of a sku. */
export interface SkuFacts extends ShipSku {
  /** 1: it has to be installed. */
  installRequired?: number;
  /** A mark for goods that need a check on delivery; "0" and empty are none. */
  wlttpzsp?: string | null;
  /** "1": the goods fall under the rules for drones. */
  qjglxsp?: string | null;
  kivSkuFactoryShip?: boolean;
  /** 1: the store's own discount counts for it. */
  supportReduce?: number;
  upcCode?: string;
  /** 0: no gift. */
  giftType?: number;
  skuType?: number;
  /** 1: of the tenant's own brand. */
  qlsp?: number;
}

/** Goods that can't be sold, with what shows of them. */
export interface UnusableGoods extends UnusableProduct {
  name?: string;
  imgUrl?: string;
  num?: number;
}

/** A service that a new address has changed. */
export interface ServiceChange extends Partial<UnusableGoods> {
  skuId: string;
  serviceCategoryCode?: string;
}

/** What an order will consist of and cost. The gateway works it out from the customer's cart. */
export interface Settlement
  extends Omit<SettleVO, keyof DeliveryPlan>,
    DeliveryPlan,
    CouponLists,
    DailyDepositLists,
    RebateLists {
  settleId: string;
  shopId?: string | number;
  cartVO?: {
    productInfos?: readonly SettleLine[] | null;
    shopProductInfos?: ReadonlyArray<{
      shopId?: string | number | null;
      productInfos?: readonly SettleLine[] | null;
    }> | null;
    unusableProducts?: readonly UnusableGoods[] | null;
    imgPrefix?: string;
    /** Names of the categories in a quick sale, by code. */
    productAttrsMap?: Readonly<Record<string, string>> | null;
  } | null;
  /** Quick sales: their services need a price. */
  cartResDTO?: { serviceProductInfos?: readonly QuickService[] | null } | null;
  skuInfoMap?: Readonly<Record<string, SkuFacts>> | null;
  addressVO?: CustomerAddress | null;

  totalPrice?: Amount;
  totalPayPrice?: Amount;
  /** The deposit that was paid for what becomes a sale. */
  deliveryDepositTotalPayPrice?: Amount;
  totalFreight?: Amount;
  totalPromotionPrice?: Amount;
  totalTradeInAmount?: Amount;
  totalStoreExclusiveDiscount?: Amount;
  totalVariousMatesDiscount?: Amount;
  totalDailyDepositPrice?: Amount;
  thirdPayDiscount?: Amount;
  /** What the store takes off. */
  shopDirectCouponPrice?: Amount;
  skuIdFreightMap?: Readonly<Record<string, Amount>> | null;
  freightAmountVO?: object | null;

  /** How the goods can reach the customer: 0 picked up, 1 brought home. */
  shipmentTypeSet?: readonly number[] | null;
  selectedSettleCalendarVOs?: readonly ChosenDelivery[] | null;
  smallMediumCalendarDesc?: string | null;
  largeAppliancesCalendarDesc?: string | null;
  kivLargeAppliancesCalendarDesc?: string | null;
  kivFactoryDirectCalendarDesc?: string | null;
  /** The merchants' stores by id. */
  popAppliancesMap?: Readonly<Record<string, MerchantDelivery>> | null;

  /** Rebates are chosen: for packages, for single products. */
  reCouponActivitySelected?: boolean;
  danFanReCouponActivitySelected?: boolean;
  preStoreCouponSelectedNum?: number;
  manFanCouponSelectedNum?: number;
  vsSuitPromotion?: boolean;
  suitPromotion?: boolean;
  variousMatesDiscountVo?: {
    actInfoList?: readonly DiscountActivity[] | null;
    unavailableReason?: string | null;
  } | null;
  taoGouDiscountVo?: BundleDeals | null;
  tradeInInfoVo?: TradeInInfo | null;
  thirdPayInfoVo?: ThirdPayInfo | null;

  /** Whether goods that the customer takes along carry serial numbers, and leave the stock by themselves. */
  skuBasicSpecialMap?: Readonly<Record<string, SkuSpecials>> | null;
  autoOutboundSwitch?: boolean;
  /** These can be rebuilt for the customer's kitchen or bath. */
  partialRemodelableMap?: Readonly<Record<string, boolean>> | null;
  recycleSpecificationVo?: { tradeInServiceName?: string; tradeinAgreement?: string } | null;

  /** Texts for the user; only the first counts. */
  tipsMsg?: Readonly<Record<string, string>> | null;
}

/** The settlement for a new address, with the services that have changed. */
export interface ChangedSettlement extends Settlement {
  serviceChangeList?: readonly ServiceChange[] | null;
  changedServiceList?: readonly ServiceChange[] | null;
}

/** What is missing from a settlement. */
export interface Shortage {
  /** Goods that can't be sold. */
  unusableProducts: readonly UnusableGoods[];
  serviceChangeList: readonly ServiceChange[];
}

/** The store's address, which goods are picked up from. */
export type ShopAddress = Omit<RegionalAddress, 'pageBack' | 'addressId'> & {
  fullAddress?: string;
  addressDetail?: string;
};

/** What every request about a settlement begins with. */
export interface SettleRequest {
  /** One of `orderTypeEnum`. */
  settleType: number;
  userPin: string;
  /** 10 when the customer has none. */
  userLevel?: number;
  flagInfo?: string;
  shopId?: string | number | null;
  shopName?: string;
  /** Province, city, county and town, joined by "-". */
  locationId?: string;
  addressId?: string;
  addressVO?: Partial<CustomerAddress> | null;
  shopAddressVO?: ShopAddress;
  shopGuidePin?: string;
  /** Of the deposit order that becomes a sale. */
  trialOrderCode?: string;
}

/** The invoice of an order. */
export interface InvoiceInfo {
  /** 0: ordinary, 1: special, for companies. */
  invoiceType: number;
  /** 0: for a person, 1: for a company; none on a special one. */
  invoiceTitle: number | null;
  /** 0: names the products, 1: their categories. */
  invoiceContent: number;
  invoicePersonalName: string;
  invoiceCompanyName: string;
  invoiceTaxpayerCode: string;
  /** Masked as long as it is the address's: such a number is sent empty. */
  taxPhone: string;
  taxEmail: string;
  /** Where a special invoice goes: another place than the goods when `notCheckAddress` is set. */
  addedTaxContacts?: string;
  notCheckAddress?: boolean;
  addedTaxAddress?: Partial<CustomerAddress>;
  addedTaxAddressDetail?: string;
}

/** What the tax office knows of a customer's company. It allows special invoices, even without any field. */
export interface InvoiceQualification {
  addedTaxCompanyName?: string;
  addedTaxTaxpayerCode?: string;
  addedTaxRegisteredAddress?: string;
  addedTaxRegisteredPhone?: string;
  addedTaxOpenBank?: string;
  addedTaxBankAccount?: string;
}

/** An agreement that customers accept before they order a service. */
export interface Agreement {
  version: string;
  agreementBody?: string;
}

/** What `submitOrder` creates an order from. The same settlement (`settleId`) never makes two. */
export interface OrderRequest extends SettleRequest {
  settleId: string;
  /** Of deposits on later deliveries and of their sales, which are counted apart. */
  orderType?: 3 | 4;
  /** 1: the store's public customer. */
  userPinType: 0 | 1;
  userName?: string;
  userPhone?: string;
  avatar?: string;
  shopGuideName?: string;
  /** 4 on a POS terminal, else 2. */
  paymentPath: 2 | 4;
  remarks: string;
  invoiceDTO: Partial<InvoiceInfo>;
  externalOrderCode?: string;
  /** The agreement that the customer has accepted. */
  serviceProtocolVersion?: string;
  /** Goods to be installed (HK), and goods to be rebuilt: by sku. */
  skuBasicSpecialMap?: InstallChoice | null;
  partialRemodelSkuIds?: readonly string[];
  /** 1: the customer's old goods are taken back, 2: not. */
  recycleFlag?: 1 | 2;
  isCorporateTransfer?: boolean;
  droneRegulationFlag?: boolean;
}

/** An order that is still to be submitted. */
export interface CreatedOrder {
  orderCode: string;
  /** Deposits on later deliveries: 0 when it waits for its approval, 4 while the sale is being made. */
  orderState?: number;
  isBankTransfer?: boolean;
}

/** By sku: its installation is wanted. */
export type InstallChoice = Readonly<Record<string, { installRequired: 1 }>>;

/** An order on its way to payment. */
export interface SubmittedOrder {
  mainOrderId: string;
  orderCode?: string;
  /** The goods are picked before they are paid for. */
  prePickGoods?: boolean;
  /** Values of `specialProcessType`. */
  specialProcessTypes?: readonly number[] | null;
  zeroPriceFlag?: boolean | number;
  orderComposition?: string | null;
}
