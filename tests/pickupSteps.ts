import type { Page } from 'playwright-core';
import type { PickupAnswer, PickupItem } from '#/features/order/shipment/shipmentRecords';
import { isCallOf } from './isCallOf.ts';
import { button, press } from './signIn.ts';

const isLookUp = isCallOf('app.verify.getByOrderIdOrGoodCode');

/** Goods of the order that is looked up while `work` is done. */
async function itemsAfter(page: Page, work: () => Promise<void>): Promise<readonly PickupItem[]> {
  const answer = page.waitForResponse((response) => isLookUp(response.request()));
  await work();
  const { data } = (await (await answer).json()) as { data?: PickupAnswer };
  return data?.orderStocks?.flatMap(({ orderSubStocks }) => orderSubStocks ?? []) ?? [];
}

async function typeCode(page: Page, code: string): Promise<void> {
  await press(page, '手动输入');
  await page.getByRole('dialog').getByRole('textbox').fill(code);
  await page.keyboard.press('Enter');
}

/** The goods of a pick-up code. */
export const lookUp = (page: Page, code: string): Promise<readonly PickupItem[]> =>
  itemsAfter(page, () => typeCode(page, code));

/** The same from the home. */
export async function openPickup(page: Page, code: string): Promise<readonly PickupItem[]> {
  await button(page, '更多').first().click();
  await press(page, '出库核验');
  return lookUp(page, code);
}

/** Scans a code for the first goods that wait; gives what the order holds then. */
export const scanFirst = (page: Page, code: string): Promise<readonly PickupItem[]> =>
  itemsAfter(page, async () => {
    await button(page, '出库核验').first().click();
    await typeCode(page, code);
  });
