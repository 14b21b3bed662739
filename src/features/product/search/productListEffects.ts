import { toast } from '#/components/common/KivToast';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { completeRequest, eachOnce, hasSingles } from './completeRequest';
import { getFiltrate, getProductList as search } from './productSearchService';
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
export async function getProductList(
  { searchRequest, refreshFlag = false, sift = true, tab = -1 }: Search,
  { put, select }: Effects,
): Promise<readonly ProductItem[] | undefined> {
  const shown = select((s) => s.productList.productListInfo);
  put({ type: 'productList/beginSearch' });
  const number = select((s) => s.productList.search);
  const none = { productList: [], totalPage: 0, addrPrefix: '' };
  if (searchRequest.skuIds?.length === 0) {
    put({ type: 'productList/setProductList', ...none, loadingState: loadingStates.complete });
    return undefined;
  }

  const request = select((state) => completeRequest(searchRequest, state));
  const { success, data, resCodeToMessage } = await search(request);
  if (select((s) => s.productList.search) !== number) return undefined;
  if (!success) {
    toast(resCodeToMessage || t('systemErrorPleaseTryAgainLater'));
    // A further page that is missing takes nothing away; a new search has nothing to show.
    if (refreshFlag) {
      put({ type: 'productList/setSearchRequest', searchRequest: request });
      put({ type: 'productList/setProductList', ...none, loadingState: loadingStates.complete });
    }
    const loadingState = refreshFlag ? loadingStates.complete : loadingStates.end;
    put({ type: 'productList/endSearch', loadingState, failed: true });
    return undefined;
  }
  if (tab !== -1 && tab !== select((s) => s.productList.tabType)) return undefined;

  if (sift && !hasSingles(request)) void put({ type: 'productList/getFiltrateInfo', params: request });
  put({ type: 'productList/setSearchRequest', searchRequest: request });
  if (!data) {
    put({ type: 'productList/setProductList', ...none, loadingState: loadingStates.end });
    return [];
  }
  const { list, pages = 0, addrPrefix = '' } = data;
  const productList = eachOnce([...(refreshFlag ? [] : shown), ...(list ?? [])], request);
  const loadingState = pages === request.pageNum ? loadingStates.complete : loadingStates.end;
  put({ type: 'productList/setProductList', productList, loadingState, totalPage: pages, addrPrefix });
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
