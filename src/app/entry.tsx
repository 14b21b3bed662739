import { AppRegistry } from 'react-native';
import { toast } from '#/components/common/KivToast';
import { KivMainUtil } from '#/host/KivMainUtil';
import { t } from '#/i18n/i18n';
import { ThemeProvider } from '#/kit/theme';
import { handleCatchError } from '#/net/errors';
import { setActions } from '#/shell/Actions';
import { moduleName } from '#/shell/config';
import { CodeNotLoaded, createStore } from '#/shell/createStore';
import { getJsDevMode, setDispatch } from '#/shell/Global';
import { setClientType } from '#/shell/setClientType';
import { setStore } from '#/shell/store';
import { whenIdle } from '#/shell/whenIdle';
import { features } from './features';
import { Navigation } from './Navigation';
import { router } from './router';
import { routes } from './routes';
import { classicTabRoutes, newHomeTabRoutes } from './tabRoutes';
import { setTextDefaults } from './textDefaults';

setTextDefaults();

const store = createStore(
  features.flatMap((feature) => feature.models ?? []),
  // Effects catch only what they have an answer to; all else is logged here under their names.
  (error, action) => {
    handleCatchError(`${action.replace('/', '的')}方法`, error);
    if (error instanceof CodeNotLoaded) toast(t('networkError'));
  },
);
setStore(store);

try {
  setClientType(KivMainUtil.getClientTypeSync());
} catch (error) {
  // The launch screen asks again.
  console.warn('同步方法调用失败', error);
}

if (!getJsDevMode()) {
  const silent = () => {};
  Object.assign(console, { info: silent, log: silent, warn: silent, debug: silent, error: silent });
}

setDispatch(store.dispatch);
setActions(router);
for (const feature of features) feature.start?.();

// The sign-in finds the home's bar there, and a press on a tab its screen.
whenIdle(() => {
  const tabs = [...classicTabRoutes, ...newHomeTabRoutes].map((name) => routes.get(name)?.load());
  return Promise.allSettled([import('./NavigationBar'), ...tabs]);
});

AppRegistry.registerComponent(moduleName, () => () => (
  <ThemeProvider>
    <Navigation />
  </ThemeProvider>
));
