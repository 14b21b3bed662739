import { ContentTypeEnum } from '#/net/headers';
import { request } from '#/net/request';

/** A role under which somebody's sales count. */
export interface TagPerson {
  tagPerson: string;
  tagPersonName: string;
}
/** A month under one role. */
export interface SalesMonth {
  tagPersonList?: readonly TagPerson[];
  /** The role that the figures belong to. */
  tagPerson?: string;
  performance?: number;
  normalAmount?: number;
  reverseAmount?: number;
  orderCount?: number;
  goodsCount?: number;
  /** What an order comes to on average. */
  averageAmount?: number;
}
export interface SalesDay {
  businessDate?: string;
  performance?: number;
  normalAmount?: number;
  reverseAmount?: number;
}
export interface OrderLine {
  id?: string;
  orderId?: string;
  /** 1 takes a sale back. */
  orderType?: number;
  orderTypeDesc?: string;
  businessSelfFlagDesc?: string;
  shopTypeName?: string;
  systemFlagDesc?: string;
  skuId?: string;
  skuName?: string;
  saleNum?: number;
  brandName?: string;
  amount?: number;
  cancelTime?: string;
}

interface Month {
  /** Pin of the staff member. */
  staffCode: string;
  /** "YYYY-MM". */
  month: string;
  /** Without it the gateway picks a role. */
  tagPerson?: string;
}
interface Day {
  staffCode: string;
  type: 0;
  businessDate: string;
  tagPerson: string;
}

const post =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({
      functionId,
      method: 'POST',
      header: { 'Content-Type': ContentTypeEnum.json },
      bigNumKeys: ['id', 'orderId', 'skuId', 'tagPerson'],
      numKeys: [
        ...['performance', 'normalAmount', 'reverseAmount', 'averageAmount', 'amount'],
        ...['orderCount', 'goodsCount', 'saleNum', 'orderType'],
      ],
      params,
    });

export const queryStaffMonthGroup = post<SalesMonth, Month>('app.epf.getStaffMonthGroupHttp');
export const queryStaffDayGroup = post<readonly SalesDay[], Month>('app.epf.getStaffDayGroupHttp');
export const queryStaffDayGroupDetail = post<readonly OrderLine[], Day>('app.epf.getStaffDayGroupDetailHttp');
