import { ostraRootPath } from '#/features/miniapp/packages/paths';
import { KivNativeFileUtil } from '#/host/KivNativeFileUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivStorageUtil } from '#/host/KivStorageUtil';

const MEGABYTE = 1024 * 1024;

/** What can be cleared, mini-apps included, in words: "12.3 MB"; nothing where the host can't measure it. */
export async function measureCache(): Promise<string> {
  const sizes = await KivStorageUtil.getDirsSize([KivNativeFileUtil.getCachePath(), ostraRootPath]);
  if (!sizes.length) return '';
  const bytes = sizes.reduce((sum: number, size) => sum + (Number(size) || 0), 0);
  return `${(Math.ceil((bytes / MEGABYTE) * 10) / 10).toFixed(1)} MB`;
}

/** Empties the application's own caches and those of its web views; false when something was left. */
export async function clearAllCache(): Promise<boolean> {
  await KivNativeUtil.clearWebViewCache();
  const results = await KivStorageUtil.deleteDirs([KivNativeFileUtil.getCachePath()]);
  return results.every(Boolean);
}
