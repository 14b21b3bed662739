/*
 * Shows the invoice wishes recorded in a quotation and converts them for the full invoice panel.
 * `invoiceOfQuotation` does the conversion, taking the phone from another field for special
 * invoices. The floor itself branches by tenant: Hong Kong gets receipt lines, others get type,
 * title and content, and either branch renders nothing when there is nothing to tell.
 */
import { type MessageKey, t } from '#/i18n/i18n';
import { isHKTenant } from '#/i18n/tenant';
import { ReceiptLines } from '../detail/floors/ReceiptLines';
import type { Invoice } from '../detail/InvoicePanel';
import { Card, InfoLine } from '../detail/master/parts';
import type { QuotationDetail } from '../quotationRecords';

/**
 * Partial, because the floor also accepts a missing quotation and then works with an empty object.
 */
type Invoiced = Partial<QuotationDetail>;

interface Props {
  provisionalOrderDetail?: Invoiced;
  onPressInvoice?: () => void;
}

const NONE = -1;
const SPECIAL = 1;
/**
 * A type outside this table, say 5, finds no text here, and the floor falls back to
 * `initialNoInvoice`.
 */
const types: Partial<Record<number, MessageKey>> = { 0: 'normalInvoice', [SPECIAL]: 'specialInvoice' };
/**
 * Looked up by text, so a title of 1 and one of '1' both give `company`.
 */
const titles: Partial<Record<string, MessageKey>> = { 0: 'individual', 1: 'company' };

/** What a quotation says about its invoice, in full. */
export const invoiceOfQuotation = (order: Invoiced): Invoice => ({
  type: order.invoiceType,
  isForCompany: String(order.invoiceTitle) === '1',
  personalName: order.invoicePersonalName,
  companyName: order.invoiceCompanyName,
  taxpayerCode: order.invoiceTaxpayerCode,
  phone: order.invoiceType === SPECIAL ? order.addedTaxPhone : order.taxPhone,
  email: order.taxEmail,
  content: order.invoiceContent,
});

/** The invoice that the customer wants; in Hong Kong, to whom the receipt goes. */
export function ProvisionalOrderInvoiceFloorByTenant({ provisionalOrderDetail = {}, onPressInvoice }: Props) {
  // The three fields set apart here are used outside Hong Kong; the receipt is read from the rest.
  const { invoiceType, invoiceTitle, invoiceContent, ...receipt } = provisionalOrderDetail;
  if (isHKTenant()) {
    const { invoicePersonalName, taxPhone, taxEmail } = receipt;
    // One of the three is enough to show the card; it disappears only if name, phone and mail are
    // all empty.
    if (!invoicePersonalName && !taxPhone && !taxEmail) return null;
    return (
      <Card>
        <ReceiptLines name={invoicePersonalName} phone={taxPhone} email={taxEmail} />
      </Card>
    );
  }
  // Some orders have an empty text here.
  if (!String(invoiceType ?? '') || invoiceType === NONE) return null;
  // Undefined for a missing or unknown title; the check below then passes no value on to the line.
  const title = titles[String(invoiceTitle)];
  return (
    <Card>
      <InfoLine label={t('invoiceType')} value={t(types[Number(invoiceType)] ?? 'initialNoInvoice')} />
      <InfoLine label={t('invoiceTitle')} value={title && t(title)} onPress={() => onPressInvoice?.()} />
      <InfoLine label={t('invoiceContent')} value={t(invoiceContent === 0 ? 'productDetails' : 'productCategory')} />
    </Card>
  );
}
