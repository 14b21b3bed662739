import { activityCoupons } from './activityCoupons';
import { bookedVisits } from './appointments';
import { platformCoupons } from './coupons';
import { giftVouchers } from './gifts';

/** What a customer shows at the counter: a code to scan, and below it the number to type. */
export interface Voucher {
  name: string;
  code: string;
  number?: string;
  /** Bars, as on a card, in place of a square. */
  isBarCode?: boolean;
}

export const vouchers: readonly Voucher[] = [...platformCoupons, ...activityCoupons, ...giftVouchers, ...bookedVisits];
