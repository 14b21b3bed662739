/*
 * Finds products by a typed word and by a scanned code on a terminal. The first test returns from
 * the results to use the word again from the history. The second scans twice in one sale, first a
 * code that fits two products and then one that fits none, so going back must lead to where
 * scanning is possible.
 */
import { expect, it } from 'vitest';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/** Printed on kettles of two colours. */
const SHARED_CODE = '6901200060174';

it('a word leads to its products, and stands in the history afterwards', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '商品销售').first().click();
  // The field has the focus.
  await page.locator('input[role=searchbox]:focus').fill('滚筒洗衣机');
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').filter({ hasText: '滚筒洗衣机' }).first().waitFor();
  await press(page, '返回');
  // The word is now pressed as a button, not typed, which works if the search has been remembered.
  await press(page, '滚筒洗衣机');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await page.getByRole('heading', { name: /^商品编码/ }).waitFor();
});

it('a code of several products lets the guide choose, and the next one is scanned in the same sale', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await button(page, '商品销售').first().click();
  // The scanner's dialog takes the code as text, in place of a camera. It expects 扫一扫 to be on the
  // page on top.
  const scan = async (code: string) => {
    await press(page, '扫一扫');
    await page.getByRole('dialog').getByRole('textbox').fill(code);
    await press(page, '扫描');
  };
  await scan(SHARED_CODE);
  await page.getByRole('heading', { name: '搜索结果' }).waitFor();
  const kettles = button(page, /电水壶/);
  await expect.poll(() => kettles.count()).toBe(2);
  await kettles.last().click();
  await page.getByRole('heading', { name: /^商品编码/ }).waitFor();
  // The first step back leads from the product to the two results, the second from there to the
  // search.
  await press(page, '返回');
  await kettles.last().waitFor();
  await press(page, '返回');

  await scan('6909999999990');
  await page.getByText('没有找到这个码的商品').waitFor();
});
