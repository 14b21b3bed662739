/*
 * Turns the wheels of WheelPanel by hand: the tests set `scrollTop` and send the scroll events
 * themselves, so they decide when a turn passes a row and when it ends. Most of them confirm at an
 * awkward moment, with a wheel still moving or a column still empty, and check the keys that come
 * out.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { px2dp } from '../styles';
import { WheelPanel } from './WheelPanel';
import type { ColumnsOf } from './wheelRows';

const rowsOf = (keys: string[], isOff = (_: string) => false) =>
  keys.map((key) => ({ key, text: `row ${key}`, isOff: isOff(key) }));
/** In 26 there were two months so far. */
const months: ColumnsOf = ([year]) => [
  { label: 'year', rows: rowsOf(['26', '25']) },
  { label: 'month', rows: rowsOf(['1', '2', '3', '4'], (key) => year === '26' && Number(key) > 2) },
];

/**
 * `chosen` stays the same through every rerender, so later choices must come from the panel's own
 * state. `offer` swaps the columns while the panel is open, as when rows arrive late.
 */
function open(columns: ColumnsOf, chosen: readonly string[]) {
  const calls = { onConfirm: vi.fn(), onClose: vi.fn(), onTurn: vi.fn() };
  const panel = (visible: boolean, now = columns) => (
    <WheelPanel visible={visible} title="when" columns={now} chosen={chosen} {...calls} />
  );
  const { rerender } = render(panel(false));
  rerender(panel(true));
  return { ...calls, offer: (now: ColumnsOf) => rerender(panel(true, now)) };
}

/** Turns a wheel until this row stands in the band; it may still be moving. */
function turn(label: string, row: number, rests = true): void {
  const wheel = screen.getByRole('listbox', { name: label });
  // The grip has to come first: a wheel that is being led ignores the rows it passes.
  fireEvent.pointerDown(wheel);
  // Six beyond the exact place. With rows of 50, row 3 gives 156 / 50 = 3.12, which still rounds
  // to 3.
  wheel.scrollTop = row * px2dp(50) + 6;
  fireEvent.scroll(wheel);
  if (rests) fireEvent(wheel, new Event('scrollend'));
}
const marked = () => screen.getAllByRole('option', { selected: true }).map((row) => row.textContent);
function confirm(): void {
  fireEvent.click(screen.getByText('确定'));
  act(() => void vi.runAllTimers());
}

beforeEach(() => {
  vi.useFakeTimers();
  freshApp();
});

test('rests only on rows that can be chosen, and gives what stands in the band', () => {
  const { onConfirm, onClose, onTurn } = open(months, ['25', '4']);
  expect(marked()).toEqual(['row 25', 'row 4']);
  // Month 4 is off in 26, so the month moves to 2, and `onTurn` reports both columns in one call.
  turn('year', 0);
  expect(marked()).toEqual(['row 26', 'row 2']);
  // Row 3 is month 4, which is off: the wheel goes back to 2 and `onTurn` is not called again.
  turn('month', 3);
  expect(marked()).toEqual(['row 26', 'row 2']);
  expect(onTurn.mock.calls).toEqual([[['26', '2']]]);
  // No scrollend here, so confirm has to read the band itself and not the last resting rows.
  turn('month', 0, false);
  confirm();
  expect(onConfirm.mock.calls).toEqual([[['26', '1']]]);
  expect(onClose).toHaveBeenCalledOnce();
});

test('goes back to a row that is pressed while the wheel still turns away from it', () => {
  const { onConfirm } = open(months, ['25', '1']);
  const wheel = screen.getByRole('listbox', { name: 'month' });
  // The mock keeps the wheel from moving by itself, so the old turn can end at row 3 after the
  // press.
  wheel.scrollTo = vi.fn();
  turn('month', 3, false);
  fireEvent.click(screen.getByRole('option', { name: 'row 1' }));
  // The turn ends first.
  fireEvent(wheel, new Event('scrollend'));
  // The old turn ended away from row 0 while the wheel was led there, so its resting place is
  // dropped and the wheel is sent to 0 once more.
  expect(wheel.scrollTo).toHaveBeenLastCalledWith(expect.objectContaining({ top: 0 }));
  wheel.scrollTop = 0;
  fireEvent.scroll(wheel);
  fireEvent(wheel, new Event('scrollend'));
  confirm();
  expect(onConfirm.mock.calls).toEqual([[['25', '1']]]);
});

test('keeps a row that is pressed while the wheel, led elsewhere, still passes it', () => {
  const { onConfirm } = open(months, ['25', '1']);
  const wheel = screen.getByRole('listbox', { name: 'month' });
  // Pressing row 4 starts a led turn. Row 1 is pressed before that turn ends, so the end at row 3
  // must not bring month 4 back.
  fireEvent.click(screen.getByRole('option', { name: 'row 4' }));
  const press = screen.getByRole('option', { name: 'row 1' });
  fireEvent.pointerDown(press);
  fireEvent.click(press);
  // The first turn ends all the same.
  wheel.scrollTop = 3 * px2dp(50);
  fireEvent.scroll(wheel);
  fireEvent(wheel, new Event('scrollend'));
  expect(marked()).toEqual(['row 25', 'row 1']);
  confirm();
  expect(onConfirm.mock.calls).toEqual([[['25', '1']]]);
});

test('begins with the first row where the chosen one is unknown', () => {
  // Neither '' nor '9' is the key of a row, so both columns fall back to their first.
  open(months, ['', '9']);
  expect(marked()).toEqual(['row 26', 'row 1']);
});

test('gives nothing while a column waits for its rows', () => {
  const cities =
    (loaded: string): ColumnsOf =>
    ([province = '']) => [
      { label: 'province', rows: rowsOf(['a', 'b']) },
      { label: 'city', rows: province === loaded ? rowsOf([`${province}1`, `${province}2`]) : [] },
    ];
  const { onConfirm, onTurn, offer } = open(cities('a'), ['a', 'a2']);
  turn('province', 1, false);
  // The band holds 'b' and an empty city. Confirm then only reports the turn to 'b', so that its
  // cities can be fetched, and the panel stays open.
  confirm();
  expect(onConfirm).not.toHaveBeenCalled();
  expect(onTurn).toHaveBeenLastCalledWith(['b', '']);
  // The kept city '' matches none of the new rows, so the first one, 'b1', is taken.
  offer(cities('b'));
  confirm();
  expect(onConfirm.mock.calls).toEqual([[['b', 'b1']]]);
});

test('closes where there is nothing to choose', () => {
  // An empty first column gives '' as its key, which closes the panel without confirming.
  const { onConfirm, onClose } = open(() => [{ label: 'area', rows: [] }], ['']);
  confirm();
  expect([onConfirm.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);
});
