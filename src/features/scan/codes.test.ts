/*
 * Pins down how texts are sorted into classes, scanned or typed, which of equal values stays, and
 * which code types a camera is asked for. The system is played, so both platforms can be tested in
 * one run.
 */
import { expect, it, test } from 'vitest';
import { onSystem } from '#/../tests/onSystem';
import { arrayUnique, classOfTyped, transformToV1CodeResult } from './codes';

const TAG = 'https://m.selvo.example/tag';

// The marker "?id=" wins even when "?scene=" stands before it. What follows the marker is taken as
// it is, also when empty or with a line break; with price tags off the whole text stays.
it.each([
  [`${TAG}?id=123&s=1`, false, 'priceTag', '123&s=1'],
  [`${TAG}?scene=7`, false, 'priceTag', '7'],
  [`${TAG}?scene=7?id=8`, false, 'priceTag', '8'],
  [`${TAG}?id=`, false, 'priceTag', ''],
  ['6901200097798', false, '69', '6901200097798'],
  ['69?id=5', true, '69', '69?id=5'],
  [`${TAG}?id=5`, true, 'other', `${TAG}?id=5`],
  ['SA100157461', false, 'other', 'SA100157461'],
  ['6', false, 'other', '6'],
  ['', false, 'other', ''],
  [undefined, false, 'other', ''],
  ['\u001d01\u0000?id=\n9', false, 'priceTag', '\n9'],
])('takes the scanned text %j (no price tags: %s) for %s', (text, disablePriceTagParse, codeType, data) => {
  expect(transformToV1CodeResult(text, disablePriceTagParse)).toEqual({ codeType, data });
});

// Typed texts are told by their first two characters, in capitals only, and a price tag is not
// recognized here.
it.each([
  ['69012', '69'],
  ['SA1', 'SA'],
  ['sa1', 'other'],
  [`${TAG}?id=5`, 'other'],
])('takes the typed text %s for %s', (text, codeType) => expect(classOfTyped(text)).toBe(codeType));

test('of equal values the first counts', () => {
  const codes = [
    { value: 'A', at: 1 },
    { value: 'B', at: 2 },
    { value: 'A', at: 3 },
  ];
  expect(arrayUnique(codes, 'value').map(({ at }) => at)).toEqual([1, 2]);
});

it.each([
  ['ios', '15.3', false],
  ['ios', '15.4', true],
  ['android', 33, true],
] as const)('asks a camera of %s %s for "codabar": %s', async (os, Version, isKnown) => {
  const { readableTypes, Platform } = await onSystem(os, async () => ({
    ...(await import('./codes')),
    ...(await import('react-native')),
  }));
  // Setting the version after the import is enough, since readableTypes looks at the system when
  // it is called and not when its module loads.
  Object.defineProperty(Platform, 'Version', { value: Version, configurable: true });
  expect(readableTypes().includes('codabar')).toBe(isKnown);
  // A given list is only filtered, never added to.
  expect(readableTypes(['qr'])).toEqual(['qr']);
});
