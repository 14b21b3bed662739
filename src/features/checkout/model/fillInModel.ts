import { defineModel, later } from '#/shell/store';

interface FillInState {
  /** Picture of the code: a data address. */
  miniQrcode: string;
  productData: readonly object[];
  /** Of the order that the code is for. */
  totalPrice: string | number;
  totalNum: string | number;
}

type State = FillInState;
const initial: State = { miniQrcode: '', productData: [], totalPrice: '', totalNum: '' };

/** The code by which customers complete an order on their own phone. */
export const customersFilInOrders = defineModel({
  namespace: 'CustomersFilInOrders',
  state: initial,
  effects: later(() => import('./fillInEffects')),
  reducers: {
    setMiniQrcode: (state: State, { miniQrcode }: Pick<State, 'miniQrcode'>): State => ({ ...state, miniQrcode }),
    setProductData: (state: State, { productData }: Pick<State, 'productData'>): State => ({ ...state, productData }),
    setTotalPrice: (state: State, { totalPrice }: Pick<State, 'totalPrice'>): State => ({ ...state, totalPrice }),
    setTotalNum: (state: State, { totalNum }: Pick<State, 'totalNum'>): State => ({ ...state, totalNum }),
  },
});

declare module '#/shell/store' {
  interface Models {
    CustomersFilInOrders: typeof customersFilInOrders;
  }
}
