import type { Browser } from 'playwright-core';
import type { Row } from './bench.ts';
import { cpuTime, median, openMeasured } from './measure.ts';
import { servePage } from './servePage.ts';

const VISITS = 5;
const SCREENS = 40;
const LONG = 20_000;
const SHORT = 200;

interface Scrolled {
  /** Rows drawn for each that is seen, at most. */
  mounted: number;
  /** Frames that showed an empty place among the rows. */
  gaps: number;
}

/** Runs in the page: scrolls down, as many windows at once as `step` says. */
async function scrollDown({ screens, step }: { screens: number; step: number }): Promise<Scrolled> {
  let area = document.querySelector('[data-testid=row]')?.parentElement;
  while (area && !/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement;
  if (!area) throw new Error('The page has no list.');
  const scrolled = { mounted: 0, gaps: 0 };
  for (let screen = 0; screen < screens; screen += 1) {
    area.scrollTop += area.clientHeight * step;
    await new Promise(requestAnimationFrame);
    const { top, bottom } = area.getBoundingClientRect();
    const rows = [...document.querySelectorAll('[data-testid=row]')].map((row) => row.getBoundingClientRect());
    const seen = rows.filter((row) => row.bottom > top && row.top < bottom);
    const covered = seen.reduce((sum, row) => sum + Math.min(row.bottom, bottom) - Math.max(row.top, top), 0);
    if (covered < bottom - top - 1) scrolled.gaps += 1;
    scrolled.mounted = Math.max(scrolled.mounted, rows.length / seen.length);
    await new Promise(requestAnimationFrame);
  }
  return scrolled;
}

interface ListVisit {
  /** Processor time for one screen, in milliseconds. */
  scroll: number;
  filter: number;
  mounted: number;
  gaps: number;
}

async function visitList(browser: Browser, url: string, list: string, rows: number): Promise<ListVisit> {
  const { page, session } = await openMeasured(browser, `${url}?list=${list}&rows=${rows}`);
  const cost = async (work: () => Promise<unknown>) => {
    const before = await cpuTime(session);
    await work();
    return (await cpuTime(session)) - before;
  };
  let { mounted, gaps } = { mounted: 0, gaps: 0 };
  const scroll = await cost(async () => {
    ({ mounted, gaps } = await page.evaluate(scrollDown, { screens: Math.min(SCREENS, rows / 10), step: 1 }));
  });
  // As with the scroll bar.
  gaps += (await page.evaluate(scrollDown, { screens: SCREENS, step: 20 })).gaps;
  const filter = await cost(async () => {
    await page.getByRole('textbox').fill('沁岚');
    await page.waitForTimeout(100);
  });
  await page.context().close();
  return { scroll: scroll / SCREENS, filter, mounted, gaps };
}

/** A list of 20,000 rows beside the framework's own list, and beside itself with 200 rows. */
export async function benchList(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('list');
  const measure = async (list: string, rows: number) => {
    const visits: ListVisit[] = [];
    for (let i = 0; i < VISITS; i += 1) visits.push(await visitList(browser, url, list, rows));
    const middle = (field: keyof ListVisit) => median(visits.map((visit) => visit[field]));
    return { scroll: middle('scroll'), filter: middle('filter'), mounted: middle('mounted'), gaps: middle('gaps') };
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
      measured: own.scroll / plain.scroll,
      aim: 1.5,
    },
    {
      name: 'list of 20,000: rows drawn for one that is seen',
      selvo: own.mounted.toFixed(1),
      bare: plain.mounted.toFixed(1),
      measured: own.mounted,
      aim: 3,
    },
    {
      name: 'list of 20,000: scrolls that showed a gap',
      selvo: `${own.gaps}`,
      bare: `${plain.gaps}`,
      measured: own.gaps,
      aim: 0,
    },
    {
      name: 'list of 20,000: processor time of a filter (bare: 200 rows)',
      selvo: ms(own.filter),
      bare: ms(short.filter),
      measured: own.filter / short.filter,
      aim: 1.5,
    },
  ];
}
