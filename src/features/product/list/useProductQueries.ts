import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { KivLoading } from '#/components/common/KivLoading';
import { toast } from '#/components/common/KivToast';
import type { KivListHandle } from '#/components/common/listParts';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { completeRequest } from '../search/completeRequest';
import { NOT_ASKED } from '../search/productListModel';
import { type SearchRequest, SORT_TYPE, SOURCE_TYPE } from '../search/records';
import { filterRequest, type Prices } from './filter/filterRequest';

const ONLINE = 1;
const sources = [SOURCE_TYPE.store, SOURCE_TYPE.online] as const;

/** What the sort bar shows: its chosen entry, and how prices are sorted. */
const COMPREHENSIVE = { changeTabNum: 1, priceNum: 0 };

export interface Pager {
  goToPage: (page: number) => void;
}

interface Query {
  /** Replaces the list. */
  refresh?: boolean;
  /** Loads what the list can be narrowed by. */
  sift?: boolean;
  tab?: number;
}

const productList = () => getStore().getState().productList;

/** The searches of the product list screen, for one word in two tabs. */
export function useProductQueries(pager: RefObject<Pager | null>, list: RefObject<KivListHandle | null>) {
  const [word] = useState(() => getStore().getState().searchHistory.searchValue);
  const [sourceType, setSourceType] = useState(0);
  const [sorting, setSorting] = useState(COMPREHENSIVE);
  /** Other rows are on their way in place of those that still show. */
  const [isReplacing, setIsReplacing] = useState(false);
  const [isShowFilterPop, setIsShowFilterPop] = useState(false);
  /** The newest request, answered or not. */
  const asked = useRef<SearchRequest>({});
  const isFirstQuery = useRef(true);
  const underWay = useRef(0);

  async function queryProductInfo(
    request: SearchRequest,
    { refresh = false, sift = false, tab }: Query,
  ): Promise<void> {
    const searchRequest = { ...request, searchSkuType: 2 };
    asked.current = searchRequest;
    underWay.current += 1;
    setIsReplacing(refresh && !productList().refreshing);
    const found = await dispatch({
      type: 'productList/getProductList',
      searchRequest,
      refreshFlag: refresh,
      sift,
      tab,
    });
    underWay.current -= 1;
    if (asked.current === searchRequest) setIsReplacing(false);
    if (refresh && found) list.current?.scrollToTop();
    const isEmptyAtFirst = isFirstQuery.current && found?.length === 0;
    isFirstQuery.current = false;
    if (!isEmptyAtFirst) return;
    changeTabType({ i: ONLINE });
    pager.current?.goToPage(ONLINE);
  }

  /** The newest request again from its first page, with something else in it. */
  const queryAnew = (change: SearchRequest, sift = false) =>
    queryProductInfo({ ...asked.current, pageNum: 1, ...change }, { refresh: true, sift });

  function begin(): void {
    setSorting(COMPREHENSIVE);
    dispatch({ type: 'productList/setTabType', tabType: sourceType });
    asked.current = productList().searchRequest;
    void queryAnew({ sourceType: sources[sourceType], skuSearchParam: word }, true);
  }

  function changeTabType({ i }: { i?: number }): void {
    if (i === undefined || i === productList().tabType) return;
    isFirstQuery.current = false;
    const { pageSize, shopId } = productList().searchRequest;
    dispatch({ type: 'productList/setSearchFilter' });
    dispatch({ type: 'productList/setProductListInit' });
    dispatch({ type: 'productList/setTabType', tabType: i });
    setSourceType(i);
    setSorting(COMPREHENSIVE);
    setIsShowFilterPop(false);
    const request = { pageNum: 1, pageSize, shopId, sortType: SORT_TYPE.comprehensive, skuSearchParam: word };
    void queryProductInfo({ ...request, sourceType: sources[i] }, { refresh: true, sift: true, tab: i });
  }

  function changeTab(entry: number): void {
    if (entry === 1) {
      setSorting(COMPREHENSIVE);
      void queryAnew({ sortType: SORT_TYPE.comprehensive });
    } else {
      const priceNum = sorting.priceNum === SORT_TYPE.priceUp ? SORT_TYPE.priceDown : SORT_TYPE.priceUp;
      setSorting({ changeTabNum: entry, priceNum });
      void queryAnew({ sortType: priceNum });
    }
  }

  function onEndReached(): void {
    const { searchRequest, loadingState, totalPage } = productList();
    if (loadingState === loadingStates.loading) return;
    const pageNum = (searchRequest.pageNum ?? 0) + 1;
    if (pageNum > totalPage) dispatch({ type: 'productList/setLoadingState', loadingState: loadingStates.complete });
    else void queryProductInfo({ ...searchRequest, pageNum }, {});
  }

  function onRefresh(): void {
    // The list calls once more when it learns that it is being refreshed.
    if (productList().refreshing) return;
    dispatch({ type: 'productList/setRefreshing', refreshing: true });
    void queryAnew({});
  }

  const changeQuorlaSearch = () => queryAnew({ skuSearchParam: word, qlsp: asked.current.qlsp ? null : 1 }, true);

  const isClosed = useRef(false);
  async function loadConditions(): Promise<void> {
    let number: number;
    do {
      const params = completeRequest(asked.current, getStore().getState());
      number = productList().conditions + 1;
      await dispatch({ type: 'productList/getFiltrateInfo', params });
      // A search that was answered meanwhile has asked by itself, and so this answer doesn't count.
    } while (!isClosed.current && !productList().filtrateInfo && productList().conditions !== number);
  }

  /** Opens the filter; conditions that are missing are asked for first. */
  async function onShowFilter(): Promise<void> {
    if (!productList().filtrateInfo) await KivLoading.during(loadConditions);
    if (isClosed.current) return;
    if (productList().filtrateInfo) setIsShowFilterPop(true);
    else toast(t('queryFailed'));
  }

  function onSubmitBtn(prices: Prices, close: boolean): void {
    void queryProductInfo(filterRequest(asked.current, prices, productList()), { refresh: true });
    if (close) setIsShowFilterPop(false);
  }

  const isOnTop = useIsFocused();
  const isAsked = useSelect((state) => state.productList.loadingState !== NOT_ASKED);
  const isNew = useRef(true);
  /** Lists share their rows. A new one takes them over, and one below it asks again once it is back on top. */
  const lookAfterRows = useEffectEvent(() => {
    if (isNew.current && isAsked) dispatch({ type: 'productList/setProductListInit' });
    else if (isNew.current || (isOnTop && !isAsked && !underWay.current)) begin();
    isNew.current = false;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: these tell that the rows are another list's, or gone
  useLayoutEffect(() => lookAfterRows(), [isOnTop, isAsked]);
  useRouteClosed(() => {
    isClosed.current = true;
    dispatch({ type: 'productList/setProductListInit' });
  });

  return {
    word,
    sourceType,
    ...sorting,
    isReplacing,
    isShowFilterPop,
    closeFilter: () => setIsShowFilterPop(false),
    changeTabType,
    changeTab,
    onEndReached,
    onRefresh,
    changeQuorlaSearch,
    onShowFilter,
    onSubmitBtn,
  };
}
