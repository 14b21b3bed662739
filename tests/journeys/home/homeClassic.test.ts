/*
 * Checks the classic home on a terminal and for two people who use the same browser one after the
 * other. On the terminal, the number of buttons with one name tells whether a menu is a favourite.
 * In the second journey the account is switched through the settings, and nothing of the guide's
 * figures may remain for the manager.
 */
import { expect, it } from 'vitest';
import { button, chooseTab, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a terminal has every menu, the favourites twice', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await page.getByText('滨江路店').waitFor();
  // A favourite stands among the favourites and again in the full list, hence 2. A menu that is no
  // favourite counts 1.
  await expect.poll(() => button(page, '订单管理').count()).toBe(2);
  expect(await button(page, '收银订单').count()).toBe(1);

  await press(page, '编辑');
  await chooseTab(page, '订单收银');
  await button(page, '添加').first().click();
  await page.getByText('已添加', { exact: true }).waitFor();
  await press(page, '返回');
  await expect.poll(() => button(page, '订单查找').count()).toBe(2);
});

it('a guide sees their month, the manager after them the store', async () => {
  const page = await openLogin();
  await signIn(page, 'classic');
  await page.getByText('GMV 销售额').waitFor();
  await press(page, '展开');
  await press(page, '显示金额');
  await page.getByText('182.00').waitFor();
  await press(page, '更多工具');
  await page.getByRole('heading', { name: '工作台' }).waitFor();
  await press(page, '返回');

  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '设置');
  await press(page, '切换账号');
  await page.getByRole('heading', { name: '登录 Selvo' }).waitFor();
  await page.getByRole('checkbox').click();
  // The sign-in starts only when the box is seen to be checked.
  await page.getByRole('checkbox', { checked: true }).waitFor();
  await signIn(page, 'classicManager');
  await page.getByText('岁末焕新月').waitFor();
  await page.getByText('今日销售额').waitFor();
  expect(await page.getByText('GMV 销售额').count()).toBe(0);
});
