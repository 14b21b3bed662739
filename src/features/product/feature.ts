import { defineFeature, screen } from '#/shell/feature';
import { whenIdle } from '#/shell/whenIdle';
import { productCollection } from './collection/productCollectionModel';
import { productDetail } from './detail/productDetailModel';
import { productRecommend } from './recommend/productRecommendModel';
import { productList } from './search/productListModel';
import { scanPage } from './search/scanPageModel';
import { scanProductList } from './search/scanProductListModel';
import { searchHistory } from './search/searchHistoryModel';

const routes = {
  ProductDetail: screen(() => import('./detail/ProductDetailView')),
  ProductList: screen(() => import('./list/ProductListView')),
  ProductListSearch: screen(() => import('./search/ProductListSearchView')),
  ProductsDiscount: screen(() => import('./packs/ProductsDiscountView')),
  QrCodeProductListPage: screen(() => import('./search/QrCodeProductListPage')),
  SellOnCreditHome: screen(() => import('./search/SellOnCreditHome')),
};

export const productFeature = defineFeature({
  name: 'product',
  models: [productDetail, productList, scanProductList, productCollection, searchHistory, scanPage, productRecommend],
  routes,
  // A tap on a product, wherever it stands, finds its page there.
  start: () => whenIdle(() => Promise.all([routes.ProductDetail.load(), import('./detail/productDetailEffects')])),
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    product: typeof routes;
  }
}
