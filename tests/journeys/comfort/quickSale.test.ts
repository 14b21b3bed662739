/*
 * Covers the quick sale for a home, whose outcome depends on what is in it. An appliance with a
 * service is quoted, left half filled in, resumed and turned into a contract for the customer to
 * confirm. Goods alone become an order that is paid on the spot.
 */
import { expect, it } from 'vitest';
import { beginQuickSale, choose } from '../../quickSteps.ts';
import { answer, scanPhone, toPay } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a home gets an appliance and its fitting: quoted, left, taken up again, and made a contract', async () => {
  const page = await open('&as=guide');
  await beginQuickSale(page, '苏晚');
  await press(page, '选择商品');
  await page.getByRole('searchbox').fill('100202571');
  await press(page, '搜索');
  // Before, all goods stood there.
  await expect.poll(() => page.getByRole('dialog').getByRole('checkbox').count()).toBe(1);
  await choose(page, /大 1 匹/);
  await press(page, '加入购物车 1');
  await press(page, '空调 服务商品');
  await choose(page, '空调移机');
  await press(page, '加入购物车 1');
  await press(page, '去结算 2');
  await toPay(page, '2584.00');
  await press(page, '提交订单');

  await page.getByRole('heading', { name: '报价单 1' }).waitFor();
  await page.getByRole('textbox', { name: '总面积' }).fill('96.5');
  // The area was typed but not submitted; leaving and resuming must bring it back along with the
  // price.
  await press(page, '返回');
  await press(page, '继续为晚晚开单');
  await page.getByText('2584.00').waitFor();
  expect(await page.getByRole('textbox', { name: '总面积' }).inputValue()).toBe('96.5');
  // Submitted without a starting date on purpose, to see it demanded.
  await press(page, '提交');
  await page.getByText('请选择计划开工日期').waitFor();
  await press(page, /^开工日期/);
  await press(page, '确定');
  // The digit after the label shows that a date has been taken over.
  await button(page, /^开工日期 \d/).waitFor();
  await press(page, '提交');
  await page.getByText('请顾客用小程序扫码确认合同').waitFor();
  await button(page, '保存图片').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click();
  // Another customer's draft is awaited first, as a sign that the list has loaded. On an empty
  // page the next wait, for the finished draft to be gone, would succeed at once.
  await button(page, '继续为简宁开单').waitFor();
  await button(page, '继续为晚晚开单').waitFor({ state: 'detached' });
});

it('goods alone become an order, which is paid at once', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await press(page, '智能舒适家');
  await press(page, '继续为温静开单');
  await press(page, '提交');
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByRole('tab', { name: '销售单', selected: true }).waitFor();
  await page.getByRole('listitem').filter({ hasText: '温静' }).filter({ hasText: '待发货' }).first().waitFor();
});
