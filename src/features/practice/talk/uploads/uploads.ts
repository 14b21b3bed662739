/*
 * Creates the one queue that practices and exams share, wired to the store for the account and the
 * sending, and wakes it when the application comes to the foreground.
 */
import { AppState } from 'react-native';
import { accountOf } from '#/features/home/owner';
import { t } from '#/i18n/i18n';
import { dispatch, getStore } from '#/shell/store';
import type { AiSimulationMode } from '../enums';
import { type AttemptAnswer, createUploadQueue, type UploadTask } from './queue';

export const signedIn = (): string => accountOf(getStore().getState());

/** Who sends a video and reports it. */
export const processors: Record<AiSimulationMode, (task: UploadTask) => Promise<AttemptAnswer | undefined>> = {
  practice: (payload) => dispatch({ type: 'AISimulationSession/processQueuedPracticeUpload', payload }),
  exam: (payload) => dispatch({ type: 'AISimulationAssess/processQueuedAssessUpload', payload }),
};

/** The videos of practices and exams. */
export const uploads = createUploadQueue({
  account: signedIn,
  // Looked up at each attempt, so a processor replaced later is used from then on.
  attempt: (task) => processors[task.mode](task),
  failure: () => t('uploadFailed'),
});

AppState.addEventListener('change', (state) => {
  // Does nothing while nobody is signed in or the queue is already working.
  if (state === 'active') uploads.resume();
});
