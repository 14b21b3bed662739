import type { OstraDialogOptions } from '#/features/miniapp/sdk/updateEngine';
import { isIOS } from '#/shell/platform';
import { type AndroidColdDownloadInstallOutcome, androidColdDownloadInstallWithRedownload } from './coldJob';
import { saveColdBuildSkipped } from './coldSkips';
import {
  SDK_UPDATE_ERR_COLD_DOWNLOAD_ABORTED,
  SDK_UPDATE_ERR_COLD_DOWNLOAD_SUPERSEDED,
  SDK_UPDATE_ERR_FORCED_COLD_DECLINED,
  SDK_UPDATE_ERR_OPTIONAL_COLD_DECLINED,
} from './constants';
import { exitApplication, openColdStoreUrl } from './endings';
import { alertPick, showHostDialog, UpdateDialogPickValue } from './prompts';
import { checkAndPopSubFlowFailure } from './runResults';
import type { ColdDownloadNotification, NativeUpdateInfo, UpdateCheckResult, UpdateRunResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

interface ColdQuestion {
  forced: boolean;
  coldBuild?: number | string | null;
  prompt: string;
}

/** An optional package is not offered again by itself; without a forced one the application can't be used. */
async function resolveColdUpdateCancel(
  checkResult: UpdateCheckResult,
  { forced, coldBuild }: Pick<ColdQuestion, 'forced' | 'coldBuild'>,
): Promise<UpdateRunResult> {
  if (forced) {
    const declined = checkAndPopSubFlowFailure(checkResult, {
      code: SDK_UPDATE_ERR_FORCED_COLD_DECLINED,
      message: getUpdateI18nString('forcedColdUpdateDeclined'),
      forcedColdUpdateDeclined: true,
    });
    await exitApplication();
    return declined;
  }
  if (coldBuild) await saveColdBuildSkipped(coldBuild);
  return checkAndPopSubFlowFailure(checkResult, {
    code: SDK_UPDATE_ERR_OPTIONAL_COLD_DECLINED,
    message: getUpdateI18nString('optionalColdUpdateDeclined'),
    optionalColdUpdateDeclined: true,
  });
}

const ask = (prompt: string) =>
  alertPick(getUpdateI18nString('versionUpdateTitle'), prompt, [
    { text: getUpdateI18nString('cancel'), value: UpdateDialogPickValue.cancel },
    { text: getUpdateI18nString('confirm'), value: UpdateDialogPickValue.ok },
  ]);

async function promptIosColdUpdateAlertLoop(
  checkResult: UpdateCheckResult,
  { resourceUrl }: NativeUpdateInfo,
  question: ColdQuestion,
): Promise<UpdateRunResult> {
  while ((await ask(question.prompt)) === UpdateDialogPickValue.ok) await openColdStoreUrl(resourceUrl);
  return resolveColdUpdateCancel(checkResult, question);
}

/** Leads to the store as often as the user likes: whoever comes back without the new version finds the question again. */
function promptIosColdUpdate(
  checkResult: UpdateCheckResult,
  coldInfo: NativeUpdateInfo,
  question: ColdQuestion,
): Promise<UpdateRunResult> {
  return new Promise((resolve, reject) => {
    const options: OstraDialogOptions = {
      title: getUpdateI18nString('versionUpdateTitle'),
      message: question.prompt,
      cancelText: getUpdateI18nString('cancel'),
      confirmText: getUpdateI18nString('confirm'),
      onConfirm: () => void openColdStoreUrl(coldInfo.resourceUrl),
      onCancel() {
        options.hide?.();
        resolve(resolveColdUpdateCancel(checkResult, question));
      },
    };
    if (!showHostDialog(options, reject)) resolve(promptIosColdUpdateAlertLoop(checkResult, coldInfo, question));
  });
}

const checkAndPopResolveAndroidColdOutcome = (
  checkResult: UpdateCheckResult,
  outcome: AndroidColdDownloadInstallOutcome,
): UpdateRunResult =>
  outcome === 'superseded'
    ? checkAndPopSubFlowFailure(checkResult, {
        code: SDK_UPDATE_ERR_COLD_DOWNLOAD_SUPERSEDED,
        message: getUpdateI18nString('coldDownloadSuperseded'),
        coldDownloadSuperseded: true,
        updateDownloadInProgress: true,
      })
    : checkAndPopSubFlowFailure(checkResult, {
        code: SDK_UPDATE_ERR_COLD_DOWNLOAD_ABORTED,
        message: getUpdateI18nString('coldDownloadAborted'),
        coldDownloadAborted: true,
      });

/** Offers a new package of the whole application. */
export async function checkAndPopPromptColdUpdate(
  checkResult: UpdateCheckResult,
  coldInfo: NativeUpdateInfo,
  { coldNotify, ...asked }: Omit<ColdQuestion, 'prompt'> & { coldNotify?: ColdDownloadNotification },
): Promise<UpdateRunResult> {
  const prompt = coldInfo.updatePrompt || getUpdateI18nString('newVersionFound');
  if (isIOS) return promptIosColdUpdate(checkResult, coldInfo, { ...asked, prompt });
  if ((await ask(prompt)) !== UpdateDialogPickValue.ok) return resolveColdUpdateCancel(checkResult, asked);
  const outcome = await androidColdDownloadInstallWithRedownload(coldInfo, coldNotify);
  return checkAndPopResolveAndroidColdOutcome(checkResult, outcome);
}
