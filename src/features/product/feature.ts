import { defineFeature, screen } from '#/shell/feature';
import { whenIdle } from '#/shell/whenIdle';
import { productCollection } from './collection/productCollectionModel';
import { productRecommend } from './recommend/productRecommendModel';
import { scanPage } from './search/scanPageModel';
import { searchHistory } from './search/searchHistoryModel';
import { productDetail } from './shared/detail/productDetailModel';
import { productList } from './shared/search/productListModel';
import { scanProductList } from './shared/search/scanProductListModel';

const routes = {
  MyGroup: screen(() => import('./collection/MyGroupView')),
  ProductCollection: screen(() => import('./collection/ProductCollectionView')),
  ProductDetail: screen(() => import('./shared/detail/ProductDetailView')),
  ProductDetailInfo: screen(() => import('./shared/ProductDetailInfoView')),
  ProductInfoView: screen(() => import('./ProductInfoView')),
  ProductList: screen(() => import('./list/ProductListView')),
  ProductListSearch: screen(() => import('./search/ProductListSearchView')),
  PublicProductList: screen(() => import('./publicSales/PublicProductListView')),
  prototypeProductList: screen(() => import('./pieces/PrototypeProductListView')),
  prototypeProductDetail: screen(() => import('./pieces/PrototypeProductDetailView')),
  ProductsDiscount: screen(() => import('./shared/ProductsDiscountView')),
  QrCodeProductListPage: screen(() => import('./search/QrCodeProductListPage')),
  SellOnCreditHome: screen(() => import('./search/SellOnCreditHome')),
  SharePage: screen(() => import('./share/SharePage')),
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
