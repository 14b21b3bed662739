/*
 * Makes the reporting functions for the cart and intention list pages. Each is built once when the
 * module loads; calling it sends one event, with the optional argument as its `extra`.
 */
import { SPM_B } from '../spm';
import { click, pageView } from './events';

export const setProductCartViewPV = pageView(SPM_B.ProductCart, 'ProductCartView', '购物车页面');
export const setCartChangeDeliveryModeClick = click(
  SPM_B.ProductCart,
  'delivery',
  'cartChangeDeliveryModeClick',
  '购物车切换配送方式埋点',
);
export const setAddCartClick = click(SPM_B.ProductCart, 'cart', 'addCartClick', '加入购物车埋点');
export const setDeliveryDepositCartChangeDeliveryModeClick = click(
  'b004911',
  'c00010472',
  'deliveryDepositCartChangeDeliveryModeClick',
  '发货订金购物车切换配送方式埋点',
);
/**
 * The page name stands where others have a code, so the position ends in `.DepositCart`.
 */
export const setDepositCartPV = pageView('DepositCart', 'DepositCartView', '订金购物车页面');

export const setIntentionsListViewPV = pageView(SPM_B.IntentionsListView, 'IntentionsListView', '意向清单页面');
export const setIntentionsListProductListClick = click(
  SPM_B.IntentionsListView,
  'list',
  'intentionsListProductListClick',
  '意向清单页-商品行点击埋点',
);
