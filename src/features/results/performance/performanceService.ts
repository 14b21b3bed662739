import { request } from '#/net/request';
import type { Rate } from './figures';

/** GMV counts all that was sold, POS what went over the counter. */
export type Kind = 'gmv' | 'pos';
/** How requests name the kinds. */
export const typeOf = { gmv: 0, pos: 1 } as const;
export type KindType = (typeof typeOf)[Kind];

interface DailyItem {
  businessDate?: string;
  saleAmount?: number;
  completionRate?: Rate;
}
/** A month of one kind. */
export interface MonthRecord {
  saleAmount?: number;
  targetAmount?: number;
  completionRate?: Rate;
  /** Beside the same month a year before; below 0 it is less. */
  yearOnYearRate?: number;
  dailyMainItems?: readonly DailyItem[] | null;
}
export interface DayRecord {
  saleAmount?: number;
}

export interface PerformanceOrder {
  orderNum?: string;
  orderStatus?: string;
  orderTime?: string;
  orderAmount?: number;
  /** Address of the picture. */
  skuImages?: string;
  skuId?: string;
  skuName?: string;
  skuQuantity?: number;
  orderChannelName?: string;
  /** It counts for the performance. */
  performanceFlag?: boolean;
}
export interface OrderPage {
  content?: readonly PerformanceOrder[] | null;
  last?: boolean;
}

/** A colleague's place in a month. */
export interface RankedStaff {
  ranking?: number;
  staffCode?: string;
  staffName?: string;
  sex?: 'MALE' | 'FEMALE';
  storeName?: string;
  saleAmount?: number;
  completionRate?: Rate;
}
export interface RankRequest {
  type: KindType;
  month: string;
  deptCode?: string;
}

const get = <T>(functionId: string, params: object) =>
  request<T>({
    functionId,
    method: 'GET',
    bigNumKeys: ['orderNum', 'skuId'],
    numKeys: ['saleAmount', 'targetAmount', 'yearOnYearRate', 'orderAmount', 'skuQuantity', 'ranking'],
    params,
  });

/** `month` is "YYYY-MM", days are "YYYY-MM-DD". */
export const queryPerformanceMonth = (params: { type: KindType; month: string }) =>
  get<MonthRecord>('app.ep.performance.month', params);
export const queryPerformanceDay = (params: { type: KindType; day: string }) =>
  get<DayRecord>('app.ep.performance.day', params);
/** Pages count from 0. */
export const queryPerformanceOrders = (params: {
  type: KindType | null;
  startDate: string;
  endDate: string;
  page: number;
}) => get<OrderPage>('app.ep.performance.orders', params);
export const queryPerformanceRank = (params: RankRequest) =>
  get<readonly RankedStaff[]>('app.ep.performance.rank', params);
