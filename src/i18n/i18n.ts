import { useSyncExternalStore } from 'react';
import { setTextLanguage } from '#/kit/texts';
import { once } from '#/shell/once';
import { afterDrawing } from '#/shell/whenIdle';
import type { zh_CN } from './packs/zh_CN';

export const LanguageEnum = { zhCN: 'zh_CN', zhHK: 'zh_HK' } as const;

export const DEFAULT_LANGUAGE = LanguageEnum.zhCN;

/** Names of the supported languages, for as long as the service has named none. */
export const DEFAULT_LANGUAGE_INFO: Readonly<Record<string, string>> = { [DEFAULT_LANGUAGE]: '简体中文' };

export type MessageKey = keyof typeof zh_CN;
export type LanguageData = Record<string, string>;
type Values = ReadonlyArray<string | number> | Readonly<Record<string, string | number>>;

/** All texts that are there, by language. */
const packs = new Map<string, LanguageData>();
const listeners = new Set<() => void>();

export const i18n = {
  /** Code of the current language. */
  language: DEFAULT_LANGUAGE as string,

  changeLanguage(langCode: string): void {
    i18n.language = langCode;
    setTextLanguage(langCode);
    for (const listener of listeners) listener();
  },

  exists: (key: string): boolean => find(key) !== undefined,
};

/** In the current language, or in the one that fills its gaps. */
function find(key: string): string | undefined {
  const text = packs.get(i18n.language)?.[key] ?? packs.get(DEFAULT_LANGUAGE)?.[key];
  // A key that arrives at run time may be one that every record has.
  return typeof text === 'string' ? text : undefined;
}

/** The text of a key in the current language. Call it while drawing, never at module level. */
export function t(key: MessageKey, values?: Values): string {
  return tText(key, undefined, values);
}

/** The text of a key that arrives at run time; without a text, the fallback or the key itself. */
export function tText(key: string, fallback?: string, values?: Values): string {
  const given = values as Record<string, string | number> | undefined;
  const singular = given?.count === 1 ? find(`${key}_one`) : undefined;
  const text = singular ?? find(key) ?? fallback ?? key;
  if (!given) return text;
  return text.replace(/\{\{(\w+)\}\}/g, (mark, name) =>
    Object.hasOwn(given, name) ? String(given[name] ?? '') : mark,
  );
}

/** Adds texts to one language; a text replaces that of its key. */
export function addTexts(langCode: string, texts: LanguageData): void {
  packs.set(langCode, { ...packs.get(langCode), ...texts });
}

/** Adds texts for the keys that a language lacks. */
export function addMissingTexts(langCode: string, texts: LanguageData): void {
  packs.set(langCode, { ...texts, ...packs.get(langCode) });
}

/** Forgets a language, as on a device that has none of its texts. @public */
export const dropTexts = (langCode: string): boolean => packs.delete(langCode);

/** All texts of a language that are there. */
export const getDataByLanguage = (langCode: string): LanguageData => packs.get(langCode) ?? {};

/** Loads the texts that the first screens go without, as long as they are missing. */
let loadRest: (() => Promise<void>) | undefined;

/** Further texts of the current language, for which all but the first screens wait. They load once those are drawn. */
export function expectTexts(load: () => Promise<unknown>): void {
  const rest = once(async () => {
    await load();
    if (loadRest === rest) loadRest = undefined;
  });
  loadRest = rest;
  afterDrawing(() => rest().catch(() => {}));
}

export const hasAllTexts = (): boolean => !loadRest;

/** After a failure, whoever asks tries again. */
export const textsAreThere = async (): Promise<void> => loadRest?.();

function onLanguageChanged(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** In any of its scripts. */
export const isChinese = (): boolean => i18n.language.startsWith('zh');

/** What a value is called, to stand right before it. */
export const labelled = (label: string): string => label + (isChinese() ? '：' : ': ');

/**
 * Code of the current language; draws again when it changes. Whatever takes `language` as its `key`
 * is drawn anew with all its texts after a switch.
 */
export const useLanguage = (): string => useSyncExternalStore(onLanguageChanged, () => i18n.language);
