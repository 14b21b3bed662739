/** What the update service and every step of the engine answer when all went well. */
export const SDK_UPDATE_SUCCESS_CODE = 200;
export const SDK_UPDATE_ERR_GENERIC = -1;
/** Something that the step can't do without is missing, or the platform has no such step. */
export const SDK_UPDATE_ERR_INVALID_PARAM = -2;
/** A newer download of a package took the place of this one. */
export const SDK_UPDATE_ERR_COLD_DOWNLOAD_SUPERSEDED = -3;
export const SDK_UPDATE_ERR_COLD_DOWNLOAD_ABORTED = -4;
export const SDK_UPDATE_ERR_OPTIONAL_COLD_DECLINED = -5;
/** "Later", said to scripts that must be installed. */
export const SDK_UPDATE_ERR_HOT_DEFERRED = -6;
export const SDK_UPDATE_ERR_FORCED_COLD_DECLINED = -7;
export const SDK_UPDATE_ERR_OPTIONAL_HOT_DECLINED = -8;
export const SDK_UPDATE_ERR_IOS_HOT_REMOVE_DEST_FAILED = -9;
export const SDK_UPDATE_ERR_IOS_HOT_INSTALL_INCOMPLETE = -10;
/** The host still downloads something else. */
export const SDK_UPDATE_ERR_COLD_DOWNLOAD_BUSY = -11;

/** What the host answers when it is asked to install scripts. */
export const NATIVE_HOT_INSTALL_QUEUE_CODE = { installedOrQueued: 1, alreadyInQueue: 2, alreadySatisfied: 3 } as const;
export const NATIVE_COLD_DOWNLOAD_REJECT_SUPERSEDED = 'DOWNLOAD_SUPERSEDED';
export const NATIVE_COLD_DOWNLOAD_REJECT_BUSY = 'BUSY';
/** The host finds nothing to install in what the service offers. */
export const EMPTY_NORMALIZED_HOT_UPGRADE_INFO = '[]';
export const IOS_NS_FILE_NO_SUCH_FILE_ERROR_CODE = 4;
/** `resourceStatus` of scripts that take a version back. */
export const HOT_UPDATE_RESOURCE_STATUS_ROLLBACK = 2;

/** How urgent an update is. */
export const SdkConsumeUpdatePromptType = { recommended: 0, forced: 1 } as const;

export const DEFAULT_COLD_UPDATE_APK_FILE_NAME = 'update.apk';
export const ANDROID_COLD_DOWNLOAD_TASK_ID_FALLBACK = 'cold';

export const SDK_UPDATE_CHECK_PLATFORM_IOS = 'iOS';
export const SDK_UPDATE_CHECK_PLATFORM_ANDROID = 'Android';
export const DEFAULT_CONSUME_UPDATE_POLL_INTERVAL_MS = 3_600_000;

/** An update was offered. */
export const SDK_UPDATE_STATS_EVENT_DISPATCH = 1;
/** An update that was offered runs. */
export const SDK_UPDATE_STATS_EVENT_INSTALL = 2;
export const SDK_UPDATE_STATS_UPGRADE_COLD = 1;
export const SDK_UPDATE_STATS_UPGRADE_HOT = 2;
export const SDK_UPDATE_STATS_REPORT_SUCCESS_CODE = 201;

/** Before the number of a package that staff declined. */
export const COLD_SKIP_STORAGE_PREFIX = 'kiv_mini_app_cold_skip_v1_';
export const COLD_SKIP_STORAGE_MARK_VALUE = '1';
export const CUR_ROLLBACK_ID_STORAGE_KEY = 'kiv_mini_app_cur_rollback_id_v1';
export const REPORTED_HOT_VERSION_STORAGE_KEY = 'kiv_mini_app_reported_hot_version_v1';
export const UPDATE_STATS_PENDING_INSTALL_STORAGE_KEY = 'kiv_mini_app_update_stats_pending_v1';

/** The host tells with it how far the download of a package is. */
export const UPDATE_DOWNLOAD_PROGRESS_EVENT = 'updateDownloadProgress';
