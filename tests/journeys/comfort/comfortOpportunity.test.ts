/*
 * Sells a customer something they have wished for in their home, starting from the wish and not
 * from the goods. `findWishes` looks the customer up, `fulfilWish` puts a product into the cart
 * from there, and `checkOut` verifies that the sale still carries the wish's number. One journey
 * pays and sees the wish marked as ordered; the other is interrupted between cart and checkout.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();
/** A water heater of the company's own brand: others aren't sold for a home. */
const SKU = '100200376';
/**
 * Typed in full for the search, while the list shows it masked as 139****0102.
 */
const PHONE = '13900000102';

/** The customer's wishes for their home, in the list of all. */
async function findWishes(page: Page) {
  // Needs a page on which this tool is already shown: the terminal's journey comes here straight
  // after signing in, the other opens 更多 first.
  await button(page, '智能舒适家').first().click();
  await press(page, /^商机开单/);
  await page.getByRole('searchbox').fill(PHONE);
  await page.keyboard.press('Enter');
  await page.getByText('139****0102').first().waitFor();
  return page.getByRole('listitem').first();
}

/** Puts something into the customer's cart that they have wished for. */
async function fulfilWish(page: Page): Promise<void> {
  const wishes = await findWishes(page);
  await wishes.getByRole('button', { name: '选商品' }).click();
  // The list of wishes has a search box too. Waiting for this heading makes sure that the product
  // code goes into the box of the goods.
  await page.getByRole('heading', { name: '搜索历史' }).waitFor();
  await page.getByRole('searchbox').fill(SKU);
  await page.keyboard.press('Enter');
  await page
    .getByRole('listitem')
    .filter({ hasText: `商品编码：${SKU}` })
    .getByRole('button')
    .first()
    .click();
  await press(page, '加入购物车');
  await press(page, '我知道了');
  await agree(page, '陆沉');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await press(page, /^购物车/);
}

/** The sale still is that of the customer's wishes. */
async function checkOut(page: Page): Promise<void> {
  await press(page, '去结算 1');
  await page.getByText(/^SJ1001/).waitFor();
}

it('what a customer wants for their home is sold, and shows as ordered', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await fulfilWish(page);
  await checkOut(page);
  await press(page, '提交订单');
  await press(page, '收款');
  await press(page, '我知道了');
  await press(page, '打印');
  await press(page, '确定');
  await press(page, '我知道了');

  await press(page, '返回');
  // The wishes are searched for again, since their status changes through the sale.
  await (await findWishes(page)).getByText('已下单').waitFor();
});

it('a message about somebody else interrupts the sale, which goes on afterwards', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '更多').first().click();
  await fulfilWish(page);
  await page.evaluate(() => (globalThis as unknown as { selvoPush(name: string): void }).selvoPush('900008'));
  await press(page, '查看');
  await button(page, '选择商品').waitFor();
  // Two returns, first to the messages and then to the cart, where `checkOut` takes up the sale.
  await press(page, '返回');
  await page.getByRole('heading', { name: /^消息/ }).waitFor();
  await press(page, '返回');
  await checkOut(page);
});
