/*
 * Downloads a package in one of two ways and reports both through the same three events. A
 * terminal tells its end by state codes, the host by the result of the call. Around either,
 * loadPackage puts a timer that turns long silence into onFail. Callers must bear with a repeated
 * onFail, and with an onDone that follows one.
 */
import { KivPosUtil } from '#/host/KivPosUtil';
import { KivUpgrade } from '#/host/KivUpgrade';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import type { NewVersionInfo } from '../appUpgradeModel';

/** A download that hasn't moved for so long, in ms, counts as failed. Should it end all the same, that counts, too. */
const SILENCE = 120_000;

interface PackageEvents {
  /** In percent. */
  onProgress: (progress: number) => void;
  /**
   * The file is what the host's result holds as data; a terminal passes nothing.
   */
  onDone: (file?: unknown) => void;
  onFail: () => void;
}

const { DownloadState } = KivPosUtil;
const failures: readonly number[] = [
  DownloadState.DOWNLOAD_FAILED,
  DownloadState.DOWNLOAD_CANCELLED,
  DownloadState.APP_NOT_FOUND,
];

/** Hears how a terminal's own upgrade service goes on. */
export const followTerminal = (hear: (code: number) => void): void =>
  KivPosUtil.onDownloadState(({ code, message }) => {
    KivLog.i('appUpgrade/downloadApk', `状态变更：${code}, ${message}`);
    hear(code);
  });

async function loadOnTerminal({ onProgress, onDone, onFail }: PackageEvents): Promise<void> {
  KivPosUtil.onDownloadProgress((progress) => onProgress(Number(progress)));
  followTerminal((code) => {
    if (code === DownloadState.DOWNLOAD_COMPLETED) onDone();
    else if (failures.includes(code)) onFail();
  });
  // That this resolves doesn't end the download; a state code does. Both listeners are set before
  // it, so that no event is lost.
  await KivPosUtil.download(false);
}

async function loadByHost(
  { apkUrl = '', apkMd5 = '' }: NewVersionInfo,
  { onProgress, onDone, onFail }: PackageEvents,
): Promise<void> {
  KivUpgrade.onDownloadProgress(({ progress }) => onProgress(Number(progress)));
  const result = await KivUpgrade.downloadApk(apkUrl, apkMd5, false, false);
  // A missing result fails this comparison, too, and so counts as a failure.
  if (result?.code === 0) return onDone(result.data);
  KivLog.e('appUpgrade/downloadApk', `下载安装包失败: ${JSON.stringify(result)}`);
  onFail();
}

/** Downloads a new package of the application. */
export function loadPackage(info: NewVersionInfo, events: PackageEvents): void {
  let timer = setTimeout(events.onFail, SILENCE);
  let reached = 0;
  const watched: PackageEvents = {
    onProgress(progress) {
      // Written as a negation so that NaN is turned away as well. Only growth restarts the timer:
      // of 10, 10 and 12, the second 10 doesn't.
      if (!(progress > reached)) return;
      // Keeps the uncapped value; a report of 104 is stored as such and passed on as 100.
      reached = progress;
      clearTimeout(timer);
      timer = setTimeout(events.onFail, SILENCE);
      events.onProgress(Math.min(progress, 100));
    },
    onDone(file) {
      clearTimeout(timer);
      events.onDone(file);
    },
    onFail() {
      clearTimeout(timer);
      events.onFail();
    },
  };
  const work = Global.isPosDevice ? loadOnTerminal(watched) : loadByHost(info, watched);
  // Both ways are async functions, so even an error thrown at once arrives here as a rejection.
  work.catch((error) => {
    KivLog.e('appUpgrade/downloadApk', `下载安装包失败: ${error}`);
    watched.onFail();
  });
}
