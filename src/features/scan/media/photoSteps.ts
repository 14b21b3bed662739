/*
 * Holds the steps that change a photo: burning in a watermark, scaling it down and compressing it.
 * Each takes the picture as Base64 text and returns such a text, so the result of one can go into
 * the next. getImageMeta supplies the measures from which font size and scaling are worked out,
 * and falls back on estimates instead of failing. Scaling and compressing go through a temporary
 * file that withPhotoFile removes. The changing steps report a failed answer of the host as a
 * PhotoProcessError.
 */
import { Dimensions, PixelRatio } from 'react-native';
import { KivCamera } from '#/host/KivCamera';
import type { WatermarkedImage } from '#/host/KivMaNativeUtil';
import { KivNativeImageUtil } from '#/host/KivNativeImageUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { type PhotoOptions, VIDEO_CAPTURE_CODE } from './contract';
import { buildWatermarkLines, byteSizeOf, calculatePhotoResizeDimensions, stripBase64Prefix } from './mediaUtils';
import { PhotoProcessError, photoFailed, readPhotoAsBase64, withPhotoFile } from './photoFiles';
import { logPhotoError, logPhotoPerformance, type PhotoTrace, PROCESSOR_TAG } from './photoTrace';

/** iOS runs out of memory with more pixels. */
const MAX_PIXELS = 24_000_000;
const FONT_SIZE = 20;
const LARGEST_FONT = 64;

/**
 * Either side may be missing; the functions here then count it as 0, which means unknown.
 */
export interface Size {
  width?: number;
  height?: number;
}
interface ImageMeta extends Required<Size> {
  /** In bytes. */
  size: number;
}

export interface ProcessOptions extends PhotoOptions {
  /** Ready lines, in place of `water` and `waterAttr`. */
  watermarkLines?: readonly unknown[];
}

/**
 * Doesn't remove whitespace as getBase64ByteSize does, which spares a pass over a long text. The
 * count is exact only for Base64 without line breaks.
 */
export const getPhotoBase64ByteSizeFast = (picture: string): number => byteSizeOf(stripBase64Prefix(picture));

/** What a picture measures. Where the host can't tell, what the camera said. */
export async function getImageMeta(
  picture: string,
  fallback: Size,
  trace?: PhotoTrace,
  label = '读取图片元信息',
): Promise<ImageMeta> {
  const start = Date.now();
  const { width = 0, height = 0 } = fallback;
  try {
    const { code, data } = await KivNativeImageUtil.imageSize({ base64: stripBase64Prefix(picture) });
    // `Number` lets a code that arrives as the text "0" pass too.
    if (Number(code) === 0 && data) {
      const size = data.size || getPhotoBase64ByteSizeFast(picture);
      // Each side falls back on its own, so one missing measure doesn't discard the other.
      const meta = { size, width: data.width || width, height: data.height || height };
      logPhotoPerformance(trace, label, start, { width: meta.width, height: meta.height, fileBytes: size });
      return meta;
    }
  } catch (error) {
    logPhotoError('imageSize 失败(不阻断)', error);
  }
  logPhotoPerformance(trace, `${label}-兜底`, start);
  // Sides that nobody knows come out as 0. resolveImageWatermarkFontSize then keeps the base size,
  // and calculatePhotoResizeDimensions asks for no scaling.
  return { size: getPhotoBase64ByteSizeFast(picture), width, height };
}

/** A picture narrower than the screen is enlarged on it less, so that its text has to be larger. */
export function resolveImageWatermarkFontSize(fontSize: number, { width = 0, height = 0 }: Size): number {
  // NaN fails the comparison, so a missing or unreadable size ends up at the default too.
  const base = fontSize > 0 ? fontSize : FONT_SIZE;
  const shortSide = Math.min(width, height);
  // The screen is measured in layout units, the picture in pixels; the pixel ratio brings both to
  // pixels.
  const screen = (Dimensions.get('screen').width || Dimensions.get('window').width || 0) * PixelRatio.get();
  if (shortSide <= 0 || screen <= 0 || shortSide >= screen) return base;
  // With a base of 20 on a screen 1080 pixels wide, a short side of 720 gives 20 × 1080 / 720 =
  // 30. A short side of 216 would give 100 and is held at 64.
  return Math.min(LARGEST_FONT, Math.max(base, Math.round((base * screen) / shortSide)));
}

