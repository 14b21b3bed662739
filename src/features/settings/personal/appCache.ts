import { KivNativeFileUtil } from '#/host/KivNativeFileUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivStorageUtil } from '#/host/KivStorageUtil';

const MEGABYTE = 1024 * 1024;
const folders = () => [KivNativeFileUtil.getCachePath()];

/** What can be cleared, in words: "12.3 MB". */
export async function measureCache(): Promise<string> {
  const sizes = await KivStorageUtil.getDirsSize(folders());
  const bytes = sizes.reduce((sum: number, size) => sum + (Number(size) || 0), 0);
  return `${(bytes / MEGABYTE).toFixed(1)} MB`;
}

/** Empties the application's own caches and those of its web views; false when something was left. */
export async function clearAllCache(): Promise<boolean> {
  await KivNativeUtil.clearWebViewCache();
  const results = await KivStorageUtil.deleteDirs(folders());
  return results.every(Boolean);
}
