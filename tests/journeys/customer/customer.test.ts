/*
 * Signs in to an account with several stores, picks the Hong Kong one and has a customer authorise
 * the sale with a code sent to their phone. The customer's cart must then show up with prices in
 * Hong Kong dollars.
 */
import { it } from 'vitest';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a customer in Hong Kong agrees by phone number, and their own cart is there', async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await button(page, '商品销售').first().click();
  await page.getByRole('searchbox').fill('洗衣机');
  await page.keyboard.press('Enter');
  await press(page, '顾客授权');

  await page.getByRole('textbox', { name: '请输入顾客手机号' }).fill('61230101');
  await press(page, '获取验证码');
  // The customer reads it out.
  const message = await page.getByText(/验证码 \d{6}/).innerText();
  // Takes the six digits out of the message, so 验证码 123456 is typed as 123456.
  await page.getByRole('textbox', { name: '请输入短信验证码' }).fill(/\d{6}/.exec(message)?.[0] ?? '');
  await press(page, '授权');
  await page.getByText('61****01').waitFor();
  // Nothing is added to a cart in this journey, so the two items can only have been there before.
  await press(page, /^购物车 2$/);
  await button(page, '去结算 2').waitFor();
  await page
    .getByRole('listitem')
    .getByText(/^HK\$\d+\.\d\d$/)
    .first()
    .waitFor();
});
