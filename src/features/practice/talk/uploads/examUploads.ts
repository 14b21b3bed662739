/*
 * Keeps the exam side of the upload queue: it checks what pages hand in, finds the tasks of the
 * signed-in account and shapes the answers. The queue itself stores, sends and counts attempts.
 * The functions that enqueue, query and retry wait for the stored tasks before they look at the
 * list.
 */
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { aiSimulationModeEnum, practiceUploadStatusEnum, type UploadStatus } from '../enums';
import { isVideoOf } from '../recordings';
import { textOf, wholeSeconds } from '../values';
import { type StatusRow, statusOf } from './status';
import { uploads } from './uploads';

/** The video of an exam's item as pages hand it over. */
interface ExamVideo {
  paperCode?: unknown;
  itemCode?: unknown;
  sessionKey?: unknown;
  localVideoPath?: unknown;
  durationSec?: unknown;
}

interface ExamEnqueued {
  success: boolean;
  alreadyUploaded?: true;
  alreadyInQueue?: true;
  resCodeToMessage?: string;
}

export type ExamStatus = StatusRow & { itemCode: string };

const { EXAM } = aiSimulationModeEnum;
const { IN_PROGRESS, SUCCESS, FAILED } = practiceUploadStatusEnum;

/**
 * Filtered anew at each call, since both the list and the account can change between two calls.
 */
const exams = () => uploads.own().filter(({ mode }) => mode === EXAM);

/** One task for each item: a newer video takes the place of the one before, which isn't sent any more. */
export async function enqueueAssessUploadTask(video: ExamVideo): Promise<ExamEnqueued> {
  const [paperCode, itemCode, sessionKey, localVideoPath] = [
    textOf(video.paperCode),
    textOf(video.itemCode),
    textOf(video.sessionKey),
    textOf(video.localVideoPath),
  ];
  if (!paperCode || !itemCode || !sessionKey || !localVideoPath) {
    return { success: false, resCodeToMessage: t('videoParamsIncomplete') };
  }
  // Loading replaces the queue's whole list, so a task entered before it would be lost, and an
  // earlier upload of this session wouldn't be found.
  await uploads.load();
  const tasks = exams();
  // Looked up by session alone, whatever the paper or item. A failed task passes both checks below
  // and is entered again.
  const task = tasks.find((one) => one.sessionKey === sessionKey);
  if (task?.status === SUCCESS) return { success: true, alreadyUploaded: true };
  if (task?.status === IN_PROGRESS) return { success: true, alreadyInQueue: true };
  if (!isVideoOf(sessionKey, localVideoPath)) {
    return { success: false, resCodeToMessage: t('localVideoNotFoundTip') };
  }
  for (const old of tasks) {
    // A failed task of this same session is spared here because entering it again replaces it in
    // place. Dropping b while it is being sent doesn't halt that attempt, but its answer is
    // ignored afterwards.
    if (old !== task && old.paperCode === paperCode && old.itemCode === itemCode) uploads.drop(old);
  }
  const durationSec = wholeSeconds(video.durationSec);
  uploads.enter({ mode: EXAM, sessionKey, localVideoPath, durationSec, paperCode, itemCode });
  return { success: true };
}

/** How the videos of a paper stand, or that of one item. */
export async function queryAssessUploadStatuses(paper: string, item?: string): Promise<ExamStatus[]> {
  await uploads.load();
  // An empty item code counts as none and gives the whole paper.
  const tasks = exams().filter(({ paperCode, itemCode }) => paperCode === paper && (!item || itemCode === item));
  return tasks.map((task) => {
    const { paperCode, itemCode = '', sessionKey } = task;
    return { itemCode, ...statusOf(task, { paperCode, itemCode, sessionKey }) };
  });
}

/** Sends the failed videos of these items again. */
export async function retryAssessUploadTasks(
  paper: string,
  items: readonly unknown[],
): Promise<{ success: boolean; retried: string[]; resCodeToMessage?: string }> {
  if (!paper) return { success: false, retried: [], resCodeToMessage: t('paperCodeInvalid') };
  const codes = items.map(textOf);
  await uploads.load();
  // Videos that wait, are on their way or have arrived are skipped, as are codes without a task.
  // The caller can tell them by their absence from `retried`.
  const failed = exams().filter(
    ({ paperCode, itemCode = '', status }) => paperCode === paper && codes.includes(itemCode) && status === FAILED,
  );
  // Entering copies the task and resets its state, so one that failed with retryCount 3 starts
  // again at 0 with an empty message. The old objects in `failed` stay as they were and still
  // supply the item codes.
  for (const task of failed) uploads.enter(task);
  return { success: true, retried: failed.map(({ itemCode = '' }) => itemCode) };
}

/**
 * Leaves the attempt count as it is. Without a text the earlier message is cleared, and an unknown
 * session changes nothing.
 */
export function patchAssessUploadTaskStatusBySessionKey(key: string, status: UploadStatus, text = ''): void {
  const task = exams().find(({ sessionKey }) => sessionKey === key);
  if (task) uploads.change(task, status, text);
}

/** Notes how far the upload of a video has come. */
export function reportAssessUploadTaskProgress(
  sessionKey: string,
  progress: { stage: string; percent?: number; message?: string },
): void {
  KivLog.i('uploadQueue/task_progress', JSON.stringify({ sessionKey, ...progress }));
}
