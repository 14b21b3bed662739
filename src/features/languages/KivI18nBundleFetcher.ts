import { NativeUtils } from '#/host/VexaKivI18nBundleFetcher';
import type { LanguageData } from '#/i18n/i18n';
import { recall, remember } from '#/shell/storage';
import type { LanguageUpdate, LanguageUpdateQuery, SupportedLanguages } from './internationalizationService';
import {
  compareLongString,
  getLocalLangData,
  getLocalVersionId,
  LANG_DEFAULT_VERSION,
  TAG,
  updateLocalJsonAndVersionId,
  updateLocalVersionId,
  type VersionId,
} from './languageFiles';

const LOCAL_LANG_CODE_KEY = 'KivI18nBundleFetcher-LocalLangCode';

const CurVersionTypeEnum = { original: 'original', local: 'local' } as const;
type CurVersionType = keyof typeof CurVersionTypeEnum;

const LangCodeTypeEnum = {
  default: 'default',
  serviceDefault: 'serviceDefault',
  system: 'system',
  cache: 'cache',
} as const;
type LangCodeType = keyof typeof LangCodeTypeEnum;

const EntryDataType = { update: 'update', full: 'full' } as const;
type EntryDataType = keyof typeof EntryDataType;

interface StartLanguage {
  langCode: string;
  langCodeType: LangCodeType;
}

interface CurVersionInfo {
  curVersionId: VersionId;
  curVersionType: CurVersionType;
}

/** What the application gives the fetcher. */
export interface FetcherConfig {
  productCode: string;
  /** The texts that the application was built with. */
  loadOriginalLangDataHandle(langCode: string): Promise<LanguageData | null>;
  getOriginalLangVersionInfoCb(): Readonly<Record<string, { versionId: string }>>;
  checkLangUpdateHandle(query: LanguageUpdateQuery): Promise<{ success: boolean; data?: LanguageUpdate } | null>;
  getClientSupportLangListHandle(): Promise<SupportedLanguages | null>;
}

const config: Partial<FetcherConfig> = {};

const entryListToData = (entryList: LanguageUpdate['entryList']): LanguageData =>
  Object.fromEntries(entryList.map(({ resourceCode, text }) => [resourceCode, text]));

const originalVersionId = (langCode: string): VersionId =>
  config.getOriginalLangVersionInfoCb?.()[langCode]?.versionId ?? LANG_DEFAULT_VERSION;

interface InForce {
  curVersionId: VersionId;
  /** The texts of the language's file; null while those built in are in force. */
  localData: LanguageData | null;
}

async function findInForce(langCode: string): Promise<InForce | null> {
  const version = await KivI18nBundleFetcher.getCurVersionInfoByLangCode(langCode);
  console.log(TAG, '当前语言包版本信息', version);
  if (!version) return null;
  const localData = version.curVersionType === 'local' ? await getLocalLangData(langCode) : null;
  // The service answers what changed since a version. After a lost file that must be the built-in one,
  // or the texts of the file would never come again.
  return { curVersionId: localData ? version.curVersionId : originalVersionId(langCode), localData };
}

/** All texts of a language: those in force, with the given entries written over them. */
async function getNewLangData(
  langCode: string,
  { localData }: InForce,
  entryList: LanguageUpdate['entryList'] = [],
): Promise<LanguageData | null> {
  if (!config.loadOriginalLangDataHandle) {
    console.error(TAG, '初始化时未配置loadOriginalLangDataHandle');
    return null;
  }
  let data = localData;
  if (!data) {
    data = await config.loadOriginalLangDataHandle(langCode);
    console.log(TAG, '加载代码词条');
  }
  return data && { ...data, ...entryListToData(entryList) };
}

