/*
 * Plays three journeys of a guide who contacts customers: from an order, through the page of the
 * calling service, and from a list of leads. The first and the third write a note and look for its
 * text again afterwards, which shows that it was kept. Steps mostly wait for a visible text before
 * going on, because a press made too early would meet the page before.
 */
import { expect, it } from 'vitest';
import { inPage } from '../inPage.ts';
import { openOrders } from '../orderSteps.ts';
import { button, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

it('the customer of an order is called, and what they said is there for the next call', async () => {
  const page = await open('&as=guide');
  await openOrders(page);
  await page.getByRole('listitem').filter({ hasText: '陆沉' }).first().click();
  await press(page, '我知道了');
  await press(page, '联系顾客');
  await press(page, '拨打电话');
  // Read before dialling, since the next page is checked against it: 170-1234-5678 here is awaited
  // there as 17012345678. Without a match the text becomes "none", and that is then looked for.
  const number = /170-\d{4}-\d{4}/.exec(await page.getByText(/^虚拟号码/).innerText())?.[0] ?? 'none';
  await press(page, '立即拨打');
  await page.getByText(number.replaceAll('-', '')).waitFor();
  await page.getByRole('button', { name: '取消' }).click();

  await press(page, '待跟进');
  await page.getByRole('textbox', { name: '备注' }).fill('周末带家人来看电视');
  await press(page, '保存');
  await page.getByText('已保存').waitFor();
  await expect.poll(() => button(page, '保存').count()).toBe(0);
  await press(page, '联系顾客');
  await page.getByText('周末带家人来看电视').waitFor();
});

it('a customer whom the calling service calls is reached through its page', async () => {
  const page = await open('&as=guide', ['microphone']);
  await button(page, '更多').first().click();
  await button(page, '日常订金').first().click();
  await page
    .getByRole('button', { name: /^联系顾客 岑/ })
    .first()
    .click();
  await press(page, '拨打电话');
  await press(page, '立即拨打');
  await inPage(page).getByText('号码已隐藏').waitFor();
});

it('a lead is found by its source, and once its customer was called it stands among those who were', async () => {
  const page = await open('&as=guide');
  await button(page, '顾客跟进').first().click();
  await press(page, '我知道了');
  await press(page, '日常订金');
  const lead = page.getByRole('listitem').first();
  await lead.getByText('日常订金').waitFor();
  // This text is the mark of the lead. After the call it must be gone from the whole page, so no
  // other listed lead may carry the same one.
  const due = await lead.getByText(/前回访$/).innerText();
  await lead.getByText(due).click();

  await page.getByRole('button', { name: /^联系顾客/ }).click();
  await press(page, '有意向');
  await page.getByRole('textbox', { name: '备注' }).fill('月底来店付尾款');
  await press(page, '保存');
  await page.getByText('已保存').waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '已回访' }).waitFor();
  await expect.poll(() => page.getByText(due).count()).toBe(0);
  await page.getByRole('tab', { name: '已回访' }).click();
  await press(page, '日常订金');
  await page.getByText('月底来店付尾款').waitFor();
});
