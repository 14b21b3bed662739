/*
 * Follows one service order from a bank transfer to its refund, with a guide and a manager on
 * separate pages. The guide announces the transfer, waits until the order offers a refund, and
 * files it with the details of a bank account. The manager then approves it inside an embedded
 * page, and the guide finds the refund and its account under the customer's contract. The order is
 * held by its id throughout, because its state and buttons change along the way.
 */
import { expect, it } from 'vitest';
import { inPage, pressInPage } from '../../inPage.ts';
import { findOrder, orderCard, orderIdIn } from '../../orderSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a service that was paid by transfer is refunded to a bank account, once the manager agrees', async () => {
  const page = await open('&as=guide');
  await findOrder(page, '新风系统安装');
  const unpaid = page.getByRole('listitem').filter({ hasText: '去支付' }).first();
  await unpaid.getByText('新风系统安装').waitFor();
  // A card found by 去支付 would no longer match once the order is paid, so the locator is rebuilt on
  // the id.
  const order = orderCard(page, await orderIdIn(unpaid));
  await order.getByRole('button', { name: '去支付' }).click();
  await press(page, '对公转账');
  await press(page, '确认转账并复制付款信息');
  await page.getByText('已复制').waitFor();
  await press(page, '返回');
  await press(page, '返回');

  // The money takes a while.
  const refund = order.getByRole('button', { name: '申请退款' });
  // Each round leaves the tab and returns, then waits for the card before counting, because a
  // count taken while the list is still empty would be 0 for the wrong reason. Rounds are three
  // seconds apart.
  await expect
    .poll(
      async () => {
        await chooseTab(page, '报价单');
        await chooseTab(page, '销售单');
        await order.waitFor();
        return refund.count();
      },
      { interval: 3000 },
    )
    .toBe(1);
  await refund.click();
  await press(page, /^退款原因/);
  await page.getByRole('option', { name: '顾客改变主意' }).waitFor();
  await press(page, '确定');
  await press(page, '提交申请');
  // The first submission lacks the bank details on purpose: it must be stopped with a request for
  // the province and city.
  await page.getByText('请选择开户省市').waitFor();
  await press(page, /^开户省市/);
  await page.getByRole('radio', { name: '浙江省' }).click();
  await page.getByRole('radio', { name: '杭州市' }).click();
  await press(page, /^开户支行/);
  await page.getByRole('searchbox').fill('滨江区');
  await press(page, '搜索');
  await press(page, '江海银行杭州市滨江区支行');
  await page.getByRole('textbox', { name: '账户名称' }).fill('杭州岑阳设计工作室');
  // Typed in groups of four, and expected further down without the spaces, as 6200000000000418.
  await page.getByRole('textbox', { name: '银行账号' }).fill('6200 0000 0000 0418');
  await press(page, '审批流程预览');
  await page.getByText('周远').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click();
  await press(page, '提交申请');
  await page.getByText('退款申请已提交').waitFor();
  await order.waitFor();

  const manager = await open('&as=manager');
  await button(manager, '审批').first().click();
  await button(manager, /^服务退款.+林夏/)
    .first()
    .click();
  await inPage(manager).getByText('新风系统安装').waitFor();
  await pressInPage(manager, '通过');
  // The embedded page closes once the approval is through; the guide's page is looked at only
  // after that.
  await manager.locator('iframe').waitFor({ state: 'detached' });

  await press(page, '返回');
  await button(page, '更多').first().click();
  await press(page, '智能舒适家');
  await press(page, /^合同开单/);
  await page.getByRole('listitem').getByText('岑*', { exact: true }).first().click();
  await press(page, '服务退款');
  await page.getByRole('dialog').getByText('已退款').waitFor();
  await page.getByRole('dialog').getByText('新风系统安装').click();
  await page.getByText('江海银行杭州市滨江区支行').waitFor();
  await page.getByText('6200000000000418').waitFor();
});
