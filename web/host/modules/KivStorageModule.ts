import type { KivStorageModule } from '#/host/KivStorageUtil';
import { deleteFile, downloadedFiles } from '../downloads';

const filesIn = async (folder: string) =>
  (await downloadedFiles()).filter(({ savePath }) => savePath.startsWith(`${folder}/`));

export default {
  getAppPath: async () => ({ externalRootDir: '/selvo' }),
  getDirsSize: (folders) =>
    Promise.all(folders.map(async (folder) => (await filesIn(folder)).reduce((sum, { size }) => sum + size, 0))),
  deleteDirs: (folders) =>
    Promise.all(
      folders.map(async (folder) => {
        await Promise.all((await filesIn(folder)).map(deleteFile));
        return true;
      }),
    ),
  getRealStorageSize: async () => String((await navigator.storage?.estimate())?.usage ?? 0),
} satisfies KivStorageModule;
