/*
 * Follows a delivery deposit through its states: submitted at a negotiated price, approved by the
 * manager, paid by the customer and completed. The guide's page stays open while a second page
 * decides on the application. A single locator, made of the product and the price, finds the
 * deposit in whichever list is on show, and the order number confirms at the end that it is the
 * same one.
 */
import { expect, it } from 'vitest';
import { decide } from '../../decide.ts';
import { orderIdIn } from '../../orderSteps.ts';
import { agree, answer, scanPhone, toPay } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

const SKU = '100200042';

it('a customer fixes a price for later: negotiated, agreed to by the leader, paid, and found again', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await press(page, '发货定金');
  await press(page, '新建发货定金');
  await agree(page, '简宁');
  await page.getByRole('searchbox').fill(SKU);
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await press(page, '加入购物车');
  await press(page, '确定');
  await press(page, '购物车 1');
  await press(page, '议价');
  await page.getByRole('textbox', { name: '商品议价' }).fill('1600');
  await press(page, '确定');
  await press(page, '去结算 1');
  await toPay(page, '1600.00');
  await press(page, '提交订单');
  await page.getByText('发货定金已提交').waitFor();
  await press(page, '查看订单');
  // Leaves out the state on purpose. Locators are looked up anew at each use, so this one still
  // fits after the deposit moves from 待审批 to 已完成.
  const deposit = page.getByRole('listitem').filter({ hasText: SKU }).filter({ hasText: '1600.00' });
  await deposit.getByText('待审批').waitFor();

  const leader = await open('&as=manager');
  // The last argument checks that the leader gets to see the negotiated 1600.00.
  await decide(leader, /^发货定金申请/, '同意', '老顾客，可以', () => leader.getByText('¥1600.00').first().waitFor());
  await press(page, '待提交');
  await deposit.getByRole('button').first().click();
  await press(page, '提交订单');
  await press(page, '不使用');
  await scanPhone(page);
  // Read before the customer pays, because paying leads away to the list of orders.
  const orderId = await orderIdIn(page.getByText(/^订单编号/).last());
  await answer(page, '付款');
  await page.getByRole('tab', { name: '定金订单', selected: true }).waitFor();

  await page.getByRole('searchbox').fill(orderId);
  await page.keyboard.press('Enter');
  // Results take a moment to replace the full list. Once a single row is left, it belongs to this
  // order number.
  await expect.poll(() => page.getByRole('listitem').count()).toBe(1);
  await deposit.getByText('已完成').waitFor();
  await deposit.getByRole('button').first().click();
  await page.getByText(orderId).waitFor();
});
