import type { Locator, Page } from 'playwright-core';
import { button, chooseTab, press } from './signIn.ts';

/** Goes from the home to the orders. */
export async function openOrders(page: Page): Promise<void> {
  await button(page, '订单管理').first().click();
  await chooseTab(page, '销售单');
  await press(page, '我知道了');
}

/** Shows the orders in one state; those that were there before are gone then. */
export async function chooseState(page: Page, name: string): Promise<void> {
  await press(page, name);
  await page.getByRole('button', { name, exact: true, pressed: true }).waitFor();
}

/** The number of the order that is shown there. */
export const orderIdIn = async (place: Locator): Promise<string> =>
  /\d{9}/.exec(await place.innerText())?.[0] ?? 'none';

export const orderCard = (page: Page, orderId: string) => page.getByRole('listitem').filter({ hasText: orderId });

/** Goes from the home to the orders, and finds one that can be paid. */
export async function findUnpaid(page: Page): Promise<string> {
  await openOrders(page);
  return orderIdIn(page.getByRole('listitem').filter({ hasText: '去支付' }).first());
}

/** Goes from the home to the orders, and looks for one of them. */
export async function findOrder(page: Page, orderId: string): Promise<void> {
  await openOrders(page);
  await page.getByRole('searchbox').fill(orderId);
  await page.keyboard.press('Enter');
}

/** Scans the code of an order, which another screen shows, at the store's cashier. */
export async function scanAtCashier(terminal: Page, code: Locator): Promise<void> {
  await button(terminal, '收银订单').first().click();
  await press(terminal, '扫一扫');
  const chooser = terminal.waitForEvent('filechooser');
  await press(terminal, '识别图片中的条码');
  await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer: await code.screenshot() });
}
