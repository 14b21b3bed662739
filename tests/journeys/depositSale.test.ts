/*
 * Takes a delivery deposit from a negotiated price to a paid order. The guide sets the price and
 * the delivery slot and submits, the manager approves on a second page, and the guide then has the
 * customer pay by scanning. The deposit is followed as the first row of whichever list is open, so
 * a price or a name is checked on that row before it is relied on.
 */
import { it } from 'vitest';
import { decide } from '../decide.ts';
import { agree, answer, scanPhone, toPay } from '../saleSteps.ts';
import { button, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

it('a deposit goes from the agreed price over the approver to the customer, and is found among the orders', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await button(page, '发货定金').first().click();
  await press(page, '新建发货定金');
  await agree(page, '温静');
  await page.getByRole('searchbox').fill('100200219');
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await press(page, '加入购物车');
  await press(page, '确定');
  await press(page, '购物车 1');
  await press(page, '议价');
  await page.getByRole('textbox').fill('5800');
  await press(page, '确定');
  // The total comes to 5600, which is 200 below the typed 5800. The later checks go by the total.
  await page.getByText(/^合计\s*¥5600/).waitFor();
  await press(page, /^去结算/);

  await toPay(page, '5600.00');
  await press(page, '配送 快递配送');
  await press(page, /^配送时间/);
  await page.getByRole('radio').nth(2).click();
  await page.getByText('12:00-18:00').click();
  await press(page, '确认');
  await press(page, '确定');
  const chosen = page.getByText(/^大件 .*12:00-18:00$/);
  await chosen.waitFor();
  // A second look at the delivery form, left without confirming, must keep the slot.
  await press(page, '配送 快递配送');
  await press(page, '返回');
  await chosen.waitFor();
  await press(page, '提交订单');
  await page.getByRole('heading', { name: '发货定金已提交' }).waitFor();
  await press(page, '查看订单');
  // Stands for the first row at the time of use, and not for one fixed deposit.
  const mine = page.getByRole('listitem').first();
  await mine.getByText('¥5600').waitFor();

  await decide(await open('&as=manager'), /^发货定金申请/, '同意', '价格可以');
  await press(page, '待提交');
  // Makes sure that the filtered list has arrived and has this customer on top; otherwise the next
  // press could open another deposit.
  await mine.getByText('温静').waitFor();
  await mine.getByRole('button').first().click();
  await press(page, '提交订单');
  await press(page, '不使用');
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByRole('tab', { name: '定金订单', selected: true }).waitFor();
  await mine.getByText('温静').waitFor();
  // Being offered for conversion to a sale shows that the payment has completed the deposit.
  await mine.getByRole('button', { name: '转销售' }).waitFor();
});
