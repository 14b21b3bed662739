/*
 * Registers the cashier's list page, whose code is imported on demand, and types its route for the
 * shell.
 */
import { defineFeature, screen } from '#/shell/feature';

const routes = {
  CashierOrderList: screen(() => import('./CashierOrderList')),
};

export const cashierFeature = defineFeature({ name: 'cashier', routes });

declare module '#/shell/feature' {
  interface FeatureRoutes {
    cashier: typeof routes;
  }
}
