/*
 * Decides whether an invoice form can be sent, and turns it into the record to send.
 * `checkInvoice` stops at the first mistake and gives its message key: phone and email come first,
 * then what the chosen type and title need. `invoiceOf` checks nothing itself, so it should follow
 * a `checkInvoice` that found nothing.
 */
import type { MessageKey } from '#/i18n/i18n';
import { isPhoneCorrectByTenant } from '#/i18n/tenant';
import { isMasked, isNullStr, looksLikeEmail } from '#/shell/utils';
import type { InvoiceForm } from './form';
import type { Invoice } from './invoiceRecords';

export interface InvoiceRules {
  /** The name, or the taxpayer code, comes from elsewhere and isn't checked. */
  isDisabledName?: boolean;
  isDisabledTaxCode?: boolean;
  /** Numbers of the customer as they came, which may hide their middle. */
  knownPhones?: ReadonlyArray<string | null | undefined>;
}

const looksLikeName = /^[ a-zA-Z\d\u4E00-\u9FA5]+$/;

function isPhone(phone: string, knownPhones: InvoiceRules['knownPhones'] = []): boolean {
  // A masked number can't be checked digit by digit, so it has to equal a known one: "139***"
  // fails where "139****0101" is known.
  return isMasked(phone) ? knownPhones.includes(phone) : isPhoneCorrectByTenant(phone);
}

/** What is wrong with an entry, or nothing. */
export function checkInvoice(form: InvoiceForm, rules: InvoiceRules = {}): MessageKey | undefined {
  const { invoicePersonalName: name, email } = form;
  if (!isPhone(form.customerPhone, rules.knownPhones)) return 'enterCorrectRecipientInfo';
  if (!isNullStr(email) && !looksLikeEmail(email)) return 'correctEmailRequired';
  if (form.selectInvoiceType === 1) {
    const isMissing = [form.addedTaxContacts, form.addedTaxAddressDetail, email].some(isNullStr);
    return isMissing ? 'fillInRecipientInfo' : undefined;
  }
  if (form.selectInvoiceTitle === 1) {
    // A disabled field counts as filled in, while the other one is still required.
    const hasName = rules.isDisabledName || !isNullStr(form.companyName);
    const hasCode = rules.isDisabledTaxCode || !isNullStr(form.companyCode);
    return hasName && hasCode ? undefined : 'enterCorrectCompanyInformation';
  }
  if (rules.isDisabledName) return undefined;
  // Just the empty name is missing here. Two blanks go on to the pattern, which allows them.
  if (!name) return 'enterIndividualName';
  return looksLikeName.test(name) ? undefined : 'enterCorrectIndividualName';
}

/** The invoice that a valid form asks for. */
export function invoiceOf(form: InvoiceForm): Invoice {
  const common = { invoiceContent: form.selectInvoiceContent, taxPhone: form.customerPhone, taxEmail: form.email };
  if (form.selectInvoiceType === 1) {
    const { addedTaxContacts, notCheckAddress, addedTaxAddress, addedTaxAddressDetail } = form;
    return { ...common, invoiceType: 1, addedTaxContacts, notCheckAddress, addedTaxAddress, addedTaxAddressDetail };
  }
  // The form keeps what was typed for the other title, so those fields are blanked here.
  const isCompany = form.selectInvoiceTitle === 1;
  return {
    ...common,
    invoiceType: 0,
    invoiceTitle: form.selectInvoiceTitle,
    invoicePersonalName: isCompany ? '' : form.invoicePersonalName,
    invoiceCompanyName: isCompany ? form.companyName : '',
    invoiceTaxpayerCode: isCompany ? form.companyCode : '',
  };
}
