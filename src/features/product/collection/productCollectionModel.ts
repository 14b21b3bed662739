import { defineModel, later } from '#/shell/store';
import type { ProductShare } from '../detail/records';
import { type RequestState, requestState } from './collectionConstants';
import type { CollectedProduct, CollectionGroup, CollectionSearch } from './productCollectService';

export interface ProductCollectionState {
  /** As last sent. */
  searchRequest: CollectionSearch;
  totalPages: number;
  loadingState: RequestState;
  refreshing: boolean;
  collectionList: readonly CollectedProduct[];
  groupList: readonly CollectionGroup[];
  /** Of the products that were last shared together. */
  productShareInfo: ProductShare | null;
  /** Number of the newest query: an answer to an older one changes nothing. */
  search: number;
}

const initial: ProductCollectionState = {
  searchRequest: { page: 1, size: 10, groupIdList: [], skuSearchParam: '' },
  totalPages: 0,
  loadingState: requestState.loading,
  refreshing: false,
  collectionList: [],
  groupList: [],
  productShareInfo: null,
  search: 0,
};

type State = ProductCollectionState;

/** The staff member's favourite products, in groups of their own. */
export const productCollection = defineModel({
  namespace: 'ProductCollection',
  state: initial,
  effects: later(() => import('./productCollectionEffects')),
  reducers: {
    updateData: (
      state: State,
      { collectionList, loadingState, totalPages }: Pick<State, 'collectionList' | 'loadingState' | 'totalPages'>,
    ): State => ({ ...state, collectionList, loadingState, totalPages, refreshing: false }),
    beginSearch: (state: State): State => ({
      ...state,
      search: state.search + 1,
      loadingState: requestState.loading,
    }),
    setLoadingState: (state: State, { loadingState }: Pick<State, 'loadingState'>): State => ({
      ...state,
      loadingState,
    }),
    setCollectionList: (state: State, { collectionList }: Pick<State, 'collectionList'>): State => ({
      ...state,
      collectionList,
    }),
    setSearchRequest: (state: State, { searchRequest }: Pick<State, 'searchRequest'>): State => ({
      ...state,
      searchRequest,
    }),
    setRefreshing: (state: State, { refreshing }: Pick<State, 'refreshing'>): State => ({ ...state, refreshing }),
    setGroupList: (state: State, { groupList }: Pick<State, 'groupList'>): State => ({ ...state, groupList }),
    setProductShareInfo: (state: State, { productShareInfo }: Pick<State, 'productShareInfo'>): State => ({
      ...state,
      productShareInfo,
    }),
    /** Begins anew; what is under way counts no more. */
    setListInit: (state: State): State => ({ ...initial, search: state.search + 1 }),
  },
});

declare module '#/shell/store' {
  interface Models {
    ProductCollection: typeof productCollection;
  }
}
