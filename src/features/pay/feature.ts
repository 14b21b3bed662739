/*
 * Registers the pay feature with its one model and its pages, each page behind a dynamic import of
 * its own.
 */
import { defineFeature, screen } from '#/shell/feature';
import { pay } from './payModel';

const routes = {
  Pay: screen(() => import('./phoneCashier/PhoneCashier')),
  VexaPayCenter: screen(() => import('./pages/VexaPayCenter')),
  QualificationScanPage: screen(() => import('./pages/QualificationScanPage')),
  VexaUnionPayWait: screen(() => import('./pages/VexaUnionPayWait')),
  CCBPayCenter: screen(() => import('./pages/CCBPayCenter')),
  CCBAggregatedPay: screen(() => import('./pages/CCBAggregatedPay')),
  CCBLifePay: screen(() => import('./pages/CCBLifePay')),
  ToCashierPay: screen(() => import('./pages/ToCashierPay')),
};

export const payFeature = defineFeature({ name: 'pay', models: [pay], routes });

/**
 * Takes the type from the object itself, so a page added to routes is known to FeatureRoutes
 * without a second list.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    pay: typeof routes;
  }
}
