import { notBuilt } from '#/components/common/notBuilt';

/** Reads the code of an activity coupon for the customer who is served. */
export async function toScanActivityCoupon(): Promise<void> {
  notBuilt('toScanActivityCoupon');
}
