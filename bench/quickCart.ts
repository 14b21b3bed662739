import type { Browser, Page } from 'playwright-core';
import { agree } from '../tests/saleSteps.ts';
import { button, press } from '../tests/signIn.ts';
import { PER_PAGE } from './longList.ts';
import { benchPresses, tick } from './presses.ts';
import type { Row } from './row.ts';

/** One for each visit: whoever has a quick sale already finds another page. */
const customers = ['苏晚', '裴行', '莫北'].values();

async function lookForGoods(page: Page, url: string): Promise<void> {
  await page.goto(`${url}?as=guide`);
  await button(page, '更多').first().click();
  await press(page, '智能舒适家');
  await press(page, '开始快速开单');
  await agree(page, customers.next().value ?? '');
  await press(page, '选择商品');
  await page.locator('li[aria-posinset]').last().waitFor();
}

/** Goods for a quick sale, chosen one by one. */
export const benchQuickCart = (browser: Browser): Promise<Row[]> =>
  benchPresses(browser, {
    name: 'quick cart: a tick among the goods',
    perPage: PER_PAGE,
    pages: [1, 10],
    open: lookForGoods,
    control: (page) => page.getByRole('dialog').locator('[role=checkbox]:not([aria-disabled=true])').last(),
    press: tick,
  });
