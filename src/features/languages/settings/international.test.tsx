/*
 * Runs the country and language screen and the agreement page against the gateway's own handlers
 * instead of canned answers. The handlers are wrapped once and given to `freshApp`; results are
 * then read from the store, `localStorage`, the drawn texts and the recorded calls.
 */
import { render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { i18nFunctions } from '#/../gateway/languages/i18n';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { getAgreementTypeEnum } from '#/features/settings/agreement';
import { DEFAULT_LANGUAGE, i18n } from '#/i18n/i18n';
import { changeLanguage } from '../changeLanguage';
import { initLanguage } from '../initLanguage';
import { cleanupPolling } from '../packPolling';
import CommonAgreementPageView from './CommonAgreementPageView';
import InternationalizationView from './InternationalizationView';

/**
 * The language is read inside the function, at the time of the call, so lists asked for after a
 * switch come in the new language.
 */
const answers = Object.fromEntries(
  Object.entries(i18nFunctions).map(([functionId, handler]) => [
    functionId,
    async (params: object) => (await handler(params, { functionId, tenant: '', language: i18n.language })) as object,
  ]),
);

afterEach(() => {
  cleanupPolling();
  // `i18n` is shared by the tests: without this, the one after the switch to English would begin
  // in English.
  i18n.changeLanguage(DEFAULT_LANGUAGE);
});

it('changes country and language, and names the country in the new language', async () => {
  const app = freshApp({ answers });
  await initLanguage(DEFAULT_LANGUAGE);
  await changeLanguage('zh_CN');
  const { rerender } = render(<InternationalizationView />);
  await press('国家/地区');
  await press('中国香港');
  await press('确定');
  await vi.waitFor(() => expect(localStorage.getItem('country')).toBe('HK'));
  expect(app.getState().Internationalization.currentCountry.phoneCode).toBe('852');

  await press('语言');
  await press('English');
  await press('确定');
  await vi.waitFor(() => expect(i18n.language).toBe('en_US'));
  // The new key makes React mount the screen anew, so its texts are drawn in English and its mount
  // effect runs again.
  rerender(<InternationalizationView key="en_US" />);
  await screen.findByText('Region and language');
  await screen.findByText('Hong Kong');
});

// What has no page of its own falls back: US gets the CN page and `ja` the `zh_CN` one. The last
// key stays with HK although the country is CN.
it.each([
  ['privacy', 'HK', 'en_US', 'privacy/HK/en_US'],
  ['privacy', 'US', 'zh_HK', 'privacy/CN/zh_HK'],
  ['userUse', 'HK', 'ja', 'userUse/HK/zh_CN'],
  ['userRegisterByVexaHK', 'CN', 'en_US', 'userRegister/HK/en_US'],
] as const)('shows the agreement %s of %s in %s from %s', async (key, code, language, page) => {
  const app = freshApp({ answers });
  app.dispatch({ type: 'Internationalization/setCurrentLanguage', currentLanguage: { code: language } });
  app.dispatch({ type: 'Internationalization/setCurrentCountry', currentCountry: { code } as never });
  render(<CommonAgreementPageView agreementType={getAgreementTypeEnum()[key]} />);
  await vi.waitFor(() => expect(app.calls[0]?.functionId).toBe(`/selvo/agreement/${page}.html`));
});
