/*
 * Rearranges the tools of the home in their editor and checks that the order outlives a reload,
 * then changes the skin. Order is judged by where the tiles are on the screen: the helpers find a
 * tile, take its centre and compare two centres from left to right. The same centres serve as
 * start and end of the drag.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/**
 * Tiles in the editor are named after the tool and its removal. A name matches as part of a longer
 * one too, so the first match is taken.
 */
const tile = (page: Page, name: string) => page.getByRole('button', { name: `${name} 移除` }).first();

async function centreOf(page: Page, name: string) {
  const box = await tile(page, name).boundingBox();
  // A tile that is not visible has no box. Failing here with its name says more than an error in
  // the arithmetic below: a box at x 20 that is 80 wide has its centre at 60.
  if (!box) throw new Error(`${name} is not shown`);
  return [box.x + box.width / 2, box.y + box.height / 2] as const;
}

/** Which of two tools comes first in their row. */
const isBefore = async (page: Page, one: string, other: string) =>
  (await centreOf(page, one))[0] < (await centreOf(page, other))[0];

/** From the home, whose tools come before everything else that has more to show. */
async function openEditor(page: Page): Promise<void> {
  await button(page, '更多').first().click();
  await press(page, '编辑');
}

it('tools are moved by mouse and keyboard, and stay there after a restart', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await openEditor(page);
  await page.getByRole('heading', { name: '管理工具' }).waitFor();

  await page.mouse.move(...(await centreOf(page, '商品销售')));
  await page.mouse.down();
  // Ten moves on the way instead of a single jump, so that the drag is seen as a movement.
  await page.mouse.move(...(await centreOf(page, '挂单中心')), { steps: 10 });
  await page.mouse.up();
  await expect.poll(() => isBefore(page, '挂单中心', '商品销售')).toBe(true);
  await tile(page, '订单管理').focus();
  await page.keyboard.press('ArrowRight');
  await expect.poll(() => isBefore(page, '挂单中心', '订单管理')).toBe(true);
  await press(page, '保存');
  await page.getByRole('heading', { name: '工作台' }).waitFor();

  await press(page, '编辑');
  await page.getByRole('heading', { name: '管理工具' }).waitFor();
  // Leaving by Escape has to lead back to the tools, without another save.
  await page.keyboard.press('Escape');
  await page.getByRole('heading', { name: '工作台' }).waitFor();

  await page.reload();
  await openEditor(page);
  await tile(page, '商品销售').waitFor();
  // Together with the next line this means one order: 挂单中心, 订单管理, 商品销售. It holds both the drag and
  // the key press from before the reload.
  expect(await isBefore(page, '挂单中心', '订单管理')).toBe(true);
  expect(await isBefore(page, '订单管理', '商品销售')).toBe(true);
});

it('a skin dresses the home', async () => {
  const page = await openLogin();
  await signIn(page, 'classic');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '主题换肤');
  await page.getByText('林间绿').waitFor();
  await button(page, '使用').last().click();
  await page.getByText('主题已更换').waitFor();
  await page.getByRole('tab', { name: '首页' }).click();
  // The sign of the skin is a picture inside the tool's button.
  await expect.poll(() => button(page, '订单管理').locator('img').count()).toBe(1);
});
