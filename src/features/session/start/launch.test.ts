/*
 * Runs launch against a host and a gateway whose calls mostly never settle, with fake timers
 * standing for the waiting. It passes only if the sign-in page opens with its texts and a client
 * type is set all the same.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { playRouter } from '#/../tests/playedRouter';
import { cleanupPolling } from '#/features/languages/packPolling';
import { addTexts, DEFAULT_LANGUAGE, dropTexts, t } from '#/i18n/i18n';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { Global } from '#/shell/Global';
import { launch } from './launch';

const silent = () => new Promise<never>(() => {});

afterAll(() => {
  cleanupPolling();
  addTexts(DEFAULT_LANGUAGE, zh_CN);
});

it('gets to the login, with words, although neither the gateway nor the host answers', async () => {
  vi.useFakeTimers();
  dropTexts(DEFAULT_LANGUAGE);
  freshApp({
    answers: { 'app.i18n.language.query': silent },
    host: {
      KivNativeUtil: { hideSplash: async () => {} },
      VexaKivI18nBundleFetcher: { getSystemLanguage: async () => 'en-GB' },
      KivPosUtilModule: { getDeviceType: silent },
      KivAppModule: { getAppLaunchOptions: silent },
      KivVexaLoginModule: { initSDK: silent },
    },
  });
  const open = playRouter('Loading');
  void launch();
  // Launch gives initLanguage 15,000 ms and then falls back to showDefaultTexts. The texts were
  // dropped above, so finding the title proves that this fallback ran.
  await vi.advanceTimersByTimeAsync(15_000);
  await vi.waitFor(() => expect(t('loginTitle')).toBe(zh_CN.loginTitle));
  await vi.advanceTimersByTimeAsync(30_000);
  expect([...open, Global.clientType]).toEqual(['Login', 'APP']);
});
