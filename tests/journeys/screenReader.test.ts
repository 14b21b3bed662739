/*
 * Leads one page through the main screens in a single journey, and on each screen waits until
 * stumblesOf finds nothing more to report. The order of the record is the route, so an entry that
 * is moved, added or removed changes where the next one starts. Most entries end by waiting for
 * something that belongs to their screen, so that the check does not look at the one before.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openOrders } from '../orderSteps.ts';
import { agree } from '../saleSteps.ts';
import { button, press, signIn, signInPages } from '../signIn.ts';
import { stumblesOf } from '../stumbles.ts';

const { openLogin } = signInPages();

const card = (page: Page) => page.getByRole('listitem').first().getByRole('button').first();
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name }).first().waitFor();

/** Each begins where the one before has ended. */
const screens: Readonly<Record<string, (page: Page) => Promise<unknown>>> = {
  login: (page) => heading(page, '登录 Selvo'),
  async home(page) {
    await signIn(page, 'guide');
    await page.getByText('动态资讯').waitFor();
    await button(page, '更多').first().waitFor();
  },
  async tools(page) {
    await button(page, '更多').first().click();
    // Editing is opened and cancelled again, so the check sees the tools after a return from that
    // mode.
    await press(page, '编辑');
    await press(page, '取消');
    await heading(page, '工作台');
  },
  async messages(page) {
    await press(page, '返回');
    await press(page, '消息');
    await card(page).waitFor();
  },
  async orders(page) {
    await press(page, '返回');
    await openOrders(page);
    await card(page).waitFor();
  },
  async 'filter of the orders'(page) {
    await press(page, '筛选');
    await page.getByRole('dialog', { name: '筛选' }).waitFor();
  },
  async 'an order'(page) {
    await press(page, '确定');
    // The dialog has to be gone before the first card of the list behind it is pressed.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await card(page).click();
    await press(page, '我知道了');
    await page.getByText('订单编号').waitFor();
  },
  async goods(page) {
    // Two steps back: from the order to the list, and from there to the page with the sales
    // button.
    await press(page, '返回');
    await press(page, '返回');
    await button(page, '商品销售').first().click();
    await page.getByRole('searchbox').fill('100202926');
    await page.keyboard.press('Enter');
    await card(page).waitFor();
  },
  async 'a product'(page) {
    await card(page).click();
    await heading(page, '商品编码：100202926');
  },
  async 'consent of the customer'(page) {
    // The product is added while no customer has been chosen, which brings up the request for
    // consent.
    await press(page, '加入购物车');
    await press(page, '我知道了');
  },
  async 'choice of a product'(page) {
    // With the consent given, the choice that was held up goes on and offers its button. The next
    // entry presses it.
    await agree(page, '陆沉');
    await button(page, '确定').waitFor();
  },
  async cart(page) {
    await press(page, '确定');
    await press(page, /^购物车/);
    await button(page, /^去结算/).waitFor();
  },
  async checkout(page) {
    await press(page, /^去结算/);
    await heading(page, '订单结算');
  },
  async 'papers of an order'(page) {
    await press(page, /^发票 /);
    await page.getByRole('dialog', { name: '发票' }).waitFor();
  },
};

it('screen readers and keys find their way through the main screens', async () => {
  const page = await openLogin();
  // Names that are not whole numbers keep the order in which they were written. The name is also
  // the message of a failed check, as all screens share one test.
  for (const [name, open] of Object.entries(screens)) {
    await open(page);
    // What still loads has no names yet.
    await expect.poll(() => stumblesOf(page), { message: name }).toEqual([]);
  }
});
