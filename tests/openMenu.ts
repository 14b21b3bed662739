import type { Page } from 'playwright-core';
import { button } from './signIn.ts';

/** Opens a menu from the home, by way of all tools. */
export async function openMenu(page: Page, name: string): Promise<void> {
  await button(page, '更多').first().click();
  await button(page, name).first().click();
}
