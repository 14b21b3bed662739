import { hostService, patience } from './hostService';
import type { DownloadLocation } from './KivNativeFileUtil';
import type { MaFileResult } from './maFileResult';

export interface FileExistence {
  exists: boolean;
  isDirectory: boolean;
}

export interface NewFolder {
  path: string;
  /** Folders on the way are made too (yes, unless said otherwise). */
  withIntermediateDirectories?: boolean;
}

interface WrittenText {
  content: string;
  path: string;
  atomically: boolean;
  append: boolean;
}

export interface HostDownload {
  url: string;
  /** On Android it begins in `downloadLocation`. */
  toPath: string;
  downloadLocation?: DownloadLocation;
  retryCount: number;
  /** In seconds. */
  connectTimeout: number;
  readTimeout: number;
  /** In percent: progress is told in such steps. */
  minProgressStep: number;
  /** Names the download in its progress events. */
  requestId: string;
  [further: string]: unknown;
}

/** Answers as iOS gives them, or Android's result record. */
type Either<T> = Promise<T | MaFileResult<T>>;

export interface KivMaNativeApiModule {
  /** Home directory of the application. */
  rootPath: string;
  getRootPath(...android: boolean[]): Promise<string | (MaFileResult & { path?: string })>;
  /** iOS. */
  getBundleResource(name: string): Promise<string>;
  createFolderAtPath(folder: NewFolder): Promise<MaFileResult>;
  /** iOS. */
  createDirectoryAtPathWithAttr(path: string, withIntermediate: boolean, attributes?: object): Promise<MaFileResult>;
  fileExistsAtPath(path: string): Either<FileExistence>;
  /** `data` holds the names. */
  contentsOfDirectoryAtPath(path: string): Promise<MaFileResult<string[]>>;
  enumeratorAtPath(path: string, deep: boolean): Promise<MaFileResult>;
  attributesOfItemAtPath(path: string): Promise<MaFileResult>;
  /** Code 4: nothing is there. */
  removeItemAtPath(path: string): Promise<MaFileResult>;
  /** Android is told whether to move. */
  copyItemAtPath(from: string, to: string, move?: boolean): Promise<MaFileResult>;
  moveItemAtPath(from: string, to: string, move?: boolean): Promise<MaFileResult>;
  /** iOS takes the parts one by one. */
  writeStringToFile(content: string | WrittenText, path?: string, atomically?: boolean): Promise<MaFileResult>;
  fileSize(path: string): Either<number>;
  fileToBase64(path: string): Promise<MaFileResult<string>>;
  base64ToFile(base64: string, path: string): Promise<MaFileResult>;
  unZipFile(zip: string, folder: string, option?: unknown): Promise<MaFileResult>;
  compressFileAtPath(from: string, zip: string, option?: unknown): Promise<MaFileResult>;
  downloadFile(download: HostDownload): Promise<MaFileResult>;
  /** iOS; Android calls it `pauseDownload`. */
  suspendDownload(download: { requestId: string }): Promise<unknown>;
  pauseDownload(download: { requestId: string }): Promise<unknown>;
  resumeDownload(download: { requestId: string }): Promise<unknown>;
  cancelDownload(download: { requestId: string }): Promise<unknown>;
}

const { work, long } = patience;
const slow: Partial<Record<keyof KivMaNativeApiModule, number>> = {
  removeItemAtPath: work,
  copyItemAtPath: work,
  moveItemAtPath: work,
  writeStringToFile: work,
  fileToBase64: work,
  base64ToFile: work,
  unZipFile: work,
  compressFileAtPath: work,
  downloadFile: long,
};

export const maFileHost = () => hostService<KivMaNativeApiModule>('KivMaNativeApi', slow) as KivMaNativeApiModule;
