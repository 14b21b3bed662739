import { keeping } from '#/shell/store';
import type { MerchantGroup } from '../cartRecords';
import { type CartState, cartReducers, closedCart, initialCart, type SortedCart, takeCart } from './cartState';
import { keepEqual } from './keepEqual';
import { withNum } from './withNum';

/** The cart of a sale that fills it from lists and product pages. */
export interface SaleCartState extends CartState {
  /** Pieces in the cart of the customer who is served. */
  queryCartNum: number;
  queryCartId: string | null;
  /** Customer and cart that the count is about. */
  countedFor: string;
  /** The goods by merchant, where merchants' goods are sold. */
  merchantProductGroups: readonly MerchantGroup[];
  allProductIdList: readonly string[];
  allSuitIdList: readonly string[];
  /** Lines are being chosen for deletion. */
  isEdit: boolean;
  /** The address that the checkout could not change to. */
  customerAddress: string;
  /** The cart was parked by a press: it is not parked once more when the sale closes. */
  manuallyHandingOrder: boolean;
}

type State = SaleCartState;

export const initialSaleCart: State = {
  ...initialCart,
  queryCartNum: 0,
  queryCartId: null,
  countedFor: '',
  merchantProductGroups: [],
  allProductIdList: [],
  allSuitIdList: [],
  isEdit: false,
  customerAddress: '',
  manuallyHandingOrder: false,
};

const groupsWithNum = (groups: State['merchantProductGroups'], wanted: State['wantedNum']) =>
  wanted ? groups.map((group) => ({ ...group, productInfos: withNum(group.productInfos, wanted) })) : groups;

const keep = keeping<State>();

export const saleCartReducers = {
  ...cartReducers<State>(),

  setQueryNum: (
    state: State,
    { queryCartNum, cartId, countedFor = '' }: { queryCartNum: number; cartId: string | null; countedFor?: string },
  ): State => ({
    ...state,
    queryCartNum,
    queryCartId: cartId,
    countedFor,
    // That was another cart.
    manuallyHandingOrder: state.manuallyHandingOrder && countedFor === state.countedFor,
  }),
  setManuallyHandingOrder: (state: State, action: Pick<State, 'manuallyHandingOrder'>): State => ({
    ...state,
    manuallyHandingOrder: action.manuallyHandingOrder,
  }),
  setCustomerAddress: keep('customerAddress'),
  setIsEdit: keep('isEdit'),

  setCartInfos: (state: State, cart: SortedCart & Pick<State, 'merchantProductGroups'>): State => ({
    ...state,
    ...takeCart(state, cart),
    merchantProductGroups: keepEqual(
      state.merchantProductGroups,
      groupsWithNum(cart.merchantProductGroups, state.wantedNum),
    ),
  }),
  setEditAllProductList: (state: State, ids: Pick<State, 'allProductIdList' | 'allSuitIdList'>): State => ({
    ...state,
    allProductIdList: ids.allProductIdList,
    allSuitIdList: ids.allSuitIdList,
  }),
  /** A quantity that the guide has set shows before the service confirms it. */
  setWantedNum: (state: State, { wantedNum }: Pick<State, 'wantedNum'>): State => ({
    ...state,
    ...takeCart({ ...state, wantedNum }, state),
    merchantProductGroups: keepEqual(
      state.merchantProductGroups,
      groupsWithNum(state.merchantProductGroups, wantedNum),
    ),
    wantedNum,
  }),

  /** The cart has closed. */
  initProductCart: (state: State): State => ({
    ...state,
    ...closedCart(state),
    merchantProductGroups: [],
    allProductIdList: [],
    allSuitIdList: [],
    isEdit: false,
    customerAddress: '',
  }),
};
