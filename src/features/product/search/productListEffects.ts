import { sayFailure } from '#/components/dialog/sayFailure';
import { ListLoadingStateEnum as loadingStates } from '#/shell/enums';
import type { Effects } from '#/shell/store';
import type { SaleKind } from '../saleKind';
import { completeRequest, eachOnce, hasSingles, stateAfter } from './completeRequest';
import { getFiltrate, getProductList as searchForPage } from './productSearchService';
import type { ProductItem, SearchRequest } from './searchRecords';

interface Search {
  searchRequest: SearchRequest;
  /** Replaces the list instead of adding to it. */
  refreshFlag?: boolean;
  /** Loads the filter conditions again. */
  sift?: boolean;
  /** The tab that it is for; its answer counts only while that one shows. */
  tab?: number;
}

// A type, since models take no interfaces.
type ListEffects = {
  /**
   * One page of a search. Gives the whole list, or nothing when the page could not be had or is not wanted any more.
   * The newest search wins.
   */
  getProductList: (wanted: Search, effects: Effects) => Promise<readonly ProductItem[] | undefined>;
  /** What the search can be narrowed by. */
  getFiltrateInfo: (action: { params: SearchRequest }, effects: Effects) => Promise<void>;
  changeSearchValue: (action: { payload: SearchRequest }, effects: Effects) => Promise<void>;
};

const nothing = { productList: [], totalPage: 0, addrPrefix: '' };

/** The searches of a list's model. */
export function productListEffects(list: SaleKind['list']): ListEffects {
  const isNewest = ({ select }: Effects, number: number) => select((s) => s[list].search) === number;

  async function search(
    { searchRequest, refreshFlag = false, sift = true, tab = -1 }: Search,
    effects: Effects,
    number: number,
  ): Promise<readonly ProductItem[] | undefined> {
    const { put, select } = effects;
    if (searchRequest.skuIds?.length === 0) {
      put({ type: `${list}/setProductList` as const, ...nothing, loadingState: loadingStates.complete });
      return undefined;
    }

    const shown = refreshFlag ? [] : select((s) => s[list].productListInfo);
    const request = select((state) => completeRequest(searchRequest, state));
    const { success, data, resCodeToMessage } = await searchForPage(request);
    if (!isNewest(effects, number)) return undefined;
    if (!success) {
      sayFailure({ resCodeToMessage }, 'systemErrorPleaseTryAgainLater');
      // A further page that is missing takes nothing away; a new search has nothing to show.
      if (refreshFlag) {
        put({ type: `${list}/setSearchRequest` as const, searchRequest: request });
        put({ type: `${list}/setProductList` as const, ...nothing, loadingState: loadingStates.complete });
      }
      const loadingState = refreshFlag ? loadingStates.complete : loadingStates.end;
      put({ type: `${list}/endSearch` as const, loadingState, failed: true });
      return undefined;
    }
    if (tab !== -1 && tab !== select((s) => s[list].tabType)) {
      put({ type: `${list}/endSearch` as const, loadingState: loadingStates.end, failed: false });
      return undefined;
    }

    if (sift && !hasSingles(request)) void put({ type: `${list}/getFiltrateInfo` as const, params: request });
    put({ type: `${list}/setSearchRequest` as const, searchRequest: request });
    const productList = eachOnce([...shown, ...(data?.list ?? [])], request);
    put({
      type: `${list}/setProductList` as const,
      productList,
      loadingState: stateAfter(data, request),
      totalPage: Number(data?.pages ?? 0),
      addrPrefix: data?.addrPrefix ?? (refreshFlag ? '' : select((s) => s[list].addrPrefix)),
    });
    return productList;
  }

  return {
    async getProductList(wanted, effects) {
      const { put, select } = effects;
      put({ type: `${list}/beginSearch` as const });
      const number = select((s) => s[list].search);
      try {
        return await search(wanted, effects, number);
      } catch (error) {
        if (isNewest(effects, number)) {
          put({ type: `${list}/endSearch` as const, loadingState: loadingStates.end, failed: true });
        }
        throw error;
      }
    },

    async getFiltrateInfo({ params }, { put, select }) {
      put({ type: `${list}/beginConditions` as const });
      const number = select((s) => s[list].conditions);
      const { success, data } = await getFiltrate(params);
      if (!success || select((s) => s[list].conditions) !== number) return;
      put({ type: `${list}/setFiltrateInfo` as const, filtrateInfo: data ?? null });
    },

    async changeSearchValue({ payload }, { put, select }) {
      const searchRequest = { ...select((s) => s[list].searchRequest), ...payload };
      put({ type: `${list}/setSearchRequest` as const, searchRequest });
    },
  };
}
