import { isRecord } from '#/shell/utils/records';
import { MEDIA_CAPTURE_MODE, type MediaCaptureMode, type WatermarkTexts } from './contract';

export const normalizeCaptureMode = (mode: unknown): MediaCaptureMode =>
  mode === MEDIA_CAPTURE_MODE.PHOTO ? MEDIA_CAPTURE_MODE.PHOTO : MEDIA_CAPTURE_MODE.VIDEO;

/** Takes the head off the data URL of a picture. */
export function stripBase64Prefix(text: unknown): string {
  if (typeof text !== 'string') return '';
  return text.startsWith('data:image') ? text.slice(text.indexOf(',') + 1) : text;
}

const cleanImageBase64 = (text: unknown): string =>
  typeof text === 'string' ? stripBase64Prefix(text.trim()).replace(/\s+/g, '') : '';

/** The bytes that plain Base64 stands for, without reading it. */
export function byteSizeOf(base64: string): number {
  const padding = base64.endsWith('==') ? 2 : base64.endsWith('=') ? 1 : 0;
  return Math.max(0, Math.floor((base64.length * 3) / 4) - padding);
}

/** @public */
export const getBase64ByteSize = (text: unknown): number => byteSizeOf(cleanImageBase64(text));

export const normalizeLocalFilePath = (path: unknown): string =>
  typeof path === 'string' ? path.trim().replace(/^file:\/\//, '') : '';

/** A smaller size with the same proportions, or null for a picture that has few enough pixels. */
export function calculatePhotoResizeDimensions(
  width: unknown,
  height: unknown,
  maxPixels: unknown,
): { width: number; height: number } | null {
  const [w, h, most] = [Number(width), Number(height), Number(maxPixels)] as const;
  const area = w * h;
  if (![w, h, most, area].every((value) => Number.isFinite(value) && value > 0) || area <= most) return null;
  const scale = Math.sqrt(most / area);
  const scaled = (side: number) => Math.max(1, Math.floor(side * scale));
  return { width: scaled(w), height: scaled(h) };
}

/** A path as uploads take it: on iOS from the application's container on, whose own place changes. */
export function normalizeMediaPathForUpload<T>(path: T, platform: string): T | string {
  if (typeof path !== 'string' || !path) return path;
  const plain = normalizeLocalFilePath(path);
  return platform === 'ios' ? plain.replace(/^.*?\/Application\/[^/]+\//s, '') : plain;
}

const linesOf = (text: unknown): string[] =>
  typeof text === 'string'
    ? text
        .split(/\r?\n/)
        .map((line) => line.trim())
        .filter(Boolean)
    : [];

const textOf = (entry: unknown): unknown =>
  isRecord(entry) ? (entry.water ?? entry.text ?? entry.content ?? entry.value) : entry;

export const buildWatermarkLines = ({ water, waterAttr }: WatermarkTexts = {}): string[] =>
  Array.isArray(waterAttr) && waterAttr.length ? waterAttr.flatMap((entry) => linesOf(textOf(entry))) : linesOf(water);
