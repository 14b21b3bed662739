/*
 * Takes a photo for a task of the store and submits it. The task is shown in an iframe while the
 * camera opens in the page around it, so the steps change between the two, and the photo has to
 * arrive back in the frame.
 */
import { expect, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { button, press, signInPages } from '../../signIn.ts';

const { open } = signInPages(PLAYED_CAMERA);

it('a task of the store is reported with a photo that says where and when it was taken', async () => {
  const page = await open('&as=manager', ['camera']);
  await button(page, /运营任务/)
    .first()
    .click();

  const app = page.frameLocator('iframe');
  await app.getByText('元旦橱窗布置').click();
  await app.getByRole('button', { name: '拍照' }).click();
  await page.getByText(/^\d{4}-\d\d-\d\d \d\d:\d\d$/).waitFor();
  await press(page, '拍照');
  await press(page, '重拍');
  await press(page, '拍照');
  await press(page, '使用');
  const photo = app.locator('.photo img');
  // The natural width is 0 until the image has loaded, so this waits for a real picture and not
  // just for its element.
  await expect.poll(() => photo.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(100);
  await app.getByRole('button', { name: '提交' }).click();
  await app.getByText('提交成功').waitFor();
});
