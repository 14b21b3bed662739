import type { KivDownloadModule } from '#/host/KivDownloadUtil';
import { deleteGroup, download, downloadedFiles } from '../downloads';

const MB = 1024 * 1024;

export default {
  // What a closed page left unfinished is gone.
  async appStartReDownload() {},
  async queueDownloadFiles(tasks) {
    const results = await Promise.allSettled(tasks.map(download));
    const failures = results.flatMap((result) => (result.status === 'rejected' ? [result.reason] : []));
    // This is how a browser tells that the network was down.
    const isOffline = failures.some((error) => error instanceof TypeError);
    return { success: failures.length === 0, code: failures.length === 0 ? 0 : isOffline ? 1 : 2 };
  },
  async getDownloadFilesSize() {
    const sizes = new Map<string, number>();
    for (const { group, size } of await downloadedFiles()) sizes.set(group, (sizes.get(group) ?? 0) + size);
    // The smallest group counts too: what has no size can't be cleared.
    return Array.from(sizes, ([key, size]) => ({ key, mbSize: Math.ceil((size / MB) * 100) / 100 }));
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
