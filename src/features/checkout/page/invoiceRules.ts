import { tradeInInvoiceTypeConfig } from '#/features/cart/settle/orderTypes';
import type { InvoiceInfo, Settlement } from '../records';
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

/** The code of an invoice in that list. */
export function invoiceTypeOf({ invoiceType, invoiceTitle }: Partial<InvoiceInfo>): string {
  if (invoiceType === 1) return '3';
  return invoiceTitle === 1 ? '2' : '1';
}
