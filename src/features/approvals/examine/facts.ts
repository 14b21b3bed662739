import type { Fact } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import type { DiscountAudit, QuotedOrder } from './documents';

/** Whether a record has come. */
export const isThere = (record: object): boolean => Object.keys(record).length > 0;

/** The store's own discount, and what it leaves. */
export const factsOfAudit = (audit: DiscountAudit): readonly Fact[] => [
  [t('customer'), audit.customerName],
  [t('receiptTotal'), moneyText(audit.originalPrice)],
  [t('approvalDiscount'), moneyText(audit.discountPrice)],
  [t('dealPrice'), moneyText(audit.realPrice)],
  [t('approvalLowestPrice'), moneyText(audit.lowestPrice)],
];

/** The coupons that a quotation brings back. */
export const factsOfOffer = ({ activityName, discountPrice, remainingAmount }: QuotedOrder): readonly Fact[] => [
  [t('approvalCouponOffer'), activityName],
  [t('approvalCouponAmount'), moneyText(discountPrice)],
  [t('approvalCouponsLeft'), moneyText(remainingAmount)],
];

/** The quotation, what is asked for, and what remains to be paid. */
export const factsAround = ({ orderCode, realPrice }: QuotedOrder, facts: readonly Fact[]): readonly Fact[] => [
  [t('approvalQuotation'), orderCode],
  ...facts,
  [t('approvalToPay'), moneyText(realPrice)],
];
