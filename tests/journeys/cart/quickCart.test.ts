/*
 * Fills one quick sale with goods and then with services that belong to them, and goes to the
 * checkout twice: with everything, and with the services alone. The number on the checkout button
 * is awaited after each change, so that the next step starts from a settled cart.
 */
import { it } from 'vitest';
import { beginQuickSale, choose } from '../../quickSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('goods and services of a quick sale are looked up, changed and settled together', async () => {
  const page = await open('&as=guide');
  await beginQuickSale(page, '苏晚');
  await press(page, '选择商品');
  await page.getByRole('searchbox').fill('空调');
  await press(page, '搜索');
  await choose(page, /空调/);
  await press(page, '加入购物车 1');
  await button(page, '去结算 1').waitFor();

  await press(page, '空调 服务商品');
  await choose(page, '空调深度清洗');
  await choose(page, '旧机拆除');
  await press(page, '加入购物车 2');
  await button(page, '去结算 3').waitFor();
  const service = page.getByRole('listitem').filter({ hasText: '空调深度清洗' });
  await service.getByRole('button', { name: '增加数量' }).click();
  // The button counts pieces: 1 product and 2 services make 3, a second cleaning makes 4, and
  // without the removal it is 3 again.
  await button(page, '去结算 4').waitFor();
  await press(page, '删除 旧机拆除');
  await button(page, '去结算 3').waitFor();

  await press(page, '去结算 3');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
  await page.getByText('商品编码：QS1001').waitFor();
  await page.getByText('x2', { exact: true }).waitFor();
  await press(page, '返回');

  // Services alone are settled in their own way.
  await page.getByRole('checkbox', { name: /空调/ }).first().click();
  // Without the product's one piece, the two cleanings remain.
  await press(page, '去结算 2');
  await page.getByRole('heading', { name: '订单结算' }).waitFor();
});
