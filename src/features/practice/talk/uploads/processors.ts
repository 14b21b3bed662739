/*
 * Turns an upload task into a store action chosen by its mode, and hands back the answer of the
 * effect that does the sending.
 */
import { dispatch } from '#/shell/store';
import type { AiSimulationMode } from '../enums';
import type { AttemptAnswer, UploadTask } from './queue';

/** Who sends a video and reports it. */
export const processors: Record<AiSimulationMode, (task: UploadTask) => Promise<AttemptAnswer | undefined>> = {
  practice: (payload) => dispatch({ type: 'AISimulationSession/processQueuedPracticeUpload', payload }),
  exam: (payload) => dispatch({ type: 'AISimulationAssess/processQueuedAssessUpload', payload }),
};
