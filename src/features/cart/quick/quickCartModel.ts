import { defineModel, later } from '#/shell/store';
import { initialSaleCart, saleCartReducers } from '../model/saleCart';

/** The cart of a smart-comfort quick sale: goods together with services of a batch. */
export const productCartForQuick = defineModel({
  namespace: 'ProductCartForQuick',
  ofSale: true,
  state: initialSaleCart,
  effects: later(() => import('./quickCartEffects')),
  reducers: saleCartReducers,
});

declare module '#/shell/store' {
  interface Models {
    ProductCartForQuick: typeof productCartForQuick;
  }
}
