/*
 * Writes the log lines of photo processing. A trace made at the start of a photo is handed through
 * its steps, which ties their lines together by its id and adds up the time.
 */
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';

export const PROCESSOR_TAG = 'VideoCapture/usePhotoProcessor';

/**
 * Gives a whole number from 0 to `below` - 1 in base 36, so below 1,000,000 it has four characters
 * at most.
 */
export const randomName = (below: number) => Math.floor(Math.random() * below).toString(36);

export interface PhotoTrace {
  traceId: string;
  /** In ms. */
  startedAt: number;
}

/** Tells how long the steps of a photo take; on iOS, whose photos are the large ones. */
export function createPhotoPerformanceTrace(): PhotoTrace | undefined {
  const startedAt = Date.now();
  return isIOS ? { traceId: `${startedAt.toString(36)}_${randomName(1_000_000)}`, startedAt } : undefined;
}

/** `details` are written as "name=value". */
export function logPhotoPerformance(
  trace: PhotoTrace | undefined,
  step: string,
  stepStart: number,
  details: object = {},
): void {
  // Without a trace nothing is written, so callers needn't check the platform.
  if (!trace) return;
  // Held at zero, as the device's clock may be set back between two readings.
  const since = (start: number) => Math.max(0, Date.now() - start);
  const times = `耗时=${since(stepStart)}ms 累计=${since(trace.startedAt)}ms`;
  const values = Object.entries(details).map(([name, value]) => ` ${name}=${value}`);
  KivLog.i(PROCESSOR_TAG, `[PHOTO-PERF][${trace.traceId}] ${step} ${times}${values.join('')}`);
}

export const logPhotoError = (text: string, error?: unknown): void =>
  KivLog.e(PROCESSOR_TAG, error === undefined ? text : `${text}: ${KivLog.formatErrorMessage(error)}`);
