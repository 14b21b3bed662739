/*
 * Checks the unbinding deadline and its clock text together against a fixed time, with goods bound
 * today, yesterday, both, or at no readable time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clockOf, unbindableUntil } from './bindTimes';

// One hour before midnight. The day ends at 23:59:59.999, so 3,599,999 ms are left, which rounds
// down to 00:59:59.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T23:00:00') }));
afterEach(() => void vi.useRealTimers());

const at = (bindTime: string) => ({ extInfo: JSON.stringify({ bindTime }) });

test.each([
  ['bound today', [at('2026-03-02 10:15:00')], '00:59:59'],
  ['one of them yesterday', [at('2026-03-02 10:15:00'), at('2026-03-01 10:15:00')], undefined],
  ['yesterday', [at('2026-03-01 23:59:00')], undefined],
  [
    'noted as a record, beside what is no JSON',
    [{ extInfo: '{' }, { extInfo: { bindTime: '2026-03-02' } }],
    '00:59:59',
  ],
  ['at no readable time', [at('soon')], undefined],
  ['nothing', [], undefined],
])('goods can be unbound until the end of the day: %s', (_, related, left) => {
  const end = unbindableUntil(related);
  // Without a deadline, end is undefined and passes through && unchanged.
  expect(end && clockOf(end - Date.now())).toBe(left);
});
