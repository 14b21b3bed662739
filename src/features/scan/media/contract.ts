/** Route key of the capture screen. */
export const VIDEO_CAPTURE_ROUTE = 'VideoCapture';

/** In seconds. */
export const DEFAULT_MAX_DURATION = 60;
export const DEFAULT_MAX_IMAGE_BYTE_SIZE = 20 * 1_048_576;

export const MEDIA_CAPTURE_MODE = { PHOTO: 'photo', VIDEO: 'video' } as const;
export type MediaCaptureMode = (typeof MEDIA_CAPTURE_MODE)[keyof typeof MEDIA_CAPTURE_MODE];

export const VIDEO_CAPTURE_CODE = {
  SUCCESS: 0,
  /** The user left without using a capture. */
  CANCELED: -1,
  PERMISSION_DENIED: -2,
  RECORD_FAILED: -3,
  WATERMARK_FAILED: -4,
  /** A terminal: no screen was opened. */
  UNSUPPORTED_DEVICE: -5,
} as const;
export type VideoCaptureCode = (typeof VIDEO_CAPTURE_CODE)[keyof typeof VIDEO_CAPTURE_CODE];

export interface PhotoRecord {
  mode: typeof MEDIA_CAPTURE_MODE.PHOTO;
  /** On iOS from the application's container on. */
  image_path: string;
  /** In bytes. */
  size: number;
  /** In pixels. */
  width: number;
  height: number;
}

interface VideoRecord {
  mode: typeof MEDIA_CAPTURE_MODE.VIDEO;
  video_path: string;
}

export interface CaptureResult {
  code: VideoCaptureCode;
  /** Of a failure, for the user. */
  message?: string;
  data?: PhotoRecord | VideoRecord;
}

/** Text to burn into a photo. Pages send it, so anything may be in it. */
export interface WatermarkTexts {
  /** Line breaks divide it. */
  water?: unknown;
  /** In place of `water`: texts, or records that hold one. */
  waterAttr?: unknown;
}

export interface PhotoOptions extends WatermarkTexts {
  enableWatermark?: boolean;
  fontSize?: unknown;
  color?: unknown;
  /** Compresses a photo above `maxByteSize`. */
  limitSize?: boolean;
  maxByteSize?: unknown;
  saveToAlbum?: boolean;
}

export interface VideoCaptureProps extends PhotoOptions {
  /** A video, unless said otherwise. */
  mode?: MediaCaptureMode;
  /** In seconds. */
  maxDuration?: number;
  limitDuration?: boolean;
  showWatermarkOnPreview?: boolean;
  /** Puts the time of the shot above the other lines. */
  showWatermarkTime?: boolean;
  /** Hears of the one result of a visit. */
  onResult?: (result: CaptureResult) => void;
}

/** Minutes and seconds, as "01:05". */
export function formatElapsed(seconds?: number): string {
  const whole = Math.max(0, Math.floor(seconds || 0));
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
