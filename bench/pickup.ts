import type { Browser } from 'playwright-core';
import type { PickupItem } from '#/features/order/shipment/shipmentRecords';
import { lookUp, openPickup, scanFirst } from '../tests/pickupSteps.ts';
import { press } from '../tests/signIn.ts';
import { cpuTime, median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const ORDER = '100102';
const PIECES = 52;
/** Checked beforehand: the first ones load the scanner and are slow in any case. */
const WARM_UP = 7;
const WAITING = 1;
/** Neighbours of a piece are measured with it. */
const AROUND = 2;

/** What it costs to check the next pieces of an order, one after the other. */
async function check(
  { page, session }: Awaited<ReturnType<typeof newMeasured>>,
  found: readonly PickupItem[],
  count: number,
): Promise<number[]> {
  const costs: number[] = [];
  let items = found;
  while (costs.length < count) {
    const at = items.findIndex(({ orderSkuType }) => orderSkuType === WAITING);
    const next = items[at];
    if (!next) throw new Error(`Only ${costs.length} pieces could be checked.`);
    const before = await cpuTime(session);
    items = await scanFirst(page, next.skuId);
    await page.getByText(next.skuName).last().waitFor();
    costs.push((await cpuTime(session)) - before);
    if (items[at]?.orderSkuType === WAITING) throw new Error(`${next.skuName} did not leave the store.`);
  }
  return costs;
}

/** An order of many pieces, each of which is scanned before it leaves the store. */
export async function benchPickup(browser: Browser): Promise<Row[]> {
  const { url, close } = await servePage('web');
  const measured = await newMeasured(browser);
  const { page } = measured;
  await page.goto(`${url}?as=manager`);
  await check(measured, await openPickup(page, ORDER), WARM_UP);
  await press(page, '返回');
  const costs = await check(measured, await lookUp(page, ORDER), PIECES);
  await page.context().close();
  await close();
  const around = (piece: number) => median(costs.slice(piece - 1 - AROUND, piece + AROUND));
  const [few, many] = [around(1 + AROUND), around(PIECES - AROUND)];
  const ms = (time: number) => `${time.toFixed(0)} ms`;
  return [
    {
      name: 'pick-up: the fiftieth piece checked (bare: the second)',
      selvo: ms(many),
      bare: ms(few),
      measured: many / few,
      aim: 1.2,
    },
  ];
}
