/*
 * Follows one sale from the search to the code that the customer scans, and then begins another to
 * see that the first customer isn't carried over. Orders are counted from the page's own requests,
 * because the screen would look the same after two.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { button, press, signIn, signInPages } from '../signIn.ts';

const { openLogin } = signInPages();
const SKU = '100202926';

async function beginSale(page: Page): Promise<void> {
  await press(page, '商品销售');
  await page.getByRole('searchbox').fill(SKU);
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await page.getByRole('heading', { name: `商品编码：${SKU}` }).waitFor();
  await press(page, '加入购物车');
}

it('what a customer has chosen becomes one order, and the next sale is for someone else', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  let orders = 0;
  // Listens before the sale begins, as earlier requests aren't reported later. The function's name
  // may stand in the address or in the body, so both are searched.
  page.on('request', (request) => {
    if ((request.url() + (request.postData() ?? '')).includes('app.cart.settle.submitOrder')) orders++;
  });
  await beginSale(page);
  await press(page, '我知道了');
  await press(page, '扫描');
  await page.getByRole('combobox').selectOption({ label: '叶知秋' });
  await press(page, '同意');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await press(page, /^购物车/);
  await press(page, /^去结算/);

  await page.getByRole('heading', { name: '订单结算' }).waitFor();
  await press(page, /^发票备注/);
  await page.getByRole('textbox').fill('周末送货');
  await press(page, '确认');
  await button(page, '发票备注 周末送货').waitFor();
  // The second click comes before the page can have moved on, and still only one order may be
  // sent.
  await button(page, '提交订单').dblclick();

  await page.getByRole('heading', { name: '顾客填写订单' }).waitFor();
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  expect(orders).toBe(1);
  await press(page, '返回');
  await beginSale(page);
  // Someone has to agree first, again.
  await button(page, '扫描').or(button(page, '我知道了')).first().waitFor();
});
