/*
 * Checks the home page as staff of different roles meet it: guide, manager, shopkeeper, operations
 * and head office. Each journey signs in from the login page and then waits for figures or entries
 * that belong to the role. Two of them are about timing: two colleagues deal with the same
 * approval, and an answer for the old store arrives after that for the new one.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { inPage } from '../../inPage.ts';
import { button, home, press, signIn, signInPages } from '../../signIn.ts';

const { openLogin } = signInPages();

async function enter(account: string, query?: string): Promise<Page> {
  const page = await openLogin(query);
  await signIn(page, account);
  await home(page).waitFor();
  return page;
}
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/** The tools at the top, up to the way to all of them. */
async function tools(page: Page): Promise<string[]> {
  // Buttons without text give empty names, which are dropped before the cut: "", "A", "B", "更多",
  // "C" becomes "A", "B". The texts are read at once without waiting, which is why the callers
  // poll.
  const names = await page.getByRole('button').allInnerTexts();
  return names.filter(Boolean).slice(0, names.filter(Boolean).indexOf('更多'));
}

it('a guide looks at their month, arranges their tools and finds goods to recommend', async () => {
  const page = await enter('guide');
  await page.getByText('GMV 销售额').waitFor();
  await press(page, '展开');
  await press(page, '显示金额');
  await page.getByText('182.00').waitFor();

  await expect.poll(() => tools(page)).toContain('样机销售');
  await button(page, '更多').first().click();
  await title(page, '工作台').waitFor();
  await press(page, '编辑');
  await press(page, '对公销售 添加');
  await press(page, '保存');
  await title(page, '工作台').waitFor();
  await press(page, '返回');
  // A tool that was just added goes to the end of the row, right before the button for more.
  await expect.poll(async () => (await tools(page)).at(-1)).toBe('对公销售');

  await page.getByRole('tab', { name: '主推', exact: true }).click();
  // Wheel events go to whatever lies under the mouse, so it has to stand over the goods first.
  await page.mouse.move(190, 400);
  const goods = () => page.getByText('预估佣金').count();
  // The poll itself does the scrolling: each try turns the wheel by 900 pixels and then counts,
  // until more than 20 goods are there.
  await expect.poll(() => page.mouse.wheel(0, 900).then(goods)).toBeGreaterThan(20);
});

it('a manager sees the warning of their store and passes an approval', async () => {
  const page = await enter('manager2');
  await page.getByText('门店处于黄色预警').waitFor();
  await page.getByText('261', { exact: true }).waitFor();
  await page.getByText('样机调价申请').waitFor();
  await button(page, '一键通过').first().click();
  await page.getByText('操作成功').waitFor();
  await page.getByText('样机调价申请').waitFor({ state: 'detached' });
  // After a fresh load the approval must still be gone, so it was not just taken off the screen.
  // The other approval is awaited first, because a count taken before the list is there would be 0
  // anyway.
  await page.reload();
  await page.getByText('门店间调货申请').waitFor();
  expect(await page.getByText('样机调价申请').count()).toBe(0);
});

it('a shopkeeper opens what the banner tells of and the messages, and comes back to the figures', async () => {
  const page = await enter('shopkeeper');
  for (const [name, place, text] of [
    [/^旧机换新机/, inPage(page), '主推商品'],
    ['消息', page, '近一年'],
  ] as const) {
    await page.getByText('成交顾客').waitFor();
    await press(page, name);
    await place.getByText(text).waitFor();
    await place.getByRole('button', { name: '返回' }).click();
  }
  await page.getByText('成交顾客').waitFor();
});

it('who runs the operations is told when a colleague was first', async () => {
  // Both are signed in before either acts, so that both lists can still hold the approval.
  const [page, colleague] = [await enter('operations'), await enter('operations')];
  // The order matters: the colleague passes the approval first, and the page that still shows it
  // is then told so. On both pages the entry has to disappear.
  for (const { text, on } of [
    { text: '操作成功', on: colleague },
    { text: '此审批已由同事处理', on: page },
  ]) {
    await on.getByText('样机调价申请').waitFor();
    await button(on, '一键通过').first().click();
    await on.getByText(text).waitFor();
    await on.getByText('样机调价申请').waitFor({ state: 'detached' });
  }
});

it('head office changes the store while its figures load, and sees only those of the new one', async () => {
  const page = await openLogin();
  const late: Array<() => void> = [];
  await page.route(/functionId=app\.homepage\.queryDataDashboard/, async (route) => {
    // The answer is fetched before it is held back, so it carries the figures of the store that
    // was chosen at that time.
    const answer = await route.fetch();
    // Just the first answer waits here. Its resolver is kept in the list, which then is no longer
    // empty, so later answers pass straight through.
    if (late.length === 0) await new Promise<void>((resolve) => late.push(resolve));
    await route.fulfill({ response: answer });
  });
  await signIn(page, 'headquarters');
  await press(page, /文新路店/);
  await page.getByRole('radio', { name: /滨江路店/ }).click();
  await button(page, /滨江路店/).waitFor();
  await page.getByText('228', { exact: true }).waitFor();
  // Released once the new figures are on the page, so that the old answer comes last. It must not
  // replace 228 with 261.
  late[0]?.();
  await home(page).click();
  await page.getByText('228', { exact: true }).waitFor();
  expect(await page.getByText('261', { exact: true }).count()).toBe(0);
});
