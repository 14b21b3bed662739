/*
 * Wraps the host's upgrade module: it tells the module who uses the device, asks for a new
 * package, downloads it and installs it. Many calls go through `onAndroid`, which warns and
 * answers undefined on other platforms. What the query and the download answer also passes through
 * `appendResCode`, which puts a `resCode` from `table` beside the host's own code.
 */
import { isANDROID } from '#/shell/platform';
import { setHostListener } from './hostEvents';
import { hostService, patience } from './hostService';
import { findResCode, type NativeResult, nativeResult, type ResCodeTable } from './resCode';

/** How urgent a new package is. */
const AndroidUpgradeState = {
  noUpgrade: 300,
  grayUpgrade: 301,
  normalUpgrade: 302,
  forceUpgrade: 303,
} as const;

interface PackageInfo {
  /** An `AndroidUpgradeState` value. */
  state?: number;
  /** Where the package lies. */
  url?: string;
  fileMd5?: string;
}

export interface KivUpgradeModule {
  updateUserId(id: string): void;
  updateUuid(uuid: string): void;
  updatePartner(partner: string): void;
  setAutoDownloadWithWifi(flag: boolean): void;
  /** Android. */
  autoCheckAndInstall(argument?: unknown): void;
  /** iOS. */
  checkUpdate(argument?: unknown): void;
  hasNewVersion(): Promise<{ hasUpgrade?: boolean }>;
  queryVersionInfo(): Promise<NativeResult<PackageInfo>>;
  downloadApk(url: string, md5: string, flag1: boolean, flag2: boolean): Promise<NativeResult>;
  installApk(file: unknown): Promise<unknown>;
  setCurrentActivity(): void;
}

const MODULE = 'KivUpgradeModule';
/** A package has come when it has come. */
const slow = {
  hasNewVersion: patience.work,
  queryVersionInfo: patience.work,
  downloadApk: patience.open,
  installApk: patience.long,
};
const host = () => hostService<KivUpgradeModule>(MODULE, slow);

/**
 * The outer keys are the host's codes. Entries named after a method belong to the `method` given
 * to `appendResCode`, so that with code -1 a failed download (880402) can be told from a failed
 * query (880401).
 */
const table: ResCodeTable = {
  0: { resCode: '880000', label: '成功' },
  '-1': {
    resCode: '880400',
    label: '失败',
    queryVersionInfo: { resCode: '880401', label: '查询版本信息失败' },
    downloadApk: { resCode: '880402', label: '下载安装包失败' },
  },
};

/**
 * The answer may be undefined, as it is when the host lacks the method. `codeField` has to be the
 * same for both steps, since the code is looked up in the field that `nativeResult` was told
 * about.
 */
function appendResCode<T>(answer: unknown, codeField = 'code', method?: string): NativeResult<T> {
  const result = nativeResult<T>(answer, codeField);
  result.resCode = findResCode(table, result[codeField], '880400', method);
  return result;
}

/**
 * The callback runs on Android even if the module is missing, which is why it has to use `?.` on
 * its argument.
 */
function onAndroid<T>(call: (module?: Partial<KivUpgradeModule>) => T): T | undefined {
  if (isANDROID) return call(host());
  console.warn('方法仅支持Android端');
  return undefined;
}

/** The host's own way to new packages of the whole application. */
export const KivUpgrade = {
  AndroidUpgradeState,
  // Goes to the host on both platforms, unlike the two calls below.
  updateUserId: (id: string): void => host()?.updateUserId?.(id),
  updateUuid: (uuid: string): void => onAndroid((module) => module?.updateUuid?.(uuid)),
  updatePartner: (partner: string): void => onAndroid((module) => module?.updatePartner?.(partner)),
  // Does nothing on iOS and, unlike the calls through `onAndroid`, doesn't warn there.
  setAutoDownloadWithWifi(flag: boolean): void {
    if (isANDROID) host()?.setAutoDownloadWithWifi?.(flag);
  },
  // Resolves once the host has been told, not when the check or the installation is over.
  async autoCheckAndInstall(argument?: unknown): Promise<void> {
    if (isANDROID) host()?.autoCheckAndInstall?.(argument);
    else host()?.checkUpdate?.(argument);
  },
  /** A host without this way has nothing new. */
  hasNewVersion: async (): Promise<{ hasUpgrade?: boolean }> => (await host()?.hasNewVersion?.()) ?? {},
  // Undefined means another platform than Android. An Android host without the method still gives
  // a result with a `resCode`.
  queryVersionInfo: async (): Promise<NativeResult<PackageInfo> | undefined> =>
    onAndroid(async (module) =>
      appendResCode<PackageInfo>(await module?.queryVersionInfo?.(), 'code', 'queryVersionInfo'),
    ),
  onDownloadProgress(listener: (event: { progress?: number }) => void): void {
    onAndroid(() => setHostListener(MODULE, 'downloadApkProgress', listener));
  },
  /** Answers the downloaded package, for `installApk`. */
  downloadApk: async (url: string, md5: string, flag1: boolean, flag2: boolean): Promise<NativeResult | undefined> =>
    onAndroid(async (module) =>
      appendResCode(await module?.downloadApk?.(url, md5, flag1, flag2), 'code', 'downloadApk'),
    ),
  // Waits for the host but drops its answer; a rejection reaches the caller. On iOS it resolves
  // after the warning, with nothing installed.
  async installApk(file: unknown): Promise<void> {
    await onAndroid((module) => module?.installApk?.(file));
  },
  /** The host shows its own dialogs on the present screen. */
  async setCurrentActivity(): Promise<void> {
    if (isANDROID) host()?.setCurrentActivity?.();
  },
};
