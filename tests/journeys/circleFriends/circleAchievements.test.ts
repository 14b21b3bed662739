/*
 * Follows a month's sales from the list of circle friends through one friend's details to a single
 * order, comparing the amounts at each level. The period is set to the previous month.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findOrder, orderIdIn } from '../../orderSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

const friends = (page: Page) => button(page, /销售数量$/);
/** Of "艾敏93177.00销售金额29销售数量". */
const amountIn = (text: string) => Number(/\d+\.\d\d/.exec(text)?.[0]);

/** The month before this one, as the wheels name it. */
function lastMonth() {
  const month = new Date();
  // Day 0 is the last day of the month before, also across a year: from 15 January 2025 it leads
  // to 31 December 2024, giving the rows 2024年 and 12月 and the text 2024年12月.
  month.setDate(0);
  const [year, number] = [month.getFullYear(), month.getMonth() + 1];
  return { rows: [`${year}年`, `${number}月`], text: `${year}年${String(number).padStart(2, '0')}月` };
}

it('what a friend has brought in over a month leads down to one order', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await button(page, '圈友管理').first().click();
  await page.getByRole('tab', { name: '业绩', exact: true }).click();
  await friends(page).first().waitFor();

  await press(page, /^\d+年.* - /);
  const { rows, text } = lastMonth();
  await chooseTab(page, '按月');
  for (const end of ['开始时间', '结束时间']) {
    await page.getByRole('radio', { name: end }).click();
    // The match has to be exact, or 1月 would also find 11月.
    for (const row of rows) await page.getByRole('option', { name: row, exact: true }).click();
    await page.getByRole('radio', { name: `${end} ${text}` }).waitFor();
  }
  await press(page, '确定');
  await button(page, `${text} - ${text}`).waitFor();

  // The label holds no number itself, so the locator steps up to the parent element, which
  // contains the amount too.
  const total = page.getByText('销售金额（元）').locator('..');
  await friends(page).first().waitFor();
  const amounts = (await friends(page).allInnerTexts()).map(amountIn);
  expect(amounts[0]).toBeGreaterThan(0);
  // Friends who sold nothing are listed as well, with 0.
  expect(amounts).toContain(0);
  await expect.poll(async () => amountIn(await total.innerText())).toBe(amounts.reduce((sum, one) => sum + one, 0));

  await friends(page).first().click();
  await page.getByRole('heading', { name: '业绩明细' }).waitFor();
  expect(amountIn(await total.last().innerText())).toBe(amounts[0]);
  const sale = page.getByRole('listitem').filter({ hasText: '销售单号' }).first();
  const number = await orderIdIn(sale);
  const amount = amountIn(await sale.innerText());
  await press(page, '返回');
  await press(page, '返回');
  await press(page, '返回');
  await findOrder(page, number);
  const order = page.getByRole('listitem').filter({ hasText: number });
  // `Number` drops trailing zeros, so 93177.00 became 93177; `toFixed(2)` restores the form in
  // which the order shows it.
  expect(await order.innerText()).toContain(amount.toFixed(2));
});
