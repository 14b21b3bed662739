/*
 * Lets staff call a customer and note how it went. `app.leads.getPrivacyNum` opens a sealed phone
 * number and answers with either a number in between or the data for calling through the page.
 * `app.leads.addTrack` writes the visit that `app.leads.queryTrackContent` later lists, and gives
 * the promised coupon on the way. All three work on the follow-ups kept under a `businessNo`,
 * which for a customer of a lead is also the detail id.
 */
import { createHash } from 'node:crypto';
import { INTERESTED } from '#/features/followUp/customer/intentions';
import type { PrivateNumber, PrivateNumberQuery } from '#/features/followUp/followUpRecords';
import type { DocumentVisits, VisitRecord } from '#/features/followUp/panel/followUpService';
import type { TrackingVisit } from '#/features/followUp/visit/visitService';
import { giveForInterest } from '../checkout/data/settlePurse';
import { unseal } from '../core/sealed';
import type { GatewayFunctions } from '../core/types';
import { staffByPin } from '../session/data/staff';
import { calledThroughPage, followUpsOf, noteCall, noteFollowUp } from './data/followUps';
import { shownCustomer } from './shownLead';

/** The same for the same two people. */
export const numberBetween = (staffPin: string, phone: string): string => {
  // The first four bytes of the hash become a number of at most eight digits, padded so that the
  // result always has eleven: 4,000,000,123 leaves 123 and gives 17000000123.
  const mixed = createHash('sha256').update(`${staffPin} ${phone}`).digest().readUInt32BE();
  return `170${String(mixed % 1e8).padStart(8, '0')}`;
};

const throughPage = (customerPhoneEncry: string, userData: object): PrivateNumber => ({
  dataType: 1,
  appCode: 'selvo',
  bizKey: 'follow-up',
  bizType: 3,
  customerPhoneEncry,
  route: '1',
  userData: JSON.stringify(userData),
});

/** What staff do so that no customer is forgotten. */
export const followUpFunctions: GatewayFunctions = {
  'app.leads.getPrivacyNum'(query: PrivateNumberQuery, { pin = '' }) {
    const record = 'customerTrackDetailId' in query ? shownCustomer(query.customerTrackDetailId) : undefined;
    // Refused before anything is noted, so an attempt in quiet hours does not count as a call.
    if (record && !record.dialable) return { success: false, message: '免打扰时段，请稍后再拨' };
    const { customerPhone = '', userData = {} } =
      'customerPhone' in query ? query : { customerPhone: record?.customerPhoneEncrypt };
    const phone = unseal('contact', customerPhone);
    if (!phone) return { success: false, message: '号码已过期，请刷新后重试' };
    // Comes after the number was opened, so an expired one leaves no call behind. A query without
    // a detail id has no customer of a lead to note it for.
    if ('customerTrackDetailId' in query) noteCall(query.customerTrackDetailId);
    // The page gets the number back still sealed, never the opened one.
    if (calledThroughPage.has(phone)) return { data: throughPage(customerPhone, userData) };
    const privacyNum = numberBetween(pin, phone);
    const employeePhoneDes = staffByPin(pin)?.phone;
    return { data: { dataType: 0, privacyNum, privacyNumDes: privacyNum, employeePhoneDes } satisfies PrivateNumber };
  },
  'app.leads.queryTrackContent'({ businessNo }: { businessNo: string }) {
    const visits = followUpsOf(businessNo).map(({ id, staffPin, intentionTag, content, at }) => ({
      id,
      intentionTag,
      trackContent: content,
      trackReturnTime: at,
      shopGuideName: staffByPin(staffPin)?.name,
    }));
    // Without visits the answer is null, not an empty list.
    return { data: visits.length ? ({ trackList: visits } satisfies DocumentVisits) : null };
  },
  'app.leads.addTrack'(visit: VisitRecord | TrackingVisit, { pin = '' }) {
    const intentionTag = Number(visit.intentionTag);
    // Only a customer of a lead can agree on a time or leave another number. For a document
    // `agreed` is undefined, and spreading it below adds nothing.
    const [about, agreed] =
      'trackDetailId' in visit
        ? [visit.trackDetailId, { followTime: visit.followTime, phone: visit.customerPhone ?? '' }]
        : [visit.businessNo];
    // Text that is no number becomes NaN, fails both comparisons and is refused here.
    if (!about || !(intentionTag >= 1 && intentionTag <= 5)) return { success: false, message: '请核对回访记录' };
    // Only the customers of a lead are promised a coupon.
    const { customerPin = '', customerIntentionTag } = ('trackDetailId' in visit && shownCustomer(about)) || {};
    // Any earlier visit rules the coupon out, even one where nobody was reached. The earlier
    // intention has to be read before `noteFollowUp`, or this very visit would count as one.
    if (intentionTag === INTERESTED && customerPin && !customerIntentionTag) giveForInterest(customerPin, about);
    noteFollowUp(about, { staffPin: pin, intentionTag, content: visit.content, ...agreed });
    return {};
  },
};
