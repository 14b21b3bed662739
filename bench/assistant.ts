import type { Browser, Page } from 'playwright-core';
import { button, press } from '../tests/signIn.ts';
import { cpuTime, median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const ANSWERS = 20;
const RUNS = 5;
/** So many the gateway makes of each answer. */
const PIECES = 24;

async function ask(page: Page, question: string): Promise<void> {
  const field = page.getByRole('dialog').getByRole('textbox');
  await field.fill(question);
  await field.press('Enter');
  await button(page, '停止回答').waitFor();
  await button(page, '停止回答').waitFor({ state: 'detached' });
}

/** Opens the chat as somebody finds it who has never asked. */
async function openEmpty(page: Page): Promise<void> {
  const chat = page.getByRole('dialog');
  if (await chat.count()) await chat.getByRole('button', { name: '关闭' }).click();
  await chat.waitFor({ state: 'detached' });
  await page.evaluate(() => {
    for (const key of Object.keys(localStorage)) if (key.startsWith('mirekChatHistory')) localStorage.removeItem(key);
  });
  await press(page, '智能助手');
  await press(page, '键盘输入');
}

/** A piece of an answer that grows below many others with cards, against one in an empty chat. */
export async function benchAssistant(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  try {
    const { page, session } = await newMeasured(browser);
    // What moves by itself would count on both sides.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await page.goto(`${url}?as=guide`);
    const measure = async () => {
      const before = await cpuTime(session);
      await ask(page, '日常订金怎样退款');
      return ((await cpuTime(session)) - before) / PIECES;
    };
    const [empty, full]: [number[], number[]] = [[], []];
    // The first time costs more than any later one.
    for (let run = 0; run <= RUNS; run += 1) {
      await openEmpty(page);
      const cost = await measure();
      if (run) empty.push(cost);
    }
    for (let answer = 0; answer < ANSWERS; answer += 1) await ask(page, '推荐一款洗衣机');
    for (let run = 0; run < RUNS; run += 1) full.push(await measure());
    const [few, many] = [median(empty), median(full)];
    return [
      {
        name: `assistant: a piece below ${ANSWERS} answers, against none`,
        selvo: `${many.toFixed(1)} ms`,
        bare: `${few.toFixed(1)} ms`,
        measured: many / few,
        aim: 1.5,
      },
    ];
  } finally {
    await close();
  }
}
