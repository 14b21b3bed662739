import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { completeRequest, eachOnce, stateAfter } from './completeRequest';
import { getProductList as search } from './productSearchService';
import type { SearchAnswer, SearchRequest } from './records';

/** What a look-up that failed says for itself. */
export interface LookUpFailure {
  resCodeToMessage?: string;
}

interface LookUp {
  searchRequest: SearchRequest;
  /** Takes the answer; one without products is an answer too. */
  resolve?: (data: SearchAnswer) => void;
  reject?: (failure: LookUpFailure) => void;
}

/** Looks a code up. Each look-up calls exactly one of its call-backs. */
export async function queryProduct(
  { searchRequest, resolve, reject }: LookUp,
  { put, select }: Effects,
): Promise<void> {
  put({ type: 'scanProductList/beginLookUp' });
  const number = select((s) => s.scanProductList.lookUp);
  const request = select((state) => completeRequest(searchRequest, state));
  const { success, data, resCodeToMessage } = await search(request);
  if (success) {
    if (select((s) => s.scanProductList.lookUp) === number) {
      put({ type: 'scanProductList/setSearchRequest', searchRequest: request });
    }
    resolve?.(data ?? {});
  } else reject?.({ resCodeToMessage });
}

/** A page of the products that a look-up has found. */
export async function getProductList(
  { searchRequest, refreshFlag = false }: { searchRequest: SearchRequest; refreshFlag?: boolean },
  { put, select }: Effects,
): Promise<void> {
  const shown = refreshFlag ? [] : select((s) => s.scanProductList.productListInfo);
  put({ type: 'scanProductList/beginSearch' });
  const number = select((s) => s.scanProductList.search);
  const request = select((state) => completeRequest(searchRequest, state));
  const { success, data } = await search(request);
  if (select((s) => s.scanProductList.search) !== number) return;
  const fail = () => put({ type: 'scanProductList/endSearch', loadingState: loadingStates.end, failed: true });
  if (!success) {
    fail();
    return;
  }
  try {
    put({
      type: 'scanProductList/endSearch',
      searchRequest: request,
      productListInfo: eachOnce([...shown, ...(data?.list ?? [])], request),
      loadingState: stateAfter(data, request),
      addrPrefix: data?.addrPrefix ?? '',
    });
  } catch (error) {
    fail();
    throw error;
  }
}
