/*
 * Checks the finished address, query and route included, against fixed values and those passed
 * through.
 */
import { expect, it } from 'vitest';
import { buildCustomH5Url } from './query';

// A second question mark ends the query: '/p?a=1?b=2' keeps a=1 and drops b=2. A null via removes
// the fixed 'svl', so the address keeps its own via=old.
it.each<[string, string, object?]>([
  ['/page#/home?tab=2', '/page#/home?tab=2&via=svl&statusBarHeight=24'],
  ['/p?x=1#/r', '/p?x=1#/r?via=svl&statusBarHeight=24'],
  ['/p?a=1?b=2', '/p?a=1&via=svl&statusBarHeight=24'],
  ['/p?a=1&a=2', '/p?a%5B0%5D=1&a%5B1%5D=2&via=svl&statusBarHeight=24'],
  ['/p?q=a+b&flag', '/p?q=a%20b&flag=&via=svl&statusBarHeight=24'],
  ['/page?via=old&x=', '/page?via=old&x=&statusBarHeight=24&y=a%20b', { via: null, y: 'a b' }],
  ['/p', '/p?via=other&statusBarHeight=0', { via: 'other', statusBarHeight: 0 }],
  ['/p', '/p?via=svl&statusBarHeight=24&a%5Bb%5D%5B0%5D=1&a%5Bc%5D=', { a: { b: [1], c: null, d: undefined } }],
  ['', ''],
])('tells the page %s what it may know', (rawUrl, url, passThroughParams) => {
  const fixedParams = { via: 'svl', statusBarHeight: 24 };
  expect(buildCustomH5Url({ rawUrl, fixedParams, passThroughParams: { ...passThroughParams } })).toBe(url);
});
