/*
 * Plays whole starts and switches of language, from what the device has stored to the word on the
 * screen, with the gateway's own handlers answering as the service. What passes from one start to
 * the next is localStorage, which is cleared before each test; polling is stopped and the default
 * language restored after it. Some tests hold an answer back with a promise they resolve
 * themselves, which fixes the order in which a choice and an answer meet.
 */
import { render, screen } from '@testing-library/react';
import { act } from 'react';
import { NativeModules } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { i18nFunctions } from '#/../gateway/languages/i18n';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { addTexts, DEFAULT_LANGUAGE, dropTexts, i18n, t, tText, useLanguage } from '#/i18n/i18n';
import { zh_CN } from '#/i18n/packs/zh_CN';
import { Global } from '#/shell/Global';
import { changeLanguage } from './changeLanguage';
import { initLanguage } from './initLanguage';
import { cleanupPolling } from './packPolling';

const call = { functionId: '', tenant: '', language: '' };
const answers: Fresh['answers'] = Object.fromEntries(
  Object.entries(i18nFunctions).map(([id, handler]) => [id, async (params) => (await handler(params, call)) as object]),
);
/**
 * Never settles, so a start that waited for the service would hang instead of failing quickly.
 */
const silent = new Promise<never>(() => {});
const noService: Fresh['answers'] = Object.fromEntries(Object.keys(answers).map((id) => [id, () => silent]));

const setLocale = vi.fn();
const languageModule = { ...NativeModules.VexaKivI18nBundleFetcher };

/**
 * The language is the key, so a switch mounts the paragraph anew and t is called again.
 */
const Cancel = () => <p key={useLanguage()}>{t('cancel')}</p>;

/** A start of the application on this device: only what was stored is still there. */
function restart(withAnswers = answers, deviceLanguage = 'zh-CN') {
  // Copied before freshApp and put back after it, so the stored values survive whatever the new
  // app does to the storage.
  const stored = { ...localStorage };
  // Texts live in module memory. Left there, they would let a second start succeed without reading
  // anything from storage.
  dropTexts('en_US');
  dropTexts('zh_HK');
  i18n.changeLanguage(DEFAULT_LANGUAGE);
  const app = freshApp({
    answers: withAnswers,
    host: {
      KivNativeLocaleUtil: { setLocale },
      VexaKivI18nBundleFetcher: { ...languageModule, getSystemLanguage: async () => deviceLanguage },
    },
  });
  Object.assign(localStorage, stored);
  return app;
}

beforeEach(() => {
  localStorage.clear();
});
afterEach(() => {
  cleanupPolling();
  i18n.changeLanguage(DEFAULT_LANGUAGE);
});

it('waits for the texts of a language that this device lacks, and shows them at once ever after', async () => {
  restart(answers, 'en-GB');
  await initLanguage(DEFAULT_LANGUAGE);
  expect([i18n.language, t('cancel')]).toEqual(['en_US', 'Cancel']);
  // Storing goes on after the start is done, and restart copies only what is already there.
  await vi.waitFor(() => expect(Object.keys(localStorage)).toContain('KivI18nBundleFetcher-LocalLang-en_US'));

  const app = restart(noService);
  // Chinese again, so the English word below can only come from what the device stored.
  expect(t('cancel')).toBe('取消');
  await initLanguage(DEFAULT_LANGUAGE);
  expect([i18n.language, t('cancel')]).toEqual(['en_US', 'Cancel']);
  expect(Global.internationalContext.language).toBe('en_US');
  await vi.waitFor(() => expect(app.getState().Internationalization.currentLanguage.name).toBe('English'));
});

it('soon asks again for a language whose texts did not come', async () => {
  let isThere = false;
  const update: Fresh['answers'] = {
    'app.i18n.language.update': async (params) =>
      isThere ? ((await i18nFunctions['app.i18n.language.update']?.(params, call)) as object) : { success: false },
  };
  const app = restart({ ...answers, ...update }, 'en-GB');
  vi.useFakeTimers();
  await initLanguage(DEFAULT_LANGUAGE);
  // A start keeps the chosen language even without texts, and the gaps show Chinese; a later
  // switch would be refused instead.
  expect([i18n.language, t('cancel')]).toEqual(['en_US', '取消']);
  isThere = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(t('cancel')).toBe('Cancel');
  const calls = app.calls.length;
  // Half an hour without another call shows that the quick retries end once the texts have come.
  await vi.advanceTimersByTimeAsync(30 * 60_000);
  expect(app.calls).toHaveLength(calls);
});

it('starts in Chinese without waiting for the service', async () => {
  restart(noService);
  await initLanguage(DEFAULT_LANGUAGE);
  expect(i18n.language).toBe('zh_CN');
});

it('starts with the texts that the service has changed since the release', async () => {
  // The version has to be no lower than the built-in one, or the next start would prefer the
  // built-in texts.
  const entryList = [{ resourceCode: 'cancel', text: '算了' }];
  restart({ ...answers, 'app.i18n.language.update': () => ({ data: { versionId: '9000000000000', entryList } }) });
  await initLanguage(DEFAULT_LANGUAGE);
  await vi.waitFor(() => expect(Object.keys(localStorage)).toContain('KivI18nBundleFetcher-LocalLang-zh_CN'));
  // Puts the built-in word back in memory, which restart does not do for Chinese, so the changed
  // word must come from storage at the next start.
  addTexts(DEFAULT_LANGUAGE, zh_CN);

  restart(noService);
  await initLanguage(DEFAULT_LANGUAGE);
  expect(t('cancel')).toBe('算了');
  addTexts(DEFAULT_LANGUAGE, zh_CN);
});

