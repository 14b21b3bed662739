/*
 * Keeps the practice side of the upload queue, with one task per session of the signed-in account.
 * Handing in and retrying share a path: a task that hasn't failed is only described, or nudged on
 * if it is waiting, while a failed or new one is entered with its path remembered for later
 * retries. A retry also searches for the recording and names the sessions whose video is lost, so
 * that the caller can report them.
 */
import { t } from '#/i18n/i18n';
import {
  aiSimulationModeEnum,
  type PracticeUploadReason,
  practiceUploadReasonEnum,
  practiceUploadStatusEnum,
  type UploadStatus,
} from '../enums';
import {
  hasRecorded,
  isVideoOf,
  persistPracticeVideoPathMapping,
  resolvePracticeLocalVideoPathForRetry,
} from '../recordings';
import { textOf, wholeSeconds } from '../values';
import type { UploadTask } from './queue';
import { type StatusRow, statusOf } from './status';
import { uploads } from './uploads';

/** A practice's video as pages hand it over. */
export interface PracticeVideo {
  sessionKey?: unknown;
  localVideoPath?: unknown;
  scenarioCode?: unknown;
  durationSec?: unknown;
}

export interface Enqueued {
  success: boolean;
  reason: PracticeUploadReason;
  resCodeToMessage?: string;
}

export interface RetriedPractice {
  sessionKey: string;
  success: boolean;
  reason: PracticeUploadReason;
  message?: string;
}

/**
 * A null status means that the signed-in account has no task for that session.
 */
export type PracticeStatus = { sessionKey: string; status: null } | (StatusRow & { sessionKey: string });

const { PRACTICE } = aiSimulationModeEnum;
const reasons = practiceUploadReasonEnum;

const practices = () => uploads.own().filter(({ mode }) => mode === PRACTICE);
const practiceOf = (key: string) => practices().find(({ sessionKey }) => sessionKey === key);

/** Takes the video of a practice in, and no other file: neither another talk's nor one that isn't a recording. */
export async function enqueuePracticeUploadTask(video: PracticeVideo): Promise<Enqueued> {
  const sessionKey = textOf(video.sessionKey);
  const localVideoPath = textOf(video.localVideoPath);
  if (!sessionKey || !localVideoPath) {
    return { success: false, reason: reasons.ENQUEUE_PARAMS_INCOMPLETE, resCodeToMessage: t('videoParamsIncomplete') };
  }
  // The stored tasks must be there first: loading replaces the list, and a video already sent
  // would otherwise look new.
  await uploads.load();
  const task = practiceOf(sessionKey);
  // This comes before the path is checked, so a session already sent or queued gets its answer
  // even with a path that no longer fits.
  if (task && task.status !== practiceUploadStatusEnum.FAILED) return standing(task);
  if (!isVideoOf(sessionKey, localVideoPath)) {
    return { success: false, reason: reasons.LOCAL_VIDEO_NOT_FOUND, resCodeToMessage: t('localVideoNotFoundTip') };
  }
  return enter(sessionKey, localVideoPath, video);
}

function enter(sessionKey: string, localVideoPath: string, video: PracticeVideo): Enqueued {
  const [scenarioCode, durationSec] = [textOf(video.scenarioCode), wholeSeconds(video.durationSec)];
  // Not waited for: the task carries the path itself, and the mapping serves later searches.
  void persistPracticeVideoPathMapping(sessionKey, localVideoPath);
  uploads.enter({ mode: PRACTICE, sessionKey, localVideoPath, scenarioCode, durationSec });
  return { success: true, reason: reasons.ENQUEUED };
}

