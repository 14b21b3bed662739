/*
 * Hands pictures to the host for compressing, scaling, cropping, measuring and watermarking. Apart
 * from watermarking, answers pass through `appendResCode`, or `appendArrayResCode` for a list,
 * before the caller gets them. `imageSize` and `addWatermarkToImage` also even out or wrap what
 * one of the systems answers. Nothing here catches a rejected host call, so that is left to the
 * caller.
 */
import { isANDROID } from '#/shell/platform';
import { hostService, patience } from './hostService';
import { appendArrayResCode, appendResCode, type NativeResult } from './resCode';

export interface CompressParams {
  uri: string;
  maxByteSize?: number;
  /** Compresses a picture that is small enough, too. */
  forceCompress?: boolean;
  returnBase64?: boolean;
}

interface CompressedImage {
  uri: string;
  base64?: string;
  /** In bytes. */
  size?: number;
}

export interface SizedImage {
  uri: string;
  width: number;
  height: number;
}

interface CropParams {
  uri: string;
  /** The rectangle, in pixels of the picture. */
  x: number;
  y: number;
  w: number;
  h: number;
  enableCompress?: boolean;
  compressParams?: Omit<CompressParams, 'uri'>;
}

interface ImageSize {
  width: number;
  height: number;
  /** In bytes. */
  size: number;
}

export interface KivNativeImageModule {
  /** Code 2: it can't be made that small; `data` is the smallest that was reached. */
  compressImage(params: CompressParams): Promise<NativeResult<CompressedImage>>;
  compressImages(params: unknown): Promise<NativeResult<CompressedImage>[]>;
  /** Android. */
  compressImageByQuality(params: unknown): Promise<NativeResult<CompressedImage>>;
  /** iOS. */
  imageJPEGRepresentation(params: unknown): Promise<NativeResult<CompressedImage>>;
  scaleImageToSize(params: SizedImage): Promise<NativeResult<SizedImage>>;
  cropImage(params: CropParams): Promise<NativeResult<SizedImage>>;
  /** Android answers a result record, iOS the size itself. */
  imageSize(image: { uri?: string; base64?: string }): Promise<NativeResult<ImageSize> | ImageSize>;
  /** Android answers the picture as text. */
  addWatermarkToImage(params: unknown): Promise<unknown>;
}

const slow = {
  compressImage: patience.work,
  compressImages: patience.work,
  compressImageByQuality: patience.work,
  imageJPEGRepresentation: patience.work,
  scaleImageToSize: patience.work,
  cropImage: patience.work,
  addWatermarkToImage: patience.work,
};
const host = () => hostService<KivNativeImageModule>('KivNativeImageUtil', slow) as KivNativeImageModule;

/** The host's processing of pictures. */
export const KivNativeImageUtil = {
  // A resolved promise isn't success yet: code 2 resolves too, with a picture still larger than
  // `maxByteSize`, so callers must read the code.
  compressImage: async (params: CompressParams): Promise<NativeResult<CompressedImage>> =>
    appendResCode(await host().compressImage(params)),
  compressImages: async (params: unknown): Promise<NativeResult<CompressedImage>[]> =>
    appendArrayResCode(await host().compressImages(params)),
  // The systems have different methods for this, and `params` goes to either one unconverted, so
  // its fields must suit the system at hand.
  compressImageByQuality: async (params: unknown): Promise<NativeResult<CompressedImage>> =>
    appendResCode(await host()[isANDROID ? 'compressImageByQuality' : 'imageJPEGRepresentation'](params)),
  scaleImageToSize: async (params: SizedImage): Promise<NativeResult<SizedImage>> =>
    appendResCode(await host().scaleImageToSize(params)),
  cropImage: async (params: CropParams): Promise<NativeResult<SizedImage>> =>
    appendResCode(await host().cropImage(params)),
  async imageSize(image: { uri?: string; base64?: string }): Promise<NativeResult<ImageSize>> {
    const answer = await host().imageSize(image);
    if (isANDROID) return appendResCode(answer);
    const size = answer as ImageSize | undefined;
    // iOS sends no code, so a byte size above 0 counts as success: 2048 gives code 0, while 0 or a
    // missing answer gives code 1. The measured values go along as `data` either way.
    const found = (size?.size ?? 0) > 0;
    return appendResCode({ code: found ? 0 : 1, message: found ? '成功' : '失败', data: size });
  },
  async addWatermarkToImage(params: unknown): Promise<unknown> {
    const data = await host().addWatermarkToImage(params);
    // Android's text is wrapped here: a picture gives code 0, an empty or missing one gives -1.
    // The iOS answer is returned just as it came, so the two forms differ for the caller.
    return isANDROID ? { code: data ? 0 : -1, data } : data;
  },
};
