/*
 * Starts the application when it is loaded: builds the store from the features' models, puts the
 * store, dispatch and router where other modules find them, then lets the features start and
 * registers the root component.
 */
import { AppRegistry } from 'react-native';
import { ThemeProvider } from '#/kit/theme';
import { KivMainUtil } from '#/net/native/KivMainUtil';
import { setActions } from '../Actions';
import { moduleName } from '../config';
import { setDispatch } from '../Global';
import { setClientType } from '../setClientType';
import { createStore, setStore } from '../store';
import { features } from './features';
import { Navigation } from './Navigation';
import { router } from './router';
import { setTextDefaults } from './textDefaults';

setTextDefaults();

const store = createStore(
  features.flatMap((feature) => feature.models ?? []),
  (error, action) => console.error('onError', action, error),
);
setStore(store);

try {
  setClientType(KivMainUtil.getClientTypeSync());
} catch (error) {
  // The launch screen asks again.
  console.warn('同步方法调用失败', error);
}

// Comes after the client type is read, so a failure there is still printed. From here on the
// store's error callback is silent as well, since it looks up `console.error` at each call.
if (!__DEV__) {
  const silent = () => {};
  Object.assign(console, { info: silent, log: silent, warn: silent, debug: silent, error: silent });
}

setDispatch(store.dispatch);
setActions(router);
// Runs after the setters above, so a `start` can already use the store and `Actions`.
for (const feature of features) feature.start?.();

AppRegistry.registerComponent(moduleName, () => () => (
  <ThemeProvider>
    <Navigation />
  </ThemeProvider>
));
