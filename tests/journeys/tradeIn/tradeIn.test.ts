/*
 * Takes two collection orders for old appliances from form to list: one entered from scratch, one
 * from elsewhere that lacks its details. Both are first submitted incomplete to see the messages,
 * then completed. The customer is authorised through the same helper, at a different point in each
 * form.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, chooseTab, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

async function openTradeIn(page: Page): Promise<void> {
  await signIn(page, 'guide');
  await button(page, '更多').first().click();
  await press(page, '以旧换新');
}

/**
 * Works only while no customer is set, because it looks for the row by the text that asks for one.
 */
async function authorize(page: Page, customer: string): Promise<void> {
  await press(page, /^顾客 请先让顾客授权/);
  await press(page, '我知道了');
  await agree(page, customer);
}

it('an old washing machine is collected in another city, once, though the answer gets lost', async () => {
  const page = await openLogin('&fail=broken:app.tradeIn.order.submit');
  await openTradeIn(page);
  await press(page, '洗衣机');
  await press(page, /^浙江省 杭州市/);
  await press(page, '杭州市');
  // Goes from city to district to street. Each choice opens the next level, so the order matters.
  for (const area of ['绍兴市', '越城区', '迪荡街道']) await page.getByRole('radio', { name: area }).click();
  await page.getByRole('radio', { name: '洗衣机' }).click();
  await press(page, /^滚筒 8 公斤以上.*162$/);
  await authorize(page, '苏晚');
  await page.getByText('晚晚 139****0101').waitFor();
  const fill = (name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text);
  await fill('联系人', '苏晚');
  // One digit short, to bring up the message about 11 digits.
  await fill('手机号', '1390000010');
  await fill('详细地址', '迪荡湖路 8 号');
  await press(page, '提交');
  // Waits for the second place that shows the message, so one appearance is not enough.
  await page.getByText('手机号应为 11 位数字，请修改').nth(1).waitFor();
  await fill('手机号', '13900000101');
  await press(page, /^上门时间/);
  await press(page, '确定');
  await press(page, '提交');
  await page.getByText('回收订单已提交').waitFor();

  // Back from here leads past the form.
  await press(page, '返回');
  await press(page, '回收订单');
  const orders = page.getByRole('listitem').filter({ hasText: '¥162' });
  await orders.first().click();
  await page.getByText('迪荡湖路 8 号').waitFor();
  await press(page, '返回');
  // The count below does not wait, so the list has to be there first.
  await orders.first().waitFor();
  // However often the submission had to be sent, only one order may come of it.
  expect(await orders.count()).toBe(1);
});

it('an order from elsewhere gets its customer and a subsidy', async () => {
  const page = await openLogin();
  await openTradeIn(page);
  await press(page, '回收订单');
  await chooseTab(page, 'VIZ 订单');
  // A locator searches anew at each use, so the same one serves again after the order has changed.
  const order = page.getByRole('listitem').filter({ hasText: '滚筒洗衣机' });
  await order.getByText('补全信息').click();
  await press(page, '提交');
  await page.getByText('请先让顾客授权').nth(1).waitFor();
  await authorize(page, '陆沉');
  await press(page, /^换新活动/);
  await page.getByRole('radio', { name: /^老顾客换新补贴/ }).click();
  await press(page, '确定');
  await page.getByText('老顾客换新补贴').waitFor();
  await press(page, '提交');
  await press(page, '我知道了');
  await press(page, '回收订单');
  await chooseTab(page, 'VIZ 订单');
  await order.waitFor();
  // The order is still listed but no longer asks for its details.
  expect(await order.getByText('补全信息').count()).toBe(0);
});
