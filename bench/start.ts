import type { Browser } from 'playwright-core';
import { cpuTime, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const VISITS = 11;
const SLOW_VISITS = 3;
const kB = (bytes: number) => `${Math.round(bytes / 1000)} kB`;
const ms = (time: number) => `${Math.round(time)} ms`;

interface Visit {
  /** Bytes of the scripts that the page had loaded by then, as they travel. */
  scripts: number;
  /** Processor time of the page's main thread. */
  cpu: number;
  /** Time on the clock since the page was asked for. */
  time: number;
}

/**
 * Runs in the page: fills in the login as soon as it is there, until its button can be pressed.
 * It watches instead of asking again and again, which would count as the page's own work.
 */
const untilUsable = () =>
  new Promise<void>((done, fail) => {
    let isFilled = false;
    const fill = (field: HTMLInputElement) => {
      Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, 'guide');
      field.dispatchEvent(new Event('input', { bubbles: true }));
    };
    const look = () => {
      const [account, password] = document.querySelectorAll('input');
      const agreement = document.querySelector<HTMLElement>('[role=checkbox]');
      const button = [...document.querySelectorAll('button')].find(({ textContent }) => textContent === '登录');
      if (!account || password?.type !== 'password' || !agreement || !button) return;
      if (isFilled && !button.disabled) {
        clearTimeout(late);
        watcher.disconnect();
        done();
      }
      if (isFilled) return;
      isFilled = true;
      fill(account);
      fill(password);
      agreement.click();
    };
    const watcher = new MutationObserver(look);
    watcher.observe(document, { childList: true, subtree: true, attributeFilter: ['disabled'] });
    const late = setTimeout(
      () => fail(new Error(`No login to be filled in, but: ${document.body.textContent}`)),
      30_000,
    );
    look();
  });

/** Opens a page until one can sign in. On a slow device everything takes four times as long, on a slow line. */
async function visit(browser: Browser, url: string, isSlow = false): Promise<Visit> {
  const { page, session } = await newMeasured(browser);
  if (isSlow) {
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await session.send('Network.enable');
    const throughput = 1_500_000 / 8;
    const line = { latency: 150, downloadThroughput: throughput, uploadThroughput: throughput };
    await session.send('Network.emulateNetworkConditions', { offline: false, ...line });
  }
  await page.goto(url, { waitUntil: 'commit' });
  await page.evaluate(untilUsable);
  const cpu = await cpuTime(session);
  const { scripts, time } = await page.evaluate(() => ({
    time: performance.now(),
    scripts: (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  }));
  await page.context().close();
  return { scripts, cpu, time };
}

/** The start of the application beside a page that shows the same screen with the same libraries. */
export async function benchStart(browser: Browser): Promise<Row[]> {
  const own = await servePage('web');
  const plain = await servePage('bare');
  /** In turns: a machine that slows down slows both. */
  const measure = async (visits: number, isSlow: boolean) => {
    const seen: { own: Visit; plain: Visit }[] = [];
    for (let i = 0; i < visits; i += 1) {
      seen.push({ own: await visit(browser, own.url, isSlow), plain: await visit(browser, plain.url, isSlow) });
    }
    // Whatever else the machine does only adds: the least disturbed visit tells what the page costs.
    return (field: keyof Visit) => ({
      own: Math.min(...seen.map((one) => one.own[field])),
      plain: Math.min(...seen.map((one) => one.plain[field])),
    });
  };
  const quick = await measure(VISITS, false);
  const slow = await measure(SLOW_VISITS, true);
  await own.close();
  await plain.close();

  const [scripts, cpu, time] = [quick('scripts'), quick('cpu'), slow('time')];
  const times = (name: string, { own, plain }: typeof cpu): Row => ({
    name,
    selvo: ms(own),
    bare: ms(plain),
    measured: own / plain,
    aim: 1.25,
  });
  return [
    {
      name: 'start: kB of scripts before the login',
      selvo: kB(scripts.own),
      bare: kB(scripts.plain),
      measured: scripts.own / 1000,
      aim: 260,
    },
    times('start: processor time until the login', cpu),
    times('start: time until the login on a slow device and line', time),
  ];
}
