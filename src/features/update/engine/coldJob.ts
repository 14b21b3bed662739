import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { patience } from '#/host/hostService';
import { wait } from '#/shell/clock';
import {
  type ColdDownloadProgressDialog,
  pickColdInstallAfterDownload,
  showColdDownloadProgressDialog,
} from './coldDialogs';
import { downloadColdUpdate } from './coldDownload';
import { ANDROID_COLD_DOWNLOAD_TASK_ID_FALLBACK, SdkConsumeUpdatePromptType } from './constants';
import { exitApplication } from './endings';
import { clearColdDownloadActive, setColdDownloadActive } from './flowFlags';
import { alertPick, showToast } from './prompts';
import { StaffLeft, watchStaff } from './staffQuestions';
import { UpdateBridge } from './UpdateBridge';
import type { ColdDownloadNotification, NativeUpdateInfo } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

/** A newer download took over, or it ended without a new package. */
export type AndroidColdDownloadInstallOutcome = 'superseded' | 'aborted';

/** Between two questions whether the host has an end with its other download, in ms. */
const BUSY_RETRY_DELAY = 5000;

/** Shows how far the download of this task is, from one attempt to the next. */
function showProgressOf(taskId: string) {
  let dialog: ColdDownloadProgressDialog | null = null;
  const stop = UpdateBridge.subscribeUpdateDownloadProgress((event) => {
    if (String(event.taskId) === taskId) dialog?.updateProgress(event);
  });
  const hide = () => {
    dialog?.hide();
    dialog = null;
  };
  return {
    show() {
      dialog ??= showColdDownloadProgressDialog(getUpdateI18nString('coldDownloadProgressTitle'));
      if (!dialog) showToast(getUpdateI18nString('updateDownloading'));
    },
    hide,
    end() {
      hide();
      stop();
    },
  };
}

async function offerInstallation(path: string, { updateType }: NativeUpdateInfo): Promise<void> {
  await pickColdInstallAfterDownload(
    getUpdateI18nString('coldInstallPromptTitle'),
    getUpdateI18nString('coldInstallPromptMessage'),
    getUpdateI18nString('cancel'),
    getUpdateI18nString('coldInstallNow'),
    path,
  );
  if (updateType === SdkConsumeUpdatePromptType.forced) await exitApplication();
}

const askForAnotherTry = (reason?: string): Promise<boolean> =>
  alertPick(getUpdateI18nString('downloadFailedTitle'), reason || getUpdateI18nString('retryAfterCheckNetwork'), [
    { text: getUpdateI18nString('cancel'), value: false },
    { text: getUpdateI18nString('redownload'), value: true },
  ]);

/** Downloads a package, as often as the user wants to try, and offers to install it. */
export async function androidColdDownloadInstallWithRedownload(
  coldInfo: NativeUpdateInfo,
  notification?: ColdDownloadNotification,
): Promise<AndroidColdDownloadInstallOutcome> {
  const taskId = String(coldInfo.buildVersion || ANDROID_COLD_DOWNLOAD_TASK_ID_FALLBACK);
  const progress = showProgressOf(taskId);
  const hasStaffLeft = watchStaff();
  setColdDownloadActive();
  let waited = 0;
  try {
    while (true) {
      progress.show();
      const result = await downloadColdUpdate(coldInfo, taskId, notification);
      if (hasStaffLeft()) throw new StaffLeft();
      if (result.superseded) {
        KivMiniAppConsole.warn('[更新] 冷更下载被新的任务取代', { taskId });
        return 'superseded';
      }
      // A host that stays busy for ever would keep all updates out.
      if (result.busy && waited < patience.long) {
        KivMiniAppConsole[waited ? 'debug' : 'warn']('[更新] 原生下载器忙，稍后重试', { taskId });
        waited += BUSY_RETRY_DELAY;
        await wait(BUSY_RETRY_DELAY);
        continue;
      }
      waited = 0;
      progress.hide();
      if (result.success && result.path) {
        await offerInstallation(result.path, coldInfo);
        return 'aborted';
      }
      const reason = result.busy ? getUpdateI18nString('coldDownloadSuperseded') : result.message;
      if (!(await askForAnotherTry(reason))) return 'aborted';
    }
  } finally {
    progress.end();
    clearColdDownloadActive();
  }
}
