import dayjs from 'dayjs';
import { INTERESTED, TO_FOLLOW_UP } from '#/features/followUp/customer/intentions';
import { type Lead as ShownLead, TrackingPackageStatusEnum } from '#/features/followUp/shared/followUpRecords';
import { seal } from '../core/sealed';
import { customerOf, levelOf, maskedName, maskedPhone } from '../customer/data/customers';
import { allOrders, isCancelled } from '../order/data/orders';
import { dice } from '../product/data/goods';
import { followUpsOf } from './data/followUps';
import { personOf } from './data/leadPortraits';
import { allLeads, DOCUMENT, type Lead } from './data/leads';

/** So many days a lead waits, or until the time that was agreed with its customer. */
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

/** A lead with its customers, as staff see them. */
export function shownLead(lead: Lead) {
  const { trackCode, sourceType, documentType, createTime, customers, skuId, skuName, skuImage } = lead;
  const agreed = customers.map(({ businessNo }) => followUpsOf(businessNo)[0]?.followTime ?? '');
  const expireTime = [dayjs(createTime).add(DAYS, 'day').format('YYYY-MM-DD HH:mm:ss'), ...agreed].sort().at(-1);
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
      status: last && last.intentionTag !== TO_FOLLOW_UP ? 1 : 0,
      trackContent: last?.content,
      trackReturnTime: last?.at,
      userTypeNameList: customer && levelOf(customer).userTypeNameList,
      dialable: dice(6, Number(trackCode.slice(-3)), at) > 0,
      convertOpportunityFlag: dice(5, Number(trackCode.slice(-3)), at, 2) > 0,
    };
  });
  const isLate = dayjs().isAfter(expireTime);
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
