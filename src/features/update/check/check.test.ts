/*
 * Drives the update check through its public entry points, with the engine's checkAndPop played by
 * a mock and the host's modules by small objects. The flags in the engine's answer decide whether
 * the host's own ways are tried afterwards, and the tests read that from calls to the host, from
 * the store and from the hold in UpdateFlowCoordinator. That hold and the note of a refusal live
 * outside the store, so tests must free the one and end the other themselves.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { KivToast } from '#/components/dialog/KivToast';
import { TopView } from '#/components/page/TopView';
import { Global as MiniApps } from '#/features/miniapp/sdk/Global';
import { ClientTypeEnum } from '#/shell/clientType';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { Global } from '#/shell/Global';
import { dispatch, getStore } from '#/shell/store';
import { noteRefusal } from '../engine/refusals';
import type { UpdateRunResult } from '../engine/updateRecords';
import { toOstraClientType } from './checkParams';
import { UpdateFlowCoordinator } from './UpdateFlowCoordinator';
import { runLegacyAfterConsumeIfNeeded, runUnifiedUpdateCheck } from './unifiedCheck';

// The clock of a test makes the quiet moment come.
vi.unmock('#/shell/whenIdle');

/**
 * Hoisted because vi.mock is lifted above the imports, and its factory needs this function by
 * then.
 */
const checkAndPop = vi.hoisted(() => vi.fn());
vi.mock('../engine/checkAndPop', () => ({ checkAndPop }));

/**
 * Success without data counts as nothing new; with the address in `data` it counts as an update
 * that was offered.
 */
const done = { success: true, code: 200 };
const data = { nativeUpdateInfo: { resourceUrl: 'https://a/b.apk' } };
/**
 * Its call count shows whether a check went on to the host's own ways, since those ask for a
 * package first.
 */
const noPackage = { hasNewVersion: vi.fn(async () => ({ hasUpgrade: false })) };

/**
 * Host modules are replaced whole: a test that passes its own KivUpgradeModule loses `noPackage`
 * and must bring hasNewVersion itself. Without the consent set here, every check would end before
 * it reaches the engine.
 */
function begin({ host, ...rest }: Fresh = {}) {
  const app = freshApp({ host: { KivUpgradeModule: noPackage, ...host }, ...rest });
  Global.isAgreePrivacy = true;
  MiniApps.clientUid = 'selvo';
  playRouter('HomeView');
  return app;
}

// Clearing the mocks forgets their calls but keeps what `noPackage` answers. The hold is a
// variable of its module, so a question left open by one test would block the automatic check of
// the next.
beforeEach(() => {
  vi.clearAllMocks();
  for (const channel of ['log', 'info', 'warn', 'error'] as const) vi.spyOn(console, channel).mockReturnValue();
  UpdateFlowCoordinator.release();
});

// Each row holds the flags laid over `done`, the answer to an automatic check, the answer to one
// by hand, and how often both together ask the host. With nothing new, the automatic check goes on
// to the host, while the one by hand stops at alreadyLatest: 1. A download that was given up sends
// both there: 2.
it.each<[string, Partial<UpdateRunResult>, object, object, number]>([
  ['nothing new', {}, { handled: false }, { handled: false, alreadyLatest: true }, 1],
  ['a package that was offered', { data }, { handled: true }, { handled: true }, 0],
  [
    'a package that was declined',
    { success: false, data, optionalColdUpdateDeclined: true },
    { handled: true },
    { handled: true },
    0,
  ],
  [
    'a download that was given up',
    { success: false, data, coldDownloadAborted: true },
    { handled: true },
    { handled: true },
    2,
  ],
  ['a failure', { success: false }, { handled: false }, { handled: false }, 2],
  [
    'a failure that the user has read of',
    { success: false, checkFailureNotified: true },
    { handled: true },
    { handled: true },
    2,
  ],
  ['nothing that could be asked', { grayUpdateSkipped: true }, { handled: false }, { handled: false }, 2],
  [
    'a way back that was taken before',
    { builtinRollbackSilentlyAcked: true },
    { handled: false, alreadyLatest: false },
    { handled: false, alreadyLatest: true },
    0,
  ],
  ['scripts that wait for a restart', { hotUpdateSilentlyApplied: true }, { handled: false }, { handled: false }, 0],
])(
  'answers after %s, and asks the host only where the engine did nothing',
  async (_, result, byItself, byHand, asked) => {
    begin();
    checkAndPop.mockResolvedValue({ ...done, ...result });
    // The array awaits one run before it starts the next, so the calls to the engine are in a
    // known order for the last expectation.
    expect([await runUnifiedUpdateCheck(), await runUnifiedUpdateCheck({ manual: true })]).toEqual([byItself, byHand]);
    expect(noPackage.hasNewVersion).toHaveBeenCalledTimes(asked);
    expect(UpdateFlowCoordinator.isBusy()).toBe(false);
    // The automatic options leave the key out altogether, hence undefined and not false.
    expect(checkAndPop.mock.calls.map(([, { ignoreColdBuildSkip }]) => ignoreColdBuildSkip)).toEqual([undefined, true]);
  },
);

