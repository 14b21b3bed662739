/*
 * Plays the native file module on top of the file store. `plainPath` brings callers' paths to the
 * form that the store uses, and `result` turns the outcome into a code with data or a message. Log
 * files and videos don't lie in the store, so they are looked after separately. Some answers are
 * bare values on iOS and wrapped ones on Android.
 */
import type { KivMaNativeApiModule } from '#/host/maFileModule';
import type { MaFileResult } from '#/host/maFileResult';
import { fileStore } from '../fileStore';
import { base64Of, fromBase64, readFile } from '../files';
import { contentsOf, copyTree, keep, kindOf, namesAt, plainPath, readKept } from '../fileTree';
import { launchOptions } from '../launchOptions';
import { isLogFile, namesIn } from '../logFile';
import { removeVideos } from '../videos';

const ROOT = '/selvo';
const isIOS = launchOptions.os === 'ios';
const notFound = { code: 4, message: '文件不存在' };

/** What goes wrong on the way, as when the storage is full, is a result too. */
async function result<T>(work: Promise<T>): Promise<MaFileResult<T>> {
  // A failure of `work` doesn't reject here: callers must look at the code, as `data` is then
  // absent.
  try {
    return { code: 0, message: '成功', data: await work };
  } catch (error) {
    return { code: 1, message: String(error) };
  }
}

const unsupported = async () => ({ code: 1, message: 'Not supported' });

async function allIn(folder: string, deep: boolean): Promise<string[]> {
  const path = plainPath(folder);
  // For `/selvo/a` nine characters are cut, so `/selvo/a/b/c.txt` is listed as `b/c.txt` when
  // deep, and as just `b` otherwise.
  return deep ? (await (await fileStore()).pathsIn(path)).map((one) => one.slice(path.length + 1)) : namesAt(path);
}

export default {
  rootPath: ROOT,
  getRootPath: async () => (isIOS ? ROOT : { code: 0, path: ROOT }),
  getBundleResource: async () => '',

  async fileExistsAtPath(path) {
    // Log folders and files are known by their path alone, so they are asked about before the
    // store.
    const kind = namesIn(path) ? 'folder' : isLogFile(path) ? 'file' : await kindOf(plainPath(path));
    const existence = { exists: kind !== undefined, isDirectory: kind === 'folder' };
    return isIOS ? existence : { code: 0, data: existence };
  },
  async contentsOfDirectoryAtPath(path) {
    const logs = namesIn(path);
    if (logs) return { code: 0, data: logs };
    // An empty folder is kept as `null` and gives an empty list; a file or nothing at all gives
    // code 4.
    const folder = plainPath(path);
    return (await kindOf(folder)) === 'folder' ? result(namesAt(folder)) : { code: 4, message: '目录不存在' };
  },
  enumeratorAtPath: (path, deep) => result(allIn(path, deep)),
  // The whole file is read to learn its size. A folder has no bytes to read and ends as code 1.
  attributesOfItemAtPath: (path) => result(readKept(plainPath(path)).then(({ length }) => ({ size: length }))),
  async fileSize(path) {
    const size = await result(readKept(plainPath(path)).then(({ length }) => length));
    // A bare number has no room for an error, so on iOS a file that can't be read counts as 0.
    return isIOS ? (size.data ?? 0) : size;
  },

  // `null` is the content by which the store knows a folder, so even an empty one exists.
  createFolderAtPath: ({ path }) => result(keep(plainPath(path), null)),
  createDirectoryAtPathWithAttr: (path) => result(keep(plainPath(path), null)),
  async removeItemAtPath(path) {
    const item = plainPath(path);
    if (!(await kindOf(item))) return notFound;
    // `kindOf` also finds videos, which the store's own change below wouldn't remove.
    await removeVideos([item]);
    return result((await fileStore()).change({ remove: [item] }));
  },
  copyItemAtPath: (from, to) => result(copyTree(plainPath(from), plainPath(to))),
  // The old paths go and the new ones come in a single change, so a move that fails leaves the
  // files where they were.
  moveItemAtPath: (from, to) => result(copyTree(plainPath(from), plainPath(to), true)),

  writeStringToFile(text, path = '') {
    // Callers give either a text and a path, or one object that holds both.
    const { content, path: target } = typeof text === 'string' ? { content: text, path } : text;
    return result(keep(plainPath(target), new TextEncoder().encode(content)));
  },
  // The path goes in as it is, since `readFile` also takes log files and addresses of the host or
  // the web.
  fileToBase64: (path) => result(readFile(path).then(base64Of)),
  base64ToFile: (base64, path) =>
    result(
      fromBase64(base64, '')
        .arrayBuffer()
        .then((bytes) => keep(plainPath(path), new Uint8Array(bytes))),
    ),

  async unZipFile(zip, folder) {
    const { unpackInto } = await import('../packages');
    return result(readKept(plainPath(zip)).then((bytes) => unpackInto(bytes, plainPath(folder))));
  },
  async compressFileAtPath(from, zip) {
    const { pack } = await import('../packages');
    // Names in the package start below the folder: from `/selvo/a`, the file `/selvo/a/b.txt` is
    // packed as `b.txt`. A single file goes in under its own name, and empty folders are left out.
    return result(
      contentsOf(plainPath(from))
        .then(pack)
        .then((bytes) => keep(plainPath(zip), bytes)),
    );
  },

  async downloadFile(download) {
    const { downloadPackage } = await import('../packageDownload');
    // Android names a file of its cache from there on.
    const path = isIOS ? download.toPath : `${ROOT}/cache${download.toPath}`;
    // Nothing is written until all bytes have come, so a failed download leaves the path as it
    // was.
    return result(downloadPackage(download).then((bytes) => keep(path, bytes)));
  },
  async cancelDownload({ requestId }) {
    (await import('../packageDownload')).cancelDownload(requestId);
  },
  // A browser's request can't wait.
  suspendDownload: unsupported,
  pauseDownload: unsupported,
  resumeDownload: unsupported,
} satisfies KivMaNativeApiModule;
