/*
 * Sends the two requests about activity coupons: issuing one to a customer, and fetching a page of
 * those issued. The second translates between the list's paging and the gateway's, so callers deal
 * with `RecordsPage` alone.
 */
import type { RecordsPage } from '#/components/list/recordPages';
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';

export interface ActivityCouponIssue {
  couponKey: string;
  customerPin: string | null;
}

/** A customer who was given the coupons of an activity. */
export interface ActivityCouponRecord {
  customerName?: string;
  customerPin?: string;
  customerMobile?: string;
  couponKey?: string;
  /** Numbers of the coupons that were issued. */
  couponIds?: string | readonly string[];
  createTime?: string;
}

export interface ActivityCouponQuery {
  searchKeyWord: string;
}

/** The gateway counts these pages from 1. */
interface GatewayPage {
  data?: readonly ActivityCouponRecord[] | null;
  hasNext?: boolean;
}

export const issueActivityCoupon = (params: ActivityCouponIssue) =>
  request({ functionId: 'app.activityCoupon.issue', method: 'POST', params });

export async function getActivityCouponVerifyList(
  query: ActivityCouponQuery,
  page: number,
): Promise<ServiceResult<RecordsPage<ActivityCouponRecord>>> {
  // `page` counts from 0, so the first load asks the gateway for page 1.
  const params = { ...query, page: page + 1, pageSize: 10 };
  const answer = await request<GatewayPage>({
    functionId: 'app.activityCoupon.getVerifyList',
    method: 'POST',
    bigNumKeys: ['couponKey', 'couponIds'],
    params,
  });
  // Success and messages pass through from the answer. If it has no data, `content` is undefined
  // and `last` is true, so no further page is promised.
  return { ...answer, data: { content: answer.data?.data, last: !answer.data?.hasNext } };
}
