/*
 * Holds country, currency, language names and phone codes for the whole app, and fills them from
 * the service, the host and local storage. Effects fetch or recall a value, fall back to a
 * built-in default where needed, and hand it to a reducer. The `getStorage…` effects settle a
 * value at the start, while the `updateCurrent…` ones for country and currency also store the
 * choice. The reducers for these two copy the code into `Global.internationalContext`.
 * `getPhoneCodeList` filters the countries already in the state, so it needs a country list loaded
 * before it.
 */
import { sayFailure } from '#/components/dialog/sayFailure';
import { type CountryCodeGroups, KivVexaLogin } from '#/host/KivVexaLogin';
import type { NativeResult } from '#/host/resCode';
import { DEFAULT_LANGUAGE_INFO } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { within } from '#/shell/clock';
import { Global } from '#/shell/Global';
import { AppLog } from '#/shell/log';
import { recall, remember } from '#/shell/storage';
import { defineModel, type Effects, keeping, mergeState } from '#/shell/store';
import { getUniqueValuesPreservingFirst, parseRecord } from '#/shell/utils';
import {
  type Currency,
  type CurrentCountry,
  defaultLanguageListInfo,
  getDefaultCountry,
  getDefaultPhoneCodeInfo,
  getDefaultPhoneCodeInfoList,
  type InternationalizationState,
  initialState,
  type PhoneCodeInfo,
  settingType,
  toCurrentCountry,
  toPhoneCodeInfo,
} from './internationalizationDefaults';
import {
  type Country,
  type LanguageUpdate,
  type LanguageUpdateQuery,
  queryCountryList,
  queryLanguageList,
  queryLanguageUpdate,
  type SupportedLanguages,
} from './internationalizationService';
import { KivI18nBundleFetcher } from './KivI18nBundleFetcher';

/**
 * Written by `queryLanguageList` and read back by `updateCurrentLanguage` when the state doesn't
 * know a language's name yet.
 */
const LANGUAGE_NAMES_KEY = 'supportLanguageMap';

/** How long the choice of a country waits for the host. */
const PATIENCE = 5000;
/**
 * Stands in for the host's answer when asking it fails. Being other than 0, its code sends
 * `getPhoneCodeList` down the failure branch.
 */
const noCodes: NativeResult<CountryCodeGroups> = { code: -1 };

/** Whoever waits for one of the call-backs hears of an effect that broke, too. */
async function orFail<T>(failCallBack: (() => void) | undefined, work: () => Promise<T>): Promise<T> {
  try {
    // The `await` is needed: without it a rejection would pass by the `catch` and no call-back
    // would run.
    return await work();
  } catch (error) {
    // `initLanguage` wraps two of these effects in promises that only the call-backs resolve, so
    // without this call a thrown error would leave them pending.
    failCallBack?.();
    throw error;
  }
}

const keep = keeping<InternationalizationState>();

