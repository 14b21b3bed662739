/*
 * Translates the invoice of the checkout into the fields and codes that orders of services use.
 * Whether the invoice is special decides the type sent and whether the qualification is read at
 * all; the kind of title decides whose name and which taxpayer code go along.
 */
import { invoiceToSend } from '#/features/checkout/model/invoice';
import type { Invoice } from '#/features/checkout/popups/papers/invoice/invoiceRecords';
import type { InvoiceQualification } from '#/features/checkout/settlementRecords';

const SPECIAL = { chosen: 1, sent: 2 } as const;
const ELECTRONIC = 3;
const TITLE = { individual: 4, company: 5 } as const;

/** The chosen invoice as orders of services want it: with codes of their own, and all that the tax office knows. */
export function handleInvoiceInfo(invoice: Invoice, qualification?: InvoiceQualification | null) {
  const isSpecial = invoice.invoiceType === SPECIAL.chosen;
  const titles = [TITLE.individual, TITLE.company] as const;
  // The title is an index: 0 gives 4 for a person, 1 gives 5 for a company. A missing title
  // becomes NaN, which finds nothing, so the header type stays undefined.
  const electronHeaderType = titles[invoice.invoiceTitle ?? Number.NaN];
  const isForPerson = electronHeaderType === TITLE.individual;
  // Empty unless the invoice is special and a qualification is there; the company fields below
  // then fall back to null.
  const company = (isSpecial && qualification) || {};
  const given = electronHeaderType === TITLE.company ? invoice.invoiceTaxpayerCode : null;
  const { provinceId, cityId, countyId, townId } = invoice.addedTaxAddress ?? {};
  return {
    invoiceType: isSpecial ? SPECIAL.sent : ELECTRONIC,
    electronHeaderType,
    electronTitleName: isForPerson ? invoice.invoicePersonalName : invoice.invoiceCompanyName,
    taxpayerCode: isSpecial ? company.addedTaxTaxpayerCode : given,
    electronContent: invoice.invoiceContent,
    taxPhone: invoiceToSend(invoice).taxPhone,
    taxEmail: invoice.taxEmail,
    taxContacts: invoice.addedTaxContacts,
    registeredAddress: company.addedTaxRegisteredAddress ?? null,
    registeredPhone: company.addedTaxRegisteredPhone ?? null,
    taxOpenBank: company.addedTaxOpenBank ?? null,
    taxBankAccount: company.addedTaxBankAccount ?? null,
    provinceId,
    cityId,
    countyId,
    townId,
    address: invoice.addedTaxAddressDetail,
    companyName: company.addedTaxCompanyName ?? null,
  };
}

export type ServiceInvoice = ReturnType<typeof handleInvoiceInfo>;
