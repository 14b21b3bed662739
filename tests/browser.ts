import { existsSync } from 'node:fs';
import { type Browser, chromium as playwright } from 'playwright-core';

/** Arguments of a browser that plays a camera, and permits it unless a test says otherwise. */
export const PLAYED_CAMERA = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];

/** Starts headless Chromium: on Linux the one that comes with the packages, elsewhere an installed Chrome. */
export async function launchBrowser(args: string[] = []): Promise<Browser> {
  const own = process.env.SELVO_CHROMIUM;
  if (own && !existsSync(own)) throw new Error(`SELVO_CHROMIUM names ${own}, which does not exist.`);
  if (!own && process.platform !== 'linux') return playwright.launch({ channel: 'chrome', args });
  const { default: chromium } = await import('@sparticuz/chromium');
  return playwright.launch({
    executablePath: own ?? (await chromium.executablePath()),
    // The package's own arguments are for a cloud function: one process for all pages, and no checks of origins.
    args: ['--no-sandbox', ...args],
  });
}
