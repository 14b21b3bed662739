/*
 * Takes one coupon through its whole life: a wrong code, the right one, an invoice to a company,
 * the redemption, sending the invoice and taking everything back. The second half works on the
 * first entry of the records, which is the redemption just made. At the end the pages are left one
 * after another down to the home.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

async function typeCode(page: Page, code: string): Promise<void> {
  await press(page, '手动输入');
  await page.getByRole('textbox', { name: '请输入券码' }).fill(code);
  await press(page, '确定');
}

it('a coupon is redeemed once, with an invoice to a company, and taken back', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '卡券核销').first().click();
  await press(page, '抖音');
  await agree(page, '苏晚');
  // The scanner stays open for the right one.
  await typeCode(page, '600100200399');
  await page.getByText('未找到该券码', { exact: false }).waitFor();
  await press(page, '给相机看');
  await press(page, /^抖音券码（3 张）/);

  await press(page, /^发票/);
  await page.getByRole('radio', { name: '公司' }).click();
  await page.getByRole('textbox', { name: '公司名称' }).fill('青禾家居');
  await page.getByRole('textbox', { name: '纳税人识别号' }).fill('91330106MA2B1C3D4E');
  await page.getByRole('textbox', { name: '手机号' }).fill('13900000101');
  await press(page, '确认');
  // This text sums the invoice up after its form is confirmed, so the voucher is chosen only once
  // the company's details have been accepted.
  await page.getByText('普通发票（单位）').waitFor();
  await page.getByRole('radio', { name: /500 元/ }).click();
  await press(page, '确认核销');
  await page.getByRole('heading', { name: '核销成功' }).waitFor();

  await press(page, '核销记录');
  // A locator is looked up anew at each use. After the details are closed it therefore reads the
  // entry's present state, not the one from before.
  const latest = page.getByRole('listitem').first();
  await latest.getByText('500 元家电代金券').click();
  await page.getByText('青禾家居').waitFor();
  await press(page, '发送发票');
  await press(page, 'su_wan@mail.example');
  await press(page, '发送');
  await page.getByText('提交成功').waitFor();
  await press(page, '撤销核销');
  // The search is confined to the dialog and the name must match in full, so no other button whose
  // name contains the word is pressed.
  await page.getByRole('dialog').getByRole('button', { name: '确认', exact: true }).click();
  await page.getByText('已冲红').waitFor();
  await press(page, '返回');
  await latest.getByText('已撤销').waitFor();
  // Once the entry is marked as taken back, it must not offer that a second time.
  expect(await latest.getByRole('button', { name: '撤销核销' }).count()).toBe(0);
  await press(page, '返回');
  await page.getByRole('heading', { name: '权益使用' }).waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '首页' }).waitFor();
});
