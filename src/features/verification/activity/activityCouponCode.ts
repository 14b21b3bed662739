import { parseRecord } from '#/shell/utils/records';

/** What codes of activity coupons call themselves. */
const ACTIVITY_COUPON_SCAN_TYPE = '5';

const recordOf = (value: unknown): Record<string, unknown> | undefined =>
  typeof value === 'string' ? parseRecord(value) : ((value ?? undefined) as Record<string, unknown> | undefined);

/** The coupon key in what a scanner has read, or null when that is no activity coupon. */
export function parseActivityCouponScanData(scanned: unknown): string | null {
  const code = recordOf(scanned);
  if (code?.scanType !== ACTIVITY_COUPON_SCAN_TYPE) return null;
  const couponKey = recordOf(code.content)?.couponKey;
  return typeof couponKey === 'string' && couponKey ? couponKey : null;
}
