import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { request } from '#/net/request';
import type { Amount } from '#/shell/utils/amounts';
import type { MasterOrderDetail } from '../orderRecords';

/** Too long for a number, should one come as such. */
const bigNumKeys = ['orderId', 'orderNum', 'wayBillNum', 'logisticsOrderNo', 'installNumber'];
const numKeys = ['week', 'reservingDate', 'shipDate', 'deliveredDate', 'applianceType'];

const get =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', bigNumKeys, numKeys, params });
const post =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', params });

export type Region = Partial<Pick<CustomerAddress, 'provinceId' | 'cityId' | 'countyId' | 'townId' | 'addressDetail'>>;

/** A day on which goods can come. Days that are only those of a factory have no times, but codes of their own. */
export interface CalendarDay {
  /** "YYYY-MM-DD". */
  dateStr: string;
  /** 1 for Monday to 7 for Sunday. */
  week: number;
  timeList?: readonly CalendarSlot[] | null;
  sendpay?: string | null;
  deliveredDate?: string | null;
  shipDateMs?: number;
  deliveredDateMs?: number | null;
}
interface CalendarSlot {
  timeRange: string;
  /** So many days after the day of the answer. */
  reservingDate?: number;
  /** These two go back as they came. */
  sendpay?: string;
  batchId?: string;
}

/** A day on which goods can leave the factory, and when they arrive. */
export interface ShipDay {
  shipDate: number;
  deliveredDate?: number | null;
  sendPay?: string | null;
}

/** Each kind of goods has a calendar of its own. */
export interface OrderCalendar {
  shipPromiseTimeInfo?: { shipCalendarList?: readonly ShipDay[] | null } | null;
  smallPromiseTimeInfo?: { calendarList?: readonly CalendarDay[] | null } | null;
  largePromiseTimeInfo?: { sendpay?: string | null; reservedCalendarList?: readonly CalendarDay[] | null } | null;
}

// Changes of an order that is under way.
export const getEditInfo = get<{ supportCalendar?: boolean }, { orderId: string; pin?: string; address: Region }>(
  'app.ordering.order.getEditInfo',
);
export const getCalendar = get<
  OrderCalendar,
  { orderId: string; pin?: string; addressDetail: Region; kivFactoryFlag?: boolean }
>('app.ordering.order.getCalendar');

/** The serial numbers of a line. */
export interface SkuNumbers {
  skuId?: string | number | null;
  skuUuid?: string | null;
  sns?: readonly string[] | null;
  externalSns?: readonly string[] | null;
}
/** Either another day or address, or serial numbers: then those of all lines. */
export interface ShippingEdit {
  orderId: string;
  pin?: string;
  /** One of `editTypeEnum`. */
  editType?: number;
  skuItems?: readonly SkuNumbers[];
  applyDate?: string;
  addressDomain?: Omit<Region, 'addressDetail'> & { addrDetail?: string };
  calendarDomain?: {
    dateStr: string;
    reservingDate: number;
    timeRange: string;
    sendpay?: string;
    codDate: string;
    batchId: string | null;
  };
  /** Goods that come from the factory. */
  shipDateDomain?: { shipDate: number; deliveryDate?: number; sendPay?: string };
}
export const submitShippingInfo = post<unknown, ShippingEdit>('app.ordering.order.submitEditInfo');

// Display samples are delivered by arrangement.
export interface SampleDays {
  supportShip?: boolean;
  reservedCalendarList?: readonly CalendarDay[] | null;
}
export interface SampleDaysQuery {
  /** Province, city, county and town, joined by "-". */
  locationId: string;
  shopId?: string | number | null;
  skuList: ReadonlyArray<{ skuCode: string; number: number; thirdCategory?: string | number }>;
}
export const getPrototypeDistribution = get<SampleDays, SampleDaysQuery>('app.ordering.prototype.getDistribution');

export interface SampleDelivery {
  source: string;
  userPin: string;
  orderNo: string;
  deliveryDate: string;
  deliveryTime: string | null;
  addressId?: string;
  locationId: string;
  shippingAddress: string;
  customerName?: string;
  customerPhone?: string;
  /** When the order was paid. */
  purchaseDate?: string | null;
  serviceType: number;
  stockStatus: number;
  payAmount?: Amount;
  shopId?: string | number | null;
  productInfoList: ReadonlyArray<{ skuCode: string; skuName?: string; number: number }>;
}
export const createPrototypeDistribution = post<unknown, SampleDelivery>('app.ordering.prototype.createDistribution');

// A courier fetches the goods in the store.
export interface CourierQuery {
  orderNum: string;
  receiverInfo: { name?: string; phone?: string; areaCode?: string; fullAddress: string };
}
export interface CourierTimeQuery extends CourierQuery {
  /** Day and time, with a blank between them. */
  pickupStartTime: string;
  pickupEndTime: string;
  /** `code` of a courier product. */
  deliveryType: string;
}
export interface CourierRequest extends CourierQuery {
  pickupStartTime: string | null;
  pickupEndTime: string | null;
  deliveryType: string | null;
}
export interface CourierProduct {
  code: string;
  name?: string;
  deliveryPromiseTime?: string;
}
export interface CourierOffer {
  pickUpSliceTimes?: ReadonlyArray<{
    date: string;
    timeList?: ReadonlyArray<{ startTime: string; endTime: string }> | null;
  }> | null;
  deliveryProductInfoList?: readonly CourierProduct[] | null;
  applianceType?: number;
  applianceTypeName?: string;
}
export const checkDeliveryBaseInfo = post<CourierOffer, CourierQuery>('app.ordering.delivery.queryCapability');
export const checkDeliveryTime = post<Pick<CourierOffer, 'deliveryProductInfoList'>, CourierTimeQuery>(
  'app.ordering.delivery.queryTime',
);
export const submitDistributionRequest = post<unknown, CourierRequest>('app.ordering.delivery.submit');

/** What has happened to what the courier brings. */
export interface LogisticsNode {
  desc?: string;
  operateSiteName?: string;
  operateTime?: string;
  operatorName?: string | null;
}
/** A request for a courier, as it stands. */
export interface DeliveryInfo {
  logisticsStatusName?: string;
  deliveryPromiseTime?: string | number | null;
  orderNum?: string;
  wayBillNum?: string;
  receiverName?: string;
  receiverPhone?: string;
  receiverAddress?: string;
  /** The newest first. */
  logisticsNodeList?: readonly LogisticsNode[] | null;
  cancelBtnShowFlag?: boolean;
}
export const getDeliveryInfo = get<DeliveryInfo, { orderNum: string }>('app.ordering.delivery.getInfo');
export const cancelDistribute = post<unknown, { orderNum: string }>('app.ordering.delivery.cancel');

/** How the goods of an order travel, and how their installation goes on. Everything shows as it comes. */
export interface TrackInfo {
  distributionResDTO?:
    | (NonNullable<MasterOrderDetail['distributionResDTO']> & { carrierName?: string; logisticsOrderNo?: string })
    | null;
  installationResDTO?: (NonNullable<MasterOrderDetail['installationResDTO']> & { installNumber?: string }) | null;
}
export const getTrackInfoResultForShow = get<TrackInfo, { userPin?: string; orderId: string }>(
  'app.ordering.order.getTrackInfo',
);
