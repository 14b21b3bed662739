/*
 * Renders the invitation in a real overlay host and reads the stored flag beside it, to fix both
 * when the dialog shows and when it counts as handled.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { KivDialog } from '#/components/dialog/KivDialog';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { StorageUtil } from '#/shell/storage';
import { FirstInstallAlert } from './firstInstallAlert';

const isHandled = async () => (await StorageUtil.get('isFirstInstall')) === '1';
const title = () => screen.queryByText('信息安全学习');

test('waits for the dialog that is up, and shows once', async () => {
  freshApp();
  render(<OverlayHost />);
  act(() => KivDialog.showCommon({ content: '新版本' }));
  // Both calls wait for the same dialog to go. `queryByText` throws on two matches, so the check
  // after `hide` also fails if two titles are rendered.
  await act(async () => {
    // A home that is opened again asks again.
    void FirstInstallAlert(false);
    void FirstInstallAlert(false);
  });
  expect(title()).toBeNull();
  // Nothing may be stored while the invitation still waits, or it would be lost if the home were
  // left now.
  expect(await isHandled()).toBe(false);

  await act(async () => KivDialog.hide());
  expect(title()).not.toBeNull();
  expect(await isHandled()).toBe(true);
  await press('稍后学习');
  expect(title()).toBeNull();
  await act(() => FirstInstallAlert(false));
  expect(title()).toBeNull();
});

test.each([
  ['for internal staff', true, false],
  ['on terminals', false, true],
])('is skipped %s, and does not come later', async (_, skip, isPosDevice) => {
  freshApp();
  Global.isPosDevice = isPosDevice;
  render(<OverlayHost />);
  await act(() => FirstInstallAlert(skip));
  expect(title()).toBeNull();
  // The flag is set though nothing was shown, so a later call with `false` returns at once.
  expect(await isHandled()).toBe(true);
});
