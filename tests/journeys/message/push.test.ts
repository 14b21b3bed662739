import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { agree, beginSale } from '../../saleSteps.ts';
import { button, home, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** A notice arrives, and is tapped. */
async function openNotice(page: Page): Promise<void> {
  await page.evaluate(() => (globalThis as unknown as { selvoPush(name: string): void }).selvoPush('order_paid'));
  await press(page, '查看');
}

/** From the order that a notice is about, over the messages, to the home. */
async function goHomeFromOrder(page: Page): Promise<void> {
  await press(page, '我知道了');
  await page.getByText('订单编号', { exact: true }).waitFor();
  await press(page, '返回');
  await page.getByRole('heading', { name: /^消息/ }).waitFor();
  await press(page, '返回');
  await home(page).waitFor();
}

it('a push tapped before the sign-in opens its order, and from there the way leads home', async () => {
  const page = await openLogin();
  await openNotice(page);
  await signIn(page, 'guide');
  await goHomeFromOrder(page);
});

it('a start from a push does the same', async () => {
  const page = await openLogin('&push=order_paid');
  await signIn(page, 'guide');
  await goHomeFromOrder(page);
});

it('a push in the middle of a sale takes neither its customer nor its goods', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await beginSale(page, '100202926');
  await press(page, '我知道了');
  await press(page, '公共顾客');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await press(page, /^购物车/);
  await button(page, '去结算 1').waitFor();

  await openNotice(page);
  await press(page, '我知道了');
  // The order's own customer buys again.
  await press(page, '再来一单');
  await agree(page, '莫北');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
  for (const title of ['购物车', '待自提', '消息', '购物车']) {
    await press(page, '返回');
    await page.getByRole('heading', { name: new RegExp(`^${title}`) }).waitFor();
  }
  await page.getByRole('listitem').getByText('可视空气炸锅').waitFor();
  await press(page, '去结算 1');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
});
