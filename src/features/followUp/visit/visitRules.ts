import dayjs from 'dayjs';
import type { MessageKey } from '#/i18n/i18n';
import { isPhoneCorrectByTenant } from '#/i18n/tenant';
import { isTextCorrectEmoji } from '#/shell/utils';
import { INTERESTED, TO_FOLLOW_UP } from '../customer/intentions';
import { DocumentTypeEnum, type FollowUpRecord, SourceTypeEnum } from '../followUpRecords';

export interface VisitForm {
  /** One of `IntentionTagEnum`; 0 before one is chosen. */
  intentionTag: number;
  customerPhone: string;
  /** "YYYY-MM-DD HH:mm:ss", or nothing. */
  followTime: string;
  content: string;
}

export const emptyVisit: VisitForm = { intentionTag: 0, customerPhone: '', followTime: '', content: '' };

/** Of some prospects nobody has the number until they are interested. */
export function checkShowPhoneInput(sourceType?: number, documentType?: number, intentionTag?: number): boolean {
  const isProspect = sourceType === SourceTypeEnum.QKZH || sourceType === SourceTypeEnum.ZZQK;
  return isProspect && documentType === DocumentTypeEnum.QZPL && intentionTag === INTERESTED;
}

/** Whoever is interested gets a coupon, where their record has one. */
export const sendsCoupon = (coupon: FollowUpRecord['couponInfo'], sourceType?: number): boolean =>
  sourceType !== SourceTypeEnum.TGYH &&
  [coupon?.couponAmount, coupon?.couponSteps, coupon?.expiryDate].some((value) => Boolean(value) && value !== '0');

/** What has to be mended first. */
export function visitFault(visit: VisitForm, asksForPhone: boolean): MessageKey | undefined {
  const { intentionTag, customerPhone, followTime, content } = visit;
  if (isTextCorrectEmoji(content)) return 'noEmoticonsTips';
  if (!intentionTag) return 'selectCustomerTags';
  if (intentionTag === TO_FOLLOW_UP && !followTime) return 'selectFollowUpTime';
  if (followTime && !dayjs(followTime).isAfter(dayjs())) return 'followUpTimePassed';
  return asksForPhone && !isPhoneCorrectByTenant(customerPhone.trim()) ? 'invalidPhoneFormat' : undefined;
}
