/*
 * Looks up scanned codes and loads the pages of products behind them. A look-up hands its answer
 * to the caller's call-back and stores only the request, while a page search fills the list
 * itself. Each raises its own counter before asking and compares it after the answer, so look-ups
 * and page searches don't cancel each other.
 */
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import { completeRequest, eachOnce, stateAfter } from './completeRequest';
import { getProductList as search } from './productSearchService';
import type { ScanListName } from './scanProductListModel';
import type { SearchAnswer, SearchRequest } from './searchRecords';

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

interface Page {
  searchRequest: SearchRequest;
  /** Replaces the list instead of adding to it. */
  refreshFlag?: boolean;
}

type ScanListEffects = {
  /** Looks a code up. Each look-up calls exactly one of its call-backs. */
  queryProduct: (lookUp: LookUp, effects: Effects) => Promise<void>;
  /** A page of the products that a look-up has found. */
  getProductList: (page: Page, effects: Effects) => Promise<void>;
};

export const scanListEffects = (list: ScanListName): ScanListEffects => ({
  async queryProduct({ searchRequest, resolve, reject }, { put, select }) {
    put({ type: `${list}/beginLookUp` as const });
    // Has to be read before the first await. If look-ups 4 and 5 overlap, the answer to 4 finds 5
    // here and leaves the stored request alone.
    const number = select((s) => s[list].lookUp);
    const request = select((state) => completeRequest(searchRequest, state));
    const { success, data, resCodeToMessage } = await search(request);
    if (success) {
      if (select((s) => s[list].lookUp) === number) {
        put({ type: `${list}/setSearchRequest` as const, searchRequest: request });
      }
      // Runs for an overtaken look-up too, since its caller still waits for an answer.
      resolve?.(data ?? {});
    } else reject?.({ resCodeToMessage });
  },

  async getProductList({ searchRequest, refreshFlag = false }, { put, select }) {
    // This copy is still current once the number check below passes, because emptying the list
    // raises the number as well. On a refresh the old products stay in the state until the answer
    // replaces them.
    const shown = refreshFlag ? [] : select((s) => s[list].productListInfo);
    put({ type: `${list}/beginSearch` as const });
    const number = select((s) => s[list].search);
    const request = select((state) => completeRequest(searchRequest, state));
    const { success, data } = await search(request);
    if (select((s) => s[list].search) !== number) return;
    // Sends neither list nor request, so the pages already loaded survive a failure.
    const fail = () => put({ type: `${list}/endSearch` as const, loadingState: loadingStates.end, failed: true });
    if (!success) {
      fail();
      return;
    }
    // Without this, an error while merging the page would leave loadingState at the 1 that
    // beginSearch set.
    try {
      put({
        type: `${list}/endSearch` as const,
        searchRequest: request,
        productListInfo: eachOnce([...shown, ...(data?.list ?? [])], request),
        loadingState: stateAfter(data, request),
        addrPrefix: data?.addrPrefix ?? '',
      });
    } catch (error) {
      fail();
      throw error;
    }
  },
});
