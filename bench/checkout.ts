import type { Browser, CDPSession, Page } from 'playwright-core';
import { allScriptsAreThere } from '../tests/allScriptsAreThere.ts';
import { takeUpSale } from '../tests/saleSteps.ts';
import { cpuTime, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/** What every answer of the gateway takes, in ms. */
const ANSWER = 500;
const VISITS = 5;
/** What the goods cost depends on where the customer lives. */
const CALLS = ['app.cart.address.queryAddress', 'app.cart.settle.getOrderCheck'];

const ROUNDS = 25;
/** As many as the field shows at once: one that scrolls costs more. */
const LETTERS = 20;

/** Runs in the page: presses "去结算", and answers after how many ms a press on "提交订单" would reach it. */
const pressUntilUsable = () =>
  new Promise<number>((done, fail) => {
    const shown = (text: string) =>
      [...document.querySelectorAll<HTMLElement>('button, [role=button]')].find(
        (element) => element.textContent.startsWith(text) && element.offsetParent,
      );
    const isUsable = (button: HTMLElement) => {
      const { x, y, width, height } = button.getBoundingClientRect();
      const isOnTop = button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      return isOnTop && button.ariaDisabled !== 'true' && !button.matches(':disabled');
    };
    const start = performance.now();
    shown('去结算')?.click();
    const look = () => {
      const passed = performance.now() - start;
      const button = shown('提交订单');
      if (button && isUsable(button)) done(passed);
      else if (passed > 30_000) fail(new Error(`No checkout, but: ${document.body.textContent}`));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });

interface Visit {
  page: Page;
  session: CDPSession;
  /** In ms: until an order could be made, and what the gateway took of that. */
  usable: number;
  answers: number;
}

async function visit(browser: Browser, url: string): Promise<Visit> {
  const { page, session } = await newMeasured(browser);
  const answers = new Map<string, number>();
  page.on('requestfinished', (request) => {
    const call = CALLS.find((name) => (request.url() + request.postData()).includes(name));
    if (call) answers.set(call, request.timing().responseEnd);
  });
  await page.goto(`${url}?as=guide&slow=${ANSWER}`);
  await takeUpSale(page, '陆沉');
  await page.getByRole('button', { name: '去结算 2' }).waitFor();
  // Whatever the cart still asks for is answered by then.
  await page.waitForTimeout(4 * ANSWER);
  answers.clear();
  const usable = await page.evaluate(pressUntilUsable);
  if (answers.size < CALLS.length) throw new Error(`The checkout has asked only for ${[...answers.keys()]}.`);
  return { page, session, usable, answers: [...answers.values()].reduce((sum, time) => sum + time, 0) };
}

/** Processor time for a letter typed into the field that has the focus. */
async function typeLetters(measured: Pick<Visit, 'page' | 'session'>): Promise<number> {
  const { page } = measured;
  const before = await cpuTime(measured.session);
  await page.keyboard.type('a'.repeat(LETTERS));
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  const cost = (await cpuTime(measured.session)) - before;
  const typed = await page.evaluate(() => (document.activeElement as HTMLInputElement).value);
  if (typed !== 'a'.repeat(LETTERS)) throw new Error(`The field holds "${typed}".`);
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.press('Delete');
  return cost / LETTERS;
}

/** From the cart to a checkout with which an order can be made, and the letters of its invoice. */
export async function benchCheckout(browser: Browser): Promise<Row[]> {
  const own = await servePage('web');
  const plain = await servePage('field');
  const visits: Visit[] = [];
  for (let i = 0; i < VISITS; i += 1) {
    await visits.at(-1)?.page.context().close();
    visits.push(await visit(browser, own.url));
  }
  const last = visits.at(-1) as Visit;
  await last.page.getByRole('button', { name: /^发票 / }).click();
  await last.page.getByRole('radio', { name: '公司' }).click();
  await last.page.getByRole('textbox', { name: '公司名称' }).focus();
  await allScriptsAreThere(last.page);
  const field = await newMeasured(browser);
  await field.page.goto(plain.url);
  await field.page.locator('input').focus();
  const letters: number[] = [];
  const bareLetters: number[] = [];
  for (let round = 0; round <= ROUNDS; round += 1) {
    const [own, bare] = [await typeLetters(last), await typeLetters(field)];
    // The first round warms up.
    if (!round) continue;
    letters.push(own);
    bareLetters.push(bare);
  }
  await last.page.context().close();
  await field.page.context().close();
  await own.close();
  await plain.close();

  // Other work on the machine only ever adds.
  const [quickest = last] = visits.toSorted((a, b) => a.usable - b.usable);
  const [letter, bareLetter] = [Math.min(...letters), Math.min(...bareLetters)];
  return [
    {
      name: 'checkout: until an order can be made, beside the two answers it takes',
      selvo: `${Math.round(quickest.usable)} ms`,
      bare: `${Math.round(quickest.answers)} ms`,
      measured: quickest.usable / quickest.answers,
      aim: 1.3,
    },
    {
      name: 'checkout: a letter typed into the invoice (bare: into a form of one field)',
      selvo: `${letter.toFixed(2)} ms`,
      bare: `${bareLetter.toFixed(2)} ms`,
      measured: letter / bareLetter,
      aim: 1.5,
    },
  ];
}
