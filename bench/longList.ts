import type { Browser, Page } from 'playwright-core';
import { cpuTime, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const VISITS = 3;
export const PER_PAGE = 10;
const SCREENS = 20;

/** A list of the application that grows page by page. */
export interface LongList {
  name: string;
  /** So many it has at least, and some more. */
  pages: number;
  /** Goes to the list, from a page that nobody has opened before. */
  open: (page: Page, url: string) => Promise<unknown>;
  /** Makes the list load again from its first page. */
  reload: (page: Page) => Promise<unknown>;
}

/**
 * Runs in the page: scrolls down until so many rows are loaded, or by so many screens, each time once there is
 * something to scroll to. Answers how many rows there were at the end.
 */
export async function scrollList({ rows = 0, screens = 0 }: { rows?: number; screens?: number }): Promise<number> {
  // Screens below come first.
  let area = [...document.querySelectorAll('li[aria-posinset]')].at(-1)?.parentElement;
  while (area && !/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement;
  if (!area) throw new Error(`No list, but: ${document.body.textContent}`);
  const list = area;
  const loaded = () =>
    Math.max(...[...list.querySelectorAll('li[aria-posinset]')].map((row) => Number(row.ariaPosInSet)));
  const patience = performance.now() + 120_000;
  const frame = async () => {
    await new Promise(requestAnimationFrame);
    if (performance.now() > patience) throw new Error(`The list stays at row ${loaded()}.`);
  };
  while (loaded() < rows) {
    list.scrollTop = list.scrollHeight;
    await frame();
  }
  for (let screen = 0; screen < screens; screen += 1) {
    while (list.scrollHeight - list.scrollTop < 2 * list.clientHeight) await frame();
    list.scrollTop += list.clientHeight;
    await frame();
    await frame();
  }
  return loaded();
}

/** Processor time, with few pages and with many. */
interface Costs {
  few: number;
  many: number;
}

/** What something costs in a list once many pages are there. `visit` measures it in a page of its own. */
export async function benchPages(
  { name, pages: [fewPages, manyPages] }: { name: string; pages: readonly [few: number, many: number] },
  visit: (url: string) => Promise<Costs>,
): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const visits: Costs[] = [];
  for (let i = 0; i < VISITS; i += 1) visits.push(await visit(url));
  await close();
  // Other work on the machine only ever adds.
  const few = Math.min(...visits.map((one) => one.few));
  const many = Math.min(...visits.map((one) => one.many));
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  return [
    {
      name: `${name} after ${manyPages} pages (bare: after ${fewPages})`,
      selvo: ms(many),
      bare: ms(few),
      measured: many / few,
      aim: 1.5,
    },
  ];
}

/** What a list costs once many pages are there, beside the same list with two. Further pages load on the way. */
export const benchLongList = (browser: Browser, { name, pages, open, reload }: LongList): Promise<Row[]> =>
  benchPages({ name: `${name}: a scrolled screen`, pages: [2, pages] }, async (url) => {
    const { page, session } = await newMeasured(browser);
    await open(page, url);
    await page.locator('li[aria-posinset]').last().waitFor();
    const scrollFrom = async (count: number) => {
      await page.evaluate(scrollList, { rows: count * PER_PAGE });
      // What the last page has brought along is there by then.
      await page.waitForTimeout(500);
      const before = await cpuTime(session);
      const rows = await page.evaluate(scrollList, { screens: SCREENS });
      if (rows < count * PER_PAGE + SCREENS) throw new Error(`After ${count} pages the list held only ${rows} rows.`);
      return ((await cpuTime(session)) - before) / SCREENS;
    };
    // The first time costs more than any later one.
    await scrollFrom(2);
    await reload(page);
    await page.waitForFunction(() => document.querySelectorAll('li[aria-posinset="1"]').length > 0);
    const few = await scrollFrom(2);
    const many = await scrollFrom(pages);
    await page.context().close();
    return { few, many };
  });
