import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { notePage } from './Actions';
import { within } from './clock';
import { once } from './once';
import { makeSales, saleParts } from './sales';
import { type AnyFunction, checkNames, type Effects, type ModelRecord, type Sale, type Store } from './store';
import { busyWith } from './whenIdle';

/** How long code may take to load; everything asked for later waits with it. */
const LOADING_TIME = 15_000;

/** Code didn't arrive: the network is down, or a newer release took its place. */
export class CodeNotLoaded extends Error {}

type PlainAction = { type: string };
type State = Record<string, unknown>;
type OnError = (error: unknown, action: string) => void;

/** The store's own action: models were added. */
const ADDED = '@@added';
/** And this: models continue with other states, as another sale goes on. */
const TAKEN = '@@taken';

const loadOnce = (load: () => Promise<unknown>, what: string) =>
  once(() =>
    busyWith(within(LOADING_TIME, load())).catch((cause: unknown) => {
      throw new CodeNotLoaded(`${what} didn't load.`, { cause });
    }),
  );

/** The effects of all models by action; `inOrder` begins them as they were asked for, whatever has to load first. */
function effectsOf(loadRest?: () => Promise<unknown>) {
  const effects = new Map<string, AnyFunction>();
  /** Files that nobody has asked for yet, by model. */
  const files = new Map<string, () => Promise<unknown>>();
  /** Brings the models that are still missing, if any. */
  let rest = loadRest && loadOnce(loadRest, 'The other models');

  function add(model: ModelRecord): void {
    const { namespace, effects: own = {} } = model;
    const addAll = (loaded: object) => {
      checkNames(model, loaded);
      for (const [name, effect] of Object.entries(loaded)) effects.set(`${namespace}/${name}`, effect);
    };
    addAll(own);
    const load: object = own;
    if (typeof load !== 'function') return;
    const loadFile = loadOnce(() => load(), `The effects of "${namespace}"`);
    files.set(namespace, async () => {
      addAll((await loadFile()) as object);
      files.delete(namespace);
    });
  }

  const fileOf = (type: string) => files.get(type.split('/')[0] ?? '');

  /** What has to load before an action can begin. What loads later than the start finds all models there. */
  function missing(type: string): Promise<unknown> | undefined {
    if (effects.has(type)) return undefined;
    const file = fileOf(type)?.();
    return rest ? Promise.all([file, rest()]).then(() => fileOf(type)?.()) : file;
  }

  /** The last effect that waits for code, its own or that of one before it. */
  let last: Promise<void> | undefined;
  function inOrder<T>(type: string, begin: () => Promise<T>): Promise<T> {
    const code = missing(type);
    if (!code && !last) return begin();
    const turn = Promise.allSettled([code, last]).then(([loaded]) => {
      if (last === turn) last = undefined;
      if (loaded.status === 'rejected') throw loaded.reason;
    });
    last = turn;
    return turn.then(begin);
  }

  const knows = (type: string) => Boolean(effects.has(type) || fileOf(type) || rest);
  const endWaiting = () => {
    rest = undefined;
  };
  return { add, effects, knows, inOrder, endWaiting };
}

/**
 * Builds the store. `onError` hears of every effect that threw; the effect's promise then gives undefined.
 * `loadRest` adds the models that the start goes without. Until then, whatever is asked of them waits.
 */
export function createStore(
  models: readonly ModelRecord[],
  onError: OnError,
  loadRest?: () => Promise<unknown>,
): Store {
  const reducers = new Map<string, [namespace: string, reduce: AnyFunction]>();
  const { add, effects, knows, inOrder, endWaiting } = effectsOf(loadRest);
  const initial: State = {};
  const parts = saleParts();
  function addModel(model: ModelRecord): void {
    const { namespace, state, reducers: own = {} } = model;
    if (namespace in initial) throw new Error(`Two models are named "${namespace}".`);
    initial[namespace] = state;
    for (const [name, reduce] of Object.entries(own)) reducers.set(`${namespace}/${name}`, [namespace, reduce]);
    add(model);
    parts.add(model);
  }
  models.forEach(addModel);

  function reduce(state: State, action: PlainAction): State {
    const found = reducers.get(action.type);
    if (!found) return state;
    const [namespace, change] = found;
    const next = change(state[namespace], action);
    return next === state[namespace] ? state : { ...state, [namespace]: next };
  }
  const reducer = (state: State = initial, action: PlainAction & { states?: State }): State => {
    if (action.type === ADDED) return { ...initial, ...state };
    return action.type === TAKEN ? { ...state, ...action.states } : reduce(state, action);
  };

  const isEffect = (type: string) => !reducers.has(type) && knows(type);
  const unknown = (type: string) => new Error(`No model handles "${type}".`);

  function runEffect(action: PlainAction, { dispatch: put, getState }: Sale): Promise<unknown> {
    const { type } = action;
    const tools: Effects = { put, select: (selector) => selector(getState()), isStillOnTop: notePage() };
    const begin = async () => {
      // Its model has come meanwhile.
      if (reducers.has(type)) return void put(action as never);
      const effect = effects.get(type);
      if (!effect) throw unknown(type);
      return effect(action, tools);
    };
    return inOrder(type, begin).catch((error: unknown) => {
      onError(error, type);
      return undefined;
    });
  }

  const runEffects: Middleware = () => (next) => (action) => {
    const { type } = action as PlainAction;
    if (isEffect(type)) return runEffect(action as PlainAction, sales.getSale());
    if (!reducers.has(type) && !type.startsWith('@@')) onError(unknown(type), type);
    next(action);
    return undefined;
  };

  const store = legacy_createStore(reducer, applyMiddleware(runEffects));
  const sales = makeSales({
    parts,
    initial,
    getState: store.getState,
    dispatch: store.dispatch,
    take: (states) => store.dispatch({ type: TAKEN, states }),
    reduce,
    modelOf: (type) => reducers.get(type)?.[0],
    runEffect: (action, sale) => (isEffect(action.type) ? runEffect(action, sale) : undefined),
  });

  const addRest = (rest: readonly ModelRecord[]) => {
    rest.forEach(addModel);
    endWaiting();
    store.dispatch({ type: ADDED });
  };
  return { ...store, ...sales, addRest } as unknown as Store;
}
