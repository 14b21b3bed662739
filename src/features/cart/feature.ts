/*
 * Puts the cart's three models and its screens together as one feature. Each screen is given as a
 * function with a dynamic import, so its module isn't loaded along with this one.
 */
import { defineFeature, screen } from '#/shell/feature';
import { handingOrder } from './parked/handingOrderModel';
import { productCart } from './productCartModel';
import { productCartForQuick } from './quick/quickCartModel';

const routes = {
  CartAddGift: screen(() => import('./page/CartAddGiftView')),
  HandingOrder: screen(() => import('./parkedPage/HandingOrderView')),
  IntentionsListView: screen(() => import('./intention/IntentionsListView')),
  ProductCart: screen(() => import('./page/ProductCartView')),
  ProductCartForQuick: screen(() => import('./quick/ProductCartForQuickView')),
};

export const cartFeature = defineFeature({
  name: 'cart',
  models: [productCart, productCartForQuick, handingOrder],
  routes,
});

/**
 * Takes the type from `routes` itself, so a route added there needs no second entry here.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    cart: typeof routes;
  }
}
