/*
 * Draws a QR code and frames it as a PNG by hand: its squares become rows of grey bytes, which are
 * compressed and put into chunks behind the signature.
 */
import { crc32, deflateSync } from 'node:zlib';
import { encode } from 'uqr';

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  // The checksum covers type and data, but not the length.
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

/** A QR code as a PNG picture in Base64, each square so many pixels wide. */
export function qrPicture(content: string, square = 8): string {
  const { data, size } = encode(content, { ecc: 'M', border: 2 });
  const side = size * square;
  // Each row begins with 0, PNG's filter type for unfiltered bytes.
  const rows = data.map((row) =>
    Buffer.from([0, ...row.flatMap((dark) => new Array<number>(square).fill(dark ? 0 : 255))]),
  );
  const head = Buffer.alloc(13);
  head.writeUInt32BE(side, 0);
  head.writeUInt32BE(side, 4);
  // Eight bits of grey.
  head[8] = 8;
  // Each row is repeated, so that squares are as high as they are wide.
  const pixels = deflateSync(Buffer.concat(rows.flatMap((row) => new Array<Buffer>(square).fill(row))));
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const chunks = [chunk('IHDR', head), chunk('IDAT', pixels), chunk('IEND', Buffer.alloc(0))];
  return Buffer.concat([signature, ...chunks]).toString('base64');
}
