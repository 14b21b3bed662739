import type { CustomerAddress } from '#/features/customer/address/records';
import { request } from '#/net/request';
import type { Amount } from '../records';

const get =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'GET', bigNumKeys: ['orderId'], params });
const post =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', params });

type Region = Pick<CustomerAddress, 'provinceId' | 'cityId' | 'countyId' | 'townId' | 'addressDetail'>;

// Changes of an order that is under way.
export const getEditInfo = get<object, { orderId: string; pin?: string; address: Region }>(
  'app.ordering.order.getEditInfo',
);
export const getCalendar = get<
  object,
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
  addressDomain?: object;
  calendarDomain?: object;
  shipDateDomain?: object;
}
export const submitShippingInfo = post<unknown, ShippingEdit>('app.ordering.order.submitEditInfo');

// Display samples are delivered by arrangement.
export interface SampleDays {
  supportShip?: boolean;
  reservedCalendarList?: ReadonlyArray<{ dateStr: string; timeList?: ReadonlyArray<{ timeRange: string }> | null }>;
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
  deliveryTime: string;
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
export const getDeliveryInfo = get<object, { orderNum: string }>('app.ordering.delivery.getInfo');
export const cancelDistribute = post<unknown, { orderNum: string }>('app.ordering.delivery.cancel');
