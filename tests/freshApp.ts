import { NativeModules } from 'react-native';
import { features } from '#/shell/app/features';
import { Global, initialGlobal, setDispatch } from '#/shell/Global';
import { createStore, type Store, setStore } from '#/shell/store';

const browserHost = { ...NativeModules };

export interface Fresh {
  /** Host modules by name: a record replaces the browser host's module, `undefined` takes it away. */
  host?: Record<string, object | undefined>;
}

export interface App extends Store {
  /** What effects threw, in order. */
  errors: unknown[];
}

/** A clean application for one test: `Global` as at the start, a new store with all models, the host modules asked for. */
export function freshApp({ host = {} }: Fresh = {}): App {
  for (const name of Object.keys(NativeModules)) delete NativeModules[name];
  Object.assign(NativeModules, browserHost, host);
  Object.assign(Global, initialGlobal());
  localStorage.clear();
  const errors: unknown[] = [];
  const store = createStore(
    features.flatMap((feature) => feature.models ?? []),
    (error) => errors.push(error),
  );
  setStore(store);
  setDispatch(store.dispatch);
  return { ...store, errors };
}
