import i18next from 'i18next';
import { useSyncExternalStore } from 'react';
import { setTextLanguage } from '#/kit/texts';
import type { zh_CN } from './packs/zh_CN';

export const LanguageEnum = { zhCN: 'zh_CN', zhHK: 'zh_HK' } as const;

export const DEFAULT_LANGUAGE = LanguageEnum.zhCN;

/** Names of the supported languages, for as long as the service has named none. */
export const DEFAULT_LANGUAGE_INFO: Readonly<Record<string, string>> = { [DEFAULT_LANGUAGE]: '简体中文' };

export type MessageKey = keyof typeof zh_CN;
export type LanguageData = Record<string, string>;
type Values = ReadonlyArray<string | number> | Readonly<Record<string, string | number>>;

const NAMESPACE = 'translation';

export const i18n = i18next.createInstance();
i18n.init({
  lng: DEFAULT_LANGUAGE,
  fallbackLng: DEFAULT_LANGUAGE,
  load: 'currentOnly',
  // The texts come with the language that is in use.
  resources: {},
  keySeparator: false,
  nsSeparator: false,
  initAsync: false,
  interpolation: { escapeValue: false },
});
i18n.on('languageChanged', setTextLanguage);

/** The text of a key in the current language. Call it while drawing, never at module level. */
export function t(key: MessageKey, values?: Values): string {
  return tText(key, undefined, values);
}

/** The text of a key that arrives at run time; without a text, the fallback or the key itself. */
export function tText(key: string, fallback?: string, values?: Values): string {
  // Most texts take no values; finding them is then all there is to do, and a screen asks for dozens.
  const text: unknown = values ? undefined : i18n.getResource(i18n.language, NAMESPACE, key);
  if (typeof text === 'string') return text;
  return i18n.t(key, { ...values, defaultValue: fallback ?? key });
}

/** Adds texts to one language; a text replaces that of its key. */
export function addTexts(langCode: string, texts: LanguageData): void {
  i18n.addResourceBundle(langCode, NAMESPACE, texts);
}

/** Adds texts for the keys that a language lacks. */
export function addMissingTexts(langCode: string, texts: LanguageData): void {
  i18n.addResourceBundle(langCode, NAMESPACE, texts, true, false);
}

/** All texts of a language that are there. */
export const getDataByLanguage = (langCode: string): LanguageData => i18n.getResourceBundle(langCode, NAMESPACE) ?? {};

let loadRest: () => Promise<unknown> = async () => {};
let rest: Promise<unknown> = Promise.resolve();
let isWaiting = false;

/** Loads further texts of the current language behind the first screens; all others wait for them. */
export function expectTexts(load: () => Promise<unknown>): void {
  const loadAll = async () => {
    await load();
    if (loadRest === loadAll) isWaiting = false;
  };
  isWaiting = true;
  loadRest = loadAll;
  rest = loadAll();
  rest.catch(() => {});
}

export const hasAllTexts = (): boolean => !isWaiting;

/** After a failure, whoever asks tries again. */
export function textsAreThere(): Promise<unknown> {
  rest = rest.catch(loadRest);
  return rest;
}

function onLanguageChanged(listener: () => void): () => void {
  i18n.on('languageChanged', listener);
  return () => i18n.off('languageChanged', listener);
}

/**
 * Code of the current language; draws again when it changes. Whatever takes `language` as its `key`
 * is drawn anew with all its texts after a switch.
 */
export const useLanguage = (): string => useSyncExternalStore(onLanguageChanged, () => i18n.language);

export default i18n;
