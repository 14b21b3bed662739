/*
 * Drives a page that holds one long list and measures it in two ways: the processor time of
 * scrolling and filtering, and the faults seen frame by frame. Each round visits the application's
 * list, the framework's list and a short list of the application, each in a new page. Times are
 * then summed up by their median, faults by their worst visit.
 */
import type { Browser } from 'playwright-core';
import type { Scrolled } from './list/scroll.ts';
import { cpuTime, median, openMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const VISITS = 5;
const SCREENS = 40;
const LONG = 20_000;
const SHORT = 200;
const WORDS = ['沁岚', '', '木澄', ''];

/** How often, and by how many windows at once: far down as with the scroll bar, then back over rows never seen. */
const OTHER_WAYS = [
  [20, 20],
  [20, -0.4],
  [20, -15.3],
] as const;

/**
 * One visit's result: the two times are averages for a single step, while the inherited counts
 * cover all the scrolling of that visit.
 */
interface ListVisit extends Scrolled {
  /** Processor time for one screen, in milliseconds. */
  scroll: number;
  /**
   * Processor time for one change of the filter word, in milliseconds.
   */
  filter: number;
}

async function visitList(browser: Browser, url: string, list: string, rows: number): Promise<ListVisit> {
  const { page, session } = await openMeasured(browser, `${url}?list=${list}&rows=${rows}`);
  const cost = async (work: () => Promise<unknown>) => {
    const before = await cpuTime(session);
    await work();
    return (await cpuTime(session)) - before;
  };
  const seen: Scrolled[] = [];
  // The text is evaluated in the page, where `scroll` is the global that the page has set. Each
  // pass adds one entry to `seen`.
  const scroll = async (times: number, step: number) => seen.push(await page.evaluate(`scroll(${times}, ${step})`));
  // A short list would come to its end too early: 200 rows give 200 / 20 = 10 screens, while
  // 20,000 rows give the full 40.
  const screens = Math.min(SCREENS, rows / 20);
  const scrolling = await cost(() => scroll(screens, 1));
  // These passes lie outside `cost`, so they add to the faults but not to the time for a screen.
  if (rows === LONG) for (const [times, step] of OTHER_WAYS) await scroll(times, step);
  const filtering = await cost(async () => {
    for (const word of WORDS) {
      await page.getByRole('textbox').fill(word);
      // Leaves the list time to redraw within the measured span. The wait itself hardly counts,
      // because processor time is measured and not the clock.
      await page.waitForTimeout(100);
    }
  });
  await page.context().close();
  const all = (field: keyof Scrolled) => seen.map((one) => one[field]);
  // Gaps and jumps add up over the passes, whereas for mounted rows the highest pass counts.
  const sum = (field: keyof Scrolled) => all(field).reduce((a, b) => a + b, 0);
  return {
    scroll: scrolling / screens,
    filter: filtering / WORDS.length,
    gaps: sum('gaps'),
    jumps: sum('jumps'),
    mounted: Math.max(...all('mounted')),
  };
}

/** A list of 20,000 rows of different heights beside the framework's own list, and beside itself with 200 rows. */
export async function benchList(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('list');
  const lists = { own: ['KivList', LONG], plain: ['FlatList', LONG], short: ['KivList', SHORT] } as const;
  const visits: Record<keyof typeof lists, ListVisit>[] = [];
  // In turns: a machine that slows down slows all.
  for (let i = 0; i < VISITS; i += 1) {
    visits.push({
      own: await visitList(browser, url, ...lists.own),
      plain: await visitList(browser, url, ...lists.plain),
      short: await visitList(browser, url, ...lists.short),
    });
  }
  await close();

  // With five visits this is the third smallest value, so one or two odd visits do not move it
  // far.
  const usual = (list: keyof typeof lists, field: keyof ListVisit) => median(visits.map((visit) => visit[list][field]));
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  const times = (name: string, own: number, bare: number): Row => ({
    name: `list of 20,000: ${name}`,
    selvo: ms(own),
    bare: ms(bare),
    measured: own / bare,
    aim: 1.5,
  });
  /** The worst visit counts: a fault now and then is one. */
  const worst = (name: string, field: keyof Scrolled, aim: number): Row => {
    const [own, bare] = (['own', 'plain'] as const).map((list) => Math.max(...visits.map((one) => one[list][field])));
    const short = (value = 0) => `${Math.round(value * 10) / 10}`;
    // Here `measured` is the list's own figure and not a ratio: the bare count can be 0, and the
    // aims of 3 and 0 are limits for the own list alone.
    return { name: `list of 20,000: ${name}`, selvo: short(own), bare: short(bare), measured: own ?? NaN, aim };
  };
  return [
    times('processor time for a scrolled screen', usual('own', 'scroll'), usual('plain', 'scroll')),
    worst('rows drawn for one that is seen', 'mounted', 3),
    worst('frames with a gap among the rows', 'gaps', 0),
    worst('frames in which the rows jumped', 'jumps', 0),
    times('processor time of a filter (bare: 200 rows)', usual('own', 'filter'), usual('short', 'filter')),
  ];
}
