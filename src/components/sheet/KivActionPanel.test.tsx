/*
 * Drives the panel as an owner would, by drawing it again with new props, and checks when it
 * shows, what closes it and which callbacks run. `open` brings a panel up in the two draws this
 * takes and returns a function for further draws. Swipes are played by calling the handler that
 * `register` caught from the context.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pressBack } from '#/../web/backKey';
import { SwipeBackContext, type SwipeHandler } from '#/shell/useSwipeBack';
import { KivActionPanel, type KivActionPanelProps } from './KivActionPanel';
import { Sheet, SheetPanel } from './Sheet';

let swipe: SwipeHandler;
const register = (handler: SwipeHandler) => {
  swipe = handler;
  return () => {};
};

/** A panel whose owner has switched it on. */
function open(props: KivActionPanelProps) {
  const panel = (visible: boolean) => (
    <SwipeBackContext value={register}>
      <KivActionPanel {...props} visible={visible} />
    </SwipeBackContext>
  );
  // Hidden at first, because the first draw can't show a panel. The second one brings a new props
  // object, and with it `visible` counts.
  const { rerender } = render(panel(false));
  const update = (visible: boolean) => rerender(panel(visible));
  update(true);
  return update;
}
/**
 * The dialog role sits on the panel's root, which is mounted only while the panel is shown.
 */
const isShown = () => screen.queryByRole('dialog') !== null;

test('takes visible over when its owner draws again, not when it is created', () => {
  const { rerender } = render(<KivActionPanel visible detail={<Text>优惠券</Text>} />);
  expect(isShown()).toBe(false);
  // The value of `visible` is the same as before; drawing again is enough.
  rerender(<KivActionPanel visible detail={<Text>优惠券</Text>} />);
  expect(screen.getByText('优惠券')).toBeTruthy();
});

// The columns are: has an `onClose`, `onPressMaskClose`, still shown, calls of `onClose`. Only
// both together close the panel, while `maskClick` runs in each case.
test.each([
  [true, true, false, 1],
  [true, false, true, 0],
  [false, true, true, 0],
])('mask press with onClose %s and onPressMaskClose %s: still shown %s', (closes, onPressMaskClose, stays, calls) => {
  const onClose = vi.fn();
  const maskClick = vi.fn();
  open({ onClose: closes ? onClose : undefined, onPressMaskClose, maskClick });
  fireEvent.click(screen.getByTestId('panelMask'));
  expect(isShown()).toBe(stays);
  expect(onClose).toHaveBeenCalledTimes(calls);
  expect(maskClick).toHaveBeenCalledOnce();
});

test('the close icon hides the panel until its owner draws again', () => {
  vi.useFakeTimers();
  const closeCallback = vi.fn();
  const update = open({ title: '配送方式', closeIcon: true, closeCallback });
  fireEvent.click(screen.getByRole('button', { name: '关闭' }));
  act(() => vi.advanceTimersByTime(120));
  expect(closeCallback).toHaveBeenCalledOnce();
  expect(isShown()).toBe(false);
  // `visible` was true all along, as this owner never heard of the close through `onClose`. So its
  // next draw brings the panel back.
  update(true);
  expect(isShown()).toBe(true);
});

// The swipe is wrapped in a function because `swipe` has no value yet when this table is built;
// `register` sets it during the test.
test.each([
  ['the back key', pressBack],
  ['a swipe from the edge', () => swipe()],
])('%s closes what a press on the mask closes', (_, goBack) => {
  const onClose = vi.fn();
  open({ onClose, onPressMaskClose: true });
  act(goBack);
  expect(isShown()).toBe(false);
  expect(onClose).toHaveBeenCalledOnce();
});

// The pairs count `onBack` and `onClose`. With a sheet before this one, only `onBack` may run;
// without one, only `onClose`.
test.each([
  ['one sheet back', true, [1, 0]],
  ['out of the only sheet', false, [0, 1]],
])('where a press on the mask does nothing, the back key leads %s', (_, hasBefore, calls) => {
  freshApp();
  const onBack = vi.fn();
  const onClose = vi.fn();
  const panel = (visible: boolean) => (
    <SheetPanel visible={visible} title="新建分组">
      <Sheet title="新建分组" onBack={hasBefore ? onBack : undefined} onClose={onClose}>
        {null}
      </Sheet>
    </SheetPanel>
  );
  const { rerender } = render(panel(false));
  rerender(panel(true));
  act(pressBack);
  expect([onBack.mock.calls.length, onClose.mock.calls.length]).toEqual(calls);
});
