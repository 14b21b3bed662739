/*
 * Has a customer confirm a contract, changes its goods and orders them through the cart, then
 * opens the contract again. On the way it runs into the contract's limits: the buyer has to be its
 * customer, the quantity can't exceed what was agreed, and an unpaid order blocks the service
 * order.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** From among all tools. */
async function openNewest(page: Page): Promise<void> {
  await button(page, '智能舒适家').first().click();
  await press(page, /^合同开单/);
  await page.getByRole('listitem').filter({ hasText: 'HT' }).first().getByRole('button').first().click();
  await page.getByRole('heading', { name: '合同详情' }).waitFor();
}

it('a customer confirms their contract, and its goods are ordered through the cart, no more than were agreed on', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await openNewest(page);
  await press(page, '请顾客确认合同');
  await press(page, '扫描');
  await press(page, '同意');
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click();

  await press(page, '修改商品');
  await button(page, '减少数量').first().click();
  await press(page, '提交修改');
  await press(page, '确认');
  await press(page, '商品下单');
  await press(page, '我知道了');
  // 陆沉 is not the contract's customer, so the order is refused; going back and naming 简宁 lets it
  // through.
  await agree(page, '陆沉');
  await page.getByText('与合同顾客不一致').first().waitFor();
  await press(page, '返回');
  await press(page, '商品下单');
  await agree(page, '简宁');
  // One more than the contract allows must bring up the limit.
  await button(page, '增加数量').first().click();
  await page.getByText('最多可下单').waitFor();
  await press(page, /^去结算/);
  await press(page, '提交订单');
  await page.getByRole('heading', { name: '收银台' }).waitFor();
  // The cashier page is left without paying, which is what makes the service order at the end fail
  // with 待支付.
  await press(page, '返回');
  await press(page, '我知道了');
  await press(page, '返回');

  await openNewest(page);
  await page.getByRole('heading', { name: '部分成交' }).waitFor();
  await press(page, '服务下单');
  await page.getByText('该合同有待支付的订单').waitFor();
});
