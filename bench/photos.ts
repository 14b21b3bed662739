import type { Browser, CDPSession, Page } from 'playwright-core';
import { launchBrowser } from '../tests/browser.ts';
import type { Row } from './bench.ts';
import { newMeasured } from './measure.ts';
import { servePage } from './servePage.ts';

const [FEW, MANY] = [5, 50];

/** Runs before the page: counts the bytes of pictures that it holds by their addresses. */
function countPictures(): void {
  const held = new Map<string, number>();
  const { createObjectURL, revokeObjectURL } = URL;
  URL.createObjectURL = (object) => {
    const address = createObjectURL(object);
    if (object instanceof Blob) held.set(address, object.size);
    return address;
  };
  URL.revokeObjectURL = (address) => {
    held.delete(address);
    revokeObjectURL(address);
  };
  Object.assign(window, { heldBytes: () => [...held.values()].reduce((sum, size) => sum + size, 0) });
}

/** In bytes, without what nothing needs any more; pictures lie outside the heap. */
async function usedMemory(page: Page, session: CDPSession): Promise<number> {
  // What the page has put off is done by then.
  await page.waitForTimeout(3000);
  for (let i = 0; i < 3; i += 1) await session.send('HeapProfiler.collectGarbage');
  const pictures = await page.evaluate(() => (window as unknown as { heldBytes: () => number }).heldBytes());
  return (await session.send('Runtime.getHeapUsage')).usedSize + pictures;
}

async function sendPhoto(page: Page): Promise<void> {
  const video = page.locator('video');
  await video.waitFor();
  await page.waitForFunction(() => {
    const film = document.querySelector('video');
    return film?.videoWidth && !film.paused;
  });
  await page.getByRole('button', { name: '拍照', exact: true }).click();
  await page.getByRole('button', { name: '发送至收银台' }).click();
  await video.waitFor();
}

/** Vouchers photographed and sent one after the other. */
export async function benchPhotos(_: Browser): Promise<Row[]> {
  // The browser of the other rows has no camera.
  const browser = await launchBrowser(['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream']);
  const { url, close } = await servePage('web');
  try {
    const { page, session } = await newMeasured(browser);
    await page.context().grantPermissions(['camera']);
    await page.addInitScript(countPictures);
    await page.goto(`${url}?as=guide`);
    await page.getByRole('button', { name: '更多' }).first().click();
    await page.getByRole('button', { name: '凭证拍照' }).first().click();
    const memory: number[] = [];
    for (let sent = 1; sent <= MANY; sent += 1) {
      await sendPhoto(page);
      if (sent === FEW || sent === MANY) memory.push(await usedMemory(page, session));
    }
    const [few = 0, many = 0] = memory;
    const shown = (bytes: number) => `${(bytes / 1e6).toFixed(1)} MB`;
    return [
      {
        name: `photos: memory after ${MANY} sent, against ${FEW}`,
        selvo: shown(many),
        bare: shown(few),
        measured: many / few,
        aim: 1.1,
      },
    ];
  } finally {
    await browser.close();
    await close();
  }
}
