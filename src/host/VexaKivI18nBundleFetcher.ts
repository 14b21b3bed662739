/*
 * Asks the host for the device's language and country, and reads and writes the text file of a
 * language. The language tag is reduced to the application's own codes; the file calls derive
 * their path from the host's root folder and a language code. Where the host or a method is
 * missing, the questions answer an empty string and the file calls a result with code -1.
 */
import { isANDROID } from '#/shell/platform';
import { hostService } from './hostService';
import type { NativeResult } from './resCode';

/** The host's language settings and the files that keep downloaded texts. */
export interface VexaKivI18nBundleFetcher {
  externalRootPath: string;
  /** Language, script and region of the device, joined by "-"; only the language is always there. */
  getSystemLanguage(): Promise<string>;
  getSystemCountry(): Promise<string>;
  readLocalJsonFile(path: string): Promise<NativeResult<string>>;
  writeLocalJsonFile(file: { jsonPath: string; jsonContent: string }): Promise<NativeResult>;
}

const LanguageEnum = { zhCN: 'zh-CN', zhHK: 'zh-HK', enUS: 'en-US' } as const;

/**
 * Keys are in lower case because the lookup lowers the tag first.
 */
const LanguageTransEnum: Record<string, string> = {
  'zh-hans': LanguageEnum.zhCN,
  'zh-hant': LanguageEnum.zhHK,
  'zh-tw': LanguageEnum.zhHK,
};

const host = () => hostService<VexaKivI18nBundleFetcher>('VexaKivI18nBundleFetcher');
const missing = { code: -1, message: '当前方法底层未引入' };

export const NativeUtils = {
  /** The device's language as one of ours, as far as it is one. */
  async getSystemLanguage(): Promise<string> {
    const tag = (await host()?.getSystemLanguage?.()) ?? '';
    const parts = tag.split('-');
    // Three parts lose their region: "zh-Hans-CN" becomes "zh-Hans" and then "zh-CN". A tag of
    // two, such as "zh-HK", stays whole, misses the table and is returned as it is.
    const base = parts.length === 3 ? parts.slice(0, 2).join('-') : tag;
    if (parts[0] === 'zh') return LanguageTransEnum[base.toLowerCase()] ?? base;
    // "en-GB" too becomes "en-US"; "fr-FR" and an empty tag pass unchanged.
    return parts[0] === 'en' ? LanguageEnum.enUS : base;
  },

  getSystemCountry: async (): Promise<string> => (await host()?.getSystemCountry?.()) ?? '',

  getLocalLangJsonSaveDir: (): string =>
    `${host()?.externalRootPath}${isANDROID ? '/files/i18n/lang' : '/Documents/files/i18n/lang'}`,

  getLocalJsonPath: (langCode: string): string => `${NativeUtils.getLocalLangJsonSaveDir()}/${langCode}.json`,

  readLocalJsonFile: async (langCode: string): Promise<NativeResult<string>> =>
    (await host()?.readLocalJsonFile?.(NativeUtils.getLocalJsonPath(langCode))) ?? missing,

  writeLocalJsonFile: async (langCode: string, jsonContent: string): Promise<NativeResult> =>
    (await host()?.writeLocalJsonFile?.({ jsonPath: NativeUtils.getLocalJsonPath(langCode), jsonContent })) ?? missing,
};
