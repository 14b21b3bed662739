/*
 * Opens the assistant from within a running sale and follows its link to a list of products. Two
 * steps back must lead to the sale as it was, with the same customer and the same product in the
 * cart.
 */
import { it } from 'vitest';
import { sellTo } from '../../saleSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages();

it('the assistant, asked in the middle of a sale, opens a search of its own, and the sale goes on behind it', async () => {
  const page = await open('&as=guide');
  await sellTo(page, '苏晚', '100200001');
  await press(page, '智能助手');
  await press(page, '键盘输入');
  const chat = page.getByRole('dialog', { name: '智能助手' });
  await chat.getByRole('textbox').fill('有哪些电水壶');
  await page.keyboard.press('Enter');
  await chat.getByRole('link', { name: /查找“电水壶”/ }).click();
  // The chat itself speaks of the same goods, so the list is looked at once it has gone.
  await chat.waitFor({ state: 'detached' });
  await page.getByRole('listitem').filter({ hasText: '电水壶' }).first().waitFor();
  // It serves nobody yet.
  await button(page, '顾客授权').waitFor();
  // The list, and the search that it came from.
  await press(page, '返回');
  await press(page, '返回');
  await page.getByText('顾客 139****0101').waitFor();
  await press(page, /^购物车/);
  await page.getByText('沁岚云汐 10 公斤滚筒洗衣机').first().waitFor();
});
