import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { openPages } from '../../page.ts';

const open = openPages(PLAYED_CAMERA);

/** Records the screen for a moment, and answers where the video lies. */
async function record(page: Page, sessionKey: string): Promise<string> {
  await page.waitForFunction(() => 'selvoHost' in globalThis);
  // A browser shares its screen only after a press.
  await page.mouse.click(5, 5);
  return page.evaluate(async (key) => {
    // biome-ignore lint/suspicious/noExplicitAny: the page's own record of all host modules
    const { selvoHost, selvoJournal } = globalThis as any;
    await selvoHost.KivScreenRecordModule.startRecording({ sessionKey: key });
    await new Promise((done) => setTimeout(done, 1500));
    await selvoHost.KivScreenRecordModule.stopRecording();
    return selvoJournal.findLast(({ payload }: { payload?: { outputPath?: string } }) => payload?.outputPath).payload
      .outputPath;
  }, sessionKey);
}

/** How long the video of a file is, as its player says. */
const length = (page: Page, path: string): Promise<number> =>
  page.evaluate(async (file) => {
    // biome-ignore lint/suspicious/noExplicitAny: the page's own record of all host modules
    const { KivNativeVideoUtil } = (globalThis as any).selvoHost;
    const uri = await KivNativeVideoUtil.openFile(file);
    return uri ? (await KivNativeVideoUtil.getVideoInfo({ uri })).data.duration : 0;
  }, path);

it('a recording outlasts the page that has made it', async () => {
  const page = await open();
  const path = await record(page, 'S1');
  expect(path).toMatch(/^\/selvo\/screen_record\/\d{4}-\d\d-\d\d\/S1\.mp4$/);
  await page.reload();
  await page.waitForFunction(() => 'selvoHost' in globalThis);
  expect(await length(page, path)).toBeGreaterThan(0.5);
});

it('a recording that the browser has no room for can still be watched and sent', async () => {
  const page = await open();
  const devTools = await page.context().newCDPSession(page);
  const { origin } = new URL(page.url());
  await devTools.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: 1 });
  expect(await length(page, await record(page, 'S2'))).toBeGreaterThan(0.5);
});
