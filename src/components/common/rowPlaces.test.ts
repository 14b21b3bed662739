/*
 * Checks the positions that `placeRows` adds up from known, measured and averaged heights.
 */
import { expect, test } from 'vitest';
import { placeRows } from './rowPlaces';

const keyOf = (index: number) => `${index}`;

test('rows that were never drawn count as high as the first ones seen', () => {
  const places = placeRows(1000, new Map(), keyOf);
  places.measure(
    new Map([
      [0, 40],
      [1, 60],
    ]),
  );
  expect(places.top(2)).toBe(100);
  // Rows 0 and 1 take 100; the other 998 count as (40 + 60) / 2 = 50 each.
  expect(places.top(1000)).toBe(100 + 998 * 50);
  expect(places.at(99)).toBe(1);
  expect(places.at(100)).toBe(2);
  expect(places.at(-50)).toBe(0);
  expect(places.at(1e9)).toBe(999);
});

test('a row measured later moves only the rows below it', () => {
  const places = placeRows(10, new Map([['0', 50]]), keyOf);
  expect(places.measure(new Map([[5, 80]]))).toBe(true);
  // Five rows of 50 put row 5 at 250, its 80 puts row 6 at 330, and four more of 50 end at 530.
  expect([places.top(5), places.top(6), places.top(10)]).toEqual([250, 330, 530]);
  expect(
    places.measure(
      new Map([
        [5, 80],
        [99, 10],
      ]),
    ),
  ).toBe(false);
});

test('a filtered list keeps the heights of the rows that stay', () => {
  const known = new Map([
    ['a', 10],
    ['c', 30],
  ]);
  const left = ['c', 'a', 'x'];
  // The unknown `x` counts as (10 + 30) / 2 = 20.
  expect(placeRows(3, known, (index) => left[index] ?? '').top(3)).toBe(30 + 10 + 20);
});
