/*
 * Lets a guide and a manager reach for the same channel order, each on a page of their own. The
 * manager opens the order while it is still free, the guide claims it from the list, and only then
 * does the manager press the button that is out of date. The manager must be told who was first,
 * and the list must show it after the way back.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { chooseState } from '../../orderSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

async function openPending(page: Page, account: string): Promise<void> {
  await signIn(page, account);
  await button(page, '更多').first().click();
  await press(page, '速送订单');
  await chooseState(page, '待拣货');
  await page.getByRole('listitem').first().waitFor();
}

it('an order of the channel counts for whoever claims it first, and the colleague is told', async () => {
  const [page, colleague] = [await openLogin(), await openLogin()];
  await openPending(page, 'guide');
  await openPending(colleague, 'manager');
  // Both pages use their first row, so the two lists have to begin with the same order.
  const card = (one: Page) => one.getByRole('listitem').first();

  await card(colleague).getByText(/SD\d+/).first().click();
  // The row offers it, too: only the order's own page has the heading.
  await colleague.getByRole('heading', { name: '订单详情' }).waitFor();
  // The button must be on show before the colleague claims, so that this page holds the old state.
  await button(colleague, '认领业绩').last().waitFor();
  await card(page).getByRole('button', { name: '认领业绩' }).click();
  await page.getByText('已认领，业绩归你').waitFor();
  await expect.poll(() => card(page).getByRole('button', { name: '认领业绩' }).count()).toBe(0);

  // The list's button of the same name comes earlier in the document; last() takes the one of the
  // order's page.
  await button(colleague, '认领业绩').last().click();
  await colleague.getByText('该订单已由林夏认领').waitFor();
  await button(colleague, '返回').last().click();
  await card(colleague).getByRole('button', { name: '查看提货码' }).waitFor();
  await expect.poll(() => card(colleague).getByRole('button', { name: '认领业绩' }).count()).toBe(0);
});
