import type { Page } from 'playwright-core';
import { button, press } from './signIn.ts';

const found = (page: Page) => button(page, /^添加 /).first();

/** Looks for goods on the page that chooses them, and gives the first one's name. */
export async function findGoods(page: Page, word: string): Promise<string> {
  const search = page.getByRole('searchbox', { name: '请输入商品编码或名称' });
  await search.fill(word);
  await search.press('Enter');
  return (await found(page).getAttribute('aria-label'))?.slice('添加 '.length) ?? '';
}

/** Puts the first of some goods into the transfer that is being filled in, and gives its name. */
export async function addToTransfer(page: Page, word: string, type = '供应商补货'): Promise<string> {
  const name = await findGoods(page, word);
  await found(page).click();
  await press(page, /^调拨类型/);
  // A row that is still coming up would turn the wheel.
  await button(page, '确定').hover();
  await page.getByRole('option', { name: type }).click();
  await press(page, '确定');
  await press(page, '增加数量');
  await press(page, '加入申请');
  // The form names the product, too, and a long list shows only its first ones.
  await button(page, '提交').waitFor();
  return name;
}
