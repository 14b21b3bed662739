/*
 * Takes a delivery deposit through the checkout, where a delivery slot is chosen and an earlier
 * deposit is set against the amount. The amount to pay is checked before and after that, and the
 * order is then submitted with the customer's consent.
 */
import { it } from 'vitest';
import { agree, toPay } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a deposit order keeps the day that was chosen, and takes what the customer has paid before', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await press(page, '发货定金');
  await press(page, '新建发货定金');
  await agree(page, '陆沉');
  await page.getByRole('searchbox').fill('冰箱');
  await page.keyboard.press('Enter');
  await press(page, '下一步');
  await press(page, '去结算 1');
  await toPay(page, '6558.00');

  await press(page, '配送 快递配送');
  await press(page, /^配送时间/);
  // nth counts from zero, so this is the third day on offer.
  await page.getByRole('radio').nth(2).click();
  await page.getByText('12:00-18:00').click();
  await press(page, '确认');
  await press(page, '确定');
  const chosen = page.getByText(/^大件 .*12:00-18:00$/);
  await chosen.waitFor();
  // Opening the delivery form again and leaving it with 返回 must not lose the slot that was
  // confirmed before.
  await press(page, '配送 快递配送');
  await page.getByRole('heading', { name: '配送方式' }).waitFor();
  await press(page, '返回');
  await chosen.waitFor();

  await press(page, /^日常订金/);
  await page.getByRole('dialog').getByRole('checkbox').first().click();
  await page.getByText('日常订金抵扣：1000.00').waitFor();
  await press(page, '确认');
  // 6558.00 less the earlier deposit of 1000.00 leaves 5558.00.
  await toPay(page, '5558.00');

  await press(page, '提交订单');
  await press(page, '顾客已同意，提交订单');
  await page.getByRole('heading', { name: '发货定金已提交' }).waitFor();
  await press(page, '返回首页');
  await page.getByRole('heading', { name: '工作台' }).waitFor();
});
