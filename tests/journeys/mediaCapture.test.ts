/*
 * Reports a store task with a photo, using a browser of its own that is launched with a played
 * camera. The capture page belongs to the application, while the task runs in an iframe, so the
 * steps go back and forth between the two.
 */
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import { launchBrowser, PLAYED_CAMERA } from '../browser.ts';
import { button, press } from '../signIn.ts';

let browser: Browser;
beforeAll(async () => {
  browser = await launchBrowser(PLAYED_CAMERA);
});
afterAll(() => browser.close());

it('a task of the store is reported with a photo that says where and when it was taken', async () => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, permissions: ['camera'] });
  context.setDefaultTimeout(inject('patience'));
  // Init scripts run in frames as well. The comparison limits this one to the outer page, where
  // consent is stored before the application starts.
  await context.addInitScript(() => self === top && localStorage.setItem('isFirstInstallAgree', '1'));
  const page = await context.newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(`${inject('address')}?language=zh_CN&as=manager`);
  await button(page, /运营任务/)
    .first()
    .click();

  const app = page.frameLocator('iframe');
  await app.getByText('元旦橱窗布置').click();
  await app.getByRole('button', { name: '拍照' }).click();
  await page.getByText(/^\d{4}-\d\d-\d\d \d\d:\d\d$/).waitFor();
  await press(page, '拍照');
  await press(page, '重拍');
  await press(page, '拍照');
  await press(page, '使用');
  const photo = app.locator('.photo img');
  // An image has a natural width of 0 until it is loaded, so this proves real picture data and not
  // just an element.
  await expect.poll(() => photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(100);
  await app.getByRole('button', { name: '提交' }).click();
  await app.getByText('提交成功').waitFor();
  expect(errors).toEqual([]);
});
