import { recall, remember } from '#/shell/storage';

/** The words that were searched for last, the newest first. */
export async function lastWords(key: string): Promise<string[]> {
  try {
    const words: unknown = JSON.parse((await recall(key)) ?? '[]');
    return Array.isArray(words) ? words.filter((word) => typeof word === 'string') : [];
  } catch {
    return [];
  }
}

/** Puts a word before the others, of which so many are kept, and gives them all. */
export async function keepWord(key: string, word: string, most: number): Promise<string[]> {
  const others = (await lastWords(key)).filter((one) => one !== word);
  const words = [word, ...others].slice(0, most);
  await remember(key, JSON.stringify(words));
  return words;
}
