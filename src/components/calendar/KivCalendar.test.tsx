/*
 * Drives the calendar as a user would, through labels and visible texts, and reads the result back
 * from the accessibility attributes and the background of the days. Both forms are covered: the
 * one with lists of years and months, and the one with arrows. Two shared mocks record the days
 * and months that were told, and opening a calendar empties them first. The layout of the weeks is
 * checked directly, without rendering.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { weeksOf } from './days';
import { KivCalendar, type KivCalendarProps } from './KivCalendar';

const told = vi.fn();
const changed = vi.fn();

/**
 * The given props come last, so a test may put its own handlers in place of the mocks.
 */
function open(props: KivCalendarProps) {
  told.mockReset();
  changed.mockReset();
  return render(<KivCalendar onDayPress={told} onMonthChange={changed} {...props} />);
}

const day = (date: string) => screen.getByLabelText(date);
/** Presses days, months, years and arrows. */
const press = (...names: string[]) => {
  // Days and arrows are found by their label, months and years by their text. A text that appears
  // twice, as "12月" does in the month list, makes `getByText` throw.
  for (const name of names) fireEvent.click(screen.queryByLabelText(name) ?? screen.getByText(name));
};
/**
 * Only the labels of days contain a hyphen, which keeps arrows and lists out.
 */
const days = () => screen.getAllByLabelText(/-/);
const chosen = () =>
  days()
    .filter((button) => button.getAttribute('aria-pressed') === 'true')
    .map((button) => button.getAttribute('aria-label'))
    .join(' ');
const isPale = (date: string) => day(date).getAttribute('aria-disabled') === 'true';
/** Days with the ground of the range. */
const band = () =>
  days()
    .filter((button) => getComputedStyle(button).backgroundColor === 'rgb(1, 2, 3)')
    .map((button) => Number(button.getAttribute('aria-label')?.slice(8)));

// Weeks begin on Monday. September 2024 starts on a Sunday, so 6 empty places and 30 days make 36
// places, which need 6 weeks.
test.each([
  [2024, 1, 0, 31, 5],
  [2024, 9, 6, 30, 6],
  [2024, 12, 6, 31, 6],
  [2023, 2, 2, 28, 5],
  [2024, 2, 3, 29, 5],
])('%i-%i begins after %i empty places and has %i days in %i weeks', (year, month, ahead, total, weeks) => {
  const rows = weeksOf({ year, month });
  const places = rows.flat();
  expect([places.findIndex(Boolean), places.filter(Boolean).length, rows.length]).toEqual([ahead, total, weeks]);
});

// In the list form `minDate` itself can be chosen; with arrows only the days after it can.
// `maxDate` is included.
test.each([
  [{ minDate: '2024-3-5' }, '2024-03-04', '2024-03-05'],
  [{ minDate: '2023-12-01', maxDate: '2024-03-12' }, '2024-03-13', '2024-03-12'],
  [{ minDate: '2024-03-05', yearType: 'arrow' as const }, '2024-03-05', '2024-03-06'],
])('with %o, %s is pale and %s is not', (bounds, pale, offered) => {
  open({ current: '2024-03-20', ...bounds });
  expect([isPale(pale), isPale(offered)]).toEqual([true, false]);
  press(pale);
  expect(told).not.toHaveBeenCalled();
});

test('a single day is taken back by a second press in a row, and told each time', () => {
  open({ current: '2024-03-20' });
  expect(chosen()).toBe('2024-03-20');
  press('2024-03-08');
  expect(chosen()).toBe('2024-03-08');
  press('2024-03-08');
  expect(chosen()).toBe('');
  // A third press chooses the day again, as the one before had taken it back.
  press('2024-03-08', '4月', '2024-04-08');
  expect(chosen()).toBe('2024-04-08');
  expect(told.mock.calls.flat()).toEqual(['2024-03-08', '2024-03-08', '2024-03-08', '2024-04-08']);
});

test('a range is told as it was pressed and shown in order, across months too', () => {
  open({ type: 'range', current: '2024-12-20', yearArray: [2024, 2025], underMainColor: 'rgb(1, 2, 3)' });
  press('2024-12-30');
  expect([chosen(), band()]).toEqual(['2024-12-30', []]);
  press('2024-12-25');
  expect([chosen(), band()]).toEqual(['2024-12-25 2024-12-30', [25, 26, 27, 28, 29, 30]]);
  // The new press replaces the older end, December 30, while December 25 stays. The range now runs
  // into January, where its first three days are shown.
  press('2025', '1月', '2025-01-03');
  expect([chosen(), band()]).toEqual(['2025-01-03', [1, 2, 3]]);
  expect(told.mock.calls).toEqual([
    ['2024-12-30', undefined],
    ['2024-12-30', '2024-12-25'],
    ['2025-01-03', '2024-12-25'],
  ]);
});

test('a preset range is shown until the first press', () => {
  const rangeSelected = ['2024-3-5', '2024-3-7'];
  open({ type: 'range', current: '2024-03-07', rangeSelected, underMainColor: 'rgb(1, 2, 3)' });
  expect([chosen(), band()]).toEqual(['2024-03-05 2024-03-07', [5, 6, 7]]);
  press('2024-03-20');
  expect([chosen(), band()]).toEqual(['2024-03-20', []]);
});

test('months lead no further than the years on offer', () => {
  open({ current: '2024-01-20', yearArray: [2024, 2025] });
  // The first "12月" is December of the year before. From January 2024 it would lead to 2023, which
  // isn't on offer, so nothing moves and nothing is told.
  const before = () => fireEvent.click(screen.getAllByText('12月')[0] as HTMLElement);
  before();
  expect(day('2024-01-01')).toBeTruthy();
  expect(changed).not.toHaveBeenCalled();
  press('2025');
  before();
  expect(day('2024-12-01')).toBeTruthy();
  expect(changed.mock.calls).toEqual([[2024, 12]]);
});

test('another day from outside is shown and chosen', () => {
  const { rerender } = open({ current: '2024-01-20' });
  rerender(<KivCalendar current="2024-05-02" />);
  expect(chosen()).toBe('2024-05-02');
  // Dropping `current` keeps the last day instead of jumping to today.
  rerender(<KivCalendar />);
  expect(chosen()).toBe('2024-05-02');
});

test('arrows page through the months, and the chosen day shows again with its own', () => {
  open({ yearType: 'arrow', current: '2024-03-05', yearArray: [2023, 2024] });
  press('上一年', '上个月');
  expect(screen.getByText('2023年2月')).toBeTruthy();
  expect(chosen()).toBe('');
  // From February 2023 the first press leads to February 2024. The second would reach 2025 and
  // does nothing, so the month arrow ends at March 2024.
  press('下一年', '下一年', '下个月');
  expect([screen.queryByText('2024年3月') !== null, chosen()]).toEqual([true, '2024-03-05']);
  // With arrows, a second press in a row leaves the day chosen.
  press('2024-03-09', '2024-03-09');
  expect(chosen()).toBe('2024-03-09');
});
