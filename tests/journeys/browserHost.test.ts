/*
 * Tests the browser's host modules by calling their methods directly in the page, past the
 * application's own screens. Results are seen in three ways: as the answer to a call, as events
 * that the page's journal keeps, and as what the browser reports, such as a file chooser, a
 * download or a request. Calls can be made only after the host exists in the page, which the
 * opening helper waits for.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { openPages } from '../page.ts';

const openPage = openPages();

/** In Chinese: the host speaks the language that the application sets while it starts. */
async function open(query = ''): Promise<Page> {
  const page = await openPage(`?language=zh_CN${query}`);
  await page.waitForFunction(() => 'selvoHost' in globalThis);
  return page;
}

/** Calls a method of the browser's host, as the application does. */
const call = <T>(page: Page, module: string, method: string, ...args: unknown[]): Promise<T> =>
  page.evaluate(
    // biome-ignore lint/suspicious/noExplicitAny: the page's own record of all host modules
    ([name, operation, values]) => (globalThis as any).selvoHost[name][operation](...values),
    [module, method, args] as const,
  );

const sent = (page: Page, event: string): Promise<unknown[]> =>
  page.evaluate((name) => {
    // The journal also has entries that aren't events. Those sent under this name are kept in
    // their order, and only their payloads are given back.
    const { selvoJournal } = globalThis as unknown as { selvoJournal: { sent?: string; payload: unknown }[] };
    return selvoJournal.filter((entry) => entry.sent === name).map((entry) => entry.payload);
  }, event);

/**
 * Takes a data URL as well as bare base64: everything up to the last comma is cut, and base64
 * itself has none. `data:image/png;base64,AAAA` and `AAAA` give the same three bytes.
 */
const picture = (base64: string, name = 'picture.png') => ({
  name,
  mimeType: 'image/png',
  buffer: Buffer.from(base64.replace(/^.*,/, ''), 'base64'),
});

/** A picture with enough detail to be large. */
const noise = (page: Page, width: number, height: number): Promise<string> =>
  page.evaluate(
    ([w, h]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width: w, height: h });
      const pixels = new ImageData(w, h);
      // Every fourth byte is the opacity and stays at 255. The others follow a formula instead of
      // chance, so that each run has the same pixels: index 4 gives 16 * 31 % 251 = 245.
      for (let i = 0; i < pixels.data.length; i++) pixels.data[i] = i % 4 === 3 ? 255 : (i * i * 31) % 251;
      canvas.getContext('2d')?.putImageData(pixels, 0, 0);
      return canvas.toDataURL('image/png');
    },
    [width, height] as const,
  );

describe('codes', () => {
  it.each([
    ['QR code', 'createQRCodeImage', ['https://selvo.example/顾客?id=42', 200]],
    [
      'QR code with a logo',
      'createQRCodeImage',
      [
        'selvo-42',
        300,
        'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><rect width="9" height="9" fill="red"/></svg>',
      ],
    ],
    ['bar code of digits', 'createBarCodeImage', ['6901234567892012', 200, 100]],
    ['bar code of text', 'createBarCodeImage', ['SN-2026 a~7', 200, 100]],
  ])('reads back a drawn %s', async (_name, method, args) => {
    const page = await open('&client=PDA');
    const code = await call<string>(page, 'KivNativeUtil', method, ...args);
    await call(page, 'KivNativeUtil', 'openScanPage', { title: '扫码', tipText: '请扫描条码' });
    // The wait begins before the click that opens the chooser, or the event could be missed.
    // Awaiting it right here would never end.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '识别图片中的条码' }).click();
    await (await chooser).setFiles(picture(code));
    // The first argument is the text that was drawn, so drawing and reading check each other. A
    // code from a picture doesn't count as entered by hand.
    const result = { data: args[0], isManualInput: false };
    await expect.poll(() => sent(page, 'onReceiveScanMessage')).toEqual([{ type: 'scanData', result }]);
  });
});

it('takes typed codes on the scan page until the application closes it', async () => {
  const page = await open('&client=PDA');
  await call(page, 'KivNativeUtil', 'openScanPage', { title: '扫码', rightTxt: '历史', btnText: '手工录入' });
  const field = page.getByRole('dialog', { name: '扫码' }).getByRole('textbox', { name: '条码内容' });
  await field.fill('100');
  await field.press('Enter');
  // Restarting empties the field. The next code is typed only after that, or it could be wiped as
  // well.
  await call(page, 'KivNativeUtil', 'restartScan');
  await expect.poll(() => field.inputValue()).toBe('');
  await field.fill('200');
  await page.getByRole('button', { name: '手工录入' }).click();
  await page.getByRole('button', { name: '历史' }).click();
  // Enter reports a code as not entered by hand, the button as entered by hand. The whole list is
  // compared, so an event too many or in another order fails too.
  expect(await sent(page, 'onReceiveScanMessage')).toEqual([
    { type: 'scanData', result: { data: '100', isManualInput: false } },
    { type: 'scanData', result: { data: '200', isManualInput: true } },
    { type: 'right' },
  ]);
  await call(page, 'KivNativeUtil', 'closeScanPage');
  expect(await page.getByRole('dialog', { name: '扫码' }).count()).toBe(0);
});