export const internationalization = defineModel({
  namespace: 'Internationalization',
  state: initialState,
  effects: {
    queryLanguageUpdate: (
      action: {
        params: LanguageUpdateQuery;
        successCallBack?: (result: ServiceResult<LanguageUpdate>) => void;
        failCallBack?: () => void;
      },
      { put }: Effects,
    ): Promise<void> =>
      orFail(action.failCallBack, async () => {
        const result = await queryLanguageUpdate(action.params);
        // A success without data counts as a failure, so `successCallBack` can rely on `data`.
        if (result.success && result.data) {
          put({ type: 'Internationalization/setLanguageInfo', languageInfo: result.data });
          action.successCallBack?.(result);
        } else {
          sayFailure(result, 'queryFailed');
          action.failCallBack?.();
        }
      }),

    queryCountryList: (
      action: { params?: object; successCallBack?: () => void; failCallBack?: () => void },
      { put }: Effects,
    ): Promise<void> =>
      orFail(action.failCallBack, async () => {
        const result = await queryCountryList({});
        if (result.success && result.data) {
          put({ type: 'Internationalization/setCountryList', countryList: result.data });
          action.successCallBack?.();
        } else {
          sayFailure(result, 'queryFailed');
          action.failCallBack?.();
        }
      }),

    queryLanguageList: (
      action: { params: object; successCallBack?: (data: SupportedLanguages) => void; failCallBack?: () => void },
      { put }: Effects,
    ): Promise<SupportedLanguages | undefined> =>
      orFail(action.failCallBack, async () => {
        const result = await queryLanguageList(action.params);
        // One without a code can't be chosen.
        const supportLangList = result.data?.supportLangList?.filter(({ langCode }) => langCode) ?? [];
        // Three cases share the fallback: a failed query, an answer without data, and a list in
        // which no entry has a code.
        if (!result.success || !result.data || !supportLangList.length) {
          // With an empty list the result itself is a success and has no failure to tell, so only
          // the general message key is passed.
          sayFailure(result.success ? undefined : result, 'queryFailed');
          // List and names are replaced together, so that they describe the same languages.
          const payload = { languageListInfo: defaultLanguageListInfo, supportLanguageMap: DEFAULT_LANGUAGE_INFO };
          put({ type: 'Internationalization/updateState', payload });
          action.failCallBack?.();
          return undefined;
        }
        const languageListInfo = { ...result.data, supportLangList };
        // The names are keyed by the formatted code, while `languageListInfo` keeps the codes as
        // the service sent them.
        const supportLanguageMap = Object.fromEntries(
          supportLangList.map(({ langCode, langName }) => [KivI18nBundleFetcher.formatLangCode(langCode), langName]),
        );
        put({ type: 'Internationalization/updateState', payload: { languageListInfo, supportLanguageMap } });
        // Not awaited, since the caller needs the list and not the stored copy.
        void remember(LANGUAGE_NAMES_KEY, JSON.stringify(supportLanguageMap));
        action.successCallBack?.(languageListInfo);
        return languageListInfo;
      }),

    /** Settles the current country: the stored one, else the device's, else China. */
    async getStorageCountry(
      { successCallBack }: { successCallBack?: (country: CurrentCountry) => void },
      { put, select }: Effects,
    ): Promise<void> {
      // A list that is already in the state saves the request.
      let { countryList } = select((s) => s.Internationalization);
      if (countryList.length === 0) {
        const result = await queryCountryList({});
        if (result.success && result.data) {
          countryList = result.data;
          put({ type: 'Internationalization/setCountryList', countryList });
        } else {
          // No return here: with an empty list the search below finds nothing, and the default
          // country gets settled.
          sayFailure(result, 'queryFailed');
        }
      }
      // Last, because another one may have been chosen while the list was on its way.
      let code = await recall(settingType.COUNTRY);
      // A blank stored code counts as none. If the host fails, the code becomes an empty text and
      // the default country follows, unless the list has a country with an empty code.
      if (!code?.trim()) code = await within(PATIENCE, KivI18nBundleFetcher.getSystemCountry()).catch(() => '');
      const country = countryList.find(({ countryCode }) => countryCode === code);
      const currentCountry = country ? toCurrentCountry(country) : getDefaultCountry();
      // Uses the plain setter, not `updateCurrentCountry`, so a country taken from the device or
      // the default isn't stored as if the user had chosen it, and the device is asked again next
      // time.
      put({ type: 'Internationalization/setCurrentCountry', currentCountry });
      successCallBack?.(currentCountry);
    },

    /** Settles the current currency: the stored one, else that of the country. */
    async getStorageCurrency({ countryInfo }: { countryInfo: CurrentCountry }, { put }: Effects): Promise<void> {
      // Damaged text yields no record and is treated like a missing one.
      const stored = parseRecord<Currency>(await recall(settingType.CURRENCY));
      if (stored) {
        put({ type: 'Internationalization/setCurrentCurrency', currentCurrency: stored });
        return;
      }
      const { defaultCurrencyName: name, defaultCurrencyCode: code, defaultCurrencySymbol: symbol } = countryInfo;
      // For Hong Kong, with the code HKD, the name 港元 and the symbol HK$, `nameDes` becomes
      // "HKD港元(HK$)".
      const currentCurrency = { name, code, symbol, nameDes: `${code}${name}(${symbol})` };
      // This one also stores the currency, so a later call finds it and keeps it even if the
      // country has changed by then.
      put({ type: 'Internationalization/updateCurrentCurrency', currentCurrency });
    },

    async updateCurrentLanguage({ curLangCode }: { curLangCode: string }, { put, select }: Effects): Promise<void> {
      let names = select((s) => s.Internationalization.supportLanguageMap);
      // Storage is read only if the state has no name for this code, for example before the
      // service's list has arrived.
      const stored = names[curLangCode] ? null : await recall(LANGUAGE_NAMES_KEY);
      if (stored) {
        AppLog.i('updateCurrentLanguage: 读取缓存的supportLanguageMap', stored);
        names = parseRecord<Record<string, string>>(stored) ?? {};
      }
      // If neither source knows the code, `name` is undefined, but the code is still set.
      const currentLanguage = { name: names[curLangCode], code: curLangCode };
      put({ type: 'Internationalization/setCurrentLanguage', currentLanguage });
    },

    async updateCurrentCountry(
      { currentCountry }: { currentCountry: CurrentCountry },
      { put }: Effects,
    ): Promise<void> {
      // The state changes at once, without waiting for storage.
      put({ type: 'Internationalization/setCurrentCountry', currentCountry });
      void remember(settingType.COUNTRY, currentCountry.code);
    },

    async updateCurrentCurrency({ currentCurrency }: { currentCurrency: Currency }, { put }: Effects): Promise<void> {
      put({ type: 'Internationalization/setCurrentCurrency', currentCurrency });
      void remember(settingType.CURRENCY, JSON.stringify(currentCurrency));
    },

    /** Phone codes that the login accepts; with a country, also the code to begin with. */
    async getPhoneCodeList(
      { countryInfo }: { countryInfo?: Partial<CurrentCountry> },
      { put, select }: Effects,
    ): Promise<void> {
      // A failing host gives `noCodes` instead of an exception, so the list below still gets its
      // default.
      const result = await within(PATIENCE, KivVexaLogin.getCountryCodeList()).catch(() => noCodes);
      let phoneCodeInfoList: Country[] = [];
      let currentPhoneCodeInfo: PhoneCodeInfo | undefined;
      if (result.code === 0) {
        // `includes` compares strictly, so a numeric 86 from the host has to become "86" to match
        // a country's `phoneCode`.
        const codes = getUniqueValuesPreservingFirst(result.data ?? {}).map(String);
        // Keeps the order of the country list, and every country that shares an accepted code:
        // with 86 and 852 accepted, CN, HK and another country with 852 all stay.
        phoneCodeInfoList = select((s) => s.Internationalization.countryList).filter(({ phoneCode }) =>
          codes.includes(phoneCode),
        );
        // The last match wins when countries share a code. Without `countryInfo` the comparison is
        // with undefined and finds nothing.
        currentPhoneCodeInfo = phoneCodeInfoList.findLast(({ phoneCode }) => phoneCode === countryInfo?.phoneCode);
        if (!currentPhoneCodeInfo) AppLog.i('getPhoneCodeList', 'currentPhoneCodeInfo为null，使用默认地区进行兜底');
        if (phoneCodeInfoList.length === 0) {
          AppLog.i('getPhoneCodeList', 'supportPhoneCodeInfoList为空，使用默认区号列表进行兜底');
        }
      } else {
        sayFailure(result, 'queryFailed');
        AppLog.w('Internationalization/getPhoneCodeList', JSON.stringify(result));
      }
      // Covers a failed host, a country list not loaded yet, and codes that match no country, such
      // as 49 among CN, HK and US.
      if (phoneCodeInfoList.length === 0) phoneCodeInfoList = getDefaultPhoneCodeInfoList();
      const current = toPhoneCodeInfo(currentPhoneCodeInfo ?? getDefaultPhoneCodeInfo());
      // Without `countryInfo` the phone code already chosen stays untouched, and only the list is
      // replaced.
      put({
        type: 'Internationalization/updateState',
        payload: countryInfo ? { phoneCodeInfoList, currentPhoneCodeInfo: current } : { phoneCodeInfoList },
      });
    },
  },
  reducers: {
    updateState: mergeState<InternationalizationState>,
    setLanguageInfo: keep('languageInfo'),
    setCountryList: keep('countryList'),
    setLanguageList: keep('languageListInfo'),
    // Region and currency travel with every gateway request, which reads them from `Global`.
    setCurrentCountry(
      state: InternationalizationState,
      { currentCountry }: { currentCountry: CurrentCountry },
    ): InternationalizationState {
      // Done in the reducer, so that both settling and choosing a country reach `Global` by the
      // same way.
      Global.internationalContext.region = currentCountry.code;
      return { ...state, currentCountry };
    },
    setCurrentCurrency(
      state: InternationalizationState,
      { currentCurrency }: { currentCurrency: Currency },
    ): InternationalizationState {
      Global.internationalContext.currency = currentCurrency.code;
      return { ...state, currentCurrency };
    },
    setCurrentLanguage: keep('currentLanguage'),
    // Picks out the three fields, so a whole `Country` can be passed without its other fields
    // landing in the state.
    setCurrentPhoneCodeInfo: (
      state: InternationalizationState,
      { currentPhoneCodeInfo }: { currentPhoneCodeInfo: PhoneCodeInfo },
    ): InternationalizationState => ({ ...state, currentPhoneCodeInfo: toPhoneCodeInfo(currentPhoneCodeInfo) }),
  },
});

/**
 * Declaration merging adds the model to the store's types under the name that the selectors read.
 */
declare module '#/shell/store' {
  interface Models {
    Internationalization: typeof internationalization;
  }
}
