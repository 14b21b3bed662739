/*
 * Checks the pure helpers of the capture screen: elapsed time, picture sizes, Base64 lengths,
 * upload paths, watermark lines and font size. Most cases are edges, such as input of the wrong
 * type, zero, or a value exactly on a limit.
 */
import { Dimensions } from 'react-native';
import { expect, it, test } from 'vitest';
import { formatElapsed } from './contract';
import {
  buildWatermarkLines,
  calculatePhotoResizeDimensions,
  getBase64ByteSize,
  normalizeMediaPathForUpload,
  stripBase64Prefix,
} from './mediaUtils';
import { resolveImageWatermarkFontSize } from './photoSteps';
import { resolveWatermarkLines } from './watermarkLines';

// Minutes aren't carried into hours, so 6000 seconds give three digits.
it.each([
  [0, '00:00'],
  [59.9, '00:59'],
  [61, '01:01'],
  [-5, '00:00'],
  [undefined, '00:00'],
  [6000, '100:00'],
])('%s seconds are written %s', (seconds, text) => expect(formatElapsed(seconds)).toBe(text));

// 6000 × 4000 is exactly the limit and stays. 8000 × 6000 has twice the pixels, so each side is
// multiplied by √0.5 ≈ 0.7071 and rounded down.
it.each([
  [6000, 4000, null],
  [8000, 6000, { width: 5656, height: 4242 }],
  [8064, 6048, { width: 5656, height: 4242 }],
  [6001, 4000, { width: 6000, height: 3999 }],
  [0, 100, null],
  ['wide', 100, null],
])('a picture of %s × %s pixels is scaled to %j', (width, height, size) =>
  expect(calculatePhotoResizeDimensions(width, height, 24_000_000)).toEqual(size),
);

test('the bytes of Base64 count without what is around it', () => {
  expect(stripBase64Prefix('data:image/png;base64,AB,C')).toBe('AB,C');
  expect(stripBase64Prefix(7)).toBe('');
  // "YQ==" has 4 characters, so 3 bytes less 2 for the padding. The last text counts 3 only if the
  // outer spaces go before the prefix is looked for.
  expect(['YWJj', 'YQ==', '', ' data:image/png;base64,YW\r\nJj\u3000 '].map(getBase64ByteSize)).toEqual([3, 1, 0, 3]);
});

it.each([
  ['ios', 'file:///var/Containers/Data/Application/7A/Library/Caches/a.jpg', 'Library/Caches/a.jpg'],
  ['ios', ' /tmp/a.jpg', '/tmp/a.jpg'],
  ['android', 'file:///data/Application/7A/a.jpg', '/data/Application/7A/a.jpg'],
  ['android', undefined, undefined],
])('on %s, %s is uploaded from %s', (platform, path, expected) =>
  expect(normalizeMediaPathForUpload(path, platform)).toBe(expected),
);

test('a watermark has the time of the shot first, then the lines of any texts that a page sends', () => {
  // In the last record `content` wins over `value`; entries without text add no line, and equal
  // lines are both kept.
  const waterAttr = ['a\r\n b ', { text: ' c ' }, {}, null, 5, { value: 'd', content: 'c' }];
  expect(buildWatermarkLines({ water: 'unused', waterAttr })).toEqual(['a', 'b', 'c', 'c']);
  expect(buildWatermarkLines({ water: '  \n ', waterAttr: [] })).toEqual([]);
  // Months count from zero, so 2 is March.
  const shot = new Date(2024, 2, 5, 9, 7);
  expect(resolveWatermarkLines({ showWatermarkTime: true, water: 'x' }, shot)).toEqual(['2024-03-05 09:07', 'x']);
});

test('the text grows on pictures that are narrower than the screen, up to a limit', () => {
  const { width, scale } = Dimensions.get('screen');
  const screen = width * scale;
  const fontSize = (shortSide: number) =>
    resolveImageWatermarkFontSize(Number('abc'), { width: 9999, height: shortSide });
  // With the default of 20, a side 1.5 times narrower gives 30, one 10 times narrower would give
  // 200 and stops at 64, and an unknown side leaves 20.
  expect([screen / 1.5, screen, screen / 10, 0].map(fontSize)).toEqual([30, 20, 64, 20]);
});
