import { beforeEach, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

const load = async () => ({
  ...(await import('#/../tests/freshApp')),
  ...(await import('./flowFlags')),
  ...(await import('./hotInstall')),
  ...(await import('./hotVersions')),
  ...(await import('./rollback')),
});

/** What the host knows and does, also across starts. */
const played = { running: '3.15.0', holdsUpdate: true as unknown, answer: { code: 1 } as unknown };
const asked: [string, Record<string, unknown>][] = [];
const kept = new Map<string, string>();
let isFull = false;

const install = (name: string) => async (info: string) => {
  asked.push([name, JSON.parse(info)]);
  if (played.answer instanceof Error) throw played.answer;
  return played.answer;
};
const host = {
  KivUpdate: {},
  HotUpdateBridge: {
    normalizeUpgradeInfo: async (info: string) => (JSON.parse(info).version === 'none' ? '[]' : info),
    downloadAndInstall: install('forward'),
    downloadAndInstallRollback: install('back'),
    getBundleHotVersion: async () => played.running,
    hasLocalHotUpdate: async () => {
      if (played.holdsUpdate instanceof Error) throw played.holdsUpdate;
      return played.holdsUpdate;
    },
    clearLocalHotUpdate: install('clear'),
  },
  KivMiniAppUtil: {
    saveLog() {},
    getLocalValue: async (key: string) => kept.get(key),
    async saveLocalValue(key: string, value: string) {
      if (isFull) throw new Error('full');
      kept.set(key, value);
    },
  },
};

async function start() {
  const engine = await onSystem('android', load);
  engine.freshApp({ host });
  return engine;
}

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  Object.assign(played, { running: '3.15.0', holdsUpdate: true, answer: { code: 1 } });
  asked.length = 0;
  kept.clear();
  isFull = false;
});

const offer = { version: '3.16.0', resourceUrl: 'https://files.example/a.zip?a=1' };
const current = { curHotVersion: '3.15.0' };

it.each([
  ['installed', { code: 1 }, { success: true, code: 200 }, { awaits: true, reported: '3.16.0' }],
  ['in the queue', { code: 2 }, { success: true, code: 200, alreadyInQueue: true }, { pending: true }],
  ['there already', { code: 3 }, { success: true, code: 200, alreadySatisfied: true }, { awaits: true }],
  ['refused', { code: 7, message: 'no' }, { success: false, code: 7, message: 'no' }, {}],
  ['a failure without a code', { code: 0 }, { success: false, code: -1, message: '热更新失败' }, {}],
  ['broken off', new Error('lost'), { success: false, code: -1, message: 'lost' }, {}],
])('notes what an installation has come to: %s', async (_, answer, result, state) => {
  const engine = await start();
  played.answer = answer;
  expect(await engine.doHotUpdate(offer, 'M', current)).toMatchObject(result);
  expect({
    awaits: engine.isHotSilentInstallAwaitingRestart(),
    pending: engine.isHotDownloadPending(),
    reported: await engine.getReportedHotVersion(),
  }).toEqual({ awaits: false, pending: false, reported: '', ...state });
  const resourceUrl = `${offer.resourceUrl}&vexabundlekey=M&vexabundlemodule=M&vexabundleapp=M`;
  expect(asked).toEqual([['forward', { version: '3.16.0', moduleCode: 'M', resourceUrl }]]);
});

it('installs no scripts that somebody on the way may have changed, and none that the host finds needless', async () => {
  const { doHotUpdate } = await start();
  const failure = { success: false, code: -1 };
  expect(await doHotUpdate({ ...offer, resourceUrl: 'http://files.example/a.zip' }, 'M')).toMatchObject(failure);
  expect(await doHotUpdate({ ...offer, version: 'none' }, 'M')).toMatchObject({ ...failure, message: '无可用更新' });
  expect(asked).toEqual([]);
});

it('names what was installed last until another version is known to run', async () => {
  const question = { bundleModuleName: 'M', fallbackHotVersion: '11.41' };
  const version = async () => (await start()).getCurHotVersion(question);
  const engine = await start();
  await engine.doHotUpdate(offer, 'M', current);
  expect(await engine.getCurHotVersion(question)).toBe('3.16.0');
  expect(await engine.getRunningHotVersion(question)).toBe('3.15.0');

  played.running = '3.16.0';
  expect(await version()).toBe('3.16.0');
  // The host can't tell, so nothing is known to have changed.
  Object.assign(played, { running: '', holdsUpdate: new Error('busy') });
  expect(await version()).toBe('3.16.0');
  // A new package of the application has come with its own scripts.
  played.holdsUpdate = false;
  expect(await version()).toBe('11.41');
  played.running = '3.15.0';
  expect(await version()).toBe('3.15.0');
});

