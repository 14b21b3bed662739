/*
 * Checks the period and years that show at first, and how whole months become days, at the turns
 * of months and years.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { defaultPeriod, periodBetween, yearsOnOffer } from './period';

afterEach(() => void vi.useRealTimers());

test.each([
  ['2026-12-17', false, '2026-12-01', '2026-12-16', '2026'],
  ['2026-12-17', true, '2026-12-01', '2026-12-17', '2026'],
  ['2027-03-01', false, '2027-02-01', '2027-02-28', '2027'],
  ['2027-03-01', true, '2027-03-01', '2027-03-01', '2027'],
  ['2027-01-01', false, '2026-12-01', '2026-12-31', '2026'],
  ['2027-01-01', true, '2027-01-01', '2027-01-01', '2027'],
])('on %s, through links %s, the lists begin with %s to %s', (now, isCps, startDate, endDate, year) => {
  // Only Date is faked. Without a zone the time is local, and at ten past midnight a date taken
  // from UTC would be a day behind in zones ahead of it.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${now}T00:10:00`) });
  expect(defaultPeriod(isCps)).toEqual({ mode: 'day', startDate, endDate });
  expect(yearsOnOffer(isCps)).toEqual([String(Number(year) - 1), year]);
});

// Covers a leap February, a span across the new year, and December.
test.each([
  ['2028-02', '2028-02', '2028-02-29'],
  ['2026-11', '2027-02', '2027-02-28'],
  ['2026-12', '2026-12', '2026-12-31'],
])('months from %s to %s end on %s', (first, last, endDate) => {
  expect(periodBetween('month', first.split('-'), last.split('-'))).toEqual({
    mode: 'month',
    startDate: `${first}-01`,
    endDate,
  });
});
