/*
 * Plays the step that follows the choice of a tenant, with gateway answers given by function id,
 * and checks three places that must agree: the open pages, Global.identityInfo and the store.
 * start supplies answers that let a tenant in, and enter takes the app through to its home. Most
 * cases then choose a second tenant from there and let it fail, answer late or succeed. Those that
 * set Global.newHomeGrayFlag get their menus from the menu permissions, while the first one goes
 * by editions.
 */
import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { type App, freshApp } from '#/../tests/freshApp';
import type { Answers } from '#/../tests/playedGateway';
import { playRouter } from '#/../tests/playedRouter';
import { press } from '#/../tests/press';
import { launchOptionKeyEnum } from '#/host/KivAppUtil';
import { OverlayHost } from '#/kit/Portal';
import { Global } from '#/shell/Global';
import { cpos_uuid } from '#/shell/miniApps';

const FAVOURITES = 'app.homepage.queryFavoriteMenu';
const loginInfo = { pin: 'lin', a2: 'ticket' };
const menus = [{ menuCode: 'A', menuRouter: 'OrderList' }];

/** Works for a tenant whose gateway answers this, and gives what opens. */
async function enter(app: ReturnType<typeof freshApp>, tenantId: string, home: string): Promise<void> {
  const open = playRouter('TenantConfirmView');
  // The step asks isCurrent about the login it was given once its answers are in, and drops them
  // if it isn't, so Global has to hold this login beforehand.
  Global.vexaLoginInfo = loginInfo;
  await app.dispatch({ type: 'login/handleTenantChecked', resultData: { tenantId }, loginInfo, canChoice: true });
  // The step hands on to the login's last part without awaiting it, so the home may open after the
  // dispatch has ended.
  await vi.waitFor(() => expect(open).toEqual([home]));
}

/**
 * What a test passes is spread last and replaces the default for the same function id. The
 * promoter's data is null, which asks for no verification.
 */
const start = (answers: Answers) =>
  freshApp({
    answers: {
      'app.account.checkLoginPower': { data: { shopId: '1001', userDeptType: 'SHOP' } },
      'app.promoter.status.query': { data: null },
      'app.store.getDetail': { data: { id: '1001', name: '滨江路店' } },
      'app.base.user.menu.permissions': { data: { menuGroups: [{ groupCode: 'g', menuList: menus }] } },
      ...answers,
    },
  });

it('knows store, post and menus also when their numbers arrive as texts', async () => {
  // The numbers arrive as the texts '2', '1' and, from start, '1001'. The checks below want 2, 1
  // and 1001, so they fail where a text slips through.
  const moduleAppList = [{ moduleCode: 'A', moduleSource: '2', menuRouter: 'OrderList' }];
  const edition = { appCode: 'P0010', accountType: '1', moduleGroups: [{ groupCode: 'g', moduleAppList }] };
  const app = start({ 'app.base.user.app.permissions': { data: { productApps: [edition] } } });
  // A single edition needs no choice, so the home opens straight away.
  await enter(app, 'F0', 'HomeView');
  for (let time = 0; time < 2; time++) await app.dispatch({ type: 'Common/getShopInfoCache' });
  // Counts the calls since the app was built, so whatever entering the tenant asked for is
  // included: the store record is fetched once and then comes from the cache.
  expect(app.calls.filter(({ functionId }) => functionId === 'app.store.getDetail')).toHaveLength(1);
  const { Common, PowerInfo } = app.getState();
  expect(Common).toMatchObject({ userInfo: { shopId: 1001, accountType: 1 }, shopInfo: { name: '滨江路店' } });
  expect(PowerInfo.totalModuleApps).toMatchObject([{ moduleSource: 2 }]);
});

it('stays with the tenant before when nobody answers for the next one and the user leaves it at that', async () => {
  const lost = () => {
    throw new Error('offline');
  };
  // Used up in order: the first tenant gets a staff record, the second a request that throws as if
  // the network were gone.
  const staff: (() => object)[] = [() => ({ data: { shopId: 1 } }), lost];
  const app = start({ 'app.account.checkLoginPower': () => staff.shift()?.() ?? {} });
  Global.newHomeGrayFlag = true;
  await enter(app, 'F0', 'HomeView');
  render(<OverlayHost />);
  // A new stack, so that open shows just what the failed change does to the pages.
  const open = playRouter('TenantConfirmView');
  await app.dispatch({
    type: 'login/handleTenantChecked',
    resultData: { tenantId: 'T4' },
    loginInfo,
    canChoice: true,
  });
  await press('取消');
  // By the time of the failure Global already named T4, while the store still had F0. Giving up
  // must bring Global back to F0.
  expect([Global.identityInfo.currTenant, app.getState().Common.userInfo.tenantId]).toEqual(['F0', 'F0']);
  expect(open).toEqual(['TenantConfirmView']);
});

it('stays at work, signed in, when the next tenant refuses', async () => {
  const staff = [{ data: { shopId: 1 } }, { success: false, message: '账号已停用' }];
  const app = start({ 'app.account.checkLoginPower': () => staff.shift() ?? {} });
  Global.newHomeGrayFlag = true;
  await enter(app, 'F0', 'HomeView');
  render(<OverlayHost />);
  const open = playRouter('HomeView', 'TenantConfirmView');
  const next = { resultData: { tenantId: 'T4' }, loginInfo, canChoice: true };
  await app.dispatch({ type: 'login/handleTenantChecked', ...next });
  // The refusal has to be on the screen before the state is checked, as it appears through the
  // rendered OverlayHost.
  await screen.findByText('账号已停用');
  expect([Global.identityInfo.currTenant, app.getState().Common.userInfo.tenantId]).toEqual(['F0', 'F0']);
  // A refusal by one tenant ends neither the login nor the stay on the page of choice.
  expect([open, Global.vexaLoginInfo]).toEqual([['HomeView', 'TenantConfirmView'], loginInfo]);
});

