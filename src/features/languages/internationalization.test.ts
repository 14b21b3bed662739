/*
 * Runs the Internationalization model in a fresh app for each case, with canned service answers
 * and a fake host, and checks what ends up in the state, in `Global.internationalContext` and in
 * localStorage. `start` sets up the device's country, the login's phone codes and whether the
 * country query succeeds. The cases then dispatch effects in the order in which one depends on
 * another: countries before phone codes, the country before its currency.
 */
import { describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import type { CurrentCountry } from './internationalizationDefaults';
import type { Country } from './internationalizationService';

const country = (countryCode: string, phoneCode: string): Country => ({
  countryCode,
  countryName: `name of ${countryCode}`,
  phoneCode,
  defaultLanguageName: '',
  defaultLanguageCode: '',
  defaultCurrencyName: '港元',
  defaultCurrencyCode: 'HKD',
  defaultCurrencySymbol: 'HK$',
  nationalFlagUrl: '',
});
/**
 * HK and XX share 852, which shows which of two countries with one phone code gets chosen.
 */
const countries = [country('CN', '86'), country('HK', '852'), country('US', '1'), country('XX', '852')];

function start({ device = '', codes = [['86'], ['852']], success = true } = {}) {
  return freshApp({
    answers: { 'app.i18n.country.query': { success, data: countries } },
    host: {
      VexaKivI18nBundleFetcher: { getSystemCountry: async () => device },
      KivVexaLoginModule: {
        // The host answers with groups of codes; one group is enough here, as the model flattens
        // them.
        getCountryCodeList: async () => ({ code: 0, data: { a: codes.map(([code]) => ({ countryCode: code })) } }),
      },
    },
  });
}

describe('the current country', () => {
  // The FR row matters most: a stored code that isn't in the list leads to CN, not to the device's
  // US, because the device is asked only when nothing is stored.
  it.each([
    ['HK', 'US', 'HK'],
    ['', 'US', 'US'],
    ['FR', 'US', 'CN'],
    ['', '', 'CN'],
  ])('with "%s" stored on a device of "%s" is %s', async (stored, device, expected) => {
    const app = start({ device });
    if (stored) localStorage.setItem('country', stored);
    const successCallBack = vi.fn();
    await app.dispatch({ type: 'Internationalization/getStorageCountry', successCallBack });
    expect(app.getState().Internationalization.currentCountry.code).toBe(expected);
    expect(Global.internationalContext.region).toBe(expected);
    expect(successCallBack).toHaveBeenCalledWith(expect.objectContaining({ code: expected }));
  });

  it('is the one chosen while the list was on its way', async () => {
    const app = start({ device: 'CN' });
    // Not awaited yet, so that HK is chosen while the country query is still open. The effect
    // reads storage after the query and finds HK there instead of asking the device for CN.
    const asked = app.dispatch({ type: 'Internationalization/getStorageCountry' });
    const currentCountry = { code: 'HK' } as CurrentCountry;
    await app.dispatch({ type: 'Internationalization/updateCurrentCountry', currentCountry });
    await asked;
    expect(Global.internationalContext.region).toBe('HK');
  });

  it('is mainland China when the service fails', async () => {
    // The device says HK, but without a list there is no country to match it with.
    const app = start({ device: 'HK', success: false });
    await app.dispatch({ type: 'Internationalization/getStorageCountry' });
    expect(app.getState().Internationalization.currentCountry).toMatchObject({ code: 'CN', phoneCode: '86' });
  });
});

it('keeps a chosen currency, and begins with that of the country', async () => {
  const app = start({ device: 'HK' });
  // Text that isn't valid JSON counts as no stored currency, so the country's own is taken.
  localStorage.setItem('currency', '{damaged');
  await app.dispatch({ type: 'Internationalization/getStorageCountry' });
  const countryInfo = app.getState().Internationalization.currentCountry as CurrentCountry;
  await app.dispatch({ type: 'Internationalization/getStorageCurrency', countryInfo });
  const expected = { name: '港元', code: 'HKD', symbol: 'HK$', nameDes: 'HKD港元(HK$)' };
  expect(app.getState().Internationalization.currentCurrency).toEqual(expected);
  // The fallback is stored too and replaces the damaged text.
  expect(JSON.parse(localStorage.getItem('currency') ?? '')).toEqual(expected);
  expect(Global.internationalContext.currency).toBe('HKD');
});

describe('phone codes', () => {
  it.each([
    // what the login knows, code of the country, offered, chosen
    [[['86'], ['852']], '852', 'CN HK XX', 'XX'],
    [[['86'], ['852']], '1', 'CN HK XX', 'CN'],
    [[['49']], '852', 'CN', 'CN'],
  ])('%j with a country of %s', async (codes, phoneCode, offered, chosen) => {
    const app = start({ codes });
    // The phone codes are filtered from the countries in the state, so these have to be loaded
    // first.
    await app.dispatch({ type: 'Internationalization/queryCountryList' });
    await app.dispatch({ type: 'Internationalization/getPhoneCodeList', countryInfo: { phoneCode } });
    const { phoneCodeInfoList, currentPhoneCodeInfo } = app.getState().Internationalization;
    expect(phoneCodeInfoList.map((one) => one.countryCode).join(' ')).toBe(offered);
    expect(currentPhoneCodeInfo.countryCode).toBe(chosen);
  });
});

// Failure, no data, data without a list and an empty list all have to end in the built-in list.
it.each([{ success: false }, { data: null }, { data: {} }, { data: { supportLangList: [] } }])(
  'offers its own languages when the service answers %j',
  async (answer) => {
    const app = freshApp({ answers: { 'app.i18n.language.query': answer } });
    await app.dispatch({ type: 'Internationalization/queryLanguageList', params: {} });
    expect(app.getState().Internationalization.languageListInfo.supportLangList).not.toEqual([]);
  },
);
