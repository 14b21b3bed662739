/*
 * Bundles the session pages and two models into one feature under the name session. Pages are
 * passed as functions that import them, while the models are imported outright and load together
 * with this module.
 */
import { defineFeature, screen } from '#/shell/feature';
import { identityConfirm } from './identity/identityModel';
import { switchStore } from './switchStore/switchStoreModel';

/**
 * The identity pages turn slidePop off because they work out for themselves where back leads.
 */
const routes = {
  LoginRisk: screen(() => import('./login/screen/LoginRiskView')),
  VexaMallScanCodeLogin: screen(() => import('./login/screen/VexaMallScanCodeLoginView')),
  TenantConfirmView: screen(() => import('./identity/TenantConfirmView'), { slidePopEnabled: false }),
  IdentityConfirmView: screen(() => import('./identity/IdentityConfirmView'), { slidePopEnabled: false }),
  NoPermissionView: screen(() => import('./identity/NoPermissionView'), { slidePopEnabled: false }),
  SwitchStore: screen(() => import('./switchStore/SwitchStoreView')),
  AlphabetPicker: screen(() => import('./alphabetPicker/AlphabetPicker')),
};

export const sessionFeature = defineFeature({
  name: 'session',
  models: [identityConfirm, switchStore],
  routes,
});

/**
 * Typed from the routes object itself, so a page added there needs no second entry here.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    session: typeof routes;
  }
}
