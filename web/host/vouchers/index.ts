/*
 * Joins the vouchers of the four kinds into one list, platform coupons first and booked visits
 * last.
 */
import { activityCoupons } from './activityCoupons';
import { bookedVisits } from './appointments';
import { platformCoupons } from './coupons';
import { giftVouchers } from './gifts';
import type { Voucher } from './voucher';

export const vouchers: readonly Voucher[] = [...platformCoupons, ...activityCoupons, ...giftVouchers, ...bookedVisits];
