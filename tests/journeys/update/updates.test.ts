/*
 * Follows an update that the application learns of by calling the gateway, here steered by the
 * `update` parameter. The tests fix when its dialog may appear: not again by itself after a
 * refusal, not during a payment, and not for somebody who has signed out. Since a dialog that
 * stays away proves nothing before the answer has come, these tests wait for the response of the
 * check first and count dialogs afterwards.
 */
import type { Page, Response } from 'playwright-core';
import { expect, it } from 'vitest';
import { isCallOf } from '../../isCallOf.ts';
import { findUnpaid, orderCard } from '../../orderSteps.ts';
import { answer, scanPhone } from '../../saleSteps.ts';
import { button, login, press, signIn, signInPages } from '../../signIn.ts';

const { open, openLogin } = signInPages();

/** Whether this answers what is new. */
const isLook = (response: Response) => isCallOf('ostra.consume.update.check')(response.request());
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });

it('an optional package that was declined is offered again only by hand', async () => {
  const page = await open('&as=guide&update=package');
  await dialog(page, '发现新版本').waitFor();
  await press(page, '取消');
  await dialog(page, '发现新版本').waitFor({ state: 'detached' });

  // Listening begins before the way out and back, because `waitForResponse` sees only what arrives
  // after it is called.
  const looked = page.waitForResponse(isLook);
  await button(page, '订单管理').first().click();
  await press(page, '返回');
  await looked;
  await page.getByRole('tab', { name: '我的' }).click();
  // `count` doesn't wait, so zero means something only because the second answer is in by now and
  // another tab has been drawn since.
  expect(await page.getByRole('dialog').count()).toBe(0);
  await press(page, /版本/);
  await press(page, '检查更新');
  await dialog(page, '发现新版本').waitFor();
});

it.each(['APP', 'PDA'])('a forced package is downloaded again after a failure (%s)', async (client) => {
  const page = await open(`&as=guide&client=${client}&update=package,forced&download=fail`);
  await dialog(page, '发现新版本').waitFor();
  await press(page, '确认');
  await page.getByRole('progressbar').waitFor();
  await dialog(page, '下载失败').waitFor();
  await press(page, '重新下载');
  await dialog(page, '下载完成').waitFor();
  // A browser installs nothing, and says so. The question stays.
  await press(page, '立即安装');
  await page.getByText(/浏览器/).waitFor();
  await dialog(page, '下载完成').waitFor();
});

it('an update waits until the customer has paid', async () => {
  // The check is held for 3000 ms, which leaves time to reach the payment before its answer
  // arrives.
  const page = await open('&as=guide&update=package,forced&slow=3000:ostra.consume.update.check');
  const found = page.waitForResponse(isLook);
  const order = orderCard(page, await findUnpaid(page));
  await order.getByRole('button', { name: '去支付' }).click();
  await found;
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByText('支付成功').waitFor();
  // The answer came before the code was scanned, so the offer has been held back through the whole
  // payment. It shows up once the result page is left.
  expect(await dialog(page, '发现新版本').count()).toBe(0);
  await press(page, '返回');
  await dialog(page, '发现新版本').waitFor();
});

it('a question that nobody has answered goes with who signs out, and the next colleague is asked', async () => {
  const page = await openLogin('&update=package,forced&slow=4000:ostra.consume.update.check');
  await signIn(page, 'guide');
  await page.getByRole('tab', { name: '我的' }).click();
  // Set up before the settings open, so that the delayed answer can't slip by between the two
  // presses.
  const found = page.waitForResponse(isLook);
  await press(page, '设置');
  await found;
  await press(page, '切换账号');
  await login(page).waitFor();
  // The forced offer was known before the account was switched, yet it must not cover the login
  // page.
  expect(await page.getByRole('dialog').count()).toBe(0);
  await page.getByRole('checkbox').click();
  await signIn(page, 'manager');
  await dialog(page, '发现新版本').waitFor();
});
