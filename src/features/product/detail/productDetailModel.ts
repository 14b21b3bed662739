import { defineModel, keeping, later } from '#/shell/store';
import type { SaleKind } from '../saleKind';
import type {
  Activity,
  MainActivity,
  ProductDetail,
  ProductDeviceInfo,
  ProductShare,
  ProductSuits,
  Promotion,
} from './productRecords';

/** What the affiliate programme pays for a product. */
export interface CpsCommission {
  visible: boolean;
  wlCommissionShare?: string | number | null;
  discountPriceCommission?: number;
}

export interface ProductDetailState {
  /** An empty record while there is none. */
  productDetail: Partial<ProductDetail>;
  productDeviceInfo: ProductDeviceInfo | readonly [] | null;
  /** All promotions but those that have a field of their own. */
  promoInfos: readonly Promotion[] | null;
  oldToNewPromoInfo: { maxSubsidy: string | number; activityList: readonly Activity[] } | null;
  thirdPayPromoInfo: { activityList: readonly Activity[] } | null;
  thirdPayPromoInfoNew: { mainActivityList: readonly MainActivity[] } | null;
  productSuits: ProductSuits | null;
  /** A commission rule exists for the product. */
  queryCommissionRuleShow: boolean;
  cpsCommissionInfo: CpsCommission;
  selectedPackIDs: ReadonlyArray<string | number>;
  /** Promotions and packs have been answered, or could not be had. */
  offersKnown: boolean;
  /** 1 while the detail loads. */
  productDetailLoading: 1 | -1;
  productShareInfo: ProductShare | null;
  /** Number of the newest load: an answer to an older one changes nothing. */
  load: number;
  /** The newest load failed. */
  failed: boolean;
  /** Customer and region that the detail holds for. */
  loadedFor: string;
}

const ofOneProduct = {
  productDeviceInfo: null,
  promoInfos: null,
  oldToNewPromoInfo: null,
  thirdPayPromoInfo: null,
  thirdPayPromoInfoNew: null,
  productSuits: null,
  queryCommissionRuleShow: false,
  cpsCommissionInfo: { visible: false },
  selectedPackIDs: [],
  productShareInfo: null,
  offersKnown: false,
} satisfies Partial<ProductDetailState>;

const initial: ProductDetailState = {
  productDetail: {},
  ...ofOneProduct,
  productDetailLoading: -1,
  load: 0,
  failed: false,
  loadedFor: '',
};

const keep = keeping<ProductDetailState>();

const reducers = {
  /** Set from outside: what is under way counts no more. Without a product, nothing of one stays. */
  setProductDetail: (
    state: ProductDetailState,
    action: Pick<ProductDetailState, 'productDetail'>,
  ): ProductDetailState => ({
    ...state,
    ...(!action.productDetail.skuId && ofOneProduct),
    productDetail: action.productDetail,
    productDetailLoading: -1,
    load: state.load + 1,
    failed: false,
  }),
  setProductDeviceInfo: keep('productDeviceInfo'),
  setPromoInfos: keep('promoInfos'),
  setOldToNewPromoInfo: keep('oldToNewPromoInfo'),
  setThirdPayPromoInfo: keep('thirdPayPromoInfo'),
  setThirdPayPromoInfoNew: keep('thirdPayPromoInfoNew'),
  setQueryCommissionRuleShow: keep('queryCommissionRuleShow'),
  setCpsCommissionInfo: keep('cpsCommissionInfo'),
  setProductSuits: keep('productSuits'),
  setSelectedPackIDs: keep('selectedPackIDs'),
  setOffersKnown: keep('offersKnown'),
  setProductDetailLoading: keep('productDetailLoading'),
  setProductShareInfo: keep('productShareInfo'),

  beginLoad: (state: ProductDetailState): ProductDetailState => ({
    ...state,
    productDetailLoading: 1,
    load: state.load + 1,
    failed: false,
  }),
  /** What came with another product goes with it. */
  endLoad: (
    state: ProductDetailState,
    { productDetail, loadedFor }: { productDetail: ProductDetail; loadedFor: string },
  ): ProductDetailState => ({
    ...state,
    ...(productDetail.skuId !== state.productDetail.skuId && ofOneProduct),
    productDetail,
    loadedFor,
    productDetailLoading: -1,
  }),
  /** What is on show stays as long as it still holds for the customer and the region. */
  failLoad: (state: ProductDetailState, { loadedFor }: { loadedFor: string }): ProductDetailState => ({
    ...state,
    ...(loadedFor !== state.loadedFor && { productDetail: {}, ...ofOneProduct }),
    productDetailLoading: -1,
    failed: true,
  }),
};

/** The one product on show, with all that comes with it. */
export const productDetailModel = <const N extends SaleKind['detail']>(namespace: N) =>
  defineModel({
    namespace,
    state: initial,
    effects: later(() => import('./productDetailEffects').then(({ detailEffects }) => detailEffects(namespace))),
    reducers,
  });

export const productDetail = productDetailModel('productDetail');

declare module '#/shell/store' {
  interface Models {
    productDetail: typeof productDetail;
  }
}
