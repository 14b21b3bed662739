import type { Page } from 'playwright-core';
import { agree } from './saleSteps.ts';
import { button, press } from './signIn.ts';

/** Begins a quick sale for a customer who has just come in. */
export async function beginQuickSale(page: Page, customer: string): Promise<void> {
  await button(page, '更多').first().click();
  await press(page, '智能舒适家');
  await press(page, '开始快速开单');
  await agree(page, customer);
}

/** In ms: whoever presses something has seen it lie still for as long. */
const REST = 400;

/** Ticks something in the sheet that is open, once the sheet has come up and its list is no longer drawn anew. */
export async function choose(page: Page, name: string | RegExp): Promise<void> {
  const row = page.getByRole('dialog').getByRole('checkbox', { name }).first();
  const place = async () => JSON.stringify(await row.boundingBox());
  for (let before = ''; before !== (await place()); ) {
    before = await place();
    await page.waitForTimeout(REST);
  }
  await row.click({ position: { x: 8, y: 40 } });
}
