/*
 * Translates between a coupon's invoice and the form shared with checkout, and checks that form.
 * An invoice becomes a form through formOf, faultOf finds the first thing to complain about, and
 * invoiceOf turns a valid form back into an invoice. Ordinary invoices have no field for the kind
 * of title: a tax number is what marks a company in both directions.
 */
import { checkInvoice } from '#/features/checkout/popups/papers/invoice/checkInvoice';
import type { InvoiceForm } from '#/features/checkout/popups/papers/invoice/form';
import { type MessageKey, t } from '#/i18n/i18n';
import type { CouponInvoice, Qualification } from '../couponRecords';
import { invoiceTypeEnum } from '../enums';

const ORDINARY = 0;
export const SPECIAL = 1;
/**
 * Has the same value as SPECIAL but belongs to another entry, selectInvoiceTitle, where 0 is a
 * person.
 */
export const COMPANY = 1;

/** The form that an invoice opens with. Special invoices carry nothing over: their company comes from the tax office. */
export function formOf(invoice: CouponInvoice): InvoiceForm {
  const { invoiceType, invoiceTitle, taxNo, customerPhone, customerEmail } = invoice;
  const isSpecial = invoiceType === invoiceTypeEnum.addedTax;
  // Type '23' with a taxNo opens as a company with name and code filled in. Type '24' opens as
  // special, with the company entries empty even if it has a taxNo.
  const isCompany = !isSpecial && Boolean(taxNo);
  return {
    selectInvoiceType: isSpecial ? SPECIAL : ORDINARY,
    selectInvoiceTitle: isCompany ? COMPANY : 0,
    invoicePersonalName: (!taxNo && invoiceTitle) || t('individual'),
    companyName: (isCompany && invoiceTitle) || '',
    companyCode: (isCompany && taxNo) || '',
    customerPhone: customerPhone ?? '',
    email: customerEmail ?? '',
    // What only the invoices of orders have.
    selectInvoiceContent: 0,
    addedTaxContacts: '',
    addedTaxAddress: {},
    addedTaxAddressDetail: '',
    notCheckAddress: false,
  };
}

/** What is wrong with an entry, or nothing. */
export function faultOf(form: InvoiceForm, knownPhone?: string): MessageKey | undefined {
  if (form.selectInvoiceType !== SPECIAL) return checkInvoice(form, { knownPhones: [knownPhone] });
  if (!form.email.trim()) return 'enterInvoiceEmail';
  // The shared check runs on a copy marked as ordinary, with name and tax code switched off,
  // because a special invoice takes both from the qualification and not from the form.
  const common = { ...form, selectInvoiceType: ORDINARY };
  return checkInvoice(common, { knownPhones: [knownPhone], isDisabledName: true, isDisabledTaxCode: true });
}

/** The invoice that a valid form asks for. */
export function invoiceOf(form: InvoiceForm, qualification: Qualification | null): CouponInvoice {
  const common = { customerPhone: form.customerPhone, customerEmail: form.email.trim() };
  if (form.selectInvoiceType === SPECIAL) {
    const { company, taxNo } = qualification ?? {};
    return { ...common, invoiceType: invoiceTypeEnum.addedTax, invoiceTitle: company, taxNo };
  }
  // For a person no taxNo key is added at all, so formOf opens the result as a personal invoice
  // again.
  const isCompany = form.selectInvoiceTitle === COMPANY;
  return {
    ...common,
    invoiceType: invoiceTypeEnum.electron,
    invoiceTitle: isCompany ? form.companyName.trim() : form.invoicePersonalName,
    ...(isCompany && { taxNo: form.companyCode }),
  };
}
