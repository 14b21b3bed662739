/*
 * Measures and empties the folders of the page's file store. Deleting a folder also deletes the
 * downloads saved below it, which are listed apart from the store. Answers for several folders
 * keep the order asked.
 */
import type { KivStorageModule } from '#/host/KivStorageUtil';
import { deleteFile, downloadedFiles } from '../downloads';
import { fileStore } from '../fileStore';
import { contentsOf } from '../fileTree';

async function sizeOf(folder: string): Promise<number> {
  // Adds up the lengths of the contents; an empty folder gives 0.
  return Object.values(await contentsOf(folder)).reduce((sum, { length }) => sum + length, 0);
}

async function deleteDir(folder: string): Promise<boolean> {
  // The slash keeps namesakes out: '/selvo/a' matches '/selvo/a/x' but not '/selvo/ab/x'.
  const downloads = (await downloadedFiles()).filter(({ savePath }) => savePath.startsWith(`${folder}/`));
  await Promise.all(downloads.map(deleteFile));
  await (await fileStore()).change({ remove: [folder] });
  return true;
}

export default {
  getAppPath: async () => ({ externalRootDir: '/selvo' }),
  getDirsSize: (folders) => Promise.all(folders.map(sizeOf)),
  deleteDirs: (folders) => Promise.all(folders.map(deleteDir)),
  // The browser's estimate of use, as text; '0' where it gives none.
  getRealStorageSize: async () => String((await navigator.storage?.estimate())?.usage ?? 0),
} satisfies KivStorageModule;
