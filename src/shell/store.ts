import { createContext, useContext, useSyncExternalStore } from 'react';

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
export type AnyFunction = (...args: any[]) => any;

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

type Action<T extends ActionType = ActionType> = { type: T } & Fields<T>;

/** An effect answers a promise of its result (undefined when it failed), a reducer nothing. */
export type Answer<T> =
  Handler<T> extends ['effect', infer F extends AnyFunction] ? Promise<Awaited<ReturnType<F>> | undefined> : undefined;

export type Dispatch = <T extends ActionType>(action: Action<T>) => Answer<T>;
export type Select = <R>(selector: (state: RootState) => R) => R;

/**
 * Effects in a file of their own, which loads when the first of them is asked for:
 *
 *   effects: later(() => import('./cartEffects')),
 *
 * So a model comes with its state and reducers only. Effects begin in the order in which they were asked for;
 * those behind one whose file still loads wait with it. What the start itself needs is given beside the file.
 */
export const later = <E extends object, S extends object = object>(load: () => Promise<E>, atStart?: S): E & S =>
  Object.assign(load, atStart) as never;

/**
 * The tools of an effect. Putting a reducer is synchronous; putting an effect starts it. They stay with the sale in which
 * the effect was asked for: an answer that comes late changes that one.
 */
export interface Effects {
  put: Dispatch;
  select: Select;
  /** Whether the page still is on top that was when the effect was asked for: what an answer leads to opens only then. */
  isStillOnTop: () => boolean;
}

export interface ModelRecord {
  namespace: string;
  state: unknown;
  effects?: Record<string, AnyFunction>;
  reducers?: Record<string, AnyFunction>;
  /** What of its state belongs to the sale under way, and is put aside together with it: all, or these fields. */
  ofSale?: true | readonly string[];
}

export function checkNames({ namespace, reducers = {} }: ModelRecord, effects: object): void {
  const twice = Object.keys(effects).find((name) => name in reducers);
  if (twice) throw new Error(`Model "${namespace}" has an effect and a reducer named "${twice}".`);
}

/** Declares a model. Its state, effects and reducers keep their exact types. */
export function defineModel<const M extends ModelRecord>(model: M): M {
  checkNames(model, model.effects ?? {});
  return model;
}

/** The reducer that nearly every model has, `updateState: mergeState<CartState>`: its payload goes into the state. */
export const mergeState = <S>(state: S, { payload }: { payload: Partial<S> }): S => ({ ...state, ...payload });

/**
 * Makes reducers that take fields of their action over into the state:
 *
 *   const keep = keeping<CartState>();
 *   reducers: { setLines: keep('lines'), ... }
 */
export const keeping =
  <S>() =>
  <K extends keyof S>(...fields: readonly K[]) =>
  (state: S, action: Pick<S, K>): S => ({
    ...state,
    ...Object.fromEntries(fields.map((field) => [field, action[field]])),
  });

/** The store as one sale sees it: what belongs to a sale is its own, also while it is put aside for another one. */
export interface Sale {
  dispatch: Dispatch;
  getState(): RootState;
}

/** The sale of an effect, for functions that pages use as well. */
export const saleOf = ({ put, select }: Effects): Sale => ({
  dispatch: put,
  getState: () => select((state) => state),
});

export interface Store extends Sale {
  subscribe(listener: () => void): () => void;
  /** Adds the models that the start went without. */
  addRest(models: readonly ModelRecord[]): void;
  /** The sale under way. */
  getSale(): Sale;
  /** Puts the sale under way aside, as a whole. The next one begins with nothing. */
  leaveSale(): Sale;
  /** Goes on with a sale that was put aside, in place of the one under way. */
  resumeSale(sale: Sale): void;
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

/** The sale in which a page was opened: it goes on showing that one, also below the page of another. */
export const PageSale = createContext<Sale | undefined>(undefined);

/** Reads state while drawing and draws again when it changes. Select fields, not records made on the spot. */
export function useSelect<R>(selector: (state: RootState) => R): R {
  const store = getStore();
  const { getState } = useContext(PageSale) ?? store;
  const read = () => selector(getState());
  return useSyncExternalStore(store.subscribe, read, read);
}

/** The store's dispatch, for screens. */
export const dispatch: Dispatch = (action) => getStore().dispatch(action);
