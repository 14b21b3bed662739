/*
 * Exercises the modal's countdown, the ways to dismiss it, replacement by a second one and use as
 * a plain element. The tests that call `KivModal.show` need the `OverlayHost` from `beforeEach`,
 * and time moves only through `pass`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { OverlayHost } from '#/kit/Portal';
import { KivModal, type KivModalProps } from './KivModal';

const onOk = vi.fn();
const onClose = vi.fn();
/**
 * Advancing within `act` lets React apply the state set by each tick before the next assertion
 * reads the screen.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const show = (props: KivModalProps = {}) =>
  act(async () => KivModal.show({ type: 'alert', title: '海报已保存', shareButton: true, onOk, onClose, ...props }));
const mask = () => screen.getByTestId('dialogOverlay');

beforeEach(() => {
  // The mocks belong to the module, so calls from one test would count in the next.
  onOk.mockClear();
  onClose.mockClear();
  vi.useFakeTimers();
  render(<OverlayHost />);
});

test('sharing begins by itself after two seconds, once', async () => {
  await show();
  expect(screen.getByText('去分享(2)')).toBeTruthy();
  await pass(1);
  expect(screen.getByText('去分享(1)')).toBeTruthy();
  // Runs well past zero, so a timer left running would show up as a second `onOk`.
  await pass(5);
  expect(onOk).toHaveBeenCalledOnce();
  // Its owner hides it.
  expect(screen.getByText('去分享')).toBeTruthy();
});

// The last number is how often `onClose` is expected: `hide` takes the modal away without telling
// its owner.
test.each<[string, KivModalProps, () => void, number]>([
  ['cancel', {}, () => fireEvent.click(screen.getByText('取消')), 1],
  ['a press on the mask', { onPressMaskClose: true }, () => fireEvent.click(mask()), 1],
  ['hide', {}, KivModal.hide, 0],
])('%s ends the countdown', async (_, props, end, closed) => {
  await show(props);
  await pass(1);
  await act(async () => end());
  await pass(5);
  expect([onOk.mock.calls.length, onClose.mock.calls.length]).toEqual([0, closed]);
  expect(screen.queryByText('海报已保存')).toBeNull();
});

test('a second modal takes the place of the first; a press on its mask alone closes nothing', async () => {
  await show();
  await show({ title: '订单已提交', shareButton: false });
  fireEvent.click(mask());
  expect([screen.queryByText('海报已保存'), screen.queryAllByText('订单已提交').length]).toEqual([null, 1]);
});

test('an element of another type waits for its owner', () => {
  const { rerender } = render(<KivModal title="提交订单" onPressOkClose onOk={onOk} />);
  expect(screen.queryByText('提交订单')).toBeNull();
  rerender(<KivModal title="提交订单" onPressOkClose onOk={onOk} visible />);
  // `visible` is still true here, so it is `onPressOkClose` that hides the modal.
  fireEvent.click(screen.getByText('确认'));
  expect([onOk.mock.calls.length, screen.queryByText('提交订单')]).toEqual([1, null]);
});
