import { isANDROID } from '#/shell/platform';
import { defineModel, later } from '#/shell/store';
import {
  type CategoryTree,
  type FilterConditions,
  type ProductItem,
  type SearchRequest,
  type SelectedAttributes,
  type SelectedBrands,
  type SelectedCategory,
  SORT_TYPE,
  SOURCE_TYPE,
} from './records';

/** The platform's name in searches. */
export const client = isANDROID ? 'android' : 'apple';

/** Nothing has been asked for yet. All other values are those of `ListLoadingStateEnum`. */
export const NOT_ASKED = -2;

export interface ProductListState {
  /** Of the newest answer. */
  searchRequest: SearchRequest;
  productListInfo: readonly ProductItem[];
  loadingState: number;
  /** The newest request failed: what is shown stays, and the same page can be asked for again. */
  failed: boolean;
  totalPage: number;
  refreshing: boolean;
  addrPrefix: string;
  filtrateInfo: FilterConditions | null;
  tabType: number;
  selectedBrandObj: SelectedBrands;
  selectedExtAttrObj: SelectedAttributes;
  selectedCateObj: CategoryTree;
  selectedCateItem: SelectedCategory;
  /** Numbers of the newest requests: an answer to an older one changes nothing. */
  search: number;
  conditions: number;
}

const noFilter = { selectedBrandObj: {}, selectedExtAttrObj: {}, selectedCateObj: {}, selectedCateItem: {} };

const initial: ProductListState = {
  searchRequest: {
    pageNum: 1,
    pageSize: 10,
    shopId: '',
    skuSearchParam: '',
    sortType: SORT_TYPE.comprehensive,
    sourceType: SOURCE_TYPE.store,
    businessType: '',
    client,
  },
  productListInfo: [],
  loadingState: NOT_ASKED,
  failed: false,
  totalPage: 0,
  refreshing: false,
  addrPrefix: '',
  filtrateInfo: null,
  tabType: 0,
  ...noFilter,
  search: 0,
  conditions: 0,
};

/** A reducer that stores the field of its own name. */
const store =
  <N extends keyof ProductListState>(name: N) =>
  (state: ProductListState, action: Pick<ProductListState, N>): ProductListState => ({
    ...state,
    [name]: action[name],
  });

interface Page extends Pick<ProductListState, 'loadingState' | 'totalPage' | 'addrPrefix'> {
  productList: readonly ProductItem[];
}

/** The search of the product lists: one at a time, with the pages received so far and the chosen filters. */
export const productList = defineModel({
  namespace: 'productList',
  state: initial,
  effects: later(() => import('./productListEffects')),
  reducers: {
    setProductList: (state: ProductListState, { productList, loadingState, totalPage, addrPrefix }: Page) => ({
      ...state,
      productListInfo: productList,
      loadingState,
      totalPage,
      addrPrefix,
      refreshing: false,
      failed: false,
    }),
    /** What is under way counts no more. */
    setProductListInit: ({ search, conditions }: ProductListState): ProductListState => ({
      ...initial,
      search: search + 1,
      conditions: conditions + 1,
    }),
    setSearchRequest: store('searchRequest'),
    setRefreshing: store('refreshing'),
    setFiltrateInfo: store('filtrateInfo'),
    setTabType: store('tabType'),
    setSelectedBrandObj: store('selectedBrandObj'),
    setSelectedExtAttrObj: store('selectedExtAttrObj'),
    setSelectedCateObj: store('selectedCateObj'),
    setSelectedCateItem: store('selectedCateItem'),
    setLoadingState: store('loadingState'),
    setProductListInfo: (state: ProductListState): ProductListState => ({ ...state, productListInfo: [] }),
    setSearchFilter: (state: ProductListState): ProductListState => ({ ...state, ...noFilter }),

    beginSearch: (state: ProductListState): ProductListState => ({
      ...state,
      search: state.search + 1,
      loadingState: 1,
      failed: false,
    }),
    endSearch: (state: ProductListState, end: Pick<ProductListState, 'loadingState' | 'failed'>): ProductListState => ({
      ...state,
      loadingState: end.loadingState,
      failed: end.failed,
      refreshing: false,
    }),
    beginConditions: (state: ProductListState): ProductListState => ({ ...state, conditions: state.conditions + 1 }),
  },
});

declare module '#/shell/store' {
  interface Models {
    productList: typeof productList;
  }
}
