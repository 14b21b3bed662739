/*
 * Plays an app update in a browser: a download passes its progress on as events and answers with a
 * cache path, installing throws, and exiting or restarting shows the home screen or reloads the
 * page.
 */
import type { KivUpdateModule } from '#/host/updateModules';
import { pVer } from '#/shell/config';
import { emit } from '../events';
import { showHomeScreen } from '../homeScreen';
import { installsNothing, playDownload } from '../playedUpdates';

export default {
  getNativeBuildVersion: async () => pVer,
  async downloadFileToCache(_url, fileName, taskId) {
    // The task's id travels with each progress event, so that listeners can tell downloads apart.
    await playDownload((progress) => emit('updateDownloadProgress', { taskId, progress }));
    return { localPath: `/cache/${fileName}` };
  },
  async installApk() {
    throw installsNothing();
  },
  exitApp: async () => showHomeScreen(),
  restartApp: async () => location.reload(),
} satisfies KivUpdateModule;
