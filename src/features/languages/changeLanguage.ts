import { refreshShortcut } from '#/features/launch/shortcuts';
import { KivNativeLocaleUtil } from '#/host/KivNativeLocaleUtil';
import { KivVexaLogin } from '#/host/KivVexaLogin';
import { addTexts, i18n } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { StorageUtil } from '#/shell/storage';
import { isNullStr } from '#/shell/utils';
import { KivI18nBundleFetcher } from './KivI18nBundleFetcher';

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
  Global.internationalContext.language = KivI18nBundleFetcher.formatLangCode(langCode);
  const texts = await loadTexts(langCode);
  if (texts) addTexts(langCode, texts);
  await i18n.changeLanguage(langCode);
  Global.dispatch?.({ type: 'Internationalization/updateCurrentLanguage', curLangCode: langCode });
  // Again, because a check of the last language's texts may have stored that one meanwhile.
  void KivI18nBundleFetcher.setLocalLangCode(langCode);
  void StorageUtil.save('language', langCode);
  if (!isStartup) {
    void KivVexaLogin.updateCountryType(langCode);
    refreshShortcut();
  }
  void KivNativeLocaleUtil.setLocale(langCode);
}
