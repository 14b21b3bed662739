import { ListLoadingStateEnum } from '#/shell/enums';
import { defineModel, keeping, later } from '#/shell/store';
import type { ProductShare } from '../detail/productRecords';
import type { CollectedProduct, CollectionGroup, CollectionSearch } from './productCollectService';

interface ProductCollectionState {
  /** As last sent. */
  searchRequest: CollectionSearch;
  totalPages: number;
  loadingState: ListLoadingStateEnum;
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
  loadingState: ListLoadingStateEnum.loading,
  refreshing: false,
  collectionList: [],
  groupList: [],
  productShareInfo: null,
  search: 0,
};

type State = ProductCollectionState;

const keep = keeping<State>();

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
      loadingState: ListLoadingStateEnum.loading,
    }),
    setLoadingState: keep('loadingState'),
    setCollectionList: keep('collectionList'),
    setSearchRequest: keep('searchRequest'),
    setRefreshing: keep('refreshing'),
    setGroupList: keep('groupList'),
    setProductShareInfo: keep('productShareInfo'),
    /** Begins anew; what is under way counts no more. */
    setListInit: (state: State): State => ({ ...initial, search: state.search + 1 }),
  },
});

declare module '#/shell/store' {
  interface Models {
    ProductCollection: typeof productCollection;
  }
}
