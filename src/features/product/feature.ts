/*
 * Registers the product feature with the shell: its models, its pages by route name, and what to
 * load ahead of time. The pages are imported only when needed, which keeps them out of the first
 * load, while the models are imported right here.
 */
import { defineFeature, screen } from '#/shell/feature';
import { whenIdle } from '#/shell/whenIdle';
import { productCollection } from './collection/productCollectionModel';
import { productDetail } from './detail/productDetailModel';
import { productRecommend } from './recommend/productRecommendModel';
import { productList } from './search/productListModel';
import { scanPage } from './search/scanPageModel';
import { scanProductList } from './search/scanProductListModel';
import { searchHistory } from './search/searchHistoryModel';

/**
 * The keys are the names that navigation uses, so renaming one breaks each place that opens the
 * page by name.
 */
const routes = {
  MyGroup: screen(() => import('./collection/MyGroupView')),
  ProductCollection: screen(() => import('./collection/ProductCollectionView')),
  ProductDetail: screen(() => import('./detail/ProductDetailView')),
  ProductDetailInfo: screen(() => import('./ProductDetailInfoView')),
  ProductInfoView: screen(() => import('./ProductInfoView')),
  ProductList: screen(() => import('./list/ProductListView')),
  ProductListSearch: screen(() => import('./search/ProductListSearchView')),
  PublicProductList: screen(() => import('./publicSales/PublicProductListView')),
  prototypeProductList: screen(() => import('./pieces/PrototypeProductListView')),
  prototypeProductDetail: screen(() => import('./pieces/PrototypeProductDetailView')),
  ProductsDiscount: screen(() => import('./ProductsDiscountView')),
  QrCodeProductListPage: screen(() => import('./search/QrCodeProductListPage')),
  SellOnCreditHome: screen(() => import('./search/SellOnCreditHome')),
  SharePage: screen(() => import('./share/SharePage')),
};

/**
 * The start hook waits for an idle moment and then fetches the detail page together with its
 * effects, so that the first tap need not wait for either.
 */
export const productFeature = defineFeature({
  name: 'product',
  models: [productDetail, productList, scanProductList, productCollection, searchHistory, scanPage, productRecommend],
  routes,
  // A tap on a product, wherever it stands, finds its page there.
  start: () => whenIdle(() => Promise.all([routes.ProductDetail.load(), import('./detail/productDetailEffects')])),
});

/**
 * Adds the routes to the shell's own interface by declaration merging, so their names and types
 * are known there without the shell importing this feature.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    product: typeof routes;
  }
}
