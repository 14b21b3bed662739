/*
 * Checks customers in by their appointment codes, once in a plain store and once in one where
 * gifts belong to the visit. Both tests go the same way: scan, confirm, look the visit up in the
 * records, then walk back page by page to the home. The way back is part of what is tested, so
 * each step waits for something that tells the pages apart before it goes on.
 */
import { expect, it } from 'vitest';
import { button, home, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a customer is checked in once, and found in the records', async () => {
  const page = await open('&as=guide');
  await button(page, '预约签到').first().click();
  await press(page, '扫码签到');
  // The scanner stays open for the right one.
  await press(page, '手动输入');
  await page.getByRole('textbox', { name: '请输入签到码' }).fill('1');
  await press(page, '确定');
  await page.getByText('未找到该预约', { exact: false }).waitFor();
  await press(page, '给相机看');
  // The pattern is tied to the beginning only, as the button's name may go on after the number.
  await press(page, /^预约 冬日厨房烘焙课 261200010101/);
  await page.getByText('蒸烤一体机').waitFor();
  await press(page, '立即签到');
  await page.getByRole('heading', { name: '签到成功' }).waitFor();
  await press(page, '返回');

  await press(page, '签到记录');
  await page.getByText('261200010101').click();
  await page.getByText('林夏').waitFor();
  // The customer's name is already on display, so the details are drawn and a missing button is
  // really missing.
  expect(await button(page, '立即签到').count()).toBe(0);
  await press(page, '返回');
  // Both pages have a way back. Only when the name is hidden has the upper one gone, and the next
  // press meets the page below.
  await page.getByText('林夏').waitFor({ state: 'hidden' });
  await press(page, '返回');
  await button(page, '扫码签到').waitFor();
  await press(page, '返回');
  await home(page).waitFor();
});

it('in Hong Kong a visit brings its gifts along', async () => {
  const page = await open('&as=multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await press(page, '更多工具');
  await button(page, '预约签到').first().click();
  await press(page, '扫码');
  await press(page, '给相机看');
  await press(page, /^预约 冬日家電體驗日 261200010401/);
  const card = page.getByRole('textbox', { name: /^请输入卡号/ });
  await card.waitFor();
  // The visit can't be confirmed while the gift has no card number; the scan that follows supplies
  // it.
  expect(await button(page, '立即签到').isDisabled()).toBe(true);
  await press(page, '扫码 1');
  await press(page, '给相机看');
  await press(page, '电子购物卡 1');
  await press(page, '立即签到');
  await page.getByRole('heading', { name: '签到成功' }).waitFor();
  await press(page, '返回');

  await press(page, /签到记录/);
  await page.getByText('261200010401').click();
  await page.getByText('880626120000001').waitFor();
  await press(page, '返回');
  await page.getByText('880626120000001').waitFor({ state: 'hidden' });
  await press(page, '返回');
  await button(page, '扫码').waitFor();
  await press(page, '返回');
  await button(page, '预约签到').first().waitFor();
  await press(page, '返回');
  await home(page).waitFor();
});
