/*
 * Checks that a guide's sales figures agree at every level: the month's total with its days, a day
 * with its orders, and the same month and order again under 员工业绩. Figures read on one page are
 * kept and looked for on the next, so the steps depend on their order. Amounts are compared as
 * numbers, and pages lying below the one on top are left out by visibility.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { button, home, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** Of the page on top; others stay below it. */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const textOf = async (place: Locator) => (await place.textContent()) ?? '';
/** "-¥334.00" and "334.00" as numbers. */
const amountOf = (text: string | null) => Number(text?.replace('¥', ''));
/**
 * Adds in whole cents, because fractions drift: 0.1 and 0.2 become 10 and 20, and 30 / 100 gives
 * 0.3 exactly. Without amounts the sum is 0.
 */
const sum = (amounts: readonly number[]) => amounts.reduce((all, one) => all + Math.round(one * 100), 0) / 100;

it('a guide follows their last month down to one order', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await home(page).waitFor();
  await button(page, '更多').first().click();

  await press(page, '销售业绩');
  await press(page, '上个月');
  const rows = button(page, /详情$/);
  await rows.first().waitFor();
  // A row's first child is taken as the date and its second as the amount of that day.
  const days = await rows.evaluateAll((all) => all.map((row) => [...row.children].map((one) => one.textContent)));
  const total = sum(days.map(([, ofDay = '']) => amountOf(ofDay)));
  const month = shown(page, /^¥\d+\.\d\d$/).first();
  await expect.poll(async () => amountOf(await textOf(month))).toBe(total);

  const [date = '', ofDay = ''] = days[0] ?? [];
  await rows.first().click();
  await shown(page, '正向单').first().waitFor();
  const lines = shown(page, /^-?¥/);
  // Returns count with their minus sign, so the lines of the day must add up to the amount in its
  // row.
  expect(sum((await lines.allTextContents()).map(amountOf))).toBe(amountOf(ofDay));
  // The order's number is the first run of digits in the element around 正向单. It is kept to find
  // the same order later by another way.
  const [order = ''] = /\d+/.exec(await textOf(shown(page, '正向单').first().locator('..'))) ?? [];
  await press(page, '返回');
  await press(page, '返回');

  await press(page, '员工业绩');
  await press(page, '本月业绩');
  const lastMonth = page.getByRole('radio', { name: /月业绩$/ }).nth(1);
  await lastMonth.click();
  await shown(page, `¥${total.toFixed(2)}`).waitFor();
  // Takes the part after the dot as a number, which drops a leading zero: 3.05 becomes 5 and
  // matches 月5日.
  const day = new RegExp(`月${Number(date.split('.')[1])}日$`);
  const chosen = button(page, /月\d+日$/).first();
  await chosen.click();
  // A turn of the mouse wheel rests on another day; the one that was looked at is pressed.
  const wheel = page.getByRole('listbox');
  await wheel.hover();
  await page.mouse.wheel(0, -330);
  // The wheel must really have left the day first, or pressing it afterwards would prove nothing.
  await expect.poll(() => textOf(wheel.getByRole('option', { selected: true }))).not.toMatch(day);
  await wheel.getByRole('option', { name: day }).click();
  await press(page, '确定');
  await expect.poll(() => textOf(chosen)).toMatch(day);
  await button(page, '销售单明细').first().click();
  await page.getByText(order, { exact: true }).waitFor();
});
