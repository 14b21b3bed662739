/*
 * Sends photos for one fixed order, by camera and from the album. The browser is set up with
 * PLAYED_CAMERA, and the permissions given to openOrder decide whether a page may use the camera.
 * The first test takes a picture, insists on it after a warning and looks at it in the order; the
 * second is denied the camera and chooses a file.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { findOrder } from '../../orderSteps.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages(PLAYED_CAMERA);

/** Its photo of four things is refused, and may be sent all the same. */
const ORDER = '210011580';

async function openOrder(permissions: string[]): Promise<Page> {
  const page = await open('&as=guide', permissions);
  await findOrder(page, ORDER);
  // The first row is opened next, so the search must have narrowed the list to this order.
  await expect.poll(() => page.getByRole('listitem').count()).toBe(1);
  await page.getByRole('listitem').getByRole('button').first().click();
  await press(page, '我知道了');
  return page;
}

it('a photo of four things is refused, sent all the same, and seen in the order', async () => {
  const page = await openOrder(['camera']);
  await press(page, /提货商品照片.*去拍照/);
  const video = page.locator('video');
  // The result must be exactly true. While no frame has come the width is 0, and so is the whole
  // expression; with a width of 640 and a playing film it is true.
  await expect.poll(() => video.evaluate((film: HTMLVideoElement) => film.videoWidth && !film.paused)).toBe(true);
  await press(page, '拍照');
  await press(page, '确认裁剪');
  await press(page, '上传商品照片');
  await page.getByRole('dialog').getByText('仍要上传吗').waitFor();
  await press(page, '确定');

  await press(page, /提货商品照片.*已上传/);
  const photo = page.getByRole('dialog').locator('img');
  // The width is 0 until the image has loaded, and the limit of 100 also rules out a tiny one.
  await expect.poll(() => photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(100);
});

it('where the camera is refused, the album remains', async () => {
  // The empty list grants nothing, so the camera is refused.
  const page = await openOrder([]);
  await press(page, /购物凭证照片.*去拍照/);
  await page.getByText('请允许使用相机，或从相册选择照片').waitFor();
  await press(page, '我知道了');
  const chooser = page.waitForEvent('filechooser');
  await press(page, '相册');
  // The path is taken from the working directory of the test run.
  await (await chooser).setFiles('docs/selvo.png');
  await press(page, '上传购物凭证');
  await button(page, /购物凭证照片.*已上传/).waitFor();
});
