import { code128 } from './code128';
import { element } from './element';
import { pen } from './pictures';

function paper(width: number, height: number) {
  const canvas = element('canvas', { width, height });
  const context = pen(canvas);
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  context.fillStyle = '#000';
  return { canvas, context };
}

/** Draws a QR code; squares are whole pixels, so that scanners read it from a screen. */
export async function drawQrCode(content: string, width: number, logoUri?: string): Promise<HTMLCanvasElement> {
  const { encode } = await import('uqr');
  // A logo covers the middle, which the highest correction makes up for.
  const { data, size } = encode(content, { ecc: logoUri ? 'H' : 'M', border: 2 });
  const square = Math.max(1, Math.ceil(width / size));
  const { canvas, context } = paper(size * square, size * square);
  data.forEach((row, y) => {
    row.forEach((dark, x) => {
      if (dark) context.fillRect(x * square, y * square, square, square);
    });
  });
  if (logoUri) await drawLogo(context, canvas.width, logoUri);
  return canvas;
}

async function drawLogo(context: CanvasRenderingContext2D, width: number, uri: string): Promise<void> {
  const logo = element('img', { crossOrigin: 'anonymous', src: uri });
  // A code without its logo still does its work.
  if (
    !(await logo.decode().then(
      () => true,
      () => false,
    ))
  )
    return;
  const side = width / 5;
  const place = (width - side) / 2;
  context.fillStyle = '#fff';
  context.fillRect(place - 4, place - 4, side + 8, side + 8);
  context.drawImage(logo, place, place, side, side);
}

export const drawBarCode = (content: string, width: number, height: number): HTMLCanvasElement =>
  drawBars(code128(content), width, height);

/** Draws bars and gaps, whose widths stand in turn. Each unit is a whole number of pixels. */
export function drawBars(widths: readonly number[], width: number, height: number): HTMLCanvasElement {
  const quiet = 10;
  const units = widths.reduce((sum, one) => sum + one, 2 * quiet);
  const unit = Math.max(1, Math.ceil(width / units));
  const { canvas, context } = paper(units * unit, Math.round((height * units * unit) / width));
  let x = quiet * unit;
  widths.forEach((one, index) => {
    if (index % 2 === 0) context.fillRect(x, 0, one * unit, canvas.height);
    x += one * unit;
  });
  return canvas;
}

/** The codes in a picture. */
export async function readCodes(picture: ImageBitmapSource): Promise<string[]> {
  const { readPicture } = await import('./camera/codeReader');
  const codes = await readPicture(await createImageBitmap(picture));
  return codes.map(({ value }) => value);
}
