import type { MessageKey } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

// Of normal sales. The remark of all others is called `remark` and has the length of the popup.

const lengths: TenantTable<number> = { T4: 100, default: 60 };
export const getInvoiceRemarkMaxLengthByTenant = (): number => configFunction(lengths);

const titles: TenantTable<MessageKey> = { T4: 'remark', default: 'invoiceRemarks' };
export const getRemarkTitleByTenant = (): MessageKey => configFunction(titles);
