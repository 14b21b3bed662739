/*
 * Checks how a scanned or typed code splits into a gift code and a voucher code. Each row goes
 * through parseScanResult and then getScanResultType, so the table holds the two functions to one
 * another.
 */
import { expect, it } from 'vitest';
import { getScanResultType, parseScanResult } from './activityCodes';

/**
 * A scan that names neither code is not invalidInput: that flag is set for typed text alone.
 */
const NONE = [null, null, false, 'unknown'];

// Typed digits go by length: 16 make a gift, 1 to 15 a voucher, 17 neither. The scanned id
// 12345678901234567 lies above 2^53, where a plain number would lose digits, so the row expects it
// whole as text.
it.each<[string, boolean, unknown[]]>([
  ['{"id":12,"receiptId":"34"}', false, ['34', '12', false, 'both']],
  [
    '{"id": 12345678901234567, "receiptId": 9999123412341235}',
    false,
    ['9999123412341235', '12345678901234567', false, 'both'],
  ],
  ['{"id":12,"receiptId":null}', false, [null, '12', false, 'voucherCode']],
  ['{"receiptId":"34"}', false, ['34', null, false, 'giftCode']],
  ['[1]', false, NONE],
  ['null', false, NONE],
  ['6901234567892', false, NONE],
  ['2026120000000101', false, NONE],
  ['no code', false, NONE],
  ['2026120000000101', true, ['2026120000000101', null, false, 'giftCode']],
  ['202612000000010', true, [null, '202612000000010', false, 'voucherCode']],
  ['20261200000001010', true, [null, null, true, 'unknown']],
  [' 12', true, [null, null, true, 'unknown']],
  ['１２', true, [null, null, true, 'unknown']],
  ['', true, [null, null, true, 'unknown']],
])('reads %s, typed: %s', (data, isManualInput, expected) => {
  const codes = parseScanResult({ data, isManualInput });
  expect([codes.giftCode, codes.voucherCode, codes.invalidInput, getScanResultType(codes)]).toEqual(expected);
});
