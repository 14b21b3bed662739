import { act, render, screen } from '@testing-library/react';
import { DeviceEventEmitter } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { onSystem } from '#/../tests/onSystem';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { Global as Sdk } from '#/features/miniapp/sdk/Global';
import { hostConfig } from '#/features/miniapp/sdk/hostConfig';
import type { OstraDialogOptions } from '#/features/miniapp/sdk/updateEngine';
import { OverlayHost } from '#/kit/Portal';
import { androidColdDownloadInstallWithRedownload } from './coldJob';
import { isColdDownloadInProgress } from './flowFlags';

const info = { buildVersion: 3160, resourceUrl: 'https://selvo.example/a/selvo.apk', updateType: 1 };
const download = vi.fn();

beforeEach(() => {
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  download.mockReset();
  freshApp({ host: { KivUpdate: { downloadFileToCache: download, exitApp: async () => {} } } });
  playRouter('HomeView');
  Object.assign(Sdk, hostConfig());
  render(<OverlayHost />);
});

const shownProgress = () => screen.getByRole('progressbar').getAttribute('aria-valuenow');
const tell = (event: object) => act(() => void DeviceEventEmitter.emit('updateDownloadProgress', event));

it('shows how far its own download is, until that goes on behind the application', async () => {
  let finish: (answer: object) => void = () => {};
  download.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const outcome = androidColdDownloadInstallWithRedownload(info);
  await screen.findByRole('progressbar');
  tell({ taskId: '3160', progress: 40 });
  tell({ taskId: 'other', progress: 90 });
  expect([shownProgress(), isColdDownloadInProgress()]).toEqual(['40', true]);
  await press('后台下载');
  expect(screen.queryByRole('dialog')).toBeNull();
  await act(async () => finish({ localPath: '/cache/selvo.apk' }));
  await press('取消');
  expect([await outcome, isColdDownloadInProgress()]).toEqual(['aborted', false]);
});

it('waits without a question while the host has another download, and ends when a newer one takes over', async () => {
  vi.useFakeTimers();
  download.mockRejectedValueOnce({ code: 'BUSY' }).mockRejectedValueOnce({ userInfo: { code: 'BUSY' } });
  download.mockRejectedValueOnce({ code: 'DOWNLOAD_SUPERSEDED' });
  const outcome = androidColdDownloadInstallWithRedownload(info);
  await act(() => vi.advanceTimersByTimeAsync(6000));
  expect([download.mock.calls.length, shownProgress()]).toEqual([2, '0']);
  await act(() => vi.advanceTimersByTimeAsync(6000));
  expect([await outcome, screen.queryByRole('dialog')]).toEqual(['superseded', null]);
});

it('asks who waits when the host has another download for ever', async () => {
  vi.useFakeTimers();
  download.mockRejectedValue({ code: 'BUSY' });
  const outcome = androidColdDownloadInstallWithRedownload(info);
  await act(() => vi.advanceTimersByTimeAsync(590_000));
  expect(screen.queryByText('下载失败')).toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  vi.useRealTimers();
  expect(screen.getByText(/已有新的下载任务/)).toBeTruthy();
  await press('取消');
  expect([await outcome, isColdDownloadInProgress()]).toEqual(['aborted', false]);
});

it('takes a download that never begins for a failed one', async () => {
  vi.useFakeTimers();
  download.mockReturnValue(new Promise(() => {}));
  const outcome = androidColdDownloadInstallWithRedownload(info);
  await act(() => vi.advanceTimersByTimeAsync(400_000));
  tell({ taskId: '3160', progress: 1 });
  await act(() => vi.advanceTimersByTimeAsync(400_000));
  expect(shownProgress()).toBe('1');
  await act(() => vi.advanceTimersByTimeAsync(300_000));
  vi.useRealTimers();
  expect(screen.getByText('请检查网络后重试')).toBeTruthy();
  await press('取消');
  expect(await outcome).toBe('aborted');
});

it('on iOS leads to the store as often as asked, and ends the application without a forced version', async () => {
  const { host, ...ios } = await onSystem('ios', async () => ({
    ...(await import('./coldUpdate')),
    ...(await import('#/features/miniapp/sdk/Global')),
    ...(await import('react-native')),
  }));
  const exitApp = vi.fn();
  host.KivMaNativeUtil = { exitApp };
  const openURL = vi.spyOn(ios.Linking, 'openURL').mockResolvedValue(true);
  let dialog: OstraDialogOptions = {};
  ios.Global.showKivDialog = (options) => {
    dialog = options;
  };
  const check = { success: true, code: 200, data: {} };
  const result = ios.checkAndPopPromptColdUpdate(check, info, { forced: true, coldBuild: 3160 });
  for (const _ of [1, 2]) await act(async () => dialog.onConfirm?.());
  dialog.onCancel?.();
  expect(await result).toMatchObject({ success: false, code: -7, forcedColdUpdateDeclined: true, data: {} });
  expect([openURL.mock.calls, exitApp.mock.calls.length]).toEqual([[[info.resourceUrl], [info.resourceUrl]], 1]);
});
