/*
 * Checks logins that are requested in the address of the page. Two tabs of one browser must keep
 * their own accounts through reloads, and a request in the address must not sign in again after
 * the person has left.
 */
import { expect, it } from 'vitest';
import { isCallOf } from '../../isCallOf.ts';
import { button, home, login, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('keeps two tabs with two accounts apart', async () => {
  const guide = await open('&as=guide');
  await home(guide).waitFor();
  // A second page of the same context shares cookies and local storage with the first, so only
  // what each tab keeps for itself can hold the accounts apart.
  const other = await guide.context().newPage();
  await other.goto(new URL('?language=zh_CN&as=headquarters', guide.url()).href);
  await button(other, /路店/).waitFor();

  await guide.reload();
  await guide.getByText('滨江路店').first().waitFor();
  await guide.getByRole('tab', { name: '我的' }).click();
  await press(guide, '设置');
  await press(guide, '切换账号');
  await login(guide).waitFor();
  await guide.reload();
  await login(guide).waitFor();

  await press(other, /路店/);
  await other.getByRole('radio', { name: '滨江路店' }).waitFor();
  await other.reload();
  await home(other).waitFor();

  // The tab without a login signs nobody out: the other one goes on getting notices.
  const signOuts: string[] = [];
  // Listens before the reload, so that a call made while the page starts is counted too.
  guide.on('request', (request) => isCallOf('app.push.device.unbind')(request) && signOuts.push(request.url()));
  await guide.reload();
  await login(guide).waitFor();
  // The login form may show before all calls are out. The empty list means something only once the
  // network is quiet.
  await guide.waitForLoadState('networkidle');
  expect(signOuts).toEqual([]);
});

it('asks for a login by address only once, also where the page draws the device', async () => {
  const page = await open();
  // At this wide and low size the application runs in an iframe, so the steps below go through the
  // frame.
  await page.setViewportSize({ width: 1000, height: 500 });
  await page.goto(new URL('?language=en_US&as=guide', page.url()).href);
  const device = page.frameLocator('iframe');
  await device.getByRole('tab', { name: 'Me', exact: true }).click();
  await device.getByRole('button', { name: 'Settings' }).click();
  await device.getByRole('button', { name: 'Switch account' }).click();
  const form = device.getByRole('heading', { name: 'Sign in to Selvo' });
  await form.waitFor();
  await page.reload();
  await form.waitFor();
  // The account has gone from the address while the language stays, so the reload above had
  // nothing to sign in with.
  expect(new URL(page.url()).search).toBe('?language=en_US');
});
