import { isRecord } from './utils/records';

/** Parts of names that tell a secret: anywhere in the name, at its end, or the whole name. */
const anywhere = 'ticket|passw|pwd|secret|cookie|phone|mobile|idCard|bankCard';
const atEnd = 'token|signature|account|couponCode|voucherCode|base64';
const whole = [
  'a2|cashierA2|wskey|captcha|smsCode|verifyCode|authCode|authorization|sign|hostSession|accountName',
  'idNum|idNo|identityNo|certNo|certificateNo|cardNo|cardNums?|bankAccountNo|bankAccountName',
  'receiverAddress|invoice|serviceProductInvoiceInfoDTO',
  'qrCode|originalCode|encryptedCode|couponKey|couponId|couponNo|couponNumber|equityCode|receiveFormNum',
].join('|');

const secretName = new RegExp(`${anywhere}|(?:${atEnd})$|^(?:${whole})$`, 'i');

/**
 * Texts hold JSON, JSON within JSON, addresses and cookies: signs may be escaped, or percent codes. What comes before a
 * value has a limited length: else a long text could keep the application busy for seconds.
 */
const percent = '%(?:25){0,9}';
const slash = `\\\\|${percent}5C`;
const quote = `(?:${slash}){0,40}(?:["']|${percent}22)`;
const begin = `(?:(?<![a-z])|(?<=${percent}[\\dA-F]{2}))`;
const name = `(?:(?:${anywhere})\\w{0,40}|${atEnd}|${begin}(?:${whole}))`;
const sign = `(?:${quote})?\\s{0,40}(?:[:=]|${percent}3[AD])\\s{0,40}`;
const quoted = `(${quote})(?!\\2)[^]+?(?=(?<!${slash})\\2|$)`;
const group = '[[{][^\\]}]+';
const word = `(?!null|undefined|false|${quote})(?:(?:bearer|basic) )?(?:(?!${percent}(?:22|23|26|3B))[^\\s#&;,"'\\\\()[\\]{}<>])+`;
const secretInText = new RegExp(`(${name}${sign})(?:${quoted}|${group}|${word})`, 'gi');

/**
 * Numbers that belong to somebody, wherever they stand: of a phone, as people write it, and of an identity card, which
 * holds a date. Digits right before them may be those of an escaped sign.
 */
const gap = `(?:[- ]|${percent}20)`;
const phone = `(?:(?:00)?86${gap}?)?1[3-9]\\d(?:\\d{8}|${gap}\\d{4}${gap}\\d{4}(?!-))`;
const identity = '[1-9]\\d{5}(?:19|20)\\d\\d(?:0[1-9]|1[0-2])(?:0[1-9]|[12]\\d|3[01])\\d{3}[\\dx]';
const outside = `(?:(?<!\\d)|(?<=${percent}[\\dA-F]{2}|\\\\u[\\dA-F]{4}))`;
const personalNumber = new RegExp(`${outside}(?:${phone}|${identity})(?!\\d)`, 'gi');

const hideInText = (text: string) =>
  text.replace(personalNumber, '***').replace(secretInText, (_, before, mark = '') => `${before}${mark}***`);

const isSecret = (name: string, field: unknown) => Boolean(field) && secretName.test(name);

/**
 * For `JSON.stringify`: leaves out what lets somebody in, and the numbers of people, cards and coupons, also those inside
 * texts and addresses.
 */
export function hideSecrets(key: string, field: unknown): unknown {
  if (isSecret(key, field)) return '***';
  return typeof field === 'string' ? hideInText(field) : field;
}

/** The same for a value that stays one: a copy of lists and records, anything else as it is. */
export function withoutSecrets<T>(value: T, around: readonly unknown[] = []): T {
  if (typeof value === 'string') return hideInText(value) as T;
  if (around.includes(value)) return '…' as T;
  const inside = [...around, value];
  if (Array.isArray(value)) return value.map((item) => withoutSecrets(item, inside)) as T;
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).map(([key, field]) => [
    key,
    isSecret(key, field) ? '***' : withoutSecrets(field, inside),
  ]);
  return Object.fromEntries(fields);
}
