/*
 * Finds one friend in a long address book by an initial letter, calls them through a virtual
 * number, opens their page and returns to the same tab.
 */
import { expect, it } from 'vitest';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('among 2,000 circle friends one is found by the letter, called, and opened', async () => {
  const page = await open('&as=manager');
  await button(page, '更多').first().click();
  await button(page, '圈友管理').first().click();
  await chooseTab(page, '通讯录');
  await page.getByText('2000', { exact: true }).waitFor();
  // Nobody whose name begins with 宋 is in the page yet; the letter S then brings up the names
  // under it, among them 沈.
  expect(await page.getByText(/^宋/).count()).toBe(0);
  await press(page, 'S');
  const name = await page.getByText(/^沈/).first().innerText();

  await press(page, `拨打电话 ${name}`);
  await page.getByRole('dialog').getByText(name).waitFor();
  await press(page, '立即拨打');
  await page.getByText(/^虚拟号码/).waitFor();
  await press(page, '取消');

  await page.getByRole('button', { name: new RegExp(`^${name} `) }).click();
  await page.getByRole('heading', { name }).waitFor();
  await page.getByText('推荐人门店').waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '通讯录', selected: true }).waitFor();
});
