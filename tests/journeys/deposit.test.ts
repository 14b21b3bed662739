/*
 * Takes a deposit of 300 for a television in cash and spends it on a sale to the same customer.
 * The deposit's number, read from the first row of the list, carries over to the checkout, where
 * it names the box to tick. The sale must therefore be made for the customer who left the money.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { agree, checkOut, sellTo, toPay } from '../saleSteps.ts';
import { button, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

/**
 * Looks for a 5 followed by eight digits in the first row, and gives 'none' if there is no such
 * number. The leading 5 passes over nine-digit numbers that begin otherwise, such as 100218482.
 */
const depositNumberIn = async (page: Page): Promise<string> =>
  /5\d{8}/.exec(await page.getByRole('listitem').first().innerText())?.[0] ?? 'none';

it('a customer leaves money for a television, and spends it at the checkout', async () => {
  const page = await open('&as=guide');
  await button(page, '日常订金').first().click();
  await press(page, '新增订金');
  await agree(page, '叶知秋');
  await page.getByRole('searchbox').fill('电视');
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button', { name: '增加数量' }).click();
  await press(page, '下一步');
  await page.getByRole('textbox', { name: '订金金额' }).fill('300');
  await page.getByRole('textbox', { name: '手机号' }).fill('13900000103');
  await press(page, '提交订金');

  // The cashier sits two frames deep, so its buttons can't be reached from the page itself.
  const cashier = page.frameLocator('iframe').frameLocator('iframe').locator('body');
  await cashier.getByRole('button', { name: '已收现金' }).click();
  await cashier.getByRole('button', { name: '完成' }).click();
  await page.getByRole('heading', { name: '顾客支付成功' }).waitFor();
  await press(page, '返回订金列表');
  const row = page.getByRole('listitem').first();
  // The row must have loaded before its text is read, because the number is taken from it once,
  // without a retry.
  await row.getByText('未使用').waitFor();
  const depositNum = await depositNumberIn(page);
  await press(page, '返回');

  await sellTo(page, '叶知秋', '100218482');
  await press(page, '返回');
  await checkOut(page);
  await press(page, /^日常订金/);
  await page.getByRole('checkbox', { name: depositNum }).click();
  await press(page, '确认');
  // The amount is checked after the deposit is confirmed, so it is what remains to be paid.
  await toPay(page, '5799.00');
  expect(depositNum).toMatch(/^5/);
});
