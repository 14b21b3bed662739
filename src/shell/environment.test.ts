/*
 * Checks the configuration and the editions once per environment. Since both read the environment
 * while they load, `build` loads them afresh with a replaced deployment, and `choose` then sets
 * the edition and flags on the `Global` of that same load. Expected values follow from the tables
 * in the configuration and edition modules, so a changed code or route has to be changed here too.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import deployment from '#deployment';
import type { Environment } from './config';
import type { GlobalState } from './Global';

/**
 * Short, distinct host names show which entry was picked. Uploads have no test host, which the
 * last check on hosts relies on.
 */
const own = {
  ...deployment,
  gatewayHost: { test: 't', pre: 'p1', preSecond: 'p2', prd: 'prd' },
  fileUploadHost: { pre: 'u1', preSecond: 'u2', prd: 'u' },
};

/** The modules that depend on the environment, as a build for it has them. */
async function build(env: Environment) {
  // Without this, a second build would get the modules cached for the first environment.
  vi.resetModules();
  vi.doMock('#deployment', () => ({ default: { ...own, env } }));
  // Has to be in place before the imports, because editions without a code are reported while the
  // module loads.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const [config, edition, { Global }] = await Promise.all([
    import('./config'),
    import('./edition'),
    import('./Global'),
  ]);
  // Changes only what is passed: flags from an earlier call stay set until another call overrides
  // them.
  const choose = (currCode: string, state: Partial<GlobalState> = {}) =>
    Object.assign(Global, state, { identityInfo: { ...Global.identityInfo, currCode } });
  return { ...config, ...edition, choose, warnings: warn.mock.calls.length };
}

beforeEach(() => void freshApp());
afterAll(() => {
  vi.doUnmock('#deployment');
  vi.resetModules();
});

describe('configuration', () => {
  it('lets the uploads follow the chosen gateway before a release, and only then', async () => {
    const pre = await build('pre');
    const hosts = () => [pre.getHost(), pre.getFuncHostsUrlByHost('fileUploadHostUrl')];
    expect(hosts()).toEqual(['p1', 'u1']);
    pre.switchHostPreEnv('p2');
    expect(hosts()).toEqual(['p2', 'u2']);
    pre.switchHostPreEnv('p1');
    expect(hosts()).toEqual(['p1', 'u1']);

    // The switch is accepted in production too, but `getHost` looks at the chosen host only in
    // pre.
    const prd = await build('prd');
    prd.switchHostPreEnv('p2');
    expect([prd.getHost(), prd.getFuncHostsUrlByHost('fileUploadHostUrl')]).toEqual(['prd', 'u']);
    const test = await build('test');
    expect([test.getHost(), test.getFuncHostsUrlByHost('fileUploadHostUrl')]).toEqual(['t', undefined]);
  });
});

describe('editions', () => {
  // The same code appears under two environments to show that its meaning depends on them: "P0028"
  // opens the industrial home in prd and the shopkeeper's in pre.
  it.each([
    ['prd', 'P0028', 'IndustrialHomeView'],
    ['pre', 'P0028', 'ShopkeeperHomeView'],
    ['prd', 'P0013', 'OperateHomeView'],
    ['prd', 'P0029', 'CposHomeView'],
    ['test', 'P0029', 'HomeView'],
    ['pre', 'P0043', 'HKHomeView'],
    ['test', 'P0112', 'TovrinHomeView'],
    ['test', '', 'HomeView'],
  ] as const)('open in %s with code "%s" the home %s', async (env, code, route) => {
    const { choose, getHomeRoute, warnings } = await build(env);
    choose(code);
    expect(getHomeRoute()).toBe(route);
    // In test, `selvo_pos` and `cpos` have no code, hence two warnings.
    expect(warnings).toBe(env === 'test' ? 2 : 0);
  });

  it('count for little under the new home, which POS devices never have', async () => {
    const { choose, ...edition } = await build('prd');
    const answers = () => [
      edition.getHomeRoute(),
      edition.isHomePageRoute('CposHomeView'),
      edition.getRequestProductAppCode(),
      edition.getTrackingAppCode(),
      edition.shouldHideDeptName(),
      edition.isMenuBelongToCurrentIdentity({ productAppCode: 'P0010' }),
      edition.getMiniAppIdentityInfo(),
    ];
    const info = { appCode: 'P0029', appName: '', isShopKeeper: false };
    const byEdition = ['CposHomeView', true, 'P0029', 'P0029', true, false, info];
    choose('P0029');
    expect(answers()).toEqual(byEdition);
    choose('P0029', { newHomeGrayFlag: true });
    expect(answers()).toEqual(['HomeView', false, 'P0029', '', false, true, { ...info, designerFlag: false }]);
    // `newHomeGrayFlag` is still true from the step before, so the return to the edition's answers
    // is due to the POS device alone.
    choose('P0029', { isPosDevice: true });
    expect(answers()).toEqual(byEdition);
    // The device still counts as POS here, which keeps the new home off; under it the choice page
    // would not show.
    choose('');
    expect(edition.shouldShowIdentityChoosePage()).toBe(true);
  });

  it('have a page assistant each, or none', async () => {
    const { choose, ...edition } = await build('prd');
    const assistant = (code: string) => {
      choose(code);
      return [edition.shouldShowPageAssistant(), edition.getPageAssistantCode()];
    };
    expect(assistant('P0010')).toEqual([true, '202412251133013109']);
    // "P0032" is `selvo_Tovrin`: assisted, yet without an event page.
    expect(assistant('P0032')).toEqual([true, undefined]);
    expect(assistant('P0029')).toEqual([false, undefined]);
  });
});
