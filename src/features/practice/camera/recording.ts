import { zeroFill } from '#/shell/days';
import { KivLog } from '#/shell/log';

/** Limits in ms. */
export const RECORDING_STARTED_WAIT_MS = 8000;
export const CAMERA_READY_WAIT_MS = 8000;
/** Before the microphone of an iPhone can be taken again. */
export const IOS_ASR_SESSION_SETTLE_MS = 250;

/** Errors after which no recording begins. */
export const RECORD_START_FAIL_CODES: readonly unknown[] = [
  'RECORD_START_ERROR',
  'RECORD_SESSION_FAILED',
  'CAMERA_ERROR',
  'CAMERA_NOT_READY',
];

export const logRecorder = (level: 'i' | 'w' | 'e', event: string, data: object = {}): void =>
  KivLog[level](`KivCameraRecorder/useRecorderAsr/${event}`, JSON.stringify(data));

/** A place in a recording, as "01:02:05". */
export function formatHHMMSS(seconds: unknown): string {
  const whole = Math.max(0, Math.floor(Number(seconds) || 0));
  return [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60].map(zeroFill).join(':');
}