it('asks nobody before the user has agreed, and one at a time but for who asks by hand', async () => {
  begin();
  Global.isAgreePrivacy = false;
  expect(await dispatch({ type: 'appUpgrade/checkUpgrade', payload: { manual: true } })).toEqual({ handled: false });
  expect(checkAndPop).not.toHaveBeenCalled();
  Global.isAgreePrivacy = true;
  const toast = vi.spyOn(KivToast, 'showString').mockReturnValue();
  // The first run never gets its answer, so it keeps the hold for the rest of the test.
  checkAndPop.mockReturnValueOnce(new Promise(() => {}));
  void runUnifiedUpdateCheck();
  checkAndPop.mockResolvedValue({ ...done, updateDownloadInProgress: true });
  const inProgress = { handled: true, updateInProgress: true };
  // Turned away at the hold, this automatic run says that an update is in progress without asking
  // the engine.
  expect(await runUnifiedUpdateCheck()).toEqual(inProgress);
  // The first run gathers its parameters before it calls the engine. Without this wait, the run by
  // hand could take the promise that never settles.
  await vi.waitFor(() => expect(checkAndPop).toHaveBeenCalledTimes(1));
  expect(toast).not.toHaveBeenCalled();
  // By hand, the old hold is dropped and the engine is asked. This time the answer comes from its
  // updateDownloadInProgress flag, and only this path shows the toast.
  expect(await runUnifiedUpdateCheck({ manual: true })).toEqual(inProgress);
  expect(toast).toHaveBeenCalledExactlyOnceWith('更新进行中，请稍候', 2000, 'center');
});

it('leaves alone who has just refused, until they come back to the home', async () => {
  begin();
  await dispatch({ type: 'appUpgrade/initUpgrade' });
  vi.useFakeTimers();
  checkAndPop.mockResolvedValue(done);
  // The check waits on the faked clock, so awaiting it before the clock moves would hang. The
  // count returned adds up over both looks: 0, then still only 1.
  const look = async () => {
    const answer = dispatch({ type: 'appUpgrade/checkUpgrade' });
    await vi.advanceTimersByTimeAsync(20_000);
    await answer;
    return checkAndPop.mock.calls.length;
  };
  noteRefusal();
  expect(await look()).toBe(0);
  // The home is the current page since `begin`, so this event counts as coming back to it and ends
  // the refusal.
  EventEmitter.emit(eventNameList.moved, undefined);
  expect(await look()).toBe(1);
});

