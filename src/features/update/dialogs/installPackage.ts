/*
 * Starts the installation of a downloaded package, through the terminal's own service on a POS
 * device and through the host's upgrade module elsewhere, and shows a toast when it fails.
 */
import { toast } from '#/components/dialog/KivToast';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivUpgrade } from '#/host/KivUpgrade';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { followTerminal } from './loadPackage';

export const exitApp = (): Promise<void> =>
  KivNativeUtil.exitApp().catch((error) => handleCatchError('appUpgrade的exitApp方法', error));

const sayFailed = () => toast(t('ostra-installFailed'));

function installOnTerminal(): Promise<void> {
  const { INSTALLING, INSTALL_FAILED, INSTALL_CANCELLED } = KivPosUtil.DownloadState;
  // Listening starts before installApk, so that no early state is missed. A failure can come in
  // two ways: as a state code here, or as a rejection that installPackage catches.
  followTerminal((code) => {
    if (code === INSTALLING) void exitApp();
    else if (code === INSTALL_FAILED || code === INSTALL_CANCELLED) sayFailed();
  });
  return KivPosUtil.installApk();
}

/** Hands the downloaded package to the host. One that is installed ends the application. */
export async function installPackage(file: unknown): Promise<void> {
  KivLog.i('appUpgrade/onInstallConfirm', '开始安装');
  try {
    // Only the host's module needs the file; on a terminal, loadPackage has reported none.
    await (Global.isPosDevice ? installOnTerminal() : KivUpgrade.installApk(file));
  } catch (error) {
    handleCatchError('appUpgrade/onInstallConfirm', error);
    sayFailed();
  }
}
