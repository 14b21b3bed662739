import type { Browser } from 'playwright-core';
import { newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

/** What every answer of the gateway takes, in ms. */
const ANSWER = 500;
const VISITS = 5;
/** A press counts so much later, in ms: a second one could follow. */
const BURST = 120;

/** In ms: from the opening of the screen until all figures stood, and what the longest answer took of that. */
interface Visit {
  usable: number;
  answer: number;
}

/**
 * Runs in the page: presses the menu, and waits until both kinds have their month and their day. It looks at every frame,
 * as a person would see them.
 */
const pressUntilThere = ({ name, burst }: { name: string; burst: number }) =>
  new Promise<Visit>((done, fail) => {
    performance.clearResourceTimings();
    const shown = (selector: string, like: RegExp) =>
      [...document.querySelectorAll<HTMLElement>(selector)].filter(
        (element) => like.test(element.textContent) && element.offsetParent,
      );
    const loads = (name: string) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).filter((one) =>
        one.name.includes(name),
      );
    const pressed = performance.now();
    shown('button, [role=button]', new RegExp(`^${name}$`))
      .at(-1)
      ?.click();
    const look = () => {
      const now = performance.now();
      // The screen opens with its code, unless that came beforehand.
      const opened = loads('StaffPerformancePage')[0]?.startTime ?? pressed + burst;
      const answers = loads('ep.performance').map(({ duration }) => duration);
      if (shown('[dir=auto]', /^(目标|当日) ¥\d/).length === 4)
        done({ usable: now - opened, answer: Math.max(...answers) });
      else if (now - pressed > 30_000) fail(new Error(`No figures, but: ${document.body.textContent}`));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });

/** From the opening of the screen to the figures of both kinds, whose charts load beside them. */
export async function benchPerformance(browser: Browser): Promise<Row[]> {
  const own = await servePage('web');
  const visits: Visit[] = [];
  for (let i = 0; i < VISITS; i += 1) {
    const { page } = await newMeasured(browser);
    await page.goto(`${own.url}?slow=${ANSWER}&as=guide`);
    await page.getByRole('button', { name: '更多', exact: true }).first().click();
    await page.getByRole('button', { name: '员工业绩', exact: true }).waitFor();
    // Whatever the home still asks for is answered by then.
    await page.waitForTimeout(4 * ANSWER);
    visits.push(await page.evaluate(pressUntilThere, { name: '员工业绩', burst: BURST }));
    await page.context().close();
  }
  await own.close();
  // Other work on the machine slows visits down, and never makes one faster.
  const [{ usable, answer } = { usable: 0, answer: 0 }] = visits.toSorted((a, b) => a.usable - b.usable);
  return [
    {
      name: 'performance: from its opening until the figures stand, beside the longest answer',
      selvo: `${Math.round(usable)} ms`,
      bare: `${Math.round(answer)} ms`,
      measured: usable / answer,
      aim: 1.3,
    },
  ];
}
