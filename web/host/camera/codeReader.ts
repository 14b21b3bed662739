/*
 * Finds codes in a picture by means of one worker that all calls share. Each call sends its
 * picture along with one end of a new message channel, so answers can't reach the wrong caller,
 * and then turns the library's format names and corners into the application's types and frames.
 * When the worker fails, all who wait are rejected, and the next call starts another.
 */
import type { ReadInputBarcodeFormat, ReadResult } from 'zxing-wasm/reader';
import type { CodeType, DetectedCode, Frame } from '#/host/KivCamera';

const formats = {
  'code-128': 'Code128',
  'code-39': 'Code39',
  'code-93': 'Code93',
  codabar: 'Codabar',
  'ean-13': 'EAN13',
  'ean-8': 'EAN8',
  itf: 'ITF',
  'upc-e': 'UPCE',
  'upc-a': 'UPCA',
  qr: 'QRCode',
  'pdf-417': 'PDF417',
  aztec: 'Aztec',
  'data-matrix': 'DataMatrix',
} as const satisfies Record<CodeType, ReadInputBarcodeFormat>;

export interface ReadRequest {
  picture: ImageBitmap;
  formats: ReadInputBarcodeFormat[];
  isQuick: boolean;
}

type Found = Pick<ReadResult, 'format' | 'symbology' | 'text' | 'position'>;

/**
 * Looks the table up backwards, from the library's name to the application's; undefined for a name
 * it lacks.
 */
const typeNamed = (name: string) =>
  (Object.keys(formats) as CodeType[]).find((type) => (formats[type] as string) === name);

/**
 * The smallest upright box around a code that may lie askew: corners (10,0), (20,10), (0,10) and
 * (10,20) give x 0, y 0, width 20, height 20.
 */
function frameOf({ topLeft, topRight, bottomLeft, bottomRight }: Found['position']): Frame {
  const corners = [topLeft, topRight, bottomLeft, bottomRight];
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

let worker: Worker | undefined;
/** How to tell those who wait that the worker is gone. */
const waiting = new Set<(error: Error) => void>();

/** Reading takes up to 50 ms a picture, which the page would feel. */
function reader(): Worker {
  if (worker) return worker;
  worker = new Worker(new URL('./reader.worker.ts', import.meta.url), { type: 'module' });
  worker.onerror = () => {
    // Forgotten first, so that a later call doesn't post to the failed worker.
    worker = undefined;
    for (const tell of waiting) tell(new Error("The code reader doesn't load"));
    waiting.clear();
  };
  return worker;
}

/** The codes in a picture, which is used up. */
export async function readPicture(
  picture: ImageBitmap,
  types = Object.keys(formats) as readonly CodeType[],
  isQuick = false,
): Promise<DetectedCode[]> {
  const { port1, port2 } = new MessageChannel();
  const answer = new Promise<Found[]>((resolve, reject) => {
    waiting.add(reject);
    port1.onmessage = ({ data }: MessageEvent<Found[] | string>) => {
      port1.close();
      waiting.delete(reject);
      // Text means that reading failed; a picture without codes gives an empty list.
      if (typeof data === 'string') reject(new Error(data));
      else resolve(data);
    };
  });
  const request: ReadRequest = { picture, formats: types.map((type) => formats[type]), isQuick };
  reader().postMessage(request, [picture, port2]);
  return (await answer).flatMap(({ format, symbology, text, position }) => {
    // The symbology helps where the format is a variant that the table doesn't name. A code known
    // by neither is left out.
    const type = typeNamed(format) ?? typeNamed(symbology);
    return type ? { type, value: text, frame: frameOf(position) } : [];
  });
}
