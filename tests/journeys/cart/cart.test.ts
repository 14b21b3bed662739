/*
 * Follows a cart through two kinds of sale. In the first, a known customer's cart is parked, found
 * again by name and changed. In the second, a terminal sells to people without a name, and a
 * reload in between must leave nothing of the first one to the next. Amounts, the number on the
 * cart's button and the address tell what the cart holds.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginSale, sellTo } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();
const SKU = '100200001';

/**
 * Other prices may show the same amount, so the last one that matches is taken. The match is
 * exact: `¥349.00` isn't found within a longer text.
 */
const sum = (page: Page, amount: string) => page.getByText(`¥${amount}`, { exact: true }).last().waitFor();

it('a customer agrees by code, and their cart is filled, changed, parked and taken up again', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await sellTo(page, '裴行', SKU);

  await press(page, /^购物车/);
  await button(page, '去结算 1').waitFor();
  await press(page, '增加数量');
  // Two pieces at 2349.00 each. Taking one away later leads back to that price.
  await sum(page, '4698.00');
  await press(page, '挂单');
  await page.getByRole('textbox', { name: '顾客姓名' }).fill('裴先生');
  await page.getByRole('textbox', { name: '备注' }).fill('明天再来');
  await press(page, '确定');
  await page.getByText('已挂单').waitFor();

  // Back through the product, the list and the search.
  for (const title of [`商品编码：${SKU}`, '', '搜索历史', '']) {
    // Each screen is awaited before the next step back, since the button has the same name on all
    // of them. An empty title stands for a screen that is told by one of its buttons.
    await press(page, '返回');
    if (title) await page.getByRole('heading', { name: title }).waitFor();
    else await page.getByRole('button', { name: /筛选|挂单中心/ }).waitFor();
  }
  await press(page, '挂单中心');
  await page.getByRole('searchbox').fill('裴先生');
  await page.keyboard.press('Enter');
  // The search has to narrow the list to the one parked cart, or the button below might continue
  // another.
  await expect.poll(() => page.getByRole('listitem').count()).toBe(1);
  await page.getByText('明天再来').waitFor();
  await button(page, '继续开单').click();
  await sum(page, '4698.00');
  await press(page, '减少数量');
  await sum(page, '2349.00');
  await press(page, '返回');
  await page.getByRole('listitem').getByText('¥2349.00').waitFor();
});

it('a terminal sells to whoever walks in, and the next one finds nothing of theirs', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  /** Somebody without a name takes a product, and looks into their cart. */
  const walkIn = async () => {
    await press(page, '公共顾客');
    await press(page, '确定');
    // The 1 at the end shows that only the product just taken is in the cart, with nothing from a
    // sale before.
    await button(page, /^购物车\s*1$/).click();
    await button(page, '去结算 1').waitFor();
    await page.getByRole('listitem').first().waitFor();
    expect(await page.getByRole('listitem').count()).toBe(1);
  };
  await beginSale(page, SKU);
  await press(page, '我知道了');
  await walkIn();
  await button(page, /^配送至/).click();
  for (const [field, text] of [
    ['请输入收货人姓名', '王先生'],
    ['请输入手机号', '13811112222'],
    ['请输入街道、楼栋和门牌号', '江南大道 7 号'],
  ] as const)
    await page.getByPlaceholder(field).fill(text);
  await press(page, '保存');
  // One mistake takes no second address.
  await button(page, /^配送至 .*江南大道 7 号/).click();
  await page.getByRole('heading', { name: '修改收货地址' }).waitFor();
  await page.getByPlaceholder('请输入街道、楼栋和门牌号').fill('江南大道 8 号');
  await press(page, '保存');
  await button(page, /^配送至 .*江南大道 8 号/).waitFor();
  await press(page, /^去结算/);
  await page.getByText(/^王先生/).waitFor();

  // Its battery is empty, in the middle of the sale.
  await page.reload();
  await beginSale(page, '100202926');
  await walkIn();
  // The count is taken after the new cart has shown its row, so an address left over would be on
  // the page by now.
  expect(await page.getByText('江南大道').count()).toBe(0);
  await press(page, /^去结算/);
  await button(page, '配送至 请选择收货地址').waitFor();
});
