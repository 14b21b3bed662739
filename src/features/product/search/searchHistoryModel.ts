import { defineModel, later } from '#/shell/store';

interface SearchHistoryState {
  /** History number of the open search. */
  prototype: number;
  /** The word that is searched for; the lists read it. */
  searchValue: string;
  /** Newest first. */
  historyList: readonly string[];
}

/** The words that were searched for, kept by kind of sale and staff member. */
export const searchHistory = defineModel({
  namespace: 'searchHistory',
  state: { prototype: 0, searchValue: '', historyList: [] } as SearchHistoryState,
  ofSale: true,
  effects: later(() => import('./searchHistoryEffects')),
  reducers: {
    setHistoryList: (state: SearchHistoryState, { historyList }: Pick<SearchHistoryState, 'historyList'>) => ({
      ...state,
      historyList,
    }),
    setSearchValue: (state: SearchHistoryState, { searchValue }: Pick<SearchHistoryState, 'searchValue'>) => ({
      ...state,
      searchValue,
    }),
    setPrototype: (state: SearchHistoryState, { prototype }: Pick<SearchHistoryState, 'prototype'>) => ({
      ...state,
      prototype,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    searchHistory: typeof searchHistory;
  }
}