const answerOf = (version: object) => ({ queryVersionInfo: async () => version });
// The store must hold what the host's answer was turned into: state 303 gives a forced package,
// 302 an optional one. Without an address, or with a code other than 0, nothing is offered, and
// the check counts as unhandled.
it.each([
  [
    'an optional package',
    answerOf({ code: 0, data: { state: 302, url: 'u', fileMd5: 'm' } }),
    { forceUpdate: false, apkUrl: 'u', apkMd5: 'm' },
  ],
  ['a forced one', answerOf({ code: 0, data: { state: 303, url: 'u' } }), { forceUpdate: true, apkUrl: 'u' }],
  ['one without an address', answerOf({ code: 0, data: { state: 303 } }), null],
  ['a host that fails to say more', answerOf({ code: -1 }), null],
])('offers %s of the host, and keeps the way until it is answered', async (_, module, offered) => {
  begin({ host: { KivUpgradeModule: { hasNewVersion: async () => ({ hasUpgrade: true }), ...module } } });
  checkAndPop.mockResolvedValue(done);
  expect(await runUnifiedUpdateCheck()).toEqual({ handled: offered !== null });
  // toEqual passes over undefined fields, so the forced package matches although its apkMd5 is
  // present without a value.
  expect(getStore().getState().appUpgrade.newVersionInfo).toEqual(offered);
  // An offered package marks the hold as waiting for the user, which keeps the check from
  // releasing it at its end. With nothing offered, it is free again.
  expect(UpdateFlowCoordinator.isBusy()).toBe(offered !== null);
});

it('offers what a POS terminal knows', async () => {
  begin({ host: { KivPosUtilModule: { checkUpdate: async () => ({ returnCode: 1, isUpdateForce: '01' }) } } });
  Global.isPosDevice = true;
  // A failed hot update counts as refused, so the terminal isn't asked at all.
  await runLegacyAfterConsumeIfNeeded({ ...done, hotUpdateFailed: true });
  noteRefusal();
  // Here the result alone would allow the host's way, and only the fresh refusal stops it. The
  // event below lifts that, and the same result then leads to an offer.
  await runLegacyAfterConsumeIfNeeded(done);
  expect(getStore().getState().appUpgrade.newVersionInfo).toBeNull();
  EventEmitter.emit(eventNameList.moved, undefined);
  await runLegacyAfterConsumeIfNeeded(done);
  expect(getStore().getState().appUpgrade.newVersionInfo).toEqual({ forceUpdate: true });
});

it('frees the way when scripts of the host fail to load', async () => {
  // This version differs from the one that runs; an equal one would be passed over without a
  // question.
  const jsonData = JSON.stringify([{ versionCode: '99.1' }]);
  const downloadAndReloadBundle = vi.fn(async () => Promise.reject(new Error('no network')));
  begin({ host: { KivMainModule: { checkHotUpdate: async () => ({ code: 1, jsonData }), downloadAndReloadBundle } } });
  checkAndPop.mockResolvedValue(done);
  const add = vi.spyOn(TopView, 'add');
  // The check answers as soon as the question is up, not when it is settled, so the hold must
  // outlast it.
  expect(await runUnifiedUpdateCheck()).toEqual({ handled: true });
  await vi.waitFor(() => expect(add).toHaveBeenCalledOnce());
  const question = add.mock.calls[0]?.[0] as { props: { contentText: string; onConfirm: () => void } };
  expect([question.props.contentText, UpdateFlowCoordinator.isBusy()]).toEqual([
    '当前有最新版本可以下载更新，是否立即更新？',
    true,
  ]);
  // Confirming starts the download, which rejects. The hold must be freed on that path too, or
  // later automatic checks would find the way blocked.
  question.props.onConfirm();
  await vi.waitFor(() => expect(UpdateFlowCoordinator.isBusy()).toBe(false));
  expect(downloadAndReloadBundle).toHaveBeenCalledOnce();
  // Lets the overlays go before the next test begins.
  await TopView.whenEmpty();
});

// The empty kind has no entry of its own and shows the default, APP.
it.each([
  [ClientTypeEnum.pos, 'POS'],
  [ClientTypeEnum.pad2, 'PAD'],
  [ClientTypeEnum.largeScreen, 'DSCR'],
  ['', 'APP'],
])('names the device %s "%s"', (clientType, name) => {
  expect(toOstraClientType(clientType)).toBe(name);
});
