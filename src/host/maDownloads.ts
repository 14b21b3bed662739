/*
 * Downloads files through the host and reports progress to whoever started them. downloadFile
 * checks the parameters, fills in the defaults, registers the progress callback under the
 * request's id and then calls the host, whose failures come back as results. One host listener
 * serves the downloads and finds the callback in a shared map by that id. The same id suspends,
 * resumes or cancels a download.
 */
import { isIOS } from '#/shell/platform';
import { uuid } from '#/shell/utils/records';
import { isNullStr } from '#/shell/utils/texts';
import { setHostListener } from './hostEvents';
import { type HostDownload, maFileHost } from './maFileModule';
import { failedFile, type MaFileResult, noteFile, parameterErrorResult, tryFile } from './maFileResult';

const PROGRESS_EVENT = 'onKivMaNativeApiDownloadProgress';
/** In seconds. */
const CONNECT_TIMEOUT = 10;
const READ_TIMEOUT = 20;
/** In percent. */
const PROGRESS_STEP = 5;

type MaDownload = Pick<HostDownload, 'url' | 'toPath'> & Partial<HostDownload>;

interface MaDownloadProgress {
  requestId: string;
  totalBytesRead: number;
  contentLength: number;
  [further: string]: unknown;
}

type ProgressListener = (progress: MaDownloadProgress) => void;

/** Tells each download's caller how far it is. */
export const DownloadPress = {
  callBackMap: new Map<string, ProgressListener>(),
  isListening: false,

  addDownloadProgressListeners(requestId: string, callback: ProgressListener): void {
    DownloadPress.callBackMap.set(requestId, callback);
    // setHostListener drops the event's earlier listeners, so it runs once and the map tells the
    // downloads apart.
    if (DownloadPress.isListening) return;
    DownloadPress.isListening = true;
    setHostListener('KivMaNativeApi', PROGRESS_EVENT, DownloadPress.downloadProgressFun);
  },

  downloadProgressFun(progress: MaDownloadProgress): void {
    const { requestId, totalBytesRead, contentLength } = progress;
    const callback = isNullStr(requestId) ? undefined : DownloadPress.callBackMap.get(requestId);
    if (!callback) return;
    callback(progress);
    // The entry goes only when both byte counts are equal, after the callback has had that last
    // event: 500 of 1000 keeps it, 1000 of 1000 removes it.
    if (totalBytesRead !== contentLength) return;
    DownloadPress.callBackMap.delete(requestId);
    console.log('下载完成', requestId);
  },
};

/** An address without what it may carry to prove who asks. */
const shown = (url: string) => url.replace(/[?#].*$/s, '');

/** Downloads into a file of the application. */
export async function downloadFile(download: MaDownload, onProgress?: ProgressListener): Promise<MaFileResult> {
  const {
    url,
    toPath,
    retryCount = 0,
    connectTimeout = CONNECT_TIMEOUT,
    readTimeout = READ_TIMEOUT,
    requestId: given,
    downloadLocation,
    minProgressStep = PROGRESS_STEP,
    ...further
  } = download;
  // Comes before the registration, so a refused download leaves no callback in the map.
  if (isNullStr(url) || isNullStr(toPath)) {
    failedFile('warn', '[Ostra下载] 下载参数无效', { url, toPath });
    return parameterErrorResult;
  }
  const requestId = isNullStr(given) ? uuid() : (given as string);
  // Done before the host call, or the first events could arrive with no callback to find.
  if (onProgress) DownloadPress.addDownloadProgressListeners(requestId, onProgress);
  const request = {
    url,
    toPath,
    retryCount,
    connectTimeout,
    readTimeout,
    requestId,
    downloadLocation,
    minProgressStep,
    ...further,
  };
  // Only the logged copy loses query and fragment; the host gets the whole address.
  noteFile('[Ostra下载] 调用原生 downloadFile', { ...request, url: shown(url) });
  return tryFile('[Ostra下载] 原生 downloadFile 失败', () => maFileHost().downloadFile(request), {
    after: '[Ostra下载] 原生 downloadFile 成功',
  });
}

/**
 * The host's method has another name on each system. Unlike downloadFile, this and the two below
 * let a failure reach the caller as a rejection.
 */
export const suspendDownload = async (requestId: string): Promise<void> =>
  void (await maFileHost()[isIOS ? 'suspendDownload' : 'pauseDownload']({ requestId }));
export const resumeDownload = async (requestId: string): Promise<void> =>
  void (await maFileHost().resumeDownload({ requestId }));
export const cancelDownload = async (requestId: string): Promise<void> =>
  void (await maFileHost().cancelDownload({ requestId }));
