/*
 * Compresses, scales, crops and measures pictures. Most calls read a file, work on it with the
 * lazily imported picture code and hand out the result under a new address. The work runs inside
 * answer, which turns a failure into code 1, so callers have to look at the code. Limits on size
 * pass through limitSize, which tries to meet them, and outcome, which tells whether that worked.
 */
import type { Watermark } from '#/host/KivMaNativeUtil';
import type { CompressParams, KivNativeImageModule } from '#/host/KivNativeImageUtil';
import type { NativeResult } from '#/host/resCode';
import { addressOf, base64Of, fromBase64, readFile } from '../files';
import { launchOptions } from '../launchOptions';
import KivMaNativeUtil from './KivMaNativeUtil';

const NAME = 'photo.jpg';
const TOO_LARGE = { code: 2, message: '无法压缩到指定大小内' };

/** The host answers what went wrong instead of failing. */
export async function answer<T>(work: () => Promise<NativeResult<T>>): Promise<NativeResult<T>> {
  try {
    // The await has to stay: a promise returned without it would reject outside this try and miss
    // the catch.
    return await work();
  } catch (error) {
    // A browser's own words are none for a user.
    return { code: 1, msg: String(error) };
  }
}

const pictures = () => import('../pictures');

type Limit = Omit<CompressParams, 'uri'>;

/**
 * Without maxByteSize the limit is infinite, so the file comes back untouched unless compression
 * is forced. With a limit of 200000 bytes, a file of 150000 passes as it is and one of 300000 is
 * compressed.
 */
const limitSize = async (file: Blob, { maxByteSize = Number.POSITIVE_INFINITY, forceCompress }: Limit) =>
  forceCompress || file.size > maxByteSize ? (await pictures()).compress(file, maxByteSize) : file;

/**
 * Checks the result, as compressing may not reach the limit: 210000 bytes against 200000 give code
 * 2. A missing limit defaults to the blob's own size, which never exceeds itself, and so gives
 * code 0.
 */
const outcome = ({ size }: Blob, { maxByteSize = size }: Limit) => (size > maxByteSize ? TOO_LARGE : { code: 0 });

/** A picture as the host hands it out. */
export async function measured(file: Blob) {
  // The finished file is decoded once more, so width and height are those of the picture handed
  // out.
  const { width, height } = await createImageBitmap(file);
  return { uri: addressOf(file, NAME), width, height };
}

const compressImage = (params: CompressParams) =>
  answer(async () => {
    const made = await limitSize(await readFile(params.uri), params);
    const base64 = params.returnBase64 ? await base64Of(made) : undefined;
    // The picture is delivered with code 2 as well, so a caller may still use one that stayed too
    // large.
    return { ...outcome(made, params), data: { uri: addressOf(made, NAME), size: made.size, base64 } };
  });

const compressByQuality = (params: unknown) =>
  answer(async () => {
    const { uri, quality = 0.8 } = params as { uri: string; quality?: number };
    const { reduceQuality } = await pictures();
    const made = await reduceQuality(await readFile(uri), quality);
    return { code: 0, data: { uri: addressOf(made, NAME), size: made.size } };
  });

export default {
  compressImage,
  // Results keep the order of the list. A picture that fails yields code 1 in its own place and
  // doesn't spoil the others, because compressImage doesn't reject for it.
  compressImages: (list) => Promise.all((list as CompressParams[]).map(compressImage)),
  compressImageByQuality: compressByQuality,
  imageJPEGRepresentation: compressByQuality,
  scaleImageToSize: ({ uri, width, height }) =>
    answer(async () => {
      const { draw, toJpeg } = await pictures();
      const scaled = draw(await createImageBitmap(await readFile(uri)), width, height);
      return { code: 0, data: await measured(await toJpeg(scaled)) };
    }),
  cropImage: ({ uri, enableCompress, compressParams, ...part }) =>
    answer(async () => {
      const { draw, toJpeg } = await pictures();
      // w and h go in twice, as the size of the drawing and, within part, as a piece of the region
      // to cut.
      const cropped = draw(await createImageBitmap(await readFile(uri)), part.w, part.h, part);
      // With compression off or without parameters the limit is empty, so limitSize passes the
      // picture on and outcome gives code 0.
      const limit = (enableCompress && compressParams) || {};
      const made = await limitSize(await toJpeg(cropped), limit);
      return { ...outcome(made, limit), data: await measured(made) };
    }),
  async imageSize({ uri = '', base64 }) {
    const result = await answer(async () => {
      // base64 wins when both are given; the uri isn't read then.
      const file = base64 ? fromBase64(base64, 'image/jpeg') : await readFile(uri);
      const { width, height } = await createImageBitmap(file);
      return { code: 0, data: { width, height, size: file.size } };
    });
    // On iOS the bare sizes are returned without a code, and a failure shows as zeros; elsewhere
    // the caller gets the whole result with its code.
    return launchOptions.os === 'ios' ? (result.data ?? { width: 0, height: 0, size: 0 }) : result;
  },
  addWatermarkToImage: async (params) => (await KivMaNativeUtil.addWatermarkToImage(params as Watermark)).imageStr,
} satisfies KivNativeImageModule;
