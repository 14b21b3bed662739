/*
 * Covers two rules for delivery deposits at a store. A deposit overdue by more than 30 days keeps
 * a new one from being started, and an application the leader refuses ends as failed while another
 * can still be paid. The second test needs a manager's page next to the guide's, and goes by the
 * state filters to find each deposit.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { decide } from '../../decide.ts';
import { chooseState } from '../../orderSteps.ts';
import { answer, scanPhone } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

async function openDeposits(page: Page): Promise<void> {
  await button(page, '更多').first().click();
  await button(page, '发货定金').first().click();
  // The list is loaded on return, so callers can go on without waiting for it.
  await page.getByRole('listitem').first().waitFor();
}
const cards = (page: Page, state: string) => page.getByRole('listitem').filter({ hasText: state });

it('a store with an overdue deposit takes no other one', async () => {
  const page = await open('&as=cobuild');
  await openDeposits(page);
  await press(page, '新建发货定金');
  await page.getByText(/^定金单 \d+ 已超过 30 天/).waitFor();
  // count() doesn't wait, so it means something only after the notice above is on show: the step
  // for the customer's consent wasn't reached.
  expect(await page.getByText('顾客授权').count()).toBe(0);
});

it('of two deposits the leader refuses one; the other is paid, and stands among the orders', async () => {
  const page = await open('&as=guide');
  await openDeposits(page);

  await decide(await open('&as=manager'), /^发货定金申请/, '驳回', '低于底价');
  await chooseState(page, '提交失败');
  // The list follows the filter with a delay, so the count is repeated until both failed deposits
  // are there.
  await expect.poll(() => cards(page, '提交失败').count()).toBe(2);

  await chooseState(page, '待提交');
  await cards(page, '待提交').first().getByRole('button').first().click();
  await press(page, '提交订单');
  await press(page, '不使用');
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByRole('tab', { name: '定金订单', selected: true }).waitFor();
  // A paid deposit is completed, and can from then on be turned into a sale.
  await cards(page, '已完成').first().getByRole('button', { name: '转销售' }).waitFor();
});
