/*
 * Gives the host's file operations one calling form, although the two systems differ in arguments
 * and answers. Most methods refuse a blank path without asking the host and then run the call
 * inside `tryFile`, which turns a rejection into a result record. The questions about existence
 * and size go a step further and unwrap that answer to a plain value. The download functions come
 * from `maDownloads` and are only passed on here.
 */
import { hostModule } from '#/shell/hostModule';
import { isANDROID, isIOS } from '#/shell/platform';
import { isNullStr } from '#/shell/utils/texts';
import { cancelDownload, downloadFile, resumeDownload, suspendDownload } from './maDownloads';
import { type FileExistence, type KivMaNativeApiModule, maFileHost, type NewFolder } from './maFileModule';
import { failedFile, type MaFileResult, parameterErrorResult, tryFile } from './maFileResult';

/**
 * Returned for a blank path and after a failed question alike, so a caller of `fileExistsAtPath`
 * can't tell either from a file that is really absent.
 */
const nothing: FileExistence = { exists: false, isDirectory: false };

/** Android's third and later arguments, iOS's own. */
const iOSOnly = (option: unknown): unknown[] => (isIOS ? [option] : []);

/** Rejects when the host can't tell, for whoever must not take that for a file that is gone. */
export async function existenceOf(path: string): Promise<FileExistence> {
  const answer = await maFileHost().fileExistsAtPath(path);
  // iOS answers with the bare record. Android's is wrapped, and there code 0 without data counts
  // as a failure as well.
  if (isIOS) return answer as FileExistence;
  const { code, data, message } = answer as MaFileResult<FileExistence>;
  if (code !== 0 || !data) throw new Error(message);
  return data;
}

