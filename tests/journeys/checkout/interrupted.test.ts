/*
 * Plays checkouts that are interrupted by a second sale stacked on top of them, and checks that
 * each order still carries its own customer and choices. A pushed notice leads `sellAbove` to a
 * fresh checkout for another customer. `goBack` then uncovers the pages beneath one by one until
 * the first checkout is on top again, so it has to follow `sellAbove` directly. `submit` catches
 * the outgoing request, so the order is judged by what is sent as well as by what is shown. The
 * last journey works on the codes to be scanned instead, with an order already made before the
 * interruption.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { isCallOf } from '../../isCallOf.ts';
import { agree, checkOutCartOf, toPay } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** A notice is tapped, and the customer of its order buys again. */
async function sellAbove(page: Page): Promise<void> {
  // `evaluate` runs its function inside the browser page, where `selvoPush` is a global that
  // TypeScript's `globalThis` doesn't declare, hence the cast.
  await page.evaluate(() => (globalThis as unknown as { selvoPush(name: string): void }).selvoPush('order_paid'));
  await press(page, '查看');
  await press(page, '我知道了');
  await press(page, '再来一单');
  await agree(page, '莫北');
  await toPay(page, '511.00');
  // These four buttons show a checkout in which nothing was chosen: the address, subsidy and
  // remark picked in the sale below must not have leaked into this one.
  for (const untouched of ['配送至 请选择收货地址', '三方支付 请选择', '发票 普通发票 个人', '发票备注 请输入备注'])
    await button(page, untouched).waitFor();
}

async function goBack(page: Page): Promise<void> {
  // The titles stand in the order in which the pages come to light, ending at the first checkout.
  // Waiting for each heading keeps the next tap from landing on a page that is still closing.
  for (const title of [/^购物车/, /^待自提/, /^消息/, /^订单结算/]) {
    await press(page, '返回');
    await page.getByRole('heading', { name: title }).waitFor();
  }
}

/** Makes the order, and answers what it carries. */
async function submit(page: Page): Promise<unknown> {
  // The wait begins before the button is pressed and is awaited only later; a request sent before
  // anybody listened would be missed.
  const sent = page.waitForRequest(isCallOf('app.cart.settle.submitOrder'));
  await press(page, '提交订单');
  await press(page, '顾客已同意，提交订单');
  // The post data is form-encoded, with the order as JSON in its `body` field. Without post data
  // or that field the answer is an empty object, on which the caller's comparison fails.
  const order = JSON.parse(new URLSearchParams((await sent).postData() ?? '').get('body') ?? '{}');
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  return order;
}

it('another customer buys above a checkout, whose order then goes to the chosen address with the chosen subsidy', async () => {
  const page = await open('&as=guide');
  await checkOutCartOf(page, '苏晚');
  // The cart is for the store's region.
  await press(page, '取消');
  await press(page, /^配送至/);
  await page.getByRole('radio', { name: /西湖区/ }).click();
  await button(page, /^配送至.*西湖区/).waitFor();
  await press(page, /^三方支付/);
  const subsidy = { name: /^支付时预计优惠 1500元/ };
  await page.getByRole('checkbox', subsidy).click();
  await page.getByRole('checkbox', { ...subsidy, checked: true }).waitFor();
  await press(page, '确认');
  // The subsidy demands the codes of its goods.
  const remark = (await button(page, /^发票备注 [\d,]+$/).getAttribute('aria-label'))?.split(' ')[1];

  await sellAbove(page);
  await goBack(page);
  await button(page, '三方支付 支付时预计优惠 1500元').waitFor();
  expect(await submit(page)).toMatchObject({ userPin: 'su_wan', addressId: '70002', remarks: remark });
});

it('the same on a terminal: discount, invoice and remark are those that were entered', async () => {
  const page = await open('&as=guide&client=PDA');
  await checkOutCartOf(page, '简宁');
  await press(page, '取消');
  await press(page, /^门店立减/);
  await page.getByRole('textbox', { name: '门店立减' }).fill('100');
  await press(page, '确认');
  // This amount, reached after the discount of 100 was entered, has to stand there unchanged once
  // the other sale is left.
  await toPay(page, '23153.00');
  await press(page, /^发票 /);
  await page.getByRole('radio', { name: '公司' }).click();
  await page.getByRole('textbox', { name: '公司名称' }).fill('晨光设计');
  await page.getByRole('textbox', { name: '纳税人识别号' }).fill('91330108MA2B1C3D4E');
  await press(page, '确认');
  await press(page, /^发票备注/);
  await page.getByRole('textbox').fill('三楼');
  await press(page, '确认');
  await button(page, '发票备注 三楼').waitFor();

  await sellAbove(page);
  await goBack(page);
  await toPay(page, '23153.00');
  expect(await submit(page)).toMatchObject({
    userPin: 'jian_ning',
    remarks: '三楼',
    invoiceDTO: { invoiceTitle: 1, invoiceCompanyName: '晨光设计' },
  });
});

it('each customer scans the code of their own order, whoever buys above', async () => {
  const page = await open('&as=guide');
  await button(page, '样机销售').first().click();
  await page.getByRole('searchbox').fill('投影仪');
  await page.keyboard.press('Enter');
  await page.getByText(/：SA100111212$/).click();
  await press(page, '立即开单');
  await press(page, '我知道了');
  await agree(page, '苏晚');
  await press(page, '提交订单');
  await page.getByRole('heading', { name: '顾客填写订单' }).waitFor();

  await sellAbove(page);
  await press(page, '提交订单');
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  await press(page, '返回');
  // The page above has a code of its own, and begins with the same words.
  await page.getByText('请顾客扫码确认订单，可用 Vexa 豆和 E 卡抵扣', { exact: true }).waitFor();
  await press(page, '扫描');
  // 2444.00 belongs to the first customer's order; the sale above came to 511.00.
  await page.getByRole('dialog', { name: '顾客的手机' }).getByText('¥2444.00').waitFor();
});
