/*
 * Buys a prepaid offer in cash for a customer and asks for the money of one coupon back. The guide
 * files the refund from the paid order, a manager approves it on a second page, and the guide's
 * page shows the new state. The order has to be paid first, as the refund is requested on its
 * unused coupon.
 */
import { it } from 'vitest';
import { decide } from '../../decide.ts';
import { pressInPage } from '../../inPage.ts';
import { agree } from '../../saleSteps.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a customer pays ahead, and gets the money of one coupon back', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await button(page, '预存').first().click();
  await chooseTab(page, '进行中');
  await button(page, /^岁末焕新预存/).click();
  await press(page, '立即预存');
  await agree(page, '叶知秋');
  await press(page, '增加数量');
  await page.getByRole('textbox', { name: '手机号' }).fill('13900000103');
  await press(page, '提交订单');
  await pressInPage(page, '已收现金');
  await pressInPage(page, '完成');
  const order = page.getByRole('listitem').first();
  await order.getByText('未使用').waitFor();
  await order.getByRole('button').first().click();
  await button(page, '申请退款').first().click();
  await press(page, /^退款原因/);
  await page.getByRole('radio', { name: '顾客不再需要' }).click();
  // Looked for inside the dialog, so that no button of the same name on the form behind it is
  // pressed.
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click();
  await press(page, '提交申请');
  await press(page, '退款记录');
  // The newest refund is taken to be the first in the list, and the same locator opens it after
  // the decision.
  const refund = page.getByRole('listitem').first();
  await refund.getByText('待审批').waitFor();

  await decide(await open('&as=manager'), /^预存退款/, '同意', '已与顾客核实');

  await refund.getByRole('button').first().click();
  // Approval moves the refund from 待审批 to 待退款; the journey ends there, before any money is
  // returned.
  await page.getByRole('heading', { name: '待退款' }).waitFor();
});
