/*
 * Registers the checkout with the shell: its routes, its models and what to load ahead. The models
 * are imported at once, while the code of a page comes only when its route is loaded. The effects
 * of the checkout are fetched when the app is idle, together with the first page.
 */
import { defineFeature, screen } from '#/shell/feature';
import { whenIdle } from '#/shell/whenIdle';
import { orderCheck } from './model/checkoutModel';
import { distribution } from './model/distributionModel';
import { customersFilInOrders } from './model/fillInModel';
import { orderSettlement } from './pieces/orderSettlementModel';
import { editSalesReceipt } from './receipt/editSalesReceiptModel';

/**
 * The keys are the route names that navigation uses, so renaming one breaks whoever pushes it.
 */
const routes = {
  OrderCheckout: screen(() => import('./page/OrderCheckoutView')),
  distribution: screen(() => import('./delivery/DeliveryMethodView')),
  OrderSettlement: screen(() => import('./pieces/OrderSettlementView')),
  CQDistribution: screen(() => import('./pieces/DistributionView')),
  SalesReceipt: screen(() => import('./receipt/EditSalesReceiptView')),
  // What these show comes after an order: nobody slides back to the checkout that has made it.
  CustomersFilInOrders: screen(() => import('./page/CustomersFilInOrdersView'), { slidePopEnabled: false }),
  SubmitOrderResult: screen(() => import('./page/SubmitOrderResultView'), { slidePopEnabled: false }),
  PrePickTipView: screen(() => import('./delivery/PrePickTipView'), { slidePopEnabled: false }),
  GovSubsidyTipView: screen(() => import('./delivery/GovSubsidyTipView'), { slidePopEnabled: false }),
};

export const checkoutFeature = defineFeature({
  name: 'checkout',
  models: [orderCheck, distribution, customersFilInOrders, orderSettlement, editSalesReceipt],
  routes,
  // The customer stands there when the cart is settled.
  start: () => whenIdle(() => Promise.all([routes.OrderCheckout.load(), import('./model/checkoutEffects')])),
});

/**
 * Merges these routes into the shell's own type; as it is taken from the object above, a new route
 * is known there without a change here.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    checkout: typeof routes;
  }
}
