import { expect, it } from 'vitest';
import { hideSecrets, withoutSecrets } from './secrets';

const json = JSON.stringify({
  code: '1',
  data: { token: 'SECRET"SECRET', user: 'lin' },
  list: [{ a2: 'SECRET' }],
  no: 7,
});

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
])('hides what is secret in %s, and nothing else', (_, text, others) => {
  const hidden = withoutSecrets(text);
  expect(hidden).not.toContain('SEC');
  for (const other of others) expect(hidden).toContain(other);
  expect(withoutSecrets(hidden)).toBe(hidden);
});

it.each(['用户token失效', '{"token":"","a2":null,"data2":"x"}', 'https://a.b/?page=2', 'cookie'])(
  'leaves %s',
  (text) => {
    expect(withoutSecrets(text)).toBe(text);
  },
);

it('hides the phone number of somebody wherever it stands, and no longer number', () => {
  expect(withoutSecrets('call 13900000101, order 139000001011')).toBe('call ***, order 139000001011');
});

it('takes a long text without delay', () => {
  const start = performance.now();
  for (const piece of ['a', 'a-', 'token', 'token=', 'token":"', '\\', '%25']) withoutSecrets(piece.repeat(200_000));
  expect(performance.now() - start).toBeLessThan(2000);
});

it('copies records, however they are built', () => {
  const date = new Date();
  const record: Record<string, unknown> = { date, none: undefined, list: [{ password: 'x', text: 'token=x' }] };
  record.self = record;
  expect(withoutSecrets(record)).toEqual({ date, list: [{ password: '***', text: 'token=***' }], self: '…' });
  expect(JSON.stringify({ url: '/?a2=x', pwd: 'x' }, hideSecrets)).toBe('{"url":"/?a2=***","pwd":"***"}');
});
