/*
 * Plays a terminal where one order fails to be paid, is then paid, and is refunded. scanScreen
 * returns the order number each time, which shows that the failed payment left the order open and
 * that the refund belongs to it. At the end a saved default must reach the next payment.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** Scans what the customer's side of the terminal shows, and answers the number of its order. */
async function scanScreen(page: Page, name: '付款' | '退款'): Promise<string> {
  await button(page, '扫码刷卡').first().click();
  const code = button(page, new RegExp(`^顾客屏：${name}`));
  // The text is read before the click, which may take the code off the screen.
  const text = await code.textContent();
  await code.click();
  // All that is not a digit is dropped, so "付款 123" gives "123". Other digits in the label would
  // run into the number.
  return text?.replace(/\D/g, '') ?? '';
}

it('an order is paid and refunded at a terminal whose cashier may fail', async () => {
  const page = await open('&client=PDA&as=guide');
  const order = await scanScreen(page, '付款');
  await press(page, '支付失败');
  await page.getByText('余额不足，请换一种支付方式').waitFor();

  // Nothing was taken: the same order still waits.
  expect(await scanScreen(page, '付款')).toBe(order);
  await press(page, '收款');
  await press(page, '我知道了');
  await press(page, '打印');
  await press(page, '确定');
  expect(await scanScreen(page, '退款')).toBe(order);
  await press(page, '受理退款');
  await page.getByText('退款已受理，请稍后查看').waitFor();

  await button(page, '收银设置').first().click();
  await page.getByRole('combobox', { name: '默认收款方式' }).selectOption({ label: '现金' });
  await press(page, '保存');
  await scanScreen(page, '付款');
  // inputValue gives the value of the chosen option, "cash", and not the label 现金 by which it was
  // selected.
  expect(await page.getByRole('combobox', { name: '收款方式' }).inputValue()).toBe('cash');
});
