/*
 * Runs signing in and out through the whole application, against a local gateway and a simulated
 * host. `start` builds the application with an account, stored values and gateway faults; a test
 * then dispatches the login effects and waits with `settled` until the expected page is the last
 * one opened. The cases go from the choice of the first page, through failures and rights, to what
 * signing out must stop and clear. Faults of the host or the storage are put in place after
 * `start` and before the effect that meets them.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { functions } from '#/../gateway/core/functions';
import { issueTicket } from '#/../gateway/core/keys';
import { type Staff, staff } from '#/../gateway/session/data/staff';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway } from '#/../tests/localGateway';
import { playRouter } from '#/../tests/playedRouter';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { showCpsAuthBindDialog } from '#/features/customer/affiliate/cpsAuthGuard';
import { showPhoto } from '#/features/order/photos/PhotoPreview';
import { ALLOWED_MENU_ROUTERS, canSwitchStore } from '#/features/permissions/permissions';
import { launchOptionKeyEnum } from '#/host/KivAppUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { OverlayHost } from '#/kit/Portal';
import { wait } from '#/shell/clock';
import { defaultIdentityInfo, Global, initialGlobal } from '#/shell/Global';

serveGateway();

const DAY = 24 * 60 * 60 * 1000;

/** The host, which holds the login of an account or none. */
function hostWith(account?: string) {
  // No matching account gives no pin and thus an empty login; the host still answers with code 0,
  // as for a device on which nobody has signed in.
  const { pin } = staff.find((one) => one.account === account) ?? ({} as Partial<Staff>);
  // The ticket comes from the gateway's own function, so the local gateway can recognise it.
  const login = pin ? { pin, a2: issueTicket('wskey', pin) } : {};
  const exitVexaLogin = vi.fn(async () => ({ code: 0 }));
  const nothing = async () => ({ code: 0 });
  return {
    login,
    exitVexaLogin,
    KivVexaLoginModule: {
      initSDK: vi.fn(nothing),
      // Gives the same login each time, even after `exitVexaLogin` was called, because that mock
      // empties nothing.
      getVexaLoginInfo: async () => ({ code: 0, data: login }),
      freeVerify: nothing,
      updateUnionFingerprintId: nothing,
      exitVexaLogin,
    },
  };
}

/** The application just started, on a device that keeps `storage`. */
function start(account?: string, storage: Record<string, string> = {}, faults = {}) {
  // Takes the module out of the rest, so that the login and the exit mock reach the tests under
  // their own names. The exit mock is the same function the module holds, so a test can change or
  // count it.
  const { KivVexaLoginModule, ...host } = hostWith(account);
  const app = freshApp({ host: { KivVexaLoginModule } });
  for (const [key, text] of Object.entries(storage)) localStorage.setItem(key, text);
  // A fault names its kind and the function it hits, as in { fail: '500:app.base.user.login' };
  // without any, the gateway answers normally.
  connect(faults);
  const open = playRouter('Loading');
  // Looks at the last page opened, so pages passed on the way do not matter. Tests that forbid
  // them compare `open` itself.
  const settled = (route: string) => vi.waitFor(() => expect(open.at(-1)).toBe(route));
  return { ...app, ...host, KivVexaLoginModule, open, settled };
}

