import {
  SDK_UPDATE_ERR_HOT_DEFERRED,
  SDK_UPDATE_ERR_OPTIONAL_HOT_DECLINED,
  SdkConsumeUpdatePromptType,
} from './constants';
import { promptHotUpdateSuccessThenReload } from './endings';
import { doHotUpdate, reportHotUpdateInstallFailure } from './hotInstall';
import { compareHotVersions } from './hotVersions';
import { alertPick, showToast, UpdateDialogPickValue } from './prompts';
import { doRollback, isHotRollbackUpdateInfo, silentAckBuiltinRollbackIfNeeded } from './rollback';
import {
  buildHotSilentAwaitingRestartPollResult,
  checkAndPopBuiltinRollbackSilentDone,
  checkAndPopNoActionSuccess,
  checkAndPopSubFlowFailure,
  finishHotUpdateCheckResult,
  hotUpdateFailure,
  restartPromptedResult,
} from './runResults';
import type { HotInstallResult, HotUpdateInfo, UpdateCheckResult, UpdateRunResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

/** Scripts that a check offers, and what is there. */
interface HotOffer {
  hotInfo: HotUpdateInfo;
  /** The host's name for the application's scripts. */
  bundleModuleName: string;
  /** The version that the check was made for; it may wait for a restart. */
  curHotVersion: string;
  runningHotVersion: string;
}

const isBuiltinRollback = (info: HotUpdateInfo): boolean =>
  isHotRollbackUpdateInfo(info) && info.rollbackTarget === 'builtin';

const applyHotUpdateOrRollback = ({
  hotInfo,
  bundleModuleName,
  curHotVersion,
  runningHotVersion,
}: HotOffer): Promise<HotInstallResult> =>
  isHotRollbackUpdateInfo(hotInfo)
    ? doRollback(hotInfo, bundleModuleName, curHotVersion)
    : doHotUpdate(hotInfo, bundleModuleName, { curHotVersion: runningHotVersion || curHotVersion });

function notifyHotUpdateApplyFailure(
  installResult: HotInstallResult,
  hotInfo: HotUpdateInfo,
  scene: string,
  { showUserToast = true } = {},
): void {
  const { version, rollbackId, resourceStatus, rollbackTarget } = hotInfo;
  reportHotUpdateInstallFailure(scene, installResult, { version, rollbackId, resourceStatus, rollbackTarget });
  if (!showUserToast) return;
  const failure = getUpdateI18nString(isBuiltinRollback(hotInfo) ? 'hotUpdateFailed' : 'downloadFailed');
  showToast(installResult.message ? `${failure}（${installResult.message}）` : failure);
}

/** Whether scripts that the host has are those that run. */
function isRunning({ hotInfo, runningHotVersion }: HotOffer): boolean {
  const order = compareHotVersions(runningHotVersion, hotInfo.version);
  return isHotRollbackUpdateInfo(hotInfo) ? order === 0 : order >= 0;
}

/** Scripts that the host still downloads can't run yet, those that run already need no restart. */
const shouldPromptHotUpdateRelaunch = (installResult: HotInstallResult, offer: HotOffer): boolean =>
  !installResult.alreadyInQueue && !(installResult.alreadySatisfied && isRunning(offer));

/** Installs what the user has agreed to, and restarts with it. */
async function installAndRestart(checkResult: UpdateCheckResult, offer: HotOffer, scene: string) {
  const userNotifiedInProgress = !isBuiltinRollback(offer.hotInfo);
  if (userNotifiedInProgress) showToast(getUpdateI18nString('updateDownloading'));
  const installResult = await applyHotUpdateOrRollback(offer);
  if (!installResult.success) {
    notifyHotUpdateApplyFailure(installResult, offer.hotInfo, scene);
    return hotUpdateFailure(checkResult, installResult);
  }
  if (!shouldPromptHotUpdateRelaunch(installResult, offer))
    return finishHotUpdateCheckResult(checkResult, installResult, { userNotifiedInProgress });
  await promptHotUpdateSuccessThenReload();
  return restartPromptedResult();
}

const ask = (hotInfo: HotUpdateInfo, refusal: 'cancel' | 'updateLater') =>
  alertPick(getUpdateI18nString('versionUpdateTitle'), hotInfo.updatePrompt || getUpdateI18nString('newVersionFound'), [
    { text: getUpdateI18nString(refusal), value: UpdateDialogPickValue.cancel },
    { text: getUpdateI18nString('confirm'), value: UpdateDialogPickValue.ok },
  ]);

async function checkAndPopManualRecommendedHotUpdate(
  checkResult: UpdateCheckResult,
  offer: HotOffer,
): Promise<UpdateRunResult> {
  if ((await ask(offer.hotInfo, 'cancel')) === UpdateDialogPickValue.ok)
    return installAndRestart(checkResult, offer, 'checkAndPopManualRecommended');
  return checkAndPopSubFlowFailure(checkResult, {
    code: SDK_UPDATE_ERR_OPTIONAL_HOT_DECLINED,
    message: getUpdateI18nString('optionalHotUpdateDeclined'),
    optionalHotUpdateDeclined: true,
  });
}

async function installForced(checkResult: UpdateCheckResult, offer: HotOffer): Promise<UpdateRunResult> {
  if ((await ask(offer.hotInfo, 'updateLater')) === UpdateDialogPickValue.ok)
    return installAndRestart(checkResult, offer, 'checkAndPopForced');
  return checkAndPopSubFlowFailure(checkResult, {
    code: SDK_UPDATE_ERR_HOT_DEFERRED,
    message: getUpdateI18nString('hotUpdateDeferred'),
    hotUpdateDeferred: true,
  });
}

/** Installs without a word; the new scripts run after the next start. */
async function installSilently(checkResult: UpdateCheckResult, offer: HotOffer): Promise<UpdateRunResult> {
  const installResult = await applyHotUpdateOrRollback(offer);
  if (!installResult.success) {
    notifyHotUpdateApplyFailure(installResult, offer.hotInfo, 'checkAndPopSilent', { showUserToast: false });
    return hotUpdateFailure(checkResult, installResult);
  }
  if (installResult.alreadyInQueue) return finishHotUpdateCheckResult(checkResult, installResult);
  return shouldPromptHotUpdateRelaunch(installResult, offer)
    ? buildHotSilentAwaitingRestartPollResult()
    : checkAndPopNoActionSuccess(checkResult, getUpdateI18nString('noUpdateNeeded'));
}

/** What becomes of scripts that the check offers. */
export async function checkAndPopHotUpdateFlow(
  checkResult: UpdateCheckResult,
  offer: HotOffer,
  manual: boolean,
): Promise<UpdateRunResult> {
  const { hotInfo, curHotVersion, bundleModuleName } = offer;
  if (curHotVersion && (await silentAckBuiltinRollbackIfNeeded(curHotVersion, hotInfo, bundleModuleName)))
    return checkAndPopBuiltinRollbackSilentDone(checkResult);
  const promptType = hotInfo.updateType == null ? undefined : Number(hotInfo.updateType);
  if (promptType === SdkConsumeUpdatePromptType.forced) return installForced(checkResult, offer);
  if (promptType !== SdkConsumeUpdatePromptType.recommended) return checkResult;
  return manual ? checkAndPopManualRecommendedHotUpdate(checkResult, offer) : installSilently(checkResult, offer);
}
