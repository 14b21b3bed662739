import { defineModel, later } from '#/shell/store';
import { emptyRecommend, type RecommendRecord } from './strategyProducts';

type Page = 'searchPage' | 'otherPage';

interface ProductRecommendState {
  /** Of the product search. */
  searchPage: RecommendRecord;
  /** Of the list of normal sales. */
  otherPage: RecommendRecord;
  /** Numbers of the newest requests: an answer to an older one changes nothing. */
  requests: Readonly<Record<Page, number>>;
}

const initial: ProductRecommendState = {
  searchPage: emptyRecommend,
  otherPage: emptyRecommend,
  requests: { searchPage: 0, otherPage: 0 },
};

const clear =
  (page: Page) =>
  (state: ProductRecommendState): ProductRecommendState => ({
    ...state,
    [page]: emptyRecommend,
    requests: { ...state.requests, [page]: state.requests[page] + 1 },
  });

/** The products that the sales strategy pushes. */
export const productRecommend = defineModel({
  namespace: 'productRecommend',
  state: initial,
  effects: later(() => import('./productRecommendEffects')),
  reducers: {
    clearSearchPageData: clear('searchPage'),
    clearOtherPageData: clear('otherPage'),
    setPageData: (
      state: ProductRecommendState,
      { page, record }: { page: Page; record: RecommendRecord },
    ): ProductRecommendState => ({ ...state, [page]: record }),
  },
});

declare module '#/shell/store' {
  interface Models {
    productRecommend: typeof productRecommend;
  }
}
