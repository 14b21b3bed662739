/*
 * Pays orders that findUnpaid picks, once with the code of the customer's phone and once through
 * the bank at a terminal. Each journey is broken off first, by a refusal or by going back, and
 * must then end in a paid order. The order's row is kept as a locator, which reads the list anew
 * at each use.
 */
import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { findUnpaid, orderCard } from '../../orderSteps.ts';
import { answer, scanPhone } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

const pay = (order: Locator) => order.getByRole('button', { name: '去支付' }).click();

it("an order is paid with the code of the customer's phone, the second time they are asked", async () => {
  const page = await open('&as=guide');
  const order = orderCard(page, await findUnpaid(page));
  await pay(order);
  await scanPhone(page);
  await answer(page, '拒绝付款');
  await page.getByText('顾客已取消付款').waitFor();
  // The refusal leaves the payment open, so the phone is scanned again without pressing 去支付 a
  // second time.
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByText('支付成功').waitFor();
  await order.getByText('待发货').waitFor();
});

it('an order at a terminal is paid through the bank, which takes it up again after a break', async () => {
  const page = await open('&client=PDA&as=guide');
  const order = orderCard(page, await findUnpaid(page));
  await pay(order);
  // The cashier's code is only looked at and left again, which leads back to the choice of ways to
  // pay.
  await press(page, '去收银台支付');
  await page.getByRole('img', { name: '请收银员扫描此二维码收款' }).waitFor();
  await press(page, '返回');
  await press(page, '建行聚合支付');
  await press(page, '确定');
  const code = page.getByRole('img', { name: '建行聚合支付' });
  await code.waitFor();
  await press(page, '返回');
  await order.getByText('待支付').waitFor();

  await pay(order);
  // No way to pay is chosen this time: the bank's code must come up by itself, as the payment
  // begun before is taken up again.
  await code.waitFor();
  await answer(page, '付款');
  await code.waitFor({ state: 'detached' });
  await order.getByText('待支付').waitFor({ state: 'detached' });
  // With the code gone, one way back is left on the page.
  expect(await button(page, '返回').count()).toBe(1);
});
