/*
 * Offers screen recording in one shape for both platforms. The recorder is picked once, on
 * loading, and reports its status through `tell`, which passes it on to the listeners added here.
 */
import { IOSVideoFrameRate, IOSVideoQuality } from '#/host/recordingQuality';
import { isPrdEnv } from '#/shell/config';
import { isIOS } from '#/shell/platform';
import { broadcastRecorder } from './assess/screen/broadcastRecorder';
import { ownRecorder } from './assess/screen/ownRecorder';
import type { ScreenRecorder, Tell } from './assess/screen/platformRecorder';
import { recordingSettings } from './camera/recordingSettings';

/** In ms: no recording takes longer. */
export const SCREEN_RECORD_MAX_MS = 600_000;

/**
 * Being a set, it keeps a function added twice once, and one removal ends both.
 */
const listeners = new Set<Tell>();
const tell: Tell = (status) => {
  for (const listener of listeners) listener(status);
};

const recorder: ScreenRecorder = isIOS ? broadcastRecorder(tell) : ownRecorder(tell);

/**
 * Taken off the object, these run without it as `this`, so a platform recorder must not rely on
 * `this`.
 */
export const {
  isAvailable: isScreenRecorderAvailable,
  start: startRecording,
  stop: stopRecording,
  isRecording,
} = recorder;

/** Hears how recordings go on. Answers how to stop listening. */
export function addScreenRecorderListener(listener: Tell): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Production films at 15 frames a second, other environments at 30 and in higher quality.
 */
const settings = recordingSettings(
  'KivScreenRecorderConfig',
  isPrdEnv
    ? { quality: IOSVideoQuality.MEDIUM_540, frameRate: IOSVideoFrameRate.FPS_15 }
    : { quality: IOSVideoQuality.HIGH, frameRate: IOSVideoFrameRate.FPS_30 },
);

export const getScreenRecordVideoQuality = settings.getVideoQuality;
export const getScreenRecordFrameRate = settings.getFrameRate;
