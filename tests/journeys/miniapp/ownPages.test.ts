/*
 * Follows messages, an approval, a work order and menus into embedded pages and back to the host
 * page. What is done inside must show there with the name of whoever did it, and the sites behind
 * the pages must know who is signed in. The tests go by roles: as guide the name shown is 林夏, as
 * manager it is 周远.
 */
import { expect, it } from 'vitest';
import { inPage, pressInPage } from '../../inPage.ts';
import { home, press, signIn, signInPages } from '../../signIn.ts';

const { open, openLogin } = signInPages();

it('a message leads to the customers of today, and one of them is received', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await press(page, '消息');
  await page.getByRole('tab', { name: /^服务/ }).first().click();
  await page.getByRole('button', { name: /前置品类到店提醒/ }).click();
  await pressInPage(page, /^15:00 周女士/);
  await inPage(page).getByText('一拖四方案与报价').waitFor();
  await pressInPage(page, '已接待');
  // The pattern now asks for the received state too, so the entry is opened again only after the
  // list has taken it over.
  await pressInPage(page, /^15:00 周女士.*已接待/);
  await inPage(page)
    .getByText(/^林夏 .*接待$/)
    .waitFor();
});

it('an approval is read before it is refused, and is gone from the home', async () => {
  const page = await open('&as=manager');
  await press(page, '消息');
  await page.getByRole('tab', { name: /^审批/ }).first().click();
  // A locator searches anew at each use, so the same one serves to open the message again after
  // the refusal.
  const message = page.getByRole('button', { name: /顾客退货申请/ }).first();
  await message.click();
  await inPage(page).getByText('签收第 3 天，尺寸与橱柜不符，未安装').waitFor();
  // The page and its dialog both have a button named 驳回. The first opens the question, and the one
  // inside the dialog confirms it.
  const question = inPage(page).getByRole('dialog');
  const refuse = question.getByRole('button', { name: '驳回' });
  await pressInPage(page, '驳回');
  await refuse.click();
  await inPage(page).getByText('请填写驳回原因').waitFor();
  // The refusal without a reason was turned down, so the question is opened once more and answered
  // with one.
  await pressInPage(page, '驳回');
  await question.getByRole('textbox').fill('包装已拆开');
  await refuse.click();
  await inPage(page).getByText('已驳回').waitFor();
  // Nothing is pressed to close the page; it goes by itself after the refusal.
  await page.locator('iframe').waitFor({ state: 'detached' });
  await message.click();
  await inPage(page).getByText('周远已驳回').waitFor();
  await inPage(page).getByText('包装已拆开').waitFor();
  expect(await inPage(page).getByRole('button', { name: '通过' }).count()).toBe(0);
});

it('a work order leads to customer service, which knows who asks', async () => {
  const page = await open('&as=guide');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('意见反馈').click();
  await pressInPage(page, '联系客服');
  await inPage(page).getByText('林夏').waitFor();
  await press(page, '返回');
  await inPage(page).getByText('价签打印出来缺一行促销价').waitFor();
});

it('the sites behind menus know who is signed in, and lead back', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  for (const [menu, words] of [
    ['前置品类', '中央空调'],
    ['服务单', '等待安装'],
  ] as const) {
    await page.getByRole('button', { name: '更多', exact: true }).first().click();
    await press(page, menu);
    await inPage(page).getByText(words).waitFor();
    // Two steps lead back: this one closes the embedded site, and the host's own back leaves the
    // page of all menus, so the next round starts from the home.
    await pressInPage(page, '←');
    await page.locator('iframe').waitFor({ state: 'detached' });
    await press(page, '返回');
  }
  await home(page).waitFor();
});
