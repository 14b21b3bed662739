import { defineModel, later } from '#/shell/store';
import { type CartState, cartReducers, closedCart, initialCart, type SortedCart, takeCart } from '../model/cartState';

type State = CartState;

/** The cart of a smart-comfort quick sale: goods together with services of a batch. */
export const productCartForQuick = defineModel({
  namespace: 'ProductCartForQuick',
  state: initialCart,
  effects: later(() => import('./quickCartEffects')),
  reducers: {
    ...cartReducers<State>(),
    setCartInfos: (state: State, cart: SortedCart): State => ({ ...state, ...takeCart(state, cart) }),
    setWantedNum: (state: State, { wantedNum }: Pick<State, 'wantedNum'>): State => ({
      ...state,
      ...takeCart({ ...state, wantedNum }, state),
      wantedNum,
    }),
    /** The cart has closed. */
    initProductCart: (state: State): State => ({ ...state, ...closedCart(state) }),
  },
});

declare module '#/shell/store' {
  interface Models {
    ProductCartForQuick: typeof productCartForQuick;
  }
}
