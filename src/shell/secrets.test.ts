/*
 * Checks which parts of texts and records are replaced by `***`, and that their surroundings
 * survive. Samples carry the marker SECRET where something must go, next to harmless values that
 * must stay. Further cases cover numbers recognised by their form alone, the time long texts take,
 * and records that are copied or serialized.
 */
import { expect, it } from 'vitest';
import { leastTime } from '#/../tests/leastTime';
import { hideSecrets, withoutSecrets } from './secrets';

/**
 * The token contains a quote, which JSON escapes; hiding that stopped at the first quote would
 * leave the second half readable. Nested samples escape it again at each level.
 */
const json = JSON.stringify({
  code: '1',
  data: { token: 'SECRET"SECRET', user: 'lin' },
  list: [{ a2: 'SECRET' }],
  no: 7,
});

// Each row gives a name, the text, and the pieces that must still be found afterwards.
it.each([
  ['JSON', json, ['lin', '"no":7']],
  ['JSON within JSON', JSON.stringify({ body: json }), ['lin', 'no', ':7']],
  ['JSON three deep', JSON.stringify([JSON.stringify({ body: json })]), ['lin', 'no', ':7']],
  ['JSON with spaces', JSON.stringify({ smsCode: 'SECRET, SECRET', no: 7 }, null, 2), ['"no": 7']],
  ['JSON that is cut off', '{"no":7,"loginTicket":"SECRET SEC', ['"no":7']],
  ['records and lists', '{"tickets":["SECRET","SECRET"],"cookie":{"x":"SECRET"},"no":7}', ['"no":7']],
  ['an address', 'https://a.b/c?no=7&wskey=SECRET&safe_token=SECRET#d', ['?no=7&', '#d']],
  ['an address in an address', `k://x?to=${encodeURIComponent('https://a.b/?a2=SECRET&no=7')}`, ['no%3D7']],
  ['JSON in an address', `k://x?params=${encodeURIComponent(json)}&no=7`, ['lin', '&no=7']],
  ['the same, encoded again', encodeURIComponent(`?params=${encodeURIComponent(json)}`), ['lin']],
  ['cookies', 'Cookie: pin=lin; wskey=SECRET;token=SECRET; no=7', ['no=7']],
  ['a header', 'Authorization: Bearer SECRET\nno: 7', ['no: 7']],
  ["the cashier's login", '{"cashierA2":"SECRET","cashierToken":"SECRET","no":7}', ['"no":7']],
  ['the code of a coupon', '{"qrCode":"SECRET","encryptedCode":"SECRET","no":7}', ['"no":7']],
  ['a phone number', '{"customerPhone":"SECRET","no":7}', ['"no":7']],
  ["a customer's code to pay by", '{"authCode":"SECRET","no":7}', ['"no":7']],
  ['a signed call', 'functionId=a.b&hostSession=SECRET&sign=SECRET&no=7', ['functionId=a.b', 'no=7']],
  ['accounts', '{"userAccount":"SECRET","whiteAccount":"SECRET","bankAccountNo":"SECRET","no":7}', ['"no":7']],
  ['cards', '{"idNum":"SECRET","idCardNo":"SECRET","cardNo":"SECRET","bankCardNum":"SECRET","no":7}', ['"no":7']],
  ["a customer's home", '{"receiverAddress":{"address":"SECRET"},"invoice":{"a":"SECRET"},"no":7}', ['"no":7']],
  ['a photo to be read', `body=${encodeURIComponent('{"imageBase64":"SECRET/SECRET+SECRET==","no":7}')}`, ['no']],
  ['coupons', '{"couponId":"SECRET","vexaCouponCode":"SECRET","fullVoucherCode":"SECRET","no":7}', ['"no":7']],
])('hides what is secret in %s, and nothing else', (_, text, others) => {
  const hidden = withoutSecrets(text);
  // Looks for "SEC" rather than the whole marker, because the sample that is cut off ends in the
  // middle of one.
  expect(hidden).not.toContain('SEC');
  for (const other of others) expect(hidden).toContain(other);
  // Hiding twice must equal hiding once, as text that has been through here may come by again.
  expect(withoutSecrets(hidden)).toBe(hidden);
});

// Here a telling name has no value, or is only part of another word: `data2` and `page=2` both
// contain or resemble `a2` without being it.
it.each(['用户token失效', '{"token":"","a2":null,"data2":"x"}', 'https://a.b/?page=2', 'cookie'])(
  'leaves %s',
  (text) => {
    expect(withoutSecrets(text)).toBe(text);
  },
);

it('hides the numbers of somebody wherever they stand, and no others', () => {
  // Length decides: 11 digits are hidden, while 12 with the same beginning stay.
  expect(withoutSecrets('call 13900000101, order 139000001011')).toBe('call ***, order 139000001011');
  // Likewise 18 characters are hidden, the last being a digit or X, and 19 digits stay.
  expect(withoutSecrets('11010119900307003X, 110101199003070038, 1101011990030700381')).toBe(
    '***, ***, 1101011990030700381',
  );
  // The middle of this identifier, 139-4000-4101, has the form of a phone number with hyphens, but
  // letters and digits run straight into it.
  const id = 'b94ad139-4000-4101-8813-c8ce8dc2ec94';
  expect(withoutSecrets(id)).toBe(id);
});

const phones = [
  '13900000101',
  '8613900000101',
  '0086-13900000101',
  '86 139 0000 0101',
  '139-0000-0101',
  '139%200000%200101',
];
it.each(phones)('hides the phone number %s, whatever sign it follows', (phone) => {
  for (const before of ['', 'phone: ', '+', '%2B', '%22', '%2522', '%E7%94%B0%20', '\\u7530', '\\n']) {
    expect(withoutSecrets(`${before}${phone}"`)).toBe(`${before}***"`);
  }
});

/**
 * Repeated, these offer a search very many places to begin. One that scanned the rest from each
 * place would slow down with the square of the length, and "ticket1" alone makes 1.4 million
 * characters.
 */
const pieces = [
  'a',
  'a-',
  'phone',
  'ticket1',
  'token',
  'token=',
  'token":"',
  'a2%25',
  '\\',
  '%25',
  '%2525a2',
  'phone ',
];
it.each(pieces)('takes a long text of "%s" without delay', (piece) => {
  expect(leastTime(() => withoutSecrets(piece.repeat(200_000)))).toBeLessThan(1000);
});

it('copies records, however they are built', () => {
  const date = new Date();
  const record: Record<string, unknown> = { date, none: undefined, list: [{ password: 'x', text: 'token=x' }] };
  record.self = record;
  // The record contains itself, so the copy puts "…" there instead of descending for ever.
  // `toEqual` takes a missing field and an undefined one as equal, so `none` may be either.
  expect(withoutSecrets(record)).toEqual({ date, list: [{ password: '***', text: 'token=***' }], self: '…' });
  expect(JSON.stringify({ url: '/?a2=x', pwd: 'x' }, hideSecrets)).toBe('{"url":"/?a2=***","pwd":"***"}');
});
