/*
 * Two journeys change how an order is delivered: one moves the day and looks at the order again,
 * the other books a courier for a sample and cancels it. Both read the order number from the row
 * first and use it later, because the row is first found by words or buttons that the change
 * itself may take away.
 */
import { expect, it } from 'vitest';
import { chooseState, openOrders, orderCard, orderIdIn } from '../../orderSteps.ts';
import { button, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

it('moves the delivery of an order to another day, which the order shows from then on', async () => {
  const page = await openLogin();
  await signIn(page, 'guide');
  await openOrders(page);
  await press(page, '待发货');
  // The text of a row runs over several lines, and the s flag lets the dot cross them. The row
  // must name the customer and offer the change as well.
  const order = page
    .getByRole('listitem')
    .filter({ hasText: /温静.*改收货信息/s })
    .first();
  const number = await orderIdIn(order);
  await order.getByRole('button', { name: '改收货信息' }).click();

  const time = page.getByRole('button', { name: /^配送时间/ });
  // The label holds the chosen time, so the old one is kept to see it change.
  const before = await time.getAttribute('aria-label');
  await time.click();
  const days = page.getByRole('radiogroup', { name: '配送时间' }).getByRole('radio');
  // The last choice is taken, which has to differ from the one already set: the poll below waits
  // for a new label.
  await days.last().click();
  // Only the part before the first space is kept, so "A B" gives "A".
  const day = (await days.last().innerText()).split(' ')[0] ?? '';
  await press(page, '确认');
  await expect.poll(() => time.getAttribute('aria-label')).not.toBe(before);
  expect(await time.getAttribute('aria-label')).toContain(day);
  await press(page, '确认修改');
  await page.getByText('提交成功').waitFor();

  // The order is opened afresh by its number, so the day must come from the order and not from the
  // form just left.
  await orderCard(page, number).getByRole('button', { name: '改收货信息' }).click();
  await page.getByRole('button', { name: new RegExp(`^配送时间 ${day}`) }).waitFor();
});

it('sends a sample by courier in Hong Kong, and calls it back', async () => {
  const page = await openLogin();
  await signIn(page, 'multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await openOrders(page);
  await chooseState(page, '待收货/自提');
  const search = page.getByRole('searchbox');
  await search.fill('61230101');
  await search.press('Enter');
  const row = page.getByRole('listitem').filter({ hasText: '何嘉欣' });
  // The customer may have several orders; only one that still offers the courier will do.
  const waiting = row.filter({ has: page.getByRole('button', { name: '申请配送' }) }).first();
  const number = await orderIdIn(waiting);
  await waiting.getByRole('button', { name: '申请配送' }).click();

  await page.getByRole('radio', { name: '即日速遞' }).click();
  const time = page.getByRole('button', { name: /^取件时间/ });
  await time.click();
  // The field is named 取件时间, but its choices stand in a group named 配送时间.
  await page.getByRole('radiogroup', { name: '配送时间' }).getByRole('radio').last().click();
  await press(page, '确认');
  await press(page, '申请配送');
  await page.getByText('已预约配送').waitFor();

  await press(page, '全部');
  await orderCard(page, number).click();
  // The row offers it, too: only the order's own page has the heading.
  await page.getByRole('heading', { name: '待发货' }).waitFor();
  await press(page, '配送安装');
  await page.getByText('待取件').waitFor();
  await press(page, '取消配送');
  await press(page, '确认');
  // The offer to book comes back only if the cancelled courier no longer holds the order.
  await button(page, '申请配送').waitFor();
});
