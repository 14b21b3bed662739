import { KivDialog } from '#/components/dialog/KivDialog';
import { hasAddedTax } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { notePage } from '#/shell/Actions';
import type { Sale } from '#/shell/store';
import type { CheckoutState } from '../../model/checkoutModel';
import type { PlaceOrderConfig } from '../../thirdPayRecords';
import { invoiceTypeConfig } from '../invoiceRules';
import { type CheckoutModel, checkoutOf } from '../useCheckout';

/** The code of special invoices, which only companies with a qualification get. */
export const SPECIAL = '3';

/** The codes of the invoices on offer. Some kinds of sale have no special ones. */
export const offeredInvoices = (
  { orderCheck }: CheckoutState,
  settleType: number,
  thirdPayConfigs: PlaceOrderConfig | undefined,
): string[] =>
  invoiceTypeConfig(orderCheck, thirdPayConfigs).filter((type) => type !== SPECIAL || hasAddedTax.includes(settleType));

/** A failed look-up has said so, and doesn't mean that the customer can't have special invoices. */
export const withoutUnknown = ({ addedTaxInvoiceInfo }: CheckoutState, offered: string[]): string[] =>
  addedTaxInvoiceInfo === undefined ? offered.filter((type) => type !== SPECIAL) : offered;

/** Those that the customer can have. When there are none it says why; a checkout that has closed gives nothing. */
export async function possibleInvoices(
  model: CheckoutModel,
  settleType: number,
  thirdPayConfigs: PlaceOrderConfig | undefined,
  sale: Sale,
): Promise<string[] | undefined> {
  const checkout = () => checkoutOf(model, sale);
  const { visit } = checkout();
  const isStillOnTop = notePage();
  const offered = offeredInvoices(checkout(), settleType, thirdPayConfigs);
  if (offered.includes(SPECIAL)) await sale.dispatch({ type: `${model}/getInvoiceQualification` as const });
  if (checkout().visit !== visit) return undefined;
  const possible = offered.filter((type) => type !== SPECIAL || checkout().addedTaxInvoiceInfo);
  if (!possible.length && isStillOnTop() && withoutUnknown(checkout(), offered).length === offered.length)
    KivDialog.showCommonOnlyConfirm({
      content: t(offered.length ? 'offerNeedsSpecialInvoice' : 'offersWithoutInvoice'),
      confirm: t('confirm'),
      onConfirm: KivDialog.hide,
    });
  return possible;
}