it('lets pictures be chosen, measures, shrinks, cuts and marks them, and saves them', async () => {
  const page = await open();
  const source = picture(await noise(page, 900, 600));
  const chooser = page.waitForEvent('filechooser');
  // Not awaited yet, because it is answered only after the files are set.
  const chosen = call<{ fullPath: string; size: number }[]>(page, 'KivNativeUtil', 'chooseSource', { limit: 2 });
  // Three files meet a limit of two, so the first and one other remain.
  await (await chooser).setFiles([source, source, source]);
  const [first, ...others] = await chosen;
  expect(others).toHaveLength(1);
  expect(first).toMatchObject({ size: source.buffer.length });
  const uri = first?.fullPath ?? '';

  const image = <T>(method: string, params: object) => call<T>(page, 'KivNativeImageUtil', method, params);
  const size = { width: 900, height: 600, size: source.buffer.length };
  expect(await image('imageSize', { uri })).toEqual({ code: 0, data: size });
  const limit = { uri, maxByteSize: 60_000, returnBase64: true };
  const small = await image<{ code: number; data: { uri: string; base64: string } }>('compressImage', limit);
  expect(small.code).toBe(0);
  expect(Buffer.from(small.data.base64, 'base64').length).toBeLessThanOrEqual(60_000);
  // No version of this picture fits into 100 bytes, which code 2 tells. Code 1, further down, is
  // for a picture that can't be read.
  expect(await image('compressImage', { uri, maxByteSize: 100 })).toMatchObject({ code: 2 });
  const cut = { uri, x: 10, y: 20, w: 300, h: 100 };
  expect(await image('cropImage', cut)).toMatchObject({ code: 0, data: { width: 300, height: 100 } });
  expect(await image('imageSize', { uri: 'blob:gone' })).toMatchObject({ code: 1 });

  const { base64 } = small.data;
  const mark = { image: base64, waters: ['门店', '2026-12-23'], fontSize: 40, color: '#ffffff' };
  const marked = await call<{ imageStr: string }>(page, 'KivMaNativeUtil', 'addWatermarkToImage', mark);
  expect(marked.imageStr).not.toBe(base64);

  const download = page.waitForEvent('download');
  expect(await call(page, 'KivNativeUtil', 'savePictureWithBase64String', marked.imageStr)).toEqual({ code: 0 });
  const saved = await readFile(await (await download).path());
  // Encoding the downloaded bytes again must give the very text that was handed over, so nothing
  // was changed on the way.
  expect(saved.toString('base64')).toBe(marked.imageStr);
});

it('asks the browser for the location', async () => {
  const page = await open();
  const ask = <T>(method: string) => call<T>(page, 'KivTencentLbs', method, '');
  // Granting an empty list leaves the location refused, with no question left open that nobody
  // here would answer.
  await page.context().grantPermissions([]);
  expect(await ask('requestLocationAuth')).toBe(false);
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ longitude: 116.4, latitude: 39.9 });
  expect(await ask('requestLocationAuth')).toBe(true);
  expect(await ask('requestLocationInfo')).toEqual({ code: 0, data: { lon: 116.4, lat: 39.9 } });
});

it('uploads as the address asks, and says when it was refused', async () => {
  const page = await open();
  const bodies: string[] = [];
  // Answers in place of a server: 507 for an address that ends in `full`, 200 for the others. Each
  // request is noted as its method and body, in the order of arrival.
  await page.route('**/upload/*', (route) => {
    bodies.push(`${route.request().method()} ${route.request().postData()}`);
    return route.fulfill({ status: route.request().url().endsWith('full') ? 507 : 200, body: 'answer' });
  });
  const upload = (path: string, method?: string) =>
    call(page, 'KivNativeUtil', 'uploadBase64File', { url: `/upload/${path}`, method, base64Str: btoa('photo') });
  // Each upload is awaited before the next, so the first note belongs to PUT and the second to the
  // upload without a method.
  expect(await upload('a', 'PUT')).toMatchObject({ code: 0, statusCode: 200, data: 'answer' });
  expect(await upload('full')).toMatchObject({ code: -1, statusCode: 507 });
  // The photo was handed over as base64 and has to arrive decoded, as the bare body.
  expect(bodies[0]).toBe('PUT photo');
  // Without a method the upload is a POST that carries the file in a form. The `s` flag lets the
  // dots pass over the form's line breaks.
  expect(bodies[1]).toMatch(/^POST .*name="file"; filename="file".*photo/s);
});
