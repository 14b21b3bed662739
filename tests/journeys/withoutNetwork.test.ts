/*
 * Covers what happens when scripts or calls can't be loaded: the line is cut, a script is missing,
 * or the page itself doesn't come. The first two tests load the order list completely and then
 * press the payment, whose own parts are still to be fetched. The last one blocks the script of a
 * whole page. Each test ends by showing that the same action works once the hindrance is gone.
 */
import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { allScriptsAreThere } from '../allScriptsAreThere.ts';
import { findUnpaid, orderCard } from '../orderSteps.ts';
import { button, chooseTab, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

/**
 * Asks for an enabled button, so a second press waits until the failed first one has released it.
 */
const pay = (order: Locator) => order.getByRole('button', { name: '去支付', disabled: false }).click();

it('what is first needed without a network works as soon as it is back', async () => {
  const page = await open('&as=guide');
  const order = orderCard(page, await findUnpaid(page));
  await allScriptsAreThere(page);
  await page.context().setOffline(true);
  await pay(order);
  await page.getByText('请求出错，请稍后重试').first().waitFor();
  await page.context().setOffline(false);
  await pay(order);
  await button(page, '银联支付').waitFor();
});

it('a reload is offered for what is pressed and came too late, once it helps', async () => {
  const page = await open('&as=guide');
  // All but the payment's own is there, so nothing else can fail.
  const missing = '**/assets/payEffects-*';
  await page.route(missing, (route) => route.fulfill({ status: 404 }));
  const id = await findUnpaid(page);
  await allScriptsAreThere(page);
  await page.context().setOffline(true);
  await pay(orderCard(page, id));
  await page.getByText('网络连接失败，请检查网络后重试').first().waitFor();
  // While the network is away a reload would only lose the page, so there is a message but no
  // dialog.
  expect(await page.getByRole('dialog').count()).toBe(0);
  await page.context().setOffline(false);
  await pay(orderCard(page, id));
  await button(page, '重新加载').waitFor();
  // Lifted before the reload, which would otherwise meet the same 404 again.
  await page.unroute(missing);
  await press(page, '重新加载');
  // The reload starts at the home, so the way to the orders is taken again; `id` leads back to the
  // same order.
  await button(page, '订单管理').first().click();
  await chooseTab(page, '销售单');
  await pay(orderCard(page, id));
  await button(page, '银联支付').waitFor();
});

it('a page whose script does not come can be loaded again until the line is back', async () => {
  const page = await open('&as=guide');
  // The device itself goes on saying that it is online.
  await page.route('**/assets/OrderListView-*', (route) => route.abort());
  await button(page, '订单管理').first().waitFor();
  // Now the document fails as well, so the first attempt to load again can't succeed.
  await page.route(page.url(), (route) => route.abort());
  await button(page, '订单管理').first().click();
  await press(page, '重新加载');
  // First gone, then there again: without this step the wait below could be met by the old button.
  await button(page, '重新加载').waitFor({ state: 'detached' });
  await button(page, '重新加载').waitFor();
  await page.unrouteAll();
  await press(page, '重新加载');
  await page.getByRole('tab', { name: '销售单' }).waitFor();
});
