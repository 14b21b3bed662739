/*
 * Checks when a press reaches the handler of the two button components and which handler it
 * reaches. Every test starts on fake timers, so the 120 ms wait after a press and the 2000 ms
 * closed time pass without real waiting. Most cases play clicks through one helper that moves the
 * clock and then lets all timers run out. The last test returns to real timers, because it has to
 * block the thread for real.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { KivButton } from './KivButton';
import { KivTouchableOpacity } from './KivTouchableOpacity';
import type { PressGuardProps } from './pressGuard';

beforeEach(() => {
  vi.useFakeTimers();
});

/** Presses at these times, in ms, and waits until all is over. */
function pressAt(times: number[]): void {
  // Times count from the start of this call and must rise. A second call counts from 0 again, 10 s
  // after the last press of the one before, when a usual closed time is over.
  let now = 0;
  for (const time of times) {
    act(() => vi.advanceTimersByTime(time - now));
    now = time;
    fireEvent.click(screen.getByRole('button'));
  }
  act(() => vi.advanceTimersByTime(10_000));
}

// Each row has the props, the times of the presses and the times of the calls. With presses at 0
// and 2070, the first call comes at 120 and closes the control until 2120. The second press is
// judged at 2190, not at 2070, so it counts.
test.each<[string, PressGuardProps, number[], number[]]>([
  ['a burst makes one call after its last press', {}, [0, 50, 100], [220]],
  ['presses soon after a call are dropped', {}, [0, 1620], [120]],
  ['a press counts when its 120 ms are over', {}, [0, 2070], [120, 2190]],
  ['a shorter closed time', { timeOut: 200 }, [0, 150, 400], [120, 520]],
  ['a closed time of 0 is the usual one', { timeOut: 0 }, [0, 500], [120]],
  ['no closed time', { isNeedTimeOut: false }, [0, 200, 400], [120, 320, 520]],
])('%s', (_, props, presses, calls) => {
  // The fake timers replace `Date` too, so these differences are exact.
  const start = Date.now();
  const called: number[] = [];
  const onPress = () => called.push(Date.now() - start);
  render(<KivTouchableOpacity {...(props as object)} onPress={onPress} />);
  pressAt(presses);
  expect(called).toEqual(calls);
});

test.each(['Enter', ' '])('the key "%s" presses a tab as it presses a button', (key) => {
  const onPress = vi.fn();
  render(<KivTouchableOpacity role="tab" onPress={onPress} />);
  const tab = screen.getByRole('tab');
  fireEvent.keyDown(tab, { key });
  fireEvent.keyUp(tab, { key });
  act(() => vi.runAllTimers());
  expect(onPress).toHaveBeenCalledOnce();
});

test('an asynchronous handler opens the control again itself', () => {
  const onPress = vi.fn<(event: unknown, callBack: () => void) => void>();
  render(<KivButton title="去付款" isAsync onPress={onPress} />);
  pressAt([0, 5000]);
  expect(onPress).toHaveBeenCalledOnce();
  // The second argument opens the control. Until then even the press at 5000 was dropped, as no
  // closed time ends by itself here.
  onPress.mock.calls[0]?.[1]();
  pressAt([0]);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a disabled button takes no presses, and the latest handler answers once it is enabled', () => {
  const handlers = [vi.fn(), vi.fn()];
  const { rerender } = render(<KivButton title="去付款" disabled onPress={handlers[0]} />);
  pressAt([0]);
  rerender(<KivButton title="去付款" onPress={handlers[1]} />);
  pressAt([0]);
  expect(handlers.map((handler) => handler.mock.calls.length)).toEqual([0, 1]);
});

function Choice({ onConfirm }: { onConfirm: (coupon: string) => void }) {
  const [coupon, setCoupon] = useState('first');
  return (
    <>
      <KivTouchableOpacity role="radio" onPress={() => setCoupon('second')} />
      <KivButton title="确认" onPress={() => onConfirm(coupon)} />
    </>
  );
}

test('a press on a busy device is for what the press before it has chosen', async () => {
  vi.useRealTimers();
  const onConfirm = vi.fn();
  render(<Choice onConfirm={onConfirm} />);
  fireEvent.click(screen.getByRole('radio'));
  fireEvent.click(screen.getByText('确认'));
  // Blocks the thread past 120 ms, so both presses are due before either call could run. The
  // second must still see "second" and not the "first" it was drawn with.
  const end = performance.now() + 200;
  while (performance.now() < end);
  await vi.waitFor(() => expect(onConfirm).toHaveBeenCalledExactlyOnceWith('second'));
});
