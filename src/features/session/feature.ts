import { defineFeature, screen } from '#/shell/feature';
import { common } from './common/commonModel';
import { identityConfirm } from './identity/identityModel';
import { login } from './login/loginModel';
import { commonModelStyles } from './start/commonModelStyles';
import { loading } from './start/loadingModel';
import { switchStore } from './switchStore/switchStoreModel';

const routes = {
  Loading: screen(() => import('./start/LaunchView'), { slidePopEnabled: false }),
  Login: screen(() => import('./login/screen/LoginView'), { slidePopEnabled: false }),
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
