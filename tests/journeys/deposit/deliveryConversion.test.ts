/*
 * Turns a completed delivery deposit into a sale while a colleague has the same one selected. Both
 * pages stop at the choice of the order; the guide goes through with it, adding a discount and a
 * company invoice, and the colleague confirms too late. The order of these steps matters: the
 * colleague's list has to be loaded before the guide converts the deposit.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/** Up to the choice of the order, the newest first. */
async function chooseFirst(page: Page): Promise<void> {
  // Stops with the dialog open and nothing confirmed, so that two pages can stand at the same
  // point.
  await button(page, '更多').first().click();
  await button(page, '发货定金').first().click();
  await chooseTab(page, '定金订单');
  await press(page, '已完成');
  await button(page, '转销售').first().click();
  await page.getByRole('dialog').getByRole('radio').first().waitFor();
}
const confirmChoice = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '转销售' }).click();

it('a deposit becomes a sale with a store discount and an invoice for a company, once', async () => {
  const colleague = await open('&as=manager');
  await chooseFirst(colleague);
  const page = await open('&as=guide');
  await chooseFirst(page);
  await confirmChoice(page);
  await page.getByText('已付定金：').waitFor();

  await press(page, /^门店立减/);
  await page.getByRole('textbox', { name: '门店立减' }).fill('100');
  await press(page, '确认');
  // With the discount of 100, the deposit already paid is higher than the order's amount. The page
  // says so, and the order can still be submitted.
  await page.getByText('已付定金高于订单金额').waitFor();
  await press(page, /^发票 /);
  await page.getByRole('radio', { name: '公司' }).click();
  await page.getByRole('textbox', { name: '公司名称' }).fill('晨光设计');
  await page.getByRole('textbox', { name: '纳税人识别号' }).fill('91330108MA2B1C3D4E');
  await page.getByRole('textbox', { name: '手机号' }).fill('13800000000');
  await press(page, '确认');
  await button(page, '发票 普通发票 公司').waitFor();
  await press(page, '提交订单');
  await page.getByText('已提交转销售').waitFor();
  await press(page, '查看订单');
  await press(page, '我知道了');
  await page.getByRole('listitem').first().click();
  await press(page, '我知道了');
  // The invoice is opened from the new order, to see that the company's name went along with the
  // sale.
  await press(page, /^发票 /);
  await page.getByText('晨光设计').waitFor();

  // This dialog still offers the deposit that has been converted meanwhile. It must be turned
  // down, and the list behind it must then show the new state.
  await confirmChoice(colleague);
  await colleague.getByText('定金单已转销售，请刷新列表').waitFor();
  await colleague.getByRole('listitem').first().getByText('已转销售').waitFor();
});
