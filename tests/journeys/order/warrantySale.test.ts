/*
 * Sells a warranty through a partner's page and a cashier, then binds another to goods of the
 * other channel and releases it. The first journey carries a number from the partner's page
 * through the cashier to the order list, which ties the three together. The second ends with the
 * warranty unbound.
 */
import { expect, it } from 'vitest';
import { inPage } from '../../inPage.ts';
import { chooseState, findOrder, openOrders } from '../../orderSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('sells a warranty for goods of an order and takes the money on the phone', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await openOrders(page);
  await chooseState(page, '待收货/自提');
  await page.getByRole('listitem').filter({ hasText: '洗烘一体' }).first().getByText('洗烘一体').click();
  await press(page, '我知道了');
  await press(page, /延长保修/);
  await page.getByText('服务中心').waitFor();
  await page.getByText('延长保修', { exact: true }).last().click();

  const partner = inPage(page);
  await partner.getByText('延保三年').first().click();
  // The number is read before the payment, since it is what the cashier and the order list must
  // show again.
  const number = await partner.getByText(/^71\d+$/).innerText();
  await partner.getByText('去支付').click();
  await page.getByText('收银台').waitFor();
  // The host page names the cashier first, so the frame is asked for anew only after the partner's
  // page has given way.
  const cashier = inPage(page);
  await cashier.getByText(number).waitFor();
  await cashier.getByText('顾客已扫码付款').click();
  await cashier.getByRole('button', { name: '完成' }).click();
  await page.getByText('支付成功').waitFor();

  await press(page, '全部');
  const warranty = page.getByRole('listitem').filter({ hasText: number });
  await warranty.waitFor();
  // innerText reads once and does not retry, so the row is awaited before its state is checked.
  expect(await warranty.innerText()).not.toContain('待支付');
});

it('binds a warranty to goods from the other channel, and releases them', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await findOrder(page, '210011568');
  await expect.poll(() => page.getByRole('listitem').count()).toBe(1);
  await page.getByRole('listitem').getByText('延保一年').click();

  await press(page, '去绑定');
  await press(page, 'Brenna 订单');
  await page.getByRole('textbox', { name: '请输入顾客手机号' }).fill('13900000107');
  await page.getByRole('dialog').getByRole('button', { name: '查询' }).click();
  const goods = page.getByRole('checkbox').nth(1);
  // The first line of the text is taken as the name; the default is there for the type only, as
  // split always gives at least one part.
  const [name = ''] = (await goods.innerText()).split('\n');
  await goods.click();
  await press(page, '下一步');
  await press(page, '购买凭证');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '相册');
  await (await chooser).setFiles('docs/selvo.png');
  await press(page, '提交绑定');

  await button(page, '全部解绑').waitFor();
  await page.getByText(name).last().waitFor();
  await press(page, '全部解绑');
  await press(page, '确认');
  await button(page, '去绑定').waitFor();
  // The button to bind is back by now, so a count of 0 means that the goods are gone and not that
  // the page is still loading.
  expect(await page.getByText(name).count()).toBe(0);
});
