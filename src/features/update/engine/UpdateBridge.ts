import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { addHostListener } from '#/host/hostEvents';
import { patience } from '#/host/hostService';
import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import {
  getHotUpdateBridge,
  getKivUpdate,
  getScriptsModule,
  type NativeHotResult,
  type UpdateDownloadProgress,
} from '#/host/updateModules';
import { isANDROID, isIOS } from '#/shell/platform';
import { UPDATE_DOWNLOAD_PROGRESS_EVENT } from './constants';
import { reasonOf } from './reasonOf';
import { unlessSilent } from './unlessSilent';
import type { HotUpdateInfo } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

const UNAVAILABLE = '灰度更新未接入或热更桥不可用';

const nativeResult = (code: number, message: string): NativeHotResult => ({ code, message, jsonData: '' });
const infoText = (info?: HotUpdateInfo | string): string =>
  typeof info === 'string' ? info : JSON.stringify(info ?? {});

/** The module that keeps the scripts on this system. */
const scriptsHost = () => (isIOS ? getScriptsModule() : getHotUpdateBridge());
const scriptsHostName = isIOS ? 'KivMainModule' : 'HotUpdateBridge';

function lacks(method: string): string {
  const message = `${method} 不可用`;
  KivMiniAppConsole.warn(message);
  return message;
}

/** A build number that can be compared, or 0. */
const buildNumber = (value: unknown): number => Math.max(Number(value) || 0, 0);

async function buildOfHost(): Promise<number> {
  try {
    const build = buildNumber(await getKivUpdate()?.getNativeBuildVersion?.());
    return build || buildNumber(await getHotUpdateBridge()?.getNativeBuildVersion?.());
  } catch (error) {
    KivMiniAppConsole.warn('getNativeBuildVersion 异常', error);
    return 0;
  }
}

async function runningVersion(moduleName: string): Promise<string | null | undefined> {
  if (!isIOS) return moduleName ? getHotUpdateBridge()?.getBundleHotVersion?.(moduleName) : '';
  const host = getScriptsModule();
  return (await host?.getGrayVersion?.()) || host?.getBundleVersion?.(true);
}

