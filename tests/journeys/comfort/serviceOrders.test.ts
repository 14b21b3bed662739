/*
 * Plays two ways of paying for services against the app in a browser. In the first, a guide orders
 * from a contract while the save call is set to fail, picks a company invoice, and the customer
 * refuses the code once before paying. In the second, an order that already waits for payment is
 * shown as a code on the phone and collected on a second page opened as a PDA terminal. The
 * order's id, read on the phone, links the two pages. The phone is then used again to see that it
 * learns of the payment.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findOrder, orderCard, orderIdIn, scanAtCashier } from '../../orderSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** Goes from the home to the newest contract of a customer whose services can be ordered, and orders them. */
async function orderServices(page: Page, customer: string): Promise<void> {
  await button(page, '更多').first().click();
  await press(page, '智能舒适家');
  await press(page, /^合同开单/);
  await press(page, '待成交');
  // The filter has to be in force before the first match is taken, or the click could land on a
  // contract from the list as it was before.
  await page.getByRole('button', { name: '待成交', pressed: true }).waitFor();
  await page.getByRole('listitem').getByText(customer, { exact: true }).first().click();
  await press(page, '服务下单');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
}

/** The customer scans the code on show, and pays or doesn't. */
async function answer(page: Page, name: '付款' | '拒绝付款'): Promise<void> {
  await press(page, '扫描');
  await page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
}

it("a contract's services are ordered once, though the answer gets lost, and paid with a code", async () => {
  // The query makes the save call break. The form is submitted a single time below, and the
  // journey still has to arrive at the payment.
  const page = await open('&as=guide&fail=broken:app.xhOrder.save');
  await orderServices(page, '苏*');
  await press(page, /^发票/);
  await page.getByRole('radio', { name: '专用发票' }).click();
  await page.getByText('杭州晚晚设计工作室').waitFor();
  await page.getByRole('textbox', { name: '邮箱' }).fill('su_wan@mail.example');
  await press(page, '确认');
  await button(page, '发票 专用发票').waitFor();
  await press(page, '提交订单');

  await press(page, '扫码支付');
  await answer(page, '拒绝付款');
  await page.getByText('支付状态：支付失败').waitFor();
  // After the refusal, going back and confirming leads to a code that can be scanned again; 扫码支付
  // isn't pressed a second time.
  await press(page, '返回');
  await press(page, '确定');
  await answer(page, '付款');
  await page.getByRole('heading', { name: '订单已支付' }).waitFor();
  await press(page, '查看订单');
  await press(page, '我知道了');
  await page.getByRole('listitem').filter({ hasText: '待履约' }).first().getByText('中央空调方案设计').click();
  // The form offers 专用发票, while the order spells it out as 增值税专用发票.
  await page.getByText('增值税专用发票').waitFor();
  await page.getByText('扫码支付').waitFor();
});

it("an order of services is paid at the store's cashier, who scans its code", async () => {
  const phone = await open('&as=guide');
  await findOrder(phone, '新风系统安装');
  const order = phone.getByRole('listitem').filter({ hasText: '去支付' }).first();
  await order.getByText('新风系统安装').waitFor();
  // Read before the payment, since the terminal's list is checked for this very order at the end.
  const orderId = await orderIdIn(order);
  await order.getByRole('button', { name: '去支付' }).click();
  await press(phone, '收银台支付');
  const code = phone.getByRole('img', { name: '收银台支付' });
  await code.waitFor();

  const terminal = await open('&client=PDA&as=manager');
  // The code is on the phone's page and the scan happens on the terminal's, so both pages must
  // stay open here.
  await scanAtCashier(terminal, code);
  await terminal.getByText('收货地址').waitFor();
  await press(terminal, '去支付');
  await press(terminal, '收款');
  await press(terminal, '我知道了');
  // The card leaves the list some time after the last press, and count() doesn't wait by itself,
  // hence the poll down to 0.
  await expect.poll(() => orderCard(terminal, orderId).count()).toBe(0);

  // Whoever presses another way to pay hears that it is paid.
  await press(phone, '返回');
  // Nobody scans on this page: the heading has to come from the payment that the terminal took.
  await press(phone, '扫码支付');
  await phone.getByRole('heading', { name: '订单已支付' }).waitFor();
});
