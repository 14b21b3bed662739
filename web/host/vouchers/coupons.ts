/*
 * Makes a voucher of each platform code, named by its channel and its number of coupons: channel
 * 20 with two gives 抖音券码（2 张）.
 */
import { platformCodes, scannedCodeOf } from '../../../gateway/verification/data/couponVerifCodes';
import type { Voucher } from './voucher';

const platforms = { 20: '抖音', 30: '点评' };

export const platformCoupons: readonly Voucher[] = platformCodes.map((code) => ({
  name: `${platforms[code.channelId]}券码（${code.coupons.length} 张）`,
  code: scannedCodeOf(code),
  number: code.number,
}));
