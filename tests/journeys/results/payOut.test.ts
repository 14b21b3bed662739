/*
 * Files the details for paying out commission, and answers the daily question, in a mini-app whose
 * forms open on the surrounding page. Calls with inPage act inside the mini-app, while press and
 * button act on the page around it. A step often starts in one and is confirmed in the other, so
 * the forms must close before the mini-app is used again.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { inPage, pressInPage } from '../../inPage.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { open, openLogin } = signInPages();

async function openPayOuts(page: Page): Promise<void> {
  await button(page, '更多').first().click();
  await button(page, '员工佣金').last().click();
  await pressInPage(page, '佣金发放');
}

/** Holds a card before the camera that a form has opened. */
async function photograph(page: Page, card: string): Promise<void> {
  // The order is fixed: the card is put before the camera, then the picture is taken, then
  // accepted. The form must have opened the camera already.
  await press(page, '给相机看');
  await press(page, card);
  await press(page, '拍照');
  await press(page, '使用');
}

it('who gets commission, and on which account, is filed from the mini-app and passes', async () => {
  const page = await open('&as=guide');
  await openPayOuts(page);
  await pressInPage(page, '实名认证 未认证');

  await press(page, '实名认证 未认证');
  await button(page, '拍人像面').waitFor();
  // The browser's own back button closes what is on top, not a page of the mini-app below.
  await page.evaluate(() => history.back());
  // The form alone has gone. Its row can be pressed again right below, so the page beneath has
  // stayed where it was.
  await button(page, '拍人像面').waitFor({ state: 'detached' });
  await press(page, '实名认证 未认证');
  await press(page, '拍人像面');
  // A blurred card has to be refused with a message and leave the form ready for a second try.
  await photograph(page, '模糊的身份证');
  await page.getByText('未能识别身份证，请重新拍摄').waitFor();
  await press(page, '拍人像面');
  await photograph(page, '身份证人像面');
  await page.getByText('人像面已识别').waitFor();
  await press(page, '拍国徽面');
  await photograph(page, '身份证国徽面');
  await page.getByText('国徽面已识别').waitFor();
  // The name was not typed; it must have come from the photographed card.
  expect(await page.getByRole('textbox', { name: '姓名' }).inputValue()).toBe('林夏');
  await page.getByRole('link', { name: '《佣金发放协议》' }).click();
  await press(page, '已阅读');
  await page.getByRole('checkbox').click();
  await press(page, '提交认证');
  await page.getByRole('status').getByText('审核中').waitFor();

  await press(page, '返回');
  await press(page, '返回');
  // The review takes some seconds.
  await expect
    .poll(
      async () => {
        // Leaving and opening the page again loads the state afresh. Either state is awaited
        // before the count, which would otherwise give 0 on a page still loading.
        await pressInPage(page, '返回');
        await pressInPage(page, '佣金发放');
        await inPage(page)
          .getByText(/审核中|已认证/)
          .first()
          .waitFor();
        return inPage(page).getByText('已认证').count();
      },
      { interval: 2000 },
    )
    .toBe(1);

  await pressInPage(page, '收款银行卡 待填写');
  await press(page, '银行卡信息 待填写');
  await press(page, '拍银行卡');
  await photograph(page, '银行卡');
  // The number is read from the photograph, so the field is polled until it begins with 62 and
  // ends in 07, with digits in between.
  await expect.poll(() => page.getByRole('textbox', { name: '银行卡号' }).inputValue()).toMatch(/^62\d+07$/);
  await press(page, '开户银行 请选择');
  await press(page, '江海银行');
  await press(page, '开户省市 请选择');
  // The arrow key moves the list of cities on by one, and the new city must be selected before it
  // is confirmed.
  await page.getByRole('listbox', { name: '城市' }).press('ArrowDown');
  await page.getByRole('option', { name: '绍兴市', selected: true }).waitFor();
  await press(page, '确定');
  await press(page, '开户支行 请选择');
  await press(page, /越城区支行$/);
  await press(page, '保存');
  await page.getByText('江海银行(0007)').waitFor();
  await press(page, '返回');
  await inPage(page).getByText('江海银行(0007)').waitFor();
});

it('a pay-out that came back from the bank goes to another account', async () => {
  const page = await open('&as=manager');
  await openPayOuts(page);
  await pressInPage(page, /银行退回，请更正账户/);
  await press(page, /^银行卡信息 东浙银行/);
  await page.getByRole('textbox', { name: '银行卡号' }).fill('6200000000000000999');
  await press(page, '保存');
  // Both forms have closed.
  await inPage(page).getByText('银行退回，请更正账户').waitFor({ state: 'detached' });
  // The account as a whole must stand there once, with the bank kept and the new number in place.
  expect(await inPage(page).getByText('东浙银行(2046)').count()).toBe(1);
});

it('a manager is asked one question a day', async () => {
  const page = await openLogin();
  await signIn(page, 'classicManager');
  // Sending without a choice must be refused, and the question must stay open.
  await pressInPage(page, '提交');
  await inPage(page).getByText('请选择一项').waitFor();
  await inPage(page).getByRole('radio').first().click();
  await pressInPage(page, '提交');
  await page.locator('iframe').waitFor({ state: 'detached' });
  // Leaving the home tab and returning gives the question a chance to come back. The home's own
  // text is awaited before the frames are counted, since a count of zero too early would say
  // nothing.
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('tab', { name: '首页' }).click();
  await page.getByText('岁末焕新月').waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
});
