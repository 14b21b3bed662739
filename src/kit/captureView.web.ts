import type { View } from 'react-native';
import type { CaptureOptions } from './captureOptions';
import { facesFor, standalone } from './standalone.web';

/** Side of the square in which a character stands that shows whether its typeface is there. */
const PROBE = 12;
/** So long browsers leave out a text whose typeface isn't there; then they take another one. */
const FACES_WAIT = 3000;

/** Typefaces arrive in a vector picture after the picture itself, and nothing tells of it but what is drawn. */
async function facesAreDrawn(picture: HTMLImageElement, top: number, count: number): Promise<void> {
  const canvas = document.createElement('canvas');
  canvas.width = count * PROBE;
  canvas.height = PROBE;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  const isDrawn = (_: unknown, i: number) =>
    context?.getImageData(i * PROBE, 0, PROBE, PROBE).data.some((part) => part > 0);
  for (const end = Date.now() + FACES_WAIT; count > 0 && Date.now() < end; ) {
    context?.drawImage(picture, 0, top, canvas.width, PROBE, 0, 0, canvas.width, PROBE);
    if (Array.from({ length: count }).every(isDrawn)) return;
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

/** A browser draws a part of a page only as the content of a vector picture. */
export async function captureView(view: View, { format = 'png', quality, result }: CaptureOptions): Promise<string> {
  const element = view as unknown as HTMLElement;
  const { width, height } = element.getBoundingClientRect();
  const [copy, faces] = await Promise.all([standalone(element), facesFor(element.textContent ?? '')]);
  const below = Math.ceil(height);
  const probes = faces.map(
    ({ family, character }, i) =>
      `<text x="${i * PROBE}" y="${below + PROBE - 2}" font-size="${PROBE - 2}" font-family="${family}">` +
      `&#${character.codePointAt(0)};</text>`,
  );
  const picture = new Image();
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.max(width, faces.length * PROBE)}" height="${below + PROBE}">` +
      `<style>${faces.map(({ css }) => css).join('')}</style>` +
      `<foreignObject width="${width}" height="${height}">${new XMLSerializer().serializeToString(copy)}</foreignObject>` +
      `${probes.join('')}</svg>`,
  )}`;
  await picture.decode();
  await facesAreDrawn(picture, below, faces.length);

  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * devicePixelRatio);
  canvas.height = Math.round(height * devicePixelRatio);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser has nothing to draw on.');
  context.drawImage(picture, 0, 0, width, height, 0, 0, canvas.width, canvas.height);
  const address = canvas.toDataURL(format === 'jpg' ? 'image/jpeg' : 'image/png', quality);
  return result === 'base64' ? address.slice(address.indexOf(',') + 1) : address;
}
