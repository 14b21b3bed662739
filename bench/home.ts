import type { Browser, Page } from 'playwright-core';
import { median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/** What every answer of the gateway takes, in ms. */
const ANSWER = 500;
const VISITS = 3;

/**
 * Runs in the page: presses what has this name, and answers after how many ms there is a tool to press and the figures
 * show. It looks at every frame, as a person would see them.
 */
export const pressUntilUsable = (name: string) =>
  new Promise<number>((done, fail) => {
    const shown = (text: string) =>
      [...document.querySelectorAll<HTMLElement>('button, [role=button], [role=tab], [dir=auto]')].find(
        (element) => element.textContent === text && element.offsetParent,
      );
    const start = performance.now();
    shown(name)?.click();
    const look = () => {
      const passed = performance.now() - start;
      if (shown('订单管理') && shown('GMV 销售额')) done(passed);
      else if (passed > 30_000) fail(new Error(`No home, but: ${document.body.textContent}`));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });

async function openLogin(browser: Browser, url: string): Promise<Page> {
  const { page } = await newMeasured(browser);
  await page.goto(`${url}?slow=${ANSWER}`);
  await page.locator('input').first().fill('guide');
  await page.locator('input[type=password]').fill('selvo123');
  await page.getByRole('checkbox').first().click();
  // The first screen's own questions are answered by then.
  await page.waitForTimeout(4 * ANSWER);
  return page;
}

/** From the last tap of signing in to a home that can be used, and that home opened again. */
export async function benchHome(browser: Browser): Promise<Row[]> {
  const own = await servePage('web');
  const plain = await servePage('bare');
  const first: number[] = [];
  const again: number[] = [];
  const bare: number[] = [];
  for (let i = 0; i < VISITS; i += 1) {
    const page = await openLogin(browser, own.url);
    first.push(await page.evaluate(pressUntilUsable, '登录'));
    await page.getByRole('tab', { name: '我的' }).click();
    await page.getByText('GMV 销售额').waitFor({ state: 'hidden' });
    // Whatever the home and this page still ask for is answered by then.
    await page.waitForTimeout(4 * ANSWER);
    again.push(await page.evaluate(pressUntilUsable, '首页'));
    await page.context().close();
    const other = await openLogin(browser, plain.url);
    bare.push(await other.evaluate(pressUntilUsable, '登录'));
    await other.context().close();
  }
  await own.close();
  await plain.close();
  const ms = (times: number[]) => `${Math.round(median(times))} ms`;
  return [
    {
      name: `home: from signing in until it can be used, answers take ${ANSWER} ms`,
      selvo: ms(first),
      bare: ms(bare),
      measured: median(first) / median(bare),
      aim: 1.5,
    },
    {
      name: 'home: opened again, beside its first time',
      selvo: ms(again),
      bare: ms(first),
      measured: median(again) / median(first),
      aim: 0.2,
    },
  ];
}

/** A phone, a terminal, and the classic home. */
const IDLE_HOMES = ['as=guide', 'as=guide&client=PDA', 'as=classic'];
const IDLE_TIME = 5 * 60_000;

/** Runs in the page: counts for a second what moves by itself, drawn by the browser or frame by frame. */
const countMoving = () =>
  new Promise<number>((done) => {
    let frames = 0;
    const ask = window.requestAnimationFrame;
    window.requestAnimationFrame = (draw) => {
      frames += 1;
      return ask(draw);
    };
    const running = () => document.getAnimations().filter(({ playState }) => playState === 'running').length;
    setTimeout(() => done(frames + running()), 1000);
  });

/** What homes do that nobody touches. */
export async function benchIdleHome(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  let [calls, moving] = [0, 0];
  for (const home of IDLE_HOMES) {
    const { page } = await newMeasured(browser);
    await page.clock.install();
    await page.goto(`${url}?${home}`, { waitUntil: 'networkidle' });
    await page.getByText('订单管理').first().waitFor();
    // The start is over by then, with all that it has put off.
    await page.waitForTimeout(10_000);
    moving += await page.evaluate(countMoving);
    page.on('request', (request) => {
      if (new URL(request.url()).pathname.startsWith('/gateway/')) calls += 1;
    });
    await page.clock.runFor(IDLE_TIME);
    await page.waitForTimeout(1000);
    await page.context().close();
  }
  await close();
  const row = (what: string, measured: number) => ({
    name: `home left alone: ${what}`,
    selvo: `${measured}`,
    bare: '0',
    measured,
    aim: 0,
  });
  return [row('calls in five minutes', calls), row('animations, or frames drawn in a second', moving)];
}
