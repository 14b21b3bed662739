import type { Page } from 'playwright-core';
import { button, press } from './signIn.ts';

/** Goes from the home to the orders. */
export async function openOrders(page: Page): Promise<void> {
  await button(page, '订单管理').first().click();
  await page.getByRole('tab', { name: '销售单' }).click();
  await press(page, '我知道了');
}

/** The same, and looks for one of them. */
export async function findOrder(page: Page, orderId: string): Promise<void> {
  await openOrders(page);
  await page.getByRole('searchbox').fill(orderId);
  await page.keyboard.press('Enter');
}
