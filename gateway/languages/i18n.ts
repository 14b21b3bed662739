/*
 * Tells which countries and languages there are, and delivers the English texts to clients whose
 * copy is out of date. The English version is RELEASED plus a number from 1 to 2^32, taken from a
 * hash of all English texts, so editing a text changes the version without anybody counting it up.
 * It is computed once, when the module loads.
 */
import { createHash } from 'node:crypto';
import type { Country, SupportedLanguages } from '#/features/languages/internationalizationService';
import { en_US } from '#/i18n/packs/en_US';
import { type GatewayFunctions, open } from '../core/types';

/** Version of the Chinese texts, which the application brings with it. */
const RELEASED = 1787552700000;

/** English counts as changed whenever a text of it is. */
const englishVersion = String(
  RELEASED + createHash('sha256').update(JSON.stringify(en_US)).digest().readUInt32BE() + 1,
);
/**
 * Built once, since every outdated client gets the same full list.
 */
const english = Object.entries(en_US).map(([resourceCode, text]) => ({ resourceCode, text }));

const languages: SupportedLanguages = {
  defaultLangCode: 'zh_CN',
  defaultLangName: '简体中文',
  supportLangList: [
    { langCode: 'zh_CN', langName: '简体中文' },
    { langCode: 'zh_HK', langName: '繁體中文（香港）' },
    { langCode: 'en_US', langName: 'English' },
  ],
};

/**
 * Keyed by the language of the reader, not by the country that is named.
 */
const countryNames: Record<string, [mainland: string, hongKong: string]> = {
  zh_CN: ['中国大陆', '中国香港'],
  zh_HK: ['中國內地', '香港'],
  en_US: ['Mainland China', 'Hong Kong'],
};

/**
 * A language without names of its own gets those of simplified Chinese.
 */
function countries(language: string): Country[] {
  const [mainland, hongKong] = countryNames[language] ?? ['中国大陆', '中国香港'];
  return [
    {
      countryCode: 'CN',
      countryName: mainland,
      phoneCode: '86',
      defaultLanguageName: '简体中文',
      defaultLanguageCode: 'zh_CN',
      defaultCurrencyName: '人民币',
      defaultCurrencyCode: 'CNY',
      defaultCurrencySymbol: '￥',
      nationalFlagUrl: '/selvo/flags/CN.png',
    },
    {
      countryCode: 'HK',
      countryName: hongKong,
      phoneCode: '852',
      defaultLanguageName: '繁體中文（香港）',
      defaultLanguageCode: 'zh_HK',
      defaultCurrencyName: '港元',
      defaultCurrencyCode: 'HKD',
      defaultCurrencySymbol: 'HK$',
      nationalFlagUrl: '/selvo/flags/HK.png',
    },
  ];
}

/**
 * Area codes are filled up to four digits: '86' becomes '0086' and '852' becomes '0852'.
 */
export const i18nFunctions: GatewayFunctions = {
  'app.tenant.areaCode.query': (_, { language }) => ({
    data: countries(language).map(({ phoneCode, nationalFlagUrl }) => ({
      areaCode: phoneCode.padStart(4, '0'),
      flagUrl: nationalFlagUrl,
    })),
  }),
  'app.i18n.language.query': open(() => ({ data: languages })),
  'app.i18n.country.query': open((_, { language }) => ({ data: countries(language) })),
  'app.i18n.language.update': open(({ productCode, langCode, versionId }) => {
    const isEnglish = langCode === 'en_US';
    const newest = isEnglish ? englishVersion : String(RELEASED);
    // Only equality counts, because a new hash may be lower than the old one. A client with the
    // current version gets an empty list, and so do the Chinese languages.
    const entryList = isEnglish && String(versionId) !== englishVersion ? english : [];
    return { data: { productCode, langCode, versionId: newest, entryList } };
  }),
};
