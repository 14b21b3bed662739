/*
 * Follows staff points across accounts, from the home page into 员工积分 and back out through what
 * other people then see. The helper points opens a page for one account and client type by way of
 * the address, so a test can hold two accounts at once. In the first test the manager's and the
 * guide's pages stay open together, and a deduction booked on one has to reach the other, be
 * appealed there and show as void on the first. The other tests use up a manager's cards and
 * confirm a month on a terminal.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

/**
 * Opens a form row, presses the given names in order and confirms. A name may be a radio or a
 * plain button, so a two-level choice works in one call: '顾客接待' opens its group, '离岗未交接' is picked
 * inside it, then 确定 closes the sheet.
 */
const choose = async (page: Page, row: RegExp, ...names: string[]) => {
  await press(page, row);
  for (const name of names) {
    const option = page.getByRole('radio', { name });
    await option.or(button(page, name)).click();
  }
  await press(page, '确定');
};
const points = async (account: string, client = 'APP') => {
  const page = await open(`&as=${account}&client=${client}`);
  await button(page, '员工积分').first().click();
  return page;
};

it('takes points from a colleague, who appeals and gets them back', async () => {
  const manager = await points('manager');
  await press(manager, /^积分扣减/);
  await press(manager, '扣减积分');
  await choose(manager, /^被扣减员工/, '林夏');
  await choose(manager, /^扣减项/, '顾客接待', '离岗未交接');
  await press(manager, 'AI 帮写');
  const reason = manager.getByRole('textbox', { name: '扣减理由' });
  // The text arrives some time after the press, so the field is polled; confirming must wait until
  // the reason is in.
  await expect.poll(() => reason.inputValue()).toBe('离岗时未安排同事接替');
  await press(manager, '确认扣减');
  const booked = button(manager, /^离岗未交接 -2/).first();
  await booked.waitFor();

  const guide = await points('guide');
  await chooseTab(guide, '扣减');
  await button(guide, '申诉').first().click();
  // The list below shows it, too, until this page has covered it.
  await guide.getByText('离岗时未安排同事接替').last().waitFor();
  await guide.getByRole('textbox', { name: '申诉理由' }).fill('当天由唐莉接替');
  await press(guide, '图片凭证');
  // The wait starts before the press, because an event that fires earlier than its listener is
  // lost.
  const chooser = guide.waitForEvent('filechooser');
  await press(guide, '相册');
  await (await chooser).setFiles('docs/selvo.png');
  await press(guide, '提交申诉');
  await guide.getByText('申诉中', { exact: true }).first().waitFor();

  // The review takes a few seconds.
  await expect
    .poll(async () => {
      // Every round opens the details afresh, reads the heading and goes back, so the next round
      // starts from the same list.
      await button(guide, '申诉详情').first().click();
      const outcome = await guide.getByRole('heading', { name: /^申诉/ }).textContent();
      await press(guide, '返回');
      return outcome;
    })
    .toBe('申诉成功');
  await press(guide, '返回');
  await press(manager, '返回');
  await press(manager, /^积分扣减/);
  await manager.getByText('(已失效)').first().waitFor();
});

it('grants cards until none is left', async () => {
  const page = await points('manager2');
  await page.getByText('还有 2 张积分卡没有发放').waitFor();
  await press(page, /^积分发放/);
  // Two rounds use up the two cards announced above. A third press on 发放积分 then brings the alert
  // instead of the form.
  for (const name of ['服务之星', '金点子']) {
    await press(page, '发放积分');
    await choose(page, /^获得员工/, '顾伟');
    await choose(page, /^积分卡/, name);
    await page.getByRole('textbox', { name: '发放理由' }).fill('周末主动加班');
    await press(page, '确认发放');
    await page.getByText('周末主动加班').first().waitFor();
  }
  await press(page, '发放积分');
  await page.getByRole('alert').getByText('积分卡已全部发放').waitFor();
  await press(page, '返回');
  await page.getByText('积分卡已全部发放').waitFor();

  const colleague = await points('cobuild');
  // Both grants carry the same reason, so the colleague must see it exactly twice.
  await expect.poll(() => colleague.getByText('周末主动加班').count()).toBe(2);
});

it('confirms the basic operations of a month on a terminal', async () => {
  const page = await points('guide', 'PDA');
  await press(page, '基础运营');
  await press(page, /^确认/);
  await page.getByRole('alert').getByText('已确认').waitFor();
  await button(page, /^确认/).waitFor({ state: 'detached' });
});
