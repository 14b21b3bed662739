/*
 * Moves the delivery of an order to the last day on offer and opens the order again to see that
 * day. The order is first found by customer and button, then by the number read from its row, so
 * that the second look is at the same order.
 */
import { expect, it } from 'vitest';
import { press, signIn, signInPages } from '../signIn.ts';

const { openLogin } = signInPages();

it('moves the delivery of an order to another day, which the order shows from then on', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '订单管理');
  await page.getByRole('tab', { name: '销售单' }).click();
  await press(page, '我知道了');
  await press(page, '待发货');
  // The s flag lets the dot match line breaks, as name and button stand on different lines of the
  // row.
  const order = page
    .getByRole('listitem')
    .filter({ hasText: /温静.*改收货信息/s })
    .first();
  // Takes the first run of nine digits or more: 210011580 would match, a price or a date would
  // not. A phone number is long enough too, so the order number must come first in the row.
  const number = (await order.innerText()).match(/\d{9,}/)?.[0] ?? '';
  await order.getByRole('button', { name: '改收货信息' }).click();

  const time = page.getByRole('button', { name: /^配送时间/ });
  const before = await time.getAttribute('aria-label');
  await time.click();
  const days = page.getByRole('radiogroup', { name: '配送时间' }).getByRole('radio');
  await days.last().click();
  const day = (await days.last().innerText()).split(' ')[0] ?? '';
  await press(page, '确认');
  // The label changes a moment after the choice is confirmed, so it is polled before the day is
  // checked.
  await expect.poll(() => time.getAttribute('aria-label')).not.toBe(before);
  expect(await time.getAttribute('aria-label')).toContain(day);
  await press(page, '确认修改');
  await page.getByText('提交成功').waitFor();

  await page.getByRole('listitem').filter({ hasText: number }).getByRole('button', { name: '改收货信息' }).click();
  await page.getByRole('button', { name: new RegExp(`^配送时间 ${day}`) }).waitFor();
});
