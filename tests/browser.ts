import { execFileSync } from 'node:child_process';
import { existsSync, mkdtempSync, renameSync, rmSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { type Browser, chromium } from 'playwright-core';

/** Arguments of a browser that plays a camera, and permits it unless a test says otherwise. */
export const PLAYED_CAMERA = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];

const PACKAGE = resolve(import.meta.dirname, '../node_modules/@sparticuz/chromium');
const UNPACK = "import('@sparticuz/chromium').then(({ default: browser }) => browser.executablePath())";

/** The browser of the packages. It comes packed: whoever needs it first unpacks it for all, whole or not at all. */
function unpacked(): string {
  const folder = join(PACKAGE, 'unpacked');
  if (!existsSync(folder)) {
    const own = mkdtempSync(`${folder}-`);
    // The package unpacks it into the folder of temporary files.
    execFileSync(process.execPath, ['-e', UNPACK], { cwd: PACKAGE, env: { ...process.env, TMPDIR: own } });
    try {
      renameSync(own, folder);
    } catch {
      // Somebody else was quicker.
      rmSync(own, { recursive: true });
    }
  }
  return join(folder, 'chromium');
}

/** The file of the browser: on Linux the one that comes with the packages, elsewhere an installed Chrome, which is found by name. */
export function findBrowser(): string | undefined {
  const own = process.env.SELVO_CHROMIUM;
  if (own && !existsSync(own)) throw new Error(`SELVO_CHROMIUM names ${own}, which does not exist.`);
  return own ?? (process.platform === 'linux' ? unpacked() : undefined);
}

/** Starts headless Chromium. */
export async function launchBrowser(args: string[] = []): Promise<Browser> {
  const executablePath = findBrowser();
  if (!executablePath) return chromium.launch({ channel: 'chrome', args });
  // The package's own arguments are for a cloud function: one process for all pages, and no checks of origins.
  const launch = () => chromium.launch({ executablePath, args: ['--no-sandbox', ...args] });
  // It crashes at one start in fifty, before it has seen a page.
  return launch().catch(launch);
}
