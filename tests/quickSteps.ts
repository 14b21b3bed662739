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

/** Ticks something in the sheet that is open. */
export const choose = (page: Page, name: string | RegExp) =>
  page
    .getByRole('dialog')
    .getByRole('checkbox', { name })
    .first()
    .click({ position: { x: 8, y: 40 } });
