import early from './early/zh_HK';
import home from './zh_HK/home.json';
import menus from './zh_HK/menus.json';
import product from './zh_HK/product.json';
import productDetail from './zh_HK/productDetail.json';
import productList from './zh_HK/productList.json';
import scan from './zh_HK/scan.json';
import settings from './zh_HK/settings.json';
import skuPanel from './zh_HK/skuPanel.json';

/** The built-in Hong Kong texts, one file a feature. */
export const zh_HK = {
  ...early,
  ...home,
  ...menus,
  ...settings,
  ...product,
  ...productList,
  ...productDetail,
  ...skuPanel,
  ...scan,
};