/** Files and folders of the application, in one form on both systems. Failures are logged and come back as results. */
export const KivMaNativeApi = {
  // Answers at once from the module's `rootPath`, or with an empty text when there is no module;
  // `getRootPathSync` asks the host and returns a promise.
  getRootPath: (): string => hostModule<KivMaNativeApiModule>('KivMaNativeApi')?.rootPath ?? '',
  async getRootPathSync(): Promise<string> {
    if (isIOS) return (await maFileHost().getRootPath()) as string;
    const { code, path, message } = (await maFileHost().getRootPath(true, false)) as MaFileResult & { path?: string };
    // Code 0 without a path gives an empty text in silence; another code gives the same text but
    // is logged.
    if (code === 0) return path ?? '';
    failedFile('error', 'getRootPathSync失败', message);
    return '';
  },
  async getBundleResource(name: string): Promise<string> {
    if (isIOS) return isNullStr(name) ? '' : maFileHost().getBundleResource(name);
    console.warn('getBundleResource方法仅iOS端支持');
    return '';
  },

  async createFolderAtPath(folder: NewFolder, logPrefix = ''): Promise<MaFileResult> {
    const { path, withIntermediateDirectories = true } = folder;
    if (isNullStr(path)) return parameterErrorResult;
    return tryFile(`${logPrefix} 创建文件夹失败：`, () =>
      maFileHost().createFolderAtPath({ path, withIntermediateDirectories }),
    );
  },
  /** iOS. */
  async createDirectoryAtPathWithAttr(
    path: string,
    withIntermediate = true,
    attributes?: object,
  ): Promise<MaFileResult | undefined> {
    // The path is checked before the system, so on Android a blank path gives the parameter error
    // and a usable one gives undefined.
    if (isNullStr(path)) return parameterErrorResult;
    if (!isIOS) return undefined;
    return tryFile('创建目录(支持设置文件夹属性)失败：', () =>
      maFileHost().createDirectoryAtPathWithAttr(path, withIntermediate, attributes),
    );
  },

  // Never rejects over a failing host: the failure is logged and reads as absence. Code that would
  // act on a missing file, for example by fetching it again, can use `existenceOf` to keep the two
  // apart.
  async fileExistsAtPath(path: string): Promise<FileExistence> {
    if (isNullStr(path)) return nothing;
    try {
      return await existenceOf(path);
    } catch (error) {
      failedFile('warn', 'fileExistsAtPath失败', String(error));
      return nothing;
    }
  },
  async fileSize(path: string): Promise<number> {
    if (isNullStr(path)) return 0;
    const answer = await tryFile('获取文件大小失败：', async () => {
      const size = await maFileHost().fileSize(path);
      // Wraps the bare number from iOS so that one check serves both systems: 5 becomes `{ code:
      // 0, data: 5 }` and leaves as 5.
      return typeof size === 'number' ? { code: 0, data: size } : size;
    });
    // A failure gives 0, the same as an empty file.
    return answer.code === 0 ? (answer.data ?? 0) : 0;
  },
  contentsOfDirectoryAtPath: async (path: string): Promise<MaFileResult<string[]>> =>
    isNullStr(path)
      ? parameterErrorResult
      : tryFile('获取目录所有内容失败：', () => maFileHost().contentsOfDirectoryAtPath(path)),
  enumeratorAtPath: async (path: string, deep = true): Promise<MaFileResult> =>
    isNullStr(path)
      ? parameterErrorResult
      : tryFile('获取目录所有内容（可递归子目录）失败：', () => maFileHost().enumeratorAtPath(path, deep)),
  attributesOfItemAtPath: async (path: string): Promise<MaFileResult> =>
    isNullStr(path)
      ? parameterErrorResult
      : tryFile('获取文件或目录属性失败：', () => maFileHost().attributesOfItemAtPath(path)),

  /** Code 4: nothing is there. */
  removeItemAtPath: async (path: string): Promise<MaFileResult> =>
    isNullStr(path) ? parameterErrorResult : tryFile('移除文件或目录失败：', () => maFileHost().removeItemAtPath(path)),
  // Android's host takes a third argument, which is false here and true in `moveItemAtPath`; iOS
  // gets the two paths alone.
  copyItemAtPath: async (from: string, to: string): Promise<MaFileResult> =>
    isNullStr(from) || isNullStr(to)
      ? parameterErrorResult
      : tryFile('复制文件或目录到指定的位置失败：', () =>
          isIOS ? maFileHost().copyItemAtPath(from, to) : maFileHost().copyItemAtPath(from, to, false),
        ),
  moveItemAtPath: async (from: string, to: string): Promise<MaFileResult> =>
    isNullStr(from) || isNullStr(to)
      ? parameterErrorResult
      : tryFile('移动文件或目录到指定的位置失败：', () =>
          isIOS ? maFileHost().moveItemAtPath(from, to) : maFileHost().moveItemAtPath(from, to, true),
        ),

  /** The file holds this text and nothing else afterwards. */
  writeStringToFile: async (content = '', path = '', atomically = true): Promise<MaFileResult> =>
    isNullStr(path)
      ? parameterErrorResult
      : tryFile('写文本到文件中（全量）失败：', () =>
          isANDROID
            ? maFileHost().writeStringToFile({ content, path, atomically, append: false })
            : maFileHost().writeStringToFile(content, path, atomically),
        ),
  fileToBase64: async (path: string): Promise<MaFileResult<string>> =>
    isNullStr(path)
      ? parameterErrorResult
      : tryFile('转换指定文件为base64数据失败：', () => maFileHost().fileToBase64(path)),
  // Only the path is checked; an empty `base64` still goes to the host.
  base64ToFile: async (base64: string, path: string): Promise<MaFileResult> =>
    isNullStr(path)
      ? parameterErrorResult
      : tryFile('存储base64字符串文件失败：', () => maFileHost().base64ToFile(base64, path)),

  async unZipFile(zip: string, folder: string, option?: unknown): Promise<MaFileResult> {
    // This return comes before `tryFile`, so the refusal needs a log line of its own.
    if (isNullStr(zip) || isNullStr(folder)) {
      failedFile('warn', '[Ostra下载] 解压参数无效', { zip, folder });
      return parameterErrorResult;
    }
    // `option` reaches only iOS. On Android the spread list is empty, so the host receives exactly
    // two arguments.
    return tryFile('[Ostra下载] 原生解压失败', () => maFileHost().unZipFile(zip, folder, ...iOSOnly(option)), {
      before: '[Ostra下载] 调用原生解压',
      after: '[Ostra下载] 原生解压成功',
    });
  },
  compressFileAtPath: async (from: string, zip: string, option?: unknown): Promise<MaFileResult> =>
    isNullStr(from) || isNullStr(zip)
      ? parameterErrorResult
      : tryFile('压缩文件失败：', () => maFileHost().compressFileAtPath(from, zip, ...iOSOnly(option))),

  downloadFile,
  suspendDownload,
  resumeDownload,
  cancelDownload,
};
