import { tradeInInvoiceTypeConfig } from '#/features/cart/settle/orderTypes';
import type { MessageKey } from '#/i18n/i18n';
import type { CheckoutState, InvoiceDemands } from '../model/checkoutModel';
import type { InvoiceInfo, Settlement } from '../settlementRecords';
import type { PlaceOrderConfig } from '../thirdPayRecords';

/** What a way to pay demands in one matter: "invoiceType", "invoiceRemark". */
export const itemOf = (config: PlaceOrderConfig | undefined, itemCode: string): string | undefined =>
  config?.items?.find((item) => item.itemCode === itemCode)?.itemValue;

/** The invoices that the order can have. "1": to a person, "2": to a company, "3": a special one for companies. */
export function invoiceTypeConfig(settlement: Settlement | null, thirdPayConfigs?: PlaceOrderConfig): string[] {
  const demanded = itemOf(thirdPayConfigs, 'invoiceType');
  return ['1', '2', '3'].filter((type) => {
    if (Number(settlement?.totalTradeInAmount) && !(tradeInInvoiceTypeConfig as readonly string[]).includes(type))
      return false;
    return !(Number(settlement?.thirdPayDiscount) > 0 && demanded) || demanded.split(',').includes(type);
  });
}

/** What is to be said of an invoice that a way to pay has chosen and nobody has filled in yet. */
export function missingInInvoice(
  { invoiceType, invoiceTitle, addedTaxContacts, invoiceCompanyName, invoiceTaxpayerCode }: InvoiceInfo,
  { isDisabledName, isDisabledTaxCode }: Omit<InvoiceDemands, 'mainActInfo'>,
): MessageKey | undefined {
  if (invoiceType === 1) return addedTaxContacts ? undefined : 'fillInRecipientInfo';
  if (invoiceTitle !== 1) return undefined;
  const isFilledIn = (isDisabledName || invoiceCompanyName) && (isDisabledTaxCode || invoiceTaxpayerCode);
  return isFilledIn ? undefined : 'enterCorrectCompanyInformation';
}

/** The code of an invoice in that list. */
export function invoiceTypeOf({ invoiceType, invoiceTitle }: Partial<InvoiceInfo>): string {
  if (invoiceType === 1) return '3';
  return invoiceTitle === 1 ? '2' : '1';
}

/** Whether a company's invoice, as it was entered, still goes with what is chosen for the order. */
export function isCompanyInvoiceKept(checkout: CheckoutState, thirdPayConfigs?: PlaceOrderConfig): boolean {
  const { orderCheck: settlement, invoiceInfo } = checkout;
  const type = invoiceTypeOf(invoiceInfo);
  return (
    type !== '1' &&
    invoiceTypeConfig(settlement, thirdPayConfigs).includes(type) &&
    !missingInInvoice(invoiceInfo, checkout)
  );
}
