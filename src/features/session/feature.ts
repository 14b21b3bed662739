import { defineFeature, screen, startScreen } from '#/shell/feature';
import { common } from './common/commonModel';
import { identityConfirm } from './identity/identityModel';
import { login } from './login/loginModel';
import LoginView from './login/screen/LoginView';
import { commonModelStyles } from './start/commonModelStyles';
import LaunchView from './start/LaunchView';
import { loading } from './start/loadingModel';
import { switchStore } from './switchStore/switchStoreModel';

const routes = {
  Loading: startScreen(LaunchView, { slidePopEnabled: false }),
  Login: startScreen(LoginView, { slidePopEnabled: false }),
  LoginRisk: screen(() => import('./login/screen/LoginRiskView')),
  VexaMallScanCodeLogin: screen(() => import('./login/screen/VexaMallScanCodeLoginView')),
  TenantConfirmView: screen(() => import('./identity/TenantConfirmView'), { slidePopEnabled: false }),
  IdentityConfirmView: screen(() => import('./identity/IdentityConfirmView'), { slidePopEnabled: false }),
  NoPermissionView: screen(() => import('./identity/NoPermissionView'), { slidePopEnabled: false }),
  SwitchStore: screen(() => import('./switchStore/SwitchStoreView')),
};

export const sessionFeature = defineFeature({
  name: 'session',
  models: [login, common, commonModelStyles, loading, identityConfirm, switchStore],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    session: typeof routes;
  }
}
