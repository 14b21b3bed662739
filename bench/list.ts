import type { Browser } from 'playwright-core';
import type { Row } from './bench.ts';
import { cpuTime, median, openMeasured } from './measure.ts';
import { servePage } from './servePage.ts';

const VISITS = 5;
const SCREENS = 40;
const LONG = 20_000;
const SHORT = 200;

/** Runs in the page: scrolls down screen by screen and answers how many rows were drawn for each that is seen, at most. */
async function scrollDown(screens: number): Promise<number> {
  let area = document.querySelector('[data-testid=row]')?.parentElement;
  while (area && !/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement;
  if (!area) throw new Error('The page has no list.');
  let most = 0;
  for (let screen = 0; screen < screens; screen += 1) {
    area.scrollTop += area.clientHeight;
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    const { top, bottom } = area.getBoundingClientRect();
    const rows = document.querySelectorAll('[data-testid=row]');
    let seen = 0;
    for (const row of rows) {
      const place = row.getBoundingClientRect();
      if (place.bottom > top && place.top < bottom) seen += 1;
    }
    most = Math.max(most, rows.length / seen);
  }
  return most;
}

interface ListVisit {
  /** Processor time for one screen, in milliseconds. */
  scroll: number;
  filter: number;
  mounted: number;
}

async function visitList(browser: Browser, url: string, list: string, rows: number): Promise<ListVisit> {
  const { page, session } = await openMeasured(browser, `${url}?list=${list}&rows=${rows}`);
  const cost = async (work: () => Promise<unknown>) => {
    const before = await cpuTime(session);
    await work();
    return (await cpuTime(session)) - before;
  };
  let mounted = 0;
  const scroll = await cost(async () => {
    mounted = await page.evaluate(scrollDown, Math.min(SCREENS, rows / 10));
  });
  const filter = await cost(async () => {
    await page.getByRole('textbox').fill('沁岚');
    await page.waitForTimeout(100);
  });
  await page.context().close();
  return { scroll: scroll / SCREENS, filter, mounted };
}

/** A list of 20,000 rows beside the framework's own list, and beside itself with 200 rows. */
export async function benchList(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('list');
  const measure = async (list: string, rows: number) => {
    const visits: ListVisit[] = [];
    for (let i = 0; i < VISITS; i += 1) visits.push(await visitList(browser, url, list, rows));
    const middle = (field: keyof ListVisit) => median(visits.map((visit) => visit[field]));
    return { scroll: middle('scroll'), filter: middle('filter'), mounted: middle('mounted') };
  };
  const own = await measure('KivList', LONG);
  const plain = await measure('FlatList', LONG);
  const short = await measure('KivList', SHORT);
  await close();
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  return [
    {
      name: 'list of 20,000: processor time for a scrolled screen',
      selvo: ms(own.scroll),
      bare: ms(plain.scroll),
      ratio: own.scroll / plain.scroll,
      aim: 1.5,
    },
    {
      name: 'list of 20,000: rows drawn for one that is seen',
      selvo: own.mounted.toFixed(1),
      bare: plain.mounted.toFixed(1),
      ratio: own.mounted,
      aim: 3,
    },
    {
      name: 'list of 20,000: processor time of a filter (bare: 200 rows)',
      selvo: ms(own.filter),
      bare: ms(short.filter),
      ratio: own.filter / short.filter,
      aim: 1.5,
    },
  ];
}
