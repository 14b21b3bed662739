/*
 * Makes its own quotation first: a seller sells, takes 1000 off and submits, which leaves the
 * quotation waiting for approval. A manager on a second page then agrees, and the seller's page,
 * left open on its list, has to show the quotation under another tab.
 */
import { expect, it } from 'vitest';
import { sellTo, toPay } from '../../saleSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a large discount waits until the manager agrees on a terminal', async () => {
  const seller = await open('&as=guide');
  await sellTo(seller, '陆沉', '100200272');
  await press(seller, '返回');
  await press(seller, /^购物车/);
  await press(seller, /^去结算/);
  await press(seller, /^门店立减/);
  await seller.getByRole('textbox', { name: '门店立减' }).fill('1000');
  await press(seller, '确认');
  // 6470.00 is what remains after the 1000 off. The manager's page has to show the same two
  // amounts.
  await toPay(seller, '6470.00');
  await press(seller, '提交订单');
  await seller.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  await press(seller, '返回');
  await press(seller, '订单管理');
  // A locator is looked up anew at each use, so the same constant finds the row again after the
  // tab has changed.
  const quotation = seller.getByRole('listitem').filter({ hasText: '陆沉' }).first();
  await quotation.getByText('审批流程进行中').waitFor();

  const page = await open('&client=PDA&as=manager');
  await button(page, '审批').first().click();
  await page
    .getByRole('button', { name: /^门店立减申请/ })
    .first()
    .click();
  await page.getByText('¥6470.00').first().waitFor();
  await page.getByText('¥1000.00').waitFor();
  await press(page, '同意');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('老顾客，可以');
  await dialog.getByRole('button', { name: '同意' }).click();
  await page.getByText('店长已同意').waitFor();
  expect(await button(page, '驳回').count()).toBe(0);
  await press(page, '返回');
  await chooseTab(page, '已审批');
  await page
    .getByRole('button', { name: /^门店立减申请.*已通过/ })
    .first()
    .waitFor();

  await press(seller, '待提交');
  await quotation.getByText('6470.00').waitFor();
});
