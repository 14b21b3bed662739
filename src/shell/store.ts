import { useSyncExternalStore } from 'react';
import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';

/**
 * The typed store. Every model adds itself to `Models`:
 *
 *   declare module '#/shell/store' { interface Models { cart: typeof cart } }
 *
 * and from then on `select`, `put` and `dispatch` know its state, actions, fields and answers.
 */
// biome-ignore lint/suspicious/noEmptyInterface: features add their models to it
export interface Models {}

export type RootState = { [N in keyof Models]: Models[N] extends { state: infer S } ? S : never };

type EffectsOf<M> = M extends { effects: infer E } ? E : unknown;
type ReducersOf<M> = M extends { reducers: infer R } ? R : unknown;
type ActionsOf<N extends keyof Models> = (keyof EffectsOf<Models[N]> | keyof ReducersOf<Models[N]>) & string;

/** Every action of every model: `namespace/name`. */
export type ActionType = { [N in keyof Models]: `${N & string}/${ActionsOf<N>}` }[keyof Models];

// biome-ignore lint/suspicious/noExplicitAny: handlers are told apart by their place, not by their types
type AnyFunction = (...args: any[]) => any;

type Handler<T> = T extends `${infer N}/${infer A}`
  ? N extends keyof Models
    ? A extends keyof EffectsOf<Models[N]>
      ? ['effect', EffectsOf<Models[N]>[A]]
      : A extends keyof ReducersOf<Models[N]>
        ? ['reducer', ReducersOf<Models[N]>[A]]
        : never
    : never
  : never;

/** What an action carries beside its type: the first parameter of its effect, or the second of its reducer. */
type Fields<T> =
  Handler<T> extends ['effect', infer F extends AnyFunction]
    ? Parameters<F> extends [infer P, ...unknown[]]
      ? P
      : unknown
    : Handler<T> extends ['reducer', infer F extends AnyFunction]
      ? Parameters<F> extends [unknown, infer P, ...unknown[]]
        ? P
        : unknown
      : never;

export type Action<T extends ActionType = ActionType> = { type: T } & Fields<T>;

/** An effect answers a promise of its result (undefined when it failed), a reducer nothing. */
export type Answer<T> =
  Handler<T> extends ['effect', infer F extends AnyFunction] ? Promise<Awaited<ReturnType<F>> | undefined> : undefined;

export type Dispatch = <T extends ActionType>(action: Action<T>) => Answer<T>;
export type Select = <R>(selector: (state: RootState) => R) => R;

/** The tools of an effect. Putting a reducer is synchronous; putting an effect starts it. */
export interface Effects {
  put: Dispatch;
  select: Select;
}

export interface ModelRecord {
  namespace: string;
  state: unknown;
  effects?: Record<string, AnyFunction>;
  reducers?: Record<string, AnyFunction>;
}

/** Declares a model. Its state, effects and reducers keep their exact types. */
export function defineModel<const M extends ModelRecord>(model: M): M {
  const twice = Object.keys(model.effects ?? {}).find((name) => model.reducers && name in model.reducers);
  if (twice) throw new Error(`Model "${model.namespace}" has an effect and a reducer named "${twice}".`);
  return model;
}

/** The reducer that nearly every model has, `updateState: mergeState<CartState>`: its payload goes into the state. */
export const mergeState = <S>(state: S, { payload }: { payload: Partial<S> }): S => ({ ...state, ...payload });

type PlainAction = { type: string };
type State = Record<string, unknown>;

export interface Store {
  dispatch: Dispatch;
  getState(): RootState;
  subscribe(listener: () => void): () => void;
}

/** Builds the store of all models. `onError` hears of every effect that threw; the effect's promise then gives undefined. */
export function createStore(models: readonly ModelRecord[], onError: (error: unknown, action: string) => void): Store {
  const reducers = new Map<string, [namespace: string, reduce: AnyFunction]>();
  const effects = new Map<string, AnyFunction>();
  const initial: State = {};
  for (const { namespace, state, effects: ownEffects = {}, reducers: ownReducers = {} } of models) {
    if (namespace in initial) throw new Error(`Two models are named "${namespace}".`);
    initial[namespace] = state;
    for (const [name, effect] of Object.entries(ownEffects)) effects.set(`${namespace}/${name}`, effect);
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
    const effect = effects.get(type);
    if (!effect) {
      if (!reducers.has(type) && !type.startsWith('@@')) onError(new Error(`No model handles "${type}".`), type);
      next(action);
      return undefined;
    }
    const tools: Effects = {
      put: api.dispatch as Dispatch,
      select: (selector) => selector(api.getState() as RootState),
    };
    return (async () => effect(action, tools))().catch((error: unknown) => {
      onError(error, type);
      return undefined;
    });
  };

  return legacy_createStore(reducer, applyMiddleware(runEffects)) as unknown as Store;
}

let current: Store | undefined;

/** Makes a store the application's own: hooks and `getStore` use it from then on. */
export function setStore(store: Store): void {
  current = store;
}

export function getStore(): Store {
  if (!current) throw new Error('The store is used before the application has started.');
  return current;
}

/** Reads state while drawing and draws again when it changes. Select fields, not records made on the spot. */
export function useSelect<R>(selector: (state: RootState) => R): R {
  const store = getStore();
  const read = () => selector(store.getState());
  return useSyncExternalStore(store.subscribe, read, read);
}

/** The store's dispatch, for screens. */
export const dispatch: Dispatch = (action) => getStore().dispatch(action);
