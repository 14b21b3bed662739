/*
 * Lets pages ask how uploads stand, retry them and hand in a new video. The queries and retries
 * check the page's fields, dispatch an action and reshape its result, with an empty list where the
 * result has none. enqueue chooses between practice and exam by mode and turns exceptions from
 * either into a failed answer, whereas the other exported functions let theirs pass to the caller.
 */
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { aiSimulationModeEnum } from '../talk/enums';
import { isVideoOf } from '../talk/recordings';
import { submitIndependentPracticeWithEnqueue } from '../talk/submitPractice';
import { textOf, wholeSeconds } from '../talk/values';
import { type AiSimulationAnswer, failResult, type PageParams } from './aiPages';

interface Result {
  success?: boolean;
  resCodeToMessage?: string;
}

/**
 * Looks at the list only, not at what is in it: the entries go on to the store as the page sent
 * them.
 */
const isFilledList = (value: unknown): value is readonly unknown[] => Array.isArray(value) && value.length > 0;
/**
 * Made for spreading: without a message it yields undefined or an empty string, and spreading
 * either adds no field.
 */
const told = (result?: Result) => result?.resCodeToMessage && { message: result.resCodeToMessage };

export async function queryPracticeUploadStatus({ sessionKeys, sessionKey }: PageParams): Promise<object> {
  // A filled list wins over the single key. An empty list does not: [] with sessionKey S1 asks for
  // S1.
  const keys = isFilledList(sessionKeys) ? sessionKeys : [textOf(sessionKey)].filter(Boolean);
  if (!keys.length) return failResult('missing_session_keys', { items: [] });
  const payload = { sessionKeys: keys };
  const result = await dispatch({ type: 'AISimulationSession/queryPracticeUploadStatus', payload });
  // Success means here that the question was put; a missing result shows as an empty list.
  return { success: true, items: result?.items ?? [] };
}

export async function retryPracticeUpload({ items }: PageParams): Promise<AiSimulationAnswer> {
  if (!isFilledList(items)) return failResult('missing_retry_items', { items: [] });
  const result = await dispatch({ type: 'AISimulationSession/retryPracticeUpload', payload: { items } });
  // A missing result counts as a failed retry.
  const success = Boolean(result?.success);
  const reason = success ? 'practice_upload_retry_queued' : 'practice_upload_retry_failed';
  return { success, reason, items: result?.items ?? [], ...told(result) };
}

export async function queryAssessUploadStatus(params: PageParams): Promise<object> {
  const [paperCode, itemCode] = [textOf(params.paperCode), textOf(params.itemCode)];
  if (!paperCode) return failResult('missing_paper_code', { items: [] });
  // The item code may be empty, since only the paper code is required.
  const payload = { paperCode, itemCode };
  const result = await dispatch({ type: 'AISimulationAssess/queryAssessUploadStatus', payload });
  // Only an explicit false is a failure, so a result that says nothing about success passes. The
  // retries judge the other way round and need a truthy success.
  return { success: result?.success !== false, paperCode, items: result?.items ?? [], ...told(result) };
}

export async function retryAssessUpload({ itemCodes, ...params }: PageParams): Promise<AiSimulationAnswer> {
  const paperCode = textOf(params.paperCode);
  if (!paperCode || !isFilledList(itemCodes)) return failResult('missing_retry_params', { retried: [] });
  const result = await dispatch({ type: 'AISimulationAssess/retryAssessUpload', payload: { paperCode, itemCodes } });
  const success = Boolean(result?.success);
  const reason = success ? 'assess_upload_retry_queued' : 'assess_upload_retry_failed';
  return { success, reason, paperCode, retried: result?.retried ?? [], ...told(result) };
}

/** Hands in what a page has recorded itself. */
export async function enqueue(params: PageParams): Promise<AiSimulationAnswer> {
  // No mode means practice. Further down, any mode other than EXAM is handled as practice too,
  // though a failed answer from the catch repeats the mode as it was given.
  const mode = textOf(params.mode) || aiSimulationModeEnum.PRACTICE;
  const [sessionKey, localVideoPath] = [textOf(params.sessionKey), textOf(params.localVideoPath)];
  try {
    // Once a session has ended without its video, nothing brings that any more.
    if (sessionKey && localVideoPath && !isVideoOf(sessionKey, localVideoPath)) {
      // Thrown so that the catch below makes it the message of an upload_enqueue_failed answer.
      // With either value missing the check is passed over, and the function for the mode deals
      // with the gap.
      throw new Error(t('localVideoNotFoundTip'));
    }
    const video = { sessionKey, localVideoPath };
    // The await matters: without it a rejected promise would leave the try block uncaught, and the
    // page would not get the answer built below.
    return await (mode === aiSimulationModeEnum.EXAM ? enqueueExam(params, video) : enqueuePractice(params, video));
  } catch (error) {
    const message = (error instanceof Error && error.message) || 'enqueue_failed';
    return failResult('upload_enqueue_failed', { mode, sessionKey, message });
  }
}

interface Video {
  sessionKey: string;
  localVideoPath: string;
}

async function enqueuePractice(params: PageParams, video: Video): Promise<AiSimulationAnswer> {
  const mode = aiSimulationModeEnum.PRACTICE;
  const videoDurationSec = wholeSeconds(params.videoDurationSec);
  const practice = { ...video, scenarioCode: textOf(params.scenarioCode) };
  // Only an explicit true skips ending the session. In the usual case the result of the submission
  // is spread last, so its fields win over those set before it.
  if (params.skipEndSession !== true) {
    const result = await submitIndependentPracticeWithEnqueue({ ...practice, videoDurationSec });
    return { mode, ...practice, videoDurationSec, ...result };
  }
  // The action takes the length as durationSec, while the page is answered with videoDurationSec.
  const payload = { ...practice, durationSec: videoDurationSec };
  const result = await dispatch({ type: 'AISimulationSession/enqueuePracticeUpload', payload });
  const success = Boolean(result?.success);
  // A reason from the store is passed on; the general one stands in only when there is none.
  const reason = success ? 'upload_enqueued' : result?.reason || 'upload_enqueue_failed';
  return { success, reason, mode, ...practice, videoDurationSec, ...told(result) };
}

async function enqueueExam(params: PageParams, video: Video): Promise<AiSimulationAnswer> {
  const mode = aiSimulationModeEnum.EXAM;
  const item = { mode, paperCode: textOf(params.paperCode), itemCode: textOf(params.itemCode) };
  const { sessionKey, localVideoPath } = video;
  // One empty value among the four is enough to refuse, before anything is dispatched.
  if (![item.paperCode, item.itemCode, sessionKey, localVideoPath].every(Boolean)) {
    return failResult('missing_assess_enqueue_params', { ...item, sessionKey });
  }
  // Either name is accepted for the length, the first one winning unless it is null or missing:
  // videoDurationSec 0 beside durationSec 30 is taken as 0.
  const durationSec = wholeSeconds(params.videoDurationSec ?? params.durationSec);
  const payload = { ...item, ...video, durationSec };
  const result = await dispatch({ type: 'AISimulationAssess/submitAssessItemAndEnqueue', payload });
  const success = Boolean(result?.success);
  const reason = success ? 'assess_item_enqueued' : 'assess_enqueue_failed';
  return { success, reason, ...item, ...video, videoDurationSec: durationSec, ...told(result) };
}
