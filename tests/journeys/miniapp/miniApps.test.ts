/*
 * Drives embedded pages through a store's daily work: taking money, a counter sale, a task done
 * once, menus, a lesson without a network, a yearly report, news and a work order. Each test opens
 * a page of its own through signInPages and moves between the host page (page, press) and the
 * embedded one (inPage, pressInPage). Waits for visible words hold the steps in order, so that a
 * step begins once the one before has shown its result. Some journeys also wait until the iframe
 * is detached before they go on.
 */
import { expect, it } from 'vitest';
import { inPage, pressInPage } from '../../inPage.ts';
import { findUnpaid, orderCard } from '../../orderSteps.ts';
import { agree, answer, scanPhone, toPay } from '../../saleSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin, open } = signInPages();

it("an order in Hong Kong is paid with the code of the customer's phone", async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  const orderId = await findUnpaid(page);
  const order = orderCard(page, orderId);
  await order.getByRole('button', { name: '去支付' }).click();

  await inPage(page).getByText(`订单编号 ${orderId}`).waitFor();
  await pressInPage(page, '扫顾客付款码');
  // The same number is now awaited on the host page: the order has crossed over from the embedded
  // page, and the two presses that follow act on the host.
  await page.getByText(`订单编号 ${orderId}`).waitFor();
  await press(page, '给相机看');
  await press(page, '顾客的付款码');
  await inPage(page).getByText('等待顾客在手机上确认').waitFor();
  await answer(page, '付款');
  await inPage(page).getByText('已收款').waitFor();
  await pressInPage(page, '完成');
  // Which unpaid order findUnpaid gives is not fixed here, so either state is accepted after the
  // payment.
  await order.getByText(/待发货|待自提/).waitFor();
});

it('a counter chooses goods, turns them into an order of the customer, and takes the money', async () => {
  const page = await open('&as=cpos');
  // Something is unread.
  await page.getByRole('tab', { name: /^消息 \d+$/ }).waitFor();
  await inPage(page).getByRole('searchbox').fill('100202926');
  // Nothing submits the search, so the poll waits until the list has narrowed to a single product.
  // Pressing earlier could meet the buttons of other goods.
  await expect.poll(() => inPage(page).getByRole('button', { name: /^增加/ }).count()).toBe(1);
  await pressInPage(page, /^增加/);
  await pressInPage(page, '一键下单');
  await press(page, '我知道了');
  await agree(page, '裴行');
  await press(page, /^去结算/);
  await toPay(page, '349.00');
  await press(page, '提交订单');
  await page.getByRole('img', { name: '请顾客使用微信扫码' }).waitFor();
  await press(page, '返回');
  // The next customer begins with nothing.
  await inPage(page).getByText('已选 0 件').waitFor();

  await pressInPage(page, '订单管理');
  // More than one entry may name this customer, and a click accepts a single match only, hence the
  // first.
  const quotation = page.getByRole('listitem').filter({ hasText: '裴行' }).first();
  await quotation.getByRole('button', { name: '提交订单' }).click();
  await press(page, '不使用');
  await scanPhone(page);
  await answer(page, '付款');
  await page.getByText('支付成功').waitFor();
  await press(page, '返回');
  await inPage(page).getByText('¥349.00').first().waitFor();
});

it('a task of the store is done once', async () => {
  const page = await open('&as=manager2');
  await page.getByText('运营任务').first().click();
  await pressInPage(page, /^会员回访登记/);
  await pressInPage(page, '提交');
  // The pattern wants the finished state after the deadline, so this press waits until the task is
  // listed as done, then opens it again.
  await pressInPage(page, /^会员回访登记.*截止.*已完成/);
  await inPage(page)
    .getByText(/^江一帆 .*完成$/)
    .waitFor();
  // count() does not wait. The line that tells who finished the task must be on show first, or a
  // missing button would prove nothing.
  expect(await inPage(page).getByRole('button', { name: '提交' }).count()).toBe(0);
});

it('each mini-app of the menus shows what the store has, and leads back', async () => {
  const page = await open('&as=manager');
  await button(page, '更多').first().click();
  // The home has some of these buttons too, until the page of all has come.
  await button(page, '成长中心').waitFor();
  // Each key is the label of a menu, each value a piece of text that its page must show.
  const apps = { 经营看板: '近 7 天', 员工佣金: '销售佣金', 销售目标: '每天需要', 成长中心: '已学 0 / 5 节' };
  for (const [menu, words] of Object.entries(apps)) {
    await button(page, menu).last().click();
    await inPage(page).getByText(words).first().waitFor();
    await pressInPage(page, '返回');
    // Without this wait the next round could look for its words in the page that is still closing.
    await page.locator('iframe').waitFor({ state: 'detached' });
  }
});

it('an installed mini-app opens without a network, and keeps what is done in it', async () => {
  const page = await open('&as=manager');
  await button(page, '更多').first().click();
  const openCenter = () => button(page, '成长中心').last().click();
  await openCenter();
  await inPage(page).getByText('已学 0 / 5 节').waitFor();
  await pressInPage(page, '返回');
  await page.locator('iframe').waitFor({ state: 'detached' });

  // The first visit was made with a network and has ended. From here the browser context is
  // offline, so the second visit must open without one.
  await page.context().setOffline(true);
  await openCenter();
  await pressInPage(page, /^开场/);
  await pressInPage(page, '学完了');
  // The first visit showed 0 of 5; one finished lesson makes it 1 of 5.
  await inPage(page).getByText('已学 1 / 5 节').waitFor();
});

it("a banner of the home leads to a staff member's own year", async () => {
  const page = await open('&as=guide');
  await button(page, /^年度报告/)
    .first()
    .click();
  await inPage(page).getByText('卖得最多的品类').waitFor();
  await page.keyboard.press('Escape');
  await page.locator('iframe').waitFor({ state: 'detached' });
});

it('news are read, and a work order is written', async () => {
  const page = await open('&as=guide');
  await page.getByText('元旦营业时间安排').click();
  await inPage(page).getByText('12 月 31 日营业至 22:00').waitFor();
  await pressInPage(page, '返回');
  // Back led from the first item to a list that is still embedded, so the next item is pressed
  // there and not on the host page.
  await pressInPage(page, /^旧机换新上门流程调整/);
  await inPage(page).getByText('冰箱提前 24 小时清空').waitFor();

  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('意见反馈').click();
  await pressInPage(page, '新建工单');
  await pressInPage(page, '提交');
  // A work order without a description is not accepted; the form asks for one.
  await inPage(page).getByText('请输入问题描述').waitFor();
  await inPage(page).getByRole('textbox').fill('扫码后没有反应');
  // Leaving the form must not lose the text. The second form is sent without typing again, and the
  // same words must appear at the end.
  await pressInPage(page, '返回');
  await pressInPage(page, '新建工单');
  await pressInPage(page, '提交');
  await pressInPage(page, '完成');
  await inPage(page).getByText('扫码后没有反应').waitFor();
});
