/*
 * Pays daily deposits in three ways: in cash on the embedded cashier, by a customer's payment code
 * in Hong Kong, and on a terminal from the cashier's list. The first two share takeDeposit, which
 * fills the form and submits it, and findPaid, which goes from the result to the list and reads
 * the deposit's number. Between these two calls the payment itself has to be made. The first test
 * then spends its deposit on a sale; the third starts from a deposit that is still unpaid.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { inPage, pressInPage } from '../../inPage.ts';
import { agree, answer, beginSale, checkOut, toPay } from '../../saleSteps.ts';
import { button, chooseTab, press, signIn, signInPages } from '../../signIn.ts';

const { open, openLogin } = signInPages();

/** Takes a deposit of 300 for a television, up to the form's last button. `fill` does what the form still lacks. */
async function takeDeposit(page: Page, customer: string, fill?: () => Promise<void>): Promise<void> {
  await button(page, '日常订金').first().click();
  await press(page, '新增订金');
  await agree(page, customer);
  await page.getByRole('searchbox').fill('100218482');
  await page.keyboard.press('Enter');
  await press(page, '增加数量');
  await press(page, '下一步');
  await page.getByRole('textbox', { name: '订金金额' }).fill('300');
  // Runs once the product and the amount are in and before submitting, so a caller can complete or
  // check the phone number on the open form.
  await fill?.();
  await press(page, '提交订金');
}

/** From the result of the payment to the list, whose first deposit it is. */
async function findPaid(page: Page): Promise<string> {
  await page.getByRole('heading', { name: '顾客支付成功' }).waitFor();
  await press(page, '返回订金列表');
  const row = page.getByRole('listitem').first();
  await row.getByText('未使用').waitFor();
  // Takes the first nine digits in a row of the newest row's text, or 'none' if there are none.
  // The wait for 未使用 makes sure that the row has loaded.
  return /\d{9}/.exec(await row.innerText())?.[0] ?? 'none';
}

it('a customer leaves money for a television, and spends it at the checkout', async () => {
  const page = await open('&as=guide');
  // Leaves the menu open, since takeDeposit begins by pressing 日常订金.
  await button(page, '更多').first().click();
  await takeDeposit(page, '陆沉', () => page.getByRole('textbox', { name: '手机号' }).fill('13900000102'));
  await pressInPage(page, '已收现金');
  await pressInPage(page, '完成');
  const depositNum = await findPaid(page);
  await press(page, '返回');
  await press(page, '返回');

  await beginSale(page, '100218482');
  await agree(page, '陆沉');
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await press(page, '返回');
  await checkOut(page);
  // Drops everything but digits and the point, so 应付¥6099.00 becomes 6099. Reading the amount here
  // spares the test a fixed price.
  const due = Number((await page.getByText(/^应付¥/).innerText()).replace(/[^\d.]/g, ''));
  await press(page, /^日常订金/);
  await page.getByRole('checkbox', { name: depositNum }).click();
  await press(page, '确认');
  // The deposit of 300 comes off in full: 6099 would leave 5799.00, with two decimals as the page
  // shows it.
  await toPay(page, (due - 300).toFixed(2));
  await press(page, '提交订单');
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
});

it("in Hong Kong the customer's data stays masked, and the cashier closes without a word", async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await press(page, '更多工具');
  await takeDeposit(page, '陳詠詩', async () => {
    const phone = page.getByRole('textbox', { name: '手机号' });
    // The phone number is filled in from the customer, masked to its first and last two digits; it
    // is readable only after the press on 显示手机号.
    await expect.poll(() => phone.inputValue()).toBe('61****03');
    await press(page, '显示手机号');
    await expect.poll(() => phone.inputValue()).toBe('61230103');
  });
  await inPage(page).getByText('请顾客扫码付款').waitFor();
  // The direction is reversed here: the store scans the customer's code, and the cashier then
  // waits until the customer confirms on the phone.
  await pressInPage(page, '扫顾客付款码');
  await press(page, '给相机看');
  await press(page, '顾客的付款码');
  await inPage(page).getByText('等待顾客在手机上确认').waitFor();
  await answer(page, '付款');
  await inPage(page).getByText('已收款').waitFor();
  await pressInPage(page, '完成');
  // Does the same checks as for cash: the page must reach the result and the unused deposit after
  // the cashier has closed.
  await findPaid(page);
});

it("a deposit is paid on a terminal, from the cashier's list", async () => {
  const page = await open('&client=PDA&as=manager');
  await button(page, '收银订单').first().click();
  await press(page, '商品订单');
  await page.getByRole('menuitem', { name: '日常订金单' }).click();
  // Matches rows that show an amount left over and, after it, the button to pay.
  const row = page
    .getByRole('listitem')
    .filter({ hasText: /剩余.*去支付/ })
    .first();
  const goods = /\d{9}/.exec(await row.innerText())?.[0] ?? 'none';
  await row.getByRole('button', { name: '去支付' }).click();
  // The cashier's answer gets lost.
  await press(page, '收款后不回复');
  // Found by number and not by state, so the same locator can show that the row has left this list
  // and turned up under 已支付.
  const paid = page.getByRole('listitem').filter({ hasText: goods });
  await expect.poll(() => paid.count()).toBe(0);
  await chooseTab(page, '已支付');
  await paid.first().getByText('已收款').waitFor();
});
