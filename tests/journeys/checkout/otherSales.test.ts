/*
 * Sells through three channels beside the ordinary one, to a company, with the education discount
 * and in a franchise store, and checks which offers each checkout makes. The journeys share one
 * path: goods go into a cart, the cart is checked out with exactly one item, and the price is
 * awaited before offers are counted. The company's order is submitted for a later transfer, while
 * the other two are quoted and then submitted in the store. Each journey ends at the newest order
 * in the list.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openMenu } from '../../openMenu.ts';
import { openOrders } from '../../orderSteps.ts';
import { agree, sellTo, toPay } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** Sells what a list shows first. */
async function sellFirst(page: Page, customer: string): Promise<void> {
  // Playwright refuses to click when several elements match, so both the row and the button in it
  // are narrowed to the first.
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await press(page, '加入购物车');
  await agree(page, customer);
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
}

/** Takes a cart to the checkout that holds nothing but what was just put there. */
async function checkOutOne(page: Page): Promise<void> {
  await press(page, /^购物车/);
  await press(page, '去结算 1');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
}

/**
 * Counts the buttons whose name begins with `name`, which goes into the pattern unescaped.
 * `count()` answers at once without waiting, so callers await the price with `toPay` first; on a
 * page still loading, a 0 would prove nothing.
 */
const offers = (page: Page, name: string) => button(page, new RegExp(`^${name}`)).count();

/** The customer would rather pay in the store than fill in the order: its quotation is submitted there. */
async function submitInStore(page: Page): Promise<void> {
  // Submitting at the checkout only brings up the code for the customer. The second submission
  // happens from the order list, on the first entry that offers it.
  await press(page, '提交订单');
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  await press(page, '返回');
  await button(page, '订单管理').first().click();
  await button(page, '提交订单').first().click();
}

/**
 * A locator is looked up anew at each use, so this follows the list as it changes.
 */
const newest = (page: Page) => page.getByRole('listitem').first();

it('a company buys at its own price, and transfers the money later', async () => {
  const page = await open('&as=guide');
  await openMenu(page, '对公销售');
  await page.getByRole('searchbox').fill('100204655');
  await page.keyboard.press('Enter');
  await sellFirst(page, '山岚民宿');
  await checkOutOne(page);
  await toPay(page, '2495.00');
  expect(await offers(page, '优惠券')).toBe(0);
  await page.getByRole('switch', { name: '对公转账' }).click();
  await press(page, '确定');
  await press(page, '提交订单');
  await page.getByText('订单已提交，待对公转账').waitFor();

  await press(page, '返回首页');
  await openOrders(page);
  await newest(page).getByText('山岚民宿').waitFor();
  await newest(page).getByText('待支付').waitFor();
  // The row's texts were awaited just before, so this 0 means that the button is absent and not
  // merely late.
  expect(await newest(page).getByRole('button', { name: '去支付' }).count()).toBe(0);
});

it('the education discount has a cart of its own, and no coupons', async () => {
  const page = await open('&client=PAD&as=guide');
  await openMenu(page, '教育优惠');
  await sellFirst(page, '苏晚');
  await checkOutOne(page);
  await toPay(page, '4299.00');
  expect([await offers(page, '日常订金'), await offers(page, '优惠券')]).toEqual([1, 0]);
  await submitInStore(page);
  await page.getByRole('tab', { name: '销售单', selected: true }).waitFor();
  await newest(page).getByText('¥4299.00').waitFor();
});

it('a franchise store sells from a cart of its own, with all that its customers can use', async () => {
  const page = await open('&client=PDA&as=classicShopkeeper');
  await sellTo(page, '苏晚', '100202926');
  await checkOutOne(page);
  await toPay(page, '349.00');
  expect([await offers(page, '优惠券'), await offers(page, '门店立减')]).toEqual([1, 1]);
  await submitInStore(page);
  await press(page, '不使用');
  await page.getByRole('dialog', { name: '收银台' }).getByText('杉禾电器 迪荡店').waitFor();
  await press(page, '取消');
  await press(page, '返回');
  await openOrders(page);
  await newest(page).getByText('苏晚').waitFor();
  await newest(page).getByRole('button', { name: '去支付' }).waitFor();
});
