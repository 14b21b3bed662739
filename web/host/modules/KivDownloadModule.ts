import type { KivDownloadModule } from '#/host/KivDownloadUtil';
import { deleteGroup, download, downloadedFiles } from '../downloads';

const MB = 1024 * 1024;

export default {
  // What a closed page left unfinished is gone.
  async appStartReDownload() {},
  async queueDownloadFiles(tasks) {
    const results = await Promise.allSettled(tasks.map(download));
    const success = results.every(({ status }) => status === 'fulfilled');
    return { success, code: success ? 0 : 1 };
  },
  async getDownloadFilesSize() {
    const sizes = new Map<string, number>();
    for (const { group, size } of await downloadedFiles()) sizes.set(group, (sizes.get(group) ?? 0) + size);
    return Array.from(sizes, ([key, size]) => ({ key, mbSize: (size / MB).toFixed(2) }));
  },
  async queueDeleteFilesByGroup(groups) {
    return {
      groupDeleteResult: await Promise.all(groups.map(async (group) => ({ result: await deleteGroup(group) }))),
    };
  },
  async getAllCompletedCacheFilesWithoutAppCache() {
    const files = (await downloadedFiles()).filter(({ group }) => group !== 'appCache');
    return Object.fromEntries(files.map(({ url, savePath }) => [url, savePath]));
  },
} satisfies KivDownloadModule;
