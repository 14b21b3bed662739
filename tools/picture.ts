import { mkdirSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { createServer } from 'vite';
import { launchBrowser } from '../tests/browser.ts';

const USAGE = `npm run picture -- <route> [options]     opens a screen in a headless browser and saves a PNG
  --client APP|PDA|PAD|PAD2|LARGE_SCREEN   the device (APP)
  --props '{"id":"1"}'                     what the screen is opened with
  --as manager                             signed in as this demo account
  --theme dark, --language zh_HK, --size 360x640, --wait 500 (ms), --out dist/pictures/<route>.png`;

const sizes: Record<string, string> = {
  APP: '390x844',
  PDA: '360x640',
  PAD: '1180x820',
  PAD2: '1180x820',
  LARGE_SCREEN: '1920x1080',
};

const options = {
  client: { type: 'string', default: 'APP' },
  props: { type: 'string', default: '{}' },
  as: { type: 'string' },
  theme: { type: 'string', default: 'light' },
  language: { type: 'string', default: 'zh_CN' },
  size: { type: 'string' },
  wait: { type: 'string', default: '500' },
  out: { type: 'string' },
} as const;

function explain(fault = ''): never {
  console.error(fault ? `${fault}\n\n${USAGE}` : USAGE);
  process.exit(1);
}

function readArguments() {
  try {
    const { values, positionals } = parseArgs({ allowPositionals: true, options });
    JSON.parse(values.props);
    return { values, route: positionals[0] };
  } catch (error) {
    return explain((error as Error).message);
  }
}

const { values, route } = readArguments();
const [width = 0, height = 0] = (values.size ?? sizes[values.client] ?? '').split('x').map(Number);
if (!route) explain();
if (!width || !height) explain(values.size ? `"${values.size}" is no size.` : `There is no device "${values.client}".`);

const { client, theme, language, props } = values;
// The window is the device, whatever its size.
const query = new URLSearchParams({ client, theme, language, route, props, frame: 'off' });
if (values.as) query.set('as', values.as);

/** What a busy machine may take to open the page. */
const PATIENCE = 300_000;
/** Some screens never come to rest: they wait for a customer, or keep asking. */
const UNREST = 60_000;

const actions = `/@fs${resolve('src/shell/Actions.ts')}`;
const topScreen = (page: Page): Promise<string | undefined> =>
  page.evaluate(async (file) => (await import(file)).getCurrentRouteName().at(-1), actions);

/** Waits until the screen is on top. Whether it has come there. */
async function opened(page: Page, isUnknown: () => boolean): Promise<boolean> {
  const end = Date.now() + PATIENCE;
  while ((await topScreen(page)) !== route) {
    if (isUnknown() || Date.now() > end) return false;
    await page.waitForTimeout(100);
  }
  return true;
}

/** Waits until nothing is on its way to the page any more, and nothing on it says that it loads. */
async function loaded(page: Page, requests: ReadonlySet<unknown>): Promise<void> {
  const end = Date.now() + UNREST;
  const loading = page.locator('[aria-busy=true]').filter({ visible: true });
  do {
    await page.waitForTimeout(Number(values.wait));
    await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
  } while ((requests.size || (await loading.count())) && Date.now() < end);
}

// Beside a running Selvo, whose data it leaves alone.
process.env.SELVO_DATA ??= '';
const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false } });
await server.listen();
const browser = await launchBrowser();
try {
  const open = async () => {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2, reducedMotion: 'reduce' });
    page.setDefaultTimeout(PATIENCE);
    // As on a device that is in use: the question of the first start would cover the screen.
    await page.addInitScript(() => {
      if (window === window.top) localStorage.setItem('isFirstInstallAgree', '1');
    });
    return page;
  };
  const address = `${server.resolvedUrls?.local[0]}?${query}`;

  // A server that has only just started answers later than a sign-in has patience: this visit wakes it.
  const first = await open();
  await first.goto(address, { waitUntil: 'networkidle' });
  await first.close();

  const page = await open();
  const complain = (text: string) => {
    console.error(`Error on the page: ${text}`);
    process.exitCode = 1;
  };
  page.on('pageerror', (error) => complain(error.message));
  let isUnknown = false;
  page.on('console', (message) => {
    if (message.type() === 'error') complain(message.text());
    isUnknown ||= message.text().startsWith('No screen is named');
  });
  const requests = new Set<unknown>();
  page.on('request', (request) => requests.add(request));
  page.on('requestfinished', (request) => requests.delete(request));
  page.on('requestfailed', (request) => requests.delete(request));
  await page.goto(address);
  if (!(await opened(page, () => isUnknown)))
    complain(`${route} has not opened; the picture shows ${await topScreen(page)}.`);
  await loaded(page, requests);
  const out = values.out ?? `dist/pictures/${route}.png`;
  mkdirSync(dirname(out), { recursive: true });
  await page.screenshot({ path: out });
  console.log(out);
} finally {
  await browser.close();
  await server.close();
}
