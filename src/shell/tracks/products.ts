/*
 * Makes the reporting functions for product search, lists, details and collection. Page views and
 * clicks of the same page are given the same page code, so both can be matched by the second part
 * of their position. Where no separate event name is passed, the action serves both as the last
 * part of the position and, after the prefix, as `cls`.
 */
import { SPM_B } from '../spm';
import { click, pageView } from './events';

export const setProductListSearchPV = pageView(SPM_B.ProductListSearch, 'ProductListSearchView', '商品搜索页面');
/**
 * Callers can pass what was searched for as data, such as `{ searchValue: 'tv' }`, which arrives
 * as the event's `extra`.
 */
export const setProductSearchClick = click(
  SPM_B.ProductListSearch,
  'search',
  'productSearchClick',
  '商品搜索页-搜索点击埋点',
);

export const setProductListPV = pageView(SPM_B.ProductList, 'ProductListView', '商品列表页面');
export const setProductListClick = click(SPM_B.ProductList, 'list', 'productListClick', '商品列表页-商品行点击埋点');
export const setPublicProductListPV = pageView(SPM_B.PublicProductList, 'PublicProductListView', '对公商品列表页面');
export const setPublicProductListClick = click(
  SPM_B.PublicProductList,
  'list',
  'publicProductListClick',
  '对公商品列表页-商品行点击埋点',
);
export const setPrototypeProductListPV = pageView(
  SPM_B.prototypeProductList,
  'PrototypeProductListView',
  '样机/出清商品列表页面',
);
/**
 * Gives its area as a code, where the other list clicks say `list`; the action still ends the
 * position.
 */
export const setPrototypeProductListClick = click(
  SPM_B.prototypeProductList,
  'c00010454',
  'prototypeProductListClick',
  'Selvo.样机/出清商品列表页.商品行区域.样机出清商品列表行点击埋点',
);

/**
 * These names serve as page codes. The list page view thus has a position ending in
 * `.AppleEduDiscountsProductList`, and the list click continues it with
 * `.list.appleEduProductListClick`. A page view and its click must use the same constant to stay
 * together.
 */
const APPLE_EDU_LIST = 'AppleEduDiscountsProductList';
const APPLE_EDU_SEARCH = 'AppleEduDiscountsSearch';
export const setAppleEduProductListPV = pageView(APPLE_EDU_LIST, 'AppleEduProductListView', '教育优惠商品列表页面');
export const setAppleEduProductListClick = click(
  APPLE_EDU_LIST,
  'list',
  'appleEduProductListClick',
  '教育优惠商品列表页-商品行点击埋点',
);
export const setAppleEduProductSearchPV = pageView(
  APPLE_EDU_SEARCH,
  'AppleEduProductSearchView',
  '教育优惠商品搜索页面',
);
export const setAppleEduProductSearchClick = click(
  APPLE_EDU_SEARCH,
  'search',
  'appleEduProductSearchClick',
  '教育优惠商品搜索页-搜索点击埋点',
);

export const setProductDetailPV = pageView(SPM_B.ProductDetail, 'ProductDetailView', '商品详情页面');
/**
 * Shares page and area with `setProductDetailToBillingClick`; only the action tells the two
 * buttons apart.
 */
export const setProductDetailAddCartClick = click(
  SPM_B.ProductDetail,
  'buttons',
  'productDetailAddCartClick',
  '商品详情页-加入购物车点击埋点',
);
export const setProductDetailToBillingClick = click(
  SPM_B.ProductDetail,
  'buttons',
  'productDetailToBillingClick',
  '商品详情页-立即开单点击埋点',
);
export const setPrototypeProductDetailPV = pageView(
  SPM_B.prototypeProductDetail,
  'PrototypeProductDetailView',
  '样机/出清商品详情页面',
);
export const setPrototypeProductDetailToBillingClick = click(
  SPM_B.prototypeProductDetail,
  'buttons',
  'prototypeProductDetailToBillingClick',
  '样机/出清商品详情页-立即开单点击埋点',
);
export const setCopySkuIdClick = click(SPM_B.ProductDetail, 'code', 'copySkuIdClick', '复制商品编码点击埋点');
export const setPersonnelCommisionRuleClick = click(
  SPM_B.ProductDetail,
  'commission',
  'personnelCommisionRuleClick',
  '商品详情页-佣金规则点击埋点',
);

export const setProductCollectionPV = pageView(SPM_B.ProductCollection, 'ProductCollectionView', '商品收藏列表页面');
/**
 * The position ends in `quickSales`, while `cls` is `W_Selvo_quickSalesClick`, because an event
 * name is passed besides the action.
 */
export const setQuickSalesClick = click(
  SPM_B.SmartComfortHome,
  'c00009923',
  'quickSales',
  '快速开单-点击埋点',
  'quickSalesClick',
);
export const setSmartComfortHomePV = pageView(SPM_B.SmartComfortHome, 'SmartComfortHome', '智能舒适家页');
