import type { KivNativeLocaleModule } from '#/net/native/KivNativeLocaleUtil';

export default {
  getSystemLanguageTag: () => navigator.language,
  setLocale(languageTag) {
    document.documentElement.lang = languageTag;
  },
} satisfies KivNativeLocaleModule;
