import { internationalization } from '#/features/languages/internationalization';
import { nativeModel } from '#/features/links/nativeModel';
import { common } from '#/features/session/commonModel';
import { commonModelStyles } from '#/features/session/commonModelStyles';
import { login } from '#/features/session/login/loginModel';
import LoginView from '#/features/session/login/screen/LoginView';
import LaunchView from '#/features/session/start/LaunchView';
import { loading } from '#/features/session/start/loadingModel';
import { defineFeature, startScreen } from '#/shell/feature';

const routes = {
  Loading: startScreen(LaunchView, { slidePopEnabled: false }),
  Login: startScreen(LoginView, { slidePopEnabled: false }),
};

/** The way to the login. All that is here, with all that it imports, weighs on every start; the rest loads behind it. */
export const startFeature = defineFeature({
  name: 'start',
  models: [login, common, commonModelStyles, loading, internationalization, nativeModel],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    start: typeof routes;
  }
}
