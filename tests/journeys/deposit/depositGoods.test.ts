/*
 * Looks for goods with later delivery in a deposit order, by keyword, by price order and by
 * product number. One product goes into the cart as part of a pack and then by itself with a
 * delivery service, and the gifts that come with it are chosen at the next step. The searches come
 * first, as the last of them opens the product that the rest depends on.
 */
import { expect, it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('goods that are delivered later are found, bought in a pack as well, and bring their gifts', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await press(page, '发货定金');
  await press(page, '新建发货定金');
  await agree(page, '叶知秋');
  const box = page.getByRole('searchbox');
  const rows = page.getByRole('listitem');
  await box.fill('油烟机');
  await page.keyboard.press('Enter');
  await press(page, '价格');
  // Pressing 价格 changes the order of the results, and this price must then stand first.
  await rows.first().getByText('1487').waitFor();
  // The search field is now labelled with the last keyword; pressing it opens the search again,
  // where that keyword can be picked without typing.
  await press(page, '请输入关键词 油烟机');
  await press(page, '油烟机');
  await rows.first().waitFor();
  await press(page, '请输入关键词 油烟机');
  await box.fill('100200583');
  await page.keyboard.press('Enter');
  await rows.first().getByRole('button').first().click();

  await page.getByText('优惠套装').click();
  await page.getByText('共 2 款').last().click();
  await page.getByRole('button', { name: '优惠套装 1' }).waitFor();
  // Another button of this name belongs to the product underneath, so the last one, in the pack,
  // is meant.
  await page.getByRole('button', { name: '加入购物车' }).last().click();
  await page.getByText('已加入购物车').waitFor();
  await press(page, '返回');
  await press(page, '关闭');
  await press(page, '加入购物车');
  await page.getByText('送装一体').click();
  await press(page, '确定');
  await page.getByText('已加入购物车').waitFor();
  await press(page, '返回');

  await press(page, '下一步');
  await press(page, '领赠品');
  // Three gifts are pressed though two are allowed, and the tally has to stop at 2/2.
  for (const name of ['保温水壶 1.5 升', '桌面小风扇', '手持吹风机'])
    await page.getByRole('checkbox', { name }).click();
  await page.getByText('2/2').waitFor();
  await press(page, '确认');
  await press(page, '换赠品');
  // The second gift is among the two whether the third press is ignored or pushes out the first,
  // so it is a firm sign that the choice was kept.
  expect(await page.getByRole('checkbox', { name: '桌面小风扇' }).isChecked()).toBe(true);
});
