import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { zh_CN } from './packs/zh_CN';

export const DEFAULT_LANGUAGE = 'zh_CN';

export type MessageKey = keyof typeof zh_CN;
type Values = ReadonlyArray<string | number> | Record<string, string | number>;

export const i18n = i18next.createInstance();
i18n.use(initReactI18next).init({
  lng: DEFAULT_LANGUAGE,
  fallbackLng: DEFAULT_LANGUAGE,
  resources: { [DEFAULT_LANGUAGE]: { translation: zh_CN } },
  keySeparator: false,
  nsSeparator: false,
  initAsync: false,
  interpolation: { escapeValue: false },
});

/** The text of a key in the current language. Call it while drawing, never at module level. */
export function t(key: MessageKey, values?: Values): string {
  return tText(key, undefined, values);
}

/** The text of a key that arrives at run time; without a text, the fallback or the key itself. */
export function tText(key: string, fallback?: string, values?: Values): string {
  return i18n.t(key, { ...(Array.isArray(values) ? { ...values } : values), defaultValue: fallback ?? key });
}

export default i18n;
