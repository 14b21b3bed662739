/*
 * Holds the gateway calls for prepaid activities, orders and refunds. Searches for orders and
 * refunds pass through `paramsOf`, which gives the shared search fields the names that these
 * endpoints take. Orders that come back pass through `withState`, so pages can look for the state
 * in `statusCode` alone, though it may still be undefined there.
 */
import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { DocumentSearch } from '../documents/useDocuments';
import type {
  Prestore,
  PrestoreActivity,
  PrestoreActivityDetail,
  PrestoreRefund,
  PrestoreToMake,
  RefundReason,
} from './prestoreRecords';

/** Numbers of documents and grades are texts, however they come. */
const keys = {
  numKeys: ['statusCode', 'orderStatus', 'totalQuantity', 'singleLimit'],
  bigNumKeys: ['id', 'depositNum', 'depositDetailNum', 'refundNum'],
};
/**
 * Used for activities only; searches for orders and refunds bring their own `size`.
 */
const PAGE = 20;

export interface ActivitySearch {
  storeList: ReadonlyArray<string | number>;
  name: string;
  /** 1: running, 2: to come; null for all. */
  startDateType: 1 | 2 | null;
}

/**
 * The two states stand after the spread, so nothing in `search` can override them.
 */
export const getActivityList = (search: ActivitySearch, page: number) =>
  request<RecordsPage<PrestoreActivity>>({
    functionId: 'app.prestore.activity.page',
    method: 'POST',
    params: { page, size: PAGE, storeId: '', ...search, activityStatus: 10, processStatus: 30 },
  });

/** With a customer the grades tell whether that customer may order them. */
export const getActivityDetails = (params: { code: string; customerCode?: string }) =>
  request<PrestoreActivityDetail>({ functionId: 'app.prestore.activity.detail', method: 'GET', ...keys, params });

export type PrestoreSearch = DocumentSearch & { activityCode: string };

/** Prepayments have names of their own for what narrows a list. */
const paramsOf = ({ status, storeIds: _, ...search }: PrestoreSearch & { page: number; size: number }) => {
  // `storeIds` has already been taken out and isn't sent. What has no new name goes through as it
  // is: `status` [10] on page 2 is sent as `orderStatus` [10] with page 2.
  const { createStartDate, createEndDate, customerPhoneAreaCode, ...rest } = search;
  return {
    ...rest,
    orderStatus: status,
    createTimeStart: createStartDate,
    createTimeEnd: createEndDate,
    customerAreaCode: customerPhoneAreaCode,
  };
};

/**
 * An order as it arrives: the state may stand in `orderStatus` instead. `withState` prefers
 * `statusCode`, then takes `orderStatus`, then the state asked for, and drops `orderStatus` from
 * the result.
 */
type Sent = Prestore & { orderStatus?: number };
/** What was asked for by one state is in that state, also where it doesn't say so itself. */
const withState = ({ orderStatus, ...prestore }: Sent, asked?: number): Prestore => ({
  ...prestore,
  statusCode: prestore.statusCode ?? orderStatus ?? asked,
});

export async function getOrderList(search: PrestoreSearch & { page: number; size: number }) {
  const { data, ...answer } = await request<RecordsPage<Sent>>({
    functionId: 'app.prestore.deposit.page',
    method: 'POST',
    ...keys,
    params: paramsOf(search),
  });
  // Only a search for exactly one state tells the state of its records. With none, or with two
  // such as [20, 22], it could be any of several, so nothing is assumed.
  const asked = search.status.length === 1 ? search.status[0] : undefined;
  // An answer without data or without content goes through without an error.
  return { ...answer, data: data && { ...data, content: data.content?.map((one) => withState(one, asked)) } };
}

export async function getOrderDetails(params: { depositNum: string }) {
  const { data, ...answer } = await request<Sent>({
    functionId: 'app.prestore.deposit.detail',
    method: 'GET',
    ...keys,
    params,
  });
  // No state was asked for here, so `statusCode` may stay undefined; the details page then falls
  // back on the list's record.
  return { ...answer, data: data && withState(data) };
}

export const makeOrder = (params: PrestoreToMake) =>
  request<{ depositNum: string }>({ functionId: 'app.prestore.deposit.create', method: 'POST', ...keys, params });

export const cancelOrder = (params: { depositNum: string; cancelUserName: string }) =>
  request({ functionId: 'app.prestore.deposit.cancel', method: 'POST', params });

/**
 * Refunds share the renaming, so their states are sent as `orderStatus` too, but their answers
 * come back without `withState`.
 */
export const getOrderListRefund = (search: PrestoreSearch & { page: number; size: number }) =>
  request<RecordsPage<PrestoreRefund>>({
    functionId: 'app.prestore.depositRefund.page',
    method: 'POST',
    ...keys,
    params: paramsOf(search),
  });

export const getRefundDetails = (params: { refundNum: string }) =>
  request<PrestoreRefund>({ functionId: 'app.prestore.depositRefund.detail', method: 'GET', ...keys, params });

export const getRefundReasons = () =>
  request<readonly RefundReason[]>({ functionId: 'app.prestore.refundReason.list', method: 'GET', params: {} });

/**
 * A refund names one coupon by its `depositDetailNum`, not the whole order.
 */
export interface RefundToAskFor {
  channelCode: 1;
  createUserName: string;
  reasonCode: string;
  depositDetailNum: string;
}

export const applyRefund = (params: RefundToAskFor) =>
  request({ functionId: 'app.prestore.depositRefund.create', method: 'POST', params });
