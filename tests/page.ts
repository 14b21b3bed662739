import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import { launchBrowser } from './browser.ts';

/**
 * Opens the application as a journey needs it: `const open = openPages(); const page = await open('?client=PDA')`.
 * Each page begins with an empty storage; a script error on any of them fails the test.
 */
export function openPages(): (query?: string) => Promise<Page> {
  let browser: Browser;
  const errors: string[] = [];
  beforeAll(async () => {
    browser = await launchBrowser();
  });
  afterAll(() => browser.close());
  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()));
    expect(errors.splice(0)).toEqual([]);
  });
  return async (query = '') => {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    // Shorter than the test's own time limit, which wouldn't name what is missing.
    context.setDefaultTimeout(inject('patience'));
    const page = await context.newPage();
    page.on('pageerror', (error) => errors.push(error.message));
    await page.goto(inject('address') + query);
    return page;
  };
}
