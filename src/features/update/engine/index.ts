/** Keeps the application up to date: everything that others may use of the engine. */
export { checkAndPop, subscribeUpdateDownloadProgress } from './checkAndPop';
export { checkUpdate } from './checkUpdate';
export { downloadColdUpdate, installApk } from './coldDownload';
export { UPDATE_DOWNLOAD_PROGRESS_EVENT } from './constants';
export { doHotUpdate, runHotUpdateRelaunchAfterApply } from './hotInstall';
export { clearReportedHotVersion, compareHotVersions, getCurHotVersion } from './hotVersions';
export { initConsumeUpdatePolling, stopConsumeUpdatePolling } from './polling';
export {
  buildBuiltinRollbackMock,
  buildHotRollbackMock,
  clearCurRollbackId,
  doRollback,
  getCurRollbackId,
  isActionableHotUpdateInfo,
  isHotRollbackUpdateInfo,
  persistRollbackIdAfterInstallSuccess,
  setCurRollbackId,
} from './rollback';
export { DEFAULT_KIV_MINI_APP_UPDATE_I18N, getUpdateI18nString } from './updateTexts';
