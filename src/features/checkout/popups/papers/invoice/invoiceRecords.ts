import type { InvoiceInfo } from '../../../settlementRecords';

/** What an invoice popup starts from and hands back: only the fields of its kind are there. */
export type Invoice = Partial<InvoiceInfo>;

/** Where a paper invoice goes: a region, or the whole delivery address. */
export type MailingRegion = NonNullable<InvoiceInfo['addedTaxAddress']>;