/** All that the engine asks of the host. What a host lacks has a defined answer. */
export const UpdateBridge = {
  /** Whether this host can be updated this way at all. */
  isSupported: (): boolean => isIOS || Boolean(getKivUpdate()),

  isColdDownloadSupported: (): boolean => isANDROID && typeof getKivUpdate()?.downloadFileToCache === 'function',

  /** Whether scripts are installed beside those of the installation; undefined when the host fails to look. */
  async hasLocalHotUpdate(moduleName?: string): Promise<boolean | undefined> {
    try {
      const host = scriptsHost();
      if (host?.hasLocalHotUpdate) return Boolean(await host.hasLocalHotUpdate(moduleName ?? ''));
      lacks(`${scriptsHostName}.hasLocalHotUpdate`);
      return false;
    } catch (error) {
      KivMiniAppConsole.warn('hasLocalHotUpdate 异常', error);
      return undefined;
    }
  },

  /** Code 1: the scripts of the installation are the only ones. */
  async clearLocalHotUpdate(moduleName?: string): Promise<NativeHotResult> {
    try {
      const host = scriptsHost();
      if (!host?.clearLocalHotUpdate) return nativeResult(0, lacks(`${scriptsHostName}.clearLocalHotUpdate`));
      const answer = await host.clearLocalHotUpdate(moduleName ?? '');
      return isIOS ? nativeResult(1, '清包成功') : (answer as NativeHotResult);
    } catch (error) {
      KivMiniAppConsole.error('clearLocalHotUpdate 异常', error);
      return nativeResult(0, reasonOf(error) ?? '清包失败');
    }
  },

  /** What the host still has to install of an offer, as text; "[]" for nothing. */
  async normalizeUpgradeInfo(info?: HotUpdateInfo | string): Promise<string> {
    const host = UpdateBridge.isSupported() ? getHotUpdateBridge() : undefined;
    if (host?.normalizeUpgradeInfo) return host.normalizeUpgradeInfo(infoText(info));
    lacks('HotUpdateBridge.normalizeUpgradeInfo');
    return '';
  },

  async downloadAndInstall(info?: HotUpdateInfo | string): Promise<NativeHotResult> {
    const host = UpdateBridge.isSupported() ? getHotUpdateBridge() : undefined;
    if (host?.downloadAndInstall) return host.downloadAndInstall(infoText(info));
    lacks('HotUpdateBridge.downloadAndInstall');
    return nativeResult(-1, UNAVAILABLE);
  },

  /** The same for an earlier version, which the host would otherwise refuse. */
  async downloadAndInstallRollback(info?: HotUpdateInfo | string): Promise<NativeHotResult> {
    const host = UpdateBridge.isSupported() ? getHotUpdateBridge() : undefined;
    if (host?.downloadAndInstallRollback) return host.downloadAndInstallRollback(infoText(info));
    const message = lacks('HotUpdateBridge.downloadAndInstallRollback');
    return nativeResult(-1, host ? message : UNAVAILABLE);
  },

  /** The scripts that run, or an empty text for those of the installation and where the host can't tell. */
  async getBundleHotVersion(moduleName?: string): Promise<string> {
    try {
      return String((await runningVersion(moduleName ?? '')) || '');
    } catch (error) {
      KivMiniAppConsole.warn('getBundleHotVersion 异常', error);
      return '';
    }
  },

  /** The number of the installed package, or 0. */
  async getNativeBuildVersion(): Promise<number> {
    const build =
      (await buildOfHost()) || buildNumber((await KivMiniAppUtil.getTarnDefaultParams())?.clientVersionBuild);
    if (!build) KivMiniAppConsole.warn('无法获取 curNativeBuildVersion，请传入参数或实现 Native getNativeBuildVersion');
    return build;
  },

  /** Rejects with the host's code, or when nothing is heard of the download for long. */
  async downloadFileToCache(
    url: string,
    fileName?: string,
    taskId?: string,
    notificationTitle?: string,
    notificationDescription?: string,
    forceHttp = false,
  ): Promise<{ localPath?: string } | undefined> {
    const host = UpdateBridge.isColdDownloadSupported() ? getKivUpdate() : undefined;
    if (!host?.downloadFileToCache) {
      const message = 'KivUpdate.downloadFileToCache 不可用（需 Android 且宿主已实现 KivUpdate）';
      KivMiniAppConsole.warn(message);
      throw new Error(message);
    }
    const texts = [fileName ?? '', taskId ?? '', notificationTitle ?? '', notificationDescription ?? ''] as const;
    return unlessSilent(
      host.downloadFileToCache(url, ...texts, Boolean(forceHttp)),
      UpdateBridge.subscribeUpdateDownloadProgress,
      patience.long,
      getUpdateI18nString('retryAfterCheckNetwork'),
    );
  },

  async installApkFromPath(path: string): Promise<unknown> {
    const host = isANDROID ? getKivUpdate() : undefined;
    if (!host?.installApk) throw new Error(lacks('KivUpdate.installApk'));
    return host.installApk(path);
  },

  async exitAndroidApp(): Promise<void> {
    const host = getKivUpdate();
    if (host?.exitApp) await host.exitApp();
    else lacks('KivUpdate.exitApp');
  },

  async restartAndroidAppAfterHotUpdate(): Promise<void> {
    const host = getKivUpdate();
    if (host?.restartApp) await host.restartApp();
    else lacks('KivUpdate.restartApp');
  },

  /** Hears how far the host is with any package. Answers how to stop. */
  subscribeUpdateDownloadProgress: (listener: (event: UpdateDownloadProgress) => void): (() => void) =>
    addHostListener('KivUpdate', UPDATE_DOWNLOAD_PROGRESS_EVENT, listener),
};
