/*
 * Sells one product from the search to the payment, once on a phone and once on a terminal. On the
 * phone a quotation is made first and turned into an order in the list; the terminal makes the
 * order directly, takes the money and prints. Both keep the order's number before paying and hand
 * it to isPaid, which looks that very order up in the list.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { orderCard, orderIdIn } from '../orderSteps.ts';
import { answer, beginSale, checkOut, scanPhone, sellTo, toPay } from '../saleSteps.ts';
import { chooseTab, press, signIn, signInPages } from '../signIn.ts';

const { openLogin } = signInPages();

const SKU = '100202926';

/**
 * Expects the list of orders to be on top. The new state is awaited first, because the count after
 * it doesn't wait and an unloaded row would also show no button to pay.
 */
async function isPaid(page: Page, orderId: string): Promise<void> {
  const row = orderCard(page, orderId);
  await row.getByText('待自提').waitFor();
  expect(await row.getByRole('button', { name: '去支付' }).count()).toBe(0);
}

it('a phone sells, turns the quotation into an order, and takes the money', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await sellTo(page, '宋辞', SKU);
  await checkOut(page);
  await toPay(page, '349.00');
  await press(page, '提交订单');
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();

  // The customer would rather pay here than fill in the order.
  await press(page, '返回');
  await press(page, '订单管理');
  const quotation = page.getByRole('listitem').filter({ hasText: '宋辞' }).first();
  await quotation.getByText(SKU).waitFor();
  // Pressed within the customer's row, since other quotations may offer the same button.
  await quotation.getByRole('button', { name: '提交订单' }).click();
  await press(page, '不使用');
  await scanPhone(page);
  // The number is read while the payment is still open, as it is needed to find the order
  // afterwards.
  const orderId = await orderIdIn(page.getByText(/^订单编号/).last());
  await answer(page, '付款');
  await page.getByText('支付成功').waitFor();

  await chooseTab(page, '销售单');
  await press(page, '我知道了');
  await isPaid(page, orderId);
});

it('a terminal sells to whoever walks in, takes the money and prints the receipt', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await beginSale(page, SKU);
  // The product is added without a named customer, so the notice is closed and 公共顾客 is taken
  // instead.
  await press(page, '我知道了');
  await press(page, '公共顾客');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await checkOut(page);
  await toPay(page, '349.00');
  await press(page, '提交订单');
  const orderId = await orderIdIn(page.getByRole('dialog', { name: '收银台' }));
  await press(page, '收款');
  await press(page, '我知道了');
  // Paper has to be put in first.
  await press(page, '打印机缺纸');
  await press(page, '确定');
  // The first print fails for lack of paper. Once that has been put right, the retry must go
  // through without the money being taken again.
  await press(page, '重试');
  await press(page, '打印');
  await press(page, '确定');
  await press(page, '我知道了');
  await isPaid(page, orderId);
});
