import { sayFailure } from '#/components/common/sayFailure';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { completeRequest, eachOnce, hasSingles, stateAfter } from './completeRequest';
import { getFiltrate, getProductList as searchForPage } from './productSearchService';
import type { ProductItem, SearchRequest } from './records';

interface Search {
  searchRequest: SearchRequest;
  /** Replaces the list instead of adding to it. */
  refreshFlag?: boolean;
  /** Loads the filter conditions again. */
  sift?: boolean;
  /** The tab that it is for; its answer counts only while that one shows. */
  tab?: number;
}

/**
 * One page of a search. Gives the whole list, or nothing when the page could not be had or is not wanted any more.
 * The newest search wins.
 */
export async function getProductList(wanted: Search, effects: Effects): Promise<readonly ProductItem[] | undefined> {
  const { put, select } = effects;
  put({ type: 'productList/beginSearch' });
  const number = select((s) => s.productList.search);
  try {
    return await search(wanted, effects, number);
  } catch (error) {
    if (isNewest(effects, number)) {
      put({ type: 'productList/endSearch', loadingState: loadingStates.end, failed: true });
    }
    throw error;
  }
}

const isNewest = ({ select }: Effects, number: number) => select((s) => s.productList.search) === number;

const nothing = { productList: [], totalPage: 0, addrPrefix: '' };

async function search(
  { searchRequest, refreshFlag = false, sift = true, tab = -1 }: Search,
  effects: Effects,
  number: number,
): Promise<readonly ProductItem[] | undefined> {
  const { put, select } = effects;
  if (searchRequest.skuIds?.length === 0) {
    put({ type: 'productList/setProductList', ...nothing, loadingState: loadingStates.complete });
    return undefined;
  }

  const shown = refreshFlag ? [] : select((s) => s.productList.productListInfo);
  const request = select((state) => completeRequest(searchRequest, state));
  const { success, data, resCodeToMessage } = await searchForPage(request);
  if (!isNewest(effects, number)) return undefined;
  if (!success) {
    sayFailure({ resCodeToMessage }, 'systemErrorPleaseTryAgainLater');
    // A further page that is missing takes nothing away; a new search has nothing to show.
    if (refreshFlag) {
      put({ type: 'productList/setSearchRequest', searchRequest: request });
      put({ type: 'productList/setProductList', ...nothing, loadingState: loadingStates.complete });
    }
    const loadingState = refreshFlag ? loadingStates.complete : loadingStates.end;
    put({ type: 'productList/endSearch', loadingState, failed: true });
    return undefined;
  }
  if (tab !== -1 && tab !== select((s) => s.productList.tabType)) {
    put({ type: 'productList/endSearch', loadingState: loadingStates.end, failed: false });
    return undefined;
  }

  if (sift && !hasSingles(request)) void put({ type: 'productList/getFiltrateInfo', params: request });
  put({ type: 'productList/setSearchRequest', searchRequest: request });
  const productList = eachOnce([...shown, ...(data?.list ?? [])], request);
  put({
    type: 'productList/setProductList',
    productList,
    loadingState: stateAfter(data, request),
    totalPage: Number(data?.pages ?? 0),
    addrPrefix: data?.addrPrefix ?? (refreshFlag ? '' : select((s) => s.productList.addrPrefix)),
  });
  return productList;
}

/** What the search can be narrowed by. */
export async function getFiltrateInfo({ params }: { params: SearchRequest }, { put, select }: Effects): Promise<void> {
  put({ type: 'productList/beginConditions' });
  const number = select((s) => s.productList.conditions);
  const { success, data } = await getFiltrate(params);
  if (!success || select((s) => s.productList.conditions) !== number) return;
  put({ type: 'productList/setFiltrateInfo', filtrateInfo: data ?? null });
}

export async function changeSearchValue(
  { payload }: { payload: SearchRequest },
  { put, select }: Effects,
): Promise<void> {
  const searchRequest = { ...select((s) => s.productList.searchRequest), ...payload };
  put({ type: 'productList/setSearchRequest', searchRequest });
}
