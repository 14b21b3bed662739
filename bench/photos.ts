/*
 * Sends 50 photos from one page and compares the memory in use after the last with that after the
 * fifth. The page stays open throughout, so whatever a photo leaves behind adds up. Each sendPhoto
 * starts from the camera view and ends when it is back, which lets the loop call it again
 * directly.
 */
import type { Browser, Page } from 'playwright-core';
import { allScriptsAreThere } from '../tests/allScriptsAreThere.ts';
import { launchBrowser, PLAYED_CAMERA } from '../tests/browser.ts';
import { inMegabytes, newMeasured, usedMemory } from './measure.ts';
import type { Row } from './row.ts';
import { servePage } from './servePage.ts';

const [FEW, MANY] = [5, 50];

async function sendPhoto(page: Page): Promise<void> {
  const video = page.locator('video');
  await video.waitFor();
  // The video element can be visible before it has a picture; its width is 0 until the stream's
  // dimensions are known.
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
  const browser = await launchBrowser(PLAYED_CAMERA);
  const { url, close } = await servePage('web');
  try {
    const measured = await newMeasured(browser);
    const { page } = measured;
    await page.context().grantPermissions(['camera']);
    await page.goto(`${url}?as=guide`);
    await allScriptsAreThere(page);
    await page.getByRole('button', { name: '更多' }).first().click();
    await page.getByRole('button', { name: '凭证拍照' }).first().click();
    const memory: number[] = [];
    for (let sent = 1; sent <= MANY; sent += 1) {
      await sendPhoto(page);
      // Two samples in order of time, so the destructuring below gets the fifth first and the
      // fiftieth second.
      if (sent === FEW || sent === MANY) memory.push(await usedMemory(measured));
    }
    const [few = 0, many = 0] = memory;
    return [
      {
        name: `photos: memory after ${MANY} sent, against ${FEW}`,
        selvo: inMegabytes(many),
        bare: inMegabytes(few),
        measured: many / few,
        aim: 1.1,
      },
    ];
  } finally {
    await browser.close();
    await close();
  }
}
