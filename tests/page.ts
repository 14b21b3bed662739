import type { Browser, Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import { launchBrowser } from './browser.ts';
import { type BuiltPage, buildFor } from './buildFor.ts';
import { restAfterPress } from './restAfterPress.ts';

/**
 * Opens the application as a journey needs it: `const open = openPages(); const page = await open('?client=PDA')`.
 * Each page begins with an empty storage; a script error on any of them fails the test. The pages of a file share a
 * server of their own, whose demo data nobody has touched; after a failure they get another one. `args` are the
 * browser's; `permissions` are all that the page has. Another `deployment` than that of the demo gets a page of its own.
 */
export function openPages(
  args?: string[],
  deployment?: string,
): (query?: string, permissions?: string[]) => Promise<Page> {
  let browser: Browser | undefined;
  let server: PreviewServer | undefined;
  const errors: string[] = [];
  let own: BuiltPage | undefined;
  const serve = async () => {
    if (deployment) own ??= await buildFor(deployment);
    const outDir = own?.folder ?? inject('page');
    server = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: 0 } });
  };
  const launch = async () => {
    browser = await launchBrowser(args);
  };
  const begin = () => Promise.all([serve(), launch()]);
  const end = async () => {
    await browser?.close();
    await server?.close();
  };
  beforeAll(begin);
  afterAll(async () => {
    await end();
    own?.remove();
  });
  afterEach(async ({ task }) => {
    await Promise.all(browser?.contexts().map((context) => context.close()) ?? []);
    const thrown = errors.splice(0);
    if (task.result?.state === 'fail' || thrown.length) {
      await end();
      await begin();
    }
    expect(thrown).toEqual([]);
  });
  return async (query = '', permissions) => {
    if (!browser || !server) throw new Error('Pages open within tests.');
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, permissions });
    // Shorter than the test's own time limit, which wouldn't name what is missing.
    context.setDefaultTimeout(inject('patience'));
    await context.addInitScript(restAfterPress);
    const page = await context.newPage();
    page.on('pageerror', (error) => errors.push(error.message));
    await page.goto(server.resolvedUrls?.local[0] + query);
    return page;
  };
}
