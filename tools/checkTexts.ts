import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { sourceFiles } from './sourceFiles.ts';

const PACKS = 'src/i18n/packs';
const languages = ['zh_CN', 'zh_HK', 'en_US'] as const;
type Language = (typeof languages)[number];
type Texts = Record<string, string>;

/** Keys that the code puts together at run time, so that they stand nowhere in it. */
const madeKeys: readonly { keys: RegExp; why: string }[] = [
  { keys: /^menu-|^app\w+Slogan$/, why: 'the gateway names menus and editions by them' },
  { keys: /^ostra-/, why: 'the update engine finds its texts by this beginning' },
];

/** What no text of a language may contain. */
const chinese: readonly [RegExp, string][] = [
  [/\.\.\./, 'write "…" instead of "..."'],
  [/\p{Script=Han}[,?!:;(]/u, 'Chinese texts take full-width punctuation'],
  [/[!！~～]/, 'no exclamation marks and no "~"'],
  [/\p{Extended_Pictographic}/u, 'no emoji'],
  [/^[^。]{1,20}。$/u, 'a short text has no full stop'],
];
const rules: Record<Language, readonly [RegExp, string][]> = {
  zh_CN: chinese,
  zh_HK: chinese,
  en_US: [
    [/\.\.\./, 'write "…" instead of "..."'],
    // A code may follow in full-width brackets, of which the text holds the first.
    [/[\u3000-\u303F\uFF00-\uFFEF](?<!（$)/, 'English texts take plain punctuation'],
    [/!/, 'no exclamation marks'],
    [/\p{Extended_Pictographic}/u, 'no emoji'],
  ],
};

const readTexts = (file: string): Texts => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});
const placeholders = (text: string) => [...new Set(text.match(/{{.*?}}/g))].sort().join(' ');
/** English has a text of its own for exactly one. */
const pluralOf = (key: string, texts: Texts) =>
  key.endsWith('_one') && key.slice(0, -4) in texts ? key.slice(0, -4) : key;

/** Compares one feature's texts in all languages. */
export function faultsOfFeature(texts: Record<Language, Texts>): string[] {
  const faults: string[] = [];
  for (const language of languages) {
    for (const key of Object.keys(texts.zh_CN)) {
      if (!(key in texts[language])) faults.push(`"${key}" is missing in ${language}`);
    }
    for (const [key, text] of Object.entries(texts[language])) {
      const original = texts.zh_CN[language === 'en_US' ? pluralOf(key, texts.en_US) : key];
      if (original === undefined) faults.push(`"${key}" of ${language} is missing in zh_CN`);
      else if (placeholders(text) !== placeholders(original)) faults.push(`"${key}" takes other values in ${language}`);
      if (/[.:]/.test(key)) faults.push(`"${key}": a key has no "." and no ":"`);
      for (const [pattern, rule] of rules[language]) {
        if (pattern.test(text)) faults.push(`"${key}" of ${language}: ${rule}: ${text}`);
      }
    }
  }
  return faults;
}

function unusedKeys(keys: Iterable<string>): string[] {
  const words = new Set<string>();
  for (const code of sourceFiles('src', 'web', 'gateway').values()) {
    for (const [, word = ''] of code.matchAll(/['"`]([\w-]+)['"`]/g)) words.add(word);
  }
  // `getCurrencyKey` adds the end for the Hong Kong tenant.
  const isUsed = (key: string) => words.has(key) || words.has(key.replace(/_HK$/, ''));
  return [...keys].filter((key) => !isUsed(key) && !madeKeys.some((made) => made.keys.test(key)));
}

/** Whether a pack takes the texts of a file, by itself or with those of the start. */
const isLoaded = (language: Language, file: string): boolean =>
  [`${PACKS}/${language}.ts`, `${PACKS}/early/${language}.ts`].some(
    (pack) => existsSync(pack) && readFileSync(pack, 'utf8').includes(`/${language}/${file}'`),
  );

/** Everything that is wrong with the texts of the application. */
export function checkTexts(): string[] {
  const faults: string[] = [];
  const places = new Map<string, string>();
  const files = new Set(languages.flatMap((language) => readdirSync(`${PACKS}/${language}`)));
  for (const file of files) {
    const textsOf = (language: Language) => readTexts(`${PACKS}/${language}/${file}`);
    const texts = { zh_CN: textsOf('zh_CN'), zh_HK: textsOf('zh_HK'), en_US: textsOf('en_US') };
    faults.push(...faultsOfFeature(texts).map((fault) => `${file}: ${fault}`));
    for (const language of languages) {
      if (!isLoaded(language, file)) faults.push(`${file}: ${PACKS}/${language}.ts doesn't load it: import it there`);
    }
    for (const key of Object.keys(texts.zh_CN)) {
      const other = places.get(key);
      if (other) faults.push(`"${key}" stands in ${other} and ${file}: keep it in one, or in common.json`);
      places.set(key, file);
    }
  }
  for (const key of unusedKeys(places.keys())) faults.push(`${places.get(key)}: nothing uses "${key}"`);
  return faults;
}
