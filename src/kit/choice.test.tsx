/*
 * Tests who owns the state in three controls: the picker's mark follows its caller, the segmented
 * control moves its own mark until told otherwise, and the toast leaves hiding to its caller.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VexaPicker } from './VexaPicker';
import { VexaSegmentedControl } from './VexaSegmentedControl';
import { VexaToast } from './VexaToast';

const marked = () => screen.getAllByRole('radio').map((mark) => mark.getAttribute('aria-checked') === 'true');

test('a picker marks the value itself, and stays open when another one is pressed', () => {
  const change = vi.fn();
  const picker = (selectedValue: string | number) => (
    <VexaPicker show selectedValue={selectedValue} onValueChange={change} onClose={() => {}}>
      <VexaPicker.Item label="一" value="1" />
      <VexaPicker.Item label="二" value="2" />
    </VexaPicker>
  );
  // The number 1 doesn't match the item value "1", so nothing is marked until the string arrives.
  const { rerender } = render(picker(1));
  expect(marked()).toEqual([false, false]);
  rerender(picker('1'));
  expect(marked()).toEqual([true, false]);
  fireEvent.click(screen.getByText('二'));
  expect([change.mock.calls, marked()]).toEqual([[['2']], [true, false]]);
});

test('a segmented control moves its mark at once, and back when its caller says so', () => {
  const told = vi.fn();
  const control = (props: { selectedIndex?: number; enabled?: boolean }) => (
    <VexaSegmentedControl values={['今天', '本周']} onChange={told} onValueChange={told} {...props} />
  );
  const { rerender } = render(control({ selectedIndex: 0 }));
  // Segment 0 is already chosen, so this press reports nothing; only the next one does, once to
  // each callback.
  fireEvent.click(screen.getByText('今天'));
  fireEvent.click(screen.getByText('本周'));
  expect([told.mock.calls.flat(), marked()]).toEqual([
    [1, '本周'],
    [false, true],
  ]);
  // Without a `selectedIndex` the new props leave the pressed segment marked.
  rerender(control({}));
  expect(marked()).toEqual([false, true]);
  rerender(control({ selectedIndex: 0, enabled: false }));
  fireEvent.click(screen.getByText('本周'));
  // Still the two calls from before: the disabled control ignored the press, and index 0 moved the
  // mark back.
  expect([told.mock.calls.length, marked()]).toEqual([2, [true, false]]);
});

test('each update of a toast that shows begins its time anew', () => {
  vi.useFakeTimers();
  const hide = vi.fn();
  const toast = (show: boolean, text = '已保存') => (
    <VexaToast show={show} mode={VexaToast.MODE.MODAL} onHide={hide}>
      {text}
    </VexaToast>
  );
  const pass = (time: number) => act(() => vi.advanceTimersByTime(time));
  // Created hidden, because only an update starts the time.
  const { rerender } = render(toast(false));
  rerender(toast(true));
  pass(1500);
  rerender(toast(true, '已提交'));
  // By now 3499 ms have passed since the first showing, well over the default 2000, yet only 1999
  // since the last update.
  pass(1999);
  expect(hide).not.toHaveBeenCalled();
  pass(1);
  // The text is still there, as `show` was never turned off.
  expect([hide.mock.calls.length, screen.queryByText('已提交') === null]).toEqual([1, false]);
  vi.useRealTimers();
});
