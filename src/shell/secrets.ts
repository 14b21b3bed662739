import { isRecord } from './utils/records';

/** Parts of names that tell a secret: anywhere in the name, at its end, or the whole name. */
const anywhere = 'ticket|passw|pwd|secret|cookie|phone|mobile';
const atEnd = 'token|signature';
const whole =
  'a2|cashierA2|wskey|captcha|smsCode|verifyCode|authorization|qrCode|originalCode|encryptedCode|cardNums?|couponKey|receiveFormNum';

const secretName = new RegExp(`${anywhere}|(?:${atEnd})$|^(?:${whole})$`, 'i');

/** Texts hold JSON, JSON within JSON, addresses and cookies: signs may be escaped, or percent codes. */
const slash = `\\\\|%(?:25)*5C`;
const quote = `(?:${slash})*(?:["']|%(?:25)*22)`;
const begin = '(?:(?<![a-z])|(?<=%(?:25)*[\\dA-F]{2}))';
const name = `(?:(?:${anywhere})\\w*|${atEnd}|${begin}(?:${whole}))`;
const sign = `(?:${quote})?\\s*(?:[:=]|%(?:25)*3[AD])\\s*`;
const quoted = `(${quote})(?!\\2)[^]+?(?=(?<!${slash})\\2|$)`;
const group = '[[{][^\\]}]+';
const word = `(?!null|undefined|false|${quote})(?:(?:bearer|basic) )?(?:(?!%(?:25)*(?:22|23|26|3B))[^\\s#&;,"'\\\\()[\\]{}<>])+`;
const secretInText = new RegExp(`(${name}${sign})(?:${quoted}|${group}|${word})`, 'gi');

/** A number that belongs to somebody, wherever it stands. */
const phoneNumber = /(?<!\d)1[3-9]\d{9}(?!\d)/g;

const hideInText = (text: string) =>
  text.replace(secretInText, (_, before, mark = '') => `${before}${mark}***`).replace(phoneNumber, '***');

/** For `JSON.stringify`: leaves tickets, tokens, passwords and phone numbers out, also those inside texts and addresses. */
export function hideSecrets(key: string, field: unknown): unknown {
  if (field && secretName.test(key)) return '***';
  return typeof field === 'string' ? hideInText(field) : field;
}

/** The same for a value that stays one: a copy of lists and records, anything else as it is. */
export function withoutSecrets<T>(value: T, around: readonly unknown[] = []): T {
  if (typeof value === 'string') return hideInText(value) as T;
  if (around.includes(value)) return '…' as T;
  const inside = [...around, value];
  if (Array.isArray(value)) return value.map((item) => withoutSecrets(item, inside)) as T;
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).map(([key, field]) => [key, withoutSecrets(hideSecrets(key, field), inside)]);
  return Object.fromEntries(fields);
}
