/** True for none, the empty text and blanks; no other value counts as an empty text. */
export const isNullStr = (value: unknown): value is null | undefined | '' =>
  value === null || value === undefined || (typeof value === 'string' && !value.trim());

const isMainlandPhone = /^1[3-9]\d{9}$/;
const isHongKongPhone = /^[2-9]\d{7}$/;
const isPhoneAnywhere = /^\d{4,15}$/;

export const isPhoneNumberCorrect = (text: string): boolean => isMainlandPhone.test(text);
export const isPhoneNumberCorrectByHK = (text: string): boolean => isHongKongPhone.test(text);

/** Checks a phone number by its country: "CN" or the calling code, with or without leading zeros. */
export function isPhoneNumberCorrectByCountryCode(text: string, countryCode = 'CN'): boolean {
  const code = countryCode.replace(/^0+/, '');
  if (code === 'CN' || code === '86') return isPhoneNumberCorrect(text);
  if (code === 'HK' || code === '852') return isPhoneNumberCorrectByHK(text);
  return isPhoneAnywhere.test(text);
}

export const looksLikeEmail = (text: string): boolean => /[^@]@[^@]+\.[^@]/.test(text);

// Signs such as © are text unless a selector asks for the coloured picture.
const picture = String.raw`(?:(?![©®™])\p{Extended_Pictographic}|[©®™]\uFE0F)(?:\uFE0F|\p{Emoji_Modifier})?`;
const emoji = String.raw`(?:\p{Regional_Indicator}{1,2}|[\d#*]\uFE0F?\u20E3|${picture}(?:\u200D${picture})*|\p{Emoji_Modifier})[\u{E0020}-\u{E007F}]*`;
const hasEmoji = new RegExp(emoji, 'u');
const everyEmoji = new RegExp(emoji, 'gu');

export const isTextCorrectEmoji = (text: string): boolean => hasEmoji.test(text);
export const replaceEmoji = (text: string): string => text.replace(everyEmoji, '');

/** Signs of markup and code, and characters that nothing shows. */
const hasSpecialCharacter = /[<>{}\\^`|]|(?![\n\r\t])[\p{Cc}\p{Cf}\p{Cs}\p{Co}]/u;

/** Whether a free text holds neither emoji nor special characters. */
export const isInputTextCorrect = (text: string): boolean => !hasSpecialCharacter.test(text) && !hasEmoji.test(text);

/** Letters of any script, with what stands between the parts of names, also of companies. */
const isName = /^[\p{L}\p{M}\d .·•‧・．'’\-&()（）]*$/u;

export const nameTextCorrect = (text: string): boolean => isName.test(text);

/** A name for lists that others may see: its first character. */
export function replaceName(name?: string | null): string {
  const [first = '', ...rest] = name ?? '';
  return first + '*'.repeat(rest.length);
}

/** An address for lists that others may see: without the numbers of house and flat. */
export const replaceAddress = (address?: string | null): string => (address ?? '').replace(/\d/g, '*');

/** A phone number with its middle hidden, of short ones as well. */
export function maskedPhone(phone?: string | null): string {
  if (!phone) return '';
  const shown = phone.length >= 11 ? 7 : Math.max(0, phone.length - 4);
  const end = Math.ceil(shown / 2);
  return `${phone.slice(0, shown - end)}****${phone.slice(phone.length - end)}`;
}

/** Whether a part of the text is hidden, as of a number that the server knows in full. */
export const isMasked = (text: string): boolean => text.includes('*');

/** Length where a character beyond Latin takes two bytes. */
export const getByteLen = (text: string): number =>
  [...text].reduce((length, character) => length + (character > '\u00FF' ? 2 : 1), 0);

export const isHttpUrl = (text: unknown): boolean => typeof text === 'string' && /^https?:\/\/\S+$/i.test(text);

export function testJSON(text: unknown): boolean {
  if (typeof text !== 'string') return false;
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/** Orders dotted versions: -1 when a is the lower one. */
export function compareVersion(a: string, b: string): -1 | 0 | 1 {
  const [left, right] = [a.split('.').map(Number), b.split('.').map(Number)];
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] || 0) - (right[i] || 0);
    if (difference) return difference < 0 ? -1 : 1;
  }
  return 0;
}

/** Base64 of a text. Line ends become LF; each half of a character beyond 16 bits is written by itself. */
export function base64(text: string): string {
  const bytes: number[] = [];
  for (const unit of text.replace(/\r\n/g, '\n').split('')) {
    const code = unit.charCodeAt(0);
    if (code < 0x80) bytes.push(code);
    else if (code < 0x800) bytes.push(0xc0 | (code >> 6), 0x80 | (code & 0x3f));
    else bytes.push(0xe0 | (code >> 12), 0x80 | ((code >> 6) & 0x3f), 0x80 | (code & 0x3f));
  }
  return btoa(bytes.map((byte) => String.fromCharCode(byte)).join(''));
}
