import { Linking } from 'react-native';
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { getKivMaNativeUtilInfo } from '#/host/KivMaNativeUtil';
import { isIOS } from '#/shell/platform';
import { runHotUpdateRelaunchAfterApply } from './hotInstall';
import { alertPick, showToast, UpdateDialogPickValue } from './prompts';
import { UpdateBridge } from './UpdateBridge';
import { getUpdateI18nString } from './updateTexts';

export async function exitApplication(): Promise<void> {
  try {
    if (isIOS) await getKivMaNativeUtilInfo()?.exitApp?.();
    else await UpdateBridge.exitAndroidApp();
  } catch (error) {
    KivMiniAppConsole.error('exitApplication 异常', error);
  }
}

/** Opens the page of a package in the store. */
export async function openColdStoreUrl(url?: string | null): Promise<boolean> {
  if (!url) return false;
  try {
    if (await Linking.canOpenURL(url)) {
      await Linking.openURL(url);
      return true;
    }
  } catch (error) {
    KivMiniAppConsole.error('openColdStoreUrl 异常', error);
  }
  showToast(getUpdateI18nString('cannotOpenUpdateLink'));
  return false;
}

/** New scripts are installed: says so, and starts the application anew with them. */
export async function promptHotUpdateSuccessThenReload(): Promise<void> {
  await alertPick(
    getUpdateI18nString('hotUpdateSuccessDialogTitle'),
    getUpdateI18nString('hotUpdateRestartToTakeEffect'),
    [{ text: getUpdateI18nString('confirm'), value: UpdateDialogPickValue.ok }],
  );
  await runHotUpdateRelaunchAfterApply();
}
