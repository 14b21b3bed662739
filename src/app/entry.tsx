import { AppRegistry } from 'react-native';
import { KivMainUtil } from '#/host/KivMainUtil';
import { ThemeProvider } from '#/kit/theme';
import { handleCatchError } from '#/net/errors';
import { setActions } from '#/shell/Actions';
import { moduleName } from '#/shell/config';
import { CodeNotLoaded, createStore } from '#/shell/createStore';
import { getJsDevMode, setDispatch } from '#/shell/Global';
import { setClientType } from '#/shell/setClientType';
import { setStore } from '#/shell/store';
import { whenIdle } from '#/shell/whenIdle';
import { loadFeatures, routesOf } from './features';
import { tellMissingCode } from './missingCode';
import { Navigation } from './Navigation';
import { router } from './router';
import { startFeature } from './startFeature';
import { isTab } from './tabRoutes';
import { setTextDefaults } from './textDefaults';

setTextDefaults();

const store = createStore(
  startFeature.models ?? [],
  // Effects catch only what they have an answer to; all else is logged here under their names.
  (error, action) => {
    handleCatchError(`${action.replace('/', '的')}方法`, error);
    if (error instanceof CodeNotLoaded) void tellMissingCode(action);
  },
  loadFeatures,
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

// The sign-in finds the home's bar there, and a press on a tab its screen.
whenIdle(async () => {
  const tabs = routesOf(await loadFeatures()).filter(([name]) => isTab(name));
  for (const [, screen] of tabs) whenIdle(screen.load, 0);
  await import('./NavigationBar');
});

AppRegistry.registerComponent(moduleName, () => () => (
  <ThemeProvider>
    <Navigation />
  </ThemeProvider>
));
