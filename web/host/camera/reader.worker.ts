/*
 * Reads barcodes off the page's thread. Each message brings a picture and a port, which gets
 * either the list of codes or, when anything fails, the error as text.
 */
import { prepareZXingModule, type ReaderOptions, readBarcodes } from 'zxing-wasm/reader';
import wasm from 'zxing-wasm/reader/zxing_reader.wasm?url';
import type { ReadRequest } from './codeReader';

// Has to run before the first read, which loads the module from this address.
prepareZXingModule({ overrides: { locateFile: () => wasm } });

/** Finds codes that lie in any direction, but neither small ones nor light ones on dark: five times as fast. */
const quick: ReaderOptions = { tryHarder: false, tryInvert: false, tryDownscale: false };

function pixelsOf(picture: ImageBitmap): ImageData {
  const { width, height } = picture;
  const pen = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
  pen?.drawImage(picture, 0, 0);
  // The bitmap was handed over to this worker, so its memory is freed here once drawn.
  picture.close();
  return pen?.getImageData(0, 0, width, height) as ImageData;
}

addEventListener('message', async ({ data, ports: [asker] }: MessageEvent<ReadRequest>) => {
  try {
    // A thorough look leaves the library's defaults in place.
    const options = data.isQuick ? quick : {};
    const found = await readBarcodes(pixelsOf(data.picture), { ...options, formats: data.formats, textMode: 'Plain' });
    asker?.postMessage(found.map(({ format, symbology, text, position }) => ({ format, symbology, text, position })));
  } catch (error) {
    asker?.postMessage(String(error));
  }
});
