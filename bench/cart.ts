import type { Browser } from 'playwright-core';
import { allScriptsAreThere } from '../tests/allScriptsAreThere.ts';
import { takeUpSale } from '../tests/saleSteps.ts';
import { withCarts } from './filledCarts.ts';
import { cpuTime, newMeasured, usedMemory } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const VISITS = 3;
const FEW = { pin: 'lu_chen', name: '陆沉', lines: 5 };
const MANY = { pin: 'su_wan', name: '苏晚', lines: 100 };
/** In ms. A code for consent is void after some three hundred questions, and none waits for a measurement. */
const REST = 500;
/** Lines that a phone shows at once. */
const TICKED = 4;
const ROUNDS = 3;
const QUESTIONS = 300;

/** Runs in the page: ticks or unticks lines one after the other, each time until the sum has followed. */
async function tickLines(count: number): Promise<void> {
  const shown = (selector: string) =>
    [...document.querySelectorAll<HTMLElement>(selector)].filter((element) => element.offsetParent);
  const marks = shown('li [role=checkbox][aria-label]').slice(0, count);
  const sum = shown('[dir=auto]').find(({ textContent }) => textContent === '合计')?.parentElement;
  const patience = performance.now() + 30_000;
  for (const mark of marks) {
    const [before, state] = [sum?.textContent, mark.ariaChecked];
    mark.click();
    while (sum?.textContent === before || mark.ariaChecked === state) {
      await new Promise(requestAnimationFrame);
      if (performance.now() > patience) throw new Error(`The cart doesn't follow: ${document.body.textContent}`);
    }
  }
  if (marks.length < count) throw new Error(`Only ${marks.length} lines to tick.`);
}

/** Processor time for a tick in the cart of a customer. */
async function visitCart(browser: Browser, url: string, { name, lines }: typeof FEW): Promise<number> {
  const { page, session } = await newMeasured(browser);
  await page.goto(`${url}?as=guide`);
  await takeUpSale(page, name);
  await page.getByRole('button', { name: `去结算 ${lines}` }).waitFor();
  // The first time costs more than any later one; and a line that was just ticked rests for a moment.
  const tick = async () => {
    await page.waitForTimeout(2000);
    const before = await cpuTime(session);
    await page.evaluate(tickLines, TICKED);
    return ((await cpuTime(session)) - before) / TICKED;
  };
  await tick();
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) times.push(await tick());
  await page.context().close();
  return Math.min(...times);
}

/** Memory of a page that waits for a customer's consent, at the start and after many questions. */
async function waitForConsent(browser: Browser, url: string): Promise<{ start: number; end: number }> {
  const measured = await newMeasured(browser);
  const { page } = measured;
  // Five minutes pass in some seconds: what waits for a second goes on at once.
  await page.addInitScript(() => {
    const later = window.setTimeout;
    const sooner = (run: () => void, time?: number, ...more: unknown[]) =>
      later(run, time === 1000 ? 5 : time, ...more);
    window.setTimeout = sooner as typeof setTimeout;
  });
  let questions = 0;
  page.on('requestfinished', (request) => {
    if (/getBindResultByQrCodeUuid/.test(request.url() + request.postData())) questions += 1;
  });
  const asked = async (count: number) => {
    const end = questions + count;
    const patience = Date.now() + 60_000;
    while (questions < end) {
      if (Date.now() > patience) throw new Error(`Only ${questions} questions for consent.`);
      await page.waitForTimeout(20);
    }
  };
  await page.goto(`${url}?as=guide`);
  await allScriptsAreThere(page);
  await page.getByRole('button', { name: '商品销售' }).click();
  await page.getByRole('searchbox').fill('洗衣机');
  await page.getByRole('searchbox').press('Enter');
  await page.getByRole('button', { name: '顾客授权' }).click();
  await asked(10);
  const start = await usedMemory(measured, REST);
  await asked(QUESTIONS);
  const end = await usedMemory(measured, REST);
  await page.context().close();
  return { start, end };
}

/** A customer who takes their time, and their cart as it grows. */
export const benchCart = (browser: Browser): Promise<Row[]> => withCarts(0, [FEW, MANY], () => measure(browser));

async function measure(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const few: number[] = [];
  const many: number[] = [];
  for (let i = 0; i < VISITS; i += 1) {
    few.push(await visitCart(browser, url, FEW));
    many.push(await visitCart(browser, url, MANY));
  }
  const memory = await waitForConsent(browser, url);
  await close();
  // Other work on the machine only ever adds.
  const [fewest, most] = [Math.min(...few), Math.min(...many)];
  const ms = (time: number) => `${time.toFixed(1)} ms`;
  const megabytes = (bytes: number) => `${(bytes / 1e6).toFixed(2)} MB`;
  return [
    {
      name: `cart: a tick among ${MANY.lines} lines (bare: among ${FEW.lines})`,
      selvo: ms(most),
      bare: ms(fewest),
      measured: most / fewest,
      aim: 2,
    },
    {
      name: `consent: memory after ${QUESTIONS} questions (bare: at the start)`,
      selvo: megabytes(memory.end),
      bare: megabytes(memory.start),
      measured: memory.end / memory.start,
      aim: 1.05,
    },
  ];
}
