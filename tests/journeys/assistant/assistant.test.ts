/*
 * Uses the assistant's chat by typing and by speech, and then the agent that another organization
 * has in its place. Typed questions go through one helper that waits for the whole answer, so what
 * follows can rely on the products and links in it. Both the chat and the agent lead on to pages
 * of the application, which the tests open from there.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages(PLAYED_CAMERA);

const chatOf = (page: Page) => page.getByRole('dialog', { name: '智能助手' });

async function ask(page: Page, question: string): Promise<void> {
  const field = chatOf(page).getByRole('textbox');
  await field.fill(question);
  await field.press('Enter');
  // The stop button is there while an answer comes in, so it has to appear and then go. Waiting
  // only for its absence could succeed before the answer has begun.
  await button(page, '停止回答').waitFor();
  await button(page, '停止回答').waitFor({ state: 'detached' });
}

async function openChat(page: Page): Promise<void> {
  await press(page, '智能助手');
  await press(page, '键盘输入');
}

it('a product that was asked for is shared with a text that the assistant writes, and then opened', async () => {
  // The clipboard is read back below, which the browser allows only with these permissions.
  const page = await open('&as=guide&installed=wechat', ['clipboard-read', 'clipboard-write']);
  await openChat(page);
  await ask(page, '推荐一款洗衣机');
  const chat = chatOf(page);
  await chat.getByRole('button', { name: /^分享/ }).first().click();
  const text = chat.getByRole('textbox', { name: 'AI 文案' });
  await expect.poll(() => text.inputValue()).toContain('洗衣机');
  await text.fill('到店找我，送货上门');
  await press(page, '微信好友');
  await press(page, '发送');
  await page.getByText('图片已保存到相册').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('到店找我，送货上门');

  await page.keyboard.press('Escape');
  await chat.getByText('洗衣机').last().waitFor();
  await chat
    .getByRole('button', { name: /^商品编码/ })
    .first()
    .click();
  await press(page, '加入购物车');
  await chat.waitFor({ state: 'detached' });
});

it('a spoken question is answered, and what it is about stays closed to staff without its menu', async () => {
  const page = await open('&as=guide', ['microphone']);
  await press(page, '智能助手');
  const hold = await button(page, '按住说话').boundingBox();
  if (!hold) throw new Error('Nothing to hold.');
  // Points at the middle of the button's width, 20 pixels below its top: a box at x 100 that is
  // 200 wide is held at x 200. The button stays down until its label says that letting go will
  // send.
  await page.mouse.move(hold.x + hold.width / 2, hold.y + 20);
  await page.mouse.down();
  await button(page, /^松开发送/).waitFor();
  await page.mouse.up();
  // The words are typed into the host's speech field, so no sound has to be recognized.
  await page.locator('.host-speech input:focus').fill('什么是虚拟货架');
  await page.keyboard.press('Enter');
  await chatOf(page).getByText('仓库直接发给顾客').waitFor();
  await button(page, '停止回答').waitFor({ state: 'detached' });
  await chatOf(page).getByRole('link').click();
  await page.getByText('暂无此功能权限').waitFor();
});

it('an organization without the chat has the agent, which opens the page that it tells of', async () => {
  const page = await open('&as=multi');
  await page.getByRole('radio', { name: 'Vexa 香港' }).click();
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '智能助手');
  const agent = page.frameLocator('iframe');
  await agent.getByText('订金怎样退款').click();
  await agent.getByRole('button', { name: '前往' }).click();
  await press(page, '新增订金');
});
