import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { KivMiniAppUtil } from '#/host/KivMiniAppUtil';
import { logFilesTo, type MaFileResult } from '#/host/maFileResult';
import { KivMiniAppConsole } from '../sdk/console';
import { ostraRootPath, tmpPath } from './paths';

logFilesTo(KivMiniAppConsole);

/** Makes a folder, with those above it, unless something is there already. */
export async function createFolder(path: string, logPrefix?: string): Promise<boolean> {
  if ((await KivMaNativeApi.fileExistsAtPath(path)).exists) return true;
  return (await KivMaNativeApi.createFolderAtPath({ path }, logPrefix)).code === 0;
}

/** The folder that a path lies in. */
export function deletingLastPathComponent(path: string): string {
  const end = Math.max(path.lastIndexOf('/'), path.lastIndexOf('\\'));
  if (end < 0) return '.';
  return path.slice(0, end) || (path.startsWith('/') ? '/' : '\\');
}

/** What isn't there needs no removal. */
export const removeFolder = async (path: string): Promise<MaFileResult> =>
  (await KivMaNativeApi.fileExistsAtPath(path)).exists
    ? KivMaNativeApi.removeItemAtPath(path)
    : { code: 0, message: '成功' };

/** Removes every installed mini-app; they are downloaded again when they next open. */
export const removeAllMaFile = (): Promise<MaFileResult> => removeFolder(ostraRootPath);

/** Empties what the mini-apps have stored, except their own values. Answers the first failure. */
export async function clearCache(): Promise<MaFileResult> {
  const downloads = await removeFolder(tmpPath);
  if (downloads.code !== 0) return downloads;
  const installed = await removeAllMaFile();
  return installed.code === 0 ? KivMiniAppUtil.clearCache() : installed;
}
