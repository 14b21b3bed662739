/*
 * Checks how design sizes turn into layout sizes on three widths.
 */
import { expect, test } from 'vitest';
import { scaled, scaleOf } from './scale';

// At 360 the scale is about 0.923: 43 shrinks to 39, while 44 would become 40 and is held at 44.
test.each([
  ['a narrow terminal keeps lines and touch areas', 360, [1, 16, 43, 44, 50], [1, 14, 39, 44, 46]],
  ['a phone of the design', 390, [1, 16, 44], [1, 16, 44]],
  ['a tablet shows more, not larger parts', 1180, [16, 44], [19, 52]],
])('%s', (_, width, sizes, layout) => {
  expect(sizes.map((size) => scaled(size, scaleOf(width)))).toEqual(layout);
});
