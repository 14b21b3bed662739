import type { DownloadTask } from '#/host/KivDownloadUtil';
import { KivStorageUtil } from '#/host/KivStorageUtil';
import { uuid } from '#/shell/utils';
import type { ContentGroups } from './localDataModel';

/** The folder of the store's content; nothing where the host has none. */
export async function getSceneFile(): Promise<string | undefined> {
  const root = (await KivStorageUtil.getAppPath().catch(() => null))?.externalRootDir;
  return root && `${root}/scene`;
}

/** File systems take no longer names. */
const LONGEST_ENDING = 100;

/** What comes from outside may name a file, never a way out of its folder. */
const inName = (text: string): string =>
  text.replace(/[^\w-]/g, (sign) => `%${sign.charCodeAt(0).toString(16).padStart(2, '0')}`).slice(0, LONGEST_ENDING);

/** One task for each file of the chosen groups. */
export const downloadTasksOf = (groups: ContentGroups, keys: readonly string[], sceneFile: string): DownloadTask[] =>
  keys.flatMap((group) =>
    (groups[group]?.list ?? []).map(({ id, url }) => ({
      id,
      url,
      savePath: `${sceneFile}/${inName(group)}/${uuid()}.${inName(url.split('.').at(-1) ?? '')}`,
      group,
    })),
  );
