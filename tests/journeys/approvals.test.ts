/*
 * Plays a seller and a manager on two pages at once. The seller's list of quotations stays open
 * while the manager agrees to a discount on a terminal, and both pages are then checked for the
 * outcome. The amount read from the manager's page is what ties the two together.
 */
import { expect, it } from 'vitest';
import { openOrders } from '../orderSteps.ts';
import { button, press, signInPages } from '../signIn.ts';

const { open } = signInPages();

it('a manager agrees to a discount on a terminal, and the quotation waits to be submitted', async () => {
  const seller = await open('&as=guide');
  await openOrders(seller);
  await seller.getByRole('tab', { name: '报价单' }).click();
  await press(seller, '待审批');

  const page = await open('&client=PDA&as=manager');
  await button(page, '审批').first().click();
  await page
    .getByRole('button', { name: /^门店立减申请/ })
    .first()
    .click();
  // The sum stands in the element after its label, and picks out the seller's row for the same
  // application.
  const sum = await page.getByText('应付金额').locator('xpath=following-sibling::*').innerText();
  const quotation = seller.getByRole('listitem').filter({ hasText: sum });
  await quotation.getByText('审批流程进行中').waitFor();

  await press(page, '同意');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('老顾客，可以');
  await dialog.getByRole('button', { name: '同意' }).click();
  await page.getByText('店长已同意').waitFor();
  expect(await button(page, '驳回').count()).toBe(0);
  await press(page, '返回');
  await page.getByRole('tab', { name: '已审批' }).click();
  await page
    .getByRole('button', { name: /^门店立减申请.*已通过/ })
    .first()
    .waitFor();

  await press(seller, '待提交');
  await quotation.getByRole('button', { name: '提交订单' }).waitFor();
});
