/*
 * Strips from typed text what a receipt field shouldn't hold and dispatches the rest to the store,
 * one field at a time.
 */
import { dispatch } from '#/shell/store';
import type { ReceiptForm } from './receiptRecords';
import { DEFAULT_AREA_CODE, replaceEmoji, sanitizeDigits } from './receiptRules';

export const setFormValue = (field: keyof ReceiptForm, value: string): void =>
  dispatch({ type: 'EditSalesReceipt/setFormValue', payload: { field, value } });

/** Cleans what is typed. */
export const useReceiptForm = (phoneMaxLength: number) => ({
  onChangeName: (text: string) => setFormValue('customerName', replaceEmoji(text)),
  // Keeps digits only, then cuts to the limit: "6123-0102" becomes "61230102" where eight digits
  // are allowed.
  onChangePhone: (text: string) => setFormValue('phoneNumber', sanitizeDigits(text, phoneMaxLength)),
  onChangeEmail: (text: string) => setFormValue('email', text.replace(/\s/g, '')),
  onChangeAreaCode: (areaCode: string) => setFormValue('phoneAreaCode', areaCode || DEFAULT_AREA_CODE),
});
