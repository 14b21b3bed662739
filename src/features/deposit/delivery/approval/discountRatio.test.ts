/*
 * Pins the ratio's text: two decimals, a minus for a raised price, "0" for unusable input.
 */
import { expect, it } from 'vitest';
import { discountRatio } from './DepositGoods';

it.each([
  [100, 90, '10.00%'],
  ['2999', '2849.05', '5.00%'],
  [100, 110, '-10.00%'],
  [100, 0, '0'],
  [undefined, 90, '0'],
  ['-', 90, '0'],
])('of %s to %s it is %s', (origin, changed, ratio) => expect(discountRatio(origin, changed)).toBe(ratio));
