/*
 * Tests the dialogs through what a user finds on the screen: roles, labels, button texts, presses
 * and the back key. The dialogs are put up by static calls and drawn by the `OverlayHost` that is
 * rendered before each test. The lock of the login dialog outlasts a single dialog, so it is
 * released before each test too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pressBack } from '#/../web/backKey';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { KivDialog, type KivDialogProps } from './KivDialog';
import { KivDialog2 } from './KivDialog2';
import { KivToast } from './KivToast';
import { showLoginExpiredDialog, unlockLoginExpiredLock } from './loginExpiredDialog';

beforeEach(() => {
  vi.useFakeTimers();
  // The default handlers of `commonProps` write to the console.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  freshApp();
  unlockLoginExpiredLock();
  render(<OverlayHost />);
});

const titles = () => screen.queryAllByRole('dialog').map((dialog) => dialog.getAttribute('aria-label'));
/**
 * Goes by text, not by label, so a button that holds just an icon gives an empty string.
 */
const buttons = () => screen.getAllByRole('button').map((button) => button.textContent);

function press(name: string): void {
  fireEvent.click(screen.getByRole('button', { name }));
  // Timers of up to 2200 ms that the press started have fired before the next expectation.
  act(() => vi.advanceTimersByTime(2200));
}

test.each([KivDialog, KivDialog2])(
  'a ready-made dialog: cancel closes it, confirm leaves that to the caller',
  (Dialog) => {
    act(() => Dialog.showCommon({}));
    expect(titles()).toEqual(['提示']);
    expect(buttons()).toEqual(['取消', '确认']);
    press('确认');
    // The default `onConfirm` just logs, so the dialog is still there.
    expect(titles()).toHaveLength(1);
    press('取消');
    expect(titles()).toHaveLength(0);
  },
);

// Each kind keeps a key of its own: the second title replaces the first, while the third stands
// beside it. The repeated `hide` must not touch the other kind.
test('a new dialog takes the place of its own kind only', () => {
  act(() => {
    KivDialog.show({ titleText: '甲' });
    KivDialog.show({ titleText: '乙' });
    KivDialog2.show({ titleText: '丙' });
  });
  expect(titles()).toEqual(['乙', '丙']);
  act(KivDialog2.hide);
  act(KivDialog2.hide);
  expect(titles()).toEqual(['乙']);
});

test('the close icon of a dialog with one button closes it', () => {
  act(() => KivDialog.showCommonOnlyConfirm({ content: '有新版本', showCloseIcon: true }));
  expect(buttons()).toEqual(['', '确认'].sort());
  press('关闭');
  expect(titles()).toHaveLength(0);
});

// The number is how often one back press calls `onClose`. Rows two and four differ in
// `overlayClickable` alone, which outweighs `onlyConfirm`: 0 calls become 1.
test.each<[string, KivDialogProps, number]>([
  ['cancels where there is a cancel button', {}, 1],
  ['does nothing where only confirming is left', { onlyConfirm: true }, 0],
  ['does nothing to content of the caller', { customRenderContent: () => <Text>协议</Text> }, 0],
  ['closes what a press beside it closes', { onlyConfirm: true, overlayClickable: true }, 1],
])('the back key %s', (_, props, calls) => {
  const onClose = vi.fn();
  act(() => KivDialog.show({ titleText: '提示', ...props, onClose }));
  act(pressBack);
  expect(onClose).toHaveBeenCalledTimes(calls);
});

test('content of the caller stands alone', () => {
  // Title and close icon are asked for as well, to show that the caller's content replaces them.
  act(() => KivDialog.show({ titleText: '提示', showCloseIcon: true, customRenderContent: () => <Text>协议</Text> }));
  expect(screen.getByRole('dialog').textContent).toBe('协议');
  expect(screen.queryByRole('button')).toBeNull();
});

test('one login-expired dialog until the next login', () => {
  const dispatch = vi.fn();
  Global.dispatch = dispatch;
  act(() => {
    showLoginExpiredDialog();
    showLoginExpiredDialog('租户已过期');
    // The failure that the expired call ends in.
    KivToast.showString('请求出错，请稍后重试');
  });
  // `KivToast` puts nothing up while the login dialog is shown.
  expect(screen.queryByRole('alert')).toBeNull();
  // The first call's message stays; the second call changes nothing.
  expect(screen.getByRole('dialog').textContent).toContain('登录已过期，请重新登录');
  const confirm = screen.getByRole('button', { name: '确定' });
  fireEvent.click(confirm);
  // The second click goes to the same element, and still there is one logout.
  fireEvent.click(confirm);
  act(() => vi.advanceTimersByTime(5000));
  expect(dispatch.mock.calls).toEqual([[{ type: 'login/logout' }]]);
  // The lock holds after the dialog has gone, until it is released.
  act(() => showLoginExpiredDialog());
  expect(titles()).toHaveLength(0);
  unlockLoginExpiredLock();
  act(() => showLoginExpiredDialog('租户已过期'));
  expect(screen.getByText('租户已过期')).toBeTruthy();
});
