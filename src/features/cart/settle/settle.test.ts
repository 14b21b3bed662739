/*
 * Checks the factory's delivery texts, the comparison of regions and the test for factory orders,
 * with the edge cases of each as table rows.
 */
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { getPremiseKivFactoryDirectAgingTip, isKivFactoryDirectOrder } from './agingTip';
import { isSameLocation } from './locationId';

// An arrival date without a shipment date gives nothing, and flagged text comes back untouched.
test.each([
  [{ shipmentDate: '2026-03-05' }, '预计3月5日发货'],
  [{ shipmentDate: '2026-03-05', arriveDate: '2026-12-25' }, '预计3月5日发货，12月25日送达'],
  [{ arriveDate: '2026-12-25' }, ''],
  [{ shipmentDate: '下单后 3 天发货', defaultFlag: true }, '下单后 3 天发货'],
  [undefined, ''],
])('the factory promises %j', (calendar, text) => {
  freshApp();
  expect(getPremiseKivFactoryDirectAgingTip(calendar)).toBe(text);
});

// Only whole parts that are empty or "0" may be dropped from the end: the 0 of "10" or "30"
// belongs to its number.
test.each([
  ['1-2-3-0', '1-2-3-', true],
  ['1-2-3-0', '1-2-3', true],
  ['1-2-3-10', '1-2-3-1', false],
  ['1-2-30-0', '1-2-3-0', false],
])('%s and %s are one region: %s', (one, other, isSame) => expect(isSameLocation(one, other)).toBe(isSame));

test('orders from the factory are told by their number', () => {
  expect([{ orderType: 18 }, { orderType: '18' }, undefined].map(isKivFactoryDirectOrder)).toEqual([
    true,
    false,
    false,
  ]);
});