describe('at the start', () => {
  // A login lasts seven days since the stored time: an hour less still leads to the home, one
  // millisecond more to the login, and no stored time at all does not count as expired. A stored
  // choice is used as far as it is still valid. For 'multi', tenant F0 alone leaves the edition to
  // be chosen, T4 has a single one and goes straight to its home, and T9 is not theirs, so the
  // tenants are asked for again.
  it.each<[string, string | undefined, Record<string, string>, string]>([
    ['without a login', undefined, {}, 'Login'],
    ['with a login of this week', 'guide', { newLastLoginTime: String(Date.now() - 7 * DAY + 3_600_000) }, 'HomeView'],
    ['with a login that never got as far as a home', 'guide', {}, 'HomeView'],
    ['with a login of last week', 'guide', { newLastLoginTime: String(Date.now() - 7 * DAY - 1) }, 'Login'],
    ['with a stored identity that can no longer be read', 'guide', { identityInfo: '{"currTe' }, 'HomeView'],
    ['with an account of no tenant', 'none', {}, 'NoPermissionView'],
    ['with a choice of tenants', 'multi', { identityInfo: '{}' }, 'TenantConfirmView'],
    ['with a tenant chosen before', 'multi', { identityInfo: '{"currTenant":"F0"}' }, 'IdentityConfirmView'],
    ['with a tenant of one edition', 'multi', { identityInfo: '{"currTenant":"T4"}' }, 'HKHomeView'],
    ['with the tenant of another account', 'multi', { identityInfo: '{"currTenant":"T9"}' }, 'TenantConfirmView'],
    [
      'with an edition that is no longer granted',
      'multi',
      { identityInfo: '{"currTenant":"F0","currCode":"P0024"}' },
      'IdentityConfirmView',
    ],
    ['with everything chosen', 'multi', { identityInfo: '{"currTenant":"F0","currCode":"P0013"}' }, 'OperateHomeView'],
  ])('%s', async (_, account, storage, route) => {
    const { dispatch, settled, errors } = start(account, storage);
    await dispatch({ type: 'login/initApp' });
    await settled(route);
    // Also holds for the identity cut off in the middle: unreadable text must be passed over
    // without an error being reported.
    expect(errors).toEqual([]);
  });

  it('leaves the first screen also when the host fails', async () => {
    const { dispatch, settled, KivVexaLoginModule } = start('guide');
    // Set before `initApp`, which needs the SDK. Although the host holds a valid login, the start
    // must end at the login page and not hang on the first screen.
    KivVexaLoginModule.initSDK.mockRejectedValue(new Error('no SDK'));
    await dispatch({ type: 'login/initApp' });
    await settled('Login');
  });

  // Each row gives the fault, the text shown, the button pressed and the page that follows. A
  // login in use elsewhere appears twice, because its two buttons lead to different pages.
  it.each([
    ['ended:app.account.checkLoginStatus', '登录已过期，请重新登录', '确定', 'Login'],
    ['elsewhere:app.account.checkLoginStatus', /其他设备/, '继续登录', 'HomeView'],
    ['elsewhere:app.account.checkLoginStatus', /其他设备/, '取消', 'Login'],
    ['RA0999:app.base.user.login', '?fail=RA0999', '我知道了', 'Login'],
    ['RA0306:app.account.checkLoginPower', t('resCodeTenantExpired'), '确定', 'Login'],
    ['500:app.base.user.menu.permissions', '请求出错，请稍后重试', '取消', 'Login'],
  ])('explains what stops the login: %s', async (fail, text, button, route) => {
    const { dispatch, settled } = start('guide', {}, { fail });
    // Dialogs are drawn by this component; without it there would be no text to find and no button
    // to press.
    render(<OverlayHost />);
    await dispatch({ type: 'login/initApp' });
    expect(await screen.findByText(text)).toBeTruthy();
    await act(async () => fireEvent.click(screen.getByRole('button', { name: button })));
    // A press counts a moment later: it would close what the next test shows.
    await vi.waitFor(() => expect(screen.queryByRole('button', { name: button })).toBeNull());
    await settled(route);
    // The busy indicator must not stay above the page that opens after a failure.
    expect(KivLoading.isLoading()).toBe(false);
  });
});

it.each(['app.account.checkLoginStatus', 'app.base.user.login', 'app.account.checkLoginPower'])(
  'keeps the login while %s gets no answer, and goes on when it does',
  async (functionId) => {
    const { dispatch, settled, exitVexaLogin } = start('guide', {}, { fail: `500:${functionId}` });
    render(<OverlayHost />);
    await dispatch({ type: 'login/initApp' });
    const retry = await screen.findByRole('button', { name: '重试' });
    // The gateway is made whole again while the dialog is still open, so that the retry meets an
    // answer.
    connect();
    await act(async () => fireEvent.click(retry));
    await settled('HomeView');
    // A server that does not answer says nothing about the login, so the host must keep it and the
    // user need not type it again.
    expect(exitVexaLogin).not.toHaveBeenCalled();
  },
);

