/*
 * Looks up what the remark on an invoice is called and how long it may be, both from one table
 * entry, so that title and limit belong together.
 */
import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

const invoiceRemarks: TenantTable<{ title: MessageKey; maxLength: number }> = {
  T4: { title: 'remark', maxLength: 100 },
  default: { title: 'invoiceRemarks', maxLength: 60 },
};
export const getInvoiceRemarkMaxLengthByTenant = (): number => configFunction(invoiceRemarks).maxLength;
/** Message key of what the remark is called. */
export const getRemarkTitleByTenant = (): MessageKey => configFunction(invoiceRemarks).title;
