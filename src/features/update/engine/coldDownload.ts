import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { isANDROID } from '#/shell/platform';
import { isRecord } from '#/shell/utils/records';
import {
  DEFAULT_COLD_UPDATE_APK_FILE_NAME,
  NATIVE_COLD_DOWNLOAD_REJECT_BUSY,
  NATIVE_COLD_DOWNLOAD_REJECT_SUPERSEDED,
  SDK_UPDATE_ERR_COLD_DOWNLOAD_BUSY,
  SDK_UPDATE_ERR_COLD_DOWNLOAD_SUPERSEDED,
  SDK_UPDATE_ERR_GENERIC,
  SDK_UPDATE_ERR_INVALID_PARAM,
  SDK_UPDATE_SUCCESS_CODE,
} from './constants';
import { reasonOf } from './reasonOf';
import { UpdateBridge } from './UpdateBridge';
import type { ColdDownloadNotification, ColdDownloadResult, NativeUpdateInfo, UpdateResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

const { debug, log, error: logError } = KivMiniAppConsole;

const refused = (code: number, message?: string): UpdateResult => ({ success: false, code, message });

/** The last part of the address. One of dots alone would name a folder. */
function fileNameOf(url: string): string {
  const [, name = ''] = /^[^?]*\/([^/?]*)/.exec(url) ?? [];
  return /^\.*$/.test(name) ? DEFAULT_COLD_UPDATE_APK_FILE_NAME : name;
}

/** Hosts put the code of a refusal in one of two places. */
function codeOf(refusal: unknown): string | undefined {
  const { code, userInfo } = (refusal ?? {}) as { code?: unknown; userInfo?: unknown };
  return [code, isRecord(userInfo) ? userInfo.code : undefined].find((one) => typeof one === 'string');
}

/** Downloads a package of the whole application, for `installApk`. The host tells under the task's id how far it is. */
export async function downloadColdUpdate(
  { resourceUrl, buildVersion, displayVersion }: NativeUpdateInfo,
  taskId?: string | number | null,
  options: ColdDownloadNotification = {},
): Promise<ColdDownloadResult> {
  if (!isANDROID) return refused(SDK_UPDATE_ERR_INVALID_PARAM, getUpdateI18nString('coldDownloadAndroidOnly'));
  if (!resourceUrl) return refused(SDK_UPDATE_ERR_INVALID_PARAM, getUpdateI18nString('resourceUrlEmpty'));
  if (!UpdateBridge.isColdDownloadSupported())
    return refused(SDK_UPDATE_ERR_GENERIC, getUpdateI18nString('coldDownloadBridgeUnavailable'));

  const fileName = fileNameOf(resourceUrl);
  const task = String(taskId || (buildVersion ?? ''));
  const title = options.notificationTitle ?? displayVersion ?? fileName;
  const description = options.notificationDescription ?? '';
  const forceHttp = options.debugForceHttpColdDownload === true;
  if (forceHttp) debug('downloadColdUpdate debugForceHttpColdDownload: 强制 Http 冷更路径');
  log('downloadColdUpdate 开始下载，url：', resourceUrl, { fileName, task, title, description, forceHttp });
  try {
    const answer = await UpdateBridge.downloadFileToCache(resourceUrl, fileName, task, title, description, forceHttp);
    const path = answer?.localPath;
    if (!path) return refused(SDK_UPDATE_ERR_GENERIC, getUpdateI18nString('downloadFinishedNoPath'));
    return { success: true, code: SDK_UPDATE_SUCCESS_CODE, path };
  } catch (refusal) {
    const code = codeOf(refusal);
    if (code === NATIVE_COLD_DOWNLOAD_REJECT_SUPERSEDED)
      return { ...refused(SDK_UPDATE_ERR_COLD_DOWNLOAD_SUPERSEDED), superseded: true };
    if (code === NATIVE_COLD_DOWNLOAD_REJECT_BUSY) return { ...refused(SDK_UPDATE_ERR_COLD_DOWNLOAD_BUSY), busy: true };
    logError('downloadColdUpdate异常，错误信息：', refusal);
    return refused(SDK_UPDATE_ERR_GENERIC, reasonOf(refusal) ?? getUpdateI18nString('downloadFailed'));
  }
}

/** Hands a package to the system, which only replaces the application with one that its own maker has signed. */
export async function installApk(path?: string | null): Promise<UpdateResult> {
  if (!isANDROID) return refused(SDK_UPDATE_ERR_INVALID_PARAM, getUpdateI18nString('installApkAndroidOnly'));
  if (!path) return refused(SDK_UPDATE_ERR_INVALID_PARAM, getUpdateI18nString('installPathEmpty'));
  log('installApk 开始安装应用', path);
  try {
    await UpdateBridge.installApkFromPath(path);
    return { success: true, code: SDK_UPDATE_SUCCESS_CODE };
  } catch (refusal) {
    logError('installApk异常，错误信息：', refusal);
    return refused(SDK_UPDATE_ERR_GENERIC, reasonOf(refusal) ?? getUpdateI18nString('installFailed'));
  }
}
