/*
 * Translates the application's language codes into the tags that the running platform expects and
 * hands them to the host, whose current tag can also be read.
 */
import { isANDROID } from '#/shell/platform';
import { hostService } from './hostService';

/** The platforms' names for the application's languages. */
const LanguageEnumAndroid = { zh_CN: 'zh-CN', zh_HK: 'zh-HK', en_US: 'en-US' } as const;
const LanguageEnumIOS = { zh_CN: 'zh-Hans', zh_HK: 'zh-Hant', en_US: 'en' } as const;

export interface KivNativeLocaleModule {
  getSystemLanguageTag(): string;
  setLocale(languageTag: string): void;
}

const host = () => hostService<KivNativeLocaleModule>('KivNativeLocaleUtil');

/** The language of the host's own screens. */
export const KivNativeLocaleUtil = {
  getSystemLanguageTag: (): string | undefined => host()?.getSystemLanguageTag?.(),

  async setLocale(langCode: string): Promise<void> {
    if (!langCode) {
      console.error('语言代码不能为空');
      return;
    }
    const tags: Record<string, string> & { zh_CN: string } = isANDROID ? LanguageEnumAndroid : LanguageEnumIOS;
    // A code outside the table falls back to simplified Chinese: `fr_FR` becomes `zh-CN` on
    // Android and `zh-Hans` on iOS.
    host()?.setLocale?.(tags[langCode] ?? tags.zh_CN);
  },
};
