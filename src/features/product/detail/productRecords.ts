import type { Amount } from '#/shell/utils/amounts';

/** How a product is sold, as the gateway numbers it. */
export const businessTypesEnum = {
  NORMAL: 1,
  DELIVERYDEPOSIT: 2,
  PROTOTYPE: 3,
  ENGINEMACH: 4,
  APPLEEDU: 5,
  CLEARANCE: 6,
} as const;
export type BusinessTypes = (typeof businessTypesEnum)[keyof typeof businessTypesEnum];

/** Everything the detail pages and the sku panel read of one sku. */
export interface ProductDetail {
  skuId: string;
  skuName?: string;
  /** Behind `imagePrefix`. */
  mainPic?: string;
  imagePrefix?: string;
  /** All pictures; those with `yn` unset don't show. */
  productDetailImg?: ReadonlyArray<{ path?: string; yn?: number | boolean }> | null;
  brandId?: string | number | null;
  thirdCategoryId?: string | number | null;
  /** 1: the tenant firm's own product. */
  itemType?: number;
  /** 1: a merchant's product. */
  skuType?: number;
  /** 1: its maker sends it. */
  factoryShip?: number;
  /** A set that is sold as one. */
  virtualSuit?: boolean;
  /** The code of a single piece, a sample or clearance goods, and what only its settlement reads. */
  sampleCode?: string | null;
  prototypeType?: number | null;
  vendorCode?: string | null;
  vendorName?: string | null;
  inventoryType?: number | null;
  /** In the staff member's collection. */
  collectStatus?: number | boolean | null;

  salePrice?: Amount;
  priceResult?: {
    skuPrice?: Amount;
    promotionPrice?: Amount;
    /** Shown in public sales. */
    keplerPrice?: Amount;
    tokenPrice?: Amount;
    plusPrice?: Amount;
    lineationPrice?: Amount;
  } | null;
  /** The promotion price applies. */
  hit?: boolean;

  marketable?: boolean;
  unMarketableCause?: { code?: string; name?: string } | null;
  inventory?: number;
  availableDeliveryTypes?: ReadonlyArray<number | string> | null;
  selectedDeliveryType?: number | string | null;
  cacFlag?: boolean | number | null;

  attrResult?: {
    /** What the skus differ in, in order. */
    salePropList?: readonly SaleProperty[] | null;
    /** Sku ids by their values, joined by ",". */
    skuMap?: Readonly<Record<string, string>> | null;
  } | null;

  productIconList?: readonly ProductIcon[] | null;
  applianceOneStopServiceList?: readonly OneStopService[] | null;
  /** By the type of the label. */
  labelInfoResult?: { resultCode?: number; data?: Readonly<Record<string, ProductLabels>> | null } | null;
  /** Only of deposit goods. */
  promotionResult?: { promoInfos?: readonly Promotion[] | null } | null;
  surveyInfo?: { installationStandard?: string; exceedChargeStandard?: string; imageList?: readonly string[] } | null;
  recycleSpecificationVo?: {
    tradeInServiceName?: string;
    tradeInServiceDesc?: string;
    tradeinAgreement?: string;
  } | null;
  templateItemNameAndChargeVos?: ReadonlyArray<{ items?: readonly LandingService[] | null }> | null;

  sellingPoints?: string | null;
  proDescribes?: string | null;
  proSpecifications?: string | null;
  proAfterSale?: string | null;
}

export interface SaleProperty {
  salePropName: string;
  salePropValues: readonly string[];
}

interface ProductIcon {
  picUrl?: string;
  showName?: string;
  iconTip?: string;
  iconCode?: string;
}

interface OneStopService {
  name?: string;
  iconUrl?: string;
  desc?: string;
  iconCode?: string;
}

interface ProductLabels {
  codes?: readonly string[];
  icons?: ReadonlyArray<{ code?: string; name?: string; helpUrl?: string }>;
}

export interface LandingService {
  id: string | number;
  charge?: Amount;
  name?: string;
  introduction?: string;
  /** Chosen unless the guide chooses. */
  isDefault?: boolean | number;
  sequence?: number;
}

/** An additional service that can be bought with a product. */
export interface WarrantyItem {
  /** Its own sku id. */
  bs: string;
  /** Price. */
  p?: Amount;
  /** Name. */
  bsRn?: string;
  /** Stands behind the price. */
  u?: string | null;
  /** Its place among the others. */
  sX?: number | null;
  /** A badge. */
  aW?: string | null;
}

export interface WarrantyCategory {
  /** Code of the category. */
  c: string;
  /** Installation of an air conditioner. */
  cacInstallFlag?: boolean | number;
  /** Address of an icon. */
  iU?: string | null;
  /** Name. */
  dNm?: string | null;
  fds?: readonly WarrantyItem[] | null;
}

interface WarrantyBinding {
  bindResponse?: { brs?: readonly WarrantyCategory[] | null } | null;
}

/** The services on offer, by the id of the sku that they go with. */
export type ProductDeviceInfo = Readonly<Record<string, readonly WarrantyBinding[]>>;

export interface Activity {
  activityName?: string;
  startDate?: string;
  endDate?: string;
  startTime?: string;
  endTime?: string;
  ladderList?: ReadonlyArray<{ text?: string }> | null;
  maxSubsidy?: Amount;
}

export interface MainActivity extends Activity {
  skuLimitPrice?: Amount;
  groupList?: ReadonlyArray<{ groupName?: string; activityList?: readonly Activity[] | null }> | null;
}

/** Which fields it has depends on the promotion's label. */
interface PromotionDetails {
  activityList?: readonly Activity[];
  mainActivityList?: readonly MainActivity[];
  activeName?: string;
  activityId?: string | number;
  remainingAmount?: Amount;
  /** So many pieces an order needs. */
  minItems?: number;
  limitRules?: ReadonlyArray<{ limitAmount?: Amount; returnAmount?: Amount; quota?: Amount }> | null;
  disPriceInfos?: ReadonlyArray<{ promContent?: string }> | null;
}

export interface Promotion {
  promId?: string | number;
  /** A `promotionTypeEnum` code. */
  promType?: number;
  promTypeName?: string;
  promContent?: string;
  promStartTime?: string;
  promEndTiime?: string;
  /** A `promotionLabelEnum` code, or 5 to 7 for what has a field of its own. */
  promotionLabel?: number;
  extendedInfo?: PromotionDetails | null;
  giftPromInfoVos?: ReadonlyArray<{ nm?: string; num?: number; gt?: number }> | null;
  limitAmount?: Amount;
  returnAmount?: Amount;
  quota?: Amount;
}

export interface SuitMember {
  skuId: string;
  skuName?: string;
  mainPic?: string;
  proAttribute?: Readonly<Record<string, string>> | null;
  presaleArrivalTime?: string | null;
}

/** A product with accessories, at one price. */
export interface DiscountPack {
  packId: string | number;
  packName?: string;
  /** What is saved. */
  suitDiscount?: Amount;
  packPromotionPrice?: Amount;
  /** The accessories. */
  poolList?: readonly SuitMember[] | null;
}

/** Discount packs that a product is part of. */
export interface ProductSuits {
  /** Stands before the accessories' pictures. */
  addrPrefix?: string;
  packList?: readonly DiscountPack[] | null;
}

export interface ProductShare {
  skuId: string;
  skuName?: string;
  mainPic?: string;
  imagePrefix?: string;
  image?: string;
  qrCodeUrl?: string;
  shopName?: string;
  vexaPrice?: Amount;
  hidePrice?: boolean;
}
