/*
 * Lets two employees open the same clearance piece and checks that only the first can sell it.
 * `openPiece` gives each a page of their own, and `orderFor` orders on it for a customer.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** Opens the first clearance goods that are for sale. */
async function openPiece(account: string): Promise<Page> {
  const page = await openLogin();
  await signIn(page, account);
  await button(page, '更多').first().click();
  await press(page, '出清');
  const forSale = page.getByRole('listitem').filter({ hasNotText: '暂不' });
  await forSale.first().getByRole('button').first().click();
  await button(page, '立即开单').waitFor();
  return page;
}

async function orderFor(page: Page, customer: string): Promise<void> {
  await press(page, '立即开单');
  await agree(page, customer);
}

it('clearance goods are sold once: a colleague who comes second learns it', async () => {
  // Both pages are opened before anything is ordered. Were the second opened after the sale, it
  // would no longer meet this piece as one for sale.
  const [first, second] = [await openPiece('manager'), await openPiece('guide')];
  await orderFor(first, '苏晚');
  await press(first, '提交订单');
  await first.getByRole('heading', { name: '顾客填写订单' }).waitFor();
  await press(first, '扫描');
  await press(first, '付款');
  await first.getByText('支付成功', { exact: true }).waitFor();
  await orderFor(second, '苏晚');
  await second.getByText('这件商品已售出', { exact: true }).last().waitFor();
  // Besides the message, the button to order must be gone from the second page.
  expect(await button(second, '立即开单').count()).toBe(0);
});
