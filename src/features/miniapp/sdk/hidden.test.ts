/*
 * Checks the mini-apps' encryption, signatures, queries and blank pages by their results.
 * Encrypted texts differ each time, so they are compared only after being read back, while
 * signatures and digests are compared with fixed values.
 */
import { expect, it, vi } from 'vitest';
import { AES_KEY } from './constants';
import { aesDecrypt, aesEncrypt, base64String, md5, signHMAC256 } from './crypto';
import { isBlankPage } from './pages';
import { getQueryString } from './query';

it('hides a text anew each time, and only the key reads it', () => {
  const text = '门店 A+B/C? '.repeat(40);
  const [first, second] = [aesEncrypt(text, AES_KEY, true), aesEncrypt(text, AES_KEY)];
  expect(first).toMatch(/^[\w-]+$/);
  expect(aesEncrypt(text, AES_KEY, true)).not.toBe(first);
  // The second text is in plain Base64 and broken by a line end, which reading has to drop.
  expect([aesDecrypt(first, AES_KEY), aesDecrypt(`${second.slice(0, 40)}\r\n${second.slice(40)}`, AES_KEY)]).toEqual([
    text,
    text,
  ]);
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  // A wrong key may give an empty or a garbled text; it only must not give the original.
  expect([aesDecrypt(first, AES_KEY.toUpperCase()), aesEncrypt(' ', AES_KEY), aesEncrypt(text, '')]).not.toContain(
    text,
  );
  // Blank texts count as missing, and `no` decodes to a single byte, too short for a vector.
  expect([aesEncrypt('  ', AES_KEY), aesEncrypt(text, ''), aesDecrypt('no', AES_KEY)]).toEqual(['', '', '']);
});

it('signs the texts of a record by the order of their names', () => {
  const joined = signHMAC256({ x: '1&2' }, 'secret');
  // Sorted by name the texts join to `1&2`, the same as the single text above; the empty text, the
  // number and the object are left out.
  expect(signHMAC256({ b: '2', a: '1', c: '', n: 5, r: { d: 'x' } }, 'secret')).toBe(joined);
  expect(signHMAC256({ x: 'what do ya want for nothing?' }, 'Jefe')).toBe(
    '5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843',
  );
  expect([md5('abc'), base64String('é')]).toEqual(['900150983cd24fb0d6963f7d28e17f72', 'w6k=']);
});

it('writes the query of an address', () => {
  // Names are encoded like values; with `true` the value stays as it is.
  expect(getQueryString({ a: 'x y', 'b&': 1 })).toBe('a=x%20y&b%26=1');
  expect(getQueryString({ a: 'x y' }, true)).toBe('a=x y');
  const [name, hidden = ''] = getQueryString({ encryptedParams: { id: 7 } }).split('=');
  expect([name, aesDecrypt(hidden, AES_KEY)]).toEqual(['encryptedParams', '{"id":7}']);
});

const page = 'data:text/html;charset=utf-8;base64,PGE+';
// Address and title must both look blank: a title such as `Orders`, an ordinary address or a
// missing one is enough for false.
it.each([
  ['about:blank', 'about:blank', true],
  ['about:blank', '', true],
  ['about:blank', page, true],
  [page, 'about:blank', true],
  ['about:blank', 'Orders', false],
  ['https://selvo.example', 'about:blank', false],
  [undefined, 'about:blank', false],
])('takes %s with the title %s for blank: %s', (url, title, expected) => {
  expect(isBlankPage(url, title)).toBe(expected);
});
