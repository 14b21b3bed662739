/*
 * Keeps language files in localStorage, where a missing file or a failed write is answered with
 * code -1.
 */
import type { VexaKivI18nBundleFetcher } from '#/host/VexaKivI18nBundleFetcher';
import { launchOptions } from '../launchOptions';

/** Language files stand in the browser's storage, under their paths. */
export default {
  externalRootPath: '/selvo',
  getSystemLanguage: async () => launchOptions.language,
  // Takes the region out of the browser's language: `zh-Hans-CN` gives `CN`, and a bare `en` gives
  // an empty string.
  getSystemCountry: async () => /[-_]([A-Z]{2})\b/.exec(navigator.language)?.[1] ?? '',
  async readLocalJsonFile(path) {
    const data = localStorage.getItem(path);
    // Compared with null, because an empty stored file still exists.
    return data === null ? { code: -1, message: `${path} does not exist` } : { code: 0, data };
  },
  async writeLocalJsonFile({ jsonPath, jsonContent }) {
    try {
      localStorage.setItem(jsonPath, jsonContent);
      return { code: 0 };
    } catch (error) {
      return { code: -1, message: String(error) };
    }
  },
} satisfies VexaKivI18nBundleFetcher;
