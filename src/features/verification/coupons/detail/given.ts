/*
 * Turns the status codes of a given coupon or equity into a message key and a flag for whether it
 * is still usable, and tells whether it was taken back. The lookups convert the code to a string
 * first, so 2 and '2' find the same entry.
 */
import type { MessageKey } from '#/i18n/i18n';
import type { VerificationDetail } from '../couponRecords';
import { VexacouponStatusCodeEnum as COUPON, equityStatusCodeEnum as EQUITY } from '../enums';

interface State {
  text: MessageKey;
  /** Whether the customer can still use it. */
  isActive?: boolean;
}

const couponStates: Readonly<Record<string, State>> = {
  [COUPON.STALED]: { text: 'couponStaled' },
  [COUPON.EXPIRED]: { text: 'couponExpired' },
  [COUPON.UNUSED]: { text: 'couponUnused', isActive: true },
  [COUPON.USED]: { text: 'couponUsed' },
  [COUPON.DELETED]: { text: 'couponDeleted' },
};
/** A state that nobody knows counts as expired. */
export const couponState = (code: unknown): State => couponStates[String(code)] ?? { text: 'couponExpired' };

/**
 * A partly used equity stays active, since something of it is left.
 */
const equityStates: Readonly<Record<string, State>> = {
  [EQUITY.UNUSED]: { text: 'couponUnused', isActive: true },
  [EQUITY.PARTIALUSED]: { text: 'equityPartlyUsed', isActive: true },
  [EQUITY.USED]: { text: 'couponUsed' },
  [EQUITY.CANCELED]: { text: 'canceled' },
  [EQUITY.STALED]: { text: 'couponStaled' },
};
/**
 * An unknown or missing code gets the unused text but no isActive, so it does not count as usable.
 */
export const equityState = (code: unknown): State => equityStates[String(code)] ?? { text: 'couponUnused' };

/** Whether the customer has lost it again. */
export const isTakenBack = ({ vexaCouponInfo, equityInfo }: Partial<VerificationDetail>): boolean =>
  vexaCouponInfo?.couponStatusCode === COUPON.DELETED || equityInfo?.equityStatusCode === EQUITY.CANCELED;
