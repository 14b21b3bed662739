import { hostService, patience } from './hostService';

/** What the host answers when it installs or clears scripts. */
export interface NativeHotResult {
  code: number;
  message: string;
  jsonData: string;
}

/** How far the host is with the download of a package. */
export interface UpdateDownloadProgress {
  /** The one that the download was started with. */
  taskId?: string;
  /** In percent. */
  progress?: number;
}

/** The host's module for packages, and for leaving and restarting the application (Android). */
export interface KivUpdateModule {
  getNativeBuildVersion(): Promise<number | string>;
  downloadFileToCache(
    url: string,
    fileName: string,
    taskId: string,
    notificationTitle: string,
    notificationDescription: string,
    forceHttp: boolean,
  ): Promise<{ localPath?: string }>;
  installApk(path: string): Promise<unknown>;
  exitApp(): Promise<void>;
  restartApp(): Promise<void>;
}

/** The host's module for scripts (Android). */
export interface HotUpdateBridgeModule {
  hasLocalHotUpdate(moduleName: string): Promise<boolean>;
  clearLocalHotUpdate(moduleName: string): Promise<NativeHotResult>;
  /** Leaves what is still to be installed, "[]" for nothing. */
  normalizeUpgradeInfo(info: string): Promise<string>;
  downloadAndInstall(info: string): Promise<NativeHotResult>;
  downloadAndInstallRollback(info: string): Promise<NativeHotResult>;
  getBundleHotVersion(moduleName: string): Promise<string | null>;
  getNativeBuildVersion(): Promise<number | string>;
}

/** What the host's main module does for scripts on iOS. */
export interface ScriptsModule {
  hasLocalHotUpdate(moduleName: string): Promise<boolean>;
  clearLocalHotUpdate(moduleName: string): Promise<unknown>;
  getGrayVersion(): Promise<string | null>;
  getBundleVersion(includesHot: boolean): Promise<string | null>;
  reloadBundle(): Promise<void>;
}

/** A download ends when it ends: large ones take long on a weak line. The system's installer is only opened. */
const slowPackages = { downloadFileToCache: patience.open, installApk: patience.work };
const slowScripts = { downloadAndInstall: patience.long, downloadAndInstallRollback: patience.long };

export const getKivUpdate = () => hostService<KivUpdateModule>('KivUpdate', slowPackages);
export const getHotUpdateBridge = () => hostService<HotUpdateBridgeModule>('HotUpdateBridge', slowScripts);
export const getScriptsModule = () => hostService<ScriptsModule>('KivMainModule');
