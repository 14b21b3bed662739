import type { Page } from 'playwright-core';
import { isCallOf } from './isCallOf.ts';
import { button, press } from './signIn.ts';

/** Looks for something among the goods. */
async function search(page: Page, word: string): Promise<void> {
  // A terminal shows its favourites a second time among all tools.
  await button(page, '商品销售').first().click();
  await page.getByRole('searchbox').fill(word);
  await page.keyboard.press('Enter');
}

/** Finds a product, and begins a sale of it: someone has to agree first. */
export async function beginSale(page: Page, skuId: string): Promise<void> {
  await search(page, skuId);
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await page.getByRole('heading', { name: `商品编码：${skuId}` }).waitFor();
  await press(page, '加入购物车');
}

/** A customer scans the code with their phone, and agrees. */
export async function agree(page: Page, customer: string): Promise<void> {
  await press(page, '扫描');
  await page.getByRole('combobox').selectOption({ label: customer });
  await press(page, '同意');
}

/** Sells a product to a customer who has just come in. */
export async function sellTo(page: Page, customer: string, skuId: string): Promise<void> {
  await beginSale(page, skuId);
  await press(page, '我知道了');
  await agree(page, customer);
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
}

/** Goes on with the sale that a customer has parked. */
export async function takeUpSale(page: Page, customer: string): Promise<void> {
  await press(page, '挂单中心');
  await page.getByRole('listitem').filter({ hasText: customer }).getByRole('button', { name: '继续开单' }).click();
}

/** Takes what a customer has in their cart to the checkout. */
export async function checkOutCartOf(page: Page, customer: string): Promise<void> {
  await search(page, '水壶');
  await press(page, '顾客授权');
  await agree(page, customer);
  await checkOut(page);
}

export async function checkOut(page: Page): Promise<void> {
  await press(page, /^购物车/);
  await press(page, /^去结算/);
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
}

/** What the customer has to pay. */
export const toPay = (page: Page, amount: string) => page.getByText(`应付¥${amount}`).waitFor();

/** The customer looks at their phone. */
export async function answer(page: Page, name: '付款' | '拒绝付款'): Promise<void> {
  await press(page, '付款');
  await page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
}

/** Holds the customer's phone before the camera of the staff member's. */
export async function scanPhone(page: Page): Promise<void> {
  await press(page, '银联支付');
  await press(page, '给相机看');
  await press(page, '顾客的付款码');
  await page.getByText('等待顾客支付…').waitFor();
}

/** Counts the orders that a page creates from now on. */
export function countOrders(page: Page): () => Promise<number> {
  const answers: Promise<boolean>[] = [];
  const isOrder = isCallOf('app.cart.settle.submitOrder');
  page.on('response', (response) => {
    if (isOrder(response.request())) answers.push(response.json().then(({ data }) => Boolean(data?.orderCode)));
  });
  return async () => (await Promise.all(answers)).filter(Boolean).length;
}
