/*
 * Fixes the texts that amounts turn into, as tables of input and expected text. The cases centre
 * on the border between zero and no number: 0 stays a figure, null and '-' become "--", but a
 * missing commission record is 0.00.
 */
import { expect, it } from 'vitest';
import { amountOf, totalOf } from './commission';
import { figure, toWan } from './figures';

it.each([
  [0, '0'],
  ['12.50', '12.50'],
  ['85%', '85%'],
  ['', '--'],
  [null, '--'],
  [undefined, '--'],
  ['-', '--'],
  ['NaN', '--'],
])('shows the figure %j as %s', (value, text) => expect(figure(value)).toBe(text));

// 10050 is 1.005 ten thousands and rounds up to 1.01; -10050 gives -1, because halves go towards
// the greater number.
it.each([
  [128600, '12.86'],
  [10050, '1.01'],
  ['125000元', '12.5'],
  [5000, '0.5'],
  [0, '0'],
  [0.001, '0'],
  [-10050, '-1'],
  ['-', '--'],
  [null, '--'],
])('shows %j in ten thousands as %s', (value, text) => expect(toWan(value)).toBe(text));

it.each([
  [null, '0.00'],
  [{}, '0.00'],
  [{ commissionAmount: null }, '--'],
  [{ commissionAmount: '-' }, '--'],
  [{ commissionAmount: '1,234.5' }, '--'],
  [{ commissionAmount: '1234.5' }, '1234.50'],
])('shows the commission of %j as %s', (commission, text) => expect(totalOf(commission)).toBe(text));

it('shows what a reward type has brought, nothing for one that is not there', () => {
  const itemList = [{ rewardTypeCode: 'QZ001', commissionAmount: '12' }];
  expect(['QZ001', 'QZ002'].map((code) => amountOf({ itemList }, code))).toEqual(['12.00', '0.00']);
});
