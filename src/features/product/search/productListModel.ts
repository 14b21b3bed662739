import { isANDROID } from '#/shell/platform';
import { defineModel, keeping, later } from '#/shell/store';
import type { SaleKind } from '../saleKind';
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
  type SourceType,
} from './searchRecords';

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

const initialOf = (sourceType: SourceType): ProductListState => ({
  searchRequest: {
    pageNum: 1,
    pageSize: 10,
    shopId: '',
    skuSearchParam: '',
    sortType: SORT_TYPE.comprehensive,
    sourceType,
    ...(sourceType !== SOURCE_TYPE.deliveryDeposit && { businessType: '' }),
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
});

const keep = keeping<ProductListState>();

interface Page extends Pick<ProductListState, 'loadingState' | 'totalPage' | 'addrPrefix'> {
  productList: readonly ProductItem[];
}

/** A search of products: one at a time, with the pages received so far and the chosen filters. */
export function productListModel<const N extends SaleKind['list']>(namespace: N, sourceType: SourceType) {
  const initial = initialOf(sourceType);
  return defineModel({
    namespace,
    state: initial,
    effects: later(() =>
      import('./productListEffects').then(({ productListEffects }) => productListEffects(namespace)),
    ),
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
      setSearchRequest: keep('searchRequest'),
      setRefreshing: keep('refreshing'),
      setFiltrateInfo: keep('filtrateInfo'),
      setTabType: keep('tabType'),
      setSelectedBrandObj: keep('selectedBrandObj'),
      setSelectedExtAttrObj: keep('selectedExtAttrObj'),
      setSelectedCateObj: keep('selectedCateObj'),
      setSelectedCateItem: keep('selectedCateItem'),
      setLoadingState: keep('loadingState'),
      setProductListInfo: (state: ProductListState): ProductListState => ({ ...state, productListInfo: [] }),
      setSearchFilter: (state: ProductListState): ProductListState => ({ ...state, ...noFilter }),

      beginSearch: (state: ProductListState): ProductListState => ({
        ...state,
        search: state.search + 1,
        loadingState: 1,
        failed: false,
      }),
      endSearch: (
        state: ProductListState,
        end: Pick<ProductListState, 'loadingState' | 'failed'>,
      ): ProductListState => ({
        ...state,
        loadingState: end.loadingState,
        failed: end.failed,
        refreshing: false,
      }),
      beginConditions: (state: ProductListState): ProductListState => ({ ...state, conditions: state.conditions + 1 }),
    },
  });
}

/** The search of all lists but those of sales with a model of their own. */
export const productList = productListModel('productList', SOURCE_TYPE.store);

declare module '#/shell/store' {
  interface Models {
    productList: typeof productList;
  }
}
