/*
 * Answers how the videos of a test stand, asks for failed ones to be sent again, and makes one
 * attempt at sending a video. The attempt checks the file, uploads it, tells the server that it is
 * there, and only then changes the item's status in the store. Progress is reported under the
 * session key on the way. Failures come back as answers instead of being thrown, so that whoever
 * runs the attempt can decide what follows.
 */
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import type { Effects } from '#/shell/store';
import { assessItemStatusEnum, practiceUploadStatusEnum } from '../talk/enums';
import { reasonOf, refused } from '../talk/outcome';
import { isLocalPracticeVideoAvailable } from '../talk/recordings';
import { uploadLiveSimulationVideoResult } from '../talk/sendVideo';
import {
  type ExamStatus,
  patchAssessUploadTaskStatusBySessionKey,
  queryAssessUploadStatuses,
  reportAssessUploadTaskProgress,
  retryAssessUploadTasks,
} from '../talk/uploads/examUploads';
import type { AttemptAnswer, UploadTask } from '../talk/uploads/queue';
import { textOf } from '../talk/values';
import { fetchAssessItemUpdate } from './assessService';

/**
 * A refusal carries an empty list as well, so items can be read without checking success first.
 */
type Statuses = { success: true; items: ExamStatus[] } | { success: false; items: []; resCodeToMessage: string };

/** How the videos of a test stand, or that of one item. */
export async function queryAssessUploadStatus({
  payload,
}: {
  payload: { paperCode?: unknown; itemCode?: unknown };
}): Promise<Statuses> {
  const paperCode = textOf(payload.paperCode);
  if (!paperCode) return { ...refused(t('paperCodeEmptyTip')), items: [] };
  return { success: true, items: await queryAssessUploadStatuses(paperCode, textOf(payload.itemCode)) };
}

/**
 * The item codes may be anything; what is no array counts as an empty list.
 */
export const retryAssessUpload = async ({
  payload: { paperCode, itemCodes },
}: {
  payload: { paperCode?: unknown; itemCodes?: unknown };
}) => retryAssessUploadTasks(textOf(paperCode), Array.isArray(itemCodes) ? itemCodes : []);

/** One attempt to send the video of an item, and to say that it is there. */
export async function processQueuedAssessUpload(
  { payload }: { payload: UploadTask },
  { put }: Effects,
): Promise<AttemptAnswer> {
  const { sessionKey, localVideoPath } = payload;
  const report = (stage: string, percent?: number, message?: string) =>
    reportAssessUploadTaskProgress(sessionKey, { stage, percent, message });
  try {
    if (!(await isLocalPracticeVideoAvailable(localVideoPath))) {
      // Nothing is gained by another attempt.
      report('file_missing');
      const { FAILED } = practiceUploadStatusEnum;
      // The answer below is a success and says nothing of the missing file, so the failure has to
      // be written to the task here.
      patchAssessUploadTaskStatusBySessionKey(sessionKey, FAILED, t('localVideoNotFoundTip'));
      return { success: true };
    }
    const onProgress = ({ stage, percent }: { stage: string; percent: number }) => report(stage, percent);
    await uploadLiveSimulationVideoResult(sessionKey, localVideoPath, { onProgress });
    const status = assessItemStatusEnum.UPLOAD_OK;
    const answer = await fetchAssessItemUpdate({ sessionKey, status });
    // The video has been sent by now, but the attempt still fails as long as the server hasn't
    // taken the new status.
    if (!answer.success) return { success: false, errorMessage: reasonOf(answer, 'assessUploadStatusUpdateFailedTip') };
    report('done', 100);
    // Comes after the server's consent, so the store never shows an item as uploaded on the
    // strength of the file transfer alone.
    put({ type: 'AISimulationAssess/saveItemStatus', payload: { sessionKey, status } });
    return { success: true };
  } catch (error) {
    KivLog.e('AISimulationAssess/processQueuedAssessUpload', error);
    return { success: false, errorMessage: error instanceof Error ? error.message : undefined };
  }
}
