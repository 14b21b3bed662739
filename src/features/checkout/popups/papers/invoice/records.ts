import type { InvoiceInfo } from '../../../records';

/** What an invoice popup starts from and hands back: only the fields of its kind are there. */
export type Invoice = Partial<InvoiceInfo>;

/** Where a paper invoice goes: a region, or the whole delivery address. */
export type MailingRegion = NonNullable<InvoiceInfo['addedTaxAddress']>;

/** Allows a customer special invoices, even without any field. */
export interface InvoiceQualification {
  addedTaxCompanyName?: string;
  addedTaxTaxpayerCode?: string;
  addedTaxRegisteredAddress?: string;
  addedTaxRegisteredPhone?: string;
  addedTaxOpenBank?: string;
  addedTaxBankAccount?: string;
}
