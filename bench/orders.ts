/*
 * Gives benchLongList the two steps for the order list, opening it as a manager and loading it
 * afresh; either ends once a row starting with nine digits is visible.
 */
import type { Browser, Page } from 'playwright-core';
import { openOrders } from '../tests/orderSteps.ts';
import { benchLongList } from './longList.ts';
import type { Row } from './row.ts';

/** Orders begin with their number, quotations with the customer. */
const anOrder = (page: Page) =>
  page
    .getByRole('listitem')
    .filter({ hasText: /^\d{9}/ })
    .first();

/** The orders of a year. */
export const benchOrders = (browser: Browser): Promise<Row[]> =>
  benchLongList(browser, {
    name: 'order list',
    pages: 100,
    async open(page, url) {
      await page.goto(`${url}?as=manager`);
      await openOrders(page);
      await anOrder(page).waitFor();
    },
    // Without the wait for hidden, orders still shown from before the switch could satisfy the
    // last wait at once.
    async reload(page) {
      await page.getByRole('tab', { name: '报价单' }).click();
      await anOrder(page).waitFor({ state: 'hidden' });
      await page.getByRole('tab', { name: '销售单' }).click();
      await anOrder(page).waitFor();
    },
  });
