/*
 * Checks the formatting of typed text by type and limit, and that the field length leaves room for
 * the result.
 */
import { expect, test } from 'vitest';
import { fieldLength, formatInput } from './inputFormat';

// For a phone any positive limit cuts at eleven digits, so a limit of 20 still drops the last two
// of thirteen.
test.each([
  ['text', 'abcdefg', 5, 'abcde'],
  ['text', 'abcdefg', undefined, 'abcdefg'],
  ['number', '12a3', undefined, '123'],
  ['bankCard', '12a3 456789', undefined, '1234 5678 9'],
  ['bankCard', '1234567890', 8, '1234 5678'],
  ['phone', '138', 11, '138'],
  ['phone', '1380', 11, '138 0'],
  ['phone', '13800132', 11, '138 0013 2'],
  ['phone', '1380013204699', 20, '138 0013 2046'],
  ['phone', '1380013204699', undefined, '138 0013 204699'],
  ['password', ' a 1 ', undefined, ' a 1 '],
])('%s: "%s" with at most %s gives "%s"', (type, typed, maxLength, expected) => {
  const formatted = formatInput(typed, type, maxLength);
  expect(formatted).toBe(expected);
  expect(formatInput(formatted, type, maxLength)).toBe(expected);
});

// Eleven digits and two gaps make 13, sixteen digits and three gaps 19.
test('a field takes a whole number with the gaps that its format adds', () => {
  expect(fieldLength('phone', 11)).toBe(formatInput('13800132046', 'phone', 11).length);
  expect(fieldLength('bankCard', 16)).toBe(formatInput('1234567890123456', 'bankCard', 16).length);
});
