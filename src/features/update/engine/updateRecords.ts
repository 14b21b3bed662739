/** How a step of the engine ended. Steps don't reject. */
export interface UpdateResult {
  success: boolean;
  /** 200, or one of the `SDK_UPDATE_ERR_…` codes, or the code of whoever refused. */
  code: number;
  message?: string;
}

/** How the installation of scripts ended. */
export interface HotInstallResult extends UpdateResult {
  /** The host still downloads them for an earlier request. */
  alreadyInQueue?: boolean;
  /** The host has them already. */
  alreadySatisfied?: boolean;
}

/** How the download of a package ended. */
export interface ColdDownloadResult extends UpdateResult {
  /** The downloaded file. */
  path?: string;
  superseded?: boolean;
  busy?: boolean;
}

/** A new package of the whole application, as the update service offers it. */
export interface NativeUpdateInfo {
  buildVersion?: number | string | null;
  /** The package; on iOS its page in the store. */
  resourceUrl?: string | null;
  /** A `SdkConsumeUpdatePromptType` value. */
  updateType?: number;
  updatePrompt?: string | null;
  displayVersion?: string | null;
}

/** New scripts, or the way back to earlier ones, as the update service offers them. The host gets the whole record. */
export interface HotUpdateInfo {
  version?: string | null;
  resourceUrl?: string | null;
  /** A `SdkConsumeUpdatePromptType` value. */
  updateType?: number | string | null;
  updatePrompt?: string | null;
  /** `HOT_UPDATE_RESOURCE_STATUS_ROLLBACK` takes a version back. */
  resourceStatus?: number | string | null;
  /** Back to the scripts of the installation, or to those of `version`. */
  rollbackTarget?: 'builtin' | 'hot' | (string & {}) | null;
  rollbackId?: number | string | null;
  moduleCode?: string | null;
  /** Of the package, in hexadecimal digits. */
  sha256?: string | null;
  type?: string;
}

/** Who asks for updates. */
export interface UpdateCheckParams {
  curHotVersion: string;
  /** An update client type: "APP", "POS", "PAD" or "DSCR". */
  clientType: string;
  curNativeBuildVersion?: number;
  vexaPin?: string;
  vexaErp?: string;
  kivPin?: string;
}

export interface UpdateCheckData {
  /** The service's id of this device, for statistics. */
  clientId?: string | number;
  nativeUpdateInfo?: NativeUpdateInfo | null;
  hotUpdateInfo?: HotUpdateInfo | null;
}

export interface UpdateCheckResult extends UpdateResult {
  /** Only of a successful check; absent when the service has nothing new. */
  data?: UpdateCheckData | null;
  /** The scripts that a rollback asks for ran already. */
  builtinRollbackSilentlyAcked?: boolean;
  /** This host can't be updated this way, or nothing could be asked. */
  grayUpdateSkipped?: boolean;
}

/** How a whole run ended: the check, the questions and what came of them. A flag that is absent doesn't apply. */
export interface UpdateRunResult extends UpdateCheckResult {
  /** Something is being downloaded, or another run is under way. */
  updateDownloadInProgress?: boolean;
  /** The user has read so already. */
  updateInProgressNotified?: boolean;
  /** The user has read why the check failed. */
  checkFailureNotified?: boolean;
  /** New scripts are installed and run after the next start. */
  hotUpdateSilentlyApplied?: boolean;
  hotUpdateRestartPrompted?: boolean;
  hotUpdateFailed?: boolean;
  hotUpdateDeferred?: boolean;
  optionalHotUpdateDeclined?: boolean;
  optionalColdUpdateDeclined?: boolean;
  forcedColdUpdateDeclined?: boolean;
  coldDownloadSuperseded?: boolean;
  coldDownloadAborted?: boolean;
}

/** What the notification says while a package is downloaded. */
export interface ColdDownloadNotification {
  notificationTitle?: string;
  notificationDescription?: string;
  /** Exactly true downloads without encryption, to look into faults. */
  debugForceHttpColdDownload?: boolean;
}

export interface UpdateRunOptions {
  /** The user asked for this check. */
  manual?: boolean;
  /** With false, the user reads why a check failed. */
  silentOnCheckFail?: boolean;
  /** Offers packages again that were declined. */
  ignoreColdBuildSkip?: boolean;
  /** The host's name for the application's scripts. */
  bundleModuleName?: string;
  coldDownloadNotification?: ColdDownloadNotification;
  debugForceHttpColdDownload?: boolean;
}
