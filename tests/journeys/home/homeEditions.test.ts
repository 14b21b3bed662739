/*
 * Checks two further homes: one reached by choosing among several organizations, and the classic
 * one for operations. Both journeys leave the home for other pages and come back, and the second
 * also adds a tool to the favourites there.
 */
import { expect, it } from 'vitest';
import { button, chooseTab, home, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('who works for several organizations finds the home of each, and all tools behind it', async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByText('Vexa 工业品').click();
  await page.getByText('服务企业顾客').waitFor();
  await expect.poll(() => button(page, '挂单中心').count()).toBe(1);
  await press(page, '更多工具');
  await page.getByRole('heading', { name: '工作台' }).waitFor();
  await press(page, '返回');
  // The page of tools must be gone first, so that the next button is pressed on the home.
  await page.getByRole('heading', { name: '工作台' }).waitFor({ state: 'detached' });
  await button(page, '订单管理').click();
  // Without this wait, the return could be pressed before the orders have opened.
  await home(page).waitFor({ state: 'hidden' });
  await press(page, '返回');
  await page.getByText('服务企业顾客').waitFor();
});

it('operations are told of their yearly report once, see how the store does, and choose their tools', async () => {
  const page = await openLogin();
  await signIn(page, 'classicOperations');
  await button(page, '年度报告').waitFor();
  await press(page, '关闭');
  await page.getByText('今日客流').waitFor();
  await expect.poll(() => button(page, '成长中心').count()).toBe(1);
  await press(page, '编辑');
  await chooseTab(page, '我的成长');
  await button(page, '添加').first().click();
  await page.getByText('已添加', { exact: true }).waitFor();
  await press(page, '返回');
  // The count rises from 1 to 2, as the tool now stands among the favourites too.
  await expect.poll(() => button(page, '成长中心').count()).toBe(2);
});
