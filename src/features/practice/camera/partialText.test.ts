/*
 * Checks how two pieces of heard text become one without repeating what they share, and when the
 * second counts as a new beginning.
 */
import { expect, it } from 'vitest';
import { mergeAsrPartialText, shouldMergeAsrPartialSegmentReset } from './partialText';

it.each([
  ['', '您好', '您好'],
  ['您好', '', '您好'],
  ['我们', '我们今天', '我们今天'],
  ['我们今天', '我们', '我们今天'],
  ['今天', '我们今天', '我们今天'],
  ['我们今天', '今天的活动', '我们今天的活动'],
  ['您好', '请问', '您好请问'],
  ['我们今天有活动', '我们今天送赠品', '我们今天有活动送赠品'],
])('makes one sentence of "%s" and "%s"', (text, next, whole) => {
  expect(mergeAsrPartialText(text, next)).toBe(whole);
});

// A piece that only lengthens or shortens the other is no new beginning, nor is the first piece
// after an empty text.
it.each([
  ['我们今天', '今天的活动', true],
  ['我们', '我们今天', false],
  ['我们今天', '我们', false],
  ['', '我们', false],
])('tells whether "%s" begins anew with "%s"', (text, next, isAnew) => {
  expect(shouldMergeAsrPartialSegmentReset(text, next)).toBe(isAnew);
});