/** What to say of a video that has arrived, or is on its way. */
function standing(task: UploadTask): Enqueued {
  if (task.status === practiceUploadStatusEnum.SUCCESS) {
    return { success: false, reason: reasons.ALREADY_UPLOADED, resCodeToMessage: t('videoAlreadyUploaded') };
  }
  // The queue sends one video at a time. While a is being sent, a waiting b isn't under way and
  // gets the answer for a resumed upload below.
  if (uploads.isUnderWay(task)) {
    return { success: true, reason: reasons.ALREADY_IN_UPLOAD_QUEUE, resCodeToMessage: t('videoUploadingAlready') };
  }
  // Starts the queue if it stands still for this account, and does nothing if it is already
  // working through the list.
  uploads.resume();
  return { success: true, reason: reasons.UPLOAD_RESUME_SCHEDULED, resCodeToMessage: t('videoUploadResumed') };
}

/** Sends videos again. `lost`: those that this device has recorded, hasn't sent and can't find any more. */
export async function retryPracticeUploadItems(
  items: readonly PracticeVideo[],
): Promise<{ items: RetriedPractice[]; lost: string[] }> {
  await uploads.load();
  const lost: string[] = [];
  const rows: RetriedPractice[] = [];
  // One after the other, so the rows keep the order of the items, and a session named twice finds
  // the task its first entry made.
  for (const item of items) {
    const sessionKey = textOf(item.sessionKey);
    const { resCodeToMessage: message, ...row } = await retry(sessionKey, item);
    rows.push({ sessionKey, ...row, ...(message && { message }) });
    const isLost = row.reason === reasons.LOCAL_VIDEO_NOT_FOUND;
    // A session with neither a task nor a recording known here isn't called lost. It may belong
    // elsewhere, and the caller reports lost ones to the gateway as failed.
    if (isLost && (practiceOf(sessionKey) || (await hasRecorded(sessionKey)))) lost.push(sessionKey);
  }
  return { items: rows, lost };
}

async function retry(sessionKey: string, item: PracticeVideo): Promise<Enqueued> {
  if (!sessionKey) return { success: false, reason: reasons.MISSING_SESSION_KEY };
  const task = practiceOf(sessionKey);
  if (task && task.status !== practiceUploadStatusEnum.FAILED) {
    // The text is taken off, so the row of a video that needs no retry carries just its success
    // and reason.
    const { resCodeToMessage: _, ...row } = standing(task);
    return row;
  }
  const localVideoPath = await resolvePracticeLocalVideoPathForRetry(
    sessionKey,
    item.localVideoPath,
    task?.localVideoPath,
  );
  // No text either; the caller of the retry decides by the reason whether the video counts as
  // lost.
  if (!localVideoPath) return { success: false, reason: reasons.LOCAL_VIDEO_NOT_FOUND };
  // The task's own values win over what the page sends: with 9 seconds in the task and 12 in the
  // item, 9 is kept. Without a task the item's values stand.
  return enter(sessionKey, localVideoPath, { ...item, ...task });
}

/** How videos stand; without a key all of who is signed in. */
export async function queryPracticeUploadStatuses(sessionKeys: readonly unknown[]): Promise<PracticeStatus[]> {
  await uploads.load();
  const tasks = practices();
  // Keys are trimmed and empty ones fall away: ['a', '', 7] asks for 'a' and '7'. If none is left,
  // the query covers all practices of the account.
  const keys = sessionKeys.map(textOf).filter(Boolean);
  const rowOf = (task: UploadTask) => {
    const { sessionKey, scenarioCode = '' } = task;
    return { sessionKey, ...statusOf(task, { sessionKey, scenarioCode }) };
  };
  if (!keys.length) return tasks.map(rowOf);
  // One row for each key in the order asked, so the caller can match them even where no task
  // exists.
  return keys.map((key) => {
    const task = tasks.find(({ sessionKey }) => sessionKey === key);
    return task ? rowOf(task) : { sessionKey: key, status: null };
  });
}

/**
 * Changes status and text but not the attempt count, and does nothing when the signed-in account
 * has no practice task for the key.
 */
export function patchPracticeUploadTaskStatus(key: string, status: UploadStatus, text = ''): void {
  const task = practiceOf(key);
  if (task) uploads.change(task, status, text);
}
