/*
 * Takes stock through three tasks: a transfer that a manager first refuses and then approves, an
 * internal order that starts from scanned price tags, and a look at what is available. For a
 * transfer, one helper files the application and returns its row, another lets the manager decide
 * on the newest one, and a third finds the row again by the returned text. Each decision therefore
 * has to follow its own submission.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { button, chooseTab, press, signInPages } from '../../signIn.ts';
import { addToTransfer } from '../../stockSteps.ts';

const { open } = signInPages();

/** Files what is chosen, and gives what the list shows of it. */
async function submit(page: Page): Promise<string> {
  await press(page, '提交');
  await page.getByRole('heading', { name: '提交成功，等待审批' }).waitFor();
  await press(page, '返回申请列表');
  return button(page, /待审批/)
    .first()
    .innerText();
}

/** Opens an application once the list shows that it is decided. */
async function openDecided(page: Page, state: string, row: string): Promise<void> {
  await chooseTab(page, state);
  // The row was read while it still waited, and its state has changed since, so only its first
  // line is used. A first line of `12` and the state `已通过` give `^12\b.*已通过`, which a row
  // beginning with `123` doesn't match.
  await button(page, new RegExp(`^${row.split('\n')[0]}\\b.*${state}`)).click();
}

/** Decides on the newest transfer, and goes back home. */
async function decide(page: Page, word: '同意' | '驳回', remark: string): Promise<void> {
  await button(page, '审批').first().click();
  await button(page, /^门店间调货申请\s*\d/)
    .first()
    .click();
  await press(page, word);
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill(remark);
  // The page and its dialog both have a button with this word, hence the search inside the dialog.
  await dialog.getByRole('button', { name: word }).click();
  await page.getByText(remark).waitFor();
  await press(page, '返回');
  // The button that leads back has the same name on both screens, so the list must be there before
  // the second press.
  await page.getByRole('tab', { name: '待审批' }).waitFor();
  await press(page, '返回');
}

it('a transfer of two products is refused with a remark, and the next one hands out its goods', async () => {
  const page = await open('&as=operations');
  await button(page, '调货').first().click();
  await press(page, '新增调货申请');
  const names = [await addToTransfer(page, '南栖空调'), await addToTransfer(page, '木澄洗衣机')];
  // One step back leads to the form of the last product, and loses none of them.
  await press(page, '返回');
  await button(page, '加入申请').waitFor();
  await press(page, '返回');
  for (const name of names) await page.getByText(name).last().waitFor();
  const refused = await submit(page);

  const manager = await open('&as=manager');
  await decide(manager, '驳回', '请改从总仓调');
  await openDecided(page, '已驳回', refused);
  await page.getByText('请改从总仓调').waitFor();
  await press(page, /^商品 ?2 种/);
  for (const name of names) await page.getByText(name).last().waitFor();
  await press(page, '返回');

  await press(page, '新增调货申请');
  await addToTransfer(page, '南栖空调');
  const approved = await submit(page);
  await decide(manager, '同意', '周五可出库');
  await openDecided(page, '已通过', approved);
  await page.getByText('周五可出库').waitFor();
  await page.getByRole('img', { name: '调货码' }).waitFor();
});

it('goods are ordered once from a price tag on a terminal, though one tag is unknown and the answer gets lost', async () => {
  const page = await open('&client=PDA&as=guide&fail=broken:app.internalAllo.applyPoPlan');
  await button(page, '内部订货').first().click();
  await press(page, '申请内部订货');
  await press(page, '大家电');
  const scan = async (code: string) => {
    await press(page, '扫一扫');
    await page.getByRole('dialog').getByRole('textbox').fill(`https://m.selvo.example/tag?id=${code}`);
    await page.keyboard.press('Enter');
  };
  await scan('1');
  await page.getByText('没有找到这个价签的商品').waitFor();
  await press(page, '确认');
  await scan('7000007');
  const washer = button(page, /^添加 沁岚云汐 10 公斤滚筒洗衣机/);
  await expect.poll(() => button(page, /^添加 /).count()).toBe(1);
  await washer.click();
  // The product comes in with one piece and this makes it two, still of one kind, as the next
  // texts count them.
  await press(page, '增加数量');
  await press(page, '加入申请');
  await press(page, /^共 1 种 2 件/);
  await page.getByText('申请数量：2').waitFor();
  await press(page, '关闭');
  await press(page, '去提交');
  expect(await submit(page)).toContain('沁岚云汐 10 公斤滚筒洗衣机');
});

it('stock in Hong Kong is narrowed to a brand, and shows where a product lies', async () => {
  const page = await open('&as=multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await button(page, '可售库存').first().click();
  await press(page, '筛选');
  await press(page, '沁嵐');
  await press(page, '确定');
  const names = () => button(page, /^商品编码/).allInnerTexts();
  await expect.poll(async () => (await names()).filter((name) => !name.includes('沁嵐'))).toEqual([]);
  await button(page, '库存明细').first().click();
  await page.getByText('库位').waitFor();
  // Takes the digits at the end: `库存数量 12` gives 12. Without digits the match is null, which
  // becomes 0.
  const numberAtEnd = (text: string) => Number(/\d+$/.exec(text.trim()));
  const total = page.getByText(/^库存数量/).last();
  const rows = page.getByRole('listitem');
  // Rows that end in 3 and 4 give 7, which must equal the total. It is polled because the rows may
  // still be loading.
  const pieces = async () => (await rows.allInnerTexts()).reduce((sum, row) => sum + numberAtEnd(row), 0);
  await expect.poll(pieces).toBe(numberAtEnd(await total.innerText()));
});
