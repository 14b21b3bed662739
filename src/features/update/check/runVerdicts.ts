import { isActionableHotUpdateInfo } from '../engine/rollback';
import type { UpdateCheckData, UpdateRunResult } from '../engine/updateRecords';

type Result = UpdateRunResult | null | undefined;
type Flag = keyof UpdateRunResult;

const running: readonly Flag[] = ['updateDownloadInProgress', 'coldDownloadSuperseded'];
/** Something was offered, and the user or the device said no. */
const refused: readonly Flag[] = [
  'optionalColdUpdateDeclined',
  'optionalHotUpdateDeclined',
  'hotUpdateDeferred',
  'forcedColdUpdateDeclined',
  'hotUpdateFailed',
];
/** New scripts wait for a restart. */
const installed: readonly Flag[] = ['hotUpdateSilentlyApplied', 'hotUpdateRestartPrompted'];

const hasAny = (result: Result, ...flags: readonly Flag[]) => flags.some((flag) => result?.[flag]);

const hasConsumeUpdatePayload = (data?: UpdateCheckData | null): boolean =>
  Boolean(data?.nativeUpdateInfo?.resourceUrl) || isActionableHotUpdateInfo(data?.hotUpdateInfo);

const isConsumeGrayCheckSucceededWithUpdate = (result: Result): boolean =>
  !result?.grayUpdateSkipped && hasConsumeUpdatePayload(result?.data);

const didConsumeSucceedWith = (result: Result, payload: boolean): boolean =>
  Boolean(result?.success) && hasConsumeUpdatePayload(result?.data) === payload;

const didConsumePresentUpdateUi = (result: Result): boolean => didConsumeSucceedWith(result, true);

/** Whether somebody who asked by hand has the newest version, as far as the update service knows. */
export const shouldManualCheckShowAlreadyLatest = (result: Result): boolean =>
  didConsumeSucceedWith(result, false) &&
  !hasAny(result, ...running, ...refused, ...installed, 'coldDownloadAborted', 'grayUpdateSkipped');

/** Whether the engine has left a check to the ways that the host has of its own. */
export const shouldRunLegacyAfterConsume = (result: Result): boolean =>
  !hasAny(result, ...running, ...refused, ...installed, 'builtinRollbackSilentlyAcked') &&
  (!isConsumeGrayCheckSucceededWithUpdate(result) || hasAny(result, 'coldDownloadAborted'));

export const wasConsumeUpdateUiEngaged = (result: Result): boolean =>
  hasAny(
    result,
    ...refused,
    'coldDownloadAborted',
    'coldDownloadSuperseded',
    'hotUpdateRestartPrompted',
    'checkFailureNotified',
  ) || didConsumePresentUpdateUi(result);

export const isConsumeUpdateDownloadInProgress = (result: Result): boolean => hasAny(result, ...running);
