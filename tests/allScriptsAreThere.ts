import type { Page } from 'playwright-core';

/** Waits for what the page fetches once its home stands, while nobody waits. */
export const allScriptsAreThere = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName('all scripts are there').length > 0);
