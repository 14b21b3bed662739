/*
 * Lets two pages with the same role try to cancel one order. Both find it by number and open the
 * question before either confirms, so the second confirmation comes when the order is already
 * cancelled. The first page then finds the order under the cancelled ones.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openOrders, orderCard, orderIdIn } from '../../orderSteps.ts';
import { press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

async function openUnpaid(page: Page): Promise<void> {
  await signIn(page, 'manager');
  await openOrders(page);
  await press(page, '待支付');
  await page.getByRole('listitem').first().waitFor();
}

it('an order is found, cancelled, and gone for the colleague who wants to cancel it too', async () => {
  const pages = [await openLogin(), await openLogin()] as const;
  for (const page of pages) await openUnpaid(page);
  const [page, colleague] = pages;
  // The row is chosen because it offers cancelling; from here on both pages go by its number.
  const order = await orderIdIn(page.getByRole('listitem').filter({ hasText: '取消订单' }).first());
  for (const one of pages) {
    await one.getByRole('searchbox').fill(order);
    await one.keyboard.press('Enter');
    await expect.poll(() => one.getByRole('listitem').count()).toBe(1);
  }

  // Both questions are opened first. Had the first page confirmed earlier, the colleague's row
  // might have gone before it could be pressed.
  for (const one of pages) await orderCard(one, order).getByRole('button', { name: '取消订单' }).click();
  await press(page, '确认');
  await page.getByText('订单已取消').waitFor();
  await expect.poll(() => orderCard(page, order).count()).toBe(0);
  // The colleague's list is still narrowed to this one number, so it must end up empty.
  await press(colleague, '确认');
  await colleague.getByText('没有符合条件的订单').waitFor();

  await press(page, '已取消');
  await orderCard(page, order).waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '首页' }).waitFor();
});
