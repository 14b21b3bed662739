/*
 * Gives benchLongList a product search as a guide for its list, and a press on 综合推荐 to load that
 * list again.
 */
import type { Browser } from 'playwright-core';
import { benchLongList } from './longList.ts';
import type { Row } from './row.ts';

/** Names of some 8,000 products hold it. */
const WORD = '白';

/** What a search has found. */
export const benchProducts = (browser: Browser): Promise<Row[]> =>
  benchLongList(browser, {
    name: 'product list',
    pages: 200,
    // Ends with the press of Enter and does not itself wait for results.
    async open(page, url) {
      await page.goto(`${url}?as=guide`);
      await page.getByRole('button', { name: '商品销售' }).click();
      await page.getByRole('searchbox').fill(WORD);
      await page.getByRole('searchbox').press('Enter');
    },
    reload: (page) => page.getByRole('button', { name: '综合推荐' }).click(),
  });
