/*
 * Makes a voucher of each activity coupon in the gateway's data: scannedActivityCode gives what is
 * scanned, couponKey what is typed.
 */
import {
  activityCoupons as coupons,
  scannedActivityCode,
} from '../../../gateway/verification/data/activityCouponCodes';
import type { Voucher } from './voucher';

export const activityCoupons: readonly Voucher[] = coupons.map((coupon) => ({
  name: `活动券 ${coupon.name}`,
  code: scannedActivityCode(coupon),
  number: coupon.couponKey,
}));
