import type { Browser, Locator, Page } from 'playwright-core';
import { benchPages, scrollList } from './longList.ts';
import { cpuTime, newMeasured } from './measure.ts';
import type { Row } from './row.ts';

const PRESSES = 20;

/** Something to press in the rows of a list. */
export interface Pressing {
  /** What a press does. */
  name: string;
  perPage: number;
  /** So many pages are there, for comparison and in the end. */
  pages: readonly [few: number, many: number];
  /** Goes to the list, from a page that nobody has opened before. */
  open: (page: Page, url: string) => Promise<unknown>;
  /** Near the last rows. */
  control: (page: Page) => Locator;
  /** Runs in the page: presses so often, and answers how many presses have counted. */
  press: (control: HTMLElement, presses: number) => Promise<number>;
}

/** Ticks and unticks a row. */
export async function tick(box: HTMLElement, ticks: number): Promise<number> {
  let changes = 0;
  for (let at = 0; at < ticks; at += 1) {
    const was = box.ariaChecked;
    box.click();
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    if (box.ariaChecked !== was) changes += 1;
  }
  return changes;
}

/** What a press costs once many pages are there, beside the same list with few. */
export const benchPresses = (
  browser: Browser,
  { name, perPage, pages, open, control, press }: Pressing,
): Promise<Row[]> =>
  benchPages({ name, pages }, async (url) => {
    const { page, session } = await newMeasured(browser);
    await open(page, url);
    const pressFrom = async (count: number) => {
      await page.evaluate(scrollList, { rows: count * perPage });
      // What the last page has brought along is there by then.
      await page.waitForTimeout(500);
      const last = control(page);
      const before = await cpuTime(session);
      const counted = await last.evaluate(press, PRESSES);
      if (counted !== PRESSES) throw new Error(`Of ${PRESSES} presses only ${counted} have counted.`);
      return ((await cpuTime(session)) - before) / PRESSES;
    };
    // The first time costs more than any later one.
    await pressFrom(pages[0]);
    const few = await pressFrom(pages[0]);
    const many = await pressFrom(pages[1]);
    await page.context().close();
    return { few, many };
  });
