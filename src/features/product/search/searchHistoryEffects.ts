/*
 * Keeps the stored search words of a key and the searchHistory state in step, with storage read or
 * changed before the list in the state is set.
 */
import { StorageUtil } from '#/shell/storage';
import type { Effects } from '#/shell/store';
import { keepWord, lastWords } from './lastWords';

const MOST_WORDS = 10;

export async function getHistoryList({ key }: { key: string }, { put }: Effects): Promise<void> {
  put({ type: 'searchHistory/setHistoryList', historyList: await lastWords(key) });
}

/** Makes a word the current one, and the first of the history. */
export async function putStorage(
  { searchValue, key }: { searchValue: string; key: string },
  { put }: Effects,
): Promise<void> {
  put({ type: 'searchHistory/setSearchValue', searchValue });
  // The current word is already set by now, without waiting for storage.
  put({ type: 'searchHistory/setHistoryList', historyList: await keepWord(key, searchValue, MOST_WORDS) });
}

export async function deleteHistory({ key }: { key: string }, { put }: Effects): Promise<void> {
  // If this rejects, the state keeps its words, as neither put below runs.
  await StorageUtil.delete(key);
  put({ type: 'searchHistory/setSearchValue', searchValue: '' });
  put({ type: 'searchHistory/setHistoryList', historyList: [] });
}
