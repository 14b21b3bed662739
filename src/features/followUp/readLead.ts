import { formatDateTime } from '#/shell/utils/dates';
import type { Lead } from './followUpRecords';

/** What is a number in a lead and in the records of its customers, apart from their status. */
export const LEAD_NUMBERS = [
  ...['documentType', 'sourceType', 'intentionTag', 'customerIntentionTag'],
  ...['analyzeFlag', 'analyzeStatus'],
] as const;

/** What names a lead, its customers and what they are about, however long it is. */
export const LEAD_IDS = ['trackCode', 'id', 'businessNo', 'skuId'] as const;

/** A time comes as text or in ms. */
const timeOf = (time: string | number | null | undefined): string | undefined =>
  (typeof time === 'number' ? formatDateTime(time, 'time') : time) || undefined;

/** A lead has a status in words, each of its customers one in numbers. */
export const readLead = (lead: Lead): Lead => ({
  ...lead,
  expireTime: timeOf(lead.expireTime),
  trackDetailItems: lead.trackDetailItems?.map((record) => ({ ...record, status: Number(record.status) })),
});
