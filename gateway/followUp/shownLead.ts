import dayjs from 'dayjs';
import { INTERESTED, TO_FOLLOW_UP } from '#/features/followUp/customer/intentions';
import { type Lead as ShownLead, TrackingPackageStatusEnum } from '#/features/followUp/followUpRecords';
import { seal } from '../core/sealed';
import { customerOf, levelOf, maskedName, maskedPhone } from '../customer/data/customers';
import { allOrders, isCancelled } from '../order/data/orders';
import { dice } from '../product/data/goods';
import { followUpsOf } from './data/followUps';
import { personOf } from './data/leadPortraits';
import { allLeads, DOCUMENT, type Lead } from './data/leads';

/** So many days a customer waits for a call, unless another time was agreed with them. */
const DAYS = 7;
const { waiting, complete, overdue } = TrackingPackageStatusEnum;

/** What somebody who was interested has bought in the store since they were found; a sale is about itself. */
const documentOf = (
  { documentType, shopId, createTime }: Lead,
  { customerPin, businessNo }: Lead['customers'][number],
) =>
  documentType === DOCUMENT.sale
    ? businessNo
    : followUpsOf(businessNo)[0]?.intentionTag === INTERESTED
      ? allOrders().find(
          (order) =>
            order.userPin === customerPin &&
            order.shopId === shopId &&
            order.createTime > createTime &&
            !isCancelled(order),
        )?.id
      : undefined;

/** The number that a customer gave last, or the one of their account. */
export const phoneOf = ({ customerPin, businessNo }: Lead['customers'][number]): string =>
  followUpsOf(businessNo).find((visit) => visit.phone)?.phone || customerOf(customerPin)?.phone || '';

const isToCall = ({ businessNo }: Lead['customers'][number]): boolean => {
  const [last] = followUpsOf(businessNo);
  return !last || last.intentionTag === TO_FOLLOW_UP;
};

/** When the next customer of a lead is to be called, and whether it is too late for all of them. */
export function dueOf({ createTime, customers }: Lead) {
  const end = dayjs(createTime).add(DAYS, 'day').format('YYYY-MM-DD HH:mm:ss');
  const times = customers.filter(isToCall).map(({ businessNo }) => followUpsOf(businessNo)[0]?.followTime || end);
  // What was agreed holds for the whole day.
  const inTime = times.filter((time) => !dayjs().isAfter(time, time === end ? undefined : 'day'));
  const [expireTime = end] = (inTime.length ? inTime : times).sort();
  return { expireTime, isLate: inTime.length === 0 };
}

/** A lead with its customers, as staff see them. */
export function shownLead(lead: Lead) {
  const { trackCode, sourceType, documentType, customers, skuId, skuName, skuImage } = lead;
  const { expireTime, isLate } = dueOf(lead);
  const trackDetailItems = customers.map((record, at) => {
    const { customerPin, businessNo } = record;
    const customer = customerOf(customerPin);
    const [last] = followUpsOf(businessNo);
    const phone = phoneOf(record);
    return {
      id: businessNo,
      businessNo: documentOf(lead, record),
      customerPin,
      ...personOf(customerPin),
      customerName: maskedName(customer?.name ?? ''),
      customerPhoneMask: maskedPhone(phone),
      customerPhoneEncrypt: phone && seal('contact', phone),
      customerIntentionTag: last?.intentionTag,
      status: isToCall(record) ? 0 : 1,
      trackContent: last?.content,
      trackReturnTime: last?.at,
      userTypeNameList: customer && levelOf(customer).userTypeNameList,
      dialable: dice(6, Number(trackCode.slice(-3)), at) > 0,
      convertOpportunityFlag: dice(5, Number(trackCode.slice(-3)), at, 2) > 0,
    };
  });
  const isDone = trackDetailItems.every(({ status }) => status === 1);
  const status = isDone ? complete : isLate ? overdue : waiting;
  return {
    trackCode,
    sourceType,
    documentType,
    status,
    expireTime,
    skuId,
    skuName,
    skuImage,
    trackDetailItems,
  } satisfies ShownLead;
}

/** One customer of a lead. */
export function shownCustomer(id: unknown) {
  const lead = allLeads().find(({ customers }) => customers.some(({ businessNo }) => businessNo === id));
  return lead && shownLead(lead).trackDetailItems.find((record) => record.id === id);
}