/** Keeps the texts of each language current between two releases of the application, and chooses the first language. */
export const KivI18nBundleFetcher = {
  EntryDataType,
  LangCodeType: LangCodeTypeEnum,

  init(settings: FetcherConfig): void {
    Object.assign(config, settings);
  },

  /** The language to start with: the last choice, else the device's, as far as the service supports them. */
  async initLanguage(defaultCode: string): Promise<StartLanguage> {
    let { langCode, langCodeType } = await KivI18nBundleFetcher.getCacheLangCode();
    const supported = await KivI18nBundleFetcher.checkLangCodeSupported(langCode);
    if (supported) {
      langCode = supported.langCode;
      if (supported.isDefault) langCodeType = 'serviceDefault';
    } else if (langCodeType === 'system') {
      langCode = defaultCode;
      langCodeType = 'default';
    }
    return { langCode: KivI18nBundleFetcher.formatLangCode(langCode), langCodeType };
  },

  async checkLangCodeSupported(langCode: string): Promise<{ langCode: string; isDefault: boolean } | null> {
    if (!config.getClientSupportLangListHandle) {
      console.error(TAG, '初始化为设置getClientSupportLangListHandle');
      return null;
    }
    const languages = await config.getClientSupportLangListHandle();
    if (!languages?.supportLangList?.length) {
      console.warn(TAG, 'getClientSupportLangListHandle返回的客户端支持的语言列表获取失败，或者列表为空');
      return null;
    }
    if (languages.supportLangList.some((language) => language.langCode === langCode)) {
      return { langCode, isDefault: false };
    }
    const { defaultLangCode } = languages;
    console.warn(TAG, `客户端不支持当前语言（${langCode}），切换到客户端支持的默认语言（${defaultLangCode}）`);
    return { langCode: defaultLangCode, isDefault: true };
  },

  /** The last choice, or the device's language when there is none. */
  async getCacheLangCode(): Promise<StartLanguage> {
    const stored = await KivI18nBundleFetcher.getLocalLangCode();
    return stored?.trim()
      ? { langCode: stored, langCodeType: 'cache' }
      : { langCode: await KivI18nBundleFetcher.getSystemLanguage(), langCodeType: 'system' };
  },

  getLocalLangCode: (): Promise<string | null> => recall(LOCAL_LANG_CODE_KEY),

  async setLocalLangCode(langCode: string): Promise<void> {
    void remember(LOCAL_LANG_CODE_KEY, KivI18nBundleFetcher.formatLangCode(langCode));
  },

  getSystemLanguage: async (): Promise<string> =>
    KivI18nBundleFetcher.formatLangCode(await NativeUtils.getSystemLanguage()),

  getSystemCountry: (): Promise<string> => NativeUtils.getSystemCountry(),

  formatLangCode: (langCode: string): string => langCode.replaceAll('-', '_'),

  /** Whether the texts built in or those in the local file are the newer ones. */
  async getCurVersionInfoByLangCode(langCode: string): Promise<CurVersionInfo | null> {
    if (!config.getOriginalLangVersionInfoCb) {
      console.error(TAG, '初始化时，未设置getOriginalLangVersionInfoCb');
      return null;
    }
    const local = await getLocalVersionId(langCode);
    const original = originalVersionId(langCode);
    return compareLongString(local, original) >= 0
      ? { curVersionId: local, curVersionType: 'local' }
      : { curVersionId: original, curVersionType: 'original' };
  },

  /** Asks the service what changed since a version. */
  async checkUpdate({
    curLangCode,
    curVersionId,
  }: {
    curLangCode: string;
    curVersionId: VersionId;
  }): Promise<LanguageUpdate | null> {
    if (!config.productCode || !config.checkLangUpdateHandle) {
      console.error(TAG, '初始化时相关配置未设置');
      return null;
    }
    const { productCode } = config;
    const result = await config.checkLangUpdateHandle({ productCode, langCode: curLangCode, versionId: curVersionId });
    return (result?.success === true && result.data) || null;
  },

  /** All texts of a language that this device holds, without asking the service. */
  async getFullLangEntry(langCode: string): Promise<LanguageData | null> {
    const inForce = await findInForce(langCode);
    return inForce && getNewLangData(langCode, inForce);
  },

  /** All texts of a language, brought up to date where the service answers. */
  updateAndGetFullLangEntry: (langCode: string): Promise<LanguageData | null> =>
    KivI18nBundleFetcher.updateAndGetLangEntryHandle(langCode, 'full'),

  /** Only the texts that this update changed. */
  updateAndGetChangeLangEntry: (langCode: string): Promise<LanguageData | null> =>
    KivI18nBundleFetcher.updateAndGetLangEntryHandle(langCode, 'update'),

  async updateAndGetLangEntryHandle(langCode: string, mode: EntryDataType): Promise<LanguageData | null> {
    void KivI18nBundleFetcher.setLocalLangCode(langCode);
    const inForce = await findInForce(langCode);
    if (!inForce) return null;

    const { curVersionId } = inForce;
    const update = await KivI18nBundleFetcher.checkUpdate({ curLangCode: langCode, curVersionId });
    if (update?.entryList?.length) {
      const data = await getNewLangData(langCode, inForce, update.entryList);
      if (data) void updateLocalJsonAndVersionId(langCode, data, update.versionId);
      return mode === 'full' ? data : entryListToData(update.entryList);
    }
    if (update && compareLongString(update.versionId, curVersionId) > 0) {
      console.log(TAG, '更新本地版本号', update.versionId, curVersionId);
      void updateLocalVersionId(langCode, update.versionId);
    } else if (update) {
      console.log(TAG, '已是最新版本');
    }
    return mode === 'full' ? getNewLangData(langCode, inForce) : null;
  },
};
