import { KivMiniAppConsole } from '#/features/miniapp/sdk/console';
import { getScriptsModule } from '#/host/updateModules';
import { isANDROID } from '#/shell/platform';
import { compareVersion } from '#/shell/utils/texts';
import { REPORTED_HOT_VERSION_STORAGE_KEY } from './constants';
import { keptText } from './keptText';
import { UpdateBridge } from './UpdateBridge';

type Version = string | number | null | undefined;

interface HotVersionQuestion {
  /** The host's name for the application's scripts. */
  bundleModuleName?: string;
  /** Stands for scripts whose version nobody knows. */
  fallbackHotVersion?: string | number | null;
}

const textOf = (version: Version) => String(version ?? '');

/** Orders two versions of scripts: -1 when the first is the lower one. No version is lower than any. */
export function compareHotVersions(first: Version, second: Version): -1 | 0 | 1 {
  const [a, b] = [textOf(first), textOf(second)];
  if (a && b) return compareVersion(a, b);
  return a ? 1 : b ? -1 : 0;
}

/** The scripts that were installed last. They run after the next start. */
const reported = keptText(REPORTED_HOT_VERSION_STORAGE_KEY);
/** Whether `reported` still tells the truth; unknown after a start. */
let isProven = false;

/** @public */
export const getReportedHotVersion = (): Promise<string> => reported.read();

export async function setReportedHotVersion(version: Version): Promise<void> {
  if (!textOf(version)) return;
  isProven = true;
  await reported.write(textOf(version));
}

export const persistReportedHotVersionAfterInstall = setReportedHotVersion;

export const clearReportedHotVersion = (): Promise<void> => reported.write('');

/** The version that runs, as far as the host knows. */
async function knownRunningVersion(bundleModuleName?: string): Promise<string> {
  if (isANDROID) return UpdateBridge.getBundleHotVersion(bundleModuleName);
  try {
    return textOf(await getScriptsModule()?.getBundleVersion?.(true));
  } catch (error) {
    KivMiniAppConsole.warn('[更新] 获取运行中的热更版本失败', error);
    return '';
  }
}

/**
 * A new package of the application brings scripts of its own, and the host refuses broken ones. Once after a start, the
 * version that was installed last is forgotten when it doesn't run after all: else nothing newer would be offered.
 */
async function proveReportedVersion(bundleModuleName?: string): Promise<void> {
  const version = await reported.read();
  if (isProven || !version) return;
  const running = await knownRunningVersion(bundleModuleName);
  // For the scripts of the installation Android may name no version.
  const holdsUpdate = running ? undefined : await UpdateBridge.hasLocalHotUpdate(bundleModuleName);
  const isKnown = Boolean(running) || holdsUpdate !== undefined;
  // Something may have been installed meanwhile.
  if (isProven || !isKnown) return;
  isProven = true;
  if (running ? compareHotVersions(running, version) !== 0 : !holdsUpdate) await clearReportedHotVersion();
}

/** The version to name when asking for updates: what was installed last, though it may wait for a restart. */
export async function getCurHotVersion({ bundleModuleName, fallbackHotVersion }: HotVersionQuestion): Promise<string> {
  await proveReportedVersion(bundleModuleName);
  return (
    (await reported.read()) || (await UpdateBridge.getBundleHotVersion(bundleModuleName)) || textOf(fallbackHotVersion)
  );
}

/** The version that runs. */
export const getRunningHotVersion = async ({
  bundleModuleName,
  fallbackHotVersion,
}: HotVersionQuestion): Promise<string> => (await knownRunningVersion(bundleModuleName)) || textOf(fallbackHotVersion);
