/*
 * Pays two fixed orders: one by phone after a first refusal, the other through the bank at a
 * terminal after a break. openOrder opens a page and looks the order up, and orderCard and pay
 * then reach its row by number. The two tests use different orders, so neither takes away what the
 * other needs to find unpaid.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findOrder } from '../orderSteps.ts';
import { answer, scanPhone } from '../saleSteps.ts';
import { button, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

/**
 * The number is matched as part of the row's text. The row is looked up at each call, so a changed
 * state is seen.
 */
const orderCard = (page: Page, orderId: string) => page.getByRole('listitem').filter({ hasText: orderId });

/** Looks an order up among those that other sales make meanwhile. */
async function openOrder(query: string, orderId: string): Promise<Page> {
  // The query sets the role and, for a terminal, the client as well.
  const page = await open(query);
  await findOrder(page, orderId);
  return page;
}

const pay = (page: Page, orderId: string) => orderCard(page, orderId).getByRole('button', { name: '去支付' }).click();

it("an order is paid with the code of the customer's phone, the second time they are asked", async () => {
  const page = await openOrder('&as=guide', '210011600');
  await pay(page, '210011600');
  await scanPhone(page);
  await answer(page, '拒绝付款');
  await page.getByText('顾客已取消付款').waitFor();
  // The second scan follows on the same payment, which the refusal did not close.
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByText('支付成功').waitFor();
  await orderCard(page, '210011600').getByText('待发货').waitFor();
});

it('an order at a terminal is paid through the bank, which takes it up again after a break', async () => {
  const page = await openOrder('&client=PDA&as=guide', '210011599');
  await pay(page, '210011599');
  await press(page, '去收银台支付');
  await page.getByRole('img', { name: '请收银员扫描此二维码收款' }).waitFor();
  await press(page, '返回');
  await press(page, '建行聚合支付');
  await press(page, '确定');
  const code = page.getByRole('img', { name: '建行聚合支付' });
  await code.waitFor();
  await press(page, '返回');
  // Going back from the code must leave the order unpaid, or there would be nothing to take up
  // again.
  await orderCard(page, '210011599').getByText('待支付').waitFor();

  await pay(page, '210011599');
  // The bank's code appears without another choice of how to pay.
  await code.waitFor();
  await answer(page, '付款');
  await code.waitFor({ state: 'detached' });
  // The row itself may stay in the list; what must go is its unpaid state.
  await orderCard(page, '210011599').getByText('待支付').waitFor({ state: 'detached' });
  expect(await button(page, '返回').count()).toBe(1);
});
