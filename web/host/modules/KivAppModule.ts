/*
 * Gives the application its shortcuts and tells it what it was launched with. The data is the same
 * for both systems and only the shape differs: iOS gets a bare list and its long launch keys,
 * Android a wrapped result and short keys.
 */
import type { KivAppModule } from '#/host/KivAppUtil';
import { readShortcuts, takeLaunchTarget, writeShortcuts } from '../homeScreen';
import { launchOptions } from '../launchOptions';
import { keptPush } from '../pushMessages';

const isIOS = launchOptions.os === 'ios';

export default {
  async editShortcut(shortcuts) {
    writeShortcuts(shortcuts);
    return { code: 0, message: '成功' };
  },
  getShortcuts: async () => (isIOS ? readShortcuts() : { code: 0, data: readShortcuts() }),
  async getAppLaunchOptions() {
    const { shortcut, url } = takeLaunchTarget();
    const [shortcutKey, urlKey] = isIOS
      ? ['UIApplicationLaunchOptionsShortcutItemKey', 'UIApplicationLaunchOptionsURLKey']
      : ['shortcut', 'urlScheme'];
    // Only iOS gets a push this way; on Android this is `false`, which spreads to nothing below.
    const push = isIOS && (await keptPush());
    return {
      ...(shortcut && { [shortcutKey]: shortcut }),
      ...(url && { [urlKey]: { url } }),
      ...(push && { UIApplicationLaunchOptionsRemoteNotificationKey: push }),
    };
  },
} satisfies KivAppModule;
