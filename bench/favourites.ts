import type { Browser } from 'playwright-core';
import type { Row } from './bench.ts';
import { PER_PAGE, scrollList } from './longList.ts';
import { cpuTime, newMeasured } from './measure.ts';
import { servePage } from './servePage.ts';

const VISITS = 3;
const TICKS = 20;
const PAGES = 100;

/** Processor time for a ticked favourite, after 2 pages and after many. */
async function visit(browser: Browser, url: string): Promise<{ few: number; many: number }> {
  const { page, session } = await newMeasured(browser);
  await page.goto(`${url}?as=manager2`);
  await page.getByRole('button', { name: '更多', exact: true }).first().click();
  await page.getByRole('button', { name: '商品收藏' }).first().click();
  await page.getByRole('listitem').first().waitFor();
  await page.getByRole('button', { name: '编辑' }).click();
  const tickFrom = async (pages: number) => {
    const rows = await page.evaluate(scrollList, { rows: pages * PER_PAGE });
    if (rows < pages * PER_PAGE) throw new Error(`After ${pages} pages the list held only ${rows} rows.`);
    // What the last page has brought along is there by then.
    await page.waitForTimeout(500);
    const mark = page.locator('li [role=checkbox]').nth(-4);
    const before = await cpuTime(session);
    const ticked = await mark.evaluate(async (box: HTMLElement, ticks) => {
      let changes = 0;
      for (let at = 0; at < ticks; at += 1) {
        const was = box.ariaChecked;
        box.click();
        await new Promise(requestAnimationFrame);
        await new Promise(requestAnimationFrame);
        if (box.ariaChecked !== was) changes += 1;
      }
      return changes;
    }, TICKS);
    if (ticked !== TICKS) throw new Error(`Of ${TICKS} presses only ${ticked} changed the mark.`);
    return ((await cpuTime(session)) - before) / TICKS;
  };
  // The first time costs more than any later one.
  await tickFrom(2);
  const few = await tickFrom(2);
  const many = await tickFrom(PAGES);
  await page.context().close();
  return { few, many };
}

/** The favourites of someone who has never thrown any away. */
export async function benchFavourites(browser: Browser): Promise<Row[]> {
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
      name: `favourites: a ticked product after ${PAGES} pages (bare: after 2)`,
      selvo: ms(many),
      bare: ms(few),
      measured: many / few,
      aim: 1.5,
    },
  ];
}
