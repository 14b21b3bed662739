/*
 * Plays three sales of one product with different reductions, and checks that the sums agree in
 * the cart, at checkout, when the customer pays and on the finished order. Each entry of the table
 * holds the expected sums, the reductions to choose and the way to pay. A single loop plays the
 * entries in turn, so a later sale meets whatever the earlier ones have left with the same
 * customer.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { orderCard, orderIdIn } from '../orderSteps.ts';
import { answer, scanPhone, sellTo, toPay } from '../saleSteps.ts';
import { chooseTab, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

const SKU = '100200272';
const CUSTOMER = '陆沉';

async function payAtBank(page: Page): Promise<void> {
  await press(page, '建行聚合支付');
  await press(page, '确定');
}

/**
 * Returns a step that still lacks its page, so the table can name a choice before a page is open.
 */
const tick = (name: string) => (page: Page) => page.getByRole('checkbox', { name }).click();

/**
 * In the third sale the 300 lowers 6960.00 to 6660.00 at checkout. The 100 for the way of paying
 * comes off later, which leaves 6560.00.
 */
async function grantAnniversary(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '专享优惠' }).click();
  await page.getByRole('checkbox', { name: '门店周年庆' }).click();
  await page.getByRole('textbox', { name: '专享优惠' }).first().fill('300');
}

/** Sales of the same television. The first time, the customer has other things in their cart. */
const sales = [
  {
    inCart: '7470.00',
    off: {
      优惠券: tick('全场满 1000 减 80'),
      套购优惠: tick('满 5000 元减 200 元'),
      门店专享优惠: tick('云栖银行'),
      日常订金: tick('510010003'),
    },
    atCheckout: '6160.00',
    paid: '6160.00',
    pay: scanPhone,
  },
  {
    inCart: '6960.00',
    off: {
      // 6960.00 less 100 is the 6860.00 at checkout. The 1074 below is missing from that sum and
      // brings the payment to 5786.00.
      门店立减: (page: Page) => page.getByRole('textbox', { name: '门店立减' }).fill('100'),
      // Granted when the customer pays, like what their bank takes off.
      换新补贴: tick('满 500 元减 1074 元'),
    },
    atCheckout: '6860.00',
    paid: '5786.00',
    pay: scanPhone,
  },
  {
    inCart: '6960.00',
    off: { 门店专享优惠: grantAnniversary, 三方支付: tick('满 3000 元减 100 元') },
    atCheckout: '6660.00',
    paid: '6560.00',
    pay: payAtBank,
  },
];

it('a sale comes to the same sum wherever it is shown, whatever is taken off', async () => {
  for (const { inCart, off, atCheckout, paid, pay } of sales) {
    const page = await open('&as=guide');
    await sellTo(page, CUSTOMER, SKU);
    await press(page, '返回');
    await page.getByRole('listitem').filter({ hasText: SKU }).getByText('7160.00').waitFor();
    await press(page, /^购物车/);
    await page.getByText(`合计¥${inCart}`).waitFor();
    await press(page, /^去结算/);
    await toPay(page, inCart);
    // Each key is the start of the name of the button that opens its choice, so further text may
    // follow it. The choices are made in the order in which they are written.
    for (const [name, choose] of Object.entries(off)) {
      await press(page, new RegExp(`^${name}`));
      await choose(page);
      await press(page, '确认');
    }
    await toPay(page, atCheckout);
    await press(page, '提交订单');
    await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();

    await press(page, '返回');
    await press(page, '订单管理');
    const quotation = page.getByRole('listitem').filter({ hasText: CUSTOMER }).first();
    await quotation.getByRole('button', { name: '提交订单' }).click();
    await press(page, '不使用');
    await page.getByText(`顾客实付¥${paid}`).waitFor();
    // Read before paying, because the number is what finds this order among the sales orders
    // afterwards.
    const orderId = await orderIdIn(page.getByText(/^订单编号/).last());
    await pay(page);
    await answer(page, '付款');

    await chooseTab(page, '销售单');
    await press(page, '我知道了');
    const order = orderCard(page, orderId);
    await order.getByText(`¥${paid}`).waitFor();
    await order.getByRole('button').first().click();
    await page.getByText(`顾客实付¥${paid}`).last().waitFor();
  }
});
