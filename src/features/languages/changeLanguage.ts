import { toast } from '#/components/dialog/KivToast';
import { refreshShortcut } from '#/features/links/shortcuts';
import { KivNativeLocaleUtil } from '#/host/KivNativeLocaleUtil';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { builtInTexts } from '#/i18n/builtInTexts';
import { addMissingTexts, addTexts, DEFAULT_LANGUAGE, expectTexts, i18n, t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { remember } from '#/shell/storage';
import { isNullStr } from '#/shell/utils';
import { whenIdle } from '#/shell/whenIdle';
import { KivI18nBundleFetcher } from './KivI18nBundleFetcher';

/** A key that a language lacks shows its Simplified Chinese text. */
const fillGaps = async (part?: 'early') =>
  addMissingTexts(DEFAULT_LANGUAGE, await builtInTexts(DEFAULT_LANGUAGE, part));

/** Gives the screens words for as long as no language is settled. */
export async function showDefaultTexts(): Promise<void> {
  await fillGaps('early').catch(() => {});
  expectTexts(() => fillGaps());
}

/** Nobody can read a language without texts: the one that is shown stays, unless yet another was chosen meanwhile. */
function stayWith(shown: string, refused: string): void {
  if (Global.internationalContext.language !== refused) return;
  Global.internationalContext.language = KivI18nBundleFetcher.formatLangCode(shown);
  void KivI18nBundleFetcher.setLocalLangCode(shown);
  toast(t('queryFailed'));
}

/**
 * Makes a language current for the whole application; every screen is drawn again with its texts.
 * The start says so itself: the host then already knows the language.
 */
export async function changeLanguage(
  langCode: string,
  isStartup = false,
  loadTexts = KivI18nBundleFetcher.updateAndGetFullLangEntry,
): Promise<void> {
  AppLog.i('切换语言', langCode);
  if (isNullStr(langCode)) {
    AppLog.w('切换语言为空', langCode);
    return;
  }
  const language = KivI18nBundleFetcher.formatLangCode(langCode);
  Global.internationalContext.language = language;
  const texts = await loadTexts(langCode).catch(() => null);
  const hasTexts = Boolean(texts && Object.keys(texts).length);
  if (!hasTexts && !isStartup) return stayWith(i18n.language, language);
  if (texts) addTexts(langCode, texts);
  if (!hasTexts) await fillGaps();
  else if (langCode !== DEFAULT_LANGUAGE) {
    await fillGaps('early').catch(() => {});
    whenIdle(() => fillGaps());
  }
  // Another one was chosen while these texts were on their way.
  if (Global.internationalContext.language !== language) return;
  i18n.changeLanguage(langCode);
  Global.dispatch?.({ type: 'Internationalization/updateCurrentLanguage', curLangCode: langCode });
  // Again, because a check of the last language's texts may have stored that one meanwhile.
  void KivI18nBundleFetcher.setLocalLangCode(langCode);
  void remember('language', langCode);
  if (!isStartup) {
    void KivVexaLogin.updateCountryType(langCode);
    refreshShortcut();
  }
  void KivNativeLocaleUtil.setLocale(langCode);
}
