/*
 * Checks what staff typed on the submit form and turns it, with the recycle state and the
 * customer, into the record that goes out as an order. `faultOf` stops at the first obstacle and
 * gives its message key; `renewOrder` checks nothing itself, so it relies on `faultOf` having
 * returned undefined for the same entries. Both trim, so what was checked is what gets sent.
 */
import type { CustomerInfo } from '#/features/session/sessionRecords';
import { type MessageKey, t } from '#/i18n/i18n';
import type { RootState } from '#/shell/store';
import { chosenClass, recycleRegion } from '../recycleState';
import type { RenewOrderRecord } from '../tradeInService';

/** What staff enter: whom the visitor asks for, and where. */
export interface Contact {
  contactName: string;
  contactPhone: string;
  detailAddress: string;
  remarks: string;
}

export const noContact: Contact = { contactName: '', contactPhone: '', detailAddress: '', remarks: '' };

/**
 * Exactly eleven digits once the ends are trimmed: " 13900000101 " passes, while "139 0000 0101"
 * fails on its inner spaces.
 */
export const isMobile = (text: string): boolean => /^\d{11}$/.test(text.trim());

/** The first thing that is missing, from the top of the page down. */
export function faultOf(
  { mobile }: Partial<CustomerInfo>,
  { contactName, contactPhone, detailAddress }: Contact,
  isAgreed: boolean,
): MessageKey | undefined {
  // A customer of `{}`, as `useOrderCustomer` holds while it loads somebody, stops here.
  if (!mobile) return 'pleaseGetCustomerMobile';
  if (!contactName.trim()) return 'enterContactName';
  // Emptiness comes before the format, or a blank phone would be reported as a malformed one.
  if (!contactPhone.trim()) return 'enterContactMobile';
  if (!isMobile(contactPhone)) return 'contactMobileFormatError';
  if (!detailAddress.trim()) return 'enterDetailedAddress';
  return isAgreed ? undefined : 'agreeOldRecycleAgreement';
}

/** What the order says beside the entries: the product, its region and the subsidy. */
export function renewOrder(
  state: RootState,
  customer: Partial<CustomerInfo>,
  contact: Contact,
  appointmentDate?: string,
): RenewOrderRecord {
  const region = recycleRegion(state);
  // The size may still be `{}` or have a null `priceObj`, hence the optional reads below.
  const { chosenSizeItem: size, activityId } = state.oldToNew;
  // An empty nickname falls back to the translated word. The town's two fields go in only with a
  // street name, because a missing street may still carry the code "0".
  return {
    customerPin: customer.pin,
    customerMobile: customer.mobile,
    customerName: customer.nickname || t('customer'),
    appointmentDate,
    receiverName: contact.contactName.trim(),
    receiverMobile: contact.contactPhone.trim(),
    provinceRegionCode: region.provinceRegionCode,
    provinceRegionName: region.province,
    cityRegionCode: region.cityRegionCode,
    cityRegionName: region.city,
    countyRegionCode: region.districtRegionCode,
    countyRegionName: region.district,
    ...(region.street && { townRegionCode: region.streetRegionCode, townRegionName: region.street }),
    detailAddress: contact.detailAddress.trim(),
    classificationCode: size.classificationCode,
    classificationName: size.classificationName,
    classificationImageUrl: chosenClass(state)?.imageUrl ?? undefined,
    standardCode: size.code,
    standardName: size.name,
    merchantCode: size.priceObj?.merchantCode,
    minPrice: size.priceObj?.minPrice,
    maxPrice: size.priceObj?.maxPrice,
    paymentType: size.priceObj?.paymentType,
    activity_id: activityId,
    orderType: 2,
    fromSubChannel: 1,
    operatorName: state.Common.userInfo.userName,
    orderRemark: contact.remarks.trim(),
  };
}