// Each entry is the langCode of one call; undefined is the query for the supported languages,
// which carries none. The choice comes before that query in the first case and during it in the
// second.
it.each([
  { when: 'before the service was asked', asked: 0, calls: ['zh_HK', undefined, 'zh_HK'] },
  { when: 'while the service was slow', asked: 1, calls: [undefined, 'zh_HK', 'zh_HK'] },
])('leaves a language alone that was chosen $when', async ({ asked, calls }) => {
  let answer = () => {};
  const slow = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const app = restart({
    ...answers,
    'app.i18n.language.query': async () => {
      await slow;
      // Offers English alone, so a start that still applied its own result would visibly replace
      // zh_HK.
      return { data: { defaultLangCode: 'en_US', supportLangList: [{ langCode: 'en_US', langName: 'English' }] } };
    },
  });
  await initLanguage(DEFAULT_LANGUAGE);
  // With 0 this passes at once and the choice gets ahead of the query; with 1 it waits until the
  // query is out and unanswered.
  await vi.waitFor(() => expect(app.calls).toHaveLength(asked));
  await changeLanguage('zh_HK');
  answer();
  await vi.waitFor(() => expect(app.calls.map((one) => one.params.langCode)).toEqual(calls));
  expect(i18n.language).toBe('zh_HK');
});

it('shows the language chosen last, also when the texts of the one before come later', async () => {
  let answer = () => {};
  const slow = new Promise<void>((resolve) => {
    answer = resolve;
  });
  restart({
    ...answers,
    'app.i18n.language.update': async ({ langCode }) => {
      if (langCode === 'en_US') await slow;
      return { data: { versionId: '1', entryList: [] } };
    },
  });
  await initLanguage(DEFAULT_LANGUAGE);
  // Not awaited: its texts hang on the slow answer while zh_HK overtakes it. When they arrive,
  // another language is current, so en_US is neither shown nor stored.
  const first = changeLanguage('en_US');
  await changeLanguage('zh_HK');
  answer();
  await first;
  expect([i18n.language, localStorage.getItem('language')]).toEqual(['zh_HK', 'zh_HK']);
});

it('stays with the language that is shown when another one has no texts', async () => {
  restart({ ...answers, 'app.i18n.language.update': () => ({ success: false }) });
  await initLanguage(DEFAULT_LANGUAGE);
  // Succeeds although the service fails, because zh_HK has built-in texts; en_US has none and is
  // turned down.
  await changeLanguage('zh_HK');
  await changeLanguage('en_US');
  expect([i18n.language, Global.internationalContext.language]).toEqual(['zh_HK', 'zh_HK']);
  // The refused attempt had already stored en_US, so the shown language must be stored over it,
  // and that write is not awaited.
  await vi.waitFor(() => expect(localStorage.getItem('KivI18nBundleFetcher-LocalLangCode')).toContain('zh_HK'));
});

it('redraws what is on the screen after a switch, and tells the host', async () => {
  restart();
  render(<Cancel />);
  await act(() => changeLanguage('en_US'));
  expect(screen.getByText('Cancel')).toBeTruthy();
  // The host gets the code with a hyphen, while the application itself uses en_US.
  expect(setLocale).toHaveBeenLastCalledWith('en-US');

  await act(() => changeLanguage(''));
  expect(i18n.language).toBe('en_US');
});

it('looks for new texts every hour, and after a long time in the background', async () => {
  const minutes = (count: number) => vi.advanceTimersByTimeAsync(count * 60_000);
  const toFront = () => document.dispatchEvent(new Event('visibilitychange'));
  let text = '';
  const app = restart({
    ...answers,
    'app.i18n.language.update': () => ({
      data: { versionId: '1', entryList: text ? [{ resourceCode: 'testNews', text }] : [] },
    }),
  });
  const checks = () => app.calls.filter((one) => one.functionId === 'app.i18n.language.update').length;
  await initLanguage(DEFAULT_LANGUAGE);
  await vi.waitFor(() => expect(checks()).toBe(1));

  vi.useFakeTimers();
  // Started again under the fake clock, so that the timers it sets obey minutes(). The count
  // staying at 1 shows that this start asks nothing new.
  await initLanguage(DEFAULT_LANGUAGE);
  toFront();
  text = 'new';
  await minutes(59);
  expect(checks()).toBe(1);
  await minutes(1);
  expect(checks()).toBe(2);
  expect(tText('testNews')).toBe('new');

  // Moves the clock without firing timers, like a device asleep. The time away counts towards the
  // hour: 20 and 39 minutes bring no check, the next minute does.
  vi.setSystemTime(Date.now() + 20 * 60_000);
  toFront();
  await minutes(39);
  expect(checks()).toBe(2);
  await minutes(1);
  expect(checks()).toBe(3);

  // More than an hour has gone by, so coming to the front asks at once; advancing by 0 only lets
  // the pending work run.
  vi.setSystemTime(Date.now() + 70 * 60_000);
  toFront();
  await minutes(0);
  expect(checks()).toBe(4);

  cleanupPolling();
  // Long enough for three hourly checks, none of which may happen after the cleanup.
  await minutes(200);
  expect(checks()).toBe(4);
});
