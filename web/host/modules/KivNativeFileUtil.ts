/*
 * Reads files by their address and passes them to the browser's downloads, whether they are to be
 * opened, previewed or fetched. Paths and URIs are the same strings here, so converting between
 * them changes nothing. Failures of those three calls come back as code 1 with a message.
 */
import type { KivNativeFileModule } from '#/host/KivNativeFileUtil';
import type { NativeResult } from '#/host/resCode';
import { emit } from '../events';
import { addressOf, nameOf, readFile, saveFile } from '../files';

/** Another application opens the file from the folder of downloads. */
async function handOver(path: string): Promise<NativeResult> {
  try {
    const file = await readFile(path);
    saveFile(file, nameOf(path, file.type));
    return { code: 0 };
  } catch (error) {
    return { code: 1, message: String(error) };
  }
}

export default {
  rootPath: '/selvo',
  externalRootPath: '/selvo',
  getUriByPath: async (path) => ({ code: 0, data: path }),
  getPathByUri: async (uri) => ({ code: 0, data: uri }),
  // Unlike the calls below, this one rejects when the file can't be read.
  getFileMimeTypeByUri: async (uri) => ({ code: 0, data: (await readFile(uri)).type }),
  openFileByThirdApp: handOver,
  previewFile: handOver,
  async downloadFile({ url, filePath }) {
    try {
      const file = await readFile(url);
      const name = nameOf(filePath, file.type);
      saveFile(file, name);
      // Progress is told once, as 100, when the whole file has been read; a failed read emits
      // none.
      emit('onReceiveDownloadProgress', { data: { progress: 100 } });
      // The caller gets the address made for this blob, not the filePath it asked for.
      return { code: 0, data: addressOf(file, name) };
    } catch (error) {
      return { code: 1, message: String(error) };
    }
  },
} satisfies KivNativeFileModule;
