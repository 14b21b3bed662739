/*
 * Sends video work to the host's module: compressing, reading details, writing text into the
 * picture and saving. These requests go through `withHost`, which looks the module up and adds a
 * result code to the answer, so that an absent module shows as code -1 and not as an exception.
 * Parameters are adapted first where the platforms differ: for Android, presets become numbers and
 * a margin is moved. The progress of a watermark arrives separately, as an event.
 */
import { isANDROID } from '#/shell/platform';
import { addHostListener } from './hostEvents';
import { hostService, patience } from './hostService';
import { appendResCode, type NativeResult } from './resCode';

interface VideoNumbers {
  /** Pixels of the shorter side. */
  maxShortSide?: number;
  width?: number;
  height?: number;
  /** Bits per second. */
  bitrate?: number;
  frameRate?: number;
}

interface VideoCompressParams extends VideoNumbers {
  uri: string;
  /** A key of `VIDEO_COMPRESS_PRESETS`. */
  presetName?: string;
  deleteSource?: boolean;
}

interface CompressedVideo {
  /** Only true means compressed. */
  success?: boolean;
  outputPath?: string;
  /** In bytes. */
  outputSize?: number;
  error?: string;
}

interface WaterLine {
  water: string;
  fontSize?: number;
  /** Such as "#ffffff". */
  color?: string;
  bold?: boolean;
}

interface VideoWatermark extends Partial<WaterLine> {
  inputPath: string;
  outputPath?: string;
  /** One entry a line; without any, the fields beside it make one. */
  waterAttr?: Partial<WaterLine>[];
  marginLeft?: number;
  marginRight?: number;
  marginTop?: number;
  marginBottom?: number;
  textSpace?: number;
  deleteOriginal?: boolean;
}

export interface KivNativeVideoModule {
  compressVideo(params: VideoCompressParams): Promise<NativeResult<CompressedVideo>>;
  getVideoInfo(params: object): Promise<NativeResult>;
  addWatermarkToVideo(watermark: VideoWatermark): Promise<NativeResult<{ filePath?: string; uri?: string }>>;
  /** Code -2: the album may not be written. */
  saveVideoWithUrl(url: string): Promise<NativeResult>;
  saveVideoWithFile(file: { uri: string; deleteOriginal?: boolean }): Promise<NativeResult>;
}

const low = { maxShortSide: 640, bitrate: 1000000, frameRate: 24 };
const medium = { maxShortSide: 960, bitrate: 2000000, frameRate: 30 };
const high = { maxShortSide: 1920, bitrate: 4000000, frameRate: 30 };

/**
 * The quality levels stand under iOS's export preset names and under short ones, with the same
 * numbers. Presets with a fixed size give `width` and `height`, the quality levels limit the
 * shorter side, and passthrough adds nothing.
 */
const VIDEO_COMPRESS_PRESETS: Readonly<Record<string, VideoNumbers>> = {
  AVAssetExportPresetLowQuality: low,
  AVAssetExportPresetMediumQuality: medium,
  AVAssetExportPresetHighQuality: high,
  AVAssetExportPreset1280x720: { width: 1280, height: 720, bitrate: 2500000, frameRate: 30 },
  AVAssetExportPreset960x540: { width: 960, height: 540, bitrate: 1500000, frameRate: 30 },
  AVAssetExportPreset640x480: { width: 640, height: 480, bitrate: 1000000, frameRate: 24 },
  AVAssetExportPresetPassthrough: {},
  LowQuality: low,
  MediumQuality: medium,
  HighQuality: high,
};

/** Android knows no preset names: there the preset's numbers fill in what the caller left out. */
function resolveVideoCompressParams<T extends Partial<VideoCompressParams> | undefined>(
  params: T,
  platform: string,
): T {
  // iOS gets the caller's object unchanged, preset name included.
  if (platform !== 'android' || !params || typeof params !== 'object') return params;
  const { presetName = '', ...own } = params;
  // `Object.hasOwn` keeps inherited names such as `toString` from being taken for a preset. An
  // unknown or missing name adds no numbers.
  const preset = Object.hasOwn(VIDEO_COMPRESS_PRESETS, presetName) ? VIDEO_COMPRESS_PRESETS[presetName] : {};
  const given = Object.entries(own).filter(([, value]) => value != null);
  // Later spreads win: the preset over the raw parameters, and the caller's real values over the
  // preset. With `LowQuality`, a bitrate of 500000 and a frame rate of null, the result has
  // bitrate 500000, frame rate 24 and a short side of 640. Without the filter above, the null
  // would wipe out the 24.
  return { ...own, ...preset, ...Object.fromEntries(given) } as T;
}

const MODULE = 'KivNativeVideoUtil';
const slow = {
  compressVideo: patience.long,
  addWatermarkToVideo: patience.long,
  saveVideoWithUrl: patience.long,
  saveVideoWithFile: patience.long,
};

async function withHost<T>(call: (module: KivNativeVideoModule) => Promise<NativeResult<T>>): Promise<NativeResult<T>> {
  const module = hostService<KivNativeVideoModule>(MODULE, slow) as KivNativeVideoModule | undefined;
  // Shaped like a host answer, so that it passes through `appendResCode` as one and callers need
  // only look at the code. A call that rejects is not caught here and still reaches the caller.
  const missing = { code: -1, message: 'KivNativeVideoUtil 原生模块不可用', data: null };
  return appendResCode<T>(module ? await call(module) : missing);
}

/** The host's processing of videos. */
export const KivNativeVideoUtil = {
  WATERMARK_PROGRESS_EVENT: 'onAddWatermarkProgress',

  compressVideo: (params: VideoCompressParams): Promise<NativeResult<CompressedVideo>> =>
    withHost((module) => module.compressVideo(resolveVideoCompressParams(params, isANDROID ? 'android' : 'ios'))),
  getVideoInfo: (params: object): Promise<NativeResult> => withHost((module) => module.getVideoInfo(params)),

  /** Burns lines of text into a video. */
  addWatermarkToVideo(params: VideoWatermark): Promise<NativeResult<{ filePath?: string; uri?: string }>> {
    const { water, fontSize, color, bold } = params;
    // A shallow copy, because the fields set below must not show up in the caller's object.
    const watermark = { ...params };
    if (!watermark.waterAttr?.length) watermark.waterAttr = [{ water, fontSize, color, bold }];
    // Android measures from the lower edge under the name of the upper one.
    if (isANDROID) watermark.marginTop = params.marginBottom || 0;
    return withHost((module) => module.addWatermarkToVideo(watermark));
  },
  /** Answers how to stop hearing the progress. */
  onAddWatermarkProgress(callback: (progress: number) => void): () => void {
    // Still answers a function, so that callers can stop listening without checking whether
    // anything was subscribed.
    if (typeof callback !== 'function') return () => {};
    return addHostListener<{ data: number | string }>(MODULE, KivNativeVideoUtil.WATERMARK_PROGRESS_EVENT, (event) => {
      // The event may carry a number or text: '42.5%' gives 42.5, while text without a leading
      // number gives NaN and is dropped.
      const progress = Number.parseFloat(String(event.data));
      if (!Number.isNaN(progress)) callback(progress);
    });
  },

  saveVideoWithUrl: (url: string): Promise<NativeResult> => withHost((module) => module.saveVideoWithUrl(url)),
  /** `uri` is an absolute path. */
  saveVideoWithFile: (file: { uri: string; deleteOriginal?: boolean }): Promise<NativeResult> =>
    withHost((module) => module.saveVideoWithFile(file)),
};
