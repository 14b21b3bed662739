import { recall, remember, StorageUtil } from '#/shell/storage';
import type { Effects } from '#/shell/store';

const MOST_WORDS = 10;

async function wordsOf(key: string): Promise<string[]> {
  try {
    const words: unknown = JSON.parse((await recall(key)) ?? '[]');
    return Array.isArray(words) ? words.filter((word) => typeof word === 'string') : [];
  } catch {
    return [];
  }
}

export async function getHistoryList({ key }: { key: string }, { put }: Effects): Promise<void> {
  put({ type: 'searchHistory/setHistoryList', historyList: await wordsOf(key) });
}

/** Makes a word the current one, and the first of the history. */
export async function putStorage(
  { searchValue, key }: { searchValue: string; key: string },
  { put }: Effects,
): Promise<void> {
  put({ type: 'searchHistory/setSearchValue', searchValue });
  const others = (await wordsOf(key)).filter((word) => word !== searchValue);
  const historyList = [searchValue, ...others].slice(0, MOST_WORDS);
  put({ type: 'searchHistory/setHistoryList', historyList });
  await remember(key, JSON.stringify(historyList));
}

export async function deleteHistory({ key }: { key: string }, { put }: Effects): Promise<void> {
  await StorageUtil.delete(key);
  put({ type: 'searchHistory/setSearchValue', searchValue: '' });
  put({ type: 'searchHistory/setHistoryList', historyList: [] });
}
