/*
 * Holds the products found for a scanned code, along with the request, loading state and counters
 * that belong to them. The effects start a request through a begin reducer, which raises a
 * counter, and finish a page through endSearch; they are imported separately and bound to the same
 * namespace.
 */
import { defineModel, later } from '#/shell/store';
import { NOT_ASKED } from './productListModel';
import type { ProductItem, SearchRequest } from './searchRecords';

interface ScanProductListState {
  /** Of the newest look-up that was answered. */
  searchRequest: SearchRequest;
  productListInfo: readonly ProductItem[];
  loadingState: number;
  /**
   * Concerns page searches only; a failed look-up leaves it as it is.
   */
  failed: boolean;
  addrPrefix: string;
  /** Numbers of the newest page and look-up asked for: an answer to an older one changes nothing. */
  search: number;
  lookUp: number;
}

const initial: ScanProductListState = {
  searchRequest: {},
  productListInfo: [],
  loadingState: NOT_ASKED,
  failed: false,
  addrPrefix: '',
  search: 0,
  lookUp: 0,
};

export type ScanListName = 'scanProductList' | 'DeliveryscanProductList';

/** The products behind a scanned code. */
export const scanProductListModel = <const N extends ScanListName>(namespace: N) =>
  defineModel({
    namespace,
    state: initial,
    effects: later(() => import('./scanProductListEffects').then(({ scanListEffects }) => scanListEffects(namespace))),
    reducers: {
      /** Empties the list; what is under way counts no more. */
      setProductListInfo: (state: ScanProductListState): ScanProductListState => ({
        ...state,
        productListInfo: [],
        search: state.search + 1,
      }),
      setSearchRequest: (
        state: ScanProductListState,
        { searchRequest }: Pick<ScanProductListState, 'searchRequest'>,
      ) => ({
        ...state,
        searchRequest,
      }),
      // Leaves the search counter alone, so a page under way still counts.
      beginLookUp: (state: ScanProductListState): ScanProductListState => ({ ...state, lookUp: state.lookUp + 1 }),
      // Keeps productListInfo, so products stay in place while the next page loads.
      beginSearch: (state: ScanProductListState): ScanProductListState => ({
        ...state,
        search: state.search + 1,
        loadingState: 1,
        failed: false,
      }),
      // Merges just the fields it is given: a failure sends loadingState and failed, a success the
      // list as well. The action's type is taken out so that it doesn't end up in the state, and
      // the counters are barred because resetting one could make an old answer look new.
      endSearch: (
        state: ScanProductListState,
        { type: _, ...end }: { type?: string } & Partial<Omit<ScanProductListState, 'search' | 'lookUp'>>,
      ): ScanProductListState => ({ ...state, ...end }),
    },
  });

export const scanProductList = scanProductListModel('scanProductList');

declare module '#/shell/store' {
  interface Models {
    scanProductList: typeof scanProductList;
  }
}
