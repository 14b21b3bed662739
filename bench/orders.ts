import type { Browser } from 'playwright-core';
import type { Row } from './bench.ts';
import { benchLongList } from './longList.ts';

/** The orders of a year. */
export const benchOrders = (browser: Browser): Promise<Row[]> =>
  benchLongList(browser, {
    name: 'order list',
    pages: 100,
    async open(page, url) {
      await page.goto(`${url}?as=manager`);
      await page.getByRole('button', { name: '订单管理' }).click();
      await page.getByRole('tab', { name: '销售单' }).click();
      await page.getByRole('button', { name: '我知道了' }).click();
    },
    async reload(page) {
      await page.getByRole('tab', { name: '报价单' }).click();
      await page.getByRole('tab', { name: '销售单' }).click();
    },
  });
