/*
 * Finds the QR codes in a picture and returns their texts, an empty list if there are none.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

/** The QR codes in a picture. */
export async function codesIn(picture: Buffer): Promise<string[]> {
  const { buffer } = await readFile(createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm'));
  // The wasm comes from the installed package; left to itself, the library would download it.
  prepareZXingModule({ overrides: { wasmBinary: buffer as ArrayBuffer } });
  const codes = await readBarcodes(new Uint8Array(picture), { formats: ['QRCode'] });
  return codes.map(({ text }) => text);
}