function linesOf({ watermarkLines, ...options }: ProcessOptions): string[] {
  // An empty list of ready lines still counts as given: it means no watermark, and `water` isn't
  // consulted.
  if (!Array.isArray(watermarkLines)) return buildWatermarkLines(options);
  return watermarkLines.flatMap((line) => (typeof line === 'string' && line.trim() ? [line.trim()] : []));
}

/**
 * The host may answer with the bare text or with a record. `||` passes over empty strings, so the
 * first field that holds something wins.
 */
const pictureIn = (answer?: WatermarkedImage): unknown =>
  typeof answer === 'string' ? answer : answer?.imageStr || answer?.data?.image || answer?.image;

/** Burns the lines into a picture. */
export async function addImageWatermark(
  picture: string,
  options: ProcessOptions,
  meta: Size,
  trace?: PhotoTrace,
): Promise<string> {
  const waters = linesOf(options);
  // Without lines the host isn't called and the very same text goes back, data URL prefix
  // included.
  if (!waters.length) return picture;
  const start = Date.now();
  const image = stripBase64Prefix(picture);
  // Has its own code, so that the opener can tell a failed watermark from a failed photo. Used
  // both when the host throws and when it answers without a picture.
  const failed = () => new PhotoProcessError(VIDEO_CAPTURE_CODE.WATERMARK_FAILED, t('videoCaptureWatermarkFailed'));
  const color = typeof options.color === 'string' && options.color ? options.color : '#ffffff';
  const fontSize = resolveImageWatermarkFontSize(Number(options.fontSize), meta);
  let answer: WatermarkedImage;
  try {
    answer = await KivNativeUtil.addWatermarkToImage({ image, waters, fontSize, color });
  } catch (error) {
    logPhotoPerformance(trace, '原生添加水印-失败', start, { inputBase64Chars: image.length });
    logPhotoError('addWatermarkToImage 异常', error);
    throw failed();
  }
  const marked = pictureIn(answer);
  if (typeof marked !== 'string' || !marked) throw failed();
  const chars = { inputBase64Chars: image.length, outputBase64Chars: marked.length };
  logPhotoPerformance(trace, '原生添加水印', start, chars);
  return marked;
}

const asText = ({ width, height }: Required<Size>) => `${width}x${height}`;

/**
 * Uses the same limit as the scaling, so a picture is too large exactly when scaling would change
 * it. Unknown sides count as not too large.
 */
export const isTooLarge = ({ width, height }: ImageMeta): boolean =>
  calculatePhotoResizeDimensions(width, height, MAX_PIXELS) !== null;

async function scale(uri: string, size: Required<Size>) {
  try {
    return await KivNativeImageUtil.scaleImageToSize({ uri, ...size });
  } catch (error) {
    logPhotoError('iOS 最终照片分辨率缩放异常', error);
    // Keeps the message of the host if there is one; anything thrown that isn't an Error leads to
    // the general text.
    throw photoFailed(error instanceof Error ? error.message : '');
  }
}

