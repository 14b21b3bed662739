/*
 * Takes a circle friend's upgrade through two approvals, with the guide and the manager each on a
 * page of their own. The guide's approval needs a category and a company first and leaves the
 * request with the superior; the manager's needs somebody to look after the friend and passes it
 * on to headquarters. The friend's name, read at the start, ties both halves together.
 */
import { it } from 'vitest';
import { decide } from '../../decide.ts';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('a circle friend is upgraded: who has won them agrees, then the manager, who says who looks after them', async () => {
  const page = await open('&as=guide');
  await button(page, '更多').first().click();
  await button(page, '圈友管理').first().click();
  await chooseTab(page, '升级申请');
  const waiting = page.getByRole('listitem').filter({ hasText: '待处理' }).first();
  // The name is the first run of characters without a space in the entry. It is needed later, when
  // the entry stands in another tab and no longer says 待处理.
  const name = /\S+/.exec(await waiting.innerText())?.[0] ?? 'none';
  await waiting.getByRole('button').click();
  // Agreeing is tried too early on purpose: without a category it must be refused with the message
  // awaited next.
  await press(page, '同意');
  await page.getByText('请选择圈友分类').waitFor();
  await press(page, /^圈友分类/);
  await page.getByRole('option').first().waitFor();
  await press(page, '确定');
  await press(page, /^所属企业/);
  await page.getByRole('searchbox').fill('半山');
  await press(page, '搜索');
  await press(page, '半山室内设计有限公司');
  await button(page, '所属企业 半山室内设计有限公司').waitFor();
  await press(page, '同意');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('合作两年');
  await dialog.getByRole('button', { name: '同意' }).click();
  await page.getByText('上级审批中').waitFor();
  await press(page, '返回');
  await chooseTab(page, '已处理');
  const handled = page.getByRole('listitem').filter({ hasText: name });
  await handled.getByText('上级审批中').waitFor();

  const manager = await open('&as=manager');
  await decide(manager, /^圈友升级申请/, '同意', '可以', async () => {
    await manager.getByText(name).waitFor();
    await press(manager, '同意');
    // `nth(1)` counts from 0, so this waits until the text stands there a second time.
    await manager.getByText('请先指定服务人员').nth(1).waitFor();
    await press(manager, '指定');
    const layer = manager.getByRole('dialog');
    // An unknown account is refused while the dialog stays open, so the same field can be filled
    // again.
    await layer.getByRole('textbox').fill('nobody');
    await layer.getByRole('button', { name: '确定' }).click();
    await manager.getByText('没有找到该员工，请核对账号').waitFor();
    await layer.getByRole('textbox').fill('tang_li');
    await layer.getByRole('button', { name: '确定' }).click();
    await manager.getByText('唐莉（tang_li）', { exact: true }).waitFor();
  });
  await manager.getByText('总部审批中', { exact: true }).waitFor();
});
