import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import type { OstraDialogOptions } from '#/features/miniapp/sdk/updateEngine';
import type { UpdateDownloadProgress } from '#/host/updateModules';
import { installApk } from './coldDownload';
import { showHostDialog, showSystemAlert, showToast } from './prompts';
import { getUpdateI18nString } from './updateTexts';

export interface ColdDownloadProgressDialog {
  /** The user lets the download go on behind the application. */
  readonly backgrounded: boolean;
  hide(): void;
  updateProgress(event: UpdateDownloadProgress): void;
}

/** Shows how far the download of a package is. Null where no dialog can be shown. */
export function showColdDownloadProgressDialog(title: string): ColdDownloadProgressDialog | null {
  let backgrounded = false;
  let isHidden = false;
  let progress = 0;
  let show: ((progress: number) => void) | undefined;
  const goOnBehind = () => {
    backgrounded = true;
  };
  const options: OstraDialogOptions = {
    title,
    message: '',
    confirmText: getUpdateI18nString('backgroundDownload'),
    progressMode: true,
    onProgressMount(setProgress) {
      show = setProgress;
      show(progress);
    },
    onConfirm: goOnBehind,
  };
  if (!showHostDialog(options, goOnBehind)) return null;
  return {
    get backgrounded() {
      return backgrounded;
    },
    hide() {
      if (isHidden || backgrounded) return;
      isHidden = true;
      options.hide?.();
    },
    updateProgress(event) {
      progress = Number(event.progress);
      show?.(progress);
    },
  };
}

/** Offers to install a package until the user cancels: an installation that takes place ends the application. */
export function pickColdInstallAfterDownload(
  title: string,
  message: string,
  cancelText: string,
  confirmText: string,
  path: string,
): Promise<false> {
  return new Promise<false>((resolve, reject) => {
    let isInstalling = false;
    const install = async () => {
      if (isInstalling) return;
      isInstalling = true;
      const result = await installApk(path);
      isInstalling = false;
      KivMiniAppConsole.log('[更新] 安装包安装结果', result);
      if (!result.success) showToast(result.message || getUpdateI18nString('installFailed'));
    };
    const options: OstraDialogOptions = {
      title,
      message,
      cancelText,
      confirmText,
      onConfirm: () => void install(),
      onCancel() {
        if (isInstalling) return;
        options.hide?.();
        resolve(false);
      },
    };
    const askPlainly = () =>
      showSystemAlert(title, message, [
        { text: cancelText, onPress: () => resolve(false) },
        { text: confirmText, onPress: () => void install().then(askPlainly) },
      ]);
    if (!showHostDialog(options, reject)) askPlainly();
  });
}
