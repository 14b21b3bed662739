/*
 * Stores what was verified, and answers from it which platform coupons are taken and which coupons
 * a customer can spend. A verification moves between open, used and revoked through flags on its
 * record, and no record is ever removed. `vouchersOf` offers the open coupons under their
 * verification ids, the same ids that `spendVerification` and `revokeVerification` look for.
 */
import dayjs from 'dayjs';
import type { CouponInvoice } from '#/features/verification/coupons/couponRecords';
import type { OwnedCoupon } from '../../checkout/data/ownedCoupon';
import { stored } from '../../core/store';
import { mainlandBuyers as buyers } from '../../customer/data/customers';
import { dice } from '../../product/data/goods';
import { stores } from '../../session/data/company';
import { type PlatformCoupon, platformCodes } from './couponVerifCodes';

/**
 * Begins with the day in ten characters, which the day filter of the record list cuts off and
 * compares as text.
 */
const TIME = 'YYYY-MM-DD HH:mm:ss';

export interface Verification extends PlatformCoupon {
  verificationId: string;
  channelId: string;
  shopId: number;
  customerPin: string;
  time: string;
  /**
   * Frees the platform's coupon for another verification, while this record stays in the list.
   */
  isRevoked?: boolean;
  /** The customer has used what they got. */
  isUsed?: boolean;
  usedTime?: string;
  invoice?: CouponInvoice | null;
}

const COUNT = 70;
/**
 * Flattened to single coupons, so a code without any adds nothing to choose from.
 */
const kinds = platformCodes.flatMap(({ channelId, coupons }) => coupons.map((coupon) => ({ ...coupon, channelId })));

/** A year of a store, the latest first. */
function yearOf(shopId: number): Verification[] {
  return Array.from({ length: COUNT }, (_, at) => {
    const kind = kinds[dice(kinds.length, shopId, at, 1)] as (typeof kinds)[number];
    const customerPin = buyers[dice(buyers.length, shopId, at, 2)]?.pin ?? '';
    // Counts down from 00070 for the newest row to 00001 for the oldest.
    const verificationId = `HX${shopId}${String(COUNT - at).padStart(5, '0')}`;
    const time = dayjs()
      .startOf('day')
      .subtract(Math.floor((at + 1) * 5.2), 'day')
      .add(10 * 60 + dice(600, shopId, at, 3), 'minute')
      .format(TIME);
    const isRevoked = dice(7, shopId, at, 4) === 0;
    // The row number is added to the coupon id, so 7001002004011 becomes 700100200401170 in the
    // newest row. Without it `isVerified` would find the platform's own coupons taken from the
    // start.
    return {
      ...kind,
      id: `${kind.id}${COUNT - at}`,
      verificationId,
      shopId,
      customerPin,
      time,
      isRevoked,
      isUsed: !isRevoked && dice(3, shopId, at, 5) > 0,
      ...(kind.channelId === '20' && { invoice: { invoiceType: '23', invoiceTitle: '个人' } }),
    };
  });
}

/**
 * Stores of tenant T4 start without past records.
 */
const isBuyable = ({ tenantId }: { tenantId: string }) => tenantId !== 'T4';
const records = stored('couponVerifications', () => stores.filter(isBuyable).flatMap(({ id }) => yearOf(Number(id))));

/**
 * An undefined shop matches no record and gives an empty list.
 */
export const verificationsOf = (shopId: number | undefined): readonly Verification[] =>
  records.value.filter((one) => one.shopId === shopId);

/** A coupon that was taken back can be verified again. */
export const isVerified = (couponId: string): boolean =>
  records.value.some(({ id, isRevoked }) => id === couponId && !isRevoked);

/**
 * Callers must test `isVerified` beforehand, since nothing here stops a second record for the same
 * coupon.
 */
export function keepVerifications(added: ReadonlyArray<Omit<Verification, 'verificationId' | 'time'>>): void {
  records.change((all) => {
    for (const one of added) {
      // The length is read anew for each coupon and grows by one, so a batch gets consecutive
      // numbers. Starting at 90000 keeps them apart from the past rows, which end at 00070.
      const verificationId = `HX${one.shopId}${String(90_000 + all.length)}`;
      all.unshift({ ...one, verificationId, time: dayjs().format(TIME) });
    }
  });
}

/** How long what was given can be used, in days. */
export const VALID = 90;
/**
 * Whole days, rounded down: 47 hours count as 1.
 */
export const ageOf = ({ time }: Verification): number => dayjs().diff(dayjs(time), 'day');

/** Their kinds of goods begin so. */
const APPLIANCES = ['11', '12', '13', '14'];

/** The maker's coupons that a customer got for them, and can take to the checkout. */
export const vouchersOf = (pin: string): OwnedCoupon[] =>
  records.value
    .filter((one) => one.customerPin === pin && one.gives === 'vexaCoupon' && ageOf(one) < VALID)
    .filter(({ isRevoked, isUsed }) => !isRevoked && !isUsed)
    .map(({ verificationId: id, name: title, amount: worth }) => ({
      id,
      title,
      worth,
      quota: worth,
      kinds: APPLIANCES,
    }));

/** The customer uses what they got, or gets it back. */
export const spendVerification = (verificationId: string, isUsed = true): void =>
  records.change((all) => {
    const record = all.find((one) => one.verificationId === verificationId);
    // Giving back also clears the time of use. An id without a record changes nothing.
    if (record) Object.assign(record, { isUsed, usedTime: isUsed ? dayjs().format(TIME) : undefined });
  });

export const revokeVerification = (verificationId: string): void =>
  records.change((all) => {
    // Neither use nor age is tested here; `revoke` does that before it calls.
    const record = all.find((one) => one.verificationId === verificationId);
    if (record) record.isRevoked = true;
  });
