/*
 * Plays the upgrade dialog through to its ends: cancelled, downloaded, failed, installed, or
 * dropped with the login. Each end that closes it must also free the hold on updates, which `open`
 * takes as a check would. Whether the app is left depends on the package being forced and on who
 * closes the dialog.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { emit } from '#/../web/host/events';
import { TopView } from '#/components/page/TopView';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { wait } from '#/shell/clock';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { UpdateFlowCoordinator } from '../check/UpdateFlowCoordinator';
import { Upgrade } from './Upgrade';

const uploadClientLog = vi.hoisted(() => vi.fn());
vi.mock('#/features/settings/uploadClientLog', () => ({ uploadClientLog }));

const exitApp = vi.fn(async () => {});
const downloadApk = vi.fn();
const installApk = vi.fn();
const apk = { apkUrl: 'u', apkMd5: 'm' };

/**
 * Further pages lie on top of the home. The hold is taken before rendering, so that isBusy turning
 * false later proves the dialog has released it.
 */
function open(info: { forceUpdate: boolean }, ...pages: string[]) {
  freshApp({ host: { KivNativeUtil: { exitApp }, KivUpgradeModule: { downloadApk, installApk } } });
  playRouter('HomeView', ...pages);
  UpdateFlowCoordinator.tryAcquire('unified');
  return render(
    <>
      <Upgrade newVersionInfo={{ ...apk, ...info }} />
      <OverlayHost />
    </>,
  );
}

beforeEach(() => {
  vi.clearAllMocks();
  UpdateFlowCoordinator.release();
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
});

it('waits until the customer has paid, and is there again after the end of a login', async () => {
  open({ forceUpdate: true }, 'ProductCartView');
  // Lets pending effects run first, so that the missing dialog isn't just one that had no time to
  // appear.
  await act(async () => {});
  expect(screen.queryByRole('dialog')).toBeNull();
  await act(async () => {
    Actions.pop();
    EventEmitter.emit(eventNameList.moved, undefined);
  });
  await screen.findByText('发现新版本');
  // Clearing TopView must not take the dialog along, which pressing its button proves.
  await act(async () => TopView.clear());
  await press('取消');
  // Refusing a forced package leaves the app.
  expect(exitApp).toHaveBeenCalledOnce();
  expect([screen.queryByRole('dialog'), UpdateFlowCoordinator.isBusy()]).toEqual([null, false]);
});

it('downloads as often as it takes, and installs', async () => {
  open({ forceUpdate: true });
  // The first download rejects and the later ones answer with a failing code after 100 ms, so both
  // kinds of failure must lead back to the retry button.
  downloadApk.mockRejectedValueOnce(new Error('refused')).mockImplementation(async () => {
    await wait(100);
    return { code: -1 };
  });
  await press('立即升级');
  for (let tries = 0; tries < 3; tries++) {
    expect(screen.queryByText('取消')).toBeNull();
    await press('重新下载');
  }
  await screen.findByText('重新下载');
  // One press to start and three retries make 4 downloads, yet the log is uploaded once.
  expect([downloadApk.mock.calls.length, uploadClientLog.mock.calls.length]).toEqual([4, 1]);
  downloadApk.mockResolvedValue({ code: 0, data: 'file' });
  await press('重新下载');
  installApk.mockRejectedValue(new Error('refused'));
  await press('立即升级');
  // The installer gets the `data` of the successful download.
  expect(installApk).toHaveBeenCalledExactlyOnceWith('file');
  await screen.findByText('安装失败');
  // A failed install keeps the downloaded package on offer.
  expect(screen.getByText('新版本已就绪')).toBeTruthy();
});

it('lets staff go on without an optional package that a terminal gives up', async () => {
  open({ forceUpdate: false });
  Global.isPosDevice = true;
  await press('立即升级');
  // Each event has its own act, so the dialog has taken in the first before the second comes.
  for (const code of [7, 8]) await act(async () => emit('onPosUpdateStateChanged', { code }));
  await screen.findByText('下载失败');
  await press('取消');
  expect([screen.queryByRole('dialog'), UpdateFlowCoordinator.isBusy()]).toEqual([null, false]);
  // It comes after all, and nobody wants it any more.
  await act(async () => emit('onPosUpdateStateChanged', { code: 5 }));
  expect(screen.queryByRole('dialog')).toBeNull();
  // Unlike with a forced package, cancelling an optional one doesn't leave the app.
  expect(exitApp).not.toHaveBeenCalled();
});

it('leaves with the colleague who was asked', async () => {
  open({ forceUpdate: true });
  // A start without a login asks, too: nobody has left when somebody signs in.
  await screen.findByText('发现新版本');
  // Signing in also resets the pages, and the dialog must survive that: the next press needs its
  // button.
  await act(async () => {
    Global.vexaLoginInfo = { pin: '林' };
    Actions.resetTo({ routeName: 'HomeView' });
  });
  downloadApk.mockResolvedValue({ code: 0, data: 'file' });
  await press('立即升级');
  await screen.findByText('新版本已就绪');
  await act(async () => {
    Global.vexaLoginInfo = {};
    Actions.resetTo({ routeName: 'Login' });
  });
  // Signing out closes even a forced package that is ready to install, and frees the hold without
  // leaving the app.
  expect([screen.queryByRole('dialog'), UpdateFlowCoordinator.isBusy()]).toEqual([null, false]);
  expect(exitApp).not.toHaveBeenCalled();
});
