import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { compareHotVersions } from './hotVersions';

interface Marked {
  targetVersion: string;
  /** In ms. */
  since: number;
  /** The target is lower than what runs. */
  isBack: boolean;
}

interface PendingHotDownload extends Marked {
  moduleKey?: string;
}

/** Only `install_success` leads to more than a line of the log. */
type Reason = 'install_success' | 'already_satisfied' | 'ttl' | 'version_satisfied' | 'relaunch';

/** How long the host may say nothing more of scripts that it downloads. */
export const HOT_DOWNLOAD_PENDING_TTL_MS = 1_200_000;

const { log, warn } = KivMiniAppConsole;

/** What is under way. It ends with the application. */
let checkAndPopActive = false;
let coldDownloadActive = false;
let pendingHotDownload: PendingHotDownload | null = null;
let awaitingRestart: Marked | null = null;

export function setCheckAndPopActive(): void {
  checkAndPopActive = true;
}
export function clearCheckAndPopActive(): void {
  checkAndPopActive = false;
}
export const isCheckAndPopActive = (): boolean => checkAndPopActive;

export function setColdDownloadActive(): void {
  coldDownloadActive = true;
}
export function clearColdDownloadActive(): void {
  coldDownloadActive = false;
}
const isColdDownloadActive = (): boolean => coldDownloadActive;
/** @public */
export const isColdDownloadInProgress = isColdDownloadActive;

function isReached(version: string | null | undefined, { targetVersion, isBack }: Marked): boolean {
  if (!version) return false;
  const order = compareHotVersions(version, targetVersion);
  return isBack ? order === 0 : order >= 0;
}

/** New scripts are installed and run after the next start. */
export function setHotSilentInstallAwaitingRestart(targetVersion?: string | number | null, isBack = false): void {
  if (targetVersion) awaitingRestart = { targetVersion: String(targetVersion), since: Date.now(), isBack };
}

export function clearHotSilentInstallAwaitingRestart(reason?: Reason): void {
  if (!awaitingRestart) return;
  log('[更新] 清除热更待重启标记', { ...awaitingRestart, reason: reason ?? 'unknown' });
  awaitingRestart = null;
}

export const isHotSilentInstallAwaitingRestart = (): boolean => awaitingRestart !== null;

export function reconcileHotSilentInstallAwaitingRestart(runningHotVersion?: string | null): void {
  if (awaitingRestart && isReached(runningHotVersion, awaitingRestart))
    clearHotSilentInstallAwaitingRestart('version_satisfied');
}

/** The host downloads scripts by itself. */
export function setHotDownloadPending(
  targetVersion?: string | number | null,
  moduleKey?: string | null,
  isBack = false,
): void {
  if (!targetVersion) return;
  pendingHotDownload = {
    targetVersion: String(targetVersion),
    ...(moduleKey && { moduleKey }),
    since: Date.now(),
    isBack,
  };
  warn('[更新] 热更 pending：原生队列下载中，进程内占位', pendingHotDownload);
}

export const isHotDownloadPending = (): boolean => pendingHotDownload !== null;

export function clearHotDownloadPending(reason?: Reason): void {
  if (!pendingHotDownload) return;
  const { targetVersion, isBack } = pendingHotDownload;
  if (reason === 'install_success') setHotSilentInstallAwaitingRestart(targetVersion, isBack);
  log('[更新] 清除热更 pending', { ...pendingHotDownload, reason: reason ?? 'unknown' });
  pendingHotDownload = null;
}

export function reconcileHotDownloadPending(curHotVersion?: string | null): void {
  if (!pendingHotDownload) return;
  if (Date.now() - pendingHotDownload.since > HOT_DOWNLOAD_PENDING_TTL_MS) clearHotDownloadPending('ttl');
  else if (isReached(curHotVersion, pendingHotDownload)) clearHotDownloadPending('version_satisfied');
}

/** Nothing else may begin to update the application meanwhile. */
export const isConsumeUpdateFlowActive = (): boolean =>
  coldDownloadActive || checkAndPopActive || pendingHotDownload !== null;

/** The same for the log. */
export const getConsumeUpdateFlowActiveSnapshot = () => ({
  checkAndPopActive,
  coldDownloadActive,
  hotDownloadPending: isHotDownloadPending(),
  ...(pendingHotDownload && { hotDownloadPendingTarget: pendingHotDownload.targetVersion }),
  active: isConsumeUpdateFlowActive(),
});
