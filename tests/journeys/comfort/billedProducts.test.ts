/*
 * Works on the orders that were billed from a contract, starting at the contract in both journeys.
 * The first cancels orders from the list and from an order's own page, looks at a sale, and
 * returns to the contract to order again. The second meets a contract that is blocked by an unpaid
 * order, pays that order, and finds it afterwards by its number.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { orderCard, orderIdIn } from '../../orderSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** Goes from the home to the newest contract of a customer. */
async function openContract(page: Page, status: string, customer: string): Promise<void> {
  await button(page, '更多').first().click();
  await press(page, '智能舒适家');
  await press(page, /^合同开单/);
  await press(page, status);
  // The filter must be active before a customer is picked, or the first match could come from the
  // list as it was before, with a contract in another status.
  await page.getByRole('button', { name: status, pressed: true }).waitFor();
  await page.getByRole('listitem').getByText(customer, { exact: true }).first().click();
}

it("what was ordered from a contract is cancelled and opened, and the contract's sale goes on afterwards", async () => {
  const page = await open('&as=guide');
  await openContract(page, '部分成交', '陆*');
  await press(page, '已开订单');

  const orders = page.getByRole('listitem');
  // A function, so that each poll counts anew. The count starts at 1, becomes 2 after the
  // cancellation in the list and 3 after the one on the order's own page.
  const cancelled = () => orders.filter({ hasText: '已取消' }).count();
  await expect.poll(cancelled).toBe(1);
  await orders.filter({ hasText: '待提交' }).getByRole('button', { name: '取消订单' }).click();
  await press(page, '确认');
  await expect.poll(cancelled).toBe(2);

  await orders.filter({ hasText: '待审批' }).getByRole('button').first().click();
  await page.getByRole('heading', { name: '待审批' }).waitFor();
  await press(page, '取消订单');
  await press(page, '确认');
  await page.getByRole('heading', { name: '已取消' }).waitFor();
  await press(page, '返回');
  // Coming back, the list must already reflect what was cancelled on the page above it.
  await expect.poll(cancelled).toBe(3);

  await chooseTab(page, '销售单');
  await orders.filter({ hasText: '待完工' }).getByRole('button').first().click();
  await page.getByRole('heading', { name: '待完工' }).waitFor();
  await page.getByText('¥9240.00').last().waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '销售单', selected: true }).waitFor();
  await press(page, '返回');
  await press(page, '服务下单');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
  await page.getByText('陆* 139****0102').waitFor();
});

it('an order that holds up its contract is found among the billed ones, and paid', async () => {
  const page = await open('&as=guide');
  await openContract(page, '部分成交', '岑*');
  await press(page, '服务下单');
  // Instead of a checkout, a dialog appears that leads to the unpaid order.
  await page.getByRole('dialog').getByRole('button', { name: '去支付' }).click();
  await page.getByRole('tab', { name: '销售单', selected: true }).waitFor();
  const unpaid = page.getByRole('listitem').filter({ hasText: '去支付' }).first();
  // The number is read before paying, because `unpaid` is found by its 去支付 button and can't be
  // relied on to find the same order afterwards.
  const order = await orderIdIn(unpaid);
  await unpaid.getByRole('button', { name: '去支付' }).click();
  await press(page, '扫码支付');
  await press(page, '扫描');
  // Without `exact`, any button in the dialog whose name merely contains 付款 would match too.
  await page.getByRole('dialog').getByRole('button', { name: '付款', exact: true }).click();
  await page.getByRole('heading', { name: '订单已支付' }).waitFor();
  await press(page, '查看订单');
  await press(page, '我知道了');
  await page.getByRole('searchbox').fill(order);
  await page.keyboard.press('Enter');
  await orderCard(page, order).getByText('待履约').waitFor();
});