// The three rights are the menu for product sales, the menu for mobile approval and the switching
// of stores. 'operations', with [false, true, false], may approve but neither sell nor switch.
// Every account lands on the same route; what differs is the template.
it.each([
  ['guide', { accountType: 2, shopId: 1001 }, 'guide', [true, false, false]],
  ['manager', { accountType: 1, deptNameDisp: '杭州分部-杉禾电器 滨江路店' }, 'manager', [true, true, false]],
  ['headquarters', { accountType: 3, userDeptType: 'HEAD' }, 'nonOperate', [true, true, true]],
  ['shopkeeper', { bStoreName: '杉禾专卖 柯桥店' }, 'shopkeeper', [true, true, false]],
  ['operations', { accountType: 2 }, 'operate', [false, true, false]],
])('gives %s their record, home and menus', async (account, record, template, rights) => {
  const { dispatch, getState, settled, login } = start(account);
  await dispatch({ type: 'login/initApp' });
  await settled('HomeView');
  const { Common, PowerInfo, NewHome } = getState();
  expect(Common.userInfo).toMatchObject({ ...record, pin: login.pin, tenantId: 'F0' });
  // The template is kept in the store and in `Global`, and both must agree.
  expect([NewHome.templateType, Global.homeTemplateType]).toEqual([template, template]);
  const menus = PowerInfo.totalModuleApps.map((menu) => menu.menuRouter);
  const { ProductSales } = ALLOWED_MENU_ROUTERS;
  const isSwitchable = canSwitchStore(Common.userInfo, PowerInfo.powerInfoList);
  expect([menus.includes(ProductSales), menus.includes('mobileApproval'), isSwitchable]).toEqual(rights);
});

it.each([
  ['a storage without room', { setItem: () => Promise.reject(new Error('QuotaExceededError')) }],
  [
    'a storage that fails',
    { setItem: () => Promise.reject(new Error('EIO')), getItem: () => Promise.reject(new Error('EIO')) },
  ],
])('signs in with %s', async (_, faults) => {
  const { dispatch, settled, errors } = start('guide');
  // The cast is there for the types alone; the second row replaces `getItem` as well.
  for (const [method, fail] of Object.entries(faults))
    vi.spyOn(AsyncStorage, method as 'setItem').mockImplementation(fail);
  await dispatch({ type: 'login/initApp' });
  await settled('HomeView');
  await dispatch({ type: 'login/logout' });
  await settled('Login');
  // Every rejected read or write has to be caught, on the way in and on the way out, since a login
  // must not depend on the storage.
  expect(errors).toEqual([]);
});

it('signs in although services of the host stay silent', async () => {
  // The clock also advances with real time, so polling goes on while the test can still jump
  // ahead.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const { dispatch, settled, KivVexaLoginModule } = start('guide');
  // Never settles, neither with a result nor with an error, so nothing but a time limit can get
  // past it.
  const silent = new Promise<never>(() => {});
  KivVexaLoginModule.updateUnionFingerprintId = () => silent;
  // Not awaited here, because the sign-in may finish only once the clock below has moved. Ten
  // seconds must be enough for it to give up on the silent service.
  const done = dispatch({ type: 'login/initApp' });
  await vi.advanceTimersByTimeAsync(10_000);
  await done;
  await settled('HomeView');
});

