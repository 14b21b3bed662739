/*
 * Plays logins that fail, end, or are interrupted, and links that make no sense, and checks that
 * each leads to a usable screen: the home, the login form or the choice that was open. Faults come
 * from the query of the page, from requests sent past it, from a moved clock or from a blocked
 * network. Several tests wait for the network to be quiet first, so that the fault meets the
 * intended call.
 */
import { describe, expect, it } from 'vitest';
import { isCallOf } from '../../isCallOf.ts';
import { button, home, login, press, signIn, signInPages } from '../../signIn.ts';

const { open, openLogin } = signInPages();

/**
 * For example, answerOf('ended') makes the check of the login status answer that the login has
 * ended.
 */
const answerOf = (kind: string) => `&fail=${kind}:app.account.checkLoginStatus`;

describe('a login that fails', () => {
  it('with a wrong password, until it is right', async () => {
    const page = await openLogin();
    await signIn(page, 'guide', 'selvo321');
    await page.getByText('账号或密码不正确').waitFor();
    await signIn(page, 'guide');
    await home(page).waitFor();
  });

  it('without a tenant', async () => {
    const page = await openLogin();
    await signIn(page, 'none');
    await page.getByText('账号未开通使用权限，请联系店长').waitFor();
    await press(page, '返回');
    await login(page).waitFor();
    // The refused login must not come back by loading the page again.
    await page.reload();
    await login(page).waitFor();
  });

  it('with an account at risk, until it is verified', async () => {
    const page = await openLogin('&login=risk');
    const verify = (answer: string) => page.frameLocator('iframe').getByRole('button', { name: answer }).click();
    await signIn(page, 'guide');
    await verify('验证失败');
    await page.getByText('登录状态异常，请重新登录').waitFor();
    await press(page, '登录');
    await verify('通过验证');
    await home(page).waitFor();
  });

  // Each answer is paired with the locator of the screen it leads to, so one body serves both
  // outcomes.
  it.each([
    ['继续登录', home],
    ['取消', login],
  ])('on another device: %s', async (answer, next) => {
    const page = await openLogin(answerOf('elsewhere'));
    await signIn(page, 'guide');
    await page.getByText('账号已在其他设备登录').waitFor();
    await press(page, answer);
    // The next screen may already be there behind the dialog, so its presence alone would not show
    // that the dialog has closed.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await next(page).waitFor();
  });
});

describe('a login of yesterday', () => {
  it('that the gateway no longer accepts', async () => {
    const page = await open(`&as=guide${answerOf('ended')}`);
    await page.getByText('登录已过期，请重新登录').waitFor();
    await press(page, '确定');
    await login(page).waitFor();
  });

  it('that ended while the page stayed open', async () => {
    const page = await open('&as=headquarters');
    await home(page).waitFor();
    // What the home still loads would meet the ended login before the press does.
    await page.waitForLoadState('networkidle');
    const exit = new URL('/host/exitLogin', page.url()).href;
    const cookies = await page.context().cookies(exit);
    // Sends the cookies of the page from outside it. The login ends at the host while the page
    // knows nothing of it until its next call.
    const cookie = cookies.map(({ name, value }) => `${name}=${value}`).join('; ');
    await fetch(exit, { method: 'POST', body: '{}', headers: { cookie } });
    await press(page, /路店/);
    await page.getByText('登录已过期，请重新登录').waitFor();
    await press(page, '确定');
    await login(page).waitFor();
    // One press has to be enough: no second notice may be left over the login form.
    expect(await page.getByRole('dialog').count()).toBe(0);
  });

  it('after more than seven days', async () => {
    const page = await open('&as=guide');
    await home(page).waitFor();
    // Just past the limit of seven days. Only the clock of the page moves, and the reload makes
    // the application compare it with its stored login.
    await page.clock.setSystemTime(Date.now() + 7.1 * 24 * 60 * 60 * 1000);
    await page.reload();
    await login(page).waitFor();
  });
});

describe('a restart in the middle of signing in', () => {
  it('leads back to the choice of the tenant', async () => {
    const page = await open('&as=multi');
    // Restarts twice, so the choice has to survive a restart that itself followed a restart.
    for (let start = 0; start < 2; start++) {
      await page.getByRole('heading', { name: '选择租户' }).waitFor();
      await page.reload();
    }
    await page.getByRole('radio', { name: 'Vexa 工业品' }).click();
    await home(page).waitFor();
  });

  it('during a call goes on by itself', async () => {
    // The answer is held back for 500 milliseconds, which leaves time to reload while the call is
    // still under way.
    const page = await openLogin('&slow=500:app.base.user.login');
    // Starts to wait before the login is sent, otherwise the request could pass unseen.
    const called = page.waitForRequest(isCallOf('app.base.user.login'));
    await signIn(page, 'guide');
    await called;
    await page.reload();
    await home(page).waitFor();
  });
});

/**
 * Each value has a type that a reader of the link would not expect: an object for the page, a list
 * for the menu and a text for the parameters.
 */
const hostile = JSON.stringify({ __proto__: null, pageRoute: { a: 1 }, menuRouter: ['OrderList'], params: 'x' });

// In the first link, %25E0%25A4%25A becomes %E0%A4%A when the query is read. Its last escape is
// cut short, so decodeURIComponent would throw on it.
it.each([
  ['broken parameters', 'open=kivselvo://business/jump?params=%25E0%25A4%25A'],
  ['wrong types', `open=${encodeURIComponent(`kivselvo://business/jump?params=${encodeURIComponent(hostile)}`)}`],
  ['a script', 'open=javascript:document.title="taken"'],
  ['an unknown shortcut', 'shortcut=__proto__'],
])('starts as always with a link that holds %s', async (_, link) => {
  const page = await open(`&as=guide&${link}`);
  await home(page).waitFor();
  // The title would read "taken" if the script in the link had run.
  expect(await page.title()).toBe('Selvo');
});

it('says that the gateway is out of reach, and goes on when it is back', async () => {
  const page = await open('&as=headquarters');
  await button(page, /路店/).waitFor();
  // What the home still loads would offer to load it again, too.
  await page.waitForLoadState('networkidle');
  // Blocks only the calls to the gateway and the host, so the page itself keeps running and can
  // show the fault.
  await page.route(/\/(gateway|host)\//, (route) => route.abort('connectionrefused'));
  await press(page, /路店/);
  await page.getByText('请求出错，请稍后重试').waitFor();
  // The way has to be open again before the press, as that press sends the call anew.
  await page.unrouteAll();
  await press(page, '重新加载');
  await page.getByRole('radio', { name: '滨江路店' }).waitFor();
});
