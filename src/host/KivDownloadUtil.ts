import { androidOnly } from './androidOnly';
import { hostService, patience } from './hostService';

export interface DownloadTask {
  id: string;
  url: string;
  savePath: string;
  group: string;
}

interface DownloadGroupSize {
  /** The group. */
  key: string;
  mbSize: number | string;
}

export interface KivDownloadModule {
  appStartReDownload(): Promise<void>;
  /** Code 1 is a failure of the network. */
  queueDownloadFiles(tasks: readonly DownloadTask[]): Promise<{ success: boolean; code: number }>;
  getDownloadFilesSize(): Promise<DownloadGroupSize[]>;
  queueDeleteFilesByGroup(groups: readonly string[]): Promise<{ groupDeleteResult: { result: boolean }[] }>;
  /** Local paths by address. */
  getAllCompletedCacheFilesWithoutAppCache(): Promise<Record<string, string>>;
}

const slow = {
  appStartReDownload: patience.open,
  queueDownloadFiles: patience.open,
  queueDeleteFilesByGroup: patience.work,
};
const host = () =>
  androidOnly(hostService<KivDownloadModule>('KivDownloadModule', slow) as KivDownloadModule | undefined);

/** The host's background downloads. Only Android has them; elsewhere every operation resolves with nothing. */
export const KivDownloadUtil = {
  /** Takes up what the last run left unfinished. */
  appStartReDownload: async () => host()?.appStartReDownload(),
  queueDownloadFiles: async (tasks: readonly DownloadTask[] = []) => host()?.queueDownloadFiles(tasks),
  getDownloadFilesSize: async () => host()?.getDownloadFilesSize(),
  queueDeleteFilesByGroup: async (groups: readonly string[] = []) => host()?.queueDeleteFilesByGroup(groups),
  getAllCompletedCacheFilesWithoutAppCache: async () => host()?.getAllCompletedCacheFilesWithoutAppCache(),
};
