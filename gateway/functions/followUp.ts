/*
 * Provides numbers for calling customers and keeps records of follow-up visits. A call request
 * unseals the customer's phone and then answers either with data for a calling page or with a
 * number derived from staff pin and phone. Visit records are written and read by business number,
 * and the staff name is looked up on reading.
 */
import { createHash } from 'node:crypto';
import type { DocumentVisits, VisitRecord } from '#/features/followUp/panel/followUpService';
import type { PrivateNumber, PrivateNumberQuery } from '#/features/followUp/records';
import { calledThroughPage, followUpsOf, noteFollowUp } from '../data/followUps';
import { staffByPin } from '../data/staff';
import { unseal } from '../sealed';
import type { GatewayFunctions } from '../types';

/** The same for the same two people. */
const numberBetween = (staffPin: string, phone: string): string => {
  // Takes the first four bytes of the hash as a number and keeps its last eight digits, padded
  // with zeros. A remainder of 4217 gives 17000004217, always 11 digits, and nothing needs storing
  // for the result to repeat.
  const mixed = createHash('sha256').update(`${staffPin} ${phone}`).digest().readUInt32BE();
  return `170${String(mixed % 1e8).padStart(8, '0')}`;
};

const throughPage = (customerPhoneEncry: string, userData: object): PrivateNumber => ({
  ...{ dataType: 1, appCode: 'selvo', bizKey: 'follow-up', bizType: 3, customerPhoneEncry, route: '1' },
  userData: JSON.stringify(userData),
});

/** What staff do so that no customer is forgotten. */
export const followUpFunctions: GatewayFunctions = {
  'app.leads.getPrivacyNum'({ customerPhone, userData }: PrivateNumberQuery, { pin = '' }) {
    const phone = unseal('contact', customerPhone);
    if (!phone) return { success: false, message: '号码已过期，请刷新后重试' };
    // The set is searched by the unsealed phone, but the answer passes on the sealed value as
    // received.
    if (calledThroughPage.has(phone)) return { data: throughPage(customerPhone, userData) };
    const privacyNum = numberBetween(pin, phone);
    const employeePhoneDes = staffByPin(pin)?.phone;
    return { data: { dataType: 0, privacyNum, privacyNumDes: privacyNum, employeePhoneDes } satisfies PrivateNumber };
  },
  'app.leads.queryTrackContent'({ businessNo }: { businessNo: string }) {
    const visits = followUpsOf(businessNo).map(({ id, staffPin, intentionTag, content, at }) => ({
      ...{ id, intentionTag, trackContent: content, trackReturnTime: at },
      shopGuideName: staffByPin(staffPin)?.name,
    }));
    // No visits are answered with null, not with an empty trackList.
    return { data: visits.length ? ({ trackList: visits } satisfies DocumentVisits) : null };
  },
  'app.leads.addTrack'({ businessNo, intentionTag, content }: VisitRecord, { pin = '' }) {
    // The tag may arrive as text, so it is converted for the range check and again for storing. A
    // tag that isn't a number fails the comparison.
    if (!businessNo || !(Number(intentionTag) >= 1 && Number(intentionTag) <= 5))
      return { success: false, message: '请核对回访记录' };
    noteFollowUp(businessNo, { staffPin: pin, intentionTag: Number(intentionTag), content });
    return {};
  },
};
