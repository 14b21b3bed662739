/*
 * Checks the affiliate tracker against a fake host on Android and iOS. `on` loads the tracker for
 * one system and swaps the host's modules for those a test passes, so that the test can see what
 * reaches the native side. Covered are the start on a terminal, the router calls on iOS and the
 * cases that answer null.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

async function on(os: 'android' | 'ios', modules: Record<string, object>) {
  const { host, ...tracker } = await onSystem(os, async () => ({
    ...(await import('./unionTracker')),
    ...(await import('#/shell/Global')),
  }));
  // The host object stays the same and only its contents change. Emptying it first means that `{}`
  // stands for a host without modules.
  for (const name of Object.keys(host)) delete host[name];
  Object.assign(host, modules);
  return tracker;
}

beforeEach(() => {
  // Keeps the output quiet and records it, since tests below read these calls.
  for (const channel of ['info', 'warn'] as const) vi.spyOn(console, channel).mockReturnValue();
});

const url = 'https://u.test/1';

it('starts on a terminal with the token of terminals', async () => {
  const initUnion = vi.fn(async () => {});
  const { initUnionConfig, Global } = await on('android', { KivUnionModule: { initUnion } });
  Global.isPosDevice = true;
  expect(await initUnionConfig()).toBe(true);
  const setup = { uaExtra: '', viewEnabled: false, debug: false, appFlag: 'selvo-pos' };
  expect(initUnion).toHaveBeenCalledWith(expect.objectContaining({ ...setup, token: expect.stringMatching(/^~/) }));
  // The token begins with this character, so its absence shows that no info line has given the
  // token away.
  expect(JSON.stringify(vi.mocked(console.info).mock.calls)).not.toContain('~');
});

it('goes through the router on iOS', async () => {
  const openURL = vi.fn(async () => 'mark');
  const { generateUnpl, initUnionConfig } = await on('ios', { KivVexaRouterModule: { openURL } });
  expect(await generateUnpl({ url })).toBe('mark');
  expect(openURL).toHaveBeenLastCalledWith('router://VexaUnionModule/unionClick', {
    params: { url, from: '', unionSource: '' },
    UnionConfig: { UnionJumpDesPageRouter: '', UnionViewEnabled: '0' },
  });
  // An empty jumpDesPageRouter is kept, as only a missing one gets the default. The view flag is a
  // boolean here, not the "0" of a click.
  await initUnionConfig({ token: 'T', jumpDesPageRouter: '' });
  expect(openURL).toHaveBeenLastCalledWith('router://VexaUnionModule/config', {
    UnionToken: 'T',
    UnionJumpDesPageRouter: '',
    UnionViewEnabled: false,
  });
});

it('answers null without a host module, without a link, after an error, and when no answer comes', async () => {
  const bare = await on('android', {});
  expect([await bare.generateUnpl({ url }), await bare.initUnionConfig(), await bare.getUnpl()]).toEqual([
    null,
    null,
    null,
  ]);
  const jumpUnion = vi.fn(async (): Promise<unknown> => Promise.reject(new Error('down')));
  const { generateUnpl } = await on('android', { KivUnionModule: { jumpUnion } });
  expect(await generateUnpl({ url: '' })).toBeNull();
  // An empty link has to be turned away before the host is asked.
  expect(jumpUnion).not.toHaveBeenCalled();
  expect(await generateUnpl({ url })).toBeNull();
  expect(console.warn).toHaveBeenLastCalledWith('unionTrack', 'generateUnpl error: down');
  vi.useFakeTimers();
  try {
    // This promise never settles, so only the time limit can end the call.
    jumpUnion.mockReturnValue(new Promise(() => {}));
    const silent = generateUnpl({ url });
    // Just reaches the tracker's limit of 10 000 ms.
    await vi.advanceTimersByTimeAsync(10_000);
    expect(await silent).toBeNull();
  } finally {
    // Real timers come back even after a failed expectation, so later tests aren't affected.
    vi.useRealTimers();
  }
});
