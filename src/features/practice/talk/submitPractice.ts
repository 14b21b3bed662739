/*
 * Hands in a finished practice in two steps that depend on each other: the session is ended at the
 * gateway, then its video is queued for upload. It returns once the video is queued, not when it
 * has arrived. Handing in the same practice again gives the same result.
 */
import { whyFailed } from '#/components/dialog/sayFailure';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { practiceUploadReasonEnum, simulationSessionEndStatusEnum } from './enums';
import type { PracticeResult } from './talkRecords';
import { textOf, wholeSeconds } from './values';

/**
 * The fields are unknown because they are converted before use: texts by textOf, the duration to
 * whole seconds.
 */
interface FinishedPractice {
  sessionKey?: unknown;
  localVideoPath?: unknown;
  scenarioCode?: unknown;
  videoDurationSec?: unknown;
}

/** Ends a practice and leaves its video to the uploads. Fails with a text for the user. */
export async function submitIndependentPracticeWithEnqueue(practice: FinishedPractice): Promise<PracticeResult> {
  const sessionKey = textOf(practice.sessionKey);
  const localVideoPath = textOf(practice.localVideoPath);
  const scenarioCode = textOf(practice.scenarioCode);
  const videoDurationSec = wholeSeconds(practice.videoDurationSec);
  if (!sessionKey) throw new Error(t('sessionNotReadyTip'));
  if (!localVideoPath) {
    const details = { sessionKey, scenarioCode, videoDurationSec };
    KivLog.e('PracticeSubmitFlow/missing_local_video_path', JSON.stringify(details));
    throw new Error(t('videoPathEmptyTip'));
  }

  const status = simulationSessionEndStatusEnum.SESSION_END;
  const end = { sessionKey, status, videoDuration: videoDurationSec };
  const ended = await dispatch({ type: 'AISimulationSession/endSession', payload: end });
  // Stops here if the session couldn't be ended, so no video is queued for it.
  if (!ended?.success) throw new Error(whyFailed(ended, 'endPracticeFailedTip'));

  const video = { sessionKey, localVideoPath, scenarioCode, durationSec: videoDurationSec };
  const queued = await dispatch({ type: 'AISimulationSession/enqueuePracticeUpload', payload: video });
  // Handed in once before, and there already.
  const hasArrived = queued?.reason === practiceUploadReasonEnum.ALREADY_UPLOADED;
  if (!queued?.success && !hasArrived) throw new Error(whyFailed(queued, 'submitFailedRetryTip'));
  // The reason is the same for a video that had already arrived, so callers needn't tell the two
  // cases apart. An empty scenario code is left out.
  return {
    success: true,
    reason: practiceUploadReasonEnum.PRACTICE_ENQUEUED,
    sessionKey,
    localVideoPath,
    ...(scenarioCode && { scenarioCode }),
    videoDurationSec,
  };
}
