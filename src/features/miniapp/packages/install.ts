import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { ANDROID_DOWNLOAD_LOCATION_ENUM } from '#/host/KivNativeFileUtil';
import type { MaFileResult } from '#/host/maFileResult';
import { isIOS } from '#/shell/platform';
import { uuid } from '#/shell/utils/records';
import { KivMiniAppConsole } from '../sdk/console';
import { DOWNLOAD_FILE_CONNECT_TIMEOUT, DOWNLOAD_FILE_READ_TIMEOUT, DOWNLOAD_FILE_RETRY_COUNT } from '../sdk/constants';
import type { VersionRecord } from './database';
import { createFolder, deletingLastPathComponent, removeFolder } from './files';
import {
  getAndroidRelativePath,
  getOstraBackupDistPath,
  getOstraCurDistPath,
  getOstraCurEnterPath,
  getOstraDownloadTempPath,
  getOstraPath,
} from './paths';
import { isSafeAddress } from './safeAddress';

type Package = Pick<VersionRecord, 'uid' | 'version' | 'resourceUrl'>;

const { log, warn } = KivMiniAppConsole;

function refuse(text: string, details: object): false {
  warn(`[Ostra下载] ${text}`, details);
  return false;
}

/** The host gives up after its last try, in ms. One that is silent for longer never will, and all others wait for it. */
const SILENCE =
  (1 + DOWNLOAD_FILE_RETRY_COUNT) * (DOWNLOAD_FILE_CONNECT_TIMEOUT + DOWNLOAD_FILE_READ_TIMEOUT) * 1000 + 10_000;

/** Downloads a package into a file. */
export async function fetchPackage(url: string, path: string): Promise<MaFileResult> {
  log(`[Ostra下载] 发起原生下载(${isIOS ? 'iOS' : 'Android'})`);
  const requestId = uuid();
  const place = isIOS
    ? { toPath: path }
    : {
        toPath: getAndroidRelativePath(path, true),
        retryCount: DOWNLOAD_FILE_RETRY_COUNT,
        downloadLocation: ANDROID_DOWNLOAD_LOCATION_ENUM.appInternalCache,
      };
  return new Promise((resolve) => {
    const giveUp = () => {
      resolve({ code: -1, message: `no sign for ${SILENCE} ms` });
      KivMaNativeApi.cancelDownload(requestId).catch((error) => warn('[Ostra下载] 取消下载失败', String(error)));
    };
    let silence = setTimeout(giveUp, SILENCE);
    const hear = () => {
      clearTimeout(silence);
      silence = setTimeout(giveUp, SILENCE);
    };
    void KivMaNativeApi.downloadFile({ url, ...place, requestId, minProgressStep: 1 }, hear).then((result) => {
      clearTimeout(silence);
      resolve(result);
    });
  });
}

/** Downloads a version of a mini-app and installs it; tells whether it is there afterwards. */
export async function downloadMiniApp({ uid, version, resourceUrl }: Package): Promise<boolean> {
  const folder = getOstraPath(uid, version);
  const zip = getOstraDownloadTempPath(uid, version);
  const details = { uid, version, resourceUrl, zip };
  log('[Ostra下载] 下载任务开始', { ...details, folder, os: isIOS ? 'ios' : 'android' });
  // The page of a package gets the login.
  if (!isSafeAddress(resourceUrl)) return refuse('下载地址不安全', details);
  if (!(await createFolder(folder, '下载任务开始时创建文件夹'))) return refuse('创建轻应用根目录失败', details);
  if (!(await createFolder(deletingLastPathComponent(zip), '创建临时下载文件夹')))
    return refuse('创建临时下载目录失败', details);
  const result = await fetchPackage(resourceUrl, zip);
  if (result.code !== 0) return refuse('原生下载失败', { ...details, result });
  log('[Ostra下载] 原生下载成功，开始解压安装', { uid, version });
  if (!(await unzipAndInstallOstra(uid, version, zip))) return refuse('解压安装失败', details);
  log('[Ostra下载] 下载任务完成', { uid, version });
  return true;
}

/** Puts the installed files of this version aside. */
async function backUp(uid: string, version: string, cur: string, backup: string): Promise<boolean> {
  log('[Ostra下载] 检测到已有 cur 目录，开始备份');
  if (!(await createFolder(backup, `创建备份cur文件夹:${uid},${version}`)))
    return refuse('创建备份 cur 文件夹失败', { backup });
  const copied = await KivMaNativeApi.copyItemAtPath(cur, backup);
  if (copied.code !== 0) return refuse('移动 cur 到 backup 失败', copied);
  const removed = await KivMaNativeApi.removeItemAtPath(cur);
  if (removed.code !== 0) {
    await restore(cur, backup);
    return refuse('移除原 cur 文件夹失败', removed);
  }
  log('[Ostra下载] 原 cur 已备份并移除');
  return true;
}

/** Unpacks a package, which has to bring the page that opens. */
async function unpack(uid: string, version: string, zip: string, cur: string): Promise<boolean> {
  if (!(await createFolder(cur, '解压下载的轻应用文件夹'))) return refuse('创建 cur 解压目录失败', { cur });
  const result = await KivMaNativeApi.unZipFile(zip, cur);
  const hasPage =
    result.code === 0 && (await KivMaNativeApi.fileExistsAtPath(getOstraCurEnterPath(uid, version))).exists;
  if (!hasPage) return refuse('解压轻应用资源包失败', { zip, cur, result });
  log('[Ostra下载] 解压轻应用资源包成功', result.data);
  return true;
}

/** Gives a version back the files that it had: those who are offline go on working with them. */
async function restore(cur: string, backup: string): Promise<void> {
  await removeFolder(cur);
  await KivMaNativeApi.moveItemAtPath(backup, cur);
}

async function tidyUp(path: string, failure: string): Promise<void> {
  const result = await KivMaNativeApi.removeItemAtPath(path);
  if (result.code !== 0) warn(`[Ostra下载] ${failure}`, result);
}

/** Installs a downloaded package. When that fails, what was installed before is still there. */
async function unzipAndInstallOstra(uid: string, version: string, zip: string): Promise<boolean> {
  const cur = getOstraCurDistPath(uid, version);
  const backup = getOstraBackupDistPath(uid, version);
  log('[Ostra下载] 开始解压安装', { uid, version, zip, cur, backup });
  const isInstalled = (await KivMaNativeApi.fileExistsAtPath(cur)).exists;
  if (isInstalled && !(await backUp(uid, version, cur, backup))) return false;
  if (!(await unpack(uid, version, zip, cur))) {
    // Some systems leave what they could unpack of a damaged package, which must not open.
    await (isInstalled ? restore(cur, backup) : removeFolder(cur));
    return false;
  }
  await tidyUp(zip, '移除下载 zip 文件失败');
  if (isInstalled) await tidyUp(backup, '移除 backup 文件夹失败');
  return true;
}
