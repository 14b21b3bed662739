import { defineModel, keeping, later } from '#/shell/store';
import type { ParkedCartEntry } from '../cartRecords';
import type { ParkedCustomer, ParkedSearch } from './handingOrderService';

/** The list of parked carts, or that of parked deposits on goods that are delivered later. */
export type ParkedName = 'handingOrder' | 'DeliveryHandingOrder';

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
export const initialParked: State = {
  handingOrderData: null,
  handingUserInfo: [],
  shownSearch: { cartType: 0 },
  load: 0,
};

export const parkedReducers = {
  beginLoad: (state: State, { shownSearch }: Pick<State, 'shownSearch'>): State => ({
    ...state,
    shownSearch,
    load: state.load + 1,
  }),
  setHangOrderData: keeping<State>()('handingOrderData'),
  setUserInfo: (state: State, { userInfo }: { userInfo: State['handingUserInfo'] }): State => ({
    ...state,
    handingUserInfo: userInfo,
  }),
  /** What is still under way then comes too late. */
  setInit: ({ load }: State): State => ({ ...initialParked, load: load + 1 }),
};

/** The parked carts. */
export const handingOrder = defineModel({
  namespace: 'handingOrder',
  state: initialParked,
  effects: later(async () => (await import('./handingOrderEffects')).parkedEffects('handingOrder')),
  reducers: parkedReducers,
});

declare module '#/shell/store' {
  interface Models {
    handingOrder: typeof handingOrder;
  }
}
