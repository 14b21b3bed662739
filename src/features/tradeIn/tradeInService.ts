/*
 * Binds the trade-in feature to the gateway: one function for each `functionId`, with the types of
 * what is sent and received. Everything passes through `request`; plain lists go through `getList`
 * first, so that a successful one has an array to walk. The queries ask for GET, while the two
 * submits leave `method` out and take a whole record.
 */
import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { Amount } from '#/shell/utils/amounts';
import type {
  ActivityProduct,
  OldClass,
  OldSize,
  RecycleActivity,
  RenewGpsData,
  RenewOrder,
  RenewOrderDetail,
  SubsidyActivity,
  VIZOrder,
  VisitCalendar,
} from './tradeInRecords';

/**
 * Codes come both as text and as numbers, such as '3301' and 2376, so compare them with care.
 */
type RegionCode = RenewGpsData['cityRegionCode'];

/** A list without entries may come as null. */
async function getList<T>(functionId: string, params: object): Promise<ServiceResult<readonly T[]>> {
  const answer = await request<readonly T[]>({ functionId, method: 'GET', params });
  // Only a successful null becomes `[]`. A failure is passed on unchanged, which lets a screen
  // tell "none" from "could not be had".
  return answer.success ? { ...answer, data: answer.data ?? [] } : answer;
}

/** What can be handed in in a city; -1 asks for the highest level. */
export const getClassInfo = (params: { parentCode: number; regionCodeApp: RegionCode }) =>
  getList<OldClass>('app.tradeIn.class.list', params);

export const getSizeInfo = (params: { classCode: string; regionCode: RegionCode }) =>
  getList<OldSize>('app.tradeIn.size.list', params);

/**
 * The merchant and size codes are optional because a size may have no `priceObj`, or not be chosen
 * yet.
 */
export interface VisitQuery {
  merchantCode?: string;
  standardCode?: string;
  regionCode: RegionCode;
}

export const getAppointmentOrderCalendar = (params: VisitQuery) =>
  request<VisitCalendar>({ functionId: 'app.tradeIn.visit.calendar', method: 'GET', params });

/** Subsidies in a district: 0 for old products that are collected, 1 for VIZ orders. */
export const getActivity = (params: { type: 0 | 1; regionCode: RegionCode }) =>
  getList<SubsidyActivity>('app.tradeIn.activity.list', params);

export const getRecycleActivities = (params: { storeCode?: number }) =>
  getList<RecycleActivity>('app.tradeIn.recycleActivity.list', params);

/**
 * `promoId` is the one a subsidy carries for its products.
 */
export const getActivityProductQuery = (params: { page: number; size: number; promoId: string; searchKey: string }) =>
  request<RecordsPage<ActivityProduct>>({ functionId: 'app.tradeIn.activity.products', method: 'GET', params });

interface OrderPageQuery {
  page: number;
  size: number;
}

/**
 * Searches by the receiver's phone and filters with `orderStatusList`; an empty phone is sent when
 * there is no search word.
 */
export const getRenewOrderList = (
  params: OrderPageQuery & { orderStatusList: readonly number[]; receiverMobile: string },
) =>
  request<RecordsPage<RenewOrder>>({
    functionId: 'app.tradeIn.order.page',
    method: 'GET',
    numKeys: ['orderStatus'],
    params,
  });

/**
 * Here the word is an order number and the filter is called `orderStatus`, so the two queries
 * can't share parameters. `customerFlag` is listed in `numKeys` because the gateway may send '1'
 * where the type promises a number.
 */
export const getVIZOrderList = (params: OrderPageQuery & { orderStatus: readonly number[]; orderNo: string }) =>
  request<RecordsPage<VIZOrder>>({
    functionId: 'app.tradeIn.vizOrder.page',
    method: 'GET',
    numKeys: ['customerFlag'],
    params,
  });

/**
 * `status` sits deeper than the other two, inside `equityInfoDTO`.
 */
export const getRenewOrderDetail = (params: { orderNo: string }) =>
  request<RenewOrderDetail>({
    functionId: 'app.tradeIn.order.detail',
    method: 'GET',
    numKeys: ['orderStatus', 'equityStatus', 'status'],
    params,
  });

/**
 * Filled by `renewOrder`. The optional fields are those that a missing size, price, street or
 * customer detail leaves undefined.
 */
export interface RenewOrderRecord {
  customerPin?: string;
  customerMobile?: string;
  customerName: string;
  appointmentDate?: string;
  receiverName: string;
  receiverMobile: string;
  provinceRegionCode: RegionCode;
  provinceRegionName: string;
  cityRegionCode: RegionCode;
  cityRegionName: string;
  countyRegionCode: RegionCode;
  countyRegionName: string;
  /**
   * Set or left out together with the town's name.
   */
  townRegionCode?: RegionCode;
  townRegionName?: string;
  detailAddress: string;
  classificationCode?: string;
  classificationName?: string;
  classificationImageUrl?: string;
  standardCode?: string;
  standardName?: string;
  merchantCode?: string;
  minPrice?: Amount;
  maxPrice?: Amount;
  paymentType?: string | number;
  /**
   * The underscore is part of the key that is sent, unlike the spelling in the state.
   */
  activity_id: string;
  orderType: number;
  fromSubChannel: number;
  operatorName?: string;
  orderRemark: string;
}

/**
 * If this throws, the order may still have been made; look in the order list before sending it
 * again.
 */
export const renewOrderSubmit = (params: RenewOrderRecord) =>
  request({ functionId: 'app.tradeIn.order.submit', params });

export interface VIZOrderRecord {
  id?: string;
  orderNo?: string;
  customerPin?: string;
  customerMobile?: string;
  customerName: string;
  activityCode?: string;
  activityId?: string;
  /** Who made the order, not who completes it. */
  operatorPin?: string;
  operatorId?: string;
  operatorName?: string;
}

/**
 * As with the other submit, a lost answer leaves the outcome open until the list shows the order
 * with its customer.
 */
export const VIZOrderSubmit = (params: VIZOrderRecord) =>
  request({ functionId: 'app.tradeIn.vizOrder.submit', params });
