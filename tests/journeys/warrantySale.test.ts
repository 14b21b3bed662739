/*
 * Sells an extended warranty from an order's details. The choice and the payment happen in
 * embedded pages, the result in the application's own list; the order number read in the first
 * frame ties the three together.
 */
import { expect, it } from 'vitest';
import { press, signIn, signInPages } from '../signIn.ts';

const { openLogin } = signInPages();

it('sells a warranty for goods of an order and takes the money on the phone', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '订单管理');
  await page.getByRole('tab', { name: '销售单' }).click();
  await press(page, '我知道了');
  await press(page, '待发货');
  await page.getByRole('listitem').filter({ hasText: '吹风机' }).first().getByText('吹风机').click();
  await press(page, '我知道了');
  await press(page, /延长保修/);
  await page.getByText('服务中心').waitFor();
  await page.getByText('延长保修', { exact: true }).last().click();

  const partner = page.frameLocator('iframe').last();
  await partner.getByText('延保三年').click();
  // Read before the payment opens: `partner` means the last frame at the time of use, which may
  // then be the cashier's.
  const number = await partner.getByText(/^71\d+$/).innerText();
  await partner.getByText('去支付').click();
  await page.getByText('收银台').waitFor();
  const cashier = page.frameLocator('iframe').last();
  await cashier.getByText(number).waitFor();
  await cashier.getByText('顾客已扫码付款').click();
  await cashier.getByRole('button', { name: '完成' }).click();
  await page.getByText('支付成功').waitFor();

  await press(page, '全部');
  const warranty = page.getByRole('listitem').filter({ hasText: number });
  await warranty.waitFor();
  // The sale must also have reached the list: an entry still marked as unpaid would fail here.
  expect(await warranty.innerText()).not.toContain('待支付');
});