/** Brings a picture within the pixels that iOS can work with. */
export async function resizeFinalIOSPhotoIfNeeded(
  picture: string,
  reported: Size,
  trace?: PhotoTrace,
): Promise<{ picture: string; meta: ImageMeta }> {
  const start = Date.now();
  // Measures the picture as it is now; `reported` serves only where the host can't tell.
  const source = await getImageMeta(picture, reported, trace, '水印后尺寸读取');
  // 8000 × 6000 leads to 5656 × 4242. As both sides are rounded down, that is 23,992,752 pixels,
  // just within the limit.
  const target = calculatePhotoResizeDimensions(source.width, source.height, MAX_PIXELS);
  if (!target) {
    logPhotoPerformance(trace, '分辨率缩放-无需处理', start);
    return { picture, meta: source };
  }
  return withPhotoFile(picture, trace, '缩放前临时文件', async (path) => {
    const scaling = Date.now();
    // Only notes the time that the failed attempt took; the error goes on unchanged.
    const { code, message, data } = await scale(path, target).catch((error) => {
      logPhotoPerformance(trace, '原生分辨率缩放-失败', scaling);
      throw error;
    });
    if (Number(code) !== 0 || !data?.uri) {
      logPhotoError(`iOS 最终照片分辨率缩放失败: code=${code} message=${message}`);
      throw photoFailed(message);
    }
    const details = { targetWidth: target.width, targetHeight: target.height, code };
    logPhotoPerformance(trace, '原生分辨率缩放', scaling, details);
    // The host's own output file is released after reading has settled, and also when reading
    // failed. Releasing it earlier could take it away from under the read.
    const scaled = await readPhotoAsBase64(data.uri, trace, '读取缩放结果', '读取 iOS 最终缩放图片失败').finally(() =>
      KivCamera.releasePictures([data.uri]),
    );
    // Three sources in order: what getImageMeta measures, what the scaling reported, and what was
    // asked for.
    const measured = { width: data.width || target.width, height: data.height || target.height };
    const meta = await getImageMeta(scaled, measured, trace, '缩放结果尺寸校验');
    // The host's answer isn't taken on trust: a result still above the limit ends the photo here.
    if (isTooLarge(meta)) {
      logPhotoError(`iOS 最终缩放图片仍超过 24MP: ${asText(meta)}`);
      throw photoFailed();
    }
    KivLog.i(PROCESSOR_TAG, `iOS 最终照片分辨率缩放完成: ${asText(source)} -> ${asText(meta)}`);
    logPhotoPerformance(trace, '分辨率缩放总计', start, { source: asText(source), output: asText(meta) });
    return { picture: scaled, meta };
  });
}

/** Brings a picture below a number of bytes, or as close as the host gets. */
export function compressImageBase64(picture: string, maxByteSize: number, trace?: PhotoTrace): Promise<string> {
  const start = Date.now();
  return withPhotoFile(picture, trace, '体积压缩前临时文件', async (uri) => {
    const compressing = Date.now();
    const answer = await KivNativeImageUtil.compressImage({
      uri,
      maxByteSize,
      returnBase64: true,
      forceCompress: true,
    });
    const { message, data } = answer;
    const code = Number(answer.code);
    const outputBase64Chars = data?.base64?.length ?? 0;
    logPhotoPerformance(trace, '原生体积压缩', compressing, { code, maxByteSize, outputBase64Chars });
    // Comes before the checks, so that a failed answer leaves no file behind either. The picture
    // itself is already in `data.base64`.
    if (data?.uri) KivCamera.releasePictures([data.uri]);
    // Codes 0 and 2 both bring a usable picture, but only together with Base64 text.
    if (!data?.base64 || (code !== 0 && code !== 2)) {
      logPhotoError(`compressImage 失败 code=${code} message=${message}`);
      throw photoFailed(message || t('mediaCaptureCompressFailed'));
    }
    // The target wasn't reached, yet the picture is still returned. A caller can therefore get
    // more than `maxByteSize` and must measure again if the limit is strict.
    if (code === 2) {
      const sizes = `maxByteSize=${maxByteSize} size=${data.size}`;
      logPhotoError(`compressImage 未压到目标体积，使用 best-effort base64: ${sizes}`);
    }
    logPhotoPerformance(trace, '体积压缩总计', start, { resultBytes: data.size });
    return data.base64;
  });
}
