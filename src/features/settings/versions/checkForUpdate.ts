import { toast } from '#/components/dialog/KivToast';
import { CHECK_HOT_UPDATE_RESULT_CODE_ENUM, type HotUpdatePackage, KivMainUtil } from '#/host/KivMainUtil';
import { KivPosUtil } from '#/host/KivPosUtil';
import { getKivUpdate } from '#/host/updateModules';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { moduleCode } from '#/shell/config';
import { Global } from '#/shell/Global';
import { isANDROID } from '#/shell/platform';
import { dispatch } from '#/shell/store';

/** Whether the host has newer scripts; nothing when it can't tell. */
async function hasNewScripts(): Promise<boolean | undefined> {
  const { code, data } = await KivMainUtil.checkHotUpdate(moduleCode);
  const { normal, hasNewVersion, hasDownload } = CHECK_HOT_UPDATE_RESULT_CODE_ENUM;
  // Some hosts offer the scripts that run already.
  if (code === hasNewVersion) return (data as Partial<HotUpdatePackage> | null)?.moduleCode !== moduleCode;
  return code === hasDownload || (code === normal ? false : undefined);
}

/** Whether there is a newer version; nothing when the host can't tell. */
async function askHost(): Promise<boolean | undefined> {
  if (!Global.isPosDevice) return hasNewScripts();
  const { returnCode } = (await KivPosUtil.checkUpdate()) ?? {};
  return returnCode === 1 || (returnCode === 2 ? false : undefined);
}

/** What the update service says, and else the device. Nothing once the user has seen more than an answer. */
async function findNewVersion(): Promise<boolean | undefined | 'told'> {
  const isOnlyHost = isANDROID && !getKivUpdate();
  if (isOnlyHost) return askHost();
  const result = await dispatch({ type: 'appUpgrade/checkUpgrade', payload: { manual: true } });
  if (result?.handled) return 'told';
  if (!result?.alreadyLatest) return undefined;
  // The device may know of a package, or of scripts, that the service doesn't.
  if (await dispatch({ type: 'PersonalCenter/hasNewVersion', payload: { limit: false } })) return true;
  return (await hasNewScripts().catch(() => false)) === true;
}

/** Lasts as long as the questions and downloads that follow from it. */
export async function checkForUpdate(): Promise<void> {
  const hasNewVersion = await findNewVersion().catch((error) => {
    handleCatchError('VersionLogPage', error);
    return undefined;
  });
  if (hasNewVersion === 'told') return;
  if (hasNewVersion === undefined) return toast(t('updateCheckFailed'));
  dispatch({ type: 'PersonalCenter/updateState', payload: { hasNewVersion } });
  toast(t(hasNewVersion ? 'newVersion' : 'isNewestVersion'));
}
