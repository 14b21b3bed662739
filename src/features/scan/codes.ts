import { isIOSBefore } from '#/host/iosBefore';
import type { CodeType } from '#/host/KivCamera';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';

/** The kinds of codes that scanners read, in the order in which they are asked for. */
const CODE_TYPE_ENUM = {
  CODE_128: 'code-128',
  CODE_39: 'code-39',
  CODE_93: 'code-93',
  CODABAR: 'codabar',
  EAN_13: 'ean-13',
  EAN_8: 'ean-8',
  ITF: 'itf',
  UPC_E: 'upc-e',
  UPC_A: 'upc-a',
  QR: 'qr',
  PDF_417: 'pdf-417',
  AZTEC: 'aztec',
  DATA_MATRIX: 'data-matrix',
} as const satisfies Record<string, CodeType>;

/** Of these kinds, or of all, those that the camera knows: an older iOS refuses the whole list over one of them. */
export function readableTypes(types: readonly CodeType[] = Object.values(CODE_TYPE_ENUM)): CodeType[] {
  const isOldIOS = isIOSBefore('15.4');
  return types.filter((type) => !(isOldIOS && type === CODE_TYPE_ENUM.CODABAR));
}

/** What a text is to those who look up products: told by the text alone. */
const SCAN_CODE_TYPE_V1_ENUM = { priceTag: 'priceTag', 69: '69', SA: 'SA', other: 'other' } as const;
type CodeClass = (typeof SCAN_CODE_TYPE_V1_ENUM)[keyof typeof SCAN_CODE_TYPE_V1_ENUM];

/** Side of the square in which a code is to lie, as a design size. */
export const SCAN_BOX_WIDTH = 310;
/** In ms. */
export const DEFAULT_SCAN_INTERVAL = 3000;

export const SCAN_BOTTOM_BTN_TYPE_ENUM = () => ({ manualInput: { key: 'manualInput', label: t('manualInput') } });

/** @public */
export const TEXT_INPUT_KEYBOARD_TYPE_ENUM = {
  default: 'default',
  numberPad: 'number-pad',
  decimalPad: 'decimal-pad',
  numeric: 'numeric',
  emailAddress: 'email-address',
  phonePad: 'phone-pad',
} as const;

/** What a scanner component gives to its owner. */
export interface ScannerResult {
  isManualInput: boolean;
  /** Null for a typed code. */
  codeType: CodeType | null;
  codeValue: string;
}

/** Stand before the number of a price tag; the first wins, wherever it stands. */
const markers = ['?id=', '?scene='];

/** The class of a scanned text, and what of it counts. */
export function transformToV1CodeResult(
  text = '',
  disablePriceTagParse = false,
): { codeType: CodeClass; data: string } {
  const marker = disablePriceTagParse ? undefined : markers.find((one) => text.includes(one));
  if (marker) return { codeType: 'priceTag', data: text.slice(text.indexOf(marker) + marker.length) };
  return { codeType: text.startsWith('69') ? '69' : 'other', data: text };
}

/** The same for a text typed on the plain scan page, which also knows the codes of samples. */
export function classOfTyped(text: string): CodeClass {
  const start = text.slice(0, 2);
  return start === '69' || start === 'SA' ? start : 'other';
}

/** The first element for each value of a field. */
export function arrayUnique<T, K extends keyof T>(list: readonly T[], key: K): T[] {
  const seen = new Set<T[K]>();
  return list.filter((item) => !seen.has(item[key]) && seen.add(item[key]));
}

/** The screen on top, or null before there is one. */
export const getCurrentRouteName = (): string | null => Actions.getCurrentRoutes().at(-1)?.routeName ?? null;
