/*
 * Uses up benefits of two kinds and checks the records afterwards. A customer's benefit is told by
 * its code and must have one use less, while an activity coupon is handed out once and refused the
 * second time. In both, the customer has to agree before anything can be used.
 */
import { expect, it } from 'vitest';
import { agree } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a customer uses a benefit, which then stands among the records', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await button(page, '卡券核销').first().click();
  await press(page, '立即使用');
  await agree(page, '叶知秋');
  const benefit = page
    .getByRole('listitem')
    .filter({ has: page.getByRole('button', { name: /^使用/ }) })
    .first();
  const code = (await benefit.getByText(/^权益码：/).textContent()) ?? '';
  // A text of `3/5` gives 3, so after the use the row has to begin with `2/`.
  const left = Number((await benefit.getByText(/^\d+\/\d+$/).textContent())?.split('/')[0]);
  await benefit.getByRole('button').click();
  // Without the exact match, a button whose name merely contains this word would be found too.
  await page.getByRole('dialog').getByRole('button', { name: '确认', exact: true }).click();
  const used = page.getByRole('listitem').filter({ hasText: code });
  await used.getByText(new RegExp(`^${left - 1}/`)).waitFor();
  await press(page, '返回');
  await page.getByRole('link', { name: '权益使用 使用记录' }).click();
  expect(await page.getByRole('listitem').first().textContent()).toContain(code);
});

it('a customer of Tovrin gets an activity coupon once', async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa Selvo Pad' }).click();
  await button(page, '卡券核销').first().click();
  // The same steps run twice for the same customer, so the order of the outcomes matters: given
  // first, refused after that.
  for (const outcome of ['优惠券已发放给顾客', '该顾客已领取此活动券']) {
    await press(page, '活动券码');
    await agree(page, '苏晚');
    await press(page, '给相机看');
    await press(page, /^活动券 数码焕新礼包/);
    await page.getByRole('dialog').getByText(outcome).waitFor();
    await press(page, '我知道了');
  }
  await page.getByRole('link', { name: /^活动券核销/ }).click();
  await page.getByRole('listitem').first().getByText('800100500601').waitFor();
});
