/*
 * Runs one table of cases through both page cutters, which must agree.
 */
import { expect, it } from 'vitest';
import { pageFrom0, pageFrom1 } from './pageFrom';

const list = [1, 2, 3, 4, 5];

it.each([
  ['the first', 0, 2, [1, 2], false],
  ['the second, asked for in text', '1', '2', [3, 4], false],
  ['the last, with what is left', 2, 2, [5], true],
  ['one behind the last', 3, 2, [], true],
  ['the only one', undefined, undefined, list, true],
])('cuts a page out of a list: %s', (_, page, size, content, last) => {
  // Five entries in twos make three pages; without a size, ten fit on one.
  const cut = { content, totalPages: size ? 3 : 1, last };
  expect(pageFrom0(list, page, size)).toEqual(cut);
  // Page 0 stays 0 here, which `pageFrom1` raises to 1.
  expect(pageFrom1(list, page && Number(page) + 1, size)).toEqual(cut);
});
