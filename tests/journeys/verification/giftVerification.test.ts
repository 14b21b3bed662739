/*
 * Hands out gifts against a voucher, on a phone with three shopping cards and on a terminal with
 * one accessory. On the phone the numbers come partly from the camera and partly from typing; on
 * the terminal a text box in the dialog takes the codes. Both tests confirm, see the success page
 * and return to the home step by step.
 */
import { expect, it } from 'vitest';
import { openGiftScanner } from '../../giftSteps.ts';
import { button, home, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('hands three cards out on a phone, finds them again and goes home', async () => {
  const page = await open('&as=guide');
  await openGiftScanner(page);
  await press(page, '给相机看');
  await press(page, /^领取单 岁末焕新家电节/);
  const cards = page.getByRole('textbox', { name: /^请输入电子卡号/ });
  for (const number of [1, 2]) {
    await press(page, `扫码 ${number}`);
    await press(page, '给相机看');
    await press(page, `电子购物卡 ${number}`);
    // The number reaches its field some time after the press, hence the polling. Field names count
    // from 1 and `nth` from 0: card 2 is read at index 1 and must be 880626120000002.
    await expect.poll(() => cards.nth(number - 1).inputValue()).toBe(`88062612000000${number}`);
  }
  // One of another gift is refused.
  await cards.nth(2).fill('860126120000001');
  // Enter hands the typed number in. This one belongs to the accessory of the other test, and the
  // field is emptied again.
  await cards.nth(2).press('Enter');
  await expect.poll(() => cards.nth(2).inputValue()).toBe('');
  await cards.nth(2).fill('880626120000003');
  await press(page, '立即核销');
  await page.getByRole('heading', { name: '赠品核销成功' }).waitFor();

  await press(page, '返回');
  await press(page, '核销记录');
  await page.getByText('2026120000000101').click();
  await page.getByText('880626120000002').waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '个人核销' }).waitFor();
  await press(page, '返回');
  await button(page, '手动输入').waitFor();
  await press(page, '返回');
  await button(page, '扫码核销').waitFor();
  await press(page, '返回');
  await home(page).waitFor();
});

it('hands a phone accessory out on a terminal and goes home', async () => {
  const page = await open('&as=guide&client=PDA');
  await openGiftScanner(page);
  // Types a code and ends it with Enter. The same helper serves for the voucher and for the goods,
  // as each scan opens a dialog with a text box.
  const scan = async (code: string) => {
    await page.getByRole('dialog').getByRole('textbox').fill(code);
    await page.keyboard.press('Enter');
  };
  await scan('2026120000000102');
  await press(page, '扫码 1');
  await scan('860126120000001');
  // The button can be confirmed only after the scanned number has been taken, so its being enabled
  // shows that the scan is through.
  await button(page, '立即核销').and(page.locator(':enabled')).waitFor();
  await press(page, '立即核销');
  await page.getByRole('heading', { name: '赠品核销成功' }).waitFor();
  await press(page, '返回');
  await button(page, '扫码核销').waitFor();
  await press(page, '返回');
  await home(page).waitFor();
});
