import type { Browser, Page } from 'playwright-core';
import { allScriptsAreThere } from '../tests/allScriptsAreThere.ts';
import { inMegabytes, newMeasured, usedMemory } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/** What every answer of the slow gateway takes, in ms. */
const ANSWER = 500;
const VISITS = 7;
/** By the first, the browser has compiled what runs each time. */
const [FEW, MANY] = [15, 60];

/** Opens a mini-app that asks the gateway for nothing, and leaves it by its own arrow. Answers how long it took to show. */
async function visit(page: Page): Promise<number> {
  const app = page.frameLocator('iframe').last();
  const start = performance.now();
  await page.getByRole('button', { name: '成长中心' }).last().click();
  await app.getByText('已学 0 / 5 节').waitFor();
  const passed = performance.now() - start;
  await app.getByRole('button', { name: '返回' }).click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  return passed;
}

async function openMenus(browser: Browser, url: string) {
  const measured = await newMeasured(browser);
  const { page } = measured;
  await page.goto(url);
  await allScriptsAreThere(page);
  await page.getByRole('button', { name: '更多' }).first().click();
  // The first time installs it.
  await visit(page);
  return measured;
}

/**
 * How long an installed mini-app takes to show with each of these addresses, in ms. They take turns: other work on the
 * machine slows all of them down, and never makes one faster.
 */
async function fastestVisits(browser: Browser, urls: readonly string[]): Promise<number[]> {
  const opened = [];
  for (const url of urls) opened.push({ ...(await openMenus(browser, url)), times: [] as number[] });
  for (let i = 0; i < VISITS; i += 1) {
    for (const { page, times } of opened) {
      // What the screens still ask for is answered by then.
      await page.waitForTimeout(4 * ANSWER);
      times.push(await visit(page));
    }
  }
  for (const { page } of opened) await page.context().close();
  return opened.map(({ times }) => Math.min(...times));
}

async function memoryAfterVisits(browser: Browser, url: string): Promise<number[]> {
  const measured = await openMenus(browser, url);
  const memory: number[] = [];
  for (let visited = 2; visited <= MANY; visited += 1) {
    await visit(measured.page);
    if (visited === FEW || visited === MANY) memory.push(await usedMemory(measured));
  }
  await measured.page.context().close();
  return memory;
}

/** An installed mini-app opened again and again. */
export async function benchMiniApps(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const start = `${url}?as=manager`;
  const [fast = 0, slow = 0] = await fastestVisits(browser, [start, `${start}&slow=${ANSWER}`]);
  const [few = 0, many = 0] = await memoryAfterVisits(browser, start);
  await close();
  return [
    {
      name: `mini-apps: until an installed one shows, answers take ${ANSWER} ms, against none`,
      selvo: `${Math.round(slow)} ms`,
      bare: `${Math.round(fast)} ms`,
      measured: slow / fast,
      aim: 1.2,
    },
    {
      name: `mini-apps: memory after ${MANY} opened and closed, against ${FEW}`,
      selvo: inMegabytes(many),
      bare: inMegabytes(few),
      measured: many / few,
      aim: 1.05,
    },
  ];
}
