import { IOSVideoFrameRate, IOSVideoQuality } from '#/host/recordingQuality';
import { KivLog } from '#/shell/log';

interface RecordingSettings {
  getVideoQuality: () => IOSVideoQuality;
  getFrameRate: () => IOSVideoFrameRate;
  /** Kept as it comes, and checked by whoever reads it. */
  setVideoQuality: (raw: unknown) => void;
  setFrameRate: (raw: unknown) => void;
}

/** A setting with its default, for a value that the host doesn't know. */
function setting<T extends number>(tag: string, values: Record<string, T>, fallback: T) {
  let raw: unknown;
  return {
    get(): T {
      if (raw === undefined || raw === null || raw === '') return fallback;
      const known = Object.values(values).find((value) => value === Number(raw));
      if (known === undefined) KivLog.w(tag, JSON.stringify({ raw, fallback }));
      return known ?? fallback;
    },
    set(next: unknown) {
      raw = next;
    },
  };
}

/** How finely one of the recorders works. Nothing of it is stored. */
export function recordingSettings(
  tag: string,
  defaults: { quality: IOSVideoQuality; frameRate: IOSVideoFrameRate },
): RecordingSettings {
  const quality = setting(`${tag}/invalid_video_quality`, IOSVideoQuality, defaults.quality);
  const frameRate = setting(`${tag}/invalid_frame_rate`, IOSVideoFrameRate, defaults.frameRate);
  return {
    getVideoQuality: quality.get,
    getFrameRate: frameRate.get,
    setVideoQuality: quality.set,
    setFrameRate: frameRate.set,
  };
}

const camera = recordingSettings('KivRecordVideoConfig', {
  quality: IOSVideoQuality.CIF,
  frameRate: IOSVideoFrameRate.FPS_15,
});

export const getRecordVideoQuality = camera.getVideoQuality;
export const getRecordFrameRate = camera.getFrameRate;
/** @public */
export const setRecordVideoQuality = camera.setVideoQuality;
/** @public */
export const setRecordFrameRate = camera.setFrameRate;
