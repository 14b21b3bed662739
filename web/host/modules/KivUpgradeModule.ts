/*
 * Answers upgrade questions from the settings of the played updates and passes the progress of a
 * played download on as events.
 */
import type { KivUpgradeModule } from '#/host/KivUpgrade';
import { emit } from '../events';
import { hasPackage, installsNothing, isForced, playDownload } from '../playedUpdates';

const nothing = () => {};

export default {
  updateUserId: nothing,
  updateUuid: nothing,
  updatePartner: nothing,
  setAutoDownloadWithWifi: nothing,
  autoCheckAndInstall: nothing,
  checkUpdate: nothing,
  hasNewVersion: async () => ({ hasUpgrade: hasPackage }),
  // This answer doesn't look at hasPackage, so it carries a URL even when hasNewVersion says there
  // is no upgrade.
  queryVersionInfo: async () => ({
    code: 0,
    data: { state: isForced ? 303 : 302, url: 'https://packages.selvo.example/selvo.apk', fileMd5: '' },
  }),
  async downloadApk() {
    try {
      await playDownload((progress) => emit('downloadApkProgress', { progress }));
      return { code: 0, data: '/cache/selvo.apk' };
    } catch (error) {
      // A failed download resolves with code -1, so callers have to check the code; installApk
      // rejects instead.
      return { code: -1, message: (error as Error).message };
    }
  },
  async installApk() {
    throw installsNothing();
  },
  setCurrentActivity: nothing,
} satisfies KivUpgradeModule;
