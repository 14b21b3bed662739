import type { Page } from 'playwright-core';
import { button, press } from './signIn.ts';

/** Goes from the home to the scanner of gift receipts. */
export async function openGiftScanner(page: Page): Promise<void> {
  await button(page, '预约签到').first().click();
  await press(page, '扫码核销');
}

/** Types the number of a receipt, and waits for its gifts. */
export async function typeReceipt(page: Page, number: string): Promise<void> {
  await press(page, '手动输入');
  await page.getByRole('textbox', { name: '请输入领取单号' }).fill(number);
  await press(page, '确定');
  await button(page, '立即核销').waitFor();
}
