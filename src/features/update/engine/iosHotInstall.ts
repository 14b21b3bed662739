/*
 * Replaces the scripts that the iOS host loads with those of a downloaded package. `install` leads
 * through download, unpacking into a sibling folder and the swap, so the installed folder stays
 * untouched until the new one has been checked. A step that can't go on throws an `Obstacle`,
 * which `install` turns into a result with a code. `state` follows the steps, and the report at
 * the end tells how far they came. Installations queue up behind `last`, because those of one
 * module share the same zip, `.new` and `.old` paths.
 */
import { createFolder, removeFolder } from '#/features/miniapp/packages/files';
import { fetchPackage } from '#/features/miniapp/packages/install';
import { tmpPath } from '#/features/miniapp/packages/paths';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import {
  SDK_UPDATE_ERR_GENERIC,
  SDK_UPDATE_ERR_IOS_HOT_INSTALL_INCOMPLETE,
  SDK_UPDATE_ERR_IOS_HOT_REMOVE_DEST_FAILED,
  SDK_UPDATE_SUCCESS_CODE,
} from './constants';
import {
  finalizeIosHotInstallGuard,
  type IosHotInstallSnapshot,
  removeIosHotUpdateDestDirectory,
  reportIosHotUpdateInstallTelemetry,
  rollbackIncompleteIosHotInstall,
  summarizeIosHotResourceUrl,
  validateIosHotInstallSnapshot,
} from './iosInstallGuard';
import { hasDigest } from './scriptPackage';
import type { HotUpdateInfo, UpdateResult } from './updateRecords';
import { getUpdateI18nString } from './updateTexts';

/** Why an installation ends early. */
class Obstacle extends Error {
  /**
   * `failReason` goes into the report, while the translated message and the code reach the caller
   * in the `UpdateResult`.
   */
  constructor(
    readonly failReason: string,
    readonly code: number = SDK_UPDATE_ERR_GENERIC,
    text: 'downloadFailed' | 'hotUpdateFailed' = 'hotUpdateFailed',
  ) {
    super(getUpdateI18nString(text));
  }
}

/**
 * Changed while the installation runs and copied into the report when that is written, so `step`
 * names the stage that failed.
 */
interface Installation {
  step: 'download' | 'unpack' | 'replace' | 'done';
  snapshot?: IosHotInstallSnapshot;
}

/** Where the host looks for scripts that are newer than those of the installation. */
const folderOf = (moduleName: string) => `${KivMaNativeApi.getRootPath()}/Documents/hotUpdate/${moduleName}`;

async function download({ resourceUrl, sha256 }: HotUpdateInfo, zip: string): Promise<void> {
  await createFolder(tmpPath);
  const { code } = await fetchPackage(resourceUrl ?? '', zip);
  if (code !== 0) throw new Obstacle('download_failed', SDK_UPDATE_ERR_GENERIC, 'downloadFailed');
  // Compared before unpacking, so a package that differs doesn't get as far as the `.new` folder.
  if (sha256 && !(await hasDigest(zip, sha256))) throw new Obstacle('digest_differs');
}

async function clear(folder: string): Promise<void> {
  if (!(await removeIosHotUpdateDestDirectory(folder)).ok)
    throw new Obstacle('remove_failed', SDK_UPDATE_ERR_IOS_HOT_REMOVE_DEST_FAILED);
}

async function unpack(zip: string, folder: string, bundleModuleName: string, version: string, install: Installation) {
  // Leftovers would mix with the new files: an old `assets` folder could make a package without
  // pictures look complete.
  await clear(folder);
  const incomplete = (reason: string) => new Obstacle(reason, SDK_UPDATE_ERR_IOS_HOT_INSTALL_INCOMPLETE);
  await createFolder(folder);
  if ((await KivMaNativeApi.unZipFile(zip, folder)).code !== 0) throw incomplete('unzip_failed');
  // Kept before it is judged, so the report of a refused package still lists what was found in it.
  install.snapshot = await finalizeIosHotInstallGuard({ unzipDestPath: folder, bundleModuleName, version });
  const { ok, failReason = '' } = validateIosHotInstallSnapshot(install.snapshot);
  if (!ok) throw incomplete(failReason);
  // Written beside the scripts before the swap, so the version and the scripts it names move into
  // place together.
  const named = await KivMaNativeApi.writeStringToFile(version, `${folder}/version.txt`);
  if (named.code !== 0) throw incomplete('version_not_written');
}

/** The scripts of before come back when the new ones can't take their place. */
async function replace(folder: string, newer: string): Promise<void> {
  const former = `${folder}.old`;
  // An `.old` folder that stayed behind would stand in the way of the move below.
  await clear(former);
  // Before the first update there is no folder: then nothing is moved aside, and nothing has to
  // come back.
  const isThere = (await KivMaNativeApi.fileExistsAtPath(folder)).exists;
  if (isThere && (await KivMaNativeApi.moveItemAtPath(folder, former)).code !== 0)
    throw new Obstacle('remove_failed', SDK_UPDATE_ERR_IOS_HOT_REMOVE_DEST_FAILED);
  if ((await KivMaNativeApi.moveItemAtPath(newer, folder)).code !== 0) {
    if (isThere) await KivMaNativeApi.moveItemAtPath(former, folder);
    throw new Obstacle('move_failed', SDK_UPDATE_ERR_IOS_HOT_INSTALL_INCOMPLETE);
  }
  // Comes last, since until the second move has succeeded this folder holds the scripts to return
  // to.
  await removeFolder(former);
}

async function install(info: HotUpdateInfo, moduleName: string): Promise<UpdateResult> {
  const [folder, zip] = [folderOf(moduleName), `${tmpPath}/${moduleName}_scripts.zip`];
  // A sibling of the installed folder, so the swap renames folders instead of copying files.
  const newer = `${folder}.new`;
  const version = info.version ?? '';
  const state: Installation = { step: 'download' };
  const report = (outcome: string, failReason?: string) =>
    reportIosHotUpdateInstallTelemetry({
      ...state,
      outcome,
      version,
      bundleModuleName: moduleName,
      failReason,
      resourceUrlSummary: summarizeIosHotResourceUrl(info.resourceUrl),
    });
  try {
    await download(info, zip);
    state.step = 'unpack';
    await unpack(zip, newer, moduleName, version, state);
    state.step = 'replace';
    await replace(folder, newer);
    state.step = 'done';
    report('success');
    return { success: true, code: SDK_UPDATE_SUCCESS_CODE, message: getUpdateI18nString('hotUpdateCompleted') };
  } catch (error) {
    // An `Obstacle` brings all three. A plain error with the message "cancelled" has neither code
    // nor reason, so it yields the generic code and "cancelled" as both reason and message. A
    // thrown text becomes the message itself.
    const { message = String(error), code = SDK_UPDATE_ERR_GENERIC, failReason = message } = error as Partial<Obstacle>;
    report('failed', failReason);
    // Clears the unpacked folder alone; bringing back the former scripts is the business of
    // `replace`.
    await rollbackIncompleteIosHotInstall(newer);
    return { success: false, code, message };
  } finally {
    // The zip goes after success and failure alike, so the next download starts without it.
    await removeFolder(zip);
  }
}

let last: Promise<unknown> = Promise.resolve();

/** Downloads scripts and puts them in place of the installed ones, one package after the other. Never rejects. */
export function installScriptsOnIos(info: HotUpdateInfo, moduleName: string): Promise<UpdateResult> {
  const result = last.then(() => install(info, moduleName));
  // The next call waits for this one, even when it concerns another module. A failed installation
  // resolves too, so it doesn't block those behind it.
  last = result;
  return result;
}
