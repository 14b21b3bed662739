/*
 * Opens, previews and downloads files through the host and works out the application's folders.
 * Where a system lacks an operation, the result is null or undefined with a warning, or is worked
 * out here without the host. The folder methods build on `getRootPath`, and `downloadFile` uses
 * them to settle its target before it calls the host. Progress arrives apart from the download's
 * promise, through the listener given to `onReceiveDownloadProgress`.
 */
import { hostModule } from '#/shell/hostModule';
import { isANDROID } from '#/shell/platform';
import { setHostListener } from './hostEvents';
import { hostService, patience } from './hostService';
import type { NativeResult } from './resCode';

export const ANDROID_DOWNLOAD_LOCATION_ENUM = {
  publicDownloads: 0,
  appExternalFiles: 1,
  appExternalCache: 2,
  appInternalFiles: 3,
  appInternalCache: 4,
  publicPictures: 5,
  publicMovies: 6,
} as const;
export type DownloadLocation = (typeof ANDROID_DOWNLOAD_LOCATION_ENUM)[keyof typeof ANDROID_DOWNLOAD_LOCATION_ENUM];

interface FileDownload {
  url: string;
  downloadLocation: DownloadLocation;
  filePath: string;
}

interface DownloadProgress {
  /** In percent, in one of these places. */
  progress?: number;
  data?: { progress?: number };
}

interface FileInfo {
  dirPath: string;
  fileName: string;
  extension: string;
}

export interface KivNativeFileModule {
  /** Android. */
  rootPath: string;
  /** Android. */
  externalRootPath: string;
  getUriByPath(path: string): Promise<unknown>;
  getPathByUri(uri: string): Promise<unknown>;
  getFileMimeTypeByUri(uri: string): Promise<unknown>;
  openFileByThirdApp(path: string, type: string): Promise<unknown>;
  /** iOS. */
  previewFile(path: string, type: string): Promise<unknown>;
  /** `data` is the path of the file; code -2: files may not be written. */
  downloadFile(download: FileDownload): Promise<NativeResult<string>>;
}

/** iOS keeps the path of the application's files here. */
export interface KivBaseNativeApiModule {
  rootPath: string;
}

const MODULE = 'KivNativeFileUtil';
const slow = { openFileByThirdApp: patience.long, previewFile: patience.long, downloadFile: patience.long };
const host = () => hostService<KivNativeFileModule>(MODULE, slow) as KivNativeFileModule;

/**
 * The null becomes the resolved value of the calling method, so callers have to check for it
 * instead of catching an error.
 */
function unsupported(operation: string): null {
  console.warn(`KivNativeFileUtil.${operation} is only supported on android`);
  return null;
}

/** A folder that one of the systems has. */
function folder(name: string, system: 'iOS' | 'Android', path: () => string): string | undefined {
  // True in two cases: an Android folder on Android, and an iOS folder anywhere else. `path` is a
  // function so that the root is read only once the system fits.
  if (isANDROID === (system === 'Android')) return path();
  console.warn(`${name} 仅支持 ${system}`);
  return undefined;
}

/** Files of the device: their names, opening, downloading and the application's own folders. */
export const KivNativeFileUtil = {
  DOWNLOAD_PROGRESS_EVENT: 'onReceiveDownloadProgress',

  getUriByPath: async (path: string): Promise<unknown> =>
    isANDROID ? host().getUriByPath(path) : unsupported('getUriByPath'),
  getPathByUri: async (uri: string): Promise<unknown> =>
    isANDROID ? host().getPathByUri(uri) : { code: 0, message: '成功', data: uri.replace(/^file:\/\//, '') },
  getFileMimeType: async (uri: string): Promise<unknown> =>
    isANDROID ? host().getFileMimeTypeByUri(uri) : unsupported('getFileMimeType'),

  // Android ignores `preview`. Elsewhere the file is previewed by default, and only `preview` set
  // to false hands it to another application.
  openFileByThirdApp: async (path: string, type = '', preview = true): Promise<unknown> =>
    preview && !isANDROID ? host().previewFile(path, type) : host().openFileByThirdApp(path, type),
  async previewFile(path: string, type = ''): Promise<unknown> {
    if (!isANDROID) return host().previewFile(path, type);
    console.warn('KivNativeFileUtil.previewFile 仅支持 iOS');
    return undefined;
  },

  onReceiveDownloadProgress: (listener: (progress: DownloadProgress) => void): void =>
    setHostListener(MODULE, KivNativeFileUtil.DOWNLOAD_PROGRESS_EVENT, listener),
  async downloadFile(
    url: string,
    filePath: string,
    downloadLocation: DownloadLocation = ANDROID_DOWNLOAD_LOCATION_ENUM.publicDownloads,
  ): Promise<NativeResult<string>> {
    // Android gets the path as given, together with the location. Elsewhere a path that doesn't
    // start with the root is moved into the temporary folder: with root `/r`, `/a.pdf` becomes
    // `/r/tmp/a.pdf`, while `/r/Documents/a.pdf` stays. Removing the leading slash prevents a
    // double one.
    const inRoot = isANDROID || filePath.startsWith(KivNativeFileUtil.getRootPath());
    const path = inRoot ? filePath : `${KivNativeFileUtil.getTmpPath()}/${filePath.replace(/^\//, '')}`;
    return host().downloadFile({ url, downloadLocation, filePath: path });
  },

  getFileInfoByPath(path?: string): FileInfo {
    // The greedy first group runs up to the last slash: `/a/b.tar.gz` gives the folder `/a` and
    // the name `b.tar.gz`. Without a slash the folder is empty, and after a closing slash the name
    // is.
    const [, dirPath = '', fileName = ''] = /^(?:(.*)\/)?([^/]*)$/s.exec(path ?? '') ?? [];
    // Only the last dot counts, so `b.tar.gz` has the extension `gz`, and a name without a dot has
    // an empty one.
    const dot = fileName.lastIndexOf('.');
    return { dirPath, fileName, extension: dot < 0 ? '' : fileName.slice(dot + 1) };
  },

  // `external` matters only on Android. The iOS root comes from another module and is empty when
  // that module is absent.
  getRootPath(external = false): string {
    if (isANDROID) return external ? host().externalRootPath : host().rootPath;
    return hostModule<KivBaseNativeApiModule>('KivBaseNativeApi')?.rootPath ?? '';
  },
  getDocPath: () => folder('getDocPath', 'iOS', () => `${KivNativeFileUtil.getRootPath()}/Documents`),
  // Both systems have a cache folder, so this one needs no check by `folder` and always returns a
  // text.
  getCachePath: (external = false): string =>
    KivNativeFileUtil.getRootPath(external) + (isANDROID ? '/cache' : '/Library/Caches'),
  getFilePath: (external = false) =>
    folder('getFilePath', 'Android', () => `${KivNativeFileUtil.getRootPath(external)}/files`),
  getTmpPath: () => folder('getTmpPath', 'iOS', () => `${KivNativeFileUtil.getRootPath()}/tmp`),
};
