/*
 * Compares how long the way back to the home takes with and without a look for updates. Two pages
 * stay open in one browser, one of them with the module for updates replaced by functions that do
 * nothing. After the same start both are sent away and back in turn, and the medians of the two
 * series make one row.
 */
import type { Browser, Page } from 'playwright-core';
import { pressUntilUsable } from './home.ts';
import { median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const RETURNS = 15;

const lookingForNothing = 'export const initUpgrade = async () => {}; export const checkUpgrade = initUpgrade;';

async function openHome(browser: Browser, url: string, looksForUpdates: boolean): Promise<Page> {
  const { page } = await newMeasured(browser);
  let replaced = 0;
  // The route has to stand before `goto`, since requests made earlier would get the real file.
  if (!looksForUpdates)
    await page.route(/appUpgradeEffects/, (route) => {
      replaced += 1;
      return route.fulfill({ contentType: 'text/javascript', body: lookingForNothing });
    });
  await page.goto(`${url}?as=guide`, { waitUntil: 'networkidle' });
  await page.getByText('订单管理').first().waitFor();
  // The start is over by then, with its own look.
  await page.waitForTimeout(5000);
  // With nothing replaced, both pages would run the same code and the ratio would say nothing
  // about the look.
  if (!looksForUpdates && !replaced) throw new Error('The look for updates is no longer in a file of its own.');
  return page;
}

async function comeBack(page: Page): Promise<number> {
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('GMV 销售额').waitFor({ state: 'hidden' });
  await page.waitForTimeout(1000);
  return page.evaluate(pressUntilUsable, '首页');
}

/** Each way back to the home looks for a new version: nobody waits for that. */
export async function benchUpdateLook(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const [looking, plain] = [await openHome(browser, url, true), await openHome(browser, url, false)];
  const times = { looking: [] as number[], plain: [] as number[] };
  // Taking turns spreads a slow spell of the machine over both series.
  for (let at = 0; at < RETURNS; at += 1) {
    times.looking.push(await comeBack(looking));
    times.plain.push(await comeBack(plain));
  }
  await Promise.all([looking, plain].map((page) => page.context().close()));
  await close();
  const [own, bare] = [median(times.looking), median(times.plain)];
  return [
    {
      name: 'home: come back to, with a look for updates each time',
      selvo: `${Math.round(own)} ms`,
      bare: `${Math.round(bare)} ms`,
      measured: own / bare,
      aim: 1.1,
    },
  ];
}
