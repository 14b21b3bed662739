import { existenceOf } from '#/host/KivMaNativeApi';
import { daysBeforeToday, daysBetween, today } from '#/shell/days';
import { isANDROID } from '#/shell/platform';
import { recall, remember, StorageUtil } from '#/shell/storage';
import { textOf } from './values';

/** The days for which recordings stay on the device, as long as none of them waits. */
export const RETENTION_DAYS = 7;

/**
 * Where the recorders of camera and screen put a video, by the day and the session that it belongs to. Signs at which an
 * address or a path may end early have no place in it: another file would be meant.
 */
const place =
  /^((?:file:\/\/)?\/[^?#\p{Cc}]*?)\/(?:camera_record|screen_record)\/(\d{4}-\d{2}-\d{2})\/([^/?#%\p{Cc}]+)\.mp4$/u;

/** A path as the host's file functions take it. */
export function normalizeLocalVideoPathForNative(path: unknown): string {
  const text = textOf(path);
  return isANDROID ? text.replace(/^file:\/\//, '') : text;
}

/** What the path of a recording says; nothing for any other file of the device, which no page may see or send. */
export function recordingAt(path: unknown): { root: string; day: string; sessionKey: string } | undefined {
  const [, root, day, sessionKey] = place.exec(normalizeLocalVideoPathForNative(path)) ?? [];
  return root && day && sessionKey && !root.includes('/..') ? { root, day, sessionKey } : undefined;
}

/** What the camera has handed over, by session: older hosts name their videos as they like. */
const filmed = new Map<string, string>();

export const noteFilmed = (sessionKey: string, path: string): void =>
  void filmed.set(sessionKey, normalizeLocalVideoPathForNative(path));

/** Whether a file is the video of this session, and not another one of the device. */
export const isVideoOf = (sessionKey: string, path: unknown): boolean =>
  recordingAt(path)?.sessionKey === sessionKey ||
  (sessionKey !== '' && filmed.get(sessionKey) === normalizeLocalVideoPathForNative(path));

/** How many days ago it was recorded. */
export const ageOf = (path: string): number => daysBetween(recordingAt(path)?.day ?? today(), today());

/** Rejects when the host can't tell: a video is given up only when it is gone. */
export async function isLocalPracticeVideoAvailable(path: unknown): Promise<boolean> {
  const file = normalizeLocalVideoPathForNative(path);
  return Boolean(file) && (await existenceOf(file)).exists;
}

const keyOf = (sessionKey: string) => `aisim_practice_video_path:${sessionKey}`;

export const persistPracticeVideoPathMapping = (sessionKey: string, path: string): Promise<void> =>
  remember(keyOf(sessionKey), normalizeLocalVideoPathForNative(path));

/** The video has arrived: nobody looks for it any more. */
export const forgetPracticeVideoPath = (sessionKey: string): Promise<void> =>
  StorageUtil.delete(keyOf(sessionKey)).catch(() => {});

/** Whether this device has recorded a practice whose video hasn't arrived yet. */
export const hasRecorded = async (sessionKey: string): Promise<boolean> => Boolean(await recall(keyOf(sessionKey)));

/** Finds the video of a practice again, also when it isn't where the page, or this device, believes it to be. */
export async function resolvePracticeLocalVideoPathForRetry(
  sessionKey: string,
  ...paths: readonly unknown[]
): Promise<string> {
  const known = [...paths.filter((path) => isVideoOf(sessionKey, path)), await recall(keyOf(sessionKey))]
    .map(normalizeLocalVideoPathForNative)
    .filter(Boolean);
  for (const path of known) if (await isLocalPracticeVideoAvailable(path)) return path;
  const root = recordingAt(known.at(-1))?.root;
  if (!root) return '';
  for (let age = 0; age < RETENTION_DAYS; age++) {
    for (const folder of ['camera_record', 'screen_record']) {
      const candidate = `${root}/${folder}/${daysBeforeToday(age)}/${sessionKey}.mp4`;
      if (await isLocalPracticeVideoAvailable(candidate)) return candidate;
    }
  }
  return '';
}
