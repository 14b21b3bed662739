import { AppRegistry } from 'react-native';
import { ThemeProvider } from '#/kit/theme';
import { moduleName } from '../config';
import { setDispatch } from '../Global';
import { createStore, setStore } from '../store';
import { features } from './features';
import { Navigation } from './Navigation';

const store = createStore(
  features.flatMap((feature) => feature.models ?? []),
  (error) => console.error('onError', error),
);
setStore(store);
setDispatch(store.dispatch);
for (const feature of features) feature.start?.();

AppRegistry.registerComponent(moduleName, () => () => (
  <ThemeProvider>
    <Navigation />
  </ThemeProvider>
));
