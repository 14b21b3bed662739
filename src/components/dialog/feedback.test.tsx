/*
 * Tests toasts, the loading mask and dialogs together on one host, with a clock that the tests
 * move by hand. Toast and mask keep their keys in module variables that outlast a test, so each
 * test begins by clearing them.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { OverlayHost } from '#/kit/Portal';
import { KivDialog } from './KivDialog';
import { KivLoading } from './KivLoading';
import { KivToast } from './KivToast';

beforeEach(() => {
  vi.useFakeTimers();
  render(<OverlayHost />);
  // Ends what an earlier test left.
  act(() => {
    KivLoading.hide();
    // The empty toast pushes out an old one and clears its timer, so the old `after` does not run.
    // Its own timer of 0 ms then takes it away.
    KivToast.showString('', 0);
    vi.runAllTimers();
  });
});

const pass = (time: number) => act(() => vi.advanceTimersByTime(time));
const toasts = () => screen.queryAllByRole('alert').map((toast) => toast.textContent);

test('a new toast takes the place of the old one and keeps its own time', () => {
  const after = [vi.fn(), vi.fn()];
  act(() => KivToast.showString('已加入购物车', 2000, 'center', undefined, after[0]));
  pass(500);
  act(() => KivToast.showString('库存不足', 2000, 'center', undefined, after[1]));
  expect(toasts()).toEqual(['库存不足']);
  // The clock stands at 2499 now. The first toast's timer would have fired at 2000 and removed the
  // second toast, had `put` not cleared it. The second one began at 500 and ends at 2500.
  pass(1999);
  expect(toasts()).toEqual(['库存不足']);
  pass(1);
  expect(toasts()).toEqual([]);
  expect(after.map((call) => call.mock.calls.length)).toEqual([0, 1]);
});

// The first row shows the defaults: a box whose top edge lies 120 above the bottom. The centre
// takes no distance.
test.each([
  [undefined, undefined, { top: '100%', marginTop: '-120px' }],
  ['bottom', 40, { top: '100%', marginTop: '-40px' }],
  ['center', undefined, { top: '50%' }],
  ['top', 40, { top: '40px' }],
] as const)('a toast at %s, %s', (position, value, place) => {
  act(() => KivToast.showString('已复制', 2000, position, value));
  // The alert is the container that fills the layer; its first child is the box that carries the
  // place.
  const style = getComputedStyle(screen.getByRole('alert').firstElementChild as Element);
  expect(style).toMatchObject(place);
});

test('a press on the mask closes a toast, and what follows still comes at the end', () => {
  const after = vi.fn();
  const element = <Text>已收藏</Text>;
  act(() => KivToast.showElement({ element, delay: 1500, maskHide: true, delayAfterFunc: after }));
  fireEvent.click(screen.getByTestId('toastMask'));
  expect(toasts()).toEqual([]);
  expect(after).not.toHaveBeenCalled();
  // The press removes the toast but leaves the timer running, so `delayAfterFunc` comes at 1500
  // and not at the press.
  pass(1500);
  expect(after).toHaveBeenCalledOnce();
});

test('one loading mask, ended by one hide, apart from toasts', () => {
  act(() => {
    KivLoading.show();
    KivLoading.show({ preventPress: true, normalText: '正在提交' });
    KivToast.showString('稍等', 2000, 'center');
  });
  expect(KivLoading.isLoading()).toBe(true);
  // The spinner is still there because the mask has words of its own; without them a `WaitBox`
  // would replace it after 1000 ms.
  expect(within(screen.getByTestId('loadingMask')).getByRole('progressbar')).toBeTruthy();
  expect(screen.getByText('正在提交')).toBeTruthy();
  act(KivLoading.hide);
  act(KivLoading.hide);
  expect(KivLoading.isLoading()).toBe(false);
  expect(screen.queryByTestId('loadingMask')).toBeNull();
  expect(toasts()).toEqual(['稍等']);
});

// On the web, `box-none` becomes `none` on the layer itself, while its children still take
// presses.
test.each([
  [true, 'auto'],
  [false, 'none'],
])('a loading mask with preventPress %s lets presses beside the spinner through: %s', (preventPress, pointerEvents) => {
  act(() => KivLoading.show({ preventPress }));
  expect(getComputedStyle(screen.getByTestId('loadingMask')).pointerEvents).toBe(pointerEvents);
});

test('under a loading mask keys press nothing, but go on writing', () => {
  const { container } = render(<input />);
  const input = container.firstElementChild as Element;
  // `fireEvent` returns false when a listener has prevented the default, so false means that the
  // key was blocked.
  const isTaken = (target: Element, key: string) => fireEvent.keyDown(target, { key });
  act(() => KivLoading.show({ preventPress: true }));
  expect([isTaken(document.body, 'Enter'), isTaken(document.body, ' '), isTaken(input, ' ')]).toEqual([
    false,
    false,
    true,
  ]);
  act(KivLoading.hide);
  expect(isTaken(document.body, 'Enter')).toBe(true);
});

test('a dialog that opens while the screen is covered can be answered, one below the mask cannot', async () => {
  const answers = { show: true, onConfirm: vi.fn() };
  const isTaken = (titleText: string) =>
    fireEvent.keyDown(within(screen.getByRole('dialog', { name: titleText })).getAllByRole('button')[0] as Element, {
      key: 'Enter',
    });
  act(() => {
    KivDialog.show({ ...answers, titleText: '提交订单？' });
    // This promise never settles, so the mask stays up for the rest of the test.
    void KivLoading.during(() => new Promise(() => {}));
  });
  expect(isTaken('提交订单？')).toBe(false);
  act(() => KivDialog.show({ ...answers, titleText: '安全验证' }));
  // The same key gets through here because this dialog was opened after the mask.
  expect(isTaken('安全验证')).toBe(true);
  expect(getComputedStyle(screen.getByTestId('loadingMask')).zIndex).toBe('0');
  act(KivDialog.hide);
});

test('a toast leaves the middle to a dialog, also to one that comes later', () => {
  const place = () => getComputedStyle(screen.getByRole('alert').firstElementChild as Element);
  act(() => KivToast.showString('请求出错', 2000, 'center'));
  act(() => KivDialog.show({ titleText: '登录提示' }));
  // The place is worked out again at each render: with a dialog up and no keyboard, `belowDialog`
  // replaces the 50% that was asked for.
  expect(place()).toMatchObject({ top: expect.not.stringContaining('50%'), bottom: '20px' });
  act(KivDialog.hide);
  expect(place()).toMatchObject({ top: '50%', bottom: expect.not.stringContaining('20px') });
});
