import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import type { InvoiceQualification } from '../../../settlementRecords';
import type { Invoice, MailingRegion } from './invoiceRecords';

export interface OrderInvoicePopupProps {
  customerPhone?: string;
  email?: string;
  invoicePersonalName?: string;
  companyName?: string;
  companyCode?: string;
  /** Codes as in the invoice. */
  type?: number;
  invoiceTitle?: number | null;
  invoiceContent?: number;
  addedTaxContacts?: string;
  notCheckAddress?: boolean;
  addedTaxAddress?: MailingRegion | null;
  addedTaxAddressDetail?: string;
  /** The order's delivery address. */
  checkAddress?: Partial<CustomerAddress> | null;
  /** Without one there is no special invoice. */
  addedTaxInvoiceInfo?: InvoiceQualification | null;
  /** Special invoices are on offer; `config` decides it where it is given. */
  hasAddedTax?: boolean;
  /** "1": to persons, "2": to companies, "3": special invoices. */
  config?: readonly string[] | null;
  /** The name, or the taxpayer code, comes from elsewhere and isn't checked. */
  isDisabledName?: boolean;
  isDisabledTaxCode?: boolean;
  onSubmitDate?: (invoice: Invoice) => void;
  onHide?: () => void;
}
