import { defineModel, later } from '#/shell/store';
import type { ParkedCartEntry } from '../records';
import type { ParkedCustomer, ParkedSearch } from './handingOrderService';

interface HandingOrderState {
  /** Null while none are loaded. */
  handingOrderData: readonly ParkedCartEntry[] | null;
  /** The customers of these carts. */
  handingUserInfo: readonly ParkedCustomer[] | null;
  /** What is on show was asked for with this. */
  shownSearch: ParkedSearch;
  /** Number of the newest question: an answer to an older one changes nothing. */
  load: number;
}

type State = HandingOrderState;
const initial: State = { handingOrderData: null, handingUserInfo: [], shownSearch: { cartType: 0 }, load: 0 };

/** Carts that were put aside. */
export const handingOrder = defineModel({
  namespace: 'handingOrder',
  state: initial,
  effects: later(() => import('./handingOrderEffects')),
  reducers: {
    beginLoad: (state: State, { shownSearch }: Pick<State, 'shownSearch'>): State => ({
      ...state,
      shownSearch,
      load: state.load + 1,
    }),
    setHangOrderData: (state: State, { handingOrderData }: Pick<State, 'handingOrderData'>): State => ({
      ...state,
      handingOrderData,
    }),
    setUserInfo: (state: State, { userInfo }: { userInfo: State['handingUserInfo'] }): State => ({
      ...state,
      handingUserInfo: userInfo,
    }),
    /** What is still under way then comes too late. */
    setInit: ({ load }: State): State => ({ ...initial, load: load + 1 }),
  },
});

declare module '#/shell/store' {
  interface Models {
    handingOrder: typeof handingOrder;
  }
}
