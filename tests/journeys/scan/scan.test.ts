/*
 * Checks the ways from the scanner to a product: a code seen by the camera, a typed code, and a
 * label picked from a list where there is no camera. The film for the camera is drawn here pixel
 * by pixel and handed to the browser as a launch argument.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { encode } from 'uqr';
import { afterAll, describe, it } from 'vitest';
import { PLAYED_CAMERA } from '../../browser.ts';
import { button, press, signInPages } from '../../signIn.ts';

const [WIDTH, HEIGHT, SQUARE] = [1280, 720, 6];
const folder = mkdtempSync(join(tmpdir(), 'selvo-film-'));
// Waits for the last test, because the browser plays the film from this folder.
afterAll(() => rmSync(folder, { recursive: true }));

/** A film in which a QR code is held before the camera. */
function filmOf(text: string): string {
  const { data, size } = encode(text, { border: 3 });
  // Centres the code: 35 squares with their border are 210 pixels wide, so they start at 535 from
  // the left and 255 from the top. More than 120 squares would not fit the height.
  const [left, top] = [(WIDTH - size * SQUARE) >> 1, (HEIGHT - size * SQUARE) >> 1];
  // One byte of brightness for each pixel, grey at first. The loop then paints the squares of the
  // code dark (20) or light (235).
  const light = Buffer.alloc(WIDTH * HEIGHT, 150);
  for (let y = 0; y < size * SQUARE; y++)
    for (let x = 0; x < size * SQUARE; x++)
      light[(top + y) * WIDTH + left + x] = data[Math.floor(y / SQUARE)]?.[Math.floor(x / SQUARE)] ? 20 : 235;
  // In 4:2:0 each of the two colour planes has a quarter of the pixels, together half a byte per
  // pixel. The value 128 means no colour.
  const frame = [Buffer.from('FRAME\n'), light, Buffer.alloc((WIDTH * HEIGHT) / 2, 128)];
  const file = join(folder, 'code.y4m');
  writeFileSync(
    file,
    Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F30:1 C420jpeg\n`), ...frame, ...frame]),
  );
  return file;
}

/** Opens the search of a sale and its scanner. */
async function openScanner(page: Page): Promise<Page> {
  await button(page, '商品销售').first().click();
  await press(page, '扫一扫');
  return page;
}

const detailOf = (page: Page, skuId: string) => page.getByRole('heading', { name: new RegExp(skuId) }).waitFor();

describe('with a price tag before the camera', () => {
  // Written while the tests are being collected, since the argument below needs the path of a
  // finished film.
  const film = filmOf('https://m.selvo.example/tag?id=7006223');
  const { open } = signInPages([...PLAYED_CAMERA, `--use-file-for-fake-video-capture=${film}`]);

  it('stands in the product', async () => {
    await detailOf(await openScanner(await open('&as=guide', ['camera'])), '100200889');
  });

  it('takes a typed code where the camera is refused, and reads as soon as it is permitted', async () => {
    const page = await openScanner(await open('&as=guide', []));
    await page.getByText('请允许使用相机后扫描').waitFor();
    await press(page, '我知道了');
    await press(page, '手动输入');
    await page.getByRole('dialog').getByRole('textbox').fill('6901200000118');
    await page.keyboard.press('Enter');
    // The film leads to 100200889, so this other product can only come from the typed code.
    await detailOf(page, '100200001');

    await press(page, '返回');
    await press(page, '扫一扫');
    await press(page, '我知道了');
    // Nothing is pressed after this: the open scanner has to notice the permission by itself and
    // read the film.
    await page.context().grantPermissions(['camera']);
    await detailOf(page, '100200889');
  });
});

describe('without a camera', () => {
  const { open } = signInPages();

  it('lets a computer show a box label instead', async () => {
    const page = await openScanner(await open('&as=guide', []));
    await page.getByText('未找到后置相机').waitFor();
    await press(page, '给相机看');
    await page.getByRole('dialog', { name: '给相机看' }).getByRole('button', { name: '云朔云汐' }).last().click();
    await detailOf(page, '100200889');
  });
});
