import { KivDialog } from '#/components/common/KivDialog';
import { hasAddedTax } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { PlaceOrderConfig } from '../../thirdPayRecords';
import { invoiceTypeConfig } from '../invoiceRules';

/** The code of special invoices, which only companies with a qualification get. */
export const SPECIAL = '3';
const checkout = () => getStore().getState().orderCheck;

/** The codes of the invoices on offer. Some kinds of sale have no special ones. */
export const offeredInvoices = (settleType: number, thirdPayConfigs: PlaceOrderConfig | undefined): string[] =>
  invoiceTypeConfig(checkout().orderCheck, thirdPayConfigs).filter(
    (type) => type !== SPECIAL || hasAddedTax.includes(settleType),
  );

/** A failed look-up has said so, and doesn't mean that the customer can't have special invoices. */
export const withoutUnknown = (offered: string[]): string[] =>
  checkout().addedTaxInvoiceInfo === undefined ? offered.filter((type) => type !== SPECIAL) : offered;

/** Those that the customer can have. When there are none it says why; a checkout that has closed gives nothing. */
export async function possibleInvoices(
  settleType: number,
  thirdPayConfigs: PlaceOrderConfig | undefined,
): Promise<string[] | undefined> {
  const { visit } = checkout();
  const offered = offeredInvoices(settleType, thirdPayConfigs);
  if (offered.includes(SPECIAL)) await dispatch({ type: 'orderCheck/getInvoiceQualification' });
  if (checkout().visit !== visit) return undefined;
  const possible = offered.filter((type) => type !== SPECIAL || checkout().addedTaxInvoiceInfo);
  if (!possible.length && withoutUnknown(offered).length === offered.length)
    KivDialog.showCommonOnlyConfirm({
      content: t(offered.length ? 'offerNeedsSpecialInvoice' : 'offersWithoutInvoice'),
      confirm: t('confirm'),
      onConfirm: KivDialog.hide,
    });
  return possible;
}
