/*
 * Walks through one product's page: search by code, another colour, an added service, home
 * delivery. Each choice has to keep those made before it, so the order of the steps matters. It
 * ends with an order that is refused for want of a customer and checks that the page still works.
 */
import { expect, it } from 'vitest';
import { press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a guide shows a product, chooses another colour with a service, and has it delivered', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '商品销售');
  await page.getByRole('searchbox').fill('100200001');
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await page.getByRole('heading', { name: '商品编码：100200001' }).waitFor();
  await page.getByText('2399').last().waitFor();
  const home = page.getByRole('radio', { name: '送货上门' });
  expect(await home.isChecked()).toBe(false);

  await page.getByText('晨雾白，10 公斤滚筒，1件，可选服务').click();
  await page.getByRole('radio', { name: '石墨灰' }).click();
  // Another colour is another product with its own code, so the heading moves from 100200001 to
  // 100200004 while the sheet is still open.
  await page.getByRole('heading', { name: '商品编码：100200004' }).waitFor();
  await page.getByText('延保三年').click();
  await press(page, '确定');
  await page.getByText('石墨灰，10 公斤滚筒，1件，可选服务').waitFor();
  await page.getByText('[服务]延保三年').waitFor();

  await home.click();
  await expect.poll(() => home.isChecked()).toBe(true);
  // A change of delivery must not drop the service chosen earlier.
  await page.getByText('[服务]延保三年').waitFor();

  // An order needs a customer; without one the page stays as it was, and goes on working.
  await press(page, '立即开单');
  await press(page, '我知道了');
  await press(page, '返回');
  await press(page, '收藏');
  await page.getByText('已加入收藏').waitFor();
});
