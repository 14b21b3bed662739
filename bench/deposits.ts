/*
 * Describes to benchPresses how to measure one more piece in a list of goods: how to reach it,
 * which button to press and how to press it. The same steps serve for 1 page and for 50.
 */
import type { Browser } from 'playwright-core';
import { agree } from '../tests/saleSteps.ts';
import { button, press } from '../tests/signIn.ts';
import { benchPresses } from './presses.ts';
import type { Row } from './row.ts';

/** Goods that a customer leaves money for, out of all that the store has. Each piece changes the limit of every row. */
export const benchDeposits = (browser: Browser): Promise<Row[]> =>
  benchPresses(browser, {
    name: 'deposits: one more piece',
    perPage: 20,
    pages: [1, 50],
    // The bare press called in here is the imported helper; the method of that name below doesn't
    // shadow it.
    async open(page, url) {
      await page.goto(`${url}?as=guide`);
      await button(page, '更多').first().click();
      await button(page, '日常订金').first().click();
      await press(page, '新增订金');
      await agree(page, '陆沉');
      await page.getByRole('searchbox').fill('机');
      await page.keyboard.press('Enter');
      await button(page, '增加数量').first().waitFor();
    },
    // The fourth button from the end, so the pressed row lies near the bottom of whatever is
    // loaded.
    control: (page) => page.getByRole('button', { name: '增加数量' }).nth(-4),
    // Reads document, so it has to run in the page. It returns how far the sum has grown: from 12
    // to 15 gives 3.
    async press(more, pieces) {
      // Joins all digits of the label into one number. Without the element or its label this is
      // NaN, and so is the result.
      const sum = () => Number(document.querySelector('[aria-haspopup=dialog]')?.ariaLabel?.replace(/\D/g, ''));
      const start = sum();
      for (let at = 0; at < pieces; at += 1) {
        more.click();
        // Two frames let the page draw the change before the next click, so clicks aren't merged
        // into one update.
        await new Promise(requestAnimationFrame);
        await new Promise(requestAnimationFrame);
      }
      return sum() - start;
    },
  });
