/*
 * Examines and tidies what an iOS installation of scripts has unpacked, and logs how the
 * installation ended. `finalizeIosHotInstallGuard` looks for the expected files and records them
 * in a snapshot, from which `validateIosHotInstallSnapshot` decides whether the package is
 * complete. The same snapshot later goes into the log entry. The removal helpers report refusals
 * of the host as values, so the caller chooses whether one ends the installation.
 */
import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { IOS_NS_FILE_NO_SUCH_FILE_ERROR_CODE } from './constants';

interface Unpacked {
  /** The folder that the package was unpacked into. */
  unzipDestPath: string;
  bundleModuleName: string;
  version: string;
}

/** What a package has brought. */
export interface IosHotInstallSnapshot extends Unpacked {
  hasBundleFile: boolean;
  /**
   * Describes the folder after the tidying: false when there was no byte code or when it has been
   * removed.
   */
  hasPrecompiledBundle: boolean;
  hasAssetsDir: boolean;
  stalePrecompiledRemoved: boolean;
}

const { log, warn, error } = KivMiniAppConsole;
const exists = async (path: string) => (await KivMaNativeApi.fileExistsAtPath(path)).exists;

const bundlePath = (folder: string, moduleName: string) => `${folder}/${moduleName}.js`;
const precompiledBundlePath = (folder: string, moduleName: string) => `${folder}/${moduleName}.hbc`;

async function inspectIosHotInstallFiles(folder: string, moduleName: string) {
  // The three questions don't depend on each other, so they are asked together.
  const [hasBundleFile, hasPrecompiledBundle, hasAssetsDir] = await Promise.all([
    exists(bundlePath(folder, moduleName)),
    exists(precompiledBundlePath(folder, moduleName)),
    exists(`${folder}/assets`),
  ]);
  return { hasBundleFile, hasPrecompiledBundle, hasAssetsDir };
}

/** Looks at what was unpacked. Byte code beside a script may be older, and the host would load it first. */
export async function finalizeIosHotInstallGuard(unpacked: Unpacked): Promise<IosHotInstallSnapshot> {
  const { unzipDestPath, bundleModuleName } = unpacked;
  const found = await inspectIosHotInstallFiles(unzipDestPath, bundleModuleName);
  const snapshot = { ...unpacked, ...found, stalePrecompiledRemoved: false };
  // Byte code is removed only beside a script. Where it came alone it stays, and the validation
  // then refuses the package for its missing script.
  if (!found.hasPrecompiledBundle || !found.hasBundleFile) return snapshot;
  const removed = await KivMaNativeApi.removeItemAtPath(precompiledBundlePath(unzipDestPath, bundleModuleName));
  // The flags follow the removal: a package with both files ends with `hasPrecompiledBundle` false
  // and `stalePrecompiledRemoved` true.
  if (removed.code === 0) return { ...snapshot, hasPrecompiledBundle: false, stalePrecompiledRemoved: true };
  warn('[iOS热更安装] 移除预编译包失败', removed);
  return snapshot;
}

export function validateIosHotInstallSnapshot(
  snapshot: Pick<IosHotInstallSnapshot, 'hasBundleFile' | 'hasAssetsDir'>,
): {
  ok: boolean;
  failReason?: string;
} {
  // The script is judged first, so a package that lacks both script and pictures is reported as
  // `bundle_missing`.
  if (!snapshot.hasBundleFile) return { ok: false, failReason: 'bundle_missing' };
  return snapshot.hasAssetsDir ? { ok: true } : { ok: false, failReason: 'assets_dir_missing' };
}

/** What isn't there counts as removed. */
export async function removeIosHotUpdateDestDirectory(path: string) {
  const { code, message } = await KivMaNativeApi.removeItemAtPath(path);
  if (code === 0) return { ok: true };
  // The host answers with an error code for a missing path, yet that is the usual case for `.new`
  // and `.old` folders and must not stop an installation.
  return code === IOS_NS_FILE_NO_SUCH_FILE_ERROR_CODE ? { ok: true, notFound: true } : { ok: false, code, message };
}

export async function rollbackIncompleteIosHotInstall(path: string): Promise<void> {
  const removed = await removeIosHotUpdateDestDirectory(path);
  // A refusal is just logged, so the caller still returns the failure that made the cleaning
  // necessary.
  if (!removed.ok) warn('[iOS热更安装] 清理未完成的安装失败', removed);
}

/** An address for the log: its query may hold what proves who asks. */
export function summarizeIosHotResourceUrl(url?: string | null): string | undefined {
  if (!url) return undefined;
  // Drops a name before `@` and everything from `?` or `#` on. If `me@x/a.zip?k=1` follows the
  // `https` scheme, the scheme and `x/a.zip` remain, with `len=22` for the whole address.
  const [, scheme, plain] = /^(https?:\/\/)(?:[^/?#@]*@)?([^?#]+)/i.exec(url) ?? [];
  // Without a match the text itself stays out of the log, and its length is all that is told.
  return plain ? `${scheme}${plain}(len=${url.length})` : `invalid_url(len=${url.length})`;
}

interface Telemetry {
  /** "success", or what kind of failure. */
  outcome: string;
  /** How far the installation came. */
  step: string;
  version: string;
  bundleModuleName: string;
  failReason?: string;
  snapshot?: IosHotInstallSnapshot;
  resourceUrlSummary?: string;
}

/** Notes how an installation ended, once its result is on its way. */
export function reportIosHotUpdateInstallTelemetry({ snapshot, ...fields }: Telemetry): void {
  // The caller passes a new object for each report, so later changes of its state don't alter the
  // delayed entry.
  setTimeout(() => {
    const { hasBundleFile, hasPrecompiledBundle, hasAssetsDir, stalePrecompiledRemoved } = snapshot ?? {};
    // Picks the flags alone, since module and version are already among the other fields. Without
    // a snapshot this is undefined, and the entry gets no `snapshot` key.
    const found = snapshot && { hasBundleFile, hasPrecompiledBundle, hasAssetsDir, stalePrecompiledRemoved };
    const write = fields.outcome === 'success' ? log : error;
    write('[iOS热更安装埋点]', { ...fields, platform: 'iOS', ...(found && { snapshot: found }) });
  });
}
