/*
 * Runs one search for updates from the check to the last question and turns each outcome into a
 * result record. A new package comes first, then new scripts, then a restart still due for scripts
 * installed earlier; the first that applies ends the run. checkAndPop guards this order with a
 * flag shared through flowFlags, so that a second call returns at once instead of asking twice.
 * When the signed-in colleague changes on the way, the run ends as deferred, not as declined.
 */
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { Global } from '#/features/miniapp/sdk/Global';
import { isIOS } from '#/shell/platform';
import { checkUpdate } from './checkUpdate';
import { isColdBuildSkipped } from './coldSkips';
import { checkAndPopPromptColdUpdate } from './coldUpdate';
import { SdkConsumeUpdatePromptType } from './constants';
import { promptHotUpdateSuccessThenReload } from './endings';
import {
  clearCheckAndPopActive,
  getConsumeUpdateFlowActiveSnapshot,
  isCheckAndPopActive,
  isHotDownloadPending,
  isHotSilentInstallAwaitingRestart,
  reconcileHotDownloadPending,
  reconcileHotSilentInstallAwaitingRestart,
  setCheckAndPopActive,
} from './flowFlags';
import { checkAndPopHotUpdateFlow } from './hotUpdateFlow';
import { getRunningHotVersion } from './hotVersions';
import { showToast } from './prompts';
import { noteRefusal } from './refusals';
import {
  buildCheckAndPopConcurrentSkippedResult,
  buildHotSilentAwaitingRestartPollResult,
  checkAndPopBuiltinRollbackSilentDone,
  checkAndPopNoActionSuccess,
  restartPromptedResult,
  staffLeftResult,
} from './runResults';
import { StaffLeft } from './staffQuestions';
import { UpdateBridge } from './UpdateBridge';
import type {
  ColdDownloadNotification,
  UpdateCheckParams,
  UpdateCheckResult,
  UpdateRunOptions,
  UpdateRunResult,
} from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

/**
 * Can be taken off its object because it is an arrow function that doesn't use this.
 */
export const { subscribeUpdateDownloadProgress } = UpdateBridge;

/**
 * Adds the flag only when it is exactly true; otherwise the caller's settings pass through as they
 * are, even undefined.
 */
const coldNotificationOf = ({
  coldDownloadNotification,
  debugForceHttpColdDownload,
}: UpdateRunOptions): ColdDownloadNotification | undefined =>
  debugForceHttpColdDownload === true
    ? { ...coldDownloadNotification, debugForceHttpColdDownload }
    : coldDownloadNotification;

/** The new package, if this host can install it and staff didn't decline it. */
async function offerPackage(check: UpdateCheckResult, options: UpdateRunOptions): Promise<UpdateRunResult | undefined> {
  const coldInfo = check.data?.nativeUpdateInfo;
  if (!coldInfo?.resourceUrl) return undefined;
  const { buildVersion: coldBuild, updateType } = coldInfo;
  const forced = updateType === SdkConsumeUpdatePromptType.forced;
  // A package may have been optional when it was declined.
  const mayBeSkipped = !forced && !options.ignoreColdBuildSkip;
  // Undefined tells the caller to go on with scripts; a declined package doesn't hold those back.
  if (mayBeSkipped && coldBuild && (await isColdBuildSkipped(coldBuild))) {
    KivMiniAppConsole.log('[更新] 该冷更版本已被跳过', { coldBuild });
    return undefined;
  }
  return checkAndPopPromptColdUpdate(check, coldInfo, { coldNotify: coldNotificationOf(options), forced, coldBuild });
}

/** Leaves out a package that this host can't install, so that it may be offered another way. */
function withoutForeignPackage(check: UpdateCheckResult): UpdateCheckResult {
  // The test for a download method concerns Android only, so a package for iOS passes untouched.
  // The result is a copy in which an offer of scripts survives.
  if (!check.data?.nativeUpdateInfo || isIOS || UpdateBridge.isColdDownloadSupported()) return check;
  KivMiniAppConsole.warn('Android 冷更原生能力未接入，跳过冷更弹窗');
  return { ...check, data: { ...check.data, nativeUpdateInfo: null } };
}

async function runCheckAndPopBody(
  params: UpdateCheckParams,
  options: UpdateRunOptions,
  runningHotVersion: string,
): Promise<UpdateRunResult> {
  const { manual = false, silentOnCheckFail = true, bundleModuleName = '' } = options;
  // Taken before the first wait, so that it names whoever the check is made for.
  const pin = params.vexaPin || Global.getPin?.();
  const answer = await checkUpdate(params, { bundleModuleName });
  if (answer.grayUpdateSkipped) return answer;
  // What one colleague may try isn't for the next.
  if (pin && Global.getPin?.() !== pin) return staffLeftResult();
  if (!answer.success) {
    if (silentOnCheckFail) return answer;
    showToast(answer.message || getUpdateI18nString('checkUpdateFailed'));
    // Tells the caller that the user has already seen a message about this failure.
    return { ...answer, checkFailureNotified: true };
  }
  const check = withoutForeignPackage(answer);
  const packageResult = await offerPackage(check, options);
  if (packageResult) return packageResult;
  const hotInfo = check.data?.hotUpdateInfo;
  if (hotInfo) {
    const offer = { hotInfo, bundleModuleName, curHotVersion: params.curHotVersion, runningHotVersion };
    return checkAndPopHotUpdateFlow(check, offer, manual);
  }
  // The service has nothing new, but scripts installed quietly still wait for a restart. A quiet
  // run only reports that; a manual one asks.
  if (isHotSilentInstallAwaitingRestart()) {
    if (!manual) return buildHotSilentAwaitingRestartPollResult();
    await promptHotUpdateSuccessThenReload();
    return restartPromptedResult();
  }
  if (check.builtinRollbackSilentlyAcked) return checkAndPopBuiltinRollbackSilentDone(check);
  return checkAndPopNoActionSuccess(check, getUpdateI18nString('noUpdateNeeded'));
}

/** Looks for updates, offers and installs them. One run at a time: it lasts as long as its questions and downloads. */
export async function checkAndPop(params: UpdateCheckParams, options: UpdateRunOptions = {}): Promise<UpdateRunResult> {
  const { bundleModuleName, manual } = options;
  reconcileHotDownloadPending(params.curHotVersion);
  const running = await getRunningHotVersion({ bundleModuleName, fallbackHotVersion: params.curHotVersion });
  reconcileHotSilentInstallAwaitingRestart(running);
  // Stands after the awaited version on purpose: from here to setCheckAndPopActive nothing waits,
  // so two calls can't both get through. It also returns before the try, whose finally would
  // otherwise clear the flag of the run that is still going.
  if (isCheckAndPopActive() || isHotDownloadPending()) {
    const reason = isCheckAndPopActive() ? 'checkAndPopActive' : 'hotDownloadPending';
    const details = { reason, ...getConsumeUpdateFlowActiveSnapshot(), manual };
    KivMiniAppConsole.warn('[更新] checkAndPop 跳过：已有进行中的会话', details);
    return buildCheckAndPopConcurrentSkippedResult();
  }
  setCheckAndPopActive();
  try {
    const result = await runCheckAndPopBody(params, options, running);
    // A run that ends because staff left carries no data and so isn't noted as a refusal.
    if (!result.success && result.data) noteRefusal();
    return result;
  } catch (error) {
    // Thrown out of an open question when the colleague leaves. Other errors go on to the caller,
    // after the flag is cleared.
    if (error instanceof StaffLeft) return staffLeftResult();
    throw error;
  } finally {
    clearCheckAndPopActive();
  }
}
