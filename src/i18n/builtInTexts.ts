import { env } from '#/shell/config';
import type { LanguageData } from './i18n';
import { textsByEnvironment } from './packs/byEnvironment';
import earlyTexts from './packs/early/zh_CN';

const packs: Readonly<Record<string, { early: () => Promise<LanguageData>; all: () => Promise<LanguageData> }>> = {
  zh_CN: {
    // Every start needs them: they also fill the gaps of the other languages.
    early: async () => earlyTexts,
    all: async () => (await import('./packs/zh_CN')).zh_CN,
  },
  zh_HK: {
    early: async () => (await import('./packs/early/zh_HK')).default,
    all: async () => (await import('./packs/zh_HK')).zh_HK,
  },
};

/** The texts of a language that the application was built with: all, or only those of the screens before the home. */
export async function builtInTexts(langCode: string, part: 'early' | 'all' = 'all'): Promise<LanguageData> {
  const texts = (await packs[langCode]?.[part]()) ?? {};
  return langCode === 'zh_CN' ? { ...texts, ...textsByEnvironment[env] } : texts;
}
