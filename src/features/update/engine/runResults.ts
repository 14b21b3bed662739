import { SDK_UPDATE_ERR_HOT_DEFERRED, SDK_UPDATE_SUCCESS_CODE } from './constants';
import type { HotInstallResult, UpdateCheckResult, UpdateResult, UpdateRunResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

const succeeded = (message = ''): UpdateRunResult => ({ success: true, code: SDK_UPDATE_SUCCESS_CODE, message });

/** An offer that came to nothing; its flag says why. What was offered stays in the record. */
export const checkAndPopSubFlowFailure = (
  checkResult: UpdateCheckResult,
  failure: Omit<UpdateRunResult, 'success' | 'data'>,
): UpdateRunResult => ({ ...checkResult, ...failure, success: false });

/** Nothing to do. What was offered and declined before stays in the record, so that nobody offers it another way. */
export const checkAndPopNoActionSuccess = (checkResult: UpdateCheckResult, message: string): UpdateRunResult => ({
  ...checkResult,
  ...succeeded(message),
});

export const checkAndPopBuiltinRollbackSilentDone = (checkResult: UpdateCheckResult): UpdateRunResult => ({
  ...checkResult,
  builtinRollbackSilentlyAcked: true,
});

/** Another run is under way, or the host still downloads scripts. */
export const buildCheckAndPopConcurrentSkippedResult = (): UpdateRunResult => ({
  ...succeeded(getUpdateI18nString('updateInProgress')),
  updateDownloadInProgress: true,
});

/** New scripts are installed and run after the next start. */
export const buildHotSilentAwaitingRestartPollResult = (): UpdateRunResult => ({
  ...succeeded(),
  hotUpdateSilentlyApplied: true,
});

/** Who was asked has left without an answer. Nothing counts as declined. */
export const staffLeftResult = (): UpdateRunResult => ({
  success: false,
  code: SDK_UPDATE_ERR_HOT_DEFERRED,
  message: getUpdateI18nString('hotUpdateDeferred'),
  hotUpdateDeferred: true,
});

export const restartPromptedResult = (): UpdateRunResult => ({ ...succeeded(), hotUpdateRestartPrompted: true });

/** After an installation that the user was asked for. */
export function finishHotUpdateCheckResult(
  { data, ...checkResult }: UpdateCheckResult,
  installResult: HotInstallResult,
  { userNotifiedInProgress = false } = {},
): UpdateRunResult {
  if (!installResult.alreadyInQueue) return { ...checkResult, data };
  return {
    ...checkResult,
    updateDownloadInProgress: true,
    ...(userNotifiedInProgress && { updateInProgressNotified: true }),
  };
}

export const hotUpdateFailure = (checkResult: UpdateCheckResult, { code, message }: UpdateResult): UpdateRunResult =>
  checkAndPopSubFlowFailure(checkResult, {
    code,
    message: message || getUpdateI18nString('hotUpdateFailed'),
    hotUpdateFailed: true,
  });
