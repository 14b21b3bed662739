/*
 * Turns the file that the camera wrote into the record handed to the opener. The picture travels
 * as one base64 string through an optional watermark, a resize on iOS, an optional compression and
 * a last measurement. The optional album copy and the cached file are both made of that finished
 * string. Failures of the album are logged and the work goes on, while a missing path or an empty
 * result ends it with an error.
 */
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { isIOS } from '#/shell/platform';
import { DEFAULT_MAX_IMAGE_BYTE_SIZE, MEDIA_CAPTURE_MODE, type PhotoRecord } from './contract';
import { stripBase64Prefix } from './mediaUtils';
import { persistPhotoToCache, photoFailed, readPhotoAsBase64 } from './photoFiles';
import {
  addImageWatermark,
  compressImageBase64,
  getImageMeta,
  getPhotoBase64ByteSizeFast,
  isTooLarge,
  type ProcessOptions,
  resizeFinalIOSPhotoIfNeeded,
  type Size,
} from './photoSteps';
import { createPhotoPerformanceTrace, logPhotoError, logPhotoPerformance, type PhotoTrace } from './photoTrace';

export interface TakenPhoto extends Size {
  path?: string;
}

/** The album is an extra: without it the photo is still good. */
async function savePhoto(picture: string, trace?: PhotoTrace): Promise<void> {
  const start = Date.now();
  try {
    const saved = await KivNativeUtil.saveMediaCapturePictureWithBase64String(picture);
    logPhotoPerformance(trace, '保存系统相册', start, { saved });
    // The host can also refuse by answering with a false value, without an error; both ways are
    // logged and neither reaches the caller.
    if (!saved) logPhotoError('保存图片到相册失败');
  } catch (error) {
    logPhotoPerformance(trace, '保存系统相册-失败', start);
    logPhotoError('保存图片到相册异常', error);
  }
}

/** Makes the photo that the opener gets of the one that the camera wrote. Fails with a `PhotoProcessError`. */
export async function processPhoto(photo: TakenPhoto, options: ProcessOptions = {}): Promise<PhotoRecord> {
  const trace = createPhotoPerformanceTrace();
  const start = Date.now();
  const { enableWatermark = false, limitSize = false, saveToAlbum = false } = options;
  logPhotoPerformance(trace, '照片加工开始', start, {
    reportedWidth: photo.width,
    reportedHeight: photo.height,
    watermark: enableWatermark,
    limitSize,
    saveToAlbum,
  });
  if (!photo.path) throw photoFailed();
  let picture = await readPhotoAsBase64(photo.path, trace, '读取快门原图');
  if (enableWatermark) {
    const taken = await getImageMeta(picture, photo, trace, '快门原图尺寸读取');
    picture = await addImageWatermark(picture, options, taken, trace);
  }
  let current: Size = photo;
  // `current` has to follow the resize, or the last measurement would be handed the size from
  // before it. Elsewhere the reported size stays in use.
  if (isIOS) ({ picture, meta: current } = await resizeFinalIOSPhotoIfNeeded(picture, photo, trace));

  if (limitSize) {
    const limit = Number(options.maxByteSize);
    // A missing `maxByteSize` becomes NaN, and NaN > 0 is false, so it falls back to the default
    // just as 0 and negative limits do.
    const maxByteSize = limit > 0 ? limit : DEFAULT_MAX_IMAGE_BYTE_SIZE;
    const currentBytes = getPhotoBase64ByteSizeFast(picture);
    logPhotoPerformance(trace, '体积限制检查', Date.now(), { currentBytes, maxByteSize });
    // A picture of exactly the limit goes through unchanged.
    if (currentBytes > maxByteSize) picture = await compressImageBase64(picture, maxByteSize, trace);
  }
  picture = stripBase64Prefix(picture);
  if (!picture) throw photoFailed();
  const final = await getImageMeta(picture, current, trace, '最终成片尺寸校验');
  const { width, height } = final;
  // Checked before the album and the cache are written, so a refused picture is stored in neither.
  if (isIOS && isTooLarge(final)) {
    logPhotoError(`iOS 最终照片仍超过 24MP，终止回传: ${width}x${height}`);
    throw photoFailed();
  }
  if (saveToAlbum) await savePhoto(picture, trace);
  const { imagePath, size } = await persistPhotoToCache(picture, trace, '最终回传文件');
  logPhotoPerformance(trace, '照片加工完成', start, { width, height, fileBytes: size });
  return { mode: MEDIA_CAPTURE_MODE.PHOTO, image_path: imagePath, size, width, height };
}
