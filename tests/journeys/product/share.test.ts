/*
 * Shares a product as a picture with one chat app missing and the other installed, as the address
 * says. The poster is read back from the download to check its code, so the test covers the file
 * itself and not just its preview.
 */
import { readFile } from 'node:fs/promises';
import { expect, it } from 'vitest';
import { codesIn } from '../../../gateway/core/codesIn.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a guide sends a customer a poster whose code leads to the product, though its picture is missing', async () => {
  const page = await openLogin('&installed=wechat');
  // Set before the sign-in, so that no goods picture can have been loaded by then.
  await page.route('**/selvo/goods/**', (route) => route.abort());
  await signIn(page, 'guide');
  await press(page, '商品销售');
  await page.getByRole('searchbox').fill('100200001');
  await page.keyboard.press('Enter');
  await page.getByRole('listitem').first().getByRole('button').first().click();
  await press(page, '分享商品');

  await press(page, '企业微信');
  await page.getByText('未安装此应用，请先安装再分享').waitFor();
  await press(page, '我知道了');

  // A double press must open one sheet. A second one would still be there when the sheets are
  // counted after sending.
  await button(page, '微信好友').dblclick();
  const sheet = page.getByRole('dialog', { name: '微信' });
  await sheet.getByAltText('分享的图片').waitFor();
  const saved = page.waitForEvent('download');
  await press(page, '发送');
  await page.getByText('图片已保存到相册').waitFor();
  expect(await sheet.count()).toBe(0);
  const poster = await readFile(await (await saved).path());
  expect(await codesIn(poster)).toEqual([expect.stringMatching(/skuId=100200001&.*way=0$/)]);
});
