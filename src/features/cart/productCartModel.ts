/*
 * Defines the store model for the cart of a sale and adds its type to Models; its effects are
 * imported through later, apart from the state and reducers.
 */
import { defineModel, later } from '#/shell/store';
import { initialSaleCart, saleCartReducers } from './model/saleCart';

/** The cart of the sale in progress. */
export const productCart = defineModel({
  namespace: 'ProductCart',
  ofSale: true,
  state: initialSaleCart,
  effects: later(async () => (await import('./model/productCartEffects')).productCartEffects),
  reducers: saleCartReducers,
});

declare module '#/shell/store' {
  interface Models {
    ProductCart: typeof productCart;
  }
}
