/*
 * Describes to benchPresses how to measure a tick in a list of favourites, with 2 pages of them
 * and with 100. The shared tick does the pressing.
 */
import type { Browser } from 'playwright-core';
import { PER_PAGE } from './longList.ts';
import { benchPresses, tick } from './presses.ts';
import type { Row } from './row.ts';

/** The favourites of someone who has never thrown any away. */
export const benchFavourites = (browser: Browser): Promise<Row[]> =>
  benchPresses(browser, {
    name: 'favourites: a ticked product',
    perPage: PER_PAGE,
    pages: [2, 100],
    // The list has to be there before editing begins, and the checkboxes are looked for only after
    // that.
    async open(page, url) {
      await page.goto(`${url}?as=manager2`);
      await page.getByRole('button', { name: '更多', exact: true }).first().click();
      await page.getByRole('button', { name: '商品收藏' }).first().click();
      await page.getByRole('listitem').first().waitFor();
      await page.getByRole('button', { name: '编辑' }).click();
    },
    // Counted from the end, so the ticked row is near the bottom in both lengths.
    control: (page) => page.locator('li [role=checkbox]').nth(-4),
    press: tick,
  });
