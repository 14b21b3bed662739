import { KivLoading } from '#/components/dialog/KivLoading';
import { ostraShowKivDialog } from '#/features/miniapp/sdk/updateDialogs';
import type { OstraDialogOptions } from '#/features/miniapp/sdk/updateEngine';
import { CHECK_HOT_UPDATE_RESULT_CODE_ENUM, type HotUpdatePackage, KivMainUtil } from '#/host/KivMainUtil';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { moduleCode } from '#/shell/config';
import { KivLog } from '#/shell/log';
import { noteRefusal } from '../engine/refusals';
import { keepForStaff } from '../engine/staffQuestions';
import { UpdateFlowCoordinator } from './UpdateFlowCoordinator';

/** What came of a search in the host's own way. */
export interface LegacyUpdateResult {
  handled: boolean;
  /** A question is up, which keeps the hold until it is answered. */
  awaitingUser?: true;
}

const unhandled: LegacyUpdateResult = { handled: false };
const asked: LegacyUpdateResult = { handled: true, awaitingUser: true };

/** Asks once nobody serves a customer; true for the confirming button. */
const ask = (question: Pick<OstraDialogOptions, 'title' | 'message' | 'confirmText' | 'cancelText'>) =>
  new Promise<boolean>((resolve, reject) => {
    const answer = (isConfirmed: boolean) => () => {
      options.hide?.();
      resolve(isConfirmed);
    };
    const options: OstraDialogOptions = { ...question, onConfirm: answer(true), onCancel: answer(false) };
    ostraShowKivDialog(options);
    if (question.cancelText) keepForStaff(options, reject);
  });

async function askForRestart(): Promise<void> {
  await ask({
    title: t('ostra-hotUpdateSuccessDialogTitle'),
    message: t('ostra-hotUpdateRestartToTakeEffect'),
    confirmText: t('confirm'),
  });
  KivMainUtil.reloadBundle();
}

async function loadScripts(): Promise<void> {
  const result = await KivLoading.during(KivMainUtil.downloadAndReloadBundle);
  if (!result?.success) {
    KivLog.w('runLegacyHotUpdateCheck 热更新新版本下载失败', JSON.stringify(result));
    return;
  }
  KivLog.i('runLegacyHotUpdateCheck 热更新新版本下载成功');
  askForRestart().catch((error) => handleCatchError('runLegacyHotUpdateCheck', error));
}

async function offerScripts(): Promise<void> {
  const isWanted = await ask({
    title: t('findNewVersion'),
    message: t('newScriptsContent'),
    cancelText: t('ostra-updateLater'),
    confirmText: t('updateNow'),
  });
  if (isWanted) await loadScripts();
}

/** A question and what follows from it, in the hold of whoever has asked for the check. */
function holdFor(work: () => Promise<void>): LegacyUpdateResult {
  work()
    .catch((error) => KivLog.w('runLegacyHotUpdateCheck 热更新中断', String(error)))
    .finally(() => {
      noteRefusal();
      UpdateFlowCoordinator.release();
    });
  return asked;
}

/** Looks for new scripts in the host's own way, and offers them. The caller holds the way to updates. */
export async function runLegacyHotUpdateCheck({ manual }: { manual: boolean }): Promise<LegacyUpdateResult> {
  const result = await KivMainUtil.checkHotUpdate(moduleCode);
  const { hasNewVersion, hasDownload, fail } = CHECK_HOT_UPDATE_RESULT_CODE_ENUM;
  switch (result.code) {
    case hasNewVersion:
      if ((result.data as Partial<HotUpdatePackage> | undefined)?.moduleCode !== moduleCode)
        return holdFor(offerScripts);
      KivLog.w('runLegacyHotUpdateCheck 热更新版本与当前版本相同', { result, moduleCode });
      return unhandled;
    case hasDownload:
      KivLog.w('runLegacyHotUpdateCheck 检查热更新已下载', result);
      // By itself, the update engine looks after restarts.
      return manual ? holdFor(askForRestart) : unhandled;
    case fail:
      KivLog.w('runLegacyHotUpdateCheck 检查热更新失败', result);
      return unhandled;
    default:
      KivLog.w('runLegacyHotUpdateCheck 检查热更新', 'Halcy 无新版本');
      return unhandled;
  }
}
