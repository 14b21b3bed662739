/*
 * Hands a payment over from a guide's phone to a manager's terminal. The phone has to stay open on
 * its code, because the terminal scans it from there; the terminal then collects, prints and finds
 * the order among the paid ones. The order's number ties the two pages together.
 */
import { expect, it } from 'vitest';
import { findUnpaid, orderCard, scanAtCashier } from '../../orderSteps.ts';
import { chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it("an order is paid at the store's cashier, who scans its code on the guide's phone", async () => {
  const phone = await open('&as=guide');
  const orderId = await findUnpaid(phone);
  await orderCard(phone, orderId).getByRole('button', { name: '去支付' }).click();
  await press(phone, '去收银台支付');
  const code = phone.getByRole('img', { name: '请收银员扫描此二维码收款' });
  await code.waitFor();

  const terminal = await open('&client=PDA&as=manager');
  await scanAtCashier(terminal, code);
  await press(terminal, '我知道了');
  await press(terminal, '去支付');
  await press(terminal, '收款');
  await press(terminal, '我知道了');

  await terminal.getByRole('dialog', { name: '打印机' }).locator('img').waitFor();
  await press(terminal, '打印');
  await terminal.getByRole('dialog').getByText('打印成功').waitFor();
  await press(terminal, '确定');
  const row = orderCard(terminal, orderId);
  // Once the row has left this list, a row found under the next tab can only be the paid one.
  await expect.poll(() => row.count()).toBe(0);
  await chooseTab(terminal, '已支付');
  await row.getByText('已收款').waitFor();
});
