import { builtInTexts } from '#/i18n/builtInTexts';
import { addTexts, expectTexts, i18n, textsAreThere } from '#/i18n/i18n';
import { LMS_PRODUCT_CODE } from '#/shell/config';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import type { Dispatch } from '#/shell/store';
import { afterDrawing } from '#/shell/whenIdle';
import { changeLanguage } from './changeLanguage';
import type { LanguageUpdate, SupportedLanguages } from './internationalizationService';
import { type FetcherConfig, KivI18nBundleFetcher } from './KivI18nBundleFetcher';
import { startPolling, updateCurrentLanguageJson } from './packPolling';

/** Versions of the texts at the time of this release. */
const languageVersionInfo = {
  zh_CN: { versionId: '1787552700000' },
  zh_HK: { versionId: '1787552700000' },
  en_US: { versionId: '1778050432000' },
};

const fetcherConfig = (dispatch: Dispatch): FetcherConfig => ({
  productCode: LMS_PRODUCT_CODE,
  loadOriginalLangDataHandle: builtInTexts,
  getOriginalLangVersionInfoCb: () => languageVersionInfo,
  checkLangUpdateHandle: (params) =>
    new Promise<{ success: boolean; data?: LanguageUpdate } | null>((resolve) => {
      const failCallBack = () => {
        AppLog.w('checkLangUpdateHandle', '查询语言包更新失败');
        resolve(null);
      };
      dispatch({ type: 'Internationalization/queryLanguageUpdate', params, successCallBack: resolve, failCallBack });
    }),
  getClientSupportLangListHandle: () =>
    new Promise<SupportedLanguages | null>((resolve) => {
      const failCallBack = () => {
        AppLog.w('getClientSupportLangListHandle', '查询语言列表失败');
        resolve(null);
      };
      dispatch({ type: 'Internationalization/queryLanguageList', params: {}, successCallBack: resolve, failCallBack });
    }),
});

/** Shows the language of the last start, or the default one, if its texts are on this device. */
async function showKnownLanguage(defaultCode: string): Promise<boolean> {
  const { langCode, langCodeType } = await KivI18nBundleFetcher.getCacheLangCode();
  if (langCodeType !== 'cache' && langCode !== defaultCode) return false;
  const all = () => KivI18nBundleFetcher.getFullLangEntry(langCode);
  const version = await KivI18nBundleFetcher.getCurVersionInfoByLangCode(langCode);
  // The first screens need few of the built-in texts; the others follow. Newer ones lie on this device all together.
  const early = version?.curVersionType === 'original' ? await builtInTexts(langCode, 'early') : {};
  const texts = Object.keys(early).length ? early : await all();
  if (!texts || Object.keys(texts).length === 0) return false;
  await changeLanguage(langCode, true, async () => texts);
  if (texts === early) expectTexts(async () => addTexts(langCode, (await all()) ?? {}));
  return true;
}

/** Settles the language with the service, which knows what is supported and what has changed. */
async function settleLanguage(defaultCode: string, shown?: string): Promise<void> {
  const start = await KivI18nBundleFetcher.initLanguage(defaultCode);
  AppLog.i('initLanguage 初始语言', JSON.stringify(start));
  // Whoever chose another language in the meantime keeps it.
  if (shown && (start.langCode === shown || Global.internationalContext.language !== shown)) {
    // Built-in texts that arrive later would replace newer ones.
    await textsAreThere().catch(() => {});
    await updateCurrentLanguageJson();
  } else await changeLanguage(start.langCode, true);
  startPolling();
}

let startedWith: Dispatch | null = null;

/** Starts the languages, once. Waits for the service only when this device lacks the texts to begin with. */
export async function initLanguage(defaultCode: string): Promise<void> {
  const { dispatch } = Global;
  if (!dispatch || dispatch === startedWith) return;
  startedWith = dispatch;
  KivI18nBundleFetcher.init(fetcherConfig(dispatch));
  if (!(await showKnownLanguage(defaultCode))) return settleLanguage(defaultCode);
  const shown = i18n.language;
  afterDrawing(() => {
    if (dispatch === startedWith) void settleLanguage(defaultCode, shown);
  });
}
