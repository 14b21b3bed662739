import { type RefObject, useRef, useState } from 'react';
import type { KivListHandle } from '#/components/list/listParts';
import { useOwnRows } from '#/components/list/useOwnRows';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import { dispatch, getStore } from '#/shell/store';
import { useSaleKind } from '../saleKind';
import type { ProductItem, SearchRequest } from '../search/searchRecords';

interface Query {
  /** Replaces the list. */
  refresh?: boolean;
  /** Loads what the list can be narrowed by. */
  sift?: boolean;
  tab?: number;
}

interface Options {
  list: RefObject<KivListHandle | null>;
  /** Asks for the first rows, and for them again when another list has taken them. */
  begin: () => void;
  /** What each request of this list has besides. */
  always?: SearchRequest;
  /** Old rows go at once when others are asked for. */
  emptiesFirst?: boolean;
  onAnswer?: (found: readonly ProductItem[] | undefined) => void;
}

/** The searches of a product list: its first page, the further ones, and the whole anew. */
export function useRowQueries({ list, begin, always, emptiesFirst, onAnswer }: Options) {
  const { list: model } = useSaleKind();
  const productList = () => getStore().getState()[model];
  const [word] = useState(() => getStore().getState().searchHistory.searchValue);
  /** Other rows are on their way in place of those that still show. */
  const [isReplacing, setIsReplacing] = useState(false);
  /** The newest request, answered or not. */
  const asked = useRef<SearchRequest>({});
  /** What was typed since, and goes along with the next one. */
  const typed = useRef<SearchRequest>({});

  async function query(request: SearchRequest, { refresh = false, sift = false, tab }: Query = {}): Promise<void> {
    const searchRequest = { ...request, ...always };
    asked.current = searchRequest;
    if (refresh) typed.current = {};
    setIsReplacing(refresh && !productList().refreshing);
    if (refresh && emptiesFirst) dispatch({ type: `${model}/setProductListInfo` as const });
    const found = await dispatch({
      type: `${model}/getProductList` as const,
      searchRequest,
      refreshFlag: refresh,
      sift,
      tab,
    });
    if (asked.current === searchRequest) setIsReplacing(false);
    if (refresh && found) list.current?.scrollToTop();
    onAnswer?.(found);
  }

  /** The newest request again from its first page, with something else in it. */
  const queryAnew = (change: SearchRequest, sift = false) =>
    query({ ...wanted(), pageNum: 1, ...change }, { refresh: true, sift });
  const wanted = (): SearchRequest => ({ ...asked.current, ...typed.current });
  function note(change: SearchRequest): void {
    typed.current = change;
  }

  function onEndReached(): void {
    const { searchRequest, loadingState, totalPage } = productList();
    if (loadingState === loadingStates.loading) return;
    const pageNum = (searchRequest.pageNum ?? 0) + 1;
    if (pageNum > totalPage)
      dispatch({ type: `${model}/setLoadingState` as const, loadingState: loadingStates.complete });
    else void query({ ...searchRequest, pageNum });
  }

  function onRefresh(): void {
    dispatch({ type: `${model}/setRefreshing` as const, refreshing: true });
    void queryAnew({});
  }

  const empty = () => dispatch({ type: `${model}/setProductListInit` as const });
  useOwnRows(model, {
    begin() {
      empty();
      begin();
    },
    end: empty,
  });

  return { word, isReplacing, asked, query, queryAnew, wanted, note, onEndReached, onRefresh };
}

export type RowQueries = ReturnType<typeof useRowQueries>;
