/*
 * Hands an activity's coupons to a customer and lists what the store has handed out. Both handlers
 * take the shop from the caller's workplace, not from the parameters. `issue` checks the code and
 * the customer, then adds a record; `list` filters those records, cuts out a page and turns its
 * rows into the client's shape.
 */
import type {
  ActivityCouponIssue,
  ActivityCouponQuery,
  ActivityCouponRecord,
} from '#/features/verification/activity/activityCouponService';
import { refused } from '../cart/cartAdd';
import { pageFrom1 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, maskedPhone } from '../customer/data/customers';
import { workplaceOf } from '../session/data/workplaces';
import { activityCoupons } from './data/activityCouponCodes';
import { type IssuedCoupon, issuedCoupons, keepIssuedCoupon } from './data/activityCouponRecords';

function issue({ couponKey, customerPin }: ActivityCouponIssue, { pin, tenant }: Call): Answer {
  const shopId = workplaceOf(pin, tenant).shopId;
  const coupon = activityCoupons.find((one) => one.couponKey === couponKey);
  if (!coupon || !shopId || !customerPin || !customerOf(customerPin)) return refused('未找到该活动券，请核对券码');
  if (coupon.isOver) return refused('活动已结束');
  // Looks through the records of every shop, so a customer who got this coupon in one store is
  // refused in another.
  if (issuedCoupons().some((one) => one.couponKey === couponKey && one.customerPin === customerPin))
    return refused('该顾客已领取此活动券');
  keepIssuedCoupon(shopId, customerPin, coupon);
  return {};
}

/**
 * Records hold just the pin, so name and phone are read from the customer on each call; an unknown
 * pin leaves the name undefined.
 */
function recordOf({ customerPin, couponKey, couponIds, time }: IssuedCoupon): ActivityCouponRecord {
  const { name, phone = '' } = customerOf(customerPin) ?? {};
  return {
    customerPin,
    couponKey,
    couponIds,
    customerName: name,
    customerMobile: maskedPhone(phone),
    createTime: time,
  };
}

type PageQuery = ActivityCouponQuery & { page: number; pageSize: number };

function list({ searchKeyWord, page, pageSize }: PageQuery, { pin, tenant }: Call): Answer {
  const shopId = workplaceOf(pin, tenant).shopId;
  // A search word must equal the whole phone number; an empty one lets all of the shop's records
  // through.
  const found = issuedCoupons().filter(
    (one) => one.shopId === shopId && (!searchKeyWord || customerOf(one.customerPin)?.phone === searchKeyWord),
  );
  const { content, last } = pageFrom1(found, page, pageSize);
  return { data: { data: content.map(recordOf), hasNext: !last } };
}

/** Coupons that activities give to customers who are served. */
export const activityCouponFunctions: GatewayFunctions = {
  'app.activityCoupon.issue': issue,
  'app.activityCoupon.getVerifyList': list,
};
