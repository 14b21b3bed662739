/*
 * Connects store actions to the upload queue for practice videos, in both directions. Pages
 * enqueue, query and retry through the first effects, which tidy the payload and pass it to the
 * queue's practice side. The queue then comes back with one task per attempt: the file is looked
 * up, sent, and its address reported to the gateway, and the answer decides whether the queue
 * tries again. A video that can't be found is marked failed before the gateway is told.
 */
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { isRecord, listOf } from '#/shell/utils/records';
import { practiceUploadStatusEnum, simulationSessionEndStatusEnum } from './enums';
import { type Outcome, reasonOf, refused } from './outcome';
import { forgetPracticeVideoPath, isLocalPracticeVideoAvailable } from './recordings';
import { uploadLiveSimulationVideoResult } from './sendVideo';
import { fetchSessionEnd } from './sessionService';
import {
  type Enqueued,
  enqueuePracticeUploadTask,
  type PracticeStatus,
  type PracticeVideo,
  patchPracticeUploadTaskStatus,
  queryPracticeUploadStatuses,
  type RetriedPractice,
  retryPracticeUploadItems,
} from './uploads/practiceUploads';
import type { AttemptAnswer, UploadTask } from './uploads/queue';
import { textOf } from './values';

const { VIDEO_UPLOAD_SUCCESS, VIDEO_UPLOAD_FAILED } = simulationSessionEndStatusEnum;

export async function enqueuePracticeUpload({ payload }: { payload: PracticeVideo }): Promise<Enqueued> {
  const answer = await enqueuePracticeUploadTask(payload);
  // The texts for a video already queued or resumed are dropped here, since those answers count as
  // successes; a refusal keeps its text.
  return answer.success ? { success: true, reason: answer.reason } : answer;
}

export async function queryPracticeUploadStatus({
  payload: { sessionKeys, sessionKey },
}: {
  payload: { sessionKeys?: unknown; sessionKey?: unknown };
}): Promise<{ success: true; items: PracticeStatus[] }> {
  const keys = listOf(sessionKeys);
  // With neither a list nor a single key this passes [undefined], which the query reads as no key
  // and answers with all practices of the account.
  return { success: true, items: await queryPracticeUploadStatuses(keys.length ? keys : [sessionKey]) };
}

export type RetryAnswer =
  { success: true; items: RetriedPractice[] } | { success: false; items: []; resCodeToMessage: string };

export async function retryPracticeUpload(
  { payload }: { payload: { items?: unknown } },
  { put }: Effects,
): Promise<RetryAnswer> {
  try {
    // An item that is no record becomes an empty one, so it still gets its own row, with a missing
    // session key as the reason.
    const { items, lost } = await retryPracticeUploadItems(
      listOf(payload.items).map((item): PracticeVideo => (isRecord(item) ? item : {})),
    );
    for (const sessionKey of lost) giveUp(sessionKey, put);
    return { success: true, items };
  } catch (error) {
    // The host can't tell whether a video is still there.
    KivLog.e('AISimulationSession/retryPracticeUpload', error);
    return { success: false, items: [], resCodeToMessage: t('videoRetryFailed') };
  }
}

/** The video of a practice is gone. Whether or not the gateway hears of it, it hasn't arrived. */
function giveUp(sessionKey: string, put: Effects['put']): void {
  // The status has to be FAILED before an attempt returns, because the queue leaves a failed task
  // alone whatever the answer says. Without a task for the session this does nothing, and the
  // report below still goes out.
  patchPracticeUploadTaskStatus(sessionKey, practiceUploadStatusEnum.FAILED, t('localVideoNotFoundTip'));
  void put({ type: 'AISimulationSession/reportPracticeVideoUploadFailed', payload: { sessionKey } });
}

export async function reportPracticeVideoUploadFailed({
  payload,
}: {
  payload: { sessionKey?: unknown };
}): Promise<Outcome<object>> {
  const sessionKey = textOf(payload.sessionKey);
  if (!sessionKey) return refused(t('sessionKeyEmpty'));
  const answer = await fetchSessionEnd({ sessionKey, status: VIDEO_UPLOAD_FAILED });
  return answer.success ? { success: true, data: answer.data ?? {} } : refused(reasonOf(answer, 'uploadFailed'));
}

/** One attempt to send the video of a practice, and to say where it is. */
export async function processQueuedPracticeUpload(
  { payload }: { payload: UploadTask },
  { put }: Effects,
): Promise<AttemptAnswer> {
  const { sessionKey, localVideoPath, durationSec: videoDuration } = payload;
  try {
    if (!(await isLocalPracticeVideoAvailable(localVideoPath))) {
      // Nothing is gained by another attempt.
      giveUp(sessionKey, put);
      // The queue doesn't read this answer: it finds the task already FAILED, so no attempt is
      // counted and the text set by giveUp stays.
      return { success: true };
    }
    const { videoUrl } = await uploadLiveSimulationVideoResult(sessionKey, localVideoPath);
    const answer = await fetchSessionEnd({ sessionKey, status: VIDEO_UPLOAD_SUCCESS, videoUrl, videoDuration });
    // A refused report counts as a failed attempt even though the file has been sent. The next
    // attempt starts from the top, upload included.
    if (!answer.success) return { success: false, errorMessage: reasonOf(answer, 'uploadFailed') };
    // Comes after the gateway has accepted the report, as a retry may still need the remembered
    // path until then.
    void forgetPracticeVideoPath(sessionKey);
    return { success: true };
  } catch (error) {
    KivLog.e('AISimulationSession/processQueuedPracticeUpload/upload', error);
    // Without a message the queue fills in its own general failure text.
    return { success: false, errorMessage: error instanceof Error ? error.message : undefined };
  }
}
