import { defineModel, keeping, later } from '#/shell/store';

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

const keep = keeping<State>();

/** The code by which customers complete an order on their own phone. */
export const customersFilInOrders = defineModel({
  namespace: 'CustomersFilInOrders',
  ofSale: true,
  state: initial,
  effects: later(() => import('./fillInEffects')),
  reducers: {
    setMiniQrcode: keep('miniQrcode'),
    setProductData: keep('productData'),
    setTotalPrice: keep('totalPrice'),
    setTotalNum: keep('totalNum'),
  },
});

declare module '#/shell/store' {
  interface Models {
    CustomersFilInOrders: typeof customersFilInOrders;
  }
}
