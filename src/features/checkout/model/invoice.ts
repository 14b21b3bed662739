import { isMasked } from '#/shell/utils';
import type { InvoiceInfo } from '../records';

/** An invoice as it goes out with the order: the masked number of an address is nobody's phone. */
export const invoiceToSend = (invoice: InvoiceInfo): InvoiceInfo =>
  isMasked(invoice.taxPhone) ? { ...invoice, taxPhone: '' } : invoice;
