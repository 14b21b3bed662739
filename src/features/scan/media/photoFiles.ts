/*
 * Moves pictures between Base64 text and files, for host calls that take a path. Writing checks
 * the result before anyone gets the path, and withPhotoFile builds on it to lend a file to one
 * piece of work. Details of a failure go to the log, while the caller gets a PhotoProcessError
 * with a text for the user.
 */
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { KivNativeFileUtil } from '#/host/KivNativeFileUtil';
import { t } from '#/i18n/i18n';
import { isIOS } from '#/shell/platform';
import { VIDEO_CAPTURE_CODE, type VideoCaptureCode } from './contract';
import { normalizeLocalFilePath, normalizeMediaPathForUpload, stripBase64Prefix } from './mediaUtils';
import { logPhotoError, logPhotoPerformance, type PhotoTrace, randomName } from './photoTrace';

/** Its message is for the user. */
export class PhotoProcessError extends Error {
  constructor(
    readonly code: VideoCaptureCode,
    message: string,
  ) {
    super(message);
  }
}

/**
 * An empty message counts as none, so callers can pass on whatever the host said and the user
 * still gets the general text.
 */
export const photoFailed = (message = '') =>
  new PhotoProcessError(VIDEO_CAPTURE_CODE.RECORD_FAILED, message || t('mediaCapturePhotoFailed'));

interface CacheFile {
  absolutePath: string;
  /** As uploads take it. */
  imagePath: string;
  /** In bytes. */
  size: number;
}

export async function readPhotoAsBase64(
  path: string,
  trace?: PhotoTrace,
  label = '读取图片 Base64',
  failure = '读取图片 base64 失败',
): Promise<string> {
  const start = Date.now();
  const { code, message, data } = await KivMaNativeApi.fileToBase64(normalizeLocalFilePath(path));
  // Code 0 without data is a failure too, since an empty picture is of no use to later steps.
  if (code !== 0 || !data) {
    logPhotoError(failure, message || code);
    throw photoFailed();
  }
  logPhotoPerformance(trace, label, start, { base64Chars: data.length });
  return data;
}

/**
 * Its plain errors are meant for the log only; persistPhotoToCache catches them and throws
 * photoFailed instead.
 */
async function write(picture: string): Promise<CacheFile> {
  const base64 = stripBase64Prefix(picture);
  if (!base64) throw new Error('图片数据为空');
  // The random part keeps two pictures apart that are written within the same millisecond.
  const name = `media_photo_${Date.now()}_${randomName(1_000_000_000)}.jpg`;
  const absolutePath = `${KivNativeFileUtil.getCachePath()}/${name}`;
  const { code, message } = await KivMaNativeApi.base64ToFile(base64, absolutePath);
  // As when the storage is full.
  if (code !== 0) throw new Error(message);
  const size = await KivMaNativeApi.fileSize(absolutePath);
  const imagePath = normalizeMediaPathForUpload(absolutePath, isIOS ? 'ios' : 'android');
  // On iOS a path that wasn't cut down to "Library/Caches/…" would still name the container, so it
  // is refused here rather than at the upload.
  const isInPlace = !isIOS || imagePath.startsWith('Library/Caches/');
  // Written as a negated `size > 0`, so that a size of undefined or NaN fails as well as zero.
  if (!(size > 0 && imagePath && isInPlace)) throw new Error('图片缓存文件校验失败');
  return { absolutePath, imagePath, size };
}

/** Writes a picture into the application's cache. */
export async function persistPhotoToCache(picture: string, trace?: PhotoTrace, label = '图片缓存'): Promise<CacheFile> {
  const start = Date.now();
  try {
    const file = await write(picture);
    logPhotoPerformance(trace, `${label}-写文件与校验`, start, { fileBytes: file.size });
    return file;
  } catch (error) {
    logPhotoPerformance(trace, `${label}-失败`, start);
    logPhotoError('写入图片缓存失败', error);
    throw photoFailed();
  }
}

/** Gives the host a file of the picture for as long as some work takes. */
export async function withPhotoFile<T>(
  picture: string,
  trace: PhotoTrace | undefined,
  label: string,
  work: (path: string) => Promise<T>,
): Promise<T> {
  // Stays outside the `try`: if writing fails, there is no path to remove.
  const { absolutePath } = await persistPhotoToCache(picture, trace, label);
  try {
    // The `await` matters: without it `finally` would remove the file while the work still reads
    // it.
    return await work(absolutePath);
  } finally {
    // Not awaited, so removal doesn't hold up the result.
    void KivMaNativeApi.removeItemAtPath(absolutePath);
  }
}
