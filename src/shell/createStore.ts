import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import {
  type AnyFunction,
  checkNames,
  type Dispatch,
  type Effects,
  type ModelRecord,
  type RootState,
  type Store,
} from './store';
import { within } from './time';

/** How long what a model does may take to load; everything asked for later waits with it. */
const LOADING_TIME = 15_000;

/** The code of an effect didn't arrive: the network is down, or a newer release took its place. */
export class CodeNotLoaded extends Error {}

type PlainAction = { type: string };
type State = Record<string, unknown>;
type OnError = (error: unknown, action: string) => void;

/** Runs a load once; after a failure the next call tries again. */
function once(load: () => Promise<void>): () => Promise<void> {
  let running: Promise<void> | undefined;
  return () => {
    running ??= load().catch((error: unknown) => {
      running = undefined;
      throw error;
    });
    return running;
  };
}

/** The effects of all models by action; `inOrder` begins them as they were asked for, whatever has to load first. */
function effectsOf(models: readonly ModelRecord[]) {
  const effects = new Map<string, AnyFunction>();
  /** Files that nobody has asked for yet, by model. */
  const files = new Map<string, () => Promise<void>>();
  const add = (namespace: string, own: object) => {
    for (const [name, effect] of Object.entries(own)) effects.set(`${namespace}/${name}`, effect);
  };
  for (const model of models) {
    const { namespace, effects: own = {} } = model;
    const load: object = own;
    if (typeof load !== 'function') {
      add(namespace, own);
      continue;
    }
    const loadFile = async () => {
      const loaded: object = await within(LOADING_TIME, load() as Promise<object>).catch((error: unknown) => {
        throw new CodeNotLoaded(`The effects of "${namespace}" didn't load.`, { cause: error });
      });
      checkNames(model, loaded);
      add(namespace, loaded);
      files.delete(namespace);
    };
    files.set(namespace, once(loadFile));
  }

  /** The last effect that waits for a file, its own or that of one before it. */
  let last: Promise<void> | undefined;
  function inOrder<T>(type: string, begin: () => Promise<T>): Promise<T> {
    const file = files.get(type.split('/')[0] ?? '')?.();
    if (!file && !last) return begin();
    const turn = Promise.allSettled([file, last]).then(([loaded]) => {
      if (last === turn) last = undefined;
      if (loaded.status === 'rejected') throw loaded.reason;
    });
    last = turn;
    return turn.then(begin);
  }

  const knows = (type: string) => effects.has(type) || files.has(type.split('/')[0] ?? '');
  return { effects, knows, inOrder };
}

/** Builds the store of all models. `onError` hears of every effect that threw; the effect's promise then gives undefined. */
export function createStore(models: readonly ModelRecord[], onError: OnError): Store {
  const reducers = new Map<string, [namespace: string, reduce: AnyFunction]>();
  const { effects, knows, inOrder } = effectsOf(models);
  const initial: State = {};
  for (const { namespace, state, reducers: ownReducers = {} } of models) {
    if (namespace in initial) throw new Error(`Two models are named "${namespace}".`);
    initial[namespace] = state;
    for (const [name, reduce] of Object.entries(ownReducers)) reducers.set(`${namespace}/${name}`, [namespace, reduce]);
  }

  const reducer = (state: State = initial, action: PlainAction): State => {
    const found = reducers.get(action.type);
    if (!found) return state;
    const [namespace, reduce] = found;
    const next = reduce(state[namespace], action);
    return next === state[namespace] ? state : { ...state, [namespace]: next };
  };

  const runEffects: Middleware = (api) => (next) => (action) => {
    const { type } = action as PlainAction;
    const unknown = () => new Error(`No model handles "${type}".`);
    if (reducers.has(type) || !knows(type)) {
      if (!reducers.has(type) && !type.startsWith('@@')) onError(unknown(), type);
      next(action);
      return undefined;
    }
    const tools: Effects = {
      put: api.dispatch as Dispatch,
      select: (selector) => selector(api.getState() as RootState),
    };
    const begin = async () => {
      const effect = effects.get(type);
      if (!effect) throw unknown();
      return effect(action, tools);
    };
    return inOrder(type, begin).catch((error: unknown) => {
      onError(error, type);
      return undefined;
    });
  };

  return legacy_createStore(reducer, applyMiddleware(runEffects)) as unknown as Store;
}
