import { dbPath } from '#/features/miniapp/packages/database';
import { deletingLastPathComponent } from '#/features/miniapp/packages/files';
import { ostraRootPath } from '#/features/miniapp/packages/paths';
import { existenceOf, KivMaNativeApi } from '#/host/KivMaNativeApi';
import { KivNativeFileUtil } from '#/host/KivNativeFileUtil';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { KivStorageUtil } from '#/host/KivStorageUtil';

const MEGABYTE = 1024 * 1024;
/** What mini-apps have stored stays. On Android it lies among the caches. */
const keptPath = () => KivNativeFileUtil.getRootPath() + deletingLastPathComponent(dbPath);

/** What can be cleared, mini-apps included, in words: "12.3 MB"; nothing where the host can't measure it. */
export async function measureCache(): Promise<string> {
  const cachePath = KivNativeFileUtil.getCachePath();
  const keptThere = keptPath().startsWith(`${cachePath}/`) ? [keptPath()] : [];
  const sizes = await KivStorageUtil.getDirsSize([cachePath, ostraRootPath, ...keptThere]);
  if (!sizes.length) return '';
  const [caches = 0, miniApps = 0, kept = 0] = sizes.map((size) => Number(size) || 0);
  return `${(Math.ceil(((caches + miniApps - kept) / MEGABYTE) * 10) / 10).toFixed(1)} MB`;
}

/** Empties the application's own caches and those of its web views; false when something was left. */
export async function clearAllCache(): Promise<boolean> {
  await KivNativeUtil.clearWebViewCache();
  const cachePath = KivNativeFileUtil.getCachePath();
  if (!(await existenceOf(cachePath)).exists) return true;
  const { code, data: names = [] } = await KivMaNativeApi.contentsOfDirectoryAtPath(cachePath);
  const paths = names.map((name) => `${cachePath}/${name}`).filter((path) => path !== keptPath());
  const results = await KivStorageUtil.deleteDirs(paths);
  return code === 0 && results.every(Boolean);
}
