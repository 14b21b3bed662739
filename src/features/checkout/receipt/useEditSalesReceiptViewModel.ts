/*
 * Joins the receipt's data, form, UI and submit hooks into one object for the page, and derives
 * `canSubmit` from the rules in problemOf.
 */
import type { SalesReceiptProps } from './receiptRecords';
import { problemOf } from './receiptRules';
import { useReceiptData } from './useReceiptData';
import { useReceiptForm } from './useReceiptForm';
import { useReceiptSubmit } from './useReceiptSubmit';
import { useReceiptUI } from './useReceiptUI';

/** All that the page of a customer's receipt shows and does. */
export function useEditSalesReceiptViewModel(pin: string | null, { refresh }: SalesReceiptProps) {
  // Comes first, since the form hook needs its `phoneMaxLength` and the submit hook its `loaded`.
  const data = useReceiptData(pin);
  const form = useReceiptForm(data.phoneMaxLength);
  const ui = useReceiptUI();
  const onSubmit = useReceiptSubmit({ pin, loaded: data.loaded, refresh });
  return { ...data, ...form, ...ui, onSubmit, canSubmit: !problemOf(data.receiptForm, data.phoneCode) };
}
