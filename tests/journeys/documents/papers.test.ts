/*
 * Files two kinds of applications that need photos as proof, and has them decided on by others. A
 * carrier document is filled in from wheels, lists and text fields, refused by the manager and
 * looked at again; a second one, still waiting, is voided. An education discount for five products
 * is approved, and its products are then granted one by one. The helpers add a photo and accept a
 * wheel's first value, and the decisions are made on pages of their own.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { decide } from '../../decide.ts';
import { inPage, pressInPage } from '../../inPage.ts';
import { openMenu } from '../../openMenu.ts';
import { agree } from '../../saleSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

async function addPhoto(page: Page): Promise<void> {
  await press(page, '凭证照片');
  // Listening has to begin before 相册 is pressed, or the file chooser could open unnoticed. It is
  // awaited only after the press, since nothing would open it otherwise.
  const chooser = page.waitForEvent('filechooser');
  await press(page, '相册');
  await (await chooser).setFiles('docs/selvo.png');
}

/** Chooses what the wheel shows first. */
async function turn(page: Page, row: RegExp): Promise<void> {
  await press(page, row);
  await page.getByRole('listbox').waitFor();
  await press(page, '确定');
  // Without this, the next call could take the closing wheel for its own and confirm too early.
  await page.getByRole('listbox').waitFor({ state: 'detached' });
}

it('a carrier document with three photos is refused by the store manager, another is voided', async () => {
  const page = await open('&as=guide');
  await openMenu(page, '运营商单据');
  await press(page, '新增运营商单据');
  await agree(page, '苏晚');

  await turn(page, /^柜组/);
  await press(page, /^品牌/);
  await page.getByRole('radio', { name: '沁岚' }).click();
  await press(page, '确定');
  // Four people are chosen the same way, by role. The space after the role in the pattern marks
  // the end of the label, whatever value follows it.
  for (const [role, name] of Object.entries({
    带单人: '林夏',
    带单负责人: '周远',
    业务专员: '罗怡',
    业务负责人: '许诺',
  })) {
    await press(page, new RegExp(`^${role} `));
    await page.getByRole('radio', { name }).click();
    await press(page, '确定');
  }
  for (const row of [/^运营商 /, /^套餐类型/, /^用户类型/, /^套餐名称/]) await turn(page, row);
  await page.getByRole('textbox', { name: '预付金额' }).fill('600');
  // Typed with spaces, and listed after filing as 17800099999.
  await page.getByRole('textbox', { name: '运营商号码' }).fill('178 0009 9999');
  await page.getByRole('textbox', { name: '业务手机号' }).fill('13900000101');
  for (const count of [1, 2, 3]) {
    await addPhoto(page);
    // The button's label counts the photos, so waiting for it makes sure that one upload is in
    // before the next begins.
    await button(page, `凭证照片 ${count}`).waitFor();
  }
  await press(page, '提交');
  await page.getByRole('heading', { name: '单据已提交，等待审批' }).waitFor();
  await press(page, '查看单据');
  const filed = page.getByRole('listitem').first();
  await filed.getByText('17800099999').waitFor();

  await decide(await open('&as=manager'), /^运营商单据申请/, '驳回', '请补拍合同末页');
  await filed.getByRole('button').first().click();
  await page.getByRole('heading', { name: '已驳回' }).waitFor();
  // A refused document keeps its three photos, but can't be voided any more. The heading above has
  // to be there first, because count() doesn't wait.
  expect(await button(page, /^凭证照片/).count()).toBe(3);
  expect(await button(page, '作废单据').count()).toBe(0);
  await press(page, '审批进度');
  await inPage(page).getByText('请补拍合同末页').waitFor();
  await pressInPage(page, '返回');
  await press(page, '返回');
  await filed.getByText('已驳回').waitFor();

  await chooseTab(page, '待审批');
  const waiting = page.getByRole('listitem').first();
  // Read while the document is still first in the list; after it is voided, it has to be found by
  // this number.
  const number = /\d{11}/.exec(await waiting.innerText())?.[0] ?? 'none';
  await waiting.getByRole('button').first().click();
  await press(page, '作废单据');
  await page.getByRole('dialog').getByRole('button', { name: '申请' }).click();
  await press(page, '返回单据列表');
  const voided = page.getByRole('listitem').filter({ hasText: number });
  await voided.getByText('已作废').waitFor();
});

it('an education discount for five products is applied for, and approved', async () => {
  const page = await open('&as=guide');
  await openMenu(page, '教育优惠');
  await press(page, '申请记录');
  await press(page, '申请教育优惠');
  await agree(page, '岑阳');
  const pick = button(page, /^选择 /);
  await pick.first().waitFor();
  // Pressing the first match five times picks five products, as a picked one no longer carries a
  // label that begins with 选择.
  for (let picked = 0; picked < 5; picked++) await pick.first().click();
  // The sixth press goes beyond the limit, and must bring the notice in place of another product.
  await pick.first().click();
  await page.getByText('最多选择 5 种商品').waitFor();
  await press(page, '下一步');
  await page.getByRole('textbox', { name: '订单编号' }).fill('W7654321');
  await addPhoto(page);
  await button(page, '凭证照片 1').waitFor();
  await press(page, '提交');
  await press(page, '查看申请');
  const filed = page.getByRole('listitem').first();
  await filed.getByText('W7654321').waitFor();

  await decide(await open('&as=operations'), /^教育优惠申请/, '同意', '学生证有效');
  await filed.getByRole('button').first().click();
  await press(page, '订购商品 5');
  await page.getByRole('dialog').getByText('发放失败').waitFor();
  // Of the five products one failed, which leaves four granted: approval of the whole doesn't mean
  // that each product goes through.
  expect(await page.getByRole('dialog').getByText('发放成功').count()).toBe(4);
});
