import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { isMasked } from '#/shell/utils';
import type { InvoiceInfo, InvoiceQualification } from '../settlementRecords';
import type { RegisteredCompany } from './checkoutService';

/** What an order begins with: an ordinary invoice to a person. */
export const startInvoice: InvoiceInfo = {
  invoiceType: 0,
  invoiceTitle: 0,
  invoiceContent: 0,
  invoicePersonalName: '',
  invoiceCompanyName: '',
  invoiceTaxpayerCode: '',
  taxPhone: '',
  taxEmail: '',
};

/** The same for goods that go to this address. */
export const invoiceFor = (address: CustomerAddress | null): InvoiceInfo => ({
  ...startInvoice,
  taxPhone: address?.mobile ?? '',
});

interface Change<I> {
  invoice: I;
  from: CustomerAddress | null;
  to: CustomerAddress | null;
}

/**
 * The invoice once the goods go elsewhere. A person's begins anew. A company's stays; only what it had from the earlier
 * address is that of the new one.
 */
export function invoiceAfter<I extends InvoiceInfo>({ invoice, from, to }: Change<I>): InvoiceInfo | I {
  if (invoice.invoiceType !== 1 && invoice.invoiceTitle !== 1) return invoiceFor(to);
  const hasOwnPhone = invoice.taxPhone && invoice.taxPhone !== from?.mobile;
  return {
    ...invoice,
    ...(!hasOwnPhone && { taxPhone: to?.mobile ?? '' }),
    ...(invoice.addedTaxContacts &&
      !invoice.notCheckAddress && {
        addedTaxContacts: to?.name ?? '',
        addedTaxAddress: to ?? {},
        addedTaxAddressDetail: to?.addressDetail ?? '',
      }),
  };
}

/** An invoice as it goes out with the order: the masked number of an address is nobody's phone. */
export const invoiceToSend = <I extends Partial<InvoiceInfo>>(invoice: I): I =>
  isMasked(invoice.taxPhone ?? '') ? { ...invoice, taxPhone: '' } : invoice;

/** A customer's company as invoices name it; null for one that isn't registered. */
export const qualificationOf = (company?: RegisteredCompany | null): InvoiceQualification | null =>
  company?.taxNo
    ? {
        addedTaxCompanyName: company.company,
        addedTaxTaxpayerCode: company.taxNo,
        addedTaxRegisteredAddress: company.customerRegAddress,
        addedTaxRegisteredPhone: company.customerRegPhone,
        addedTaxOpenBank: company.customerBankName,
        addedTaxBankAccount: company.customerBankAccount,
      }
    : null;
