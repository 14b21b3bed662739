/*
 * Binds each server function for coupons, invoices and benefits to its parameter and answer types.
 * Two builders do the work: `post` for single calls and `postPage` for lists that come page by
 * page. Nothing here shows messages or decides about repeating a call; that is up to the callers,
 * such as the effects.
 */
import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type {
  BaseData,
  CouponLookup,
  CouponQuery,
  EmailEntry,
  EmailRequest,
  Equity,
  EquityQuery,
  EquityUse,
  Qualification,
  RecordsQuery,
  UsedEquity,
  VerificationDetail,
  VerificationKey,
  VerificationRecord,
  VerifyRequest,
  VerifyResult,
} from './couponRecords';

/** Numbers that can be too long for one, those of the platforms above all, and codes that are compared as texts. */
const bigNumKeys = [
  ...['verificationId', 'channelOrderId', 'couponId', 'channelSkuId', 'vexaCouponCode', 'invoiceReqNo'],
  ...['equityKey', 'equityCode', 'sendActivityCode'],
  ...['channelId', 'verifyStatus', 'couponStatusCode', 'equityStatusCode', 'operateStatus'],
];

/**
 * Called in two steps: the function id is fixed when the module loads, the parameters come with
 * each call. Both types are stated by hand, so nothing checks here that the answer really has that
 * shape.
 */
const post =
  <T, P extends object>(functionId: string) =>
  (params: P) =>
    request<T>({ functionId, method: 'POST', bigNumKeys, params });

/** How many records come with a page; pages count from 0. */
const size = 10;
/**
 * `page` and `size` come after the query and so win over fields of the same name in it. Page 2
 * asks for the records from the 21st to the 30th.
 */
const postPage =
  <R, Q extends object>(functionId: string) =>
  (query: Q, page: number) =>
    request<RecordsPage<R>>({ functionId, method: 'POST', bigNumKeys, params: { ...query, page, size } });

type OfCustomer = { customerPin: string | null };

export const getVerifyCouponInfo = post<CouponLookup, CouponQuery>('app.groupon.getVerifyCouponInfo');
export const verifyCoupon = post<VerifyResult, VerifyRequest>('app.groupon.verifyCoupon');
export const revokeCoupon = post<unknown, VerificationKey>('app.groupon.revokeCoupon');
/**
 * Besides showing a record, it lets `revokeCoupon` in the effects look up whether a verification
 * has already been taken back.
 */
export const getVerificationDetail = post<VerificationDetail, VerificationKey>('app.groupon.getVerificationDetail');
export const getVerifyCouponList = postPage<VerificationRecord, RecordsQuery>('app.groupon.getVerifyCouponList');
/**
 * Takes no parameters and passes no `bigNumKeys`, unlike the calls built by `post`.
 */
export const getDataVerifyCoupon = () => request<BaseData>({ functionId: 'app.groupon.getBaseData' });

export const getEmailList = post<readonly EmailEntry[], OfCustomer>('app.invoice.getEmailList');
export const getInvoiceQualification = post<Qualification, OfCustomer>('app.invoice.getQualification');
export const sendEmail = post<unknown, EmailRequest>('app.invoice.sendEmail');

export const getEquityList = postPage<Equity, EquityQuery>('app.equity.getEquityList');
export const spendEquity = post<unknown, EquityUse>('app.equity.useEquity');
export const getUsedEquityList = postPage<UsedEquity, { customerPhone: string }>('app.equity.getUsedEquityList');
