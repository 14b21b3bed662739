/*
 * Exercises the fetcher with a map in place of the device's files and a service whose answers each
 * test sets on shared objects. What the fetcher writes to the map it reads back later, so a test
 * can follow an update from the service to the file and into the next question. The fetcher keeps
 * its settings in one module-wide object, so the setup before each test resets the shared objects
 * and hands the settings over again.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { LanguageUpdate } from './internationalizationService';
import { type FetcherConfig, KivI18nBundleFetcher as fetcher } from './KivI18nBundleFetcher';
import { compareLongString } from './languageFiles';

const files = new Map<string, string>();
const device = { language: 'zh-Hans-CN' };
const service = {
  languages: ['zh_CN', 'zh_HK', 'en_US'],
  update: undefined as Partial<LanguageUpdate> | undefined,
};
const checkLangUpdateHandle = vi.fn<FetcherConfig['checkLangUpdateHandle']>();

beforeEach(() => {
  files.clear();
  device.language = 'zh-Hans-CN';
  service.languages = ['zh_CN', 'zh_HK', 'en_US'];
  service.update = undefined;
  // The reset also forgets earlier calls, so askedVersions lists those of the current test alone.
  // The answer is read from service.update at the time of the call, which lets a test change it
  // between two updates.
  checkLangUpdateHandle.mockReset().mockImplementation(async () => {
    const data = service.update as LanguageUpdate | undefined;
    return { success: !!data, data };
  });
  freshApp({
    host: {
      VexaKivI18nBundleFetcher: {
        externalRootPath: '/root',
        getSystemLanguage: async () => device.language,
        readLocalJsonFile: async (path: string) => {
          const data = files.get(path);
          // A path that was never written, or was deleted, gives code -1 and no data.
          return { code: data === undefined ? -1 : 0, data };
        },
        writeLocalJsonFile: async ({ jsonPath, jsonContent }: { jsonPath: string; jsonContent: string }) => {
          files.set(jsonPath, jsonContent);
          return { code: 0 };
        },
      },
    },
  });
  fetcher.init({
    productCode: 'Selvo',
    // Only zh_HK has built-in texts. For en_US there is a built-in version but no text, so
    // whatever a test gets for it came from the service.
    loadOriginalLangDataHandle: async (langCode): Promise<Record<string, string>> =>
      langCode === 'zh_HK' ? { a: 'built in', b: 'built in' } : {},
    getOriginalLangVersionInfoCb: () => ({ zh_HK: { versionId: '1787552700000' }, en_US: { versionId: '1700' } }),
    checkLangUpdateHandle,
    // An empty list becomes null, the same as a query that brought nothing.
    getClientSupportLangListHandle: async () =>
      service.languages.length
        ? {
            defaultLangCode: 'zh_CN',
            defaultLangName: '',
            supportLangList: service.languages.map((langCode) => ({ langCode, langName: '' })),
          }
        : null,
  });
});

const askedVersions = () => checkLangUpdateHandle.mock.calls.map(([query]) => query.versionId);
const entries = (texts: Record<string, string>) =>
  Object.entries(texts).map(([resourceCode, text]) => ({ resourceCode, text }));

// Without a supported list a stored choice is kept, while a device language gives way to the
// default passed in. The fetcher itself only turns hyphens into underscores, so rows such as en-GB
// giving en_US rely on NativeUtils to have mapped the device's code.
describe('the start language', () => {
  it.each([
    // stored, device, supported, start language, where it comes from
    ['zh-HK', 'en-US', 'zh_CN zh_HK', 'zh_HK', 'cache'],
    ['zh_HK', 'en-US', 'zh_CN en_US', 'zh_CN', 'serviceDefault'],
    ['zh_HK', 'en-US', '', 'zh_HK', 'cache'],
    ['', 'zh-Hant-TW', 'zh_CN zh_HK', 'zh_HK', 'system'],
    ['', 'zh-Hant-TW', '', 'zh_XX', 'default'],
    ['', 'zh-HK', 'zh_CN zh_HK', 'zh_HK', 'system'],
    ['', 'en-GB', 'zh_CN en_US', 'en_US', 'system'],
    ['', 'fr-FR', 'zh_CN en_US', 'zh_CN', 'serviceDefault'],
  ])(
    'with "%s" stored, device %s, supported "%s" is %s (%s)',
    async (stored, language, list, langCode, langCodeType) => {
      if (stored) await fetcher.setLocalLangCode(stored);
      device.language = language;
      // Splitting an empty string gives one empty entry; the filter drops it so that the list is
      // really empty.
      service.languages = list.split(' ').filter(Boolean);
      expect(await fetcher.initLanguage('zh_XX')).toEqual({ langCode, langCodeType });
    },
  );
});

describe('an update', () => {
  it('keeps all texts for the next start and gives what was asked for', async () => {
    // One above the built-in version. Entry b replaces a built-in text and c is added, while a
    // must survive in the file though the service never mentions it.
    service.update = { versionId: '1787552700001', entryList: entries({ b: 'new', c: 'new' }) };
    expect(await fetcher.updateAndGetChangeLangEntry('zh_HK')).toEqual({ b: 'new', c: 'new' });

    service.update = { versionId: '1787552700001' };
    const all = { a: 'built in', b: 'new', c: 'new' };
    // The file is written without being awaited by the update, so the full texts may appear a
    // little later.
    await vi.waitFor(async () => expect(await fetcher.getFullLangEntry('zh_HK')).toEqual(all));
    expect(await fetcher.updateAndGetChangeLangEntry('zh_HK')).toBeNull();
    // The second question starts from the stored version, which shows that the file is now in
    // force.
    expect(askedVersions()).toEqual(['1787552700000', '1787552700001']);
    expect([...files.keys()]).toEqual(['/root/files/i18n/lang/zh_HK.json']);
  });

  it('gives the texts in force when the service fails', async () => {
    expect(await fetcher.updateAndGetFullLangEntry('zh_HK')).toEqual({ a: 'built in', b: 'built in' });
    expect(await fetcher.updateAndGetChangeLangEntry('zh_HK')).toBeNull();
  });

  it('without changes only raises the version', async () => {
    service.update = { versionId: '1787552700009', entryList: [] };
    await fetcher.updateAndGetFullLangEntry('zh_HK');
    // With no entries there is nothing to write: the version rises alone and then counts as local,
    // being higher than the built-in one.
    expect(files.size).toBe(0);
    expect(await fetcher.getCurVersionInfoByLangCode('zh_HK')).toEqual({
      curVersionId: '1787552700009',
      curVersionType: 'local',
    });
  });

  it.each([
    ['lost', undefined],
    ['damaged', '{"a":'],
  ])('asks for everything again after a %s file', async (_, content) => {
    service.update = { versionId: '1800', entryList: entries({ a: 'English' }) };
    await fetcher.updateAndGetFullLangEntry('en_US');
    // Waits until 1800 is stored. Otherwise the second question could start from 1700 merely
    // because nothing newer had been saved yet.
    await vi.waitFor(async () =>
      expect(await AsyncStorage.getItem('KivI18nBundleFetcher-LocalLang-en_US')).toBe('1800'),
    );
    const [path = ''] = files.keys();
    files.delete(path);
    // The lost case leaves the path deleted; the damaged one puts back JSON that breaks off.
    if (content) files.set(path, content);

    expect(await fetcher.updateAndGetFullLangEntry('en_US')).toEqual({ a: 'English' });
    // Although 1800 is stored, the texts that belong to it are gone, so the question falls back to
    // the built-in 1700 and brings them again.
    expect(askedVersions()).toEqual(['1700', '1700']);
  });
});

// Versions compare as numbers, not as text: 999 is below 1000, though its first digit is greater.
it.each([
  [0, '1787552700000', -1],
  ['999', '1000', -1],
  ['1787552700000', '1787552700000', 0],
  ['1787552700001', '1787552700000', 1],
])('version %s compared with %s gives %s', (a, b, expected) => {
  // Only the sign of the result counts for callers, not its size.
  expect(Math.sign(compareLongString(a, b))).toBe(expected);
});
