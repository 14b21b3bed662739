import { NativeModules } from 'react-native';
import { vi } from 'vitest';
import { modelsOf } from '#/app/features';
import { laterFeatures } from '#/app/laterFeatures';
import { startFeature } from '#/app/startFeature';
import { createStore } from '#/shell/createStore';
import { Global, initialGlobal, setDispatch } from '#/shell/Global';
import { type Store, setStore } from '#/shell/store';
import { type Answers, type PlayedCall, playedGateway } from './playedGateway';

const browserHost = { ...NativeModules };
/** Signs without the page's own server. */
const network = {
  ...browserHost.KivNetworkModule,
  hmacSha256: async () => 'signature',
  tarnDefaultParams: async () => ({}),
};
const miniApps = {
  ...browserHost.KivMiniAppUtil,
  hmacSha256: network.hmacSha256,
  getTarnDefaultParams: network.tarnDefaultParams,
};

export interface Fresh {
  /** Host modules by name: a record replaces the browser host's module, `undefined` takes it away. */
  host?: Record<string, object | undefined>;
  /** What the gateway answers, by function id: the body, or a function of the parameters. */
  answers?: Answers;
}

export interface App extends Store {
  /** What effects threw, in order. */
  errors: unknown[];
  /** The gateway calls so far, in order. */
  calls: PlayedCall[];
}

/** A clean application for one test: `Global` as at the start, a new store with all models, the host modules asked for. */
export function freshApp({ host = {}, answers = {} }: Fresh = {}): App {
  for (const name of Object.keys(NativeModules)) delete NativeModules[name];
  Object.assign(NativeModules, browserHost, { KivNetworkModule: network, KivMiniAppUtil: miniApps }, host);
  Object.assign(Global, initialGlobal());
  localStorage.clear();
  sessionStorage.clear();
  const calls: PlayedCall[] = [];
  vi.stubGlobal('XMLHttpRequest', playedGateway(answers, calls));
  const errors: unknown[] = [];
  const store = createStore(modelsOf([startFeature, ...laterFeatures]), (error) => errors.push(error));
  setStore(store);
  setDispatch(store.dispatch);
  return { ...store, errors, calls };
}
