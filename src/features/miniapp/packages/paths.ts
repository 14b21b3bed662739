import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { isIOS } from '#/shell/platform';

const root = KivMaNativeApi.getRootPath().replace(/\/$/, '');

export const tmpPath = `${root}${isIOS ? '/tmp' : '/cache'}/kiv_mini_app`;
export const ostraRootPath = `${root}${isIOS ? '/Documents/ostra' : '/files/kiv_mini_app'}`;

/** Names come from menus, messages and the platform. None may lead out of the folder that it names something in. */
const nameIn = (text: string) => String(text).replace(/^\.+$|[/\\\0]/g, '_');

/** The folder of a mini-app's version. */
export const getOstraPath = (uid: string, version: string): string =>
  `${ostraRootPath}/${nameIn(uid)}/${nameIn(version)}`;

/** Its installed files. */
export const getOstraCurDistPath = (uid: string, version: string): string => `${getOstraPath(uid, version)}/cur`;

/** The files that it had, while they are replaced. */
export const getOstraBackupDistPath = (uid: string, version: string): string => `${getOstraPath(uid, version)}/backup`;

/** The page that opens. */
export const getOstraCurEnterPath = (uid: string, version: string): string =>
  `${getOstraCurDistPath(uid, version)}/dist/index.html`;

/** The package while it is being downloaded. */
export const getOstraDownloadTempPath = (uid: string, version: string): string =>
  `${tmpPath}/${nameIn(uid)}_${nameIn(version)}_disk.zip`;

/** The same file as Android's downloader names it, from its cache or its files on. */
export const getAndroidRelativePath = (path: string, isTmp: boolean): string =>
  path.replace(isTmp ? tmpPath : ostraRootPath, () => '/kiv_mini_app');
