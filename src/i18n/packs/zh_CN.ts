import early from './early/zh_CN';
import home from './zh_CN/home.json';
import menus from './zh_CN/menus.json';
import product from './zh_CN/product.json';
import productDetail from './zh_CN/productDetail.json';
import productList from './zh_CN/productList.json';
import scan from './zh_CN/scan.json';
import settings from './zh_CN/settings.json';
import skuPanel from './zh_CN/skuPanel.json';

/** The built-in Simplified Chinese texts, one file a feature. Their keys are the keys that `t` knows. */
export const zh_CN = {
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
