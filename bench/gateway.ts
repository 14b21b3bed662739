/*
 * Compares two kinds of calls made by one page, taking turns in batches, by the median processor
 * time per call. The page's global `run` makes a batch and answers how many calls succeeded; a
 * single failure ends the benchmark, since a failed call would cost something else.
 */
import type { Browser } from 'playwright-core';
import { cpuTime, median, openMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const ROUNDS = 7;
const CALLS = 100;

/** Building and signing a gateway call and reading its answer, beside a bare call to the same gateway. */
export async function benchGateway(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('gateway');
  const { page, session } = await openMeasured(browser, url);
  const costs: Record<'signed' | 'plain', number[]> = { signed: [], plain: [] };
  // Round 0 is run but not recorded, so eight rounds leave seven costs of each kind and the median
  // is the fourth smallest.
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const kind of ['signed', 'plain'] as const) {
      const before = await cpuTime(session);
      const good = await page.evaluate(`run('${kind}', ${CALLS})`);
      if (good !== CALLS) throw new Error(`Only ${good} of ${CALLS} ${kind} gateway calls succeeded.`);
      // The first round warms up.
      if (round) costs[kind].push(((await cpuTime(session)) - before) / CALLS);
    }
  }
  await page.context().close();
  await close();
  const [own, bare] = [median(costs.signed), median(costs.plain)];
  const ms = (time: number) => `${time.toFixed(2)} ms`;
  return [{ name: 'gateway call: processor time', selvo: ms(own), bare: ms(bare), measured: own / bare, aim: 2 }];
}
