/*
 * Answers for script updates in a host that can't install them: there is no local update to find
 * or clear, and both ways to install are refused with the message of `installsNothing`.
 */
import type { HotUpdateBridgeModule } from '#/host/updateModules';
import { installsNothing } from '../playedUpdates';
import KivUpdate from './KivUpdate';

const refuse = async () => ({ code: -1, message: installsNothing().message, jsonData: '' });

export default {
  hasLocalHotUpdate: async () => false,
  clearLocalHotUpdate: async () => ({ code: 1, message: '', jsonData: '' }),
  normalizeUpgradeInfo: async (info) => info,
  downloadAndInstall: refuse,
  downloadAndInstallRollback: refuse,
  getBundleHotVersion: async () => null,
  getNativeBuildVersion: KivUpdate.getNativeBuildVersion,
} satisfies HotUpdateBridgeModule;
