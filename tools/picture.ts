import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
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
const query = new URLSearchParams({ client, theme, language, route, props });
if (values.as) query.set('as', values.as);

// Beside a running Selvo, whose data it leaves alone.
process.env.SELVO_DATA ??= '';
const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false } });
await server.listen();
const browser = await launchBrowser();
try {
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2, reducedMotion: 'reduce' });
  // As on a device that is in use: the question of the first start would cover the screen.
  await page.addInitScript(() => {
    if (window === window.top) localStorage.setItem('isFirstInstallAgree', '1');
  });
  const complain = (text: string) => {
    console.error(`Error on the page: ${text}`);
    process.exitCode = 1;
  };
  page.on('pageerror', (error) => complain(error.message));
  page.on('console', (message) => message.type() === 'error' && complain(message.text()));
  await page.goto(`${server.resolvedUrls?.local[0]}?${query}`, { waitUntil: 'networkidle' });
  await page.waitForTimeout(Number(values.wait));
  const out = values.out ?? `dist/pictures/${route}.png`;
  mkdirSync(dirname(out), { recursive: true });
  await page.screenshot({ path: out });
  console.log(out);
} finally {
  await browser.close();
  await server.close();
}