describe('signing out', () => {
  it.each(['app.account.checkLoginStatus', 'app.base.user.login', 'app.account.checkLoginPower'])(
    'ends a sign-in that waits for %s',
    async (functionId) => {
      const { dispatch, settled, open } = start('guide', {}, { slow: `300:${functionId}` });
      await dispatch({ type: 'login/initApp' });
      // Once the ticket is known, the host's part is done. The further wait of 100 lets the
      // request go out, so the sign-out falls before its delayed answer.
      await vi.waitFor(() => expect(Global.vexaLoginInfo.a2).toBeTruthy());
      await wait(100);
      await dispatch({ type: 'login/logout' });
      await settled('Login');
      // Longer than the delay of 300, so the late answer has arrived by now. It must neither open
      // a home nor bring the token back.
      await wait(500);
      expect(open).toEqual(['Login']);
      expect(Global.token).toBe('');
    },
  );

  it('runs once, and opens the login only when nothing of it is left to do', async () => {
    const { dispatch, settled, exitVexaLogin, open } = start('guide');
    await dispatch({ type: 'login/initApp' });
    await settled('HomeView');
    const steps: string[] = [];
    exitVexaLogin.mockImplementation(async () => {
      // Notes which page is open at the moment the host is asked. 'HomeView' proves that the login
      // page opens after the host has finished, not before.
      steps.push(`host, at ${open.at(-1)}`);
      return { code: 0 };
    });
    // Two sign-outs at the same time have to share one run, so the host is asked once.
    await Promise.all([dispatch({ type: 'login/logout' }), dispatch({ type: 'login/logout' })]);
    expect(steps).toEqual(['host, at HomeView']);
    expect(open.at(-1)).toBe('Login');
    expect(document.cookie).not.toMatch(/pin|wskey|token/);
  });

  it('opens nothing that is tapped meanwhile, neither then nor for the next colleague', async () => {
    const { dispatch, getState, settled, exitVexaLogin, open } = start('guide');
    const clearNotificationData = vi.spyOn(KivNativeUtil, 'clearNotificationData').mockResolvedValue();
    await dispatch({ type: 'login/initApp' });
    await settled('HomeView');
    // The launch has to be over; otherwise it, and not the sign-out, might be what holds back the
    // message and the shortcut below.
    await vi.waitFor(() => expect(getState().nativeModel.launchStep).toBe('end'));
    const opened: string[] = [];
    // The exit of the host serves as a point in the middle of signing out, at which a push message
    // and a shortcut arrive.
    exitVexaLogin.mockImplementation(async () => {
      const pushMessageArgs = JSON.stringify({ extras: { id: '1' } });
      await dispatch({ type: 'messageCenter/receivePushMessageHandler', payload: { pushMessageArgs } });
      const launchData = { [launchOptionKeyEnum.shortcut]: { key: 'orderManager', title: '订单' } };
      await dispatch({ type: 'nativeModel/receiveNativeMessageHandler', payload: { launchData } });
      // A copy, as `open` itself goes on growing when the login page opens.
      opened.push(...open);
      // Drops earlier calls, so the check at the end proves that notifications are cleared after
      // this point, including the one that has just arrived.
      clearNotificationData.mockClear();
      return { code: 0 };
    });
    await dispatch({ type: 'login/logout' });
    expect(opened).toEqual(['HomeView']);
    const { messageCenter, nativeModel } = getState();
    expect([messageCenter.cachePushMessageArgs, nativeModel.cacheLaunchData]).toEqual([null, null]);
    expect(clearNotificationData).toHaveBeenCalled();
  });

  it('leaves the typed account to whom the login was refused', async () => {
    const { dispatch, getState } = start();
    dispatch({ type: 'login/updateState', payload: { loginInfo: { userAccount: 'guide' } } });
    // With `keepAccount` the typed name survives, so that somebody who was refused can correct
    // their entry; a plain sign-out clears it.
    await dispatch({ type: 'login/logout', keepAccount: true });
    expect(getState().login.loginInfo).toEqual({ userAccount: 'guide' });
    await dispatch({ type: 'login/logout' });
    expect(getState().login.loginInfo).toEqual({});
  });

  it('leaves nothing of the session', async () => {
    const { dispatch, getState, settled, exitVexaLogin } = start('guide');
    // A deep copy taken before the sign-in, so that later changes cannot reach it. The state after
    // signing out must equal it in full.
    const before = structuredClone({ ...getState().Common });
    await dispatch({ type: 'login/initApp' });
    await settled('HomeView');
    // Adds the store and a customer, which signing in alone might not leave in the state.
    await dispatch({ type: 'Common/getShopInfo' });
    dispatch({ type: 'Common/setCurrentCpin', currentCpin: 'customer' });
    const { deviceId } = Global;
    await dispatch({ type: 'login/logout' });

    await settled('Login');
    expect(exitVexaLogin).toHaveBeenCalledTimes(1);
    const { Common, PowerInfo, IdentityConfirm, login } = getState();
    expect(Common).toEqual(before);
    expect([PowerInfo.powerInfoList, PowerInfo.totalModuleApps, IdentityConfirm.tenantList]).toEqual([[], [], []]);
    expect(login.loginInfo).toEqual({});
    const { pin, token, vexaLoginInfo, userInfo, identityInfo, homeTemplateCode } = Global;
    const empty = { ...initialGlobal(), identityInfo: defaultIdentityInfo };
    // Compares the listed fields with their initial values. The device id is checked apart,
    // because it belongs to the device and has to survive.
    expect(empty).toMatchObject({ pin, token, vexaLoginInfo, userInfo, identityInfo, homeTemplateCode });
    expect(Global.deviceId).toBe(deviceId);
    // An empty record means that no tenant is chosen; with it, 'multi' is asked for the tenant
    // again in the table above.
    expect(localStorage.getItem('identityInfo')).toBe('{}');
    expect(document.cookie).not.toMatch(/pin|wskey|token/);
  });

  it.each<[string, () => unknown]>([
    ['a question', () => KivDialog.showCommon({ title: 'delete?' })],
    ['a question of a tablet', () => KivDialog2.showCommon({ title: 'delete?' })],
    ["a customer's photo", () => showPhoto({ uri: 'photo.jpg' })],
    ['the offer to bind an account', showCpsAuthBindDialog],
    ['a word', () => toast('saved')],
  ])('takes %s away', async (_, float) => {
    const { dispatch } = start();
    const { container } = render(<OverlayHost />);
    // `void` drops what the function returns. A promise handed to `act` would make it
    // asynchronous, and the next line would run too early.
    act(() => void float());
    // Proves that something was shown at all; without this, the final check would also pass for a
    // dialog that never appeared.
    expect(container.innerHTML).not.toBe('');
    await act(() => dispatch({ type: 'login/logout' }));
    expect(container.innerHTML).toBe('');
  });

  it('holds when the host could not let go of the login', async () => {
    const { dispatch, settled, exitVexaLogin } = start('guide');
    await dispatch({ type: 'login/initApp' });
    await settled('HomeView');
    exitVexaLogin.mockRejectedValue(new Error('offline'));
    await dispatch({ type: 'login/logout' });
    await settled('Login');

    // Starts again on the same device, where the host still holds the login. The stored time is
    // what carries the sign-out over: without one, this account would reach the home, as the table
    // at the start shows. The new start must end at the login and ask the host once more to let
    // go.
    const next = start('guide', { newLastLoginTime: localStorage.getItem('newLastLoginTime') ?? '' });
    await next.dispatch({ type: 'login/initApp' });
    await next.settled('Login');
    expect(next.exitVexaLogin).toHaveBeenCalledTimes(1);
  });
});

it('lets a promoter in only after their verification', async () => {
  let needVerify = true;
  // The answer is made anew for each query, so changing `needVerify` below changes what the next
  // check learns.
  functions['app.promoter.status.query'] = () => ({ data: { needVerify } });

  const { dispatch, settled, getState } = start('guide');
  await dispatch({ type: 'login/initApp' });
  await settled('CommonMiniApp');
  // While the verification is pending, no rights may have been loaded yet.
  expect(getState().PowerInfo.powerInfoList).toEqual([]);
  needVerify = false;
  await dispatch({ type: 'login/resumeAfterPromoterCheck' });
  await settled('HomeView');
  // Nothing waits for a verification any more, so a second resumption must not let anybody in and
  // leads to the login.
  await dispatch({ type: 'login/resumeAfterPromoterCheck' });
  await settled('Login');
});
