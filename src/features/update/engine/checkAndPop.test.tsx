/*
 * Plays whole runs of checkAndPop against a host and an update service made of plain objects, and
 * presses the buttons staff would press. Each test calls start with the service's answer first,
 * then run, or checkAndPop itself where something must happen while a question is open. The
 * results are compared by code and flags, and the calls to the host's mocks show what was really
 * done. Tests that need an optional package not yet declined use a build number of their own.
 */
import { act, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { Global as Sdk } from '#/features/miniapp/sdk/Global';
import { hostConfig } from '#/features/miniapp/sdk/hostConfig';
import { OverlayHost } from '#/kit/Portal';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { checkAndPop } from './checkAndPop';
import type { UpdateRunOptions } from './updateRecords';

const params = { curHotVersion: '3.15.0', clientType: 'APP' };
/**
 * Newer than the 3150 that the host reports below. With updateType 0 the package is optional;
 * tests that need a forced one set 1.
 */
const cold = { buildVersion: 3160, resourceUrl: 'https://selvo.example/a/selvo.apk', updateType: 0 };
const hot = { version: '3.16.0', resourceUrl: 'https://selvo.example/a/scripts.zip', updateType: 0 };

const download = vi.fn();
const exitApp = vi.fn(async () => {});
const restartApp = vi.fn(async () => {});
const install = vi.fn();
const KivUpdate = {
  // Text on purpose: UpdateBridge has to turn it into a number.
  getNativeBuildVersion: async () => '3150',
  downloadFileToCache: download,
  installApk: vi.fn(async () => {}),
  exitApp,
  restartApp,
};
const HotUpdateBridge = {
  // Echoes the offer as a list of one, so it counts as still to be installed; "[]" would mean that
  // nothing is left to do.
  normalizeUpgradeInfo: async (info: string) => `[${info}]`,
  downloadAndInstall: install,
  // Stays the same after an installation, as in an application that hasn't restarted yet.
  getBundleHotVersion: async () => '3.15.0',
  hasLocalHotUpdate: async () => true,
};

function start(data: object | null, host: object = { KivUpdate, HotUpdateBridge }) {
  // Holds the data by reference, so a test can change the service's next answer by changing its
  // own object.
  const body = { success: true, code: 200, data };
  const answers = {
    'ostra.consume.update.check': body,
    'ostra.consume.recordLogs': {},
    'ostra.consume.stats.report': {},
  };
  const app = freshApp({ host: host as Record<string, object>, answers });
  playRouter('HomeView');
  // The engine reads its Global from the mini app's sdk, not from the shell, so that one has to be
  // filled as well.
  Object.assign(Sdk, hostConfig());
  render(<OverlayHost />);
  return app;
}

/** One run, with the buttons that are pressed on the way. */
async function run(options: UpdateRunOptions, buttons: readonly string[] = []) {
  // Not awaited yet: the run lasts until its questions are answered, so waiting here would keep
  // the presses below from ever happening.
  const result = checkAndPop(params, options);
  for (const button of buttons) await press(button);
  let end: object = {};
  await act(async () => {
    end = await result;
  });
  return end;
}

beforeEach(() => {
  // Clears the recorded calls but not what the mocks answer; that is why install and download get
  // their usual answers again below, even after a test has replaced them.
  vi.clearAllMocks();
  for (const channel of ['log', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  install.mockResolvedValue({ code: 3, message: '', jsonData: '' });
  download.mockResolvedValue({ localPath: '/cache/selvo.apk' });
});

it('remembers an optional package that was declined, until somebody looks for updates by hand', async () => {
  start({ nativeUpdateInfo: cold });
  expect(await run({}, ['取消'])).toMatchObject({ success: false, code: -5, optionalColdUpdateDeclined: true });
  // The offer stays in the record, so that nobody makes it another way.
  expect(await run({})).toMatchObject({ success: true, code: 200, data: { nativeUpdateInfo: cold } });
  // Either way of asking again needs ignoreColdBuildSkip, since it is this option, not manual,
  // that passes over the remembered refusal.
  const byHand = { manual: true, ignoreColdBuildSkip: true };
  expect(await run(byHand, ['取消'])).toMatchObject({ code: -5 });
  expect([download, exitApp].map((call) => call.mock.calls.length)).toEqual([0, 0]);
});

it('downloads a forced package again after a failure, and ends the application without it', async () => {
  start({ nativeUpdateInfo: { ...cold, updateType: 1 } });
  download.mockRejectedValueOnce(new Error('网络中断'));
  // The first download is rejected, the retry succeeds, the installation is started and then the
  // dialog is cancelled. That makes two downloads, one installation and one exit.
  const result = run({}, ['确认', '重新下载', '立即安装', '取消']);
  expect(await result).toMatchObject({ success: false, code: -4, coldDownloadAborted: true });
  expect([download, KivUpdate.installApk, exitApp].map((call) => call.mock.calls.length)).toEqual([2, 1, 1]);
  expect(screen.queryByRole('dialog')).toBeNull();
  // Declined at the first question this time, hence another code, but the application ends again.
  // The build is the one declined in the test before, which doesn't matter to a forced package.
  expect(await run({}, ['取消'])).toMatchObject({ code: -7, forcedColdUpdateDeclined: true });
  expect(exitApp).toHaveBeenCalledTimes(2);
});

it('lets only one run ask at a time', async () => {
  start({ nativeUpdateInfo: { ...cold, buildVersion: 3161 } });
  const first = checkAndPop(params);
  // Once the question is visible, the first run has marked itself as active, and the second call
  // is sure to meet it.
  await screen.findByText('取消');
  expect(await checkAndPop(params)).toMatchObject({ success: true, updateDownloadInProgress: true });
  // The first run has to be answered, or it would stay active beyond this test.
  await press('取消');
  expect(await first).toMatchObject({ code: -5 });
});

// Each row holds a name, the service's data, the options, the buttons and the expected result. An
// updateType of 2 asks nothing and still succeeds, while the text '1' counts as forced just like
// the number. No row may reach the installation.
it.each<[string, object | null, UpdateRunOptions, string[], object]>([
  ['nothing new', null, { manual: true }, [], { success: true, message: '当前无需更新' }],
  ['another kind of urgency', { hotUpdateInfo: { ...hot, updateType: 2 } }, {}, [], { success: true }],
  ['forced scripts, later', { hotUpdateInfo: { ...hot, updateType: '1' } }, {}, ['稍后更新'], { code: -6 }],
  ['scripts by hand, declined', { hotUpdateInfo: hot }, { manual: true }, ['取消'], { code: -8 }],
])('%s: %o', async (_, data, options, buttons, result) => {
  start(data);
  expect(await run(options, buttons)).toMatchObject(result);
  expect(install).not.toHaveBeenCalled();
});

it('asks for the restart that ends withdrawn scripts', async () => {
  const back = { ...hot, resourceStatus: 2, rollbackTarget: 'builtin', rollbackId: 7 };
  const clearLocalHotUpdate = vi.fn(async () => ({ code: 1, message: '', jsonData: '' }));
  const data = { hotUpdateInfo: back as object | null };
  start(data, { KivUpdate, HotUpdateBridge: { ...HotUpdateBridge, clearLocalHotUpdate } });
  expect(await run({})).toMatchObject({ success: true, hotUpdateSilentlyApplied: true });
  expect(clearLocalHotUpdate).toHaveBeenCalledOnce();
  // From here on the service offers nothing, so what the next two runs answer comes from the
  // restart that is still due: a quiet run reports it, a manual one asks for it.
  data.hotUpdateInfo = null;
  expect(await run({})).toMatchObject({ hotUpdateSilentlyApplied: true });
  expect(await run({ manual: true }, ['确认'])).toMatchObject({ hotUpdateRestartPrompted: true });
});

it('installs scripts without a word, and restarts with them when asked to', async () => {
  start({ hotUpdateInfo: hot });
  expect(await run({})).toMatchObject({ success: true, hotUpdateSilentlyApplied: true });
  // A quiet run leaves the application running with its old scripts.
  expect(restartApp).not.toHaveBeenCalled();
  // Presses "confirm" for the update, then for the restart.
  expect(await run({ manual: true }, ['确认', '确认'])).toMatchObject({
    success: true,
    hotUpdateRestartPrompted: true,
  });
  expect(restartApp).toHaveBeenCalledOnce();
});

it('leaves a package that this host can not install to others', async () => {
  // Copies the module without its download method, which is how UpdateBridge tells that this host
  // can't install packages; the shared object stays whole for other tests.
  const { downloadFileToCache: _, ...rest } = KivUpdate;
  start({ nativeUpdateInfo: { ...cold, buildVersion: 3162 } }, { KivUpdate: rest });
  expect(await run({})).toMatchObject({ success: true, data: { nativeUpdateInfo: null } });
});

it('offers nobody what the colleague before could have had', async () => {
  // Changes the pin at the moment the host is asked for its build, so the colleague changes in the
  // middle of the run.
  const getNativeBuildVersion = async () => {
    Global.vexaLoginInfo.pin = '陈';
    return '3150';
  };
  start({ hotUpdateInfo: hot }, { KivUpdate: { ...KivUpdate, getNativeBuildVersion }, HotUpdateBridge });
  Global.vexaLoginInfo.pin = '林';
  expect(await run({})).toMatchObject({ hotUpdateDeferred: true });
  // The colleague may also have left before the service is asked.
  expect(await checkAndPop({ ...params, vexaPin: '林' })).toMatchObject({ hotUpdateDeferred: true });
  expect(install).not.toHaveBeenCalled();
});

// Without a button the first question stays open; with one, the download is over and the question
// about the installation is open.
it.each<[string, string[]]>([
  ['whether to update', []],
  ['whether to install', ['确认']],
])('asks the next colleague anew when one leaves without an answer: %s', async (_, buttons) => {
  start({ nativeUpdateInfo: { ...cold, buildVersion: 3163, updateType: 1 } });
  Global.vexaLoginInfo.pin = '林';
  const first = checkAndPop(params);
  for (const button of buttons) await press(button);
  await screen.findByText('取消');
  Global.vexaLoginInfo = {};
  await act(async () => Actions.resetTo({ routeName: 'Login' }));
  expect(screen.queryByRole('dialog')).toBeNull();
  // Compared as a whole, because the result must carry no data: checkAndPop notes a refusal for a
  // failed result that has some.
  expect(await first).toEqual({ success: false, code: -6, message: expect.any(String), hotUpdateDeferred: true });
  // The package is forced, so declining it would have ended the application; leaving must not.
  expect(exitApp).not.toHaveBeenCalled();
  Global.vexaLoginInfo.pin = '陈';
  expect(await run({}, ['取消'])).toMatchObject({ code: -7 });
});

it('offers the next colleague no installation that one before has agreed to', async () => {
  start({ nativeUpdateInfo: { ...cold, buildVersion: 3164 } });
  Global.vexaLoginInfo.pin = '林';
  // Holds the promise's resolve, so that the test decides when the download ends; the empty
  // function only gives it a value until then.
  let finish: (answer: object) => void = () => {};
  download.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const first = checkAndPop(params);
  await press('确认');
  // The progress bar proves that the download is under way before the colleague changes.
  await screen.findByRole('progressbar');
  Global.vexaLoginInfo = { pin: '陈' };
  await act(async () => Actions.resetTo({ routeName: 'HomeView' }));
  expect(screen.queryByRole('dialog')).toBeNull();
  // The download ends only now, with somebody else signed in, and must not bring up the question
  // about the installation.
  await act(async () => finish({ localPath: '/cache/selvo.apk' }));
  expect([await first, screen.queryByRole('dialog')]).toEqual([expect.objectContaining({ code: -6 }), null]);
});
