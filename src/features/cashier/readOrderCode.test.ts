/*
 * Checks which scanned texts readOrderCode accepts and what it makes of them; undefined means that
 * the code is refused. Bare numbers stay text, since one of twenty digits would lose precision as
 * a JavaScript number.
 */
import { expect, test } from 'vitest';
import { orderNumberJson } from '#/features/pay/payInfoRules';
import { readOrderCode } from './readOrderCode';

/**
 * Built with the payment side's own function, so the test fails when writer and reader of these
 * codes no longer agree.
 */
const shown = (orderType: 'XSDD' | 'RCDJ' | 'FHDJ') =>
  orderNumberJson({ shopId: '7', orderNo: '210011600', orderType, userOrderPin: '顾客 1' });

test.each<[string, object | undefined]>([
  ['12345678901234567890', { kind: 'number', orderNo: '12345678901234567890' }],
  ['012345', undefined],
  [shown('XSDD'), { kind: 'order', orderNo: '210011600', pin: '顾客 1' }],
  [shown('RCDJ'), { kind: 'deposit', orderNo: '210011600' }],
  [shown('FHDJ'), undefined],
  ['{"orderType":"FWDD","orderNo":"8"}', { kind: 'order', orderNo: '8', pin: '' }],
  ['{"orderType":"XSDD"}', undefined],
  ['{"scanType":3,"source":2,"orderId":"9","pin":"p"}', { kind: 'house', orderNo: '9' }],
  ['{"scanType":"3","source":"1","orderId":"9","pin":"p"}', { kind: 'order', orderNo: '9', pin: 'p' }],
  ['{"scanType":1,"orderId":"9"}', undefined],
  ['null', undefined],
  ['[1]', undefined],
  ['"12"', undefined],
  ['%E0%A4%A', undefined],
  ['https://vexa.example/p?id=1', undefined],
])('%s', (text, order) => {
  expect(readOrderCode(text)).toEqual(order);
});
