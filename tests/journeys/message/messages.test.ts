/*
 * Reads messages and marks them all as read, from the home of a guide and from the classic one.
 * The unread state is taken from accessible names: a suffix on a message, and a number in the
 * heading or on the tab.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { home, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

const title = (page: Page) => page.getByRole('heading', { name: /^消息/ });
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
const message = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

it('a guide reads a notice, and then marks all messages read', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '消息');
  await tab(page, /^公告/).click();
  await message(page, '元旦营业时间调整 未读').click();
  await page.getByText('900001').waitFor();
  await press(page, '返回');
  await tab(page, /^公告/).click();
  // The lookahead accepts the notice only without the unread suffix, which the plain name would
  // match too.
  await message(page, /元旦营业时间调整(?! 未读)/).waitFor();

  // A number must be there beforehand, or its absence after marking would prove nothing.
  expect(await title(page).innerText()).toMatch(/\d/);
  await press(page, '全部标为已读');
  await press(page, '确定');
  await page.getByText('已全部标为已读').waitFor();
  await expect.poll(() => title(page).innerText()).toBe('消息');
  await press(page, '返回');
  await home(page).waitFor();
});

it('the tab of the classic home counts what is unread', async () => {
  const page = await openLogin();
  await signIn(page, 'classic');
  await tab(page, /^消息 \d+$/).click();
  await title(page).waitFor();
  await page.getByRole('listitem').first().waitFor();
  await press(page, '全部标为已读');
  await press(page, '确定');
  await page.getByRole('tab', { name: '消息', exact: true }).waitFor();
});
