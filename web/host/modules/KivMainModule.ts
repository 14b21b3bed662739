/*
 * Answers which kind of device the page plays and whether new scripts are on offer. Both are
 * settled when the module loads, from the launch options and the played updates, so repeated calls
 * agree until the page is reloaded.
 */
import type { KivMainModule } from '#/host/KivMainUtil';
import type { ScriptsModule } from '#/host/updateModules';
import { launchOptions } from '../launchOptions';
import { hasScripts, installsNothing } from '../playedUpdates';

/** The host's names for the kinds of devices. */
const clientTypes: Record<string, string> = {
  APP: 'app',
  PDA: 'pda',
  PAD: 'pad',
  PAD2: 'pad2',
  LARGE_SCREEN: 'largeScreen',
};
/**
 * A client missing from the table counts as 'app': 'PAD2' gives 'pad2', 'TV' gives 'app'.
 */
const clientType = clientTypes[launchOptions.client] ?? 'app';

const newScripts = { versionCode: '99.1', moduleCode: 'Selvo', zipPath: '', upgradeLevel: '3' };

export default {
  getClientType: async () => clientType,
  getClientTypeSync: () => clientType,
  reloadBundle: async () => location.reload(),
  // jsonData is a JSON list in both cases, with one entry beside code 1 and '[]' beside code 0, so
  // a caller can parse it before looking at the code.
  checkHotUpdate: async () => ({
    code: hasScripts ? 1 : 0,
    message: '',
    jsonData: JSON.stringify(hasScripts ? [newScripts] : []),
    moduleCode: newScripts.versionCode,
  }),
  // Resolves with code -1 instead of rejecting, and reloads nothing.
  downloadAndReloadBundle: async () => ({ code: -1, success: false, message: installsNothing().message }),
  hasLocalHotUpdate: async () => false,
  clearLocalHotUpdate: async () => undefined,
  getGrayVersion: async () => null,
  getBundleVersion: async () => null,
  setSoftInputMode() {},
  keyboardManagerEnable() {},
} satisfies KivMainModule & ScriptsModule;
