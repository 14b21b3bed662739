/*
 * Sells single pieces, samples and clearance goods, which go straight from their list to the
 * checkout without a cart. `choose` finds a piece by its code, `settle` gets the customer's
 * agreement and awaits the checkout, and `orderAt` submits and looks for the price among the
 * quotations. What lies between `settle` and `orderAt` is each journey's own matter: nothing, a
 * receipt's address, or another delivery day.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** Takes a single piece from its list, for somebody who has to agree first. */
async function choose(page: Page, code: string): Promise<void> {
  // The code must end the text and follow a full-width colon, so a longer code that merely
  // contains this one doesn't match.
  await page.getByText(new RegExp(`：${code}$`)).click();
  await press(page, '立即开单');
}

async function chooseProjector(page: Page, code: string): Promise<void> {
  await button(page, '样机销售').first().click();
  await page.getByRole('searchbox').fill('投影仪');
  await page.keyboard.press('Enter');
  await choose(page, code);
}

async function settle(page: Page, customer: string): Promise<void> {
  await agree(page, customer);
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
}

/** Shows the customer the code of their order, then looks for it among the quotations. */
async function orderAt(page: Page, price: string): Promise<void> {
  // The double click submits twice in quick succession. Only one quotation at this price may come
  // of it, which the count of exactly 1 below checks.
  await button(page, '提交订单').dblclick();
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  await press(page, '返回');
  await button(page, '订单管理').first().click();
  await page.getByRole('tab', { name: '报价单', selected: true }).waitFor();
  await expect.poll(() => page.getByText(price).count()).toBe(1);
}

it('a sample is sold once', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await chooseProjector(page, 'SA100111212');
  await press(page, '我知道了');
  await settle(page, '苏晚');
  await orderAt(page, '¥2444.00');
});

it('a sample in Hong Kong is sold with its receipt', async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await press(page, '更多工具');
  await chooseProjector(page, 'SA140111181');
  await settle(page, '何嘉欣');

  await press(page, '销售单据');
  const email = page.getByRole('textbox', { name: '邮箱' });
  await expect.poll(() => email.inputValue()).toBe('h***@mail.example');
  await email.fill('karen@mail.hk');
  await press(page, '保存');
  await page.getByText('已保存').waitFor();
  await press(page, '销售单据');
  await expect.poll(() => email.inputValue()).toBe('k***@mail.hk');
  // The masked text is saved back untouched this time, to leave the form before ordering.
  await press(page, '保存');
  await orderAt(page, 'HK$4922.00');
});

it('clearance goods come on another day than the next', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '更多').first().click();
  await press(page, '出清');
  await choose(page, 'CQ1001115901');
  await press(page, '我知道了');
  await settle(page, '苏晚');
  await press(page, /^配送 /);
  await button(page, /^配送时间/)
    .last()
    .click();
  const last = (name: string) => page.getByRole('radiogroup', { name }).getByRole('radio').last();
  // Only the date at the start of the label is kept, such as 5月12日, because the checkout is later
  // searched for 大件 followed by that date. It is read before the choice is confirmed and the
  // options are gone.
  const day = /^\d+月\d+日/.exec(await last('配送时间').innerText())?.[0] ?? '';
  await last('配送时间').click();
  await last('时段').click();
  await press(page, '确认');
  await press(page, '确定');
  await page.getByText(`大件 ${day}`).waitFor();
  await orderAt(page, '¥5239.00');
});
