/*
 * Works with collected goods: a guide's favourites, and lists that a customer has gathered at the
 * large screen. The favourites tests share openFavourites, which ends on a loaded list, and go on
 * to a shared poster or a group that is made and deleted. The scanning tests attach a customer to
 * a list and check whether that customer is still there in the next step of the sale.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { codesIn } from '../../../gateway/core/codesIn.ts';
import { agree } from '../../saleSteps.ts';
import { button, chooseTab, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

/**
 * Returns once the first row is there, so callers may take rows by position straight away.
 */
async function openFavourites(): Promise<Page> {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '更多').first().click();
  await press(page, '商品收藏');
  await page.getByRole('listitem').first().waitFor();
  return page;
}

it('several favourites are saved as one poster whose code leads to them', async () => {
  const page = await openFavourites();
  await press(page, '批量分享');
  const marks = page.getByRole('listitem').getByRole('checkbox');
  await marks.nth(0).click();
  await marks.nth(2).click();
  await press(page, '立即分享');
  await page.getByAltText('商品二维码').or(page.getByLabel('商品二维码')).first().waitFor();
  // The download is awaited before the press that causes it, or a quick one would be missed.
  const saved = page.waitForEvent('download');
  await press(page, '保存图片');
  const poster = await readFile(await (await saved).path());
  // Exactly one code may be found on the poster, and it must hold two product numbers joined by a
  // comma, as in skuId=11,22&, one for each box ticked.
  expect(await codesIn(poster)).toEqual([expect.stringMatching(/skuId=\d+,\d+&/)]);
});

it('favourites go into a new group, which then goes with its tab', async () => {
  const page = await openFavourites();
  const rows = page.getByRole('listitem');

  // A row that is dragged aside isn't pressed.
  const box = await rows.nth(2).boundingBox();
  // An element that isn't visible has no box, and without one there is no height to drag at.
  if (!box) throw new Error('The row has no place.');
  const y = box.y + box.height / 2;
  await page.mouse.move(300, y);
  await page.mouse.down();
  // The drag runs 120 pixels to the left. Six steps send moves in between, as a finger would,
  // where a single jump would give the row just one.
  await page.mouse.move(180, y, { steps: 6 });
  await page.mouse.up();
  await press(page, '加入分组');

  await press(page, '新建分组');
  await page.getByPlaceholder('请输入分组名称').fill('周末到店');
  await press(page, '确定');
  await page.getByRole('radio', { name: /周末到店/ }).click();
  await button(page, '加入分组').last().click();
  // The choice of groups is made of radios, so their going means that the sheet has closed and the
  // tabs can be pressed.
  await page.getByRole('radio').first().waitFor({ state: 'detached' });
  await chooseTab(page, '周末到店');
  await expect.poll(() => rows.count()).toBe(1);

  await press(page, '分组');
  await page.getByRole('heading', { name: '收藏分组' }).waitFor();
  // The last entry is taken to be the new group. If another one were deleted, the wait for 周末到店 to
  // go would time out.
  await button(page, '更多操作').last().click();
  await press(page, '删除');
  await press(page, '确定');
  await page.getByText('周末到店').first().waitFor({ state: 'detached' });
  await press(page, '返回');
  // With the group gone the page must fall back to 全部, whose list is longer than the single row of
  // the group.
  await expect.poll(() => rows.count()).toBeGreaterThan(5);
  expect(await page.getByRole('tab', { name: '全部' }).getAttribute('aria-selected')).toBe('true');
});

it('what a customer has collected at the large screen goes into their cart, and the next search finds all goods', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'guide');
  await button(page, '商品销售').first().click();
  await press(page, '扫一扫');
  await press(page, '门店大屏的意向清单');
  await page.getByRole('tab', { name: '全部（30）' }).waitFor();
  await page.getByRole('checkbox', { name: '全选' }).click();
  await press(page, '顾客授权');
  await agree(page, '苏晚');
  await press(page, '加入购物车');
  await page.getByText('已加入购物车').waitFor();
  // Those that can't be sold stay.
  await page.getByRole('tab', { name: /^全部（[23]）$/ }).waitFor();
  // Going back leads to the search with the customer still attached; the cart button below must
  // carry a number.
  await press(page, '返回');

  await page.getByRole('searchbox').fill('滚筒洗衣机');
  await page.keyboard.press('Enter');
  await button(page, /滚筒洗衣机/)
    .first()
    .waitFor();
  await press(page, /^购物车 \d/);
  await button(page, /^去结算/).waitFor();
});

it('a customer whose list was scanned on the personal page is forgotten there', async () => {
  const page = await openLogin('&client=PDA');
  await signIn(page, 'manager');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '扫一扫');
  await press(page, '门店大屏的意向清单');
  await press(page, '顾客授权');
  await agree(page, '叶知秋');
  await button(page, '加入购物车').waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '首页' }).click();
  await button(page, '商品销售').first().click();
  await page.getByRole('searchbox').fill('水壶');
  await page.keyboard.press('Enter');
  // The button to attach a customer is offered again, which shows that the one from the scanned
  // list was not carried into this sale.
  await button(page, '顾客授权').waitFor();
});
