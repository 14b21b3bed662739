import type { Browser } from 'playwright-core';
import { benchLongList } from './longList.ts';
import type { Row } from './row.ts';

/** What a store's manager was told in a year. */
export const benchMessages = (browser: Browser): Promise<Row[]> =>
  benchLongList(browser, {
    name: 'messages',
    pages: 100,
    async open(page, url) {
      await page.goto(`${url}?as=manager`);
      await page.getByRole('button', { name: '消息', exact: true }).click();
      await page.getByRole('tab', { name: /^订单/ }).click();
    },
    // Pressed once more, a tab loads again.
    reload: (page) => page.getByRole('tab', { name: /^订单/ }).click(),
  });
