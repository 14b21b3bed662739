/*
 * Prints manuals of 3 and 300 pages, serves them from a local server that answers byte ranges, and
 * compares how soon the application shows the first page of either. Requests for a manual are
 * rerouted to the file that `name` holds at that moment, so one and the same button opens both. An
 * observer in the page stamps when the first canvas appears, and openManual subtracts the start of
 * the request from it. The observer has to be in place before openManual runs, which waits for
 * that stamp.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Browser, Page } from 'playwright-core';
import { median, newMeasured } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const [FEW, MANY] = [3, 300];
const RUNS = 5;

async function printManual(browser: Browser, pages: number): Promise<Buffer> {
  const page = await browser.newPage();
  const text = '<p>Scan the goods, choose the delivery and hand the receipt to the customer.</p>'.repeat(12);
  const sheet = (_: unknown, index: number) => `<h1>${index + 1}</h1>${text}<div style="break-after: page"></div>`;
  await page.setContent(Array.from({ length: pages }, sheet).join(''));
  const manual = await page.pdf({ format: 'A5' });
  await page.close();
  return manual;
}

/** Hands out parts of a file, as the stores of large files do. */
function serveParts(files: Readonly<Record<string, Buffer>>): Promise<Server> {
  const server = createServer((req, res) => {
    const file = files[req.url ?? ''] ?? Buffer.alloc(0);
    // `bytes=100-199` becomes a 206 with 100 bytes, and `bytes=100-` runs to the last byte.
    // Without a header, or with a form that does not match, `from` stays undefined and the whole
    // file goes out with 200.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(req.headers.range ?? '') ?? [];
    const [start, end] = [Number(from ?? 0), to ? Math.min(Number(to), file.length - 1) : file.length - 1];
    const headers = { 'content-type': 'application/pdf', 'accept-ranges': 'bytes', 'content-length': end - start + 1 };
    if (from) res.writeHead(206, { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` });
    else res.writeHead(200, headers);
    res.end(file.subarray(start, end + 1));
  });
  // Port 0 lets the system pick a free one; it is known only once the server listens, so the
  // promise resolves no earlier.
  return new Promise((resolve) => server.listen(0, '127.0.0.1', () => resolve(server)));
}

/** Runs in the page: notes when the first page of a manual is there. */
function noteFirstPage(): void {
  const noted = window as unknown as { firstPage?: number };
  new MutationObserver(() => {
    // Later mutations must not move the stamp, hence `??=`. Once the canvas is gone the stamp is
    // cleared, so that the next opening waits for its own.
    if (document.querySelector('[aria-label^="第 1 页"] canvas')) noted.firstPage ??= performance.now();
    else noted.firstPage = undefined;
  }).observe(document, { childList: true, subtree: true });
}

/** From the first request to the first page, in milliseconds. */
async function openManual(page: Page): Promise<number> {
  // Otherwise `find` below would return the request of an earlier opening and the time would come
  // out too long.
  await page.evaluate(() => performance.clearResourceTimings());
  await page.getByRole('button', { name: /^3\.15\.0/ }).click();
  await page.waitForFunction(() => 'firstPage' in window && window.firstPage !== undefined);
  const time = await page.evaluate(() => {
    const request = performance.getEntriesByType('resource').find(({ name }) => name.endsWith('.pdf'));
    return (window as unknown as { firstPage: number }).firstPage - (request?.startTime ?? 0);
  });
  await page.getByRole('button', { name: '返回' }).last().click();
  return time;
}

/** The first page of a long manual, against that of a short one. */
export async function benchPdf(browser: Browser): Promise<Row[]> {
  const [few, many] = [await printManual(browser, FEW), await printManual(browser, MANY)];
  const files = await serveParts({ '/few.pdf': few, '/many.pdf': many });
  const { url, close } = await servePage('web');
  try {
    const { page } = await newMeasured(browser);
    let name = 'few';
    const { port } = files.address() as AddressInfo;
    await page.route('**/manuals/*.pdf', (route) => route.continue({ url: `http://127.0.0.1:${port}/${name}.pdf` }));
    await page.goto(`${url}?as=guide`);
    await page.getByRole('tab', { name: '我的' }).click();
    await page.getByRole('button', { name: /^版本记录/ }).click();
    await page.evaluate(noteFirstPage);
    // The viewer itself comes with the first document.
    await openManual(page);
    const times: Record<string, number[]> = { few: [], many: [] };
    for (let run = 0; run < RUNS; run += 1) {
      // The loop assigns the outer `name`, which the route handler reads at each request. Taking
      // turns spreads a slowdown of the machine over both files.
      for (name of ['few', 'many']) times[name]?.push(await openManual(page));
    }
    const [short, long] = [median(times.few ?? []), median(times.many ?? [])];
    return [
      {
        name: `pdf: first of ${MANY} pages, against ${FEW}`,
        selvo: `${long.toFixed(0)} ms`,
        bare: `${short.toFixed(0)} ms`,
        measured: long / short,
        aim: 1.5,
      },
    ];
  } finally {
    await close();
    files.close();
  }
}
