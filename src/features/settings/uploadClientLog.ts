/*
 * Finds the log files of today and yesterday on the device and hands them to the mini-app SDK for
 * upload. uploadClientLog puts a time limit around upload, which first has collectOstraLogPaths go
 * through two folders that depend on the platform. Names are sorted out by the day they hold, and
 * the host is then asked whether each match is a file. Trouble of any kind comes back as a result
 * with success false.
 */
import { KivMiniAppApi } from '#/features/miniapp/sdk/KivMiniAppApi';
import type { LogUploadResult } from '#/features/miniapp/sdk/uploadLog';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { within } from '#/shell/clock';
import { getMiniAppConfig, version } from '#/shell/config';
import { Global } from '#/shell/Global';
import { KivLog } from '#/shell/log';
import { isANDROID } from '#/shell/platform';
import { timeFormat } from '#/shell/time';

const dateOf = (time: number | Date) => timeFormat(time, 'YYYY-MM-DD');

/** The day of a log file. Some names hold it as a date, some as a time. */
function dayOf(name: string): string | undefined {
  // After the mini-app prefix anything may follow the date. Without it the name must end there or
  // go on with "_log", so '2026-12-31_log.old' has a day and '2027-01-01.txt' has none.
  const date = /^kiv_mini_app_(\d{4}-\d\d-\d\d)/.exec(name) ?? /^(\d{4}-\d\d-\d\d)(?:_log|$)/.exec(name);
  if (date) return date[1];
  // Digits alone are read as ms since 1970.
  return /^\d+$/.test(name) ? dateOf(Number(name)) : undefined;
}

function isRecent(name: string): boolean {
  const now = new Date();
  // Date carries a day of 0 back into the month before: 1 January 2027 gives 31 December 2026.
  // Counting days, not 24 hours, also holds when the clocks change.
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  return [dateOf(now), dateOf(yesterday)].includes(dayOf(name) ?? '');
}

/**
 * Takes one slash off the folder, so '/root/' and 'files' make '/root/files'.
 */
const join = (folder: string, name: string) => `${folder.replace(/\/$/, '')}/${name}`;

async function recentFilesIn(folder: string): Promise<string[]> {
  if (!(await KivMaNativeApi.fileExistsAtPath(folder)).exists) return [];
  const { code, data } = await KivMaNativeApi.contentsOfDirectoryAtPath(folder);
  // A folder that can't be listed counts as empty, so the other one is still collected.
  if (code !== 0 || !Array.isArray(data)) return [];
  const paths: string[] = [];
  for (const name of data.filter(isRecent)) {
    const path = join(folder, name);
    // The listing holds bare names, and a folder may be named like a log.
    const { exists, isDirectory } = await KivMaNativeApi.fileExistsAtPath(path);
    if (exists && !isDirectory) paths.push(path);
  }
  return paths;
}

/** The log files of today and yesterday: those of the mini-apps, then the application's own. */
export async function collectOstraLogPaths(): Promise<string[]> {
  const root = KivMaNativeApi.getRootPath();
  if (!root) return [];
  const folders = isANDROID
    ? ['files/kiv_mini_app/log', 'files/brant_file']
    : ['Documents/MAAPP', 'Documents/LoganLoggerv3'];
  const found: string[] = [];
  for (const folder of folders) found.push(...(await recentFilesIn(join(root, folder))));
  return found;
}

/** So long, in ms, staff wait behind a mask. */
const PATIENCE = 60_000;

async function upload(uploadUser: string): Promise<LogUploadResult> {
  const path = await collectOstraLogPaths();
  if (path.length === 0) return { success: false, error: 'no log files' };
  return KivMiniAppApi.uploadLog({
    path,
    uploadUser,
    deviceUuid: Global.deviceId,
    clientVersion: version,
    nativeUpload: KivNativeUtil.uploadFile,
    clientUuid: getMiniAppConfig().clientUuid,
  });
}

/** Sends the recent log files to support. Never rejects. */
export async function uploadClientLog({ uploadUser = Global.pin } = {}): Promise<LogUploadResult> {
  try {
    const result = await within(PATIENCE, upload(uploadUser));
    const errors = result.data?.errors ?? [];
    // An upload that went through in part stays a success; the failures are logged here and still
    // returned in data.errors.
    if (result.success && errors.length > 0) {
      KivLog.w('上传日志', `部分日志上传失败：${JSON.stringify(errors)}`);
    }
    return result;
  } catch (error) {
    KivLog.e('上传日志失败', error);
    return { success: false, error: error instanceof Error ? error.message : String(error) };
  }
}
