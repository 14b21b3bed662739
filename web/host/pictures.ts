import { element } from './element';
import { addressOf } from './files';
import { showSheet } from './sheet';
import { hostText } from './texts';

const JPEG = 'image/jpeg';

export interface Rectangle {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Draws a picture, or a part of it, in another size. */
export function draw(picture: ImageBitmap, width: number, height: number, part?: Rectangle): HTMLCanvasElement {
  const canvas = element('canvas', { width: Math.max(1, Math.round(width)), height: Math.max(1, Math.round(height)) });
  const { x, y, w, h } = part ?? { x: 0, y: 0, w: picture.width, h: picture.height };
  pen(canvas).drawImage(picture, x, y, w, h, 0, 0, canvas.width, canvas.height);
  return canvas;
}

export const pen = (canvas: HTMLCanvasElement) => canvas.getContext('2d') as CanvasRenderingContext2D;

export function toJpeg(canvas: HTMLCanvasElement, quality = 0.92): Promise<Blob> {
  return new Promise((resolve, reject) => {
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('The picture is too large'))), JPEG, quality);
  });
}

/** First the quality goes down, then the size. */
const steps = [1, 0.7, 0.5].flatMap((scale) => [0.85, 0.6, 0.4].map((quality) => ({ scale, quality })));

/** Makes a picture small enough, or as small as it gets. */
export async function compress(file: Blob, maxBytes: number): Promise<Blob> {
  const picture = await createImageBitmap(file);
  let smallest = file;
  for (const { scale, quality } of steps) {
    const made = await toJpeg(draw(picture, picture.width * scale, picture.height * scale), quality);
    if (made.size < smallest.size || file.type !== JPEG) smallest = made;
    if (smallest.size <= maxBytes) break;
  }
  return smallest;
}

export async function reduceQuality(file: Blob, quality: number): Promise<Blob> {
  const picture = await createImageBitmap(file);
  return toJpeg(draw(picture, picture.width, picture.height), quality);
}

/** Writes lines of text into the lower left corner. */
export async function drawWatermark(file: Blob, lines: string[], fontSize: number, color: string): Promise<Blob> {
  const picture = await createImageBitmap(file);
  const canvas = draw(picture, picture.width, picture.height);
  const context = pen(canvas);
  context.font = `${fontSize}px "Segoe UI", "Noto Sans SC", sans-serif`;
  // Nothing else loads the characters that only the picture shows.
  await document.fonts.load(context.font, lines.join(''));
  context.fillStyle = color;
  context.shadowColor = 'rgb(0 0 0 / 60%)';
  context.shadowBlur = fontSize / 4;
  lines.toReversed().forEach((line, index) => {
    context.fillText(line, fontSize, canvas.height - fontSize * (1 + index * 1.4), canvas.width - 2 * fontSize);
  });
  return toJpeg(canvas);
}

export interface Choice {
  several?: boolean;
  /** Takes a new photo, where the device has a camera for that. */
  camera?: boolean;
}

/** Lets the user choose pictures of the device; none when the user backs out. */
export async function choosePictures({ several = false, camera = false }: Choice = {}): Promise<File[]> {
  // A browser opens its chooser only just after a press.
  if (!navigator.userActivation?.isActive) {
    const goOn = await showSheet(hostText('choosePictures'), hostText('choosePicturesHint'), [
      { text: hostText('choosePictures'), value: true },
      { text: hostText('cancel'), value: false },
    ]);
    if (!goOn) return [];
  }
  return new Promise((resolve) => {
    const input = element('input', { type: 'file', accept: 'image/*', multiple: several });
    if (camera) input.capture = 'environment';
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
}

/** A picture as the application takes it from the host. */
export function picked(file: Blob, name: string): { imagePath: string; fullPath: string; uri: string; size: number } {
  const address = addressOf(file, name);
  return { imagePath: address, fullPath: address, uri: address, size: file.size };
}
