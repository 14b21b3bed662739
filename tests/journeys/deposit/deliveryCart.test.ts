/*
 * Resumes a parked deposit cart, found by its note, and negotiates the price of its product. Three
 * inputs are refused with their own messages before a valid one is taken, and the new price must
 * also appear on the parked cart.
 */
import { it } from 'vitest';
import { button, chooseTab, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('a parked deposit cart is taken up again, and its price negotiated within the bounds', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '挂单中心');
  await chooseTab(page, '发货定金');
  const parked = page.getByRole('listitem').filter({ hasText: '新房下月交付' });
  await parked.getByRole('button', { name: '继续开单' }).click();
  await button(page, '去结算 1').waitFor();

  const price = page.getByRole('textbox', { name: '商品议价' });
  await press(page, '议价');
  // The bounds come from the field's hint: the first two whole numbers in it are the lowest and
  // the highest price, so a hint of 100-200 gives 100 and 200.
  const [low = 0, high = 0] = ((await price.getAttribute('placeholder')) ?? '').match(/\d+/g)?.map(Number) ?? [];
  for (const [typed, answer] of [
    ['12.5.3', '请输入正确的议价金额'],
    [`${low - 1}`, `价格不能低于${low}`],
    [`${high + 1}`, `价格不能高于${high}`],
  ] as const) {
    // A refused price leaves the field open, which is why the next one can be typed straight away.
    await price.fill(typed);
    await press(page, '确定');
    await page.getByText(answer).waitFor();
  }
  // Half a yuan above the lower bound: decimals are accepted, and shown with two places.
  await price.fill(`${low}.5`);
  await press(page, '确定');
  await price.waitFor({ state: 'detached' });
  await page.getByText(`¥${low}.50`).last().waitFor();

  await press(page, '返回');
  await parked.getByText(/^¥\d+\.50$/).waitFor();
});
