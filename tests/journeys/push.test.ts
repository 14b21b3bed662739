/*
 * Checks that a push about an order leads to that order and then home by way of the messages. One
 * test taps the push while the sign-in is showing, the other starts the app from it; both end in
 * goHomeFromOrder, which holds the expected way back.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { home, press, signIn, signInPages } from '../signIn.ts';

const { openLogin } = signInPages();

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
  // The push is raised by a function that the page itself offers, and it is tapped before anyone
  // has signed in, so its target has to outlast the sign-in.
  await page.evaluate(() => (globalThis as unknown as { selvoPush(name: string): void }).selvoPush('order_paid'));
  await press(page, '查看');
  await signIn(page, 'guide');
  await goHomeFromOrder(page);
});

it('a start from a push does the same', async () => {
  const page = await openLogin('&push=order_paid');
  await signIn(page, 'guide');
  await goHomeFromOrder(page);
});
