/*
 * Plays the upgrade dialogs that the `upgrade` parameter brings up. The forced one goes through a
 * failed download, a retry and a failed installation until the application has ended; the optional
 * one is declined and met again after a visit to another page.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { home, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

const offer = (page: Page) => page.getByRole('dialog').filter({ hasText: '发现新版本' });

it.each(['APP', 'PDA'])('a package that the device finds by itself comes at the second try (%s)', async (client) => {
  const page = await open(`&as=guide&client=${client}&upgrade=package,forced&download=fail`);
  await offer(page).waitFor();
  await press(page, '立即升级');
  await page.getByRole('progressbar').waitFor();
  await page.getByText('下载失败').waitFor();
  // Without it nobody may go on.
  expect(await page.getByRole('dialog').getByRole('button').count()).toBe(1);
  await press(page, '重新下载');
  await page.getByText('新版本已就绪').waitFor();
  // The label is that of the first press, which began the download. Waiting for the ready text
  // first makes this press belong to the finished package.
  await press(page, '立即升级');
  await page.getByText('安装失败').waitFor();
  await press(page, '取消');
  await page.getByRole('dialog').filter({ hasText: '应用已退出' }).waitFor();
});

it('an optional one is offered again at each return to the home', async () => {
  const page = await open('&as=guide&upgrade=package');
  await offer(page).waitFor();
  await press(page, '取消');
  // Without this wait the last line could be met by the first dialog, still closing.
  await offer(page).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '订单管理' }).first().click();
  await press(page, '返回');
  await home(page).waitFor();
  await offer(page).waitFor();
});
