import type { Amount } from '#/shell/utils/amounts';

/** An area's id, as its source gives it. */
type Id = string | number;

/** Where an old product is collected. */
export interface RenewGpsData {
  province: string;
  provinceRegionCode: Id;
  city: string;
  cityRegionCode: Id;
  district: string;
  districtRegionCode: Id;
  /** Empty where there is none; its code is then empty or "0". */
  street: string;
  streetRegionCode: Id;
  latitude: Id;
  longitude: Id;
}

/** What kind of thing an old product is. */
export interface OldClass {
  code: string;
  name: string;
  imageUrl?: string | null;
}

/** A size of old products, and what it brings in a city. */
export interface OldSize {
  code: string;
  name: string;
  classificationCode: string;
  classificationName: string;
  /** None, or none with a highest price: it isn't collected there. */
  priceObj?: { maxPrice?: Amount; minPrice?: Amount; paymentType?: string | number; merchantCode?: string } | null;
}

/** Days on which somebody can come for it. */
export interface VisitCalendar {
  dateList?: readonly string[] | null;
  /** Why there are none. */
  msg?: string | null;
}

/** A subsidy that the customer can have with the order. */
export interface SubsidyActivity {
  id: string;
  code: string;
  name?: string;
  typeName?: string;
  timeStart?: string;
  timeEnd?: string;
  promotionTokenId?: string;
  /** For its products: `discountAmount` less for each `thresholdAmount`, at most `cappingAmount`. */
  promoId?: string;
  thresholdAmount?: Amount;
  discountAmount?: Amount;
  cappingAmount?: Amount;
}

/** What a ladder is for, or what it leaves out. */
export interface LadderScope {
  categoryList?: ReadonlyArray<{ categoryCode?: string; categoryName?: string }> | null;
  brandList?: ReadonlyArray<{ brandCode?: string; brandName?: string }> | null;
  skuList?: ReadonlyArray<{ skuCode?: string; skuName?: string }> | null;
}

/** So much for each full threshold, up to a limit. */
export interface Ladder {
  ladderAmount?: Amount;
  discountAmount?: Amount;
  limitDiscountAmount?: Amount;
  whiteScope?: LadderScope | null;
  blackScope?: LadderScope | null;
}

/** What a store gives on top, by the price of the new product. */
export interface RecycleActivity {
  activityName?: string;
  startDate?: string;
  endDate?: string;
  ladderList?: readonly Ladder[] | null;
}

export interface ActivityProduct {
  skuId: string;
  skuName?: string;
  mainImageUrl?: string;
}

/** An old product that somebody comes for. */
export interface RenewOrder {
  orderNo: string;
  classificationName?: string;
  standardName?: string;
  orderStatus?: number;
  orderStatusName?: string;
  recycleModeName?: string;
  maxPrice?: Amount;
  createTime?: string;
  /** What it turned out to be at the visit. */
  appointmentOrderVerification?: { classificationName?: string; standardName?: string } | null;
}

export interface RenewOrderDetail extends RenewOrder {
  classificationImageUrl?: string | null;
  minPrice?: Amount;
  appointmentDate?: string;
  receiverName?: string;
  /** Masked, as the customer's; the encrypted form gives the plain one. */
  receiverMobile?: string;
  receiverMobileEncrypt?: string;
  customerName?: string;
  customerMobile?: string;
  customerMobileEncrypt?: string;
  provinceRegionName?: string;
  cityRegionName?: string;
  countyRegionName?: string;
  townRegionName?: string;
  detailAddress?: string;
  operatorName?: string;
  orderRemark?: string;

  /** Whether the customer has the benefit for buying a new product: a value of `equityIssuedStatusEnum`. */
  equityStatus?: number;
  equityStatusName?: string;
  equityFailReason?: string;
  /** `status` is a value of `equityUsedStatusEnum`. */
  equityInfoDTO?: { status?: number; statusName?: string; endTime?: string } | null;
  /** What they got for the new product. */
  appointmentSubsidyInfoDTO?: { statusName?: string; subsidyAmount?: Amount } | null;
}

/** An order that was made elsewhere, perhaps before anybody knew for whom. */
export interface VIZOrder {
  id: string;
  orderNo: string;
  productName?: string;
  createTime?: string;
  price?: Amount;
  orderStatusName?: string;
  /** 1: who the customer is has still to be told. */
  customerFlag?: number;
  createPin?: string;
  createBy?: string;
  createByName?: string;
}
