/*
 * Runs the searches of the product list screen for one word across two tabs. useRowQueries does
 * the asking and paging, useNarrowing adds sorting and the filter on top of it, and this hook ties
 * both to the tabs. The current tab is held twice, as sourceType here and as tabType in the store,
 * and both are set together on a switch. If the very first answer is empty, the screen moves to
 * the online tab by itself.
 */
import { type RefObject, useRef, useState } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { dispatch, getStore } from '#/shell/store';
import { SORT_TYPE, SOURCE_TYPE } from '../search/searchRecords';
import { useNarrowing } from './useNarrowing';
import { useRowQueries } from './useRowQueries';

const ONLINE = 1;
/**
 * Indexed by tab number, so the order must match ONLINE = 1.
 */
const sources = [SOURCE_TYPE.store, SOURCE_TYPE.online] as const;

export interface Pager {
  goToPage: (page: number) => void;
}

const productList = () => getStore().getState().productList;

/** The searches of the product list screen, for one word in two tabs. `askBeside` asks for what stands above the rows. */
export function useProductQueries(
  pager: RefObject<Pager | null>,
  list: RefObject<KivListHandle | null>,
  askBeside: (word: string) => void,
) {
  const [sourceType, setSourceType] = useState(0);
  const isFirstQuery = useRef(true);
  const rows = useRowQueries({
    list,
    begin,
    always: { searchSkuType: 2 },
    onAnswer(found) {
      // An undefined answer doesn't count as empty, yet it still uses up the one chance to switch.
      const isEmptyAtFirst = isFirstQuery.current && found?.length === 0;
      isFirstQuery.current = false;
      if (!isEmptyAtFirst) return;
      changeTabType({ i: ONLINE });
      pager.current?.goToPage(ONLINE);
    },
  });
  const { word, isReplacing, asked, query, queryAnew, onEndReached, onRefresh } = rows;
  const { resetSorting, ...narrowing } = useNarrowing(rows);

  // Hoisted, so it can be passed to useRowQueries above, but it uses what both hooks return and so
  // can't run before they have.
  function begin(): void {
    resetSorting();
    dispatch({ type: 'productList/setTabType', tabType: sourceType });
    // Set before queryAnew, which builds its request on top of asked.
    asked.current = productList().searchRequest;
    void queryAnew({ sourceType: sources[sourceType], skuSearchParam: word }, true);
    askBeside(word);
  }

  function changeTabType({ i }: { i?: number }): void {
    if (i === undefined || i === productList().tabType) return;
    // A switch by hand before the first answer also rules out the automatic one.
    isFirstQuery.current = false;
    // Read before the dispatches below, so the new request carries the values from before them.
    const { pageSize, shopId } = productList().searchRequest;
    dispatch({ type: 'productList/setSearchFilter' });
    dispatch({ type: 'productList/setProductListInit' });
    dispatch({ type: 'productList/setTabType', tabType: i });
    setSourceType(i);
    resetSorting();
    narrowing.closeFilter();
    const request = { pageNum: 1, pageSize, shopId, sortType: SORT_TYPE.comprehensive, skuSearchParam: word };
    void query({ ...request, sourceType: sources[i] }, { refresh: true, sift: true, tab: i });
  }

  return {
    ...narrowing,
    word,
    sourceType,
    isReplacing,
    changeTabType,
    onEndReached,
    onRefresh,
    // Null is passed because the change is spread over the last request; leaving the key out would
    // keep the old 1.
    changeQuorlaSearch: () => queryAnew({ skuSearchParam: word, qlsp: asked.current.qlsp ? null : 1 }, true),
  };
}
