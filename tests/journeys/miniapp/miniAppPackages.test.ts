import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { versionOf } from '../../../miniapps/build.ts';
import { openPages } from '../../page.ts';

const openPage = openPages();
const SOURCES = join(import.meta.dirname, '../../../miniapps');
/**
 * A folder counts as a mini app if it has a main.ts. Each one found gets its own test below, so a
 * new folder is covered without a change here.
 */
const folders = readdirSync(SOURCES).filter((name) => existsSync(join(SOURCES, name, 'main.ts')));
const packageOf = (folder: string) => `/gateway/miniapps/${folder}/${versionOf(folder)}.zip`;

interface Result {
  code: number;
  data?: unknown;
  results?: unknown;
}

/** Calls the browser's host, as the application does. */
async function call(page: Page, module: string, method: string, ...args: unknown[]): Promise<Result> {
  // The host may not be there yet when the page has just opened. The arguments cross into the
  // browser as serialized data, so functions cannot be passed to a method.
  await page.waitForFunction(() => 'selvoHost' in globalThis);
  return page.evaluate(
    // biome-ignore lint/suspicious/noExplicitAny: the page's own record of all host modules
    ([name, operation, values]) => (globalThis as any).selvoHost[name][operation](...values),
    [module, method, args] as const,
  );
}

/**
 * The download names its target "/package.zip", and the file is then found here, under the cache
 * folder.
 */
const ZIP = '/selvo/cache/package.zip';
const settings = { toPath: '/package.zip', requestId: 'r', retryCount: 0, connectTimeout: 60, readTimeout: 60 };

it.each(folders)('installs "%s" as one page that needs nothing else, and keeps it', async (folder) => {
  const page = await openPage();
  const files = (method: string, ...args: unknown[]) => call(page, 'KivMaNativeApi', method, ...args);
  const download = { ...settings, url: new URL(packageOf(folder), page.url()).href, minProgressStep: 5 };
  expect(await files('downloadFile', download)).toMatchObject({ code: 0 });
  expect(await files('unZipFile', ZIP, '/selvo/files/app')).toMatchObject({ code: 0 });
  // The reload drops all that the page held in memory, so the file read next must come from
  // lasting storage.
  await page.reload();
  const { data } = await files('fileToBase64', '/selvo/files/app/dist/index.html');
  const text = Buffer.from(String(data), 'base64').toString();
  expect(text).toMatch(/^<!doctype html>/);
  // An inline script passes, while a script, link or img tag with a src or href fails, since the
  // page must bring everything along.
  expect(text).not.toMatch(/<(script|link|img)[^>]*(src|href)=/);
});

it('lets all tabs write into one database', async () => {
  const page = await openPage();
  // A second page of the same context shares its storage, which makes the two real rivals for one
  // database.
  const other = await page.context().newPage();
  await other.goto(page.url());
  const dbPath = '/two-tabs.db';
  const run = (tab: Page, sql: string) => call(tab, 'MASQLiteModule', 'executeUpdate', { dbPath, sql });
  for (const tab of [page, other]) {
    expect(await call(tab, 'MASQLiteModule', 'openDatabase', { dbPath })).toMatchObject({ code: 0 });
  }
  await run(page, 'CREATE TABLE visits (tab)');
  // All four inserts are started before any is awaited, taking turns between the tabs, with the
  // values 0 to 3.
  const writes = [page, other, page, other].map((tab, i) => run(tab, `INSERT INTO visits VALUES (${i})`));
  expect(await Promise.all(writes)).toMatchObject([{ code: 0 }, { code: 0 }, { code: 0 }, { code: 0 }]);
  // The statement is cut short on purpose: a mistake in SQL comes back as code 1 and does not
  // throw.
  expect(await run(other, 'INSERT INTO visits VALUES')).toMatchObject({ code: 1 });
  // Sorted, because the order in which parallel inserts arrive is not fixed. The rows must be 0,
  // 1, 2 and 3, with none lost or doubled.
  const sql = 'SELECT tab FROM visits ORDER BY tab';
  const { results } = await call(page, 'MASQLiteModule', 'executeQuery', { dbPath, sql });
  expect(results).toEqual([0, 1, 2, 3].map((tab) => ({ tab })));
});
