/*
 * Bundles the models and screens around signing in and choosing tenant, edition and store into one
 * feature. Each screen is given as a function that imports it, so its module loads when that
 * function is called and not with this list.
 */
import { defineFeature, screen } from '#/shell/feature';
import { common } from './commonModel';
import { identityConfirm } from './identityModel';
import { loading } from './loadingModel';
import { login } from './loginModel';
import { nativeModel } from './nativeModel';
import { powerInfo } from './powerInfoModel';
import { switchStore } from './switchStoreModel';

/**
 * The keys are the route names used for navigation. Screens that must not be swiped away turn off
 * `slidePopEnabled`; the scan login and the store switch leave it at its default.
 */
const routes = {
  Loading: screen(() => import('./LaunchView'), { slidePopEnabled: false }),
  Login: screen(() => import('./LoginView'), { slidePopEnabled: false }),
  VexaMallScanCodeLogin: screen(() => import('./VexaMallScanCodeLoginView')),
  TenantConfirmView: screen(() => import('./TenantConfirmView'), { slidePopEnabled: false }),
  IdentityConfirmView: screen(() => import('./IdentityConfirmView'), { slidePopEnabled: false }),
  NoPermissionView: screen(() => import('./NoPermissionView'), { slidePopEnabled: false }),
  SwitchStore: screen(() => import('./SwitchStoreView')),
};

export const sessionFeature = defineFeature({
  name: 'session',
  models: [login, common, loading, identityConfirm, powerInfo, nativeModel, switchStore],
  routes,
});

/**
 * Merges these routes into the shared interface, so the types follow `routes` when a screen is
 * added or renamed.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    session: typeof routes;
  }
}
