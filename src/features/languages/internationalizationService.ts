/*
 * Describes what the service answers about countries and languages, and sends the three queries
 * for it. They all go through `call`, which lets them run without a login, and hand back the
 * `ServiceResult` as it is; checking `success` and `data` is left to the model's effects.
 */
import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import type { VersionId } from './languageFiles';

export interface Country {
  countryCode: string;
  countryName: string;
  /** Calling code without "+". */
  phoneCode: string;
  defaultLanguageName: string;
  defaultLanguageCode: string;
  defaultCurrencyName: string;
  defaultCurrencyCode: string;
  defaultCurrencySymbol: string;
  nationalFlagUrl: string;
}

export interface SupportedLanguages {
  defaultLangCode: string;
  defaultLangName: string;
  /**
   * An entry may arrive without a `langCode` in spite of the type; the model's `queryLanguageList`
   * drops such entries before it keeps the list.
   */
  supportLangList: { langCode: string; langName: string }[];
}

export interface LanguageUpdateQuery {
  productCode: string;
  langCode: string;
  versionId: VersionId;
}

/** The newest version of a language's texts, and what changed since the version asked about. */
export interface LanguageUpdate {
  productCode: string;
  langCode: string;
  /**
   * Digits kept as text; `compareLongString` compares such ids by length first and then character
   * by character.
   */
  versionId: string;
  entryList: { resourceCode: string; text: string }[];
}

/** These answer before the login too. */
const call = <T>(functionId: string, method: 'GET' | 'POST', params: object): Promise<ServiceResult<T>> =>
  request<T>({ functionId, method, params, disableTarnLoginCheck: true });

export const queryLanguageUpdate = (data: LanguageUpdateQuery) =>
  call<LanguageUpdate>('app.i18n.language.update', 'POST', data);
export const queryCountryList = (data: object) => call<Country[]>('app.i18n.country.query', 'GET', data);
export const queryLanguageList = (data: object) => call<SupportedLanguages>('app.i18n.language.query', 'GET', data);
