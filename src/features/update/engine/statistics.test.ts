/*
 * Runs the statistics engine against a fake host store and a scripted service, and follows one
 * pair of offers from being announced, through a restart, until the service has noted both
 * installations. The engine is started twice over the same kept storage, which is how the restart
 * is played.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

const load = async () => ({
  ...(await import('#/../tests/freshApp')),
  ...(await import('./statistics')),
  sdk: (await import('#/features/miniapp/sdk/Global')).Global,
});

/**
 * Lives outside `start`, so what one engine has stored is there for the next one to read.
 */
const kept = new Map<string, string>();
const KEY = 'kiv_mini_app_update_stats_pending_v1';
/**
 * Read at each request, so a test can change the service's answer while an engine runs; 201 is the
 * code that counts as noted.
 */
let accepted = 201;

async function start() {
  const engine = await onSystem('android', load);
  const { KivMiniAppUtil } = engine.host;
  const store = {
    saveLog() {},
    getLocalValue: async (key: string) => kept.get(key),
    saveLocalValue: async (key: string, value: string) => void kept.set(key, value),
    getTarnDefaultParams: async () => ({}),
    hmacSha256: async () => 'signature',
  };
  const answers = { 'ostra.consume.stats.report': () => ({ code: accepted }) };
  const { calls } = engine.freshApp({ host: { KivMiniAppUtil: { ...KivMiniAppUtil, ...store } }, answers });
  Object.assign(engine.sdk, { getPin: () => 'staff' });
  const events = () => calls.splice(0).map(({ params }) => params);
  return { ...engine, calls, events };
}

const who = { clientType: 'POS', vexaErp: 'erp' };
const context = { clientId: 'c', clientType: 'POS', platform: 'Android', pin: 'staff', erp: 'erp' };
const offers = (build?: number, version?: string, clientId = 'c') => ({
  success: true,
  code: 200,
  data: { clientId, nativeUpdateInfo: build ? { buildVersion: build } : null, hotUpdateInfo: { version } },
});

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  kept.clear();
  accepted = 201;
});

it('tells what was offered, and what of it runs, until the service has noted it', async () => {
  // Text that can't be parsed must count as nothing pending and not stop the offers below from
  // being stored.
  kept.set(KEY, 'damaged');
  const engine = await start();
  // Without a client id nothing is sent or remembered, so the three calls here make four events,
  // not six.
  engine.reportUpdateDispatchEventsIfNeeded(offers(3160, '3.16.0', ''), who, 'Android');
  engine.reportUpdateDispatchEventsIfNeeded(offers(3160, '3.16.0'), who, 'Android');
  engine.reportUpdateDispatchEventsIfNeeded(offers(3170, '3.17.0'), who, 'Android');
  // Neither runs yet.
  await engine.reconcilePendingUpdateInstallStats({ curHotVersion: '3.16.1', curNativeBuildVersion: 3159 });
  await vi.waitFor(() => expect(engine.calls).toHaveLength(4));
  const offered = { ...context, eventType: 1 };
  expect(engine.events()).toEqual([
    { ...offered, upgradeType: 1, version: '3160' },
    { ...offered, upgradeType: 2, version: '3.16.0' },
    { ...offered, upgradeType: 1, version: '3170' },
    { ...offered, upgradeType: 2, version: '3.17.0' },
  ]);

  // After a restart both do, but the service is busy at first.
  const next = await start();
  // The trailing blank is trimmed before comparing, and build 3161 covers the pending 3160.
  const now = { curHotVersion: '3.16.0 ', curNativeBuildVersion: 3161 };
  accepted = 200;
  await next.reconcilePendingUpdateInstallStats(now);
  accepted = 201;
  await next.reconcilePendingUpdateInstallStats(now);
  await next.reconcilePendingUpdateInstallStats(now);
  const hot = { ...context, eventType: 2, upgradeType: 2, version: '3.16.0' };
  const cold = { ...context, eventType: 2, upgradeType: 1, version: '3160' };
  // The answer 200 leaves both pending, so the second pass repeats them; after 201 the third pass
  // has nothing to tell.
  expect(next.events()).toEqual([hot, cold, hot, cold]);
  expect(kept.get(KEY)).toBe('');
});
