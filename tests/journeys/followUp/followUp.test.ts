/*
 * Plays five journeys of a guide who contacts customers: from an order, through the page of the
 * calling service, and from leads reached by the follow-up list. What a journey reads off the page
 * early on, such as a proxy number, a due text or a masked phone number, it uses later to
 * recognise the same record. Notes are fixed texts that must turn up again after saving.
 */
import { expect, it } from 'vitest';
import { inPage } from '../../inPage.ts';
import { openOrders } from '../../orderSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('the customer of an order is called, and what they said is there for the next call', async () => {
  const page = await open('&as=guide');
  await openOrders(page);
  await page.getByRole('listitem').filter({ hasText: '陆沉' }).first().click();
  await press(page, '我知道了');
  await press(page, '联系顾客');
  await press(page, '拨打电话');
  // The page shows the number with hyphens, the dialling step without them, so 170-1234-5678 is
  // awaited as 17012345678.
  const number = /170-\d{4}-\d{4}/.exec(await page.getByText(/^虚拟号码/).innerText())?.[0] ?? 'none';
  await press(page, '立即拨打');
  await page.getByText(number.replaceAll('-', '')).waitFor();
  await page.getByRole('button', { name: '取消' }).click();

  await press(page, '待跟进');
  await page.getByRole('textbox', { name: '备注' }).fill('周末带家人来看电视');
  await press(page, '保存');
  await page.getByText('已保存').waitFor();
  // count() answers at once, so it is polled until the form with its button has gone. Only then is
  // the next button pressed.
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
  // The lead is looked up anew at each use. This wait holds until the first item is one of the
  // chosen source, so that the text read next belongs to that lead and not to one from the
  // unfiltered list.
  await lead.getByText('日常订金').waitFor();
  const due = await lead.getByText(/前回访$/).innerText();
  await lead.getByText(due).click();

  await page.getByRole('button', { name: /^联系顾客/ }).click();
  await press(page, '有意向');
  await page.getByRole('textbox', { name: '备注' }).fill('月底来店付尾款');
  await press(page, '保存');
  await page.getByText('已保存').waitFor();
  await press(page, '返回');
  await page.getByRole('tab', { name: '已回访' }).waitFor();
  // The due text has to vanish before the tab is changed. Otherwise its absence could merely mean
  // that another tab is shown.
  await expect.poll(() => page.getByText(due).count()).toBe(0);
  await chooseTab(page, '已回访');
  await press(page, '日常订金');
  await page.getByText('月底来店付尾款').waitFor();
});

it('what is known about a customer stands there before they are called', async () => {
  const page = await open('&as=guide');
  await button(page, '顾客跟进').first().click();
  await press(page, '我知道了');
  await press(page, '主站潜客');
  await page.getByRole('listitem').first().getByText('主站潜客').click();
  await page
    .getByRole('button', { name: /^查看 .* 的资料$/ })
    .first()
    .click();
  await page.getByRole('heading', { name: '主站潜客' }).waitFor();
  await page.getByRole('heading', { name: '意向商品' }).waitFor();
  await press(page, '联系潜客');
  await button(page, '立即拨打').waitFor();
});

it('a customer of a lead is called, noted as to follow up with a time, and found again under that tab', async () => {
  const page = await open('&as=guide');
  await button(page, '顾客跟进').first().click();
  await press(page, '我知道了');
  await press(page, '小区潜客');
  // The number of customers in the text picks a lead with several of them, so that the tabs inside
  // it have something to divide.
  const lead = page.getByRole('listitem').filter({ hasText: '共 3 位顾客' }).first();
  await lead.getByText('小区潜客').click();

  await chooseTab(page, '未回访');
  const customer = page.getByRole('listitem');
  // This locator stands for whatever items are listed at the moment. Waiting for exactly one lets
  // the tab settle, and keeps the uses below from matching several items, which Playwright refuses
  // for a click or a text.
  await expect.poll(() => customer.count()).toBe(1);
  // A masked number such as 138****5678 identifies the customer: it must leave this tab once the
  // visit is noted, and appear under the one for follow-ups.
  const phone = await customer.getByText(/\d{3}\*{4}\d{4}/).innerText();
  await customer.getByRole('button', { name: '拨打电话' }).click();
  const number = /170-\d{4}-\d{4}/.exec(await page.getByText(/^虚拟号码/).innerText())?.[0] ?? 'none';
  await press(page, '立即拨打');
  await page.getByText(number.replaceAll('-', '')).waitFor();
  await page.getByRole('button', { name: '取消' }).click();

  await customer.getByRole('button', { name: '回访' }).click();
  await press(page, /^顾客意向/);
  await press(page, '待跟进');
  await press(page, /^下次跟进/);
  // The test picks no time of its own and confirms what the dialog offers.
  await press(page, '确定');
  await page.getByRole('textbox', { name: '备注' }).fill('月底交房后再联系');
  await press(page, '提交');
  await expect.poll(() => page.getByText(phone).count()).toBe(0);
  await chooseTab(page, '待跟进');
  await page.getByText('月底交房后再联系').waitFor();
  await page.getByText(phone).waitFor();
});
