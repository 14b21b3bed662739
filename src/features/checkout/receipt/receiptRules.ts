import type { PhoneCodeInfo } from '#/features/languages/internationalizationDefaults';
import type { MessageKey } from '#/i18n/i18n';
import { isPhoneNumberCorrect, isPhoneNumberCorrectByHK, looksLikeEmail, nameTextCorrect } from '#/shell/utils';
import type { ReceiptForm } from './receiptRecords';

export const DEFAULT_AREA_CODE = '0086';
const HONG_KONG_AREA_CODE = '0852';
/** Of phone numbers beyond the mainland and Hong Kong. */
const SHORTEST_PHONE = 6;
const DEFAULT_PHONE_MAX_LEN = 20;

/** "0852" is "852". */
const withoutZeros = (areaCode = '') => areaCode.replace(/^0+/, '');

/** "86" and "+86" are "0086", "852" is "0852"; other codes only lose their "+". */
export function normalizePhoneCode(areaCode?: string | number | null): string {
  const code = String(areaCode || '')
    .trim()
    .replace(/^\+/, '');
  return [DEFAULT_AREA_CODE, HONG_KONG_AREA_CODE].find((known) => withoutZeros(known) === withoutZeros(code)) ?? code;
}

export const normalizeCompareValue = (value?: string | number | null): string => String(value ?? '').trim();

export const sanitizeDigits = (text?: string, length?: number): string =>
  (text ?? '').replace(/\D/g, '').slice(0, length);

/** Takes pictures out of a text while it is typed; `nameTextCorrect` finds the rarer ones. */
export const replaceEmoji = (text = ''): string => text.replace(/[\u{1F300}-\u{1F64F}]/gu, '');

export const deriveAreaCode = ({ receiptForm }: { receiptForm: ReceiptForm }): string =>
  receiptForm.phoneAreaCode || HONG_KONG_AREA_CODE;

/** What is known of the country that an area code stands for. */
export function resolvePhoneCodeInfo(
  areaCode: string,
  list: readonly PhoneCodeInfo[] = [],
  current?: Partial<PhoneCodeInfo>,
): Partial<PhoneCodeInfo> | null {
  if (!areaCode) return current ?? null;
  return list.find(({ phoneCode }) => phoneCode === areaCode) ?? { ...current, phoneCode: areaCode };
}

export function hasReceiptChanged(form: ReceiptForm, snapshot: ReceiptForm, areaCode: string): boolean {
  const differs = (field: keyof ReceiptForm) =>
    normalizeCompareValue(form[field]) !== normalizeCompareValue(snapshot[field]);
  if (differs('customerName') || differs('phoneNumber') || differs('email')) return true;
  return normalizeCompareValue(form.phoneAreaCode || areaCode) !== normalizeCompareValue(snapshot.phoneAreaCode);
}

/** Whether there is nothing to save: the receipt is complete and nobody has changed it. */
export const allowSkipSubmit = (isChanged: boolean, snapshot: ReceiptForm, areaCode: string): boolean =>
  !isChanged &&
  [snapshot.customerName, snapshot.phoneNumber, snapshot.phoneAreaCode || areaCode].every(normalizeCompareValue);

function isPhoneCorrect(phone: string, areaCode: string): boolean {
  const code = withoutZeros(areaCode);
  if (code === '86') return isPhoneNumberCorrect(phone);
  if (code === '852') return isPhoneNumberCorrectByHK(phone);
  return phone.length >= SHORTEST_PHONE && phone.length <= DEFAULT_PHONE_MAX_LEN;
}

/** The first thing that keeps a receipt from being saved. */
export function problemOf({ customerName, phoneNumber, email }: ReceiptForm, areaCode: string): MessageKey | undefined {
  const [name, phone, mail] = [customerName, phoneNumber, email].map(normalizeCompareValue) as [string, string, string];
  if (!name) return 'editSalesReceiptNameRequired';
  if (!nameTextCorrect(name)) return 'editSalesReceiptNameInvalid';
  if (!phone) return 'editSalesReceiptPhoneRequired';
  if (!isPhoneCorrect(phone, areaCode)) return 'editSalesReceiptPhoneInvalid';
  if (mail && !looksLikeEmail(mail)) return 'editSalesReceiptEmailInvalid';
  return undefined;
}
