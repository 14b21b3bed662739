/*
 * Reads the browser's language, and writes a chosen one to the page's lang attribute.
 */
import type { KivNativeLocaleModule } from '#/host/KivNativeLocaleUtil';

export default {
  getSystemLanguageTag: () => navigator.language,
  setLocale(languageTag) {
    document.documentElement.lang = languageTag;
  },
} satisfies KivNativeLocaleModule;