/**
 * The JSON sits inside the query of a link, so its quotes and braces have to be encoded.
 */
const params = encodeURIComponent(JSON.stringify({ pageRoute: 'OrderList', menuRouter: 'OrderList' }));
const launchData = { [launchOptionKeyEnum.url]: { url: `kivselvo://business/jump?params=${params}` } };
let notices = 0;
const tapped = {
  link: (app: App) => app.dispatch({ type: 'nativeModel/receiveNativeMessageHandler', payload: { launchData } }),
  // The counter gives each notice content of its own, so none equals one sent by an earlier case.
  notice: (app: App) =>
    app.dispatch({
      type: 'messageCenter/receivePushMessageHandler',
      payload: { pushMessageArgs: JSON.stringify({ title: 'x', extras: { id: '', note: ++notices } }) },
    }),
};

/** At work for one tenant, with the choice of another open, which gets its answers only when it is told to. */
async function startChoice() {
  const answers: ((answer: object) => void)[] = [];
  // Collects the resolver of each question, in the order asked, and leaves the question open until
  // a test calls it.
  const later = () => new Promise<object>((answer) => void answers.push(answer));
  let isAtWork = false;
  // Read at each call: the first tenant gets in at once, and questions asked after isAtWork is set
  // have to wait.
  const app = start({ 'app.account.checkLoginPower': () => (isAtWork ? later() : { data: { shopId: 1 } }) });
  Global.newHomeGrayFlag = true;
  await enter(app, 'F0', 'HomeView');
  isAtWork = true;
  const choose = (tenantId: string) =>
    app.dispatch({ type: 'login/handleTenantChecked', resultData: { tenantId }, loginInfo, canChoice: true });
  return { app, answers, choose, open: playRouter('HomeView', 'TenantConfirmView') };
}

it.each([
  ['link', ['HomeView', 'OrderList']],
  ['notice', ['HomeView', 'TenantConfirmView', 'MessageCenter']],
] as const)('returns to the staff record after two changes in vain, and opens a %s only then', async (what, opened) => {
  const { app, answers, choose, open } = await startChoice();
  render(<OverlayHost />);
  // Both changes are under way together. When T1 is chosen, Global names T4 and the store F0, so
  // T4's identity must not be saved as the one to return to.
  const changes = ['T4', 'T1'].map(choose);
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  await tapped[what](app);
  // Resolving with a rejected promise makes the request itself fail.
  for (const answer of answers) answer(Promise.reject(new Error('offline')));
  await Promise.all(changes);
  expect([Global.identityInfo.currTenant, app.getState().Common.userInfo.tenantId]).toEqual(['F0', 'F0']);
  const cancel = await screen.findByText('取消');
  // The question about trying again is still open, and the tapped link or notice must wait behind
  // it.
  expect(open).toEqual(['HomeView', 'TenantConfirmView']);
  await press(cancel);
  await vi.waitFor(() => expect(open).toEqual(opened));
});

it.each([
  ['link', ['HomeView', 'OrderList']],
  ['notice', ['HomeView', 'MessageCenter']],
] as const)('opens a %s of the time between above the home of the next tenant', async (what, opened) => {
  const { app, answers, choose, open } = await startChoice();
  void choose('T4');
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  await tapped[what](app);
  // The tap came while T4 was being asked about. Opening now would show the page with the data of
  // one tenant under the name of another.
  expect(open).toEqual(['HomeView', 'TenantConfirmView']);
  answers[0]?.({ data: { shopId: 2 } });
  await vi.waitFor(() => expect(open).toEqual(opened));
  expect(app.getState().Common.userInfo.tenantId).toBe('T4');
});

it('keeps no link where CPOS is the only menu', async () => {
  // Each menu there is names the CPOS mini-app, which sends the user to CposHomeView.
  const menuList = [{ menuCode: 'C', miniAppCode: cpos_uuid }];
  const app = start({ 'app.base.user.menu.permissions': { data: { menuGroups: [{ groupCode: 'g', menuList }] } } });
  Global.newHomeGrayFlag = true;
  await enter(app, 'T4', 'CposHomeView');
  await tapped.link(app);
  expect(app.getState().nativeModel.cacheLaunchData).toBeNull();
});

it('brings neither favourites nor an edition along from another tenant', async () => {
  let answer = (_: object): void => {};
  // The first question about favourites is answered at once, the second when answer is called,
  // which happens after the tenant has changed.
  const answers = [{ data: { menuCodes: ['A'] } }, new Promise<object>((done) => (answer = done))];
  const app = start({ [FAVOURITES]: () => answers.shift() ?? {} });
  Global.newHomeGrayFlag = true;
  // The tenant is the same as the one entered next, so enterTenant keeps this edition. Taking over
  // the new menus is what has to clear it.
  Global.identityInfo = { ...Global.identityInfo, currCode: 'P0024', isShopKeeper: true, currTenant: 'F0' };
  await enter(app, 'F0', 'HomeView');
  expect(Global.identityInfo).toMatchObject({ currCode: '', isShopKeeper: false });
  await app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  expect(app.getState().PowerInfo.usualPower).toHaveLength(1);

  const late = app.dispatch({ type: 'PowerInfo/queryUsualPower' });
  await enter(app, 'T4', 'HomeView');
  // F0's favourites arrive when T4 is already at work. They must be dropped, and usualPowerLoaded
  // stays false so that T4's don't count as loaded.
  answer({ data: { menuCodes: ['A'] } });
  await late;
  expect(app.getState().PowerInfo).toMatchObject({ usualPower: [], usualYuanShuJu: [], usualPowerLoaded: false });
});
