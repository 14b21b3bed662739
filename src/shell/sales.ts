import type { Dispatch, ModelRecord, RootState, Sale } from './store';

type State = Readonly<Record<string, unknown>>;
type Fields = Exclude<ModelRecord['ofSale'], undefined>;

type Action = { type: string };

/** Takes what belongs to a sale out of the models' states, and puts it over them again. */
export function saleParts() {
  const fieldsOf = new Map<string, Fields>();

  function partOf(namespace: string, state: unknown): unknown {
    const fields = fieldsOf.get(namespace);
    if (!Array.isArray(fields)) return state;
    const record = state as State;
    return Object.fromEntries(fields.map((field) => [field, record[field]]));
  }

  return {
    add({ namespace, ofSale }: ModelRecord): void {
      if (ofSale) fieldsOf.set(namespace, ofSale);
    },
    isOfSale: (namespace: string): boolean => fieldsOf.has(namespace),
    of: (state: State): State =>
      Object.fromEntries([...fieldsOf.keys()].map((namespace) => [namespace, partOf(namespace, state[namespace])])),
    over: (state: State, parts: State): State => ({
      ...state,
      ...Object.fromEntries(
        Object.entries(parts).map(([namespace, part]) => [
          namespace,
          fieldsOf.get(namespace) === true ? part : { ...(state[namespace] as object), ...(part as object) },
        ]),
      ),
    }),
  };
}

interface Ground {
  parts: ReturnType<typeof saleParts>;
  /** What models begin with. */
  initial: State;
  getState: () => State;
  dispatch: (action: Action) => unknown;
  /** Models continue with other states. */
  take: (states: State) => void;
  reduce: (state: State, action: Action) => State;
  /** The model that an action changes at once, if any. */
  modelOf: (type: string) => string | undefined;
  /** Starts the effect that an action asks for, if it is one. */
  runEffect: (action: Action, sale: Sale) => Promise<unknown> | undefined;
}

/** The sale under way, whose states the models have, and those that are put aside. */
export function makeSales(ground: Ground) {
  const { parts, initial, getState, dispatch, take, reduce, modelOf, runEffect } = ground;
  /** What is put aside has its states here. Late answers reach it, also when it is over. */
  const aside = new WeakMap<Sale, State>();

  function newSale(): Sale {
    let last: { live?: State; own?: State; state: State } = { state: {} };
    function stateOfSale(): State {
      const live = getState();
      const own = aside.get(sale);
      if (last.live !== live || last.own !== own) last = { live, own, state: own ? parts.over(live, own) : live };
      return last.state;
    }
    function change(action: Action): void {
      const model = modelOf(action.type);
      if (!aside.has(sale) || !model || !parts.isOfSale(model)) {
        dispatch(action);
        return;
      }
      const next = reduce(stateOfSale(), action);
      aside.set(sale, parts.of(next));
      // What is no sale's own holds for all of them.
      take(parts.over(next, parts.of(getState())));
    }
    const sale: Sale = {
      getState: () => stateOfSale() as unknown as RootState,
      dispatch: ((action: Action) => runEffect(action, sale) ?? change(action)) as Dispatch,
    };
    return sale;
  }

  let underWay = newSale();
  function goOnWith(sale: Sale, own: State): void {
    aside.set(underWay, parts.of(getState()));
    aside.delete(sale);
    underWay = sale;
    take(parts.over(getState(), own));
  }

  return {
    getSale: (): Sale => underWay,
    leaveSale(): Sale {
      const left = underWay;
      goOnWith(newSale(), parts.of(initial));
      return left;
    },
    resumeSale(sale: Sale): void {
      const own = aside.get(sale);
      if (own) goOnWith(sale, own);
    },
  };
}
