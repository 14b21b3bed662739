/*
 * Gets a picture file ready to be sent: tells whether it should be resized, scales its longer side
 * down, and compresses it to a limit in bytes that depends on the purpose. The native answers are
 * unwrapped by dataOf, and sayPictureFailed turns an error into a log entry and a toast.
 */
import { toast } from '#/components/dialog/KivToast';
import { dataOf, PictureFailed } from '#/features/scan/capture/pictureResult';
import { KivNativeImageUtil, type SizedImage } from '#/host/KivNativeImageUtil';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import { type PhotoPurpose, PreSignUrlBusinessTypeEnum } from '../purposes';
import { configurableGenericScene, ValidateTypeEnum } from '../scenes';
import type { OCRCameraProps } from './props';

export const ONE_MB = 1_048_576;
const THREE_MB = 3 * ONE_MB;
/** Of the longer side, in pixels. */
const LONGEST = 2000;

export function sayPictureFailed(error: unknown): void {
  KivLog.w('照片处理失败', String(error));
  // The user sees the message of a PictureFailed; other errors, and one with an empty message, get
  // the general text.
  toast((error instanceof PictureFailed && error.message) || t('compressionFailed'));
}

/**
 * One of these conditions is enough, whether it comes from the purpose or from the props of the
 * page.
 */
export function shouldUseResizeImage(
  { preSignUrlBusinessType, key }: PhotoPurpose,
  { fourInOneParams, isSnImage }: Pick<OCRCameraProps, 'fourInOneParams' | 'isSnImage'>,
): boolean {
  return (
    preSignUrlBusinessType === PreSignUrlBusinessTypeEnum.SALESSLIP ||
    preSignUrlBusinessType === PreSignUrlBusinessTypeEnum.PHONEACTIVATION ||
    Boolean(fourInOneParams) ||
    isSnImage === true ||
    key === configurableGenericScene
  );
}

/**
 * Purposes that match get 1,048,576 bytes and forced compression; the others get three times as
 * much, without the force.
 */
const shouldCompressToOneMB = ({ preSignUrlBusinessType, type }: PhotoPurpose): boolean =>
  preSignUrlBusinessType === PreSignUrlBusinessTypeEnum.productActivationImg || type === ValidateTypeEnum.OUTBOUND;

/** Makes a picture smaller whose longer side is too long. */
export async function resizeImage(uri: string): Promise<SizedImage> {
  const { width, height } = dataOf(await KivNativeImageUtil.imageSize({ uri }));
  const scale = LONGEST / Math.max(width, height);
  // Pictures are never enlarged: 1600 by 1200 gives a scale of 1.25 and comes back untouched, with
  // its measured size.
  if (scale >= 1) return { uri, width, height };
  // On iOS the scaler is given a plain path, without the file scheme in front.
  const path = isIOS ? uri.replace(/^file:\/\//, '') : uri;
  // The longer side becomes 2000 and the other keeps the proportion: 4000 by 3000 becomes 2000 by
  // 1500, and 3000 by 4000 becomes 1500 by 2000.
  const size =
    width >= height
      ? { width: LONGEST, height: (LONGEST * height) / width }
      : { width: (LONGEST * width) / height, height: LONGEST };
  return dataOf(await KivNativeImageUtil.scaleImageToSize({ uri: path, ...size }));
}

/** Brings a picture below the bytes that its purpose allows. */
export async function compressImage(uri: string, purpose: PhotoPurpose): Promise<string> {
  const limit = shouldCompressToOneMB(purpose)
    ? { maxByteSize: ONE_MB, forceCompress: true }
    : { maxByteSize: THREE_MB };
  return dataOf(await KivNativeImageUtil.compressImage({ uri, ...limit })).uri;
}
