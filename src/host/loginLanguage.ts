/** The login SDK's names of the languages, by the application's own. */
const LanguageEnumIOS: Readonly<Record<string, string>> = { zh_CN: 'zh-Hans', zh_HK: 'zh-Hant', en_US: 'en' };
/** Languages of its verification step, by the names above. */
const CapLanguageEnumIOS: Readonly<Record<string, string>> = { 'zh-Hans': 'zh', 'zh-Hant': 'hk', en: 'en' };

const LanguageEnumAndroid: Readonly<Record<string, string>> = { zh_CN: 'zh_CN', zh_HK: 'zh_HK', en_US: 'en_US' };
/** Languages of its web pages. */
const H5LanguageEnumAndroid: Readonly<Record<string, string>> = {
  zh_CN: 'zh-CN',
  zh_HK: 'zh-HK',
  en_US: 'en-US',
};
const CapLanguageEnumAndroid: Readonly<Record<string, string>> = { zh_CN: 'zh', zh_HK: 'hk', en_US: 'en' };

const DEFAULT_LANGUAGE = 'zh_CN';

export interface IOSLanguage {
  language: string;
  capLanguageType: string;
}

export interface AndroidLanguage {
  loginLanguageCode: string;
  h5LanguageCode: string;
  verifyLanguageCode: string;
}

/**
 * "zh-CN" becomes "zh_CN", the form of the tables' keys; null and undefined become an empty
 * string, which no table holds.
 */
export const formatLangCode = (langCode?: string | null): string => langCode?.replaceAll('-', '_') ?? '';

/**
 * The default stands in for undefined only; an empty or unknown code takes the fallback below,
 * with a warning.
 */
export function getIOSLanguage(langCode: string = DEFAULT_LANGUAGE): IOSLanguage {
  let language = LanguageEnumIOS[formatLangCode(langCode)];
  if (!language) {
    console.warn('没有找到对应的语言支持');
    language = LanguageEnumIOS[DEFAULT_LANGUAGE] as string;
  }
  // Looked up by the name just found, not by the code, so both stay in step after a fallback:
  // "fr-FR" gives "zh-Hans" and "zh".
  return { language, capLanguageType: CapLanguageEnumIOS[language] as string };
}

export function getAndroidLanguage(langCode: string = DEFAULT_LANGUAGE): AndroidLanguage {
  const code = formatLangCode(langCode);
  // Falls back to zh_CN without a warning, table by table: "en-US" gives "en_US", "en-US" and
  // "en"; "fr-FR" gives "zh_CN", "zh-CN" and "zh".
  const entry = (table: Readonly<Record<string, string>>) => (table[code] ?? table[DEFAULT_LANGUAGE]) as string;
  return {
    loginLanguageCode: entry(LanguageEnumAndroid),
    h5LanguageCode: entry(H5LanguageEnumAndroid),
    verifyLanguageCode: entry(CapLanguageEnumAndroid),
  };
}
