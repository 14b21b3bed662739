/*
 * Begins the session of an assessment item, ends it, and queues the recorded video for upload.
 * Handing in runs in two steps: submitAssessItemAndEnqueue first dispatches
 * submitAssessItemSessionEnd, and queues the video only when that has succeeded. The status that
 * the store keeps for each session key lets a second attempt pass over an end that was already
 * accepted. Refusals come back as results with a text to show.
 */
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import { assessItemStatusEnum } from '../talk/enums';
import { type Outcome, outcomeOf, reasonOf, refused } from '../talk/outcome';
import { enqueueAssessUploadTask } from '../talk/uploads/examUploads';
import { textOf, wholeSeconds } from '../talk/values';
import { fetchAssessItemCreate, fetchAssessItemUpdate, type ItemToCreate } from './assessService';

const { SESSION_END, UPLOAD_OK } = assessItemStatusEnum;

type HandedIn = { success: true; skipped?: true; enqueued?: true } | { success: false; resCodeToMessage: string };

/** What was recorded for an item. */
interface RecordedItem {
  paperCode?: unknown;
  itemCode?: unknown;
  sessionKey?: unknown;
  localVideoPath?: unknown;
  durationSec?: unknown;
}

/** Begins the session of an item. */
export async function assessItemCreate({
  payload,
}: {
  payload: ItemToCreate;
}): Promise<Outcome<{ sessionKey?: string }>> {
  return outcomeOf(await fetchAssessItemCreate(payload), 'createAssessSessionFailedTip');
}

/** Nobody answers in this session any more. */
export async function submitAssessItemSessionEnd(
  { payload }: { payload: RecordedItem },
  { put, select }: Effects,
): Promise<HandedIn> {
  const sessionKey = textOf(payload.sessionKey);
  if (!sessionKey || !textOf(payload.itemCode)) return refused(t('sessionNotReadyTip'));
  const status = select((s) => s.AISimulationAssess.itemStatusByCode[sessionKey]);
  if (status === UPLOAD_OK) return { success: true, skipped: true };
  // When the queueing failed after the session had ended, the next attempt finds SESSION_END here,
  // sends no second update and goes straight on to success.
  if (status !== SESSION_END) {
    const end = { sessionKey, status: SESSION_END, duration: wholeSeconds(payload.durationSec) };
    const answer = await fetchAssessItemUpdate(end);
    if (!answer.success) return refused(reasonOf(answer, 'submitFailedRetryTip'));
    // Saved only once the update was accepted, so a refused one leaves the old status and is sent
    // again on the next try.
    put({ type: 'AISimulationAssess/saveItemStatus', payload: { sessionKey, status: SESSION_END } });
  }
  return { success: true };
}

/** Hands an item in. Its video follows behind the staff member's back. */
export async function submitAssessItemAndEnqueue(
  { payload }: { payload: RecordedItem },
  { put }: Effects,
): Promise<HandedIn> {
  const { paperCode, itemCode, sessionKey, localVideoPath } = payload;
  // One empty value among the four refuses before anything is sent, so the session is not ended
  // without a video to follow it.
  if (![paperCode, itemCode, sessionKey, localVideoPath].every(textOf)) return refused(t('videoPathEmptyTip'));
  const ended = await put({ type: 'AISimulationAssess/submitAssessItemSessionEnd', payload });
  // A dispatch that gives no answer counts as a failure too, with the general text.
  if (!ended?.success) return ended ?? refused(t('submitFailedRetryTip'));
  const { success, resCodeToMessage } = await enqueueAssessUploadTask(payload);
  return success ? { success, enqueued: true } : refused(whyFailed({ resCodeToMessage }, 'submitFailedRetryTip'));
}
