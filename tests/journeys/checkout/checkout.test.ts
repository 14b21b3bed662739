/*
 * Takes carts of different customers through the checkout: with delivery and a coupon, with goods
 * of two sellers, with pickup, and with goods that sell out meanwhile. The amount to pay is
 * awaited after the steps that change it, which also shows that the page has finished calculating.
 * Orders are counted from before the submission, so that a double click or a failed attempt can't
 * add one unnoticed.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { beginSale, checkOut, checkOutCartOf, countOrders, sellTo, toPay } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** Completes the order on the customer's phone, and sees to it that there is one. */
async function orderOnce(page: Page): Promise<void> {
  // Counting starts before the click. The count itself is asked for only after the payment code
  // shows that the order went through.
  const orders = countOrders(page);
  await button(page, '提交订单').dblclick();
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  expect(await orders()).toBe(1);
}

async function remark(page: Page, text: string): Promise<void> {
  await press(page, /^发票备注/);
  await page.getByRole('textbox').fill(text);
  await press(page, '确认');
  await button(page, `发票备注 ${text}`).waitFor();
}

/** Chooses the last day on offer and its last hours. Answers what the page says of the day: "12月31日". */
async function chooseLastDay(page: Page): Promise<string> {
  await press(page, /^配送时间/);
  const last = (name: string) => page.getByRole('radiogroup', { name }).getByRole('radio').last();
  // The option's text starts with the date, and what follows is cut off. A text without a date
  // gives an empty string.
  const day = /^\d+月\d+日/.exec(await last('配送时间').innerText())?.[0] ?? '';
  await last('配送时间').click();
  await last('时段').click();
  await press(page, '确认');
  // The form has to show the chosen day before the form itself is confirmed.
  await button(page, new RegExp(`^配送时间 ${day}`)).waitFor();
  await press(page, '确定');
  return day;
}

it('goods are delivered on the chosen day, with a coupon and an invoice for a company', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await checkOutCartOf(page, '陆沉');
  await toPay(page, '510.00');

  await press(page, /^优惠券/);
  await page.getByRole('checkbox', { name: '厨房电器满 300 减 30' }).click();
  await page.getByText('共优惠¥30').waitFor();
  await press(page, '确认');
  // The coupon takes 30 off 510.00. The invoice further down must leave this amount as it is.
  await toPay(page, '480.00');

  await press(page, /^配送 /);
  const day = await chooseLastDay(page);
  await page.getByText(`中小件 ${day}`).waitFor();

  await press(page, /^发票 /);
  await page.getByRole('radio', { name: '公司' }).click();
  await page.getByRole('textbox', { name: '公司名称' }).fill('晨光设计');
  await page.getByRole('textbox', { name: '纳税人识别号' }).fill('91330108MA2B1C3D4E');
  await press(page, '确认');
  await button(page, '发票 普通发票 公司').waitFor();
  await toPay(page, '480.00');
  await orderOnce(page);
});

it("a store's and a merchant's goods come on days of their own, in one order", async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa Selvo Pad' }).click();
  await checkOutCartOf(page, '岑阳');
  // The warranty isn't served where the customer lives.
  await press(page, '移除并继续结算');
  await toPay(page, '10711.00');

  const days = page.getByText(/^中小件 \d/);
  const soonest = await days.first().innerText();
  // Each part of the order has its own delivery row, and the last one is changed here.
  await button(page, /^配送 /)
    .last()
    .click();
  const day = await chooseLastDay(page);
  // The first part must keep its soonest day while the second takes the new one. Comparing the
  // whole list also shows that there are just two.
  await expect.poll(() => days.allInnerTexts()).toEqual([soonest, expect.stringContaining(day)]);

  const orders = countOrders(page);
  await button(page, '提交订单').dblclick();
  // This order is complete when the checkout has closed, so that is awaited before counting.
  await page.getByRole('heading', { name: '订单结算' }).waitFor({ state: 'detached' });
  expect(await orders()).toBe(1);
});

it('goods that are picked up need no address, and the next sale is for someone else', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await sellTo(page, '莫北', '100202926');
  await checkOut(page);
  await button(page, '配送 到店自提').waitFor();
  // Pickup goes on without an address: the field still asks for one, and the order is submitted
  // all the same.
  await button(page, '配送至 请选择收货地址').waitFor();
  await toPay(page, '349.00');
  await remark(page, '周末来取');
  await orderOnce(page);

  await press(page, '返回');
  await beginSale(page, '100202926');
  // Someone has to agree first, again.
  await button(page, '扫描').or(button(page, '我知道了')).first().waitFor();
});

it('goods that run out on the way are named, and the rest is ordered with all that was entered', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await checkOutCartOf(page, '简宁');
  // The cart is for the store's region.
  await press(page, '取消');
  await toPay(page, '23253.00');
  await remark(page, '三楼，没有电梯');
  const orders = countOrders(page);
  // The customer's consent is asked for after the first press, so both presses make one attempt.
  const submit = async () => {
    await press(page, '提交订单');
    await press(page, '顾客已同意，提交订单');
  };

  // Sent outside the page while the checkout is open, so the page learns of it only when it
  // submits.
  await page.request.post(new URL('/host/buyLast', page.url()).href, { data: { skuId: '100208567' } });
  await submit();
  await page.getByText('吸油烟机 自清洁 曜石黑 已售完').waitFor();
  await press(page, '确定');
  // This press brings the new amounts instead of an order. The sold-out product takes 3018.00 with
  // it, from 23253.00 to 20235.00, and the remark has to survive.
  await press(page, '提交订单');
  await page.getByText('结算信息已更新，请核对后再提交').waitFor();
  await toPay(page, '20235.00');
  await button(page, '发票备注 三楼，没有电梯').waitFor();
  // Two attempts have been made by now, and neither may have become an order. The next one makes
  // it exactly one.
  expect(await orders()).toBe(0);

  await submit();
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  expect(await orders()).toBe(1);
});