it('offers no scripts twice while the storage is full', async () => {
  const engine = await start();
  isFull = true;
  expect(await engine.doHotUpdate(offer, 'M', current)).toMatchObject({ success: true });
  expect(await engine.getCurHotVersion({ bundleModuleName: 'M' })).toBe('3.16.0');
});

const back = (version: string, rollbackTarget: string) => ({
  ...offer,
  version,
  rollbackTarget,
  resourceStatus: '2',
  rollbackId: '007',
});

const untouched = { rollbackId: null, reported: '3.15.0', awaits: false };

it.each([
  ['an earlier version', back('3.14.0', 'hot'), 1, 'back', { rollbackId: 7, reported: '3.14.0', awaits: true }],
  ['one that the host still has', back('3.14.0', 'hot'), 3, 'back', { ...untouched, rollbackId: 7, awaits: true }],
  ['a version that never came', back('3.16.0', 'hot'), 3, 'forward', { ...untouched, rollbackId: 7, awaits: true }],
  // What the queue holds may be the very scripts that are withdrawn.
  ['an earlier version, behind others in the queue', back('3.14.0', 'hot'), 2, 'back', untouched],
  ['those of the installation', back('3.14.0', 'builtin'), 1, 'clear', { rollbackId: 7, reported: '', awaits: true }],
  ['those of the installation, in vain', back('3.14.0', 'builtin'), 0, 'clear', untouched],
  ['an earlier version, in vain', back('3.14.0', 'hot'), 5, 'back', untouched],
])('takes the scripts back to %s', async (_, info, code, way, state) => {
  const engine = await start();
  await engine.setReportedHotVersion('3.15.0');
  played.answer = { code };
  Object.assign(host.HotUpdateBridge, {
    clearLocalHotUpdate: async () => {
      asked.push(['clear', {}]);
      return played.answer;
    },
  });
  expect((await engine.doRollback(info, 'M', '3.15.0')).success).toBe([1, 2, 3].includes(code));
  expect(asked.map(([name]) => name)).toEqual([way]);
  expect({
    rollbackId: await engine.getCurRollbackId(),
    reported: await engine.getReportedHotVersion(),
    awaits: engine.isHotSilentInstallAwaitingRestart(),
  }).toEqual(state);
});

it.each([
  ['acknowledges a rollback to what runs already', '3.15.0', false, true],
  ['keeps one whose withdrawn scripts are still there', '3.15.0', true, false],
  ['keeps one while the host fails to look', '3.15.0', new Error('busy'), false],
  ['keeps one to an earlier version', '3.16.0', false, false],
])('%s', async (_, running, holdsUpdate, isDone) => {
  const engine = await start();
  played.holdsUpdate = holdsUpdate;
  expect(await engine.silentAckBuiltinRollbackIfNeeded(running, back('3.16.0', 'builtin'), 'M')).toBe(isDone);
  expect(await engine.getCurRollbackId()).toBe(isDone ? 7 : null);
});

it('keeps other runs out while the host downloads, for twenty minutes at most', async () => {
  const engine = await start();
  vi.useFakeTimers();
  engine.setHotDownloadPending('', 'M');
  expect(engine.isConsumeUpdateFlowActive()).toBe(false);
  engine.setHotDownloadPending('3.16.0', 'M');
  vi.advanceTimersByTime(engine.HOT_DOWNLOAD_PENDING_TTL_MS);
  engine.reconcileHotDownloadPending('3.15.9');
  expect(engine.getConsumeUpdateFlowActiveSnapshot()).toMatchObject({
    active: true,
    hotDownloadPendingTarget: '3.16.0',
  });
  vi.advanceTimersByTime(1);
  engine.reconcileHotDownloadPending('3.15.9');
  expect(engine.isConsumeUpdateFlowActive()).toBe(false);

  engine.setHotSilentInstallAwaitingRestart('3.16.0');
  engine.reconcileHotSilentInstallAwaitingRestart('3.15.9');
  expect(engine.isHotSilentInstallAwaitingRestart()).toBe(true);
  engine.reconcileHotSilentInstallAwaitingRestart('3.16');
  expect(engine.isHotSilentInstallAwaitingRestart()).toBe(false);
});
