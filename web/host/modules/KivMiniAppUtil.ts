import type { KivMiniAppUtilModule } from '#/host/KivMiniAppUtil';
import { pVer } from '#/shell/config';
import { isRecord } from '#/shell/utils/records';
import { note } from '../journal';
import Clipboard from './Clipboard';
import KivNetworkModule from './KivNetworkModule';

const nameOf = (key: string) => `selvo-mini-apps/${key}`;

export default {
  // The page has a key of its own, and a script that anyone can read is no place for one.
  ownsKey: true,
  initSdk() {},
  getLocalValue: async (key) => localStorage.getItem(nameOf(key)),
  saveLocalValue: async (key, value) => localStorage.setItem(nameOf(key), value),
  deleteLocalValue: async (key) => localStorage.removeItem(nameOf(key)),
  getTarnDefaultParams: async () => ({ ...(await KivNetworkModule.tarnDefaultParams()), clientVersionBuild: pVer }),
  hmacSha256: (form) => KivNetworkModule.hmacSha256(form),
  saveLog: (line) => note({ tag: 'miniApps', message: line }),
  // The browser looks after its own.
  clearCache: async () => ({ code: 0 }),
  saveClipboard: (params) => Clipboard.setString(String(isRecord(params) ? (params.text ?? '') : (params ?? ''))),
} satisfies KivMiniAppUtilModule;
