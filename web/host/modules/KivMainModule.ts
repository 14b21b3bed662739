import type { KivMainModule } from '#/host/KivMainUtil';
import { launchOptions } from '../launchOptions';

/** The host's names for the kinds of devices. */
const clientTypes: Record<string, string> = {
  APP: 'app',
  PDA: 'pda',
  PAD: 'pad',
  PAD2: 'pad2',
  LARGE_SCREEN: 'largeScreen',
};
const clientType = clientTypes[launchOptions.client] ?? 'app';

export default {
  getClientType: async () => clientType,
  getClientTypeSync: () => clientType,
  reloadBundle: () => location.reload(),
  // A page is always the newest one.
  checkHotUpdate: async () => ({ code: 0, message: '', jsonData: '[]' }),
  downloadAndReloadBundle: async () => ({ code: -1, success: false }),
  setSoftInputMode() {},
  keyboardManagerEnable() {},
} satisfies KivMainModule;
