import type { Browser } from 'playwright-core';
import { agree } from '../tests/saleSteps.ts';
import { button, press } from '../tests/signIn.ts';
import type { Row } from './bench.ts';
import { scrollList } from './longList.ts';
import { cpuTime, newMeasured } from './measure.ts';
import { servePage } from './servePage.ts';

const VISITS = 3;
const PIECES = 20;
const PAGES = 50;
const PER_PAGE = 20;

/** Processor time for one more piece in a deposit's basket, which changes the limit of every row. */
async function visit(browser: Browser, url: string): Promise<{ few: number; many: number }> {
  const { page, session } = await newMeasured(browser);
  await page.goto(`${url}?as=guide`);
  await button(page, '更多').first().click();
  await button(page, '日常订金').first().click();
  await press(page, '新增订金');
  await agree(page, '陆沉');
  await page.getByRole('searchbox').fill('机');
  await page.keyboard.press('Enter');
  await button(page, '增加数量').first().waitFor();
  const addFrom = async (pages: number) => {
    await page.evaluate(scrollList, { rows: pages * PER_PAGE });
    // What the last page has brought along is there by then.
    await page.waitForTimeout(500);
    const more = page.getByRole('button', { name: '增加数量' }).nth(-4);
    const before = await cpuTime(session);
    const added = await more.evaluate(async (button: HTMLElement, pieces) => {
      const sum = () => Number(document.querySelector('[aria-haspopup=dialog]')?.ariaLabel?.replace(/\D/g, ''));
      const start = sum();
      for (let at = 0; at < pieces; at += 1) {
        button.click();
        await new Promise(requestAnimationFrame);
        await new Promise(requestAnimationFrame);
      }
      return sum() - start;
    }, PIECES);
    if (added !== PIECES) throw new Error(`Of ${PIECES} pieces only ${added} are in the basket.`);
    return ((await cpuTime(session)) - before) / PIECES;
  };
  // The first time costs more than any later one.
  await addFrom(1);
  const few = await addFrom(1);
  const many = await addFrom(PAGES);
  await page.context().close();
  return { few, many };
}

/** Goods that a customer leaves money for, out of all that the store has. */
export async function benchDeposits(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const visits: Array<Awaited<ReturnType<typeof visit>>> = [];
  for (let i = 0; i < VISITS; i += 1) visits.push(await visit(browser, url));
  await close();
  // Other work on the machine only ever adds.
  const few = Math.min(...visits.map((one) => one.few));
  const many = Math.min(...visits.map((one) => one.many));
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  return [
    {
      name: `deposits: one more piece after ${PAGES} pages (bare: after 1)`,
      selvo: ms(many),
      bare: ms(few),
      measured: many / few,
      aim: 1.5,
    },
  ];
}
