import { defineModel, keeping, later, mergeState, type RootState } from '#/shell/store';
import { ownerOf } from '../../owner';
import type { Category, StrategyProduct } from './productService';
import type { StarProduct } from './starList';

/** The tabs in their order. Which kinds of value they are is the gateway's matter. */
export const TAB_TYPES = { TODAY_MAIN_PUSH: 'T1', HOT_PRODUCT: 1, MAIN_SITE_HOT: 2, STAR_SELECT: 'STAR' } as const;
export type TabType = (typeof TAB_TYPES)[keyof typeof TAB_TYPES];

export type Product = StrategyProduct & StarProduct;

/** What a tab shows. */
export interface TabRecord {
  /** Each product once, in the order received. */
  list: readonly Product[];
  /** The page loaded last. */
  pageNum: number;
  /** No further page exists. */
  last: boolean;
  loading: boolean;
  /** Its products could not be had. */
  failed?: boolean;
  /** The category that the products are of; empty for all. */
  activeCategoryId?: string;
  /** The categories that came with the tab. */
  categoryList?: readonly Category[];
}

export interface ProductAreaState {
  /** Account and store that everything here belongs to. */
  owner: string;
  defaultShopName: string;
  activeTab: TabType;
  /** The staff member has chosen tab or category, so that they stay. */
  isChosen: boolean;
  /** Empty for all categories. */
  activeCategoryId: string;
  categoryList: readonly Category[];
  resultsMap: Readonly<Partial<Record<TabType, TabRecord>>>;
  /** Where the device is, once that was asked. */
  regionCode: string;
  /** Number of the newest request. What answers an older one changes nothing. */
  request: number;
}

const initial: ProductAreaState = {
  owner: '',
  defaultShopName: '',
  activeTab: TAB_TYPES.TODAY_MAIN_PUSH,
  isChosen: false,
  activeCategoryId: '',
  categoryList: [],
  resultsMap: {},
  regionCode: '',
  request: 0,
};

/** The recommended products of the home. Another home of the same account and store begins with them. */
export const newHomeProductArea = defineModel({
  namespace: 'NewHomeProductArea',
  state: initial,
  effects: later(() => import('./productAreaEffects')),
  reducers: {
    updateState: mergeState<ProductAreaState>,
    setDefaultShopName: keeping<ProductAreaState>()('defaultShopName'),
    changeOwner: (state: ProductAreaState, { owner }: Pick<ProductAreaState, 'owner'>): ProductAreaState => {
      const { regionCode, request } = state;
      return state.owner === owner ? state : { ...initial, owner, regionCode, request };
    },
    setTab: (
      state: ProductAreaState,
      { tabType, record }: { tabType: TabType; record: TabRecord },
    ): ProductAreaState => ({ ...state, resultsMap: { ...state.resultsMap, [tabType]: record } }),
  },
});

/** The area as it is for the account and the store of now: nothing of another one shows, not even for a moment. */
export const productAreaOf = (state: RootState): ProductAreaState =>
  state.NewHomeProductArea.owner === ownerOf(state) ? state.NewHomeProductArea : initial;

declare module '#/shell/store' {
  interface Models {
    NewHomeProductArea: typeof newHomeProductArea;
  }
}
