/*
 * Checks how pageAddress merges parameters, which addresses count as web addresses, and that a
 * long query stays quick.
 */
import { expect, it } from 'vitest';
import { leastTime } from '#/../tests/leastTime';
import { isWebAddress, pageAddress } from './pageAddress';

const own = 'source=Selvo&statusBarHeight=0';

// A name set twice keeps its first place but takes the later value, so the address's own
// source=own still leads. Repeated names become indexed lists, and a broken '%E0%A4%A' is kept as
// text, each percent sign turning into %25.
it.each([
  ['https://a.test/p', `https://a.test/p?${own}`],
  ['https://a.test/#/route', `https://a.test/#/route?${own}`],
  ['https://a.test/p?b=1&c=x%20y%26', `https://a.test/p?${own}&b=1&c=x%20y%26`],
  ['https://a.test/p?b=1&source=own', 'https://a.test/p?source=own&statusBarHeight=0&b=1'],
  ['https://a.test/p?b=1&b=2&c[]=3', `https://a.test/p?${own}&b%5B0%5D=1&b%5B1%5D=2&c%5B0%5D=3`],
  ['https://a.test/p?p=a=b==&d=%E0%A4%A', `https://a.test/p?${own}&p=a%3Db%3D%3D&d=%25E0%25A4%25A`],
  ['https://a.test/p?b=1#/route?c=2', `https://a.test/p?${own}&b=1#/route?c=2`],
])('%s becomes %s', (address, expected) => {
  expect(pageAddress(address)).toBe(expected);
});

it('puts a login in the place of an older one', () => {
  expect(pageAddress('https://a.test/?code=old&b=1', { code: 'new' })).toBe(`https://a.test/?${own}&code=new&b=1`);
});

// Blanks and control characters are dropped before the scheme is read, so a tab inside
// 'javascript' doesn't hide it.
it.each([
  ['https://a.test/b:c', true],
  ['HTTP://a.test', true],
  ['/gateway/pages/help?to=file:///a', true],
  ['javascript:alert(1)', false],
  [' \u0001java\tscri\npt:alert(1)', false],
  ['file:///data/login.db', false],
  ['\nFILE:///data/login.db', false],
  ['data:text/html,<p>', false],
  ['blob:https://a.test/1', false],
])('%j leads to the web: %s', (address, expected) => expect(isWebAddress(address)).toBe(expected));

// All 50,000 pairs share one name and so grow a single list.
it('takes a long address without delay', () => {
  expect(leastTime(() => pageAddress(`https://a.test/?${'a&'.repeat(50_000)}`))).toBeLessThan(500);
});
