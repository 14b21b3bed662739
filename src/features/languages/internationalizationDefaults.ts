/*
 * Defines the shapes of the Internationalization state, the conversions from the service's
 * `Country` to the smaller records kept there, and the values used when service, host or storage
 * give nothing. All the country defaults come from one `china` record, so the default country,
 * phone code and phone code list agree with each other.
 */
import { DEFAULT_LANGUAGE_INFO, t } from '#/i18n/i18n';
import { staticHost } from '#/shell/config';
import type { Country, LanguageUpdate, SupportedLanguages } from './internationalizationService';

/** The settings that a user chooses; also the keys under which they are stored. */
export const settingType = { COUNTRY: 'country', LANGUAGE: 'language', CURRENCY: 'currency' } as const;

/**
 * A `Country` under shorter names and without its default language. Storage holds just the `code`;
 * the rest is looked up in the country list again.
 */
export interface CurrentCountry {
  name: string;
  code: string;
  /** Picture of the flag. */
  url: string;
  phoneCode: string;
  defaultCurrencyName: string;
  defaultCurrencyCode: string;
  defaultCurrencySymbol: string;
}

export type PhoneCodeInfo = Pick<Country, 'countryCode' | 'phoneCode' | 'nationalFlagUrl'>;

export const toCurrentCountry = (country: Country): CurrentCountry => ({
  name: country.countryName,
  code: country.countryCode,
  url: country.nationalFlagUrl,
  phoneCode: country.phoneCode,
  defaultCurrencyName: country.defaultCurrencyName,
  defaultCurrencyCode: country.defaultCurrencyCode,
  defaultCurrencySymbol: country.defaultCurrencySymbol,
});

/**
 * Copies field by field because a whole `Country` fits the parameter's type too, and a spread
 * would carry its other fields along.
 */
export const toPhoneCodeInfo = ({ countryCode, phoneCode, nationalFlagUrl }: PhoneCodeInfo): PhoneCodeInfo => ({
  countryCode,
  phoneCode,
  nationalFlagUrl,
});

/**
 * A function and not a constant, so that `t` gives the name in the language of the moment of the
 * call, and each caller gets an object of its own.
 */
const china = (): Country => ({
  countryCode: 'CN',
  countryName: t('zhCN'),
  phoneCode: '86',
  defaultLanguageName: '简体中文',
  defaultLanguageCode: 'zh_CN',
  defaultCurrencyName: '人民币',
  defaultCurrencyCode: 'CNY',
  defaultCurrencySymbol: '￥',
  nationalFlagUrl: `${staticHost}/selvo/flags/CN.png`,
});

export const getDefaultCountry = (): CurrentCountry => toCurrentCountry(china());
export const getDefaultPhoneCodeInfo = (): PhoneCodeInfo => toPhoneCodeInfo(china());
export const getDefaultPhoneCodeInfoList = (): Country[] => [china()];

export const defaultLanguageListInfo: SupportedLanguages = {
  defaultLangCode: 'zh_CN',
  defaultLangName: '简体中文',
  supportLangList: [{ langCode: 'zh_CN', langName: '简体中文' }],
};

export interface Currency {
  name: string;
  code: string;
  symbol: string;
  /** Code, name and symbol in one text. */
  nameDes: string;
}

export interface InternationalizationState {
  languageInfo: LanguageUpdate;
  countryList: Country[];
  languageListInfo: SupportedLanguages;
  /** Names of the supported languages by code. */
  supportLanguageMap: Readonly<Record<string, string>>;
  /**
   * Empty until a country is settled. A missing `code` is how `CommonAgreementPageView` knows that
   * it has to ask for one.
   */
  currentCountry: Partial<CurrentCountry>;
  currentCurrency: Partial<Currency>;
  currentLanguage: { name?: string; code?: string };
  phoneCodeInfoList: Country[];
  currentPhoneCodeInfo: Partial<PhoneCodeInfo>;
}

/**
 * The language list and names start with built-in values, so they can be shown before the service
 * answers; country and currency start empty.
 */
export const initialState: InternationalizationState = {
  languageInfo: { productCode: '', langCode: '', versionId: '', entryList: [] },
  countryList: [],
  languageListInfo: defaultLanguageListInfo,
  supportLanguageMap: DEFAULT_LANGUAGE_INFO,
  currentCountry: {},
  currentCurrency: {},
  currentLanguage: {},
  phoneCodeInfoList: [],
  currentPhoneCodeInfo: {},
};
