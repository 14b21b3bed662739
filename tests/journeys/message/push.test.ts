/*
 * Opens a push notice at different moments: before the sign-in, at the start, after a lost login,
 * during a sale and just before a payment. Shared helpers tap the notice and walk from its order
 * over the messages to the home. The last two journeys check that the interruption leaves the sale
 * behind it intact, with its cart or its new order still to be found.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { isCallOf } from '../../isCallOf.ts';
import { agree, beginSale, checkOut, toPay } from '../../saleSteps.ts';
import { button, home, login, press, signIn, signInPages } from '../../signIn.ts';

const { open, openLogin } = signInPages();

/** A notice arrives, and is tapped. */
async function openNotice(page: Page): Promise<void> {
  // The page's own hook stands in for the delivery of a notice, so no push service is needed.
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

it('a start from a push does so too where the login has been lost meanwhile', async () => {
  const page = await open('&as=guide');
  await home(page).waitFor();
  // Takes away the login held in cookies, while other stored data of the page stays.
  await page.context().clearCookies();
  // Resolving against the current address keeps host and path but replaces the whole query, so the
  // "as=guide" of the first start is gone and the login page appears.
  await page.goto(new URL('?language=zh_CN&push=order_paid', page.url()).href);
  await login(page).waitFor();
  await page.getByRole('checkbox').click();
  await signIn(page, 'guide');
  await goHomeFromOrder(page);
});

/** A terminal puts an air fryer into the cart of whoever has walked in. */
async function sellToWalkIn(page: Page): Promise<void> {
  await beginSale(page, '100202926');
  await press(page, '我知道了');
  await press(page, '公共顾客');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
}

it('a push in the middle of a sale takes neither its customer nor its goods', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await sellToWalkIn(page);
  await press(page, /^购物车/);
  await button(page, '去结算 1').waitFor();

  await openNotice(page);
  await press(page, '我知道了');
  // The order's own customer buys again.
  await press(page, '再来一单');
  // From here on a second customer is being served, while the walk-in's cart still waits further
  // back.
  await agree(page, '莫北');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
  // The way back from the checkout, page by page: the cart of the order's customer, the orders,
  // the messages, and at last the walk-in's cart. Awaiting each heading keeps two presses from
  // falling on the same page.
  for (const title of ['购物车', '待自提', '消息', '购物车']) {
    await press(page, '返回');
    await page.getByRole('heading', { name: new RegExp(`^${title}`) }).waitFor();
  }
  await page.getByRole('listitem').getByText('可视空气炸锅').waitFor();
  await press(page, '去结算 1');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
});

it('a push before a payment leads back to the orders, of which the new one is the first', async () => {
  // The payment look-up is slowed down, so that there is time to open the notice while it is under
  // way.
  const page = await openLogin('&client=PDA&slow=2000:app.order.pay.detail');
  await signIn(page, 'guide');
  await sellToWalkIn(page);
  await checkOut(page);
  await toPay(page, '349.00');
  // The wait is set up before the press that causes the request; set up afterwards, it could miss
  // it.
  const lookUp = page.waitForRequest(isCallOf('app.order.pay.detail'));
  await press(page, '提交订单');
  const request = await lookUp;
  await openNotice(page);
  await press(page, '我知道了');
  // The late answer has to be in before the way back starts, so that the checks below cover what
  // it does to the page.
  await request.response();
  // Two presses of return; the words merely say which page each one leaves.
  for (const _ of ['order', 'messages']) await press(page, '返回');
  await page.getByRole('tab', { name: '销售单', selected: true }).waitFor();
  await page.getByRole('listitem').first().getByText('待支付').waitFor();
});
