/*
 * Installs a page given as a string by writing its file and recording its version in the local
 * database, with no download.
 */
import { initDatabase, saveOstraVersionInfo } from '#/features/miniapp/packages/database';
import { createFolder } from '#/features/miniapp/packages/files';
import { getOstraCurDistPath, getOstraCurEnterPath } from '#/features/miniapp/packages/paths';
import { AppTypeEnum, ResourceStatusEnum } from '#/features/miniapp/sdk/enums';
import { Global } from '#/features/miniapp/sdk/Global';
import { miniAppsReady } from '#/features/miniapp/sdk/miniAppsReady';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';

const version = '1.0.0';

/** Puts a small mini-app of one page onto this device, out of reach of the platform, which doesn't know it. */
export async function installMiniApp(uid: string, document: string): Promise<void> {
  await miniAppsReady();
  // Names under .invalid never resolve, so requests to this host can't reach a server.
  Global.host = 'https://platform.invalid';
  await initDatabase();
  await createFolder(`${getOstraCurDistPath(uid, version)}/dist`);
  await KivMaNativeApi.writeStringToFile(document, getOstraCurEnterPath(uid, version));
  // Recorded last: if the folder or the file fails, the promise rejects and no version without its
  // page is listed.
  await saveOstraVersionInfo({
    uid,
    version,
    resourceUrl: '/',
    resourceStatus: ResourceStatusEnum.normal,
    applicationType: AppTypeEnum.miniApp,
  });
}
