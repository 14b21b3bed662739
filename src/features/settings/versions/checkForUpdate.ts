import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import { CHECK_HOT_UPDATE_RESULT_CODE_ENUM, KivMainUtil } from '#/host/KivMainUtil';
import { KivPosUtil } from '#/host/KivPosUtil';
import { t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { moduleCode } from '#/shell/config';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';

/** Whether there is a newer version; nothing when the host can't tell. */
async function askHost(): Promise<boolean | undefined> {
  if (Global.isPosDevice) {
    const { returnCode } = (await KivPosUtil.checkUpdate()) ?? {};
    return returnCode === 1 || (returnCode === 2 ? false : undefined);
  }
  const { code } = await KivMainUtil.checkHotUpdate(moduleCode);
  return code === CHECK_HOT_UPDATE_RESULT_CODE_ENUM.fail
    ? undefined
    : code !== CHECK_HOT_UPDATE_RESULT_CODE_ENUM.normal;
}

export async function checkForUpdate(): Promise<void> {
  const hasNewVersion = await KivLoading.during(askHost).catch((error) => {
    handleCatchError('VersionLogPage', error);
    return undefined;
  });
  if (hasNewVersion === undefined) return toast(t('updateCheckFailed'));
  dispatch({ type: 'PersonalCenter/updateState', payload: { hasNewVersion } });
  toast(t(hasNewVersion ? 'newVersion' : 'isNewestVersion'));
}
